/*
 * Deals the Klondike family, says where cards may go and finishes a solved board. The three deals
 * that New may ask for share one private method. GetDropZones collects the legal places, and
 * ChooseDropZoneForAutoMove picks one of them for taps and hints. The completion either works
 * through stock and waste as well or falls back on the base class, and TurnsStockWhileCompleting
 * decides this both for the offer and for the run.
 */
namespace Calyra.Solitaire;

/// <summary>Klondike, Vegas and Double Klondike. Their rules set them apart, but for the guided first game of the simplest.</summary>
public partial class BaseKlondikeGameController(SolitaireType solitaireType) : BaseGameController(solitaireType)
{
    private bool TurnsStockWhileCompleting => Rules is { StockCardsAmountToDeal: 1, StockRedealRule: StockRedealRule.UNLIMITED_REDEALS };

    protected override void DealCards() => DealCards(0, false);
    protected override void DealCardsWithSpecialHighestRank() => DealCards(1, false);
    protected override void DealAllCardsFacingFront() => DealCards(0, true);

    private void DealCards(int startingPileIndex, bool dealAllCardsFaceFront)
    {
        // Each pile gets one hidden card more than the pile before, then a face-up one: seven
        // piles take 1 to 7 cards, 28 in all. Starting at index 1 leaves the first pile empty.
        for (var covered = 0; startingPileIndex + covered < Piles.Count; covered++)
            AddCardsToTop(Piles[startingPileIndex + covered],
                [.. DrawCards(covered, dealAllCardsFaceFront), Deck.DrawTopCard(true)], false);
        AddCardsToTop(Stock!, Deck.DrawAllCards(), false);
    }

    public override List<BaseSolitaireObject> GetDropZones(Card card)
    {
        var zones = GetPilesDropZonesForCard(card, true);
        // A stock card gets foundations as places only during the completion; before that it can't
        // skip the waste.
        if (GameState == SolitaireGameState.AUTO_COMPLETE
            || card.ContainerType is ContainerType.WASTE or ContainerType.PILE or ContainerType.FOUNDATION)
            zones.AddRange(GetFoundationsDropZonesForCard(card, true));
        if (Waste is not null && card == Stock?.TopCard) zones.Add(Waste);
        return zones;
    }

    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones)
    {
        // Lowest cards that come down would go straight up again.
        var highestThatStaysUp = CurrentPlayMode == PlayMode.JOURNEY ? Rank.ACE : Rank.TWO;
        if (card.ContainerType == ContainerType.FOUNDATION && card.Rank <= highestThatStaysUp) return null;
        // A foundation wins over any pile; null means that neither choice found a place.
        return ChooseFoundationForAutoMove(card, dropZones) ?? ChooseDropZoneForAutoMoveInPiles(card, dropZones);
    }

    public override bool CouldLeaveWaste(Card card) =>
        GetPilesDropZonesForCard(card, true).Count > 0 || GetFoundationsDropZonesForCard(card, false).Count > 0;

    /// <summary>
    /// Either the stock can be turned one card at a time without limit, or stock and waste must
    /// both be empty or absent, since no card could be fetched from them.
    /// </summary>
    public override bool IsAutoCompletePossible() =>
        GameState == SolitaireGameState.DURING_GAME
        && (TurnsStockWhileCompleting || (Stock is not { NotEmpty: true } && Waste is not { NotEmpty: true }))
        && AreAllCardsInPilesRevealedAndInDescendingOrder()
        && IsGameToBeFinished && CurrentPlayMode != PlayMode.ONBOARDING;

    protected override void RunAutoComplete()
    {
        if (TurnsStockWhileCompleting) Singletons.Instance.GameHelper.RunAutoCompleteMove(MoveCardFromAnywhere);
        else base.RunAutoComplete();
    }

    /// <summary>
    /// Does one thing per call: a pile card goes up, else the waste card, else the stock is turned.
    /// The stock comes last so that a playable waste card isn't buried.
    /// </summary>
    private void MoveCardFromAnywhere()
    {
        if (AttemptToMovePileCardToFoundation()) return;
        if (Waste?.TopCard is { } card && AttemptToMoveCardToFoundation(card)) return;
        if (Stock is { NotEmpty: true }) DealFromStockToWaste();
        else StockClicked();
    }
}
