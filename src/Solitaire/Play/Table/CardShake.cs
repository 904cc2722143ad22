using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The way a card says no: it and the cards on it sway and stand still again.</summary>
public sealed class CardShake
{
    private const EasingKind Curve = EasingKind.SineInOut;
    private const float SecondsAStep = 0.06f;

    /// <summary>Turning points, in card widths from the resting place.</summary>
    private static readonly float[] TurningPoints = [0, 0.08f, -0.08f, 0];

    private readonly (CardUIConnector Card, Vector2 Home)[] cards;
    private readonly double start;

    public CardShake(BaseSolitaireObject container, List<CardUIConnector> cards, double start)
    {
        Container = container;
        this.start = start;
        this.cards = [.. cards.Select(card => (card, card.Home))];
        foreach (var card in cards)
        {
            card.Node.MoveToFront();

            // A hand that clicked without coming to rest had lifted it.
            card.Node.Scale = Vector2.One;
        }
    }

    public BaseSolitaireObject Container { get; }

    public bool Shakes(CardUIConnector card) => Array.Exists(cards, member => member.Card == card);

    /// <returns>False when it is over.</returns>
    public bool Show(double now, float cardWidth)
    {
        var steps = (float)(now - start) / SecondsAStep;
        var step = (int)steps;
        if (step >= TurningPoints.Length - 1)
        {
            End();
            return false;
        }
        var offset = new Vector2(Easing.Ease(Curve, TurningPoints[step], TurningPoints[step + 1], steps - step) * cardWidth, 0);
        foreach (var (card, rest) in cards) card.Node.AnchoredPosition = rest + offset;
        return true;
    }

    public void End() => ((BaseSolitaireObjectUIConnector)Container.UIConnector).Redraw();
}
