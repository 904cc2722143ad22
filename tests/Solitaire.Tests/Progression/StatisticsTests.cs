/*
 * Tests how finished games become counters, records, bonuses and achievements, and how these
 * survive saving and loading. The constructor builds a fresh world with a clock that moves only
 * when told, and End reports one finished game to the manager. Creating another StatisticsManager
 * stands for a restart, because it reads what the previous one left in the world's store. Records
 * have to be fetched again after that, while within one manager a fetched record follows later
 * games.
 */
using System.Text.Json;
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class StatisticsTests
{
    private const SolitaireType Klondike = SolitaireType.KLONDIKE_1_CARD;
    private const SolitaireType Spider = SolitaireType.SPIDER_SUIT1;

    private static readonly ScoreRules Rules = new();

    private readonly ManualClock clock = new();
    private StatisticsManager statistics;

    /// <summary>
    /// The order matters: the world supplies clock and store, the reset clears the singletons of
    /// earlier tests, and the managers are created on top of both.
    /// </summary>
    public StatisticsTests()
    {
        _ = new World(clock);
        Singletons.Reset();
        Singletons.Instance.UIManager = new HeadlessUiManager();
        _ = new GameManager();
        statistics = new StatisticsManager();
    }

    private GameStatisticsAfter1_0_9 Of(SolitaireType type) => statistics.GetGameStatistics(type)!;

    private static GameStartupData Deal(SolitaireType type, PlayMode mode = PlayMode.RANDOM, SaveSlotType? slot = null) =>
        new() { SolitaireType = type, PlayMode = mode, SaveSlot = slot };

    /// <summary>
    /// Reports a game with ordinary defaults, so that a test names only what it is about. The
    /// parameter next is the deal that follows; it decides whether a lost game counts as a restart
    /// or as given up early.
    /// </summary>
    private EndGameStatsData End(bool isWon, int time = 100, int moves = 120, int score = 0, int undos = 0, bool isPlayed = true,
        SolitaireType type = Klondike, PlayMode mode = PlayMode.RANDOM, GameStartupData? next = null) =>
        statistics.RecordEndGameStatistics(Deal(type, mode), next,
            new InGameStatistics(type, Rules) { Timer = time, Moves = moves, Score = score, Undos = undos, WasGamePlayed = isPlayed }, isWon, false)!;

    private static List<EndGameNotificationType> NewRecords(EndGameStatsData result) =>
        [.. result.HighestScoreMovesAndTimeNotifications.Select(notice => notice.NotificationType)];

    [Fact]
    public void TheStoredFormKeepsItsNames()
    {
        statistics.Save();
        using var json = JsonDocument.Parse(World.Current.Store.GetText("SAVED_STATS_109"));
        var types = json.RootElement.GetProperty("_gamesStatistics");
        // The counts of stored properties guard the saved format: adding, dropping or renaming a
        // property affects what existing saves can be read into.
        Assert.Equal((Enum.GetValues<SolitaireType>().Length, 138, 62), (types.GetArrayLength(), types[0].EnumerateObject().Count(),
            json.RootElement.GetProperty("_achivements").EnumerateObject().Count()));
        // A number that was never set is stored as -1, which keeps it apart from a real 0.
        Assert.Equal(-1, types[0].GetProperty("_intZivodazUraFirstLevel").GetInt32());
        Assert.Equal(0, types[0].GetProperty("_bestScores").GetProperty("savedGamePerformance").GetArrayLength());
    }

    /// <summary>
    /// The bonus shrinks faster than the time left: 300 seconds left give 945, 200 left give 300.
    /// At the limit and beyond it is 0, never negative.
    /// </summary>
    [Theory]
    [InlineData(300, 100, 300)]
    [InlineData(300, 0, 150 + 3 * 75 + 6 * 45 + 10 * 30)]
    [InlineData(300, 300, 0)]
    [InlineData(300, 900, 0)]
    public void FastWinsEarnATimeBonus(int limit, int time, int bonus) => Assert.Equal(bonus, StatisticsManager.TimeBonus(limit, time));

    [Fact]
    public void AWinIsCountedAndSurvivesARestart()
    {
        // 59 seconds is just short of a minute and so counts in Int1MinWins. As the first win it
        // sets all three all-time records.
        var result = End(isWon: true, time: 59, score: 700);
        Assert.Equal(1, result.Streak);
        Assert.Equal(700 + result.TimeBonus + result.MovesBonus, result.TotalScore);
        Assert.Equal([EndGameNotificationType.ALLTIME_HIGHEST_SCORE, EndGameNotificationType.ALLTIME_FEWEST_MOVES,
            EndGameNotificationType.ALLTIME_FASTEST_TIME], NewRecords(result));

        // The restart shows that the win was saved by recording it, without a call of Save.
        statistics = new StatisticsManager();
        var record = Of(Klondike);
        Assert.Equal((1, 1, 1, 59, 1), (record.TotalDealt, record.TotalWins, record.IntTotalRandomWins, record.FastestTimeToWin, record.Int1MinWins));
        // The list keeps the total with both bonuses, not the bare 700.
        Assert.Equal(result.TotalScore, record.BestScores.Single().Score);
        Assert.Equal(0, Of(Spider).TotalDealt);
    }

    /// <summary>
    /// A loss after 8 seconds followed by the same type counts as given up early; followed by
    /// another type, or after 9 seconds, it is a loss within a minute. At 60 seconds it is neither.
    /// </summary>
    [Theory]
    [InlineData(8, Klondike, 1, 0)]
    [InlineData(8, Spider, 0, 1)]
    [InlineData(9, Klondike, 0, 1)]
    [InlineData(60, Spider, 0, 0)]
    public void ShortLostGamesAreToldApart(int time, SolitaireType next, int gaveUpEarly, int lostWithinAMinute)
    {
        End(isWon: false, time, next: Deal(next));
        Assert.Equal((gaveUpEarly, lostWithinAMinute), (Of(Klondike).IntTimesGaveUpEarly, Of(Klondike).Int1MinLoses));
    }

    [Fact]
    public void ARestartNeitherCountsAsADealNorBreaksTheStreak()
    {
        End(isWon: true);
        // The slot RESTART on the next deal marks this game as restarted. IntTotalDealt rises to
        // 2, but TotalDealt stays at 1 and the winning streak holds.
        End(isWon: false, score: 40, next: Deal(Klondike, slot: SaveSlotType.RESTART));
        var record = Of(Klondike);
        Assert.Equal((1, 2, 1), (record.TotalDealt, record.IntTotalDealt, record.CurrentWinningStreak));
        Assert.Equal(GameEndType.RESTARTED, record.LastGames[0].GameEndType);

        End(isWon: false);
        // The real loss ends the winning streak. The losing streak is 1 and not 2, because the
        // restart was no loss.
        Assert.Equal((2, 0, 1), (record.TotalDealt, record.CurrentWinningStreak, record.CurrentLosingStreak));
        Assert.Equal(1, statistics.CurrentLosingStreakForAllGames);
    }

    [Fact]
    public void ListsKeepTheBestFiftyAndOlderEqualGamesFirst()
    {
        // Gives 51 wins, one more than a list holds, with scores 0, 0, 1, 1 up to 24, 24, 25. Time
        // and moves are equal throughout, so only the score can rank them.
        for (var i = 0; i < 51; i++) End(isWon: true, time: 5000, moves: 900, score: i / 2);
        var record = Of(Klondike);
        Assert.All([record.LastGames, record.BestScores, record.BestMoves, record.BestTimes], list => Assert.Equal(50, list.Count));
        Assert.Equal(record.BestScores.Select(game => game.Score).OrderDescending(), record.BestScores.Select(game => game.Score));
        // Another 25 enters the best scores just behind the older 25. Among the equal times and
        // moves the fifty older games go first and leave it no place, so the score tab is the one
        // to show.
        Assert.Equal(PlayerPerformanceType.BEST_SCORE, End(isWon: true, time: 5000, moves: 900, score: 25).FocusOnStatisticsTab);
    }

    [Fact]
    public void JourneysAndSolvedGamesStayOutOfTheOrdinaryCounters()
    {
        // A journey win raises only its own counter.
        End(isWon: true, mode: PlayMode.JOURNEY);
        // Calls the manager directly because End passes false for wasSolverUsed. This win must
        // appear in none of the three counters.
        statistics.RecordEndGameStatistics(Deal(Klondike), null, new InGameStatistics(Klondike, Rules) { WasGamePlayed = true }, true, wasSolverUsed: true);
        Assert.Equal((0, 0, 1), (Of(Klondike).TotalDealt, Of(Klondike).IntTotalWins, Of(Klondike).IntTotalJourneyWins));
    }

    // 19 June 2026 is a Friday.
    [Fact]
    public void DaysAndWeeksBeginAnew()
    {
        End(isWon: true, time: 100);
        // Saturday: 150 seconds is slower than Friday's 100 but still the fastest of the new day.
        clock.Advance(86400);
        Assert.Contains(EndGameNotificationType.DAILY_FASTEST_TIME, NewRecords(End(isWon: true, time: 150)));
        // The clock jumps far back and then returns to the same Saturday, with a reset check after
        // each jump. Neither may wipe the figures: one win today, two this week.
        foreach (var days in (int[])[-4000, 4000])
        {
            clock.Advance(days * 86400);
            statistics.ResetDailyAndWeeklyStatsIfNeeded();
        }
        Assert.Equal((1, 2), (Of(Klondike).DailyWins, Of(Klondike).WeeklyWins));
        // Sunday clears the day and keeps the week.
        clock.Advance(86400);
        statistics.ResetDailyAndWeeklyStatsIfNeeded();
        Assert.Equal((0, 2), (Of(Klondike).DailyWins, Of(Klondike).WeeklyWins));
        // Monday begins a new week, so 150 seconds is a weekly record although Friday's win was
        // faster. The total goes on to 3.
        clock.Advance(86400);
        Assert.Contains(EndGameNotificationType.WEEKLY_FASTEST_TIME, NewRecords(End(isWon: true, time: 150)));
        Assert.Equal((1, 3), (Of(Klondike).WeeklyWins, Of(Klondike).TotalWins));
    }

    /// <summary>A game is won on each of these days, as the clock tells them, and the program started anew before the last one.</summary>
    [Theory]
    [InlineData("0 -2400 0", 2, 2)]
    [InlineData("0 -4 -3 0", 1, 3)]
    [InlineData("0 -1 -40 0", 3, 3)]
    [InlineData("1 0 1", 0, 2)]
    public void FiguresOutliveAClockThatWasBehindButNotTheirDay(string days, int today, int thisWeek)
    {
        var start = clock.UtcNow;
        // Each day is an offset from the starting Friday, and no game is won on the last one. In
        // the second case -4 and -3 are Monday and Tuesday of the same week, so three wins count
        // for the week but only one for today.
        foreach (var day in days.Split(' ').Select(int.Parse).SkipLast(1))
        {
            clock.Set(start.AddDays(day));
            End(isWon: true);
        }
        // The clock is set before the restart, so that the saved figures are loaded on the day
        // they are judged by.
        clock.Set(start.AddDays(int.Parse(days.Split(' ')[^1])));
        statistics = new StatisticsManager();
        Assert.Equal((today, thisWeek), (Wins(PlayerPerformanceType.DAILY_STATS), Wins(PlayerPerformanceType.WEEKLY_STATS)));

        int Wins(PlayerPerformanceType period) => statistics.FiguresOf(Of(Klondike), period).Wins;
    }

    [Fact]
    public void AResetKeepsWhatIsNotShown()
    {
        statistics.RecordEasyGameDealt(Klondike);
        End(isWon: true);
        // Clears the shown figures of this type, such as wins, weekly wins and best scores. The
        // Int counter, the easy games and the total over all types must stay.
        statistics.ResetSpesificGame(Klondike);
        var record = Of(Klondike);
        Assert.Equal((Klondike, 1, 1, 0, 0), (record.SolitaireType, record.TotalEasyGames, record.IntTotalWins, record.TotalWins, record.WeeklyWins));
        Assert.Empty(record.BestScores);
        Assert.Equal(1, statistics.TotalWins);
    }

    [Fact]
    public void AchievementsAreGivenOnceInOrder()
    {
        var given = new List<AchievementType?>();
        for (var i = 0; i < 10; i++) given.AddRange(End(isWon: true, time: 5000, moves: 900, type: SolitaireType.SPIDER_SUIT4).Achievements.Select(notice => notice.AchievementType));
        // The first three come with wins 1, 3 and 5. The last three all fall on win 10 and must
        // keep this order; nothing is given twice.
        Assert.Equal([AchievementType.SPIDER_4_SUITS_WIN, AchievementType.WINS_STREAK_3, AchievementType.SPIDER_4_SUITS_5_WINS_STREAK,
            AchievementType.WINS_10, AchievementType.WINS_STREAK_10, AchievementType.WINS_WITHOUT_UNDO_10], given);
    }

    [Fact]
    public void RecordsOfOlderVersionsAreCompleted()
    {
        // Must be stored before the manager is created, since that is when it is read. The record
        // has few fields and only one type.
        World.Current.Store.Set("SAVED_STATS_109", """{"_gamesStatistics":[{"_solitaireType":6,"_totalPlayed":4,"_totalTime":90.5}],"_achivements":{"_winningStreak":26}}""");
        Singletons.Instance.GameManager.GameManagerData.Puuid = "";
        statistics = new StatisticsManager();
        // Missing counters are filled from the old ones: 4 plays carry over and 90.5 seconds
        // become 90. A number without an old value gets -1.
        Assert.Equal((4, 90, -1), (Of(Spider).IntTotalSolvablePlays, Of(Spider).IntTotalTime, Of(Spider).IntZivodazUraFirstLevel));
        Assert.Equal(Enum.GetValues<SolitaireType>().Length, statistics.GetAllGamesStatistics.Count);
    }
}
