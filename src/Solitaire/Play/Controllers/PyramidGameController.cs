/*
 * Deals a pyramid with a stock, and clears cards in pairs or, for a king, alone. A pair leaves in
 * two steps: the chosen card first moves onto its partner in a cell or on the waste, then
 * MakeMovesThatRulesDemand takes both from there to the foundation.
 */
namespace Calyra.Solitaire;

public sealed class PyramidGameController(SolitaireType solitaireType) : BasePairingGameController(solitaireType)
{
    protected override void DealCards()
    {
        foreach (var cell in Cells) AddCardToTop(cell, Deck.DrawTopCard(true), false);
        AddCardsToTop(Stock!, Deck.DrawAllCards(), false);
    }

    public override List<BaseSolitaireObject> GetDropZones(Card card)
    {
        var zones = new List<BaseSolitaireObject>();
        if (card is { IsTopCard: true, Rank: Rank.KING }) zones.Add(Foundations[0]);
        if (Waste!.TopCard is { } wasteCard && IsPairOfCardsCanGoToFoundation(card, wasteCard)) zones.Add(Waste);
        // A partner that still has cards lying over it is left out, even when the ranks match.
        zones.AddRange(Cells.Where(cell => cell.TopCard is { } partner && IsPairOfCardsCanGoToFoundation(card, partner) && !IsCovered(partner)));
        return zones;
    }

    /// <summary>
    /// Looks at the card's rank and the uncovered partners in cells only; a partner on the waste
    /// does not count.
    /// </summary>
    public override bool CouldLeaveWaste(Card card) =>
        card.Rank == Rank.KING || Cells.Any(cell => cell.TopCard is { } partner && AreOfPair(card.Rank, partner.Rank) && !IsCovered(partner));

    /// <summary>The partner whose leaving frees most.</summary>
    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones) =>
        dropZones.Find(zone => zone is Foundation)
        ?? dropZones.Where(zone => zone is Cell)
            .MaxBy(cell => CalyraCommon.NumberOfCellsAndCardsMoveCanFreeInPyramid(card, cell))
        ?? dropZones.Find(zone => zone is Waste);

    /// <summary>The moved card lies on its partner now: both leave together.</summary>
    protected override void MakeMovesThatRulesDemand(BaseSolitaireObject destination)
    {
        if (GameState != SolitaireGameState.DURING_GAME) return;
        Table.UpdateBeforeFlushMovement(destination, false, false);
        // A king has already arrived on the foundation by itself, so there is no pair to collect.
        if (destination is Foundation) return;

        var foundation = Foundations[0];
        var pair = new List<Card>(2);
        // Takes the moved card first and then the partner under it, so the destination must hold
        // both.
        while (pair.Count < 2)
        {
            // Recording comes before removal, because it reads the top card that the next line
            // takes away.
            RecordMove(foundation, destination.TopCard!, false, ScoreableAction.PAIR_TO_FOUNDATION);
            pair.Add(destination.RemoveCardFromTop(true));
        }
        InGameStats.RecordMultipleCardsGoingToFoundation(pair.Count);
        AddCardsToTop(foundation, pair, true);
        Table.FlushMovement();
    }
}
