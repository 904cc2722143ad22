namespace Calyra.Solitaire;

/// <summary>Spider with one pack, dealt face up at once.</summary>
public sealed class SimpleSimonGameController(SolitaireType solitaireType) : BaseSpiderGameController(solitaireType)
{
    protected override int MostBreaksToComplete => 0;

    protected override void DealCards()
    {
        foreach (var pile in Piles) AddCardsToTop(pile, DrawCards(pile.Id < 3 ? 8 : 10 - pile.Id, true), false);
    }
}
