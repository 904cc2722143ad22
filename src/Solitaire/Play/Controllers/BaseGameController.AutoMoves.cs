namespace Calyra.Solitaire;

// Obvious cards that go up by themselves, and the completion of a game that can no longer go wrong.
public abstract partial class BaseGameController
{
    private bool ShouldAutoplayMoves() =>
        Singletons.Instance.OptionsManager.IsAutoplayObviousMovesOn
        && Rules.AutoplayRule != AutoplayRule.NO_AUTOPLAY
        && GameState == SolitaireGameState.DURING_GAME
        && solverManager is not { IsSolverWindowOpen: true }
        && IsGameToBeFinished;

    /// <summary>False in journey levels with another aim, which automatic moves would spoil.</summary>
    protected bool IsGameToBeFinished => CurrentPlayMode != PlayMode.JOURNEY || JourneyLevel is { Objective.IsToFinishGame: true };

    /// <summary>Only where the player's options ask for it.</summary>
    private void TryToAutoplayObviousMove(bool isFollowUpMove)
    {
        if (!ShouldAutoplayMoves()) return;

        // The player is about to be offered the completion; only a chain that already runs goes on to the end.
        var isNearlyDone = Piles.Sum(pile => pile.CardsCount) <= Constants.NUM_CARDS_IN_PILES_TO_STOP_AUTOPLAY_AND_SHOW_AUTOCOMPLETE;
        if (IsAutoCompletePossible() && !(isFollowUpMove && isNearlyDone)) return;

        if (HintManager.SuggestHints(true) is { } hint && hint.HasFilter(HintFilter.MOVE_TO_FOUNDATION) && IsObvious(hint.Card))
            AutoMoveCard(hint.Card, true);
    }

    private bool IsObvious(Card card) => Rules.AutoplayRule switch
    {
        AutoplayRule.MOVE_ONLY_ACE_TO_FOUNDATION => card.Rank == Rank.ACE,
        AutoplayRule.MOVE_UP_TO_TWO_RANK_TO_FOUNDATION => card.Rank <= Rank.TWO,
        AutoplayRule.MOVE_UP_TO_THREE_RANK_TO_FOUNDATION => card.Rank <= Rank.THREE,
        AutoplayRule.MOVE_UP_TO_FIVE_RANK_TO_FOUNDATION => card.Rank <= Rank.FIVE,
        AutoplayRule.MOVE_ALL_CARDS_TO_FOUNDATION_TWO_RANK_DIFF_BETWEEN_COLORS => card.Rank <= Rank.TWO || IsNoLongerNeededByOtherColor(card),
        AutoplayRule.MOVE_ALL_CARDS_TO_FOUNDATION => true,
        AutoplayRule.MOVE_KINGS_TO_FOUNDATION => card.Rank == Rank.KING,
        _ => false,
    };

    private bool IsNoLongerNeededByOtherColor(Card card) => Rules.FoundationsAmount / 2 ==
        Foundations.Count(foundation => foundation.TopCard is { } top && !AreCardsWithSameColor(top, card) && top.Rank >= card.Rank - 2);

    public virtual bool IsAutoCompletePossible() =>
        Rules.IsAutoCompleteAllowed
        && Stock is not { NotEmpty: true } && Waste is not { NotEmpty: true }
        && GameState == SolitaireGameState.DURING_GAME
        && CurrentPlayMode != PlayMode.ONBOARDING
        && AreAllCardsInPilesRevealedAndInDescendingOrder();

    public void StartAutoComplete()
    {
        // The offer may still show while the cards of a move that ended it are on their way.
        if (!IsAutoCompletePossible()) return;
        GameState = SolitaireGameState.AUTO_COMPLETE;
        Singletons.Instance.AudioManager?.AutocompleStarted();
        Stock?.UIConnector.DisableClick();
        RunAutoComplete();
    }

    /// <summary>One step; the end of its animation starts the next one.</summary>
    protected virtual void RunAutoComplete()
    {
        foreach (var cell in Cells)
            if (cell.TopCard is { } card && AttemptToMoveCardToFoundation(card)) return;
        AttemptToMovePileCardToFoundation();
    }

    public void AutoCompleteMoveCompleted()
    {
        if (GameState != SolitaireGameState.AUTO_COMPLETE) return;
        if (IsGameWon()) GameWon();
        else RunAutoComplete();
    }

    protected bool AttemptToMovePileCardToFoundation()
    {
        foreach (var pile in Piles)
            if (pile.TopCard is { } card && AttemptToMoveCardToFoundation(card)) return true;
        return false;
    }

    protected bool AttemptToMoveCardToFoundation(Card card) =>
        Foundations.FirstOrDefault(foundation => CanCardGoToFoundation(foundation, card)) is { } foundation
        && MoveCardToContainer(foundation, card, true, false);
}
