namespace Calyra.Solitaire;

/// <summary>Remembers every step of every action and takes back the newest action whole.</summary>
public sealed class UndoManager(BaseGameController game)
{
    private readonly List<Card> cardsToUndo = [];
    private UndoRecord currentUndoMove = null!;
    private UndoRecord? previousUndoMove;

    public Stack<UndoRecord> UndoRecords { get; } = new();

    /// <summary>Called while the card still lies where it came from.</summary>
    public void RecordUndo(BaseSolitaireObject destination, Card card, bool isNewSequence, ScoreableAction? scoreableActions)
    {
        var origin = game.GetCardContainerObject(card)!;
        var position = origin.GetCardPositionInContainer(card);
        var isRedeal = isNewSequence && destination is Stock;

        // A redeal has already been paid for.
        var scoreBefore = game.InGameStats.Score - (isRedeal ? game.Rules.ScoreRules.ScoreForStockRedeal : 0);
        UndoRecords.Push(new UndoRecord(origin, card, position > 0 ? origin.Cards[position - 1].IsFacingFront : null,
            isRedeal, isNewSequence, scoreableActions, destination, origin.Cards[position..])
        {
            ScoreBefore = isNewSequence ? scoreBefore : int.MaxValue,
        });
    }

    /// <summary>A card that turned up in the course of an action, elsewhere than below the card that moved.</summary>
    public void RecordFlipUndo(Card card)
    {
        var container = game.GetCardContainerObject(card)!;
        UndoRecords.Push(new UndoRecord(container, card, wasPreviousCardFacingFront: null, wasStockRedealed: false,
            isNewSequence: false, ScoreableAction.FLIP, container, [card]));
    }

    public void PerformUndo()
    {
        var ui = Singletons.Instance.UIManager;
        if (UndoRecords.Count == 0)
        {
            ui.PlaySFX(SoundableActions.UNDO_MOVE_UNAVAILABLE);
            return;
        }
        ui.PlaySFX(SoundableActions.UNDO_MOVE);
        game.InGameStats.RecordUndoRequested();

        previousUndoMove = null;
        do
        {
            currentUndoMove = UndoRecords.Pop();
            if (currentUndoMove.ScoreableActions == ScoreableAction.FLIP) UndoFlip();
            else GatherCards();
        }
        while (!currentUndoMove.IsEndOfSequence() && UndoRecords.Count > 0);
        ReturnGatheredCards(countAsMove: true);

        if (currentUndoMove.WasStockRedealed) game.InGameStats.RecordUndoForStockRedeal();
        game.InGameStats.LimitScore(currentUndoMove.ScoreBefore);
        if (currentUndoMove.WasStockRedealed || currentUndoMove.OriginContainer is Waste)
            ui.SetStockImageAndNumberOfStockRedeals(false);
    }

    public SavedUndos ToSaveFormat() => new() { savedUndos = [.. UndoRecords.Reverse().Select(record => record.ToSaveFormat())] };

    public void PopulateFromLoad(SavedUndos savedData, IReadOnlyDictionary<int, Card> loadedCards)
    {
        foreach (var saved in savedData.savedUndos) UndoRecords.Push(new UndoRecord(saved, game, loadedCards));
    }

    private void UndoFlip()
    {
        // A deal can send two suits away: the first one's cards return before the second one's pile is touched.
        ReturnGatheredCards(countAsMove: false);
        previousUndoMove = null;
        TurnFaceDown(currentUndoMove.OriginContainer.TopCard!);
    }

    // Cards of one origin go back together, so that their order is that of the deal again.
    private void GatherCards()
    {
        previousUndoMove ??= currentUndoMove;
        if (currentUndoMove.OriginContainer != previousUndoMove.OriginContainer) ReturnGatheredCards(countAsMove: false);
        cardsToUndo.AddRange(game.GetCardsToMove(currentUndoMove.Card, GetCardsType.UNDO));
    }

    private void ReturnGatheredCards(bool countAsMove)
    {
        if (cardsToUndo.Count == 0) return;
        var origin = previousUndoMove!.OriginContainer;
        for (var i = 0; i < cardsToUndo.Count; i++) game.InGameStats.RecordMove(origin, cardsToUndo[i], countAsMove && i == 0);

        if (currentUndoMove is { WasPreviousCardFacingFront: false, OriginContainer.TopCard: { IsFacingFront: true } uncovered })
            TurnFaceDown(uncovered);

        game.AddCardsToTop(origin, cardsToUndo, false);
        previousUndoMove = currentUndoMove;
        cardsToUndo.Clear();
        Singletons.Instance.UIManager.FlushMovement();
    }

    private void TurnFaceDown(Card card)
    {
        card.Flip(false, false);
        Singletons.Instance.UIManager.AddMove(new Move(MoveType.FLIP, false, card.CardUIConnector, null, null, null)
        {
            CardShouldBeHighlightedAfterFlip =
                !Singletons.Instance.OptionsManager.IsToMarkDraggableCards || !game.Rules.ShouldMarkDraggableCards,
        });
    }
}
