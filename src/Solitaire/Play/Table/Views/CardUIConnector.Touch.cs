using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// What the player does with a card.
public sealed partial class CardUIConnector : ITapHandler, IDragHandler, IOverlapHandler
{
    private readonly List<DropZoneUIConnector> dropZonesInCollision = [];
    private TriggerBox probe = null!;
    private bool isPickedUp;

    /// <summary>The way of the pointer while other cards still move; the card catches up when it may follow.</summary>
    private Vector2? missedWay;

    void ITapHandler.Tapped(in PointerEvent pointer) => Tapped();

    private void Tapped()
    {
        if (!Movement.DoubleClick.IsSecondPress(Card)) CardClicked();
    }

    public void CardClicked()
    {
        if (Touch() is not { } game || IsInMovement || Movement.IsDragInProcess || HasUncompletedMovement) return;
        game.CardClicked(Card);
    }

    private BaseGameController? Touch()
    {
        if (Singletons.Instance.Game is not { GameState: SolitaireGameState.DURING_GAME } game) return null;
        game.MoveWasAttempted();
        if (game.GetCardContainerObject(Card) is { } container) Movement.StopShakingInContainer(container);
        return game;
    }

    /// <summary>Any other card is clicked like a button, however far the hand wanders on it.</summary>
    bool IDragHandler.WantsDrag(Vector2 direction) => Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME } game && game.IsDraggable(Card);

    void IDragHandler.DragBegan(in PointerEvent pointer)
    {
        missedWay = null;
        if (Touch() is null) return;
        missedWay = Vector2.Zero;
        PickUp();
    }

    private void PickUp()
    {
        if (IsInMovement || Movement.IsDragInProcess || Movement.IsMovementInProgress) return;
        var way = missedWay!.Value;
        missedWay = null;
        if (Singletons.Instance.Game is not { GameState: SolitaireGameState.DURING_GAME } game || !game.IsDraggable(Card)) return;
        isPickedUp = true;
        probe.IsEnabled = true;
        Hub.DragStarted(this);
        Movement.CardBeingDragged(way);
    }

    void IDragHandler.Dragged(in PointerEvent pointer)
    {
        var way = pointer.Delta / Hub.GetGameCanvasScale();
        if (isPickedUp) Movement.CardBeingDragged(way);
        else if (missedWay is not null)
        {
            missedWay += way;
            PickUp();
        }
    }

    void IDragHandler.DragEnded(in PointerEvent pointer)
    {
        missedWay = null;
        if (!isPickedUp)
        {
            // Others were still moving.
            if (pointer.MayBeClick) Tapped();
            return;
        }
        isPickedUp = false;
        Hub.DragEnded(this, ChooseDropZoneAfterDrag(isHidden: false, pointer.Position), ChooseDropZoneAfterDrag(isHidden: true, pointer.Position),
            pointer.MayBeClick ? Tapped : null);
        probe.IsEnabled = false;
        dropZonesInCollision.Clear();
    }

    /// <summary>
    /// A card that touches several places is meant for the one it covers most. That may be its own; but who grips a card
    /// at its edge brings the pointer to the next pile before the card.
    /// </summary>
    private BaseSolitaireObject? ChooseDropZoneAfterDrag(bool isHidden, Vector2 pointer)
    {
        // A journey's time may have run out meanwhile.
        if (Singletons.Instance.Game is not { GameState: SolitaireGameState.DURING_GAME } game) return null;
        var home = Home;
        var isPointerAtHome = Node.Rect.Contains(Node.FromScreenPoint(pointer) + Node.AnchoredPosition - home);
        return Nearest(dropZonesInCollision.Where(zone => DistanceTo(zone.Node.AnchoredPosition) < DistanceTo(home)))
            ?? (isPointerAtHome ? null : Nearest(Hub.DropZones.Where(zone => zone.IsAt(pointer))));

        BaseSolitaireObject? Nearest(IEnumerable<DropZoneUIConnector> zones) =>
            zones.Where(zone => zone is FreecellHiddenDropZoneUIConnector == isHidden).MinBy(zone => DistanceTo(zone.Node.AnchoredPosition))?.Container;
    }

    /// <summary>Where it lies when nobody holds it.</summary>
    public Vector2 Home => Singletons.Instance.Game!.GetCardContainerObject(Card) is { } own
        ? own.UIConnector.GetAnchoredPositionForCard(own.GetCardPositionInContainer(Card))
        : Node.AnchoredPosition;

    private float DistanceTo(Vector2 place) => Vector2.Distance(place, Node.AnchoredPosition);

    public void AddedToDragGroup()
    {
        Movement.CatchJumpingCard(this);
        Node.MoveToFront();
        IsInMovement = true;
        image.Rim = WholeRim;
    }

    public void MovementEnded() => IsInMovement = false;

    void IOverlapHandler.OverlapBegan(TriggerBox other)
    {
        if (other.Get<DropZoneUIConnector>() is { } zone) dropZonesInCollision.Add(zone);
    }

    void IOverlapHandler.OverlapEnded(TriggerBox other)
    {
        if (other.Get<DropZoneUIConnector>() is { } zone) dropZonesInCollision.Remove(zone);
    }
}
