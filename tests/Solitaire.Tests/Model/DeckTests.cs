namespace Calyra.Solitaire.Tests;

public class DeckTests : GameTest
{
    [Theory]
    [InlineData(SolitaireType.CLASSIC_FREECELL, 1, "J♦ 2♦ 9♥ J♣ 5♦ 7♥ 7♣ 5♥")]
    [InlineData(SolitaireType.CLASSIC_FREECELL, 617, "7♦ A♦ 5♣ 3♠ 5♠ 8♣ 2♦ A♥")]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, 1, "4♠ 7♥ 7♦ 3♠ 6♣ Q♣ K♣ 4♣")]
    public void A_deal_number_gives_one_card_order(SolitaireType type, int deal, string firstCards)
    {
        var cards = DeckOf(type, deal).DrawAllCards();
        Assert.Equal(firstCards, Text(cards.Take(8)));
    }

    [Fact]
    public void Every_type_deals_each_of_its_cards_once()
    {
        foreach (var type in Dictionaries.GamesDictionary.Keys)
        {
            var rules = RulesOf(type).DeckRules;
            var cards = DeckOf(type, -5).DrawAllCards();
            Assert.Equal(Enumerable.Range(0, rules.NumberOfCardsInDeck), cards.Select(card => card.Id).Order());
            var packs = cards.GroupBy(card => (card.Suit, card.Rank)).Select(copies => copies.Count()).Distinct();
            Assert.Equal([rules.PacksAmount], packs);
        }
    }
}
