/*
 * Deals four cards to each pile and the rest to the stock, and lets automatic moves prefer a
 * foundation, then an occupied pile, then an empty one.
 */
namespace Calyra.Solitaire;

/// <summary>Forty Thieves and Josephine.</summary>
public sealed class BaseFortyThievesGameController(SolitaireType solitaireType) : BaseGameController(solitaireType)
{
    protected override void DealCards()
    {
        foreach (var pile in Piles) AddCardsToTop(pile, DrawCards(4, true), false);
        // Has to follow the piles, since it takes whatever the deck still holds.
        AddCardsToTop(Stock!, Deck.DrawAllCards(), false);
    }

    /// <summary>
    /// Foundations take just a top card here, so a card with others on it can go to piles alone.
    /// </summary>
    public override List<BaseSolitaireObject> GetDropZones(Card card) =>
        [.. GetPilesDropZonesForCard(card, true), .. GetFoundationsDropZonesForCard(card, true)];

    // Empty piles are precious: a waste card takes one only when the player's options say so.
    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones) =>
        ChooseFoundationForAutoMove(card, dropZones)
        ?? ChooseDropZoneForAutoMoveInPiles(card, dropZones.Where(zone => zone.NotEmpty))
        ?? (card.ContainerType == ContainerType.WASTE && !Singletons.Instance.OptionsManager.IsAutoMoveFromWasteToEmptyPileInFortyThieves
            ? null
            : ChooseDropZoneForAutoMoveInPiles(card, dropZones.Where(zone => zone.IsEmpty)));
}
