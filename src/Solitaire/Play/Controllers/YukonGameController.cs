namespace Calyra.Solitaire;

/// <summary>Yukon and Russian Solitaire: no stock, and any face-up card moves with all cards on it.</summary>
public class YukonGameController(SolitaireType solitaireType) : BaseGameController(solitaireType)
{
    protected override void DealCards()
    {
        foreach (var pile in Piles)
            AddCardsToTop(pile, [.. DrawCards(pile.Id, false), .. DrawCards(pile.Id == 0 ? 1 : 5, true)], false);
    }

    public override List<BaseSolitaireObject> GetDropZones(Card card) =>
        [.. GetPilesDropZonesForCard(card, true), .. GetFoundationsDropZonesForCard(card, true)];

    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones) =>
        ChooseFoundationForAutoMove(card, dropZones) ?? ChooseDropZoneForAutoMoveInPiles(card, dropZones);
}
