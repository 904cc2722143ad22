/*
 * Positions cards for the table's containers and picks how their empty places look. The container
 * connectors work from their own node's position and add the offsets or margins that Layout
 * supplies, so they hold no card positions themselves. Their Init calls the base first and then
 * adjusts picture, visibility or tint. A drop zone, made for the time of a drag, asks its
 * container's connector where the next card would go and then tests the pointer against itself and
 * the cards lying there.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

public sealed class PileUIConnector : SlotUIConnector
{
    protected override Picture EmptyPicture => EmptySlot.Plain;

    /// <summary>In some journey levels the highest card of an empty pile isn't a king.</summary>
    public override void Init(BaseSolitaireObject baseSolitaireObject)
    {
        base.Init(baseSolitaireObject);
        // With no journey active, or no current level (null fails the pattern too), the picture
        // the base left stays.
        if (Singletons.Instance.GameManager.JourneyActive
            && Singletons.Instance.JourneysManager.CurrentJourneyLevel is { KingNotTheHighestRank: true } level)
            Image.Picture = EmptySlot.For(level.HighestRank);
    }

    /// <summary>
    /// Worked out anew at each read, because the margins depend on the cards in the pile at that
    /// moment; adding a card can move those already there.
    /// </summary>
    private (float Open, float Closed) MarginFactors => Layout.CalculateMarginFactorsBetweenCardsInPile(Node.AnchoredPosition.Y, Container.Cards);

    public override Vector2 GetAnchoredPositionForCard(int cardPositionInContainer) =>
        Node.AnchoredPosition - new Vector2(0, Layout.GetDepthInPile(Container.Cards, cardPositionInContainer, MarginFactors));

    /// <summary>
    /// Starts from where the top card's node is now, not from its computed place. With that card at
    /// Y -200 and a margin of 40 the answer is -240; an empty pile gives the slot's own position.
    /// </summary>
    public override Vector2 GetNextTopCardAnchoredPosition() => Container.TopCard?.CardUIConnector is CardUIConnector top
        ? top.Node.AnchoredPosition - new Vector2(0, Layout.MarginFromRevealedCardInPile)
        : Node.AnchoredPosition;
}

public sealed class WasteUIConnector : BaseSolitaireObjectUIConnector
{
    /// <summary>
    /// Layout gets the count besides the index, so a card's place may change when others come or go
    /// above it.
    /// </summary>
    public override Vector2 GetAnchoredPositionForCard(int cardPositionInContainer) =>
        Node.AnchoredPosition + Layout.GetCardPositionInWaste(cardPositionInContainer, Container.CardsCount);
}

public sealed class CellUIConnector : SlotUIConnector
{
    protected override Picture EmptyPicture => EmptySlot.Plain;

    public override void Init(BaseSolitaireObject baseSolitaireObject)
    {
        base.Init(baseSolitaireObject);
        // Decided here at Init, whereas FoundationUIConnector asks Layout again at each
        // AdjustToLayout.
        Image.Shown = Layout.AreCellsVisible();
    }
}

public sealed class FoundationUIConnector : SlotUIConnector
{
    protected override Picture EmptyPicture => EmptySlot.Foundation;

    public override void Init(BaseSolitaireObject baseSolitaireObject)
    {
        base.Init(baseSolitaireObject);
        AdjustToDarkMode();
    }

    /// <summary>
    /// Reads the option at the moment of the call, so after DarkMode changes it has to be called
    /// again for the tint to follow.
    /// </summary>
    public void AdjustToDarkMode() => Image.Color = Singletons.Instance.OptionsManager.DarkMode
        ? AllElementsForUIFromInspector.foundationColorDarkMode
        : AllElementsForUIFromInspector.foundationColorDayMode;

    public override void AdjustToLayout()
    {
        Image.Shown = Layout.AreFoundationsVisible();
        base.AdjustToLayout();
    }
}

/// <summary>Lies where the next card of a container would lie, for as long as a card is dragged that may go there.</summary>
public class DropZoneUIConnector : BaseSolitaireObjectUIConnector
{
    public override void Init(BaseSolitaireObject baseSolitaireObject)
    {
        base.Init(baseSolitaireObject);
        SetScale();
        // The container's connector must exist before this. The place is taken once, so the zone
        // doesn't follow cards that move later.
        Node.AnchoredPosition = ((BaseSolitaireObjectUIConnector)baseSolitaireObject.UIConnector).GetNextTopCardAnchoredPosition();
        Node.Add<TriggerBox>();
        if (Singletons.Instance.OptionsManager.IsToShowDropZones) Show();
    }

    /// <summary>Or at any of the cards that lie there.</summary>
    public bool IsAt(Vector2 pointer) => IsOn(Node, pointer) || Container.Cards.Any(card => IsOn(((CardUIConnector)card.CardUIConnector).Node, pointer));

    /// <summary>
    /// Rect is in the node's own coordinates, so the screen point is converted first.
    /// </summary>
    private static bool IsOn(Node node, Vector2 pointer) => node.Rect.Contains(node.FromScreenPoint(pointer));

    /// <summary>A little later: under a hand that only clicks it would flash.</summary>
    protected virtual void Show()
    {
        var ring = Node.AddPicture(CardRing.Target);
        ring.Touchable = false;
        this.Animate(0.1f, Curve.Soft, t => ring.Alpha = t, delay: 0.12f);
    }
}

/// <summary>A pile that could take the cards if there were more free places.</summary>
public sealed class FreecellHiddenDropZoneUIConnector : DropZoneUIConnector
{
    /// <summary>
    /// Draws no ring, but Init has still placed the node and its trigger box, so IsAt answers as
    /// for other zones.
    /// </summary>
    protected override void Show() { }
}
