namespace Calyra.Solitaire;

/// <summary>Remembers every step of every action and takes back the newest action whole.</summary>
public sealed class UndoManager(BaseGameController game)
{
    public Stack<UndoRecord> UndoRecords { get; } = new();

    private static IGameTable Table => Singletons.Instance.UIManager;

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
        if (UndoRecords.Count == 0)
        {
            Table.PlaySFX(SoundableActions.UNDO_MOVE_UNAVAILABLE);
            return;
        }
        Table.PlaySFX(SoundableActions.UNDO_MOVE);
        game.InGameStats.RecordUndoRequested();

        var action = PopAction();
        for (var step = 0; step < action.Count;)
        {
            var group = action.Skip(step).TakeWhile(other => BelongTogether(action[step], other)).ToList();
            step += group.Count;
            if (group[0].ScoreableActions == ScoreableAction.FLIP) TurnFaceDown(group[0].OriginContainer.TopCard!);
            else ReturnCards(group, countAsMove: step == action.Count);
        }

        var first = action[^1];
        if (first.WasStockRedealed) game.InGameStats.RecordUndoForStockRedeal();
        game.InGameStats.LimitScoreAfterUndo(first.ScoreBefore);
        if (first.WasStockRedealed || first.OriginContainer is Waste) Table.SetStockImageAndNumberOfStockRedeals(false);
    }

    /// <summary>The text of <see cref="SavedUndos"/>.</summary>
    public string ToSavedText() => $$"""{"{{nameof(SavedUndos.savedUndos)}}":[{{string.Join(',', UndoRecords.Reverse().Select(record => record.SavedText))}}]}""";

    public void PopulateFromLoad(SavedUndos savedData, IReadOnlyDictionary<int, Card> loadedCards)
    {
        foreach (var saved in new UndoHistory(game).SoundPartOf(savedData.savedUndos)) UndoRecords.Push(new UndoRecord(saved, game, loadedCards));
    }

    /// <summary>All steps of the newest action, the last one first.</summary>
    private List<UndoRecord> PopAction()
    {
        List<UndoRecord> action = [];
        do action.Add(UndoRecords.Pop());
        while (!action[^1].IsEndOfSequence() && UndoRecords.Count > 0);
        return action;
    }

    /// <summary>Cards of one origin go back together, so that their order is that of the deal again. A card that turned up stands alone.</summary>
    private static bool BelongTogether(UndoRecord step, UndoRecord other) => step == other
        || (step.OriginContainer == other.OriginContainer
            && step.ScoreableActions != ScoreableAction.FLIP && other.ScoreableActions != ScoreableAction.FLIP);

    private void ReturnCards(List<UndoRecord> steps, bool countAsMove)
    {
        var origin = steps[0].OriginContainer;
        List<Card> cards = [.. steps.SelectMany(step => game.TakeCardsToMove(step.Card))];
        for (var i = 0; i < cards.Count; i++) game.InGameStats.RecordMove(origin, cards[i], countAsMove && i == 0);

        // The last card to leave was the lowest one.
        if (steps[0].WasPreviousCardFacingFront == false && origin.TopCard is { IsFacingFront: true } uncovered) TurnFaceDown(uncovered);
        game.AddCardsToTop(origin, cards, false);
        Table.FlushMovement();
    }

    private void TurnFaceDown(Card card)
    {
        card.Flip(false, false);
        Table.AddMove(new Move(MoveType.FLIP, false, card.CardUIConnector, null, null, null)
        {
            CardShouldBeHighlightedAfterFlip =
                !Singletons.Instance.OptionsManager.IsToMarkDraggableCards || !game.Rules.ShouldMarkDraggableCards,
        });
    }
}
