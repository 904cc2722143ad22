/*
 * Plays games in which cards leave the board or the stock for one foundation. The base class
 * decides which cards may go there. Each deal fills the board first, piles here and cells in the
 * Tripeaks classes, and ends with DealStockAndFoundation, which empties the deck and so must come
 * last.
 */
namespace Calyra.Solitaire;

/// <summary>Every card goes to the one foundation, a rank up or down.</summary>
public class BaseGolfGameController(SolitaireType solitaireType) : BaseGameController(solitaireType)
{
    private const int CardsOnEachPile = 5;

    protected override void DealCards()
    {
        foreach (var pile in Piles) AddCardsToTop(pile, DrawCards(CardsOnEachPile, true), false);
        DealStockAndFoundation();
    }

    /// <summary>
    /// The stock's top card may go whatever its rank; other cards must be draggable and next in
    /// rank.
    /// </summary>
    public override List<BaseSolitaireObject> GetDropZones(Card card) =>
        card == Stock!.TopCard || (IsDraggable(card) && IsCardSequentialToFoundationTopCard(Foundations[0], card))
            ? [Foundations[0]]
            : [];

    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones) =>
        dropZones.FirstOrDefault();

    private bool IsCardSequentialToFoundationTopCard(Foundation foundation, Card card)
    {
        // Queen and king are 1 apart in either direction. King and ace have the widest distance,
        // which only ACES_AND_KING_ARE_SEQUENCE accepts.
        var distance = Math.Abs(card.Rank - foundation.TopCard!.Rank);
        return Rules.GolfSequenceRule switch
        {
            GolfSequenceRule.ACES_AND_KING_ARENT_SEQUENCE => distance == 1,
            GolfSequenceRule.ACES_AND_KING_ARE_SEQUENCE => distance is 1 or Rank.KING - Rank.ACE,
            _ => false,
        };
    }

    /// <summary>
    /// The last card drawn opens the foundation face up, so at least one must be left after the
    /// board is dealt; with none, the index from the end throws. The rank comparison above relies
    /// on this card being there.
    /// </summary>
    protected void DealStockAndFoundation()
    {
        var cards = Deck.DrawAllCards();
        foreach (var card in cards.SkipLast(1)) AddCardToTop(Stock!, card, false);
        cards[^1].Flip(true, true);
        AddCardToTop(Foundations[0], cards[^1], false);
    }
}

/// <summary>Golf with a shaped board: a card is free when none lies on it.</summary>
public class TripeaksGameController(SolitaireType solitaireType) : BaseGolfGameController(solitaireType)
{
    protected override void DealCards()
    {
        foreach (var cell in Cells) AddCardToTop(cell, Deck.DrawTopCard(IsDealtFaceUp(cell)), false);
        DealStockAndFoundation();
    }

    protected virtual bool IsDealtFaceUp(Cell cell) => true;
}

/// <summary>The covered cards lie face down and turn up as they come free.</summary>
public sealed class HiddenTripeaksGameController(SolitaireType solitaireType) : TripeaksGameController(solitaireType)
{
    /// <summary>
    /// A cell that no other cell overlaps starts face up. The rules must supply a PyramidStructure.
    /// </summary>
    protected override bool IsDealtFaceUp(Cell cell) => Rules.PyramidStructure!.OverlappingCells(cell.Id).Length == 0;

    protected override void MakeMovesThatRulesDemand(BaseSolitaireObject destination)
    {
        if (destination is not Foundation) return;
        // One move can free more than one card, so the loop goes on after a flip. Empty cells,
        // face-up cards and covered cards are skipped.
        foreach (var cell in Cells)
        {
            if (cell.TopCard is not { IsFacingFront: false } card || IsCovered(card)) continue;
            // The undo entry is recorded before the card turns.
            UndoManager.RecordFlipUndo(card);
            AddFlipMoveIfTHereWasFlipToFront(cell.RevealTopCard());
            Table.FlushMovement();
        }
    }
}
