namespace Calyra.Solitaire;

/// <summary>Spider: piles are built down in any suits, but only runs of one suit move, and whole suits leave the board.</summary>
public class BaseSpiderGameController(SolitaireType solitaireType) : BaseGameController(solitaireType)
{
    private const int SuitLength = 13;

    /// <summary>With more disorder than this the completion isn't offered: looking for it would take long.</summary>
    protected virtual int MostBreaksToComplete => 15;

    protected virtual int MostMovesToComplete => 50;

    protected override void DealCards()
    {
        foreach (var pile in Piles)
            AddCardsToTop(pile, [.. DrawCards(pile.Id < 4 ? 5 : 4, false), Deck.DrawTopCard(true)], false);
        AddCardsToTop(Stock!, Deck.DrawAllCards(), false);
    }

    public override List<BaseSolitaireObject> GetDropZones(Card card) =>
        [.. Piles.Where(pile => pile.TopCard is not { } top || top.Rank == card.Rank + 1)];

    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones)
    {
        var mayLeaveSuit = (isForHint || Singletons.Instance.OptionsManager.IsSpiderAutoMoveOnDifferentSuit) && !LiesOnItsSuit(card);
        var zones = mayLeaveSuit ? dropZones : dropZones.FindAll(zone => zone.IsEmpty || zone.TopCard!.Suit == card.Suit);
        if (ZoneThatCompletesSuit(card, zones) is { } completing) return completing;

        var sameSuit = zones.FindAll(zone => zone.TopCard?.Suit == card.Suit);
        if (sameSuit.Count == 0) return ChooseDropZoneForAutoMoveInPiles(card, zones);
        var longestRun = sameSuit.Max(zone => zone.NumberOfRevealedCardsOrderedBySuit());
        return ChooseDropZoneForAutoMoveInPiles(card, sameSuit.Where(zone => zone.NumberOfRevealedCardsOrderedBySuit() == longestRun));
    }

    private static bool LiesOnItsSuit(Card card) =>
        CalyraCommon.PreviousCardInContainer(card) is { IsFacingFront: true } below && Continues(below, card);

    private BaseSolitaireObject? ZoneThatCompletesSuit(Card card, List<BaseSolitaireObject> zones)
    {
        var run = GetCardsToMove(card, GetCardsType.SIMULATION);
        return run[^1].Rank != Rank.ACE ? null : zones.Find(zone =>
            GetBottomDraggableCard(zone) is { Rank: Rank.KING } king && king.Suit == card.Suit
            && GetCardsToMove(king, GetCardsType.SIMULATION).Count + run.Count == SuitLength);
    }

    protected static bool Continues(Card below, Card above) => below.Suit == above.Suit && below.Rank == above.Rank + 1;

    protected static bool IsFullSuitInPile(BaseSolitaireObject pile) =>
        pile.CardsCount >= SuitLength && pile.TopCard!.Rank == Rank.ACE && pile.NumberOfRevealedCardsOrderedBySuit() == SuitLength;

    protected override bool ExistsFullStreakToGoToFoundation(BaseSolitaireObject destination) =>
        destination is Pile && IsFullSuitInPile(destination);

    protected override void TryToMakeFollowUpMove(BaseSolitaireObject destination, bool isFollowUpMove)
    {
        if (ExistsFullStreakToGoToFoundation(destination)) MoveStreakToFoundation(destination);
    }

    protected void MoveStreakToFoundation(BaseSolitaireObject pile)
    {
        var ui = Singletons.Instance.UIManager;
        var foundation = Foundations.First(foundation => foundation.IsEmpty);
        var cards = new List<Card>(SuitLength);
        while (cards.Count < SuitLength)
        {
            RecordMove(foundation, pile.TopCard!, false, ScoreableAction.FULL_SUIT_TO_FOUNDATION);
            cards.Add(pile.RemoveCardFromTop(true));
        }
        InGameStats.RecordMultipleCardsGoingToFoundation(SuitLength);
        if (pile.RevealTopCard() is { } revealed)
        {
            UndoManager.RecordFlipUndo(revealed);
            AddFlipMoveIfTHereWasFlipToFront(revealed);
        }
        AddCardsToTop(foundation, cards, true);
        ui.FlushMovement();
        ui.UpdateAfterMoveCompleted(false);
    }

    public override bool IsAutoCompletePossible() =>
        Rules.IsAutoCompleteAllowed && CurrentPlayMode != PlayMode.ONBOARDING
        && !Singletons.Instance.OptionsManager.DontShowAutocompleteInSpider
        && Stock is not { NotEmpty: true } && GameState == SolitaireGameState.DURING_GAME
        && Piles.All(pile => pile.Cards.TrueForAll(card => card.IsFacingFront))
        && NumberOfRankAndSuitBreaks() <= MostBreaksToComplete && SimulationAutocomplete(MostMovesToComplete);

    protected override void RunAutoComplete() => Singletons.Instance.GameHelper.RunAutoCompleteMove(JoinCards);

    protected virtual void JoinCards()
    {
        foreach (var pile in Piles)
            if (GetBottomDraggableCard(pile) is { } card && AttemptToMoveCardToSameSuitPile(card)) return;
        foreach (var pile in Piles)
            if (GetBottomDraggableCard(pile) is { } card && card != pile.BottomCard && AttemptToMoveCardToEmptyPile(card)) return;
    }

    private int NumberOfRankAndSuitBreaks() =>
        Piles.Sum(pile => Enumerable.Range(1, Math.Max(0, pile.CardsCount - 1)).Count(i => !Continues(pile.Cards[i - 1], pile.Cards[i])));

    /// <summary>Plays the completion on a copy of the piles: does it clear them?</summary>
    private bool SimulationAutocomplete(int numberOfMovesAllowed)
    {
        List<List<Card>> piles = [.. Piles.Select(pile => new List<Card>(pile.Cards))];
        while (numberOfMovesAllowed-- > 0 && SimulateMove(piles)) { }
        return piles.TrueForAll(pile => pile.Count == 0);
    }

    /// <summary>False when no move is left.</summary>
    protected virtual bool SimulateMove(List<List<Card>> piles)
    {
        foreach (var pile in piles.Where(pile => pile.Count > 0))
        {
            var start = StartOfTopRun(pile);
            if (piles.Find(other => other != pile && other.Count > 0 && Continues(other[^1], pile[start])) is not { } destination) continue;
            MoveFrom(pile, start, destination);
            return true;
        }
        if (piles.Find(pile => pile.Count == 0) is not { } empty) return false;
        if (piles.Find(pile => pile.Count > 0 && StartOfTopRun(pile) > 0) is not { } joined) return false;
        MoveFrom(joined, StartOfTopRun(joined), empty);
        return true;
    }

    /// <summary>A suit that this completes leaves the copy.</summary>
    protected static void MoveFrom(List<Card> pile, int start, List<Card> destination)
    {
        destination.AddRange(pile[start..]);
        pile.RemoveRange(start, pile.Count - start);
        RemoveFullSuit(destination);
    }

    protected static void RemoveFullSuit(List<Card> pile)
    {
        if (pile.Count >= SuitLength && StartOfTopRun(pile) == pile.Count - SuitLength) pile.RemoveRange(pile.Count - SuitLength, SuitLength);
    }

    private static int StartOfTopRun(List<Card> pile)
    {
        var start = pile.Count - 1;
        while (start > 0 && Continues(pile[start - 1], pile[start])) start--;
        return start;
    }
}
