/*
 * Deals game number 1 of many solitaire types and compares the counts of cards in piles, cells,
 * foundations and stock with a table. Every row is one game, and all values are compared as one
 * tuple, so a failure shows the whole layout.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class DealTests
{
    /// <summary>
    /// The places of a row add up to the full deck. Klondike has 28 cards on piles and 24 in stock,
    /// which makes 52; Spider has 54 and 50, which makes 104; Easy Memory has 40 in cells.
    /// </summary>
    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, "1 2 3 4 5 6 7", 0, 0, 24, 21)]
    [InlineData(SolitaireType.DOUBLE_KLONDIKE_3_CARDS, "1 2 3 4 5 6 7 8 9", 0, 0, 59, 36)]
    [InlineData(SolitaireType.EASTHAVEN, "3 3 3 3 3 3 3", 0, 0, 31, 14)]
    [InlineData(SolitaireType.CLASSIC_FREECELL, "7 7 7 7 6 6 6 6", 0, 0, 0, 0)]
    [InlineData(SolitaireType.MEDIUM_FREECELL, "6 6 6 6 6 6 6 6", 0, 4, 0, 0)]
    [InlineData(SolitaireType.EASY_FREECELL, "5 5 5 5 5 5 5 5", 0, 12, 0, 0)]
    [InlineData(SolitaireType.EIGHTOFF, "6 6 6 6 6 6 6 6", 4, 0, 0, 0)]
    [InlineData(SolitaireType.SPIDER_SUIT2, "6 6 6 6 5 5 5 5 5 5", 0, 0, 50, 44)]
    [InlineData(SolitaireType.EASY_SPIDERETTE, "0 1 2 3 4 5 6 7", 0, 0, 24, 21)]
    [InlineData(SolitaireType.SIMPLE_SIMON, "8 8 8 7 6 5 4 3 2 1", 0, 0, 0, 0)]
    [InlineData(SolitaireType.SCORPION, "7 7 7 7 7 7 7", 0, 0, 3, 12)]
    [InlineData(SolitaireType.EASY_SCORPION, "7 7 7 7 7 7 7", 0, 0, 3, 9)]
    [InlineData(SolitaireType.CLASSIC_YUKON, "1 6 7 8 9 10 11", 0, 0, 0, 21)]
    [InlineData(SolitaireType.FORTY_THIEVES, "4 4 4 4 4 4 4 4 4 4", 0, 0, 64, 0)]
    [InlineData(SolitaireType.CLASSIC_GOLF, "5 5 5 5 5 5 5", 0, 1, 16, 0)]
    [InlineData(SolitaireType.EASY_TRIPEAKS, "", 28, 1, 23, 0)]
    [InlineData(SolitaireType.EASY_HIDDEN_TRIPEAKS, "", 28, 1, 23, 18)]
    [InlineData(SolitaireType.CLASSIC_PYRAMID, "", 28, 0, 24, 0)]
    [InlineData(SolitaireType.EASY_MEMORY, "", 40, 0, 0, 40)]
    public void CardsLieAsTheGameBegins(SolitaireType type, string onPiles, int inCells, int onFoundations, int inStock, int hiddenOnBoard)
    {
        var game = new Table().Deal(type, 1);
        // A game without piles joins to an empty string, and one without a stock counts as 0.
        // Face-down cards in the stock are left out of the last number, so Klondike gives 0 + 1 +
        // ... + 6 = 21.
        Assert.Equal((onPiles, inCells, onFoundations, inStock, hiddenOnBoard), (
            string.Join(' ', game.Piles.Select(pile => pile.CardsCount)),
            game.Cells.Sum(cell => cell.CardsCount),
            game.HowManyCardsInFoundations(),
            game.Stock?.CardsCount ?? 0,
            game.AllContainers().Where(container => container is not Stock).Sum(container => container.Cards.Count(card => !card.IsFacingFront))));
    }
}
