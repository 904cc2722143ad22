/*
 * Runs Spider: the deal, the choice of a pile for a run, the removal of whole suits and the
 * completion. After a move, MakeMovesThatRulesDemand sends a finished suit to a foundation. For
 * the completion, IsAutoCompletePossible first plays it on copied lists, then RunAutoComplete
 * plays it on the board through JoinCards. Both take their steps from FindNextJoin, so a game that
 * overrides it changes the trial and the real run together.
 */
namespace Calyra.Solitaire;

/// <summary>Spider: piles are built down in any suits, but only runs of one suit move, and whole suits leave the board.</summary>
public class BaseSpiderGameController(SolitaireType solitaireType) : BaseGameController(solitaireType)
{
    /// <summary>A step of the completion: the card and all above it go onto another pile.</summary>
    protected readonly record struct Join(int Pile, int FirstCard, int Destination);

    /// <summary>With more disorder than this the completion isn't offered: looking for it would take long.</summary>
    protected virtual int MostBreaksToComplete => 15;

    /// <summary>
    /// The trial gives up after this many joins, and cards still left then mean that no completion
    /// is offered.
    /// </summary>
    protected virtual int MostMovesToComplete => 50;

    protected override void DealCards()
    {
        // The first four piles get six cards and the others five; ten piles take 4 * 6 + 6 * 5 =
        // 54.
        foreach (var pile in Piles)
            AddCardsToTop(pile, [.. DrawCards(pile.Id < 4 ? 5 : 4, false), Deck.DrawTopCard(true)], false);
        AddCardsToTop(Stock!, Deck.DrawAllCards(), false);
    }

    public override List<BaseSolitaireObject> GetDropZones(Card card) =>
        [.. Piles.Where(pile => pile.TopCard is not { } top || top.Rank == card.Rank + 1)];

    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones)
    {
        // A tap leaves the suit only if the option allows it. A card already lying on its own suit
        // stays with that suit even for a hint, as moving it would break a run.
        var mayLeaveSuit = (isForHint || Singletons.Instance.OptionsManager.IsSpiderAutoMoveOnDifferentSuit) && !LiesOnItsSuit(card);
        var zones = mayLeaveSuit ? dropZones : dropZones.FindAll(zone => zone.IsEmpty || zone.TopCard!.Suit == card.Suit);
        if (ZoneThatCompletesSuit(card, zones) is { } completing) return completing;

        // Empty piles drop out here, because a null suit equals none.
        var sameSuit = zones.FindAll(zone => zone.TopCard?.Suit == card.Suit);
        if (sameSuit.Count == 0) return ChooseDropZoneForAutoMoveInPiles(card, zones);
        // Among piles of the same suit the longest run wins; the base choice settles ties.
        var longestRun = sameSuit.Max(zone => zone.NumberOfRevealedCardsOrderedBySuit());
        return ChooseDropZoneForAutoMoveInPiles(card, sameSuit.Where(zone => zone.NumberOfRevealedCardsOrderedBySuit() == longestRun));
    }

    private static bool LiesOnItsSuit(Card card) =>
        CalyraCommon.PreviousCardInContainer(card) is { IsFacingFront: true } below && card.ContinuesSuitOf(below);

    private BaseSolitaireObject? ZoneThatCompletesSuit(Card card, List<BaseSolitaireObject> zones)
    {
        var run = GetCardsToMove(card);
        // A run of 5 down to ace has five cards and king down to 6 has eight: together 13, a whole
        // suit.
        return run[^1].Rank != Rank.ACE ? null : zones.Find(zone =>
            GetBottomDraggableCard(zone) is { Rank: Rank.KING } king && king.Suit == card.Suit
            && GetCardsToMove(king).Count + run.Count == DeckRules.SuitLength);
    }

    /// <summary>
    /// The count is checked first, which keeps an empty pile from reaching TopCard.
    /// </summary>
    protected static bool IsFullSuitInPile(BaseSolitaireObject pile) =>
        pile.CardsCount >= DeckRules.SuitLength && pile.TopCard!.Rank == Rank.ACE && pile.NumberOfRevealedCardsOrderedBySuit() == DeckRules.SuitLength;

    protected override bool ExistsFullStreakToGoToFoundation(BaseSolitaireObject destination) =>
        destination is Pile && IsFullSuitInPile(destination);

    protected override void MakeMovesThatRulesDemand(BaseSolitaireObject destination)
    {
        if (ExistsFullStreakToGoToFoundation(destination)) MoveStreakToFoundation(destination);
    }

    protected void MoveStreakToFoundation(BaseSolitaireObject pile)
    {
        // Throws if no foundation is empty: each takes one whole suit.
        var foundation = Foundations.First(foundation => foundation.IsEmpty);
        var cards = new List<Card>(DeckRules.SuitLength);
        while (cards.Count < DeckRules.SuitLength)
        {
            // The move is recorded while the card is still on top of the pile. Cards come off ace
            // first and king last, and are added to the foundation in that order.
            RecordMove(foundation, pile.TopCard!, false, ScoreableAction.FULL_SUIT_TO_FOUNDATION);
            cards.Add(pile.RemoveCardFromTop(true));
        }
        InGameStats.RecordMultipleCardsGoingToFoundation(DeckRules.SuitLength);
        // Only now is the card beneath the suit on top; its flip is recorded after the moves that
        // freed it.
        if (pile.RevealTopCard() is { } revealed)
        {
            UndoManager.RecordFlipUndo(revealed);
            AddFlipMoveIfTHereWasFlipToFront(revealed);
        }
        AddCardsToTop(foundation, cards, true);
        Table.FlushMovement();
        Table.UpdateAfterMoveCompleted(false);
    }

    /// <summary>
    /// The cheap checks stand first, and the count of breaks keeps the costly trial from running on
    /// a disordered board.
    /// </summary>
    public override bool IsAutoCompletePossible() =>
        Rules.IsAutoCompleteAllowed && CurrentPlayMode != PlayMode.ONBOARDING
        && !Singletons.Instance.OptionsManager.DontShowAutocompleteInSpider
        && Stock is not { NotEmpty: true } && GameState == SolitaireGameState.DURING_GAME
        && Piles.All(pile => pile.Cards.TrueForAll(card => card.IsFacingFront))
        && NumberOfRankAndSuitBreaks() <= MostBreaksToComplete && SimulationAutocomplete(MostMovesToComplete);

    protected override void RunAutoComplete() => Singletons.Instance.GameHelper.RunAutoCompleteMove(JoinCards);

    private void JoinCards()
    {
        // Overrides of FindNextJoin must only read these lists, since no copy is taken here. Each
        // join is an undo sequence of its own.
        if (FindNextJoin([.. Piles.Select(pile => pile.Cards)]) is { } join)
            MoveCardToContainer(Piles[join.Destination], Piles[join.Pile].Cards[join.FirstCard], isNewUndoSequence: true, isFollowUpMove: false);
    }

    /// <summary>
    /// None when no cards can be joined any more. The running game and the copy on which the completion is tried ask the
    /// same: what is offered is what happens.
    /// </summary>
    protected virtual Join? FindNextJoin(List<List<Card>> piles)
    {
        // Joining a whole top run to its own suit comes before using up an empty pile.
        for (var pile = 0; pile < piles.Count; pile++)
        {
            if (piles[pile].Count == 0) continue;
            var start = StartOfTopRun(piles[pile]);
            var destination = piles.FindIndex(other => other.Count > 0 && piles[pile][start].ContinuesSuitOf(other[^1]));
            if (destination >= 0) return new Join(pile, start, destination);
        }
        var empty = piles.FindIndex(pile => pile.Count == 0);
        // A pile that is one single run is left out, as moving it would only swap it with the
        // empty pile. From 9 8 of spades under 4 3 of hearts, the hearts move, start being 2.
        var joined = piles.FindIndex(pile => pile.Count > 0 && StartOfTopRun(pile) > 0);
        return empty < 0 || joined < 0 ? null : new Join(joined, StartOfTopRun(piles[joined]), empty);
    }

    /// <summary>
    /// Counts neighbours that don't continue each other in suit. Math.Max is there for an empty
    /// pile, where a count of -1 would make Range throw.
    /// </summary>
    private int NumberOfRankAndSuitBreaks() =>
        Piles.Sum(pile => Enumerable.Range(1, Math.Max(0, pile.CardsCount - 1)).Count(i => !pile.Cards[i].ContinuesSuitOf(pile.Cards[i - 1])));

    /// <summary>Plays the completion on a copy of the piles: does it clear them?</summary>
    private bool SimulationAutocomplete(int numberOfMovesAllowed)
    {
        // New lists let the trial move cards about without touching the board.
        List<List<Card>> piles = [.. Piles.Select(pile => new List<Card>(pile.Cards))];
        while (numberOfMovesAllowed-- > 0 && FindNextJoin(piles) is { } join)
        {
            var pile = piles[join.Pile];
            piles[join.Destination].AddRange(pile[join.FirstCard..]);
            pile.RemoveRange(join.FirstCard, pile.Count - join.FirstCard);
            // Whole suits must leave here as they do on the board, or no pile could ever become
            // empty for good.
            piles.ForEach(RemoveFullSuit);
        }
        return piles.TrueForAll(pile => pile.Count == 0);
    }

    private static void RemoveFullSuit(List<Card> pile)
    {
        // A run of exactly suit length can only be king to ace, so the ranks need no check.
        if (pile.Count >= DeckRules.SuitLength && StartOfTopRun(pile) == pile.Count - DeckRules.SuitLength) pile.RemoveRange(pile.Count - DeckRules.SuitLength, DeckRules.SuitLength);
    }

    private static int StartOfTopRun(List<Card> pile)
    {
        // An empty pile gives -1, so callers check the count before using the result as an index.
        var start = pile.Count - 1;
        while (start > 0 && pile[start].ContinuesSuitOf(pile[start - 1])) start--;
        return start;
    }
}
