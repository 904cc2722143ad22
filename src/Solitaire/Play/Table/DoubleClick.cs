using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Whoever double-clicks means one move, but the second press finds the card that lay below the first one.</summary>
public sealed class DoubleClick
{
    private const float LongestSeconds = 0.3f;

    private (Card Card, Vector2 Place, double Time)? first;

    public bool IsSecondPress(Card card)
    {
        var (world, place) = (World.Current, World.Current.Pointer.PressedAt);
        var isSecond = first is { } tap && tap.Card != card
            && world.PreciseTime - tap.Time < LongestSeconds && Vector2.Distance(tap.Place, place) < world.Pointer.WayOfClick;

        // Whoever turns the stock card by card means every click.
        first = isSecond || card.ContainerType == ContainerType.STOCK ? null : (card, place, world.PreciseTime);
        return isSecond;
    }
}
