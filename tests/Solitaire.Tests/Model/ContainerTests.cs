/*
 * Checks in which order cards leave a container and how far a run of one suit reaches, on boards
 * read from short texts that list the cards from bottom to top.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class ContainerTests
{
    private readonly Table table = new();

    [Fact]
    public void CardsLeaveAPileBottomFirstAndTheWasteTopFirst()
    {
        var game = table.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, "PILE 0: 9S 8H 7S", "WASTE: 2C 5D KH"));

        var fromPile = game.Piles[0].RemoveCardsFromTop(game.Piles[0].Cards[1]);
        Assert.Equal(["8H", "7S"], fromPile.Select(BoardText.Of));
        Assert.True(game.Piles[0].TopCard!.IsTopCard);

        var fromWaste = game.Waste!.RemoveCardsFromTop(game.Waste.BottomCard!);
        Assert.Equal(["KH", "5D", "2C"], fromWaste.Select(BoardText.Of));
    }

    /// <summary>
    /// A slash marks a card that is face down. The count starts at the top card and ends at a
    /// covered card, another suit or a gap in rank, so "8S 6S" gives 1.
    /// </summary>
    [Theory]
    [InlineData("/9S 8S 7S 6S", 3)]
    [InlineData("9S 8S 7S", 3)]
    [InlineData("8H 7S 6H", 1)]
    [InlineData("8S 7S /6S", 0)]
    [InlineData("8S 6S", 1)]
    public void RunOfOneSuitIsCountedFromTheTop(string cards, int length)
    {
        var game = table.Load(BoardText.Parse(SolitaireType.SPIDER_SUIT4, "PILE 0: " + cards));
        Assert.Equal(length, game.Piles[0].NumberOfRevealedCardsOrderedBySuit());
    }
}
