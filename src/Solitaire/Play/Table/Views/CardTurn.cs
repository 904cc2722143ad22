using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Turns the picture of a card over whenever the card itself has been turned.</summary>
public sealed class CardTurn(Card card, Image image)
{
    private bool? showsFront;

    /// <summary>The new side can't be seen yet, or not in full.</summary>
    public bool IsUnderWay { get; private set; }

    /// <returns>True when somebody has to show the turn from now on. What nobody would see is done at once.</returns>
    public bool Begin(bool canBeSeen)
    {
        if (IsUnderWay) return false;
        IsUnderWay = canBeSeen && showsFront == !card.IsFacingFront;
        if (!IsUnderWay) ShowPresentSide();
        return IsUnderWay;
    }

    /// <param name="part">From 0 to 1; the side changes when the card stands on its edge.</param>
    public void Show(float part)
    {
        if (part >= 0.5f) ShowPresentSide();
        image.Node.Rotation = part >= 1 ? Vector3.Zero : new Vector3(0, 180 * (part < 0.5f ? part : 1 - part), 0);
        IsUnderWay = part < 1;
    }

    private void ShowPresentSide()
    {
        showsFront = card.IsFacingFront;
        image.Picture = Singletons.Instance.UiHub.GetCardSprite(card.Suit, card.Rank, card.IsFacingFront);
    }
}
