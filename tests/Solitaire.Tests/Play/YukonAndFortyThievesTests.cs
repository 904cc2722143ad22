/*
 * Checks where tapped cards go in the Yukon family, Forty Thieves and Josephine. Each test loads a
 * small board from text, taps a card and looks at the container that holds it afterwards. Piles
 * missing from the text are empty and may attract the card, so every case depends on what it
 * leaves out.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class YukonAndFortyThievesTests
{
    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    // The second card of pile 3 is tapped.
    [Theory]
    [InlineData(SolitaireType.CLASSIC_YUKON, "2D 9H 4C", "PILE 1: TH|PILE 5: TS", "PILE 5")]
    [InlineData(SolitaireType.RUSSIAN_SOLITAIRE, "2D 9H 4C", "PILE 1: TH|PILE 5: TS", "PILE 1")]
    [InlineData(SolitaireType.ALASKA_SOLITAIRE, "2D 6C 4C", "PILE 5: 5C|PILE 1: 7C", "PILE 1")]
    [InlineData(SolitaireType.ALASKA_SOLITAIRE, "2D 6C 4C", "PILE 5: 5C", "PILE 5")]
    [InlineData(SolitaireType.ALASKA_SOLITAIRE, "2D KC 4C", "PILE 5: 5C", "PILE 4")]
    [InlineData(SolitaireType.FORTY_THIEVES, "2D AC", "PILE 5: 2C", "FOUNDATION 0")]
    [InlineData(SolitaireType.FORTY_THIEVES, "2D 9C", "PILE 5: TC", "PILE 5")]
    [InlineData(SolitaireType.FORTY_THIEVES, "2D 9C", "PILE 5: TS", "PILE 4")]
    [InlineData(SolitaireType.FORTY_THIEVES, "2D 9C 8C", "PILE 5: TC", "PILE 3")]
    [InlineData(SolitaireType.JOSEPHINE, "2D 9C 8C", "PILE 5: TC", "PILE 5")]
    public void TappedCard(SolitaireType type, string cards, string others, string destination)
    {
        // 9H goes to TS where colours alternate but to TH where the suit must match. Alaska builds
        // both ways, yet 6C prefers 7C to 5C. A lone 9C that fits nowhere takes empty pile 4,
        // while 9C 8C stays put in Forty Thieves, where runs do not move.
        table.Load(BoardText.Parse(type, ["PILE 3: " + cards, .. others.Split('|')]));
        var tapped = Game.Piles[3].Cards[1];
        table.Tap(tapped);
        Assert.Equal(destination, BoardText.PlaceOf(tapped));
    }

    [Fact]
    public void AFoundationCardGoesToThePileOfTheSameNumber()
    {
        // 4C is the only card on the piles, and it takes 3C back from the foundation.
        table.Load(BoardText.Parse(SolitaireType.ALASKA_SOLITAIRE, "FOUNDATION 1: AC 2C 3C", "PILE 1: 4C"));
        table.Tap(Game.Foundations[1].TopCard!);
        Assert.Equal("4C 3C", BoardText.Of(Game.Piles[1]));
    }

    [Fact]
    public void AWasteCardTakesAnEmptyPileOnlyWhenAllowed()
    {
        table.Load(BoardText.Parse(SolitaireType.FORTY_THIEVES, "WASTE: 9C"));
        // Kept in a variable because the waste is empty after the second tap.
        var card = Game.Waste!.TopCard!;
        table.Tap(card);
        Assert.Equal(ContainerType.WASTE, card.ContainerType);
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.FORTY_THIEVES_TAP_TO_EMPTY_PILE);
        table.Tap(card);
        Assert.Equal(ContainerType.PILE, card.ContainerType);
    }
}
