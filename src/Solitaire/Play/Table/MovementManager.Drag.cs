/*
 * Handles the part of card movement that the pointer drives. A drag runs from DragStarted through
 * CardBeingDragged to DragEnded, which share the list of dragged cards and the current lift;
 * DragEnded lets the game decide and sends the cards home if their container is unchanged. Clicks
 * on cards that can't move add shakes, which ShowShakes advances and removes when they are over.
 * Other movement can cut shakes short through the stop methods.
 */
using System.Numerics;

namespace Calyra.Solitaire;

// Cards that follow the pointer, and cards that only shake because they can't.
public sealed partial class MovementManager
{
    private readonly List<CardUIConnector> draggedCards = [];
    private readonly List<CardShake> shakes = [];

    private CardLift? lift;

    public DoubleClick DoubleClick { get; } = new();

    public bool IsDragInProcess { get; private set; }

    public void DragStarted(CardUIConnector mainMovedCardConnector)
    {
        IsDragInProcess = true;
        Singletons.Instance.AudioManager!.StopHintSound();
        Hub.PlaySFX(SoundableActions.PICKUP_CARD);
        draggedCards.AddRange(GetCardsToMove(mainMovedCardConnector.Card));
        // An earlier lift may still be settling, since DragEnded only releases it, so it is ended
        // before being replaced. The new one gets its own copy of the list, because DragEnded
        // clears the shared one.
        lift?.End();
        lift = new CardLift([.. draggedCards], World!.PreciseTime);
        foreach (var card in draggedCards) card.AddedToDragGroup();
        (Game.GetCardContainerObject(mainMovedCardConnector.Card)?.UIConnector as BaseSolitaireObjectUIConnector)?.HideCoveredCards();
    }

    /// <summary>In canvas units.</summary>
    public void CardBeingDragged(Vector2 distanceToAdvance)
    {
        foreach (var card in draggedCards) card.Node.AnchoredPosition += distanceToAdvance;
    }

    /// <param name="drop">What the game makes of it. Cards that stay where they were go home.</param>
    public void DragEnded(CardUIConnector movedCardConnector, Action drop)
    {
        // Read before the drop, which may put the card into another container; the comparison
        // below depends on the old one.
        var origin = Game.GetCardContainerObject(movedCardConnector.Card)!;
        foreach (var card in draggedCards) card.MovementEnded();
        IsDragInProcess = false;
        lift!.IsHeld = false;
        drop();
        // A drop may itself have started a shake for this card, and then no move home is added.
        if (Game.GetCardContainerObject(movedCardConnector.Card) == origin && !shakes.Exists(shake => shake.Shakes(movedCardConnector)))
        {
            // Each card gets a move from its container to the same container, which brings it back
            // to its place. Only the first carries the sound, so it isn't repeated for every card.
            foreach (var card in draggedCards)
                AddMove(new Move(MoveType.CHANGE_CONTAINER, isAutoComplete: false, card, origin.UIConnector, origin.UIConnector, card == draggedCards[0] ? SoundableActions.DRAG_REVERTED : null));
            FlushMovement();
            ManageJourneyRelevantCardsJumping();
        }
        // Cleared last, because the moves home still need the list, and DragStarted only adds to
        // it.
        draggedCards.Clear();
    }

    /// <summary>
    /// A stock card moves alone; elsewhere the game says which cards go along. The result may be
    /// evaluated lazily, so callers copy it into a list at once.
    /// </summary>
    private static IEnumerable<CardUIConnector> GetCardsToMove(Card card) => card.ContainerType == ContainerType.STOCK
        ? [(CardUIConnector)card.CardUIConnector]
        : Game.GetCardsToMove(card).Select(moved => (CardUIConnector)moved.CardUIConnector);

    public void NonDraggableCardClicked(CardUIConnector cardUIConnector)
    {
        var container = Game.GetCardContainerObject(cardUIConnector.Card)!;
        // A click is ignored while cards are still travelling to or from this container.
        if (IsThereMovementToOrFromContainer(container.UIConnector)) return;
        List<CardUIConnector> cards = [.. GetCardsToMove(cardUIConnector.Card)];
        foreach (var card in cards) StopJump(card);
        Hub.PlaySFX(SoundableActions.UNMOVEABLE_CARD_CLICKED);
        shakes.Add(new CardShake(container, cards, World!.PreciseTime));
    }

    private void ShowShakes()
    {
        var width = Layout.CardWidthWithScale;
        // Walks backwards so that removing a shake doesn't skip the next one. Show returns false
        // once a shake is over, and the jumping cards are then worked out again.
        for (var i = shakes.Count - 1; i >= 0; i--)
        {
            if (shakes[i].Show(World!.PreciseTime, width)) continue;
            shakes.RemoveAt(i);
            ManageJourneyRelevantCardsJumping();
        }
    }

    public void StopAllShaking() => StopShaking(static shake => true);

    public void StopShakingInContainer(BaseSolitaireObject container) => StopShaking(shake => shake.Container == container);

    public void StopShaking(CardUIConnector card) => StopShaking(shake => shake.Shakes(card));

    private void StopShaking(Predicate<CardShake> isMeant)
    {
        for (var i = shakes.Count - 1; i >= 0; i--)
        {
            if (!isMeant(shakes[i])) continue;
            var shake = shakes[i];
            // The shake leaves the list before it is ended, so nothing that End sets off can find
            // it there.
            shakes.RemoveAt(i);
            shake.End();
        }
    }

    /// <summary>Cards are about to leave: from a container, or from the waste, or from all piles.</summary>
    public void UpdateBeforeFlushMovement(BaseSolitaireObject? container, bool isDealToPiles, bool isReturnFromWasteToStock)
    {
        if (shakes.Count == 0) return;
        // Only the first case that applies is used: a given container outranks both flags, and the
        // return to the stock outranks a deal. With none of them, shakes go on.
        if (container is not null) StopShakingInContainer(container);
        else if (isReturnFromWasteToStock) StopShakingInContainer(Game.Waste!);
        else if (isDealToPiles)
            foreach (var pile in Game.Piles) StopShakingInContainer(pile);
    }
}
