/*
 * Checks the statistics windows and the figures behind them, from the lines of each period and the
 * places in a list to a corrected streak and a Vegas sum. A test usually puts figures into the
 * statistics first, then opens a window through a manager, lets time pass and reads what the
 * visible rows show. Played follows the game on the table, so it gives another object once a
 * different type is dealt. The last test leaves from the achievements and checks which game
 * starts.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class StatisticsPagesTests : IDisposable
{
    private readonly Stage stage = new();

    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static GameManager Manager => Singletons.Instance.GameManager;

    private GameStatisticsAfter1_0_9 Played => Singletons.Instance.StatisticsManager.GetGameStatistics(stage.Game.SolitaireType)!;

    /// <summary>
    /// Only visible rows count, and Single demands that exactly one statistics window exists.
    /// </summary>
    private int Rows => stage.Host.World.Root.FindAll<StatisticsUIManager>().Single().Node.FindAll<Row>(includeInactive: false).Count();

    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, 18)]
    [InlineData(SolitaireType.VEGAS_3_CARDS, 20)]
    public void EachPeriodHasItsLines(SolitaireType type, int allTime)
    {
        stage.Deal(type, 1);
        Manager.DisplayPlayerStatisticsFromMenu();
        stage.Host.Seconds(0.5f);
        // The window opens on the figures of all time, so no tab is tapped before this count.
        // Vegas has two lines more there, but both games have 13 in the shorter periods.
        Assert.Equal(allTime, Rows);
        foreach (var period in (string[])["This Week", "Today"])
        {
            stage.Tap(period);
            Assert.Equal(13, Rows);
        }
    }

    /// <summary>The clock may be wrong: looked at with the right one, they are there again.</summary>
    [Theory]
    [InlineData(1, "0")]
    [InlineData(400, "0")]
    [InlineData(-2400, "5")]
    public void AnotherDayHasItsOwnFiguresWithoutTakingThoseOfToday(int days, string played)
    {
        PlayedGames.Record(stage.Game.SolitaireType, 5);
        Manager.DisplayPlayerStatisticsFromMenu();
        stage.Host.Seconds(0.5f);
        var window = stage.Host.World.Root.FindAll<StatisticsUIManager>().Single();
        // Each case jumps away and back again with the window open. A day or 400 days ahead, today
        // has 0 games; 2400 days back, the 5 still show; after the return it must be 5 in every
        // case.
        foreach (var (jump, shown) in new[] { (days, played), (-days, "5") })
        {
            stage.Host.Clock.Set(stage.Host.Clock.UtcNow.AddDays(jump));
            // Leaving the tab and coming back has the page filled for the new date.
            stage.Tap("This Week");
            stage.Tap("Today");
            // The first row holds the number of games, and its last text is the figure behind the
            // label.
            Assert.Equal(shown, window.Node.FindAll<Row>(includeInactive: false).First().Node.FindAll<Text>().Last().Content);
        }
    }

    [Fact]
    public void TheChoicesStandWhereTheyStoodBeforeTheWindowWasTurned()
    {
        Turn(1280, 800);
        Manager.DisplayPlayerStatisticsFromMenu();
        stage.Host.Seconds(1);
        var before = Choices();
        Turn(800, 1200);
        Turn(1280, 800);
        // Compared without a tolerance: turning the window there and back must give exactly the
        // same widths.
        Assert.Equal(before, Choices());

        void Turn(int width, int height)
        {
            stage.Host.Resize(width, height);
            stage.Host.Seconds(2);
        }

        float[] Choices() => [.. stage.Host.World.Root.FindAll<Caption>(includeInactive: false).Select(choice => choice.Node.Width)];
    }

    [Fact]
    public void EqualResultsShareTheirPlaceAndNoneIsLostToZero()
    {
        // Runs Placed on bare scores and keeps the place of each row. Null means that a row shares
        // the place of the one above it.
        static IEnumerable<int?> Places(PlayerPerformanceType view, params int[] scores) =>
            StatisticsUIManager.Placed(scores.Select(score => new GamePerformance { Score = score }), view).Select(row => row.Place);
        // Three times 900 share place 1, and 800 then gets 2, not 4.
        Assert.Equal([1, null, null, 2], Places(PlayerPerformanceType.BEST_SCORE, 900, 900, 900, 800));
        // A score of 0 is a result like any other: the first row gets place 1 and the second
        // shares it.
        Assert.Equal([1, null], Places(PlayerPerformanceType.BEST_SCORE, 0, 0));
        // The latest games are numbered by their order, so equal scores don't share a place here.
        Assert.Equal([1, 2], Places(PlayerPerformanceType.LATEST_GAMES, 900, 900));
    }

    [Fact]
    public void TheGameJustWonStandsOutInItsList()
    {
        PlayedGames.Record(stage.Game.SolitaireType, 50);
        Played.BestScores[0].Mode = (PlayMode)99;
        // The 21st of the best scores stands far down the list, so the window has to bring it into
        // view by itself.
        var own = Played.BestScores[20];
        Manager.DisplayPlayerStatistics(WindowType.END_GAME, PlayerPerformanceType.BEST_SCORE, own.Score, own.Time, own.Moves);
        stage.Host.Seconds(3);
        var line = stage.Host.World.Root.FindAll<PerformanceLineUIConnector>().Single(line => line.Node.Find("Own") is not null);
        // The centre of the line must lie between 500 and 1800 on the screen; being somewhere in
        // the list isn't enough.
        Assert.InRange(line.Node.ToScreenPoint(line.Node.Rect.Center).Y, 500, 1800);
    }

    [Theory]
    [InlineData(true, 1045 + 340)]
    [InlineData(false, 1045)]
    public void AVegasWinShowsTheSumButCountsForItself(bool isAddedUp, int shown)
    {
        // The sum is on at first, so changing the option turns it off. Otherwise 340 is put in as
        // the sum so far, before the win, and 1045 + 340 = 1385 is shown.
        if (!isAddedUp) Singletons.Instance.OptionsManager.ChangeOption(OptionType.VEGAS_CUMULATIVE_SCORE);
        else Singletons.Instance.StatisticsManager.GetGameStatistics(SolitaireType.VEGAS_3_CARDS)!.VegasCurrentCumulativeScore = 340;
        stage.Win(new GameStartupData { SolitaireType = SolitaireType.VEGAS_3_CARDS, PlayMode = PlayMode.RANDOM });
        var win = Singletons.Instance.UiHub.EndGameUiData!;
        Assert.Equal((shown, 1045), (win.TotalScore, win.OwnScore));
        // The record takes the win alone, even when the window shows the sum.
        Assert.Equal(1045, Played.HighestScore);
    }

    /// <summary>
    /// 25 is above the longest streak of 12 and raises it as well, while 3 changes only the current
    /// one. 10000, -1 and an empty text are refused, and 5 and 12 stay.
    /// </summary>
    [Theory]
    [InlineData("25", 25, 25)]
    [InlineData("3", 3, 12)]
    [InlineData("10000", 5, 12)]
    [InlineData("-1", 5, 12)]
    [InlineData("", 5, 12)]
    public void AStreakLostByMistakeComesBack(string typed, int streak, int longest)
    {
        (Played.CurrentWinningStreak, Played.LongestWinningStreak) = (5, 12);
        Manager.DisplayPlayerStatisticsFromMenu();
        foreach (var window in (WindowType[])[WindowType.STATISTICS_OPTIONS, WindowType.UPDATE_STREAK]) Windows.OpenWindow(window, shouldPlaySfx: false);
        stage.Host.Seconds(0.5f);
        stage.Host.World.Root.FindAll<TextInput>().Single().Value = typed;
        stage.Tap("Update");
        Assert.Equal((streak, longest), (Played.CurrentWinningStreak, Played.LongestWinningStreak));
        // An accepted number leads back to the statistics, past the options window between them; a
        // refused one leaves the input open.
        Assert.Equal(typed is "25" or "3" ? WindowType.STATISTICS : WindowType.UPDATE_STREAK, Windows.GetTopWindow());
    }

    [Fact]
    public void AnAchievementLeadsToItsGame()
    {
        Windows.OpenWindow(WindowType.ACHIEVEMENTS, shouldPlaySfx: false);
        stage.Host.Seconds(0.5f);
        // The achievement is found by the 169 in its name, and the game that it starts must have
        // that number as its seed.
        var row = stage.Host.World.Root.FindAll<Row>().Single(row => row.Name.Content.Contains("169"));
        row.Node.FindAll<PushButton>().Single().Tap();
        stage.Host.Seconds(1);
        Assert.Equal((SolitaireType.CLASSIC_FREECELL, PlayMode.NUMBERED, 169),
            (Manager.CurrentGameData!.SolitaireType, Manager.CurrentGameData.PlayMode, Manager.CurrentGameData.SeedNumber));
    }

    public void Dispose() => stage.Dispose();
}
