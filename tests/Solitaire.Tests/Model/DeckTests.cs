/*
 * Checks which cards a deck is made of and in which order a deal number puts them. The rules come
 * from the game dictionary, except for the journey deck, which is made with default rules.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class DeckTests
{
    private readonly Table table = new();

    /// <summary>
    /// A deal number has to go on giving the same cards; a change to the shuffle shows here as
    /// other first cards.
    /// </summary>
    [Theory]
    [InlineData(SolitaireType.CLASSIC_FREECELL, 1, "JD 2D 9H JC 5D 7H 7C 5H")]
    [InlineData(SolitaireType.CLASSIC_FREECELL, 617, "7D AD 5C 3S 5S 8C 2D AH")]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, 1, "4S 7H 7D 3S 6C QC KC 4C")]
    public void DealNumberGivesOneCardOrder(SolitaireType type, int deal, string firstCards)
    {
        var deck = new Deck(RulesOf(type), deal);
        Assert.Equal(firstCards, string.Join(' ', Enumerable.Range(0, 8).Select(_ => BoardText.Of(deck.DrawTopCard(true)))));
    }

    [Fact]
    public void EveryDeckHoldsItsCardsAsOftenAsItHasPacks()
    {
        foreach (var type in Dictionaries.GamesDictionary.Keys)
        {
            var rules = RulesOf(type);
            var cards = new Deck(rules, -5).DrawAllCards();
            // Ids run from 0 without a gap or a double. With two packs each suit and rank occurs
            // twice, under different ids.
            Assert.Equal(Enumerable.Range(0, rules.NumberOfCardsInDeck), cards.Select(card => card.Id).Order());
            Assert.All(cards.GroupBy(card => (card.Suit, card.Rank)), copies => Assert.Equal(rules.PacksAmount, copies.Count()));
        }
    }

    [Fact]
    public void JourneyDeckEndsAtItsHighestRank() =>
        Assert.Equal(Rank.NINE, new Deck(new DeckRules(), 1, true, Rank.NINE).DrawAllCards().Max(card => card.Rank));

    private static DeckRules RulesOf(SolitaireType type) =>
        Dictionaries.GamesDictionary[type].RulesSet().DeckRules;
}
