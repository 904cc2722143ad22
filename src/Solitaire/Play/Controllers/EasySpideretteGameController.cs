namespace Calyra.Solitaire;

/// <summary>Spider with one pack of hearts, dealt in steps beside an empty pile.</summary>
public sealed class EasySpideretteGameController(SolitaireType solitaireType) : BaseSpiderGameController(solitaireType)
{
    protected override int MostBreaksToComplete => 0;

    protected override void DealCards()
    {
        foreach (var pile in Piles.Skip(1))
            AddCardsToTop(pile, [.. DrawCards(pile.Id - 1, false), Deck.DrawTopCard(true)], false);
        AddCardsToTop(Stock!, Deck.DrawAllCards(), false);
    }
}
