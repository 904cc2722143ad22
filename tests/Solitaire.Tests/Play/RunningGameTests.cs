/*
 * Checks behaviour common to several game families: the clock, a timed level, the shake of refused
 * cards, automatic completion and undo of a compound deal. Each test builds its position in the
 * Table, by a deal or a text board, and table.Pass lets game time go by without waiting.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>What all families share: saves, clock, undo of an action with many steps.</summary>
public class RunningGameTests
{
    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    [Fact]
    public void ClockRunsFromTheFirstTouchAndStandsWhilePaused()
    {
        table.Deal(SolitaireType.CLASSIC_FREECELL, 1);
        table.Pass(5);
        Assert.Equal(0, Game.InGameStats.Timer);

        // The first attempt at a move starts the clock, so the five seconds before it do not
        // count. After it 10 + 2.5 seconds are counted and the 100 in the pause are not; Timer
        // shows the whole seconds.
        Game.MoveWasAttempted();
        table.Pass(10);
        Game.PauseGame();
        table.Pass(100);
        Game.ResumeGame();
        table.Pass(2.5);
        Assert.Equal((12, 12.5f), (Game.InGameStats.Timer, Game.InGameStats.PreciseTimer));

        table.Load(table.Save());
        // A loaded game goes on counting without a new touch.
        table.Pass(3);
        Assert.Equal(15, Game.InGameStats.Timer);

        table.Pass(3 * 60 * 60);
        var longest = Game.InGameStats.Timer;
        // The clock stops at about three hours: without a limit it would stand near 10815, above
        // this range. Another move attempt does not start it again.
        Assert.InRange(longest, 3 * 60 * 60 - 1, 3 * 60 * 60);
        Game.MoveWasAttempted();
        table.Pass(2);
        Assert.Equal(longest, Game.InGameStats.Timer);
    }

    [Fact]
    public void TheClockEndsALevelWhoseTimeIsUp()
    {
        table.Deal(new JourneyLevel { SeedNumber = 1, Objective = new JourneyLevelObjective { RestrictingTime = true, MaxTimeAllowed = 5 } });
        // Touches the game so that the clock runs; otherwise the time limit would not be reached.
        table.TapStock();
        table.Pass(4);
        Assert.Equal(SolitaireGameState.DURING_GAME, Game.GameState);
        table.Pass(1);
        Assert.Equal((SolitaireGameState.GAME_FINISHED, JourneyLevelLossReason.TIME), (Game.GameState, Game.JourneyLevelLossReason));
    }

    /// <summary>
    /// The refused tap is counted in every row, but the card shakes only in some. A face-down card,
    /// a TriPeaks card under another or a covered waste card stays still. A face-up card inside a
    /// pile does shake, though others lie on it. The expected values fit Ids counted from 0 in the
    /// order of the board text.
    /// </summary>
    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, "PILE 0: /2C 9H", 0, false)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, "PILE 0: 2C 9H", 0, true)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, "FOUNDATION 0: AC", 0, true)]
    [InlineData(SolitaireType.SIMPLE_SIMON, "FOUNDATION 0: AC", 0, false)]
    [InlineData(SolitaireType.CLASSIC_GOLF, "PILE 0: 2C 9H|FOUNDATION 0: 5H", 0, true)]
    [InlineData(SolitaireType.EASY_TRIPEAKS, "CELL 9: 2C|CELL 18: 9H|FOUNDATION 0: 5H", 0, false)]
    [InlineData(SolitaireType.EASY_TRIPEAKS, "CELL 9: 2C|CELL 18: 9H|FOUNDATION 0: 5H", 1, true)]
    [InlineData(SolitaireType.CLASSIC_PYRAMID, "CELL 0: 2C|WASTE: 3C 9H", 1, false)]
    [InlineData(SolitaireType.CLASSIC_PYRAMID, "CELL 0: 2C|WASTE: 3C 9H", 2, true)]
    public void ARefusedCardShakesWhenItLooksFree(SolitaireType type, string board, int tapped, bool shakes)
    {
        table.Load(BoardText.Parse(type, board.Split('|')));
        table.Tap(Game.AllContainers().SelectMany(container => container.Cards).Single(card => card.Id == tapped));
        Assert.Equal((1, shakes ? 1 : 0), (Game.InGameStats.Taps, Game.InGameStats.Unmoveable));
    }

    [Fact]
    public void AnOfferThatNoLongerHoldsCompletesNothing()
    {
        table.Load(BoardText.Parse(SolitaireType.ALASKA_SOLITAIRE, "PILE 0: 5C", "PILE 1: 6C"));
        Assert.True(Game.IsAutoCompletePossible());
        // 6C now lies on 5C and blocks it, so the offer found a moment ago is outdated.
        // StartAutoComplete has to look again and leave the game running.
        table.Drag(Game.Piles[1].TopCard!, Game.Piles[0]);
        Game.StartAutoComplete();
        Assert.Equal(SolitaireGameState.DURING_GAME, Game.GameState);
    }

    [Fact]
    public void DealThatSendsTwoSuitsAwayIsUndoneWhole()
    {
        const string run = "KH QH JH TH 9H 8H 7H 6H 5H 4H 3H 2H";
        // The stock's last ten cards go one to each pile. The two aces come first and complete the
        // runs on piles 0 and 1; the threes go to the other eight.
        table.Load(BoardText.Parse(SolitaireType.SPIDER_SUIT1, [$"PILE 0: /9H {run}", $"PILE 1: /8H {run}",
            .. Enumerable.Range(2, 8).Select(pile => $"PILE {pile}: 5H"), "STOCK: /3H /3H /3H /3H /3H /3H /3H /3H /AH /AH"]));
        var board = Truths.Board(Game);

        table.TapStock();
        // Two full suits make 26 cards, and the cards below them have turned face up.
        Assert.Equal(("9H", "8H", 26), (BoardText.Of(Game.Piles[0]), BoardText.Of(Game.Piles[1]), Game.HowManyCardsInFoundations()));

        table.Undo();
        Assert.Equal(board, Truths.Board(Game));
        // A single undo took back the deal, both suits and the turned cards, and no record is left
        // over, so everything was stored as one action.
        Assert.Empty(Game.UndoManager.UndoRecords);
    }
}
