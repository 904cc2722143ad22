/*
 * Passes moves between the game, which decides them, and Movement, which animates them. As moves
 * complete, the views they touched gather in containersToRedraw; MoveSequenceCompleted redraws
 * them together and empties the set. A drag begins in DragStarted, which lays out the drop zones,
 * and ends in DragEnded, which removes them and hands the game the chosen container. Delayed steps
 * run as routines through After.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Cards on their way: between the game and their animations, and under the player's hand.
public sealed partial class UiManager
{
    private readonly List<DropZoneUIConnector> dropZonesUI = [];
    /// <summary>
    /// A set, so that a container touched by several moves of one sequence is redrawn once.
    /// </summary>
    private readonly HashSet<BaseSolitaireObjectUIConnector> containersToRedraw = [];
    private Routine? cardsReveal;

    /// <summary>For the cards in the player's hand.</summary>
    public IReadOnlyList<DropZoneUIConnector> DropZones => dropZonesUI;

    public void AddMove(Move move) => Movement.AddMove(move);

    public void FlushMovement() => Movement.FlushMovement();

    public void UpdateBeforeFlushMovement(BaseSolitaireObject? container, bool isDealToPiles, bool isReturnFromWasteToStock) =>
        Movement.UpdateBeforeFlushMovement(container, isDealToPiles, isReturnFromWasteToStock);

    public void MoveStarted(Move move)
    {
        // The sound belongs to the end of the animation: a delay of 0.2 and a duration of 0.3 give
        // 0.5. A hint sounds at once, and a terminated move stays silent.
        if (!move.IsTerminated && move.SoundableActions is { } sound) PlaySFX(sound, move.MoveType == MoveType.HINT ? 0 : move.Delay + move.Duration);
        if (move.MoveType == MoveType.HINT && !Singletons.Instance.GameManager.OnboardingActive) ShowHintNotice(move);
    }

    public void MoveCompleted(Move completedMove)
    {
        if (completedMove.MoveType == MoveType.CHANGE_CONTAINER)
        {
            AddContainerToRedrawList(completedMove.OriginConnector);
            AddContainerToRedrawList(completedMove.DestinationConnector);
        }
        Movement.MoveCompleted(completedMove);
        // A hint travels with a card view of its own, which is destroyed only after Movement has
        // dealt with the completed move that refers to it.
        if (completedMove.MoveType == MoveType.HINT) ((CardUIConnector)completedMove.CardConnector).Node.Destroy();

        // A game that is taken off the table doesn't go on completing itself.
        if (completedMove is { IsAutoComplete: true, IsTerminated: false }) game?.AutoCompleteMoveCompleted();
    }

    private void AddContainerToRedrawList(IContainerView? view)
    {
        // The count applies to piles and stock only, as && binds before ||. The waste is added
        // even when empty, a pile with 2 cards is added, one with 1 card is not, and a null view
        // fails both tests.
        if (view is WasteUIConnector || view is PileUIConnector or StockUIConnector && view.Container.CardsCount > 1)
            containersToRedraw.Add((BaseSolitaireObjectUIConnector)view);
    }

    public void MoveSequenceCompleted(Move move)
    {
        if (move.MoveType == MoveType.HINT) HideAllNotices();
        if (move is { MoveType: MoveType.CHANGE_CONTAINER, Origin: ContainerType.DECK }) RefreshAmountOfCardsInWasteAndStock();
        foreach (var container in containersToRedraw)
        {
            // Jumps end before the redraw places the cards. Which cards jump next is decided
            // below, after the last container has been redrawn.
            if (IsJourney)
                foreach (var card in container.Container.Cards) Movement.StopJump((CardUIConnector)card.CardUIConnector);
            container.Redraw();
        }
        containersToRedraw.Clear();
        if (IsJourney) Movement.ManageJourneyRelevantCardsJumping();
    }

    /// <summary>
    /// The callback runs as soon as the stray cards have been handed to Movement; nothing here
    /// waits for them to arrive.
    /// </summary>
    public void RedrawPlayAreaWithDelay(float delayInSeconds, Action callbackFunction) =>
        Run(After(delayInSeconds, () =>
        {
            SendToFoundations();
            callbackFunction();
        }));

    /// <summary>The cards that belong there already, but still lie elsewhere.</summary>
    private void SendToFoundations()
    {
        // The game already counts these cards as lying here, so origin and destination are the
        // same foundation and only the picture catches up. Cards under way are left out, or they
        // would get a second move.
        foreach (var foundation in foundationsUI)
            for (var i = 0; i < foundation.Container.CardsCount; i++)
                if (foundation.Container.Cards[i].CardUIConnector is CardUIConnector { IsUnderWay: false } card
                    && card.Node.AnchoredPosition != foundation.GetAnchoredPositionForCard(i))
                    AddMove(new Move(MoveType.CHANGE_CONTAINER, isAutoComplete: false, card, foundation, foundation, null));
        FlushMovement();
    }

    public void RevealCards(ICardView firstCardConnector, ICardView secondCardConnector, float delayInSeconds, Action callbackFunction)
    {
        // A reveal still waiting is stopped first, so that its callback can't run in the middle of
        // the new one.
        CancelRevealCards();
        firstCardConnector.ChangeCardImage();
        secondCardConnector.ChangeCardImage();
        cardsReveal = Run(After(delayInSeconds, callbackFunction));
    }

    /// <summary>
    /// Drops the waiting callback, but the card images that were changed stay as they are.
    /// </summary>
    public void CancelRevealCards() => cardsReveal?.Stop();

    private static IEnumerator<Wait?> After(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    // Drags

    public void DragStarted(CardUIConnector mainMovedCardConnector)
    {
        var card = mainMovedCardConnector.Card;
        game!.RecordDrag();
        foreach (var container in game.GetDropZones(card)) dropZonesUI.Add(Place<DropZoneUIConnector>(container));
        // Under this rule there are also places that only serve to explain a refused move. They go
        // into the same list, so DragEnded clears both kinds at once.
        if (game.Rules.MovingCardFromPileRule == MovingCardFromPileRule.ONLY_ORDERED_SET_WITH_FREECELLS_LIMIT)
            foreach (var container in game.GetFreecellHiddenDropZones(card)) dropZonesUI.Add(Place<FreecellHiddenDropZoneUIConnector>(container));
        Movement.DragStarted(mainMovedCardConnector);
    }

    /// <param name="click">What happens to cards that no place takes, if the player hardly moved them.</param>
    public void DragEnded(CardUIConnector movedCardConnector, BaseSolitaireObject? destinationDropZone, BaseSolitaireObject? freecellHiddenDestinationDropZone, Action? click)
    {
        var card = movedCardConnector.Card;
        // Explains a refusal only if no real drop zone was hit and the cards came from a pile.
        if (destinationDropZone is null && freecellHiddenDestinationDropZone is not null && card.ContainerType == ContainerType.PILE)
            ShowFreecellImpossibleMoveExplanation([freecellHiddenDestinationDropZone], game!.GetCardsToMove(card).Count);
        // Three outcomes: a real zone gives a move that starts a new undo sequence, a hidden zone
        // alone gives nothing more than the explanation above, and no zone at all falls back to
        // the click.
        Movement.DragEnded(movedCardConnector, () =>
        {
            if (destinationDropZone is not null) game!.MoveCardToContainer(destinationDropZone, card, isNewUndoSequence: true, isFollowUpMove: false);
            else if (freecellHiddenDestinationDropZone is null) click?.Invoke();
        });
        // The callback holds on to the containers and not to these views, so the views may go even
        // if it runs later.
        DestroyViews(dropZonesUI);
    }

    public void NonDraggableCardClicked(ICardView cardUIConnector)
    {
        // The attempt is recorded even when the player has switched the animation off.
        game!.RecordUnmoveable();
        if (OptionsManager.IsNonDraggableAnimationOn) Movement.NonDraggableCardClicked((CardUIConnector)cardUIConnector);
    }
}
