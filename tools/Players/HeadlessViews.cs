using System.Numerics;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>Remembers where the animations left the card and which side it shows.</summary>
public sealed class HeadlessCardView(Card card) : ICardView
{
    public Card Card { get; } = card;
    public bool ShowsFront { get; private set; } = card.IsFacingFront;
    public IContainerView? Lies { get; private set; }
    public Vector2 At { get; private set; }

    public void ChangeCardImage() => ShowsFront = Card.IsFacingFront;
    public void DisableGO() { }

    public void Put(IContainerView container, Vector2 position)
    {
        Lies = container;
        At = position;
    }
}

/// <summary>Stands on its kind's row in its own column; its cards lie above each other.</summary>
public sealed class HeadlessContainerView(BaseSolitaireObject container) : IStockView
{
    public BaseSolitaireObject Container { get; } = container;

    public Vector2 GetAnchoredPositionForCard(int cardPositionInContainer) =>
        new(100 * (int)Container.ContainerType + Container.Id, cardPositionInContainer);

    public void DisableClick() { }
    public void HighlightSelf() { }
}
