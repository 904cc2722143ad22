namespace Calyra.Solitaire;

/// <summary>Remembers every step of every action and takes back the newest action whole.</summary>
public sealed class UndoManager(BaseGameController game)
{
    private readonly List<Card> _cardsToUndo = [];
    private UndoRecord _currentUndoMove = null!;
    private UndoRecord? _previousUndoMove;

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

        _previousUndoMove = null;
        do
        {
            _currentUndoMove = UndoRecords.Pop();
            if (_currentUndoMove.ScoreableActions == ScoreableAction.FLIP) UndoFlip();
            else GatherCards();
        }
        while (!_currentUndoMove.IsEndOfSequence() && UndoRecords.Count > 0);
        ReturnGatheredCards(countAsMove: true);

        if (_currentUndoMove.WasStockRedealed) game.InGameStats.RecordUndoForStockRedeal();
        game.InGameStats.LimitScore(_currentUndoMove.ScoreBefore);
        if (_currentUndoMove.WasStockRedealed || _currentUndoMove.OriginContainer is Waste)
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
        _previousUndoMove = null;
        TurnFaceDown(_currentUndoMove.OriginContainer.TopCard!);
    }

    // Cards of one origin go back together, so that their order is that of the deal again.
    private void GatherCards()
    {
        _previousUndoMove ??= _currentUndoMove;
        if (_currentUndoMove.OriginContainer != _previousUndoMove.OriginContainer) ReturnGatheredCards(countAsMove: false);
        _cardsToUndo.AddRange(game.GetCardsToMove(_currentUndoMove.Card, GetCardsType.UNDO));
    }

    private void ReturnGatheredCards(bool countAsMove)
    {
        if (_cardsToUndo.Count == 0) return;
        var origin = _previousUndoMove!.OriginContainer;
        for (var i = 0; i < _cardsToUndo.Count; i++) game.InGameStats.RecordMove(origin, _cardsToUndo[i], countAsMove && i == 0);

        if (_currentUndoMove is { WasPreviousCardFacingFront: false, OriginContainer.TopCard: { IsFacingFront: true } uncovered })
            TurnFaceDown(uncovered);

        game.AddCardsToTop(origin, _cardsToUndo, false);
        _previousUndoMove = _currentUndoMove;
        _cardsToUndo.Clear();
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
