/*
 * Plays Spider and Scorpion boards that are written out as text. A test loads a board into the
 * table it shares with Game, taps, drags or undoes, and then reads piles and foundations back as
 * text or counts. A slash marks a face-down card and the last card of a list is the top one. Piles
 * left out of the text are empty, which makes them possible destinations.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class SpiderTests
{
    /// <summary>
    /// Twelve spades without the ace, so that a test decides where the ace lies and when the suit
    /// becomes complete.
    /// </summary>
    private const string KingToTwo = "KS QS JS TS 9S 8S 7S 6S 5S 4S 3S 2S";

    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    [Theory]
    [InlineData(true, "KD 6H", "PILE 2: 7S", "PILE 2")]
    [InlineData(false, "KD 6H", "PILE 2: 7S", "PILE 3")]
    [InlineData(true, "7H 6H", "PILE 2: 7S", "PILE 3")]
    [InlineData(true, "KD 6H", "PILE 2: 7S|PILE 5: 7H|PILE 6: 8H 7H", "PILE 6")]
    [InlineData(true, "KD JS TS 9S 8S 7S 6S 5S 4S 3S 2S AS", "PILE 2: QD|PILE 5: KH QS|PILE 6: KS QS", "FOUNDATION 0")]
    public void TappedRun(bool mayLeaveSuit, string run, string others, string destination)
    {
        if (!mayLeaveSuit) Singletons.Instance.OptionsManager.ChangeOption(OptionType.SPIDER_TAP_TO_DIFFERENT_SUITS);
        // The aces of diamonds block piles 1 and 4, since no card ranks below an ace; pile 3 stays
        // empty as the fallback. In the last case the jack's run joins KS QS on pile 6, completes
        // the suit and ends on the foundation.
        table.Load(BoardText.Parse(SolitaireType.SPIDER_SUIT4, ["PILE 0: " + run, "PILE 1: AD", .. others.Split('|'), "PILE 4: AD"]));
        var (tapped, origin) = (Game.Piles[0].Cards[1], Game.Piles[0]);
        table.Tap(tapped);
        Assert.Equal(destination, BoardText.PlaceOf(tapped));
        Assert.Equal(1, origin.CardsCount);
    }

    [Fact]
    public void ADropMayBreakARunThatATapKeeps()
    {
        table.Load(BoardText.Parse(SolitaireType.SPIDER_SUIT4, "PILE 0: 7H 6H", "PILE 1: 7S"));
        table.Drag(Game.Piles[0].TopCard!, Game.Piles[1]);
        Assert.Equal("7S 6H", BoardText.Of(Game.Piles[1]));
    }

    [Fact]
    public void AWholeSuitLeavesAndComesBackWithOneUndo()
    {
        // Tapping AS puts it on 2S, the thirteen spades leave ace first, and 9H is turned over.
        // One undo has to reverse all three.
        table.Load(BoardText.Parse(SolitaireType.SPIDER_SUIT4, "PILE 0: /9H " + KingToTwo, "PILE 1: 5D AS"));
        var board = Truths.Board(Game);
        table.Tap(Game.Piles[1].TopCard!);
        Assert.Equal(("9H", "AS", "KS"), (BoardText.Of(Game.Piles[0]), BoardText.Of(Game.Foundations[0].BottomCard!), BoardText.Of(Game.Foundations[0].TopCard!)));
        table.Undo();
        Assert.Equal(board, Truths.Board(Game));
    }

    [Theory]
    [InlineData(SolitaireType.SCORPION, "5C 9H", "PILE 1: 6C", "6C 5C 9H")]
    [InlineData(SolitaireType.SCORPION, "5C 9H", "PILE 1: 6S", "6S")]
    [InlineData(SolitaireType.SCORPION, "5C 9H", "PILE 1:", "")]
    [InlineData(SolitaireType.SCORPION, "KC 9H", "PILE 1:", "KC 9H")]
    [InlineData(SolitaireType.EASY_SCORPION, "5C 9H", "PILE 1:", "5C 9H")]
    public void ScorpionMovesAnyCardWithAllOnIt(SolitaireType type, string cards, string target, string expected)
    {
        // 3D must stay behind while 9H travels with 5C, although the two form no sequence.
        table.Load(BoardText.Parse(type, "PILE 0: 3D " + cards, target));
        table.Drag(Game.Piles[0].Cards[1], Game.Piles[1]);
        Assert.Equal(expected, BoardText.Of(Game.Piles[1]));
    }

    [Fact]
    public void InScorpionASuitAlsoLeavesThePileThatAMoveUncovers()
    {
        // The suit is complete but covered by 5C, so it can leave only once the tap has taken 5C
        // to 6C.
        table.Load(BoardText.Parse(SolitaireType.SCORPION, $"PILE 0: {KingToTwo} AS 5C", "PILE 1: 6C"));
        table.Tap(Game.Piles[0].TopCard!);
        Assert.Equal((0, 13), (Game.Piles[0].CardsCount, Game.Foundations[0].CardsCount));
        table.Undo();
        Assert.Equal((14, 2), (Game.Piles[0].CardsCount, Game.InGameStats.Moves));
    }

    [Fact]
    public void TheLastCardsOfTheStockCanWin()
    {
        // The last card written is dealt first: AH reaches the hearts on pile 0, AC the clubs and
        // AD the diamonds.
        table.Load(BoardText.Parse(SolitaireType.SCORPION, $"FOUNDATION 0: {KingToTwo} AS", $"PILE 0: {KingToTwo.Replace('S', 'H')}",
            $"PILE 1: {KingToTwo.Replace('S', 'C')}", $"PILE 2: {KingToTwo.Replace('S', 'D')}", "STOCK: /AD /AC /AH"));
        table.TapStock();
        Assert.Equal(SolitaireGameState.GAME_FINISHED, Game.GameState);
    }
}
