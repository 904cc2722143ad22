/*
 * Keeps the saved figures of one game type: all time, this week, today, the lists of best and
 * latest games, and counters for analysis. The class counts nothing itself; it only creates a
 * record and resets parts of it. Resets go by name: Clear walks the fields found by reflection and
 * copies the value of a fresh instance into those whose name passes a test. The prefix of a
 * property therefore decides which reset reaches it, and adding or renaming one changes the resets
 * without any compile error.
 */
using System.Reflection;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The statistics of one game type. A fastest time or fewest moves of 0 means no win yet; times are in seconds. Averages
/// run along and are whole numbers, except for times.
/// </summary>
[StoresProperties]
public sealed class GameStatisticsAfter1_0_9
{
    /// <summary>
    /// Auto-properties are stored in private fields, so NonPublic is what brings them in, while
    /// Public adds the four list holders. Computed properties such as LastGames have no field and
    /// take no part. The lookup is the same for each instance and so is done once.
    /// </summary>
    private static readonly FieldInfo[] Fields = typeof(GameStatisticsAfter1_0_9)
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

    // What the player's reset leaves alone, by how the stored names begin.
    private static readonly string[] Lasting =
        ["SolitaireType", "TotalEasyGames", "CumulativeScoreResetTimes", "Int", "Re", "Reward", "Ban"];

    /// <summary>
    /// The full reset spares it through Lasting; otherwise the record would fall back to the enum's
    /// zero value and no longer belong to its game type.
    /// </summary>
    public SolitaireType SolitaireType { get; private set; }

    /// <summary>Easy introduction deals so far.</summary>
    public int TotalEasyGames { get; set; }
    /// <summary>
    /// The full reset sets this to 0 but leaves IntTotalDealt alone, so the two can't be expected
    /// to agree.
    /// </summary>
    public int TotalDealt { get; set; }
    public int TotalPlayed { get; set; }
    public int TotalWins { get; set; }
    /// <summary>
    /// The streak achievements of single game types read this after a win, so the win has to be
    /// counted here first.
    /// </summary>
    public int CurrentWinningStreak { get; set; }
    public int LongestWinningStreak { get; set; }
    public int CurrentLosingStreak { get; set; }
    public int HighestScore { get; set; }
    public int AverageScoreToWin { get; set; }
    public int FewestMovesToWin { get; set; }
    public int AverageMovesToWin { get; set; }
    public int TotalUndosInWonGames { get; set; }
    public int TotalScore { get; set; }
    public int TotalMoves { get; set; }
    public int FastestTimeToWin { get; set; }
    public float AverageTimeToWin { get; set; }
    public float TotalTime { get; set; }

    // When each record was set, in seconds since 1970.
    public int LongestWinStreakDate { get; set; }
    public int HighestscoreDate { get; set; }
    public int FewestMovesToWinDate { get; set; }
    public int FastestTimeToWinDate { get; set; }

    // Vegas games, while the cumulative score is switched on.
    public int VegasCurrentCumulativeScore { get; set; }
    public int VegasHighestCumulativeScore { get; set; }
    public int VegasLowestCumulativeScore { get; set; }

    // Reserved; always empty.
    public List<int> TimeStandings { get; set; } = [];
    public List<int> StreakStandings { get; set; } = [];
    public List<int> ScoreStandings { get; set; } = [];

    public int TotalWinsWithoutUndo { get; set; }
    /// <summary>
    /// These four are fields, not properties. Clear strips the underscore and sees "lastGames",
    /// which no prefix in Lasting matches, so the full reset replaces them with empty holders.
    /// </summary>
    public GamesPerformancesList _lastGames = new();
    public GamesPerformancesList _bestScores = new();
    public GamesPerformancesList _bestMoves = new();
    public GamesPerformancesList _bestTimes = new();

    /// <summary>
    /// Not listed in Lasting, so the full reset first zeroes it and then writes the new time.
    /// </summary>
    public int StatsResetTimeEpoch { get; set; }
    public int CumulativeScoreResetTimes { get; set; }

    // Counters for our own analysis: never shown, and no reset touches them.
    public int IntTotalDealt { get; set; }
    public int IntTotalPlayed { get; set; }
    public int IntTotalRestarted { get; set; }
    public int IntTotalWins { get; set; }
    public int IntTotalTime { get; set; }
    public int IntTotalWinTime { get; set; }
    public int IntTotalPortraitTime { get; set; }
    public int IntLongestWinningStreak { get; set; }
    public int IntTotalHints { get; set; }
    public int IntTotalUndos { get; set; }
    public int IntGamesWithHints { get; set; }
    public int IntGamesWithUndos { get; set; }
    public int IntVegasHighestScore { get; set; }
    public int IntVegasLowestScore { get; set; }
    public int IntVegasPositiveGames { get; set; }
    public int IntTimesGaveUpEarly { get; set; }
    public int Int1MinLoses { get; set; }
    public int Int1MinWins { get; set; }
    public int IntLongestLosingStreak { get; set; }
    public int IntTotalDailyPlays { get; set; }
    public int IntTotalDailyWins { get; set; }
    public int IntTotalDailyTime { get; set; }
    public int IntTotalDailyWinTime { get; set; }
    public int IntTotalDailyLeaderboardEnter { get; set; }
    public int IntTotalZivodazUraPlays { get; set; }
    public int IntTotalZivodazUraWins { get; set; }
    public int IntTotalZivodazUraTime { get; set; }
    public int IntTotalZivodazUraWinTime { get; set; }
    public int IntTotalSolvablePlays { get; set; }
    public int IntTotalSolvableWins { get; set; }
    public int IntTotalSolvableTime { get; set; }
    public int IntTotalSolvableWinTime { get; set; }
    public int IntTotalRandomPlays { get; set; }
    public int IntTotalRandomWins { get; set; }
    public int IntTotalRandomTime { get; set; }
    public int IntTotalRandomWinTime { get; set; }
    public int IntTotalNumberedPlays { get; set; }
    public int IntTotalNumberedWins { get; set; }
    public int IntTotalNumberedTime { get; set; }
    public int IntTotalJourneyTime { get; set; }
    public int IntDailyRestartWin { get; set; }
    public int IntDailyRestartLose { get; set; }
    /// <summary>
    /// Begins with "Int" and not with "Daily", so the daily reset passes it by, as it does the two
    /// restart counters above.
    /// </summary>
    public int IntDailyPrevDay { get; set; }

    /// <summary>The first level played, counted from 1; -1 before that.</summary>
    public int IntZivodazUraFirstLevel { get; set; }
    public int IntAdsWatched { get; set; }
    public int IntTap { get; set; }
    public int IntDrag { get; set; }
    public int IntUnmoveable { get; set; }

    // Revenue in millionths of the currency unit; U stands for US dollars, E for euros, X for the rest.
    public long ReU { get; set; }
    public long ReE { get; set; }
    public long ReX { get; set; }
    /// <summary>
    /// The entry "Re" in Lasting already covers this name. A new property that happens to begin
    /// with "Re" would survive the full reset too.
    /// </summary>
    public long RewardReU { get; set; }
    public long RewardReE { get; set; }
    public long RewardReX { get; set; }
    public int IntRewardWatched { get; set; }
    /// <summary>
    /// Needs its own entry "Ban" in Lasting, because here "Re" stands in the middle of the name and
    /// only beginnings are compared.
    /// </summary>
    public long BanReU { get; set; }
    public long BanReX { get; set; }
    public int IntBanWatched { get; set; }

    public int IntSolverCanceled { get; set; }
    public int IntSolverSolved { get; set; }
    public int IntSolverNotSolved { get; set; }
    /// <summary>
    /// Belongs to today's figures although it stands apart from them: its prefix is enough for
    /// ResetDailyStats to clear it.
    /// </summary>
    public int DailyDealt { get; set; }
    public int IntTotalJourneyPlays { get; set; }
    public int IntTotalJourneyWins { get; set; }

    // Revenue and interstitials by kind of deal.
    public long IntTotalSolvableRev { get; set; }
    public int IntTotalSolvableInterWatched { get; set; }
    public long IntTotalRandomRev { get; set; }
    public int IntTotalRandomInterWatched { get; set; }
    public long IntTotalJourneyRev { get; set; }
    public int IntTotalJourneyInterWatched { get; set; }
    public long IntTotalZivodazUraRev { get; set; }
    public int IntTotalZivodazUraInterWatched { get; set; }
    public long IntTotalDailyChallengeRev { get; set; }
    public int IntTotalDailyChallengeInterWatched { get; set; }

    // Today.
    public int DailyPlayed { get; set; }
    public int DailyWins { get; set; }
    public int DailyCurrentWinningStreak { get; set; }
    public int DailyLongestWinningStreak { get; set; }
    public int DailyHighestScore { get; set; }
    public int DailyFastestTimeToWin { get; set; }
    public int DailyFewestMovesToWin { get; set; }
    public int DailyAverageScoreToWin { get; set; }
    public float DailyAverageTimeToWin { get; set; }
    public int DailyAverageMovesToWin { get; set; }
    public int DailyScore { get; set; }
    public float DailyTime { get; set; }
    public int DailyMoves { get; set; }
    public int DailyWinsWithoutUndo { get; set; }

    // This week, from Monday on.
    public int WeeklyDealt { get; set; }
    public int WeeklyPlayed { get; set; }
    public int WeeklyWins { get; set; }
    public int WeeklyCurrentWinningStreak { get; set; }
    public int WeeklyLongestWinningStreak { get; set; }
    public int WeeklyHighestScore { get; set; }
    public int WeeklyFastestTimeToWin { get; set; }
    public int WeeklyFewestMovesToWin { get; set; }
    public int WeeklyAverageScoreToWin { get; set; }
    public float WeeklyAverageTimeToWin { get; set; }
    public int WeeklyAverageMovesToWin { get; set; }
    public int WeeklyScore { get; set; }
    public float WeeklyTime { get; set; }
    public int WeeklyMoves { get; set; }
    public int WeeklyWinsWithoutUndo { get; set; }

    /// <summary>
    /// Goes through the holder at each call. After a full reset it returns the new, empty list,
    /// while a reference fetched earlier still points to the old one.
    /// </summary>
    public List<GamePerformance> LastGames => _lastGames.savedGamePerformance;
    public List<GamePerformance> BestScores => _bestScores.savedGamePerformance;
    public List<GamePerformance> BestMoves => _bestMoves.savedGamePerformance;
    public List<GamePerformance> BestTimes => _bestTimes.savedGamePerformance;

    /// <summary>
    /// The first level needs -1 because the default 0 would not mean "none yet". A plain new()
    /// leaves it at 0, so new records should be made here.
    /// </summary>
    public static GameStatisticsAfter1_0_9 ForNewGameType(SolitaireType solitaireType) =>
        new() { SolitaireType = solitaireType, IntZivodazUraFirstLevel = -1 };

    /// <summary>
    /// Clears today's and this week's figures as well, since neither prefix is in Lasting.
    /// </summary>
    public void ResetAllStatsData()
    {
        // A name is cleared when it begins with none of the entries: TotalWins goes,
        // TotalEasyGames and IntTotalWins stay.
        Clear(name => !Lasting.Any(name.StartsWith));
        // Has to follow Clear, which would otherwise wipe the time just written.
        StatsResetTimeEpoch = CalyraCommon.CurrentEpochForUtc();
    }

    /// <summary>
    /// Matches only names that begin with "Daily"; IntTotalDailyPlays has the word further on and
    /// keeps its value.
    /// </summary>
    public void ResetDailyStats() => Clear(name => name.StartsWith("Daily"));

    public void ResetWeeklyStats() => Clear(name => name.StartsWith("Weekly"));

    /// <summary>
    /// Gives each chosen field the value it has in a newly made record: 0 for numbers, an empty
    /// list or holder for the rest.
    /// </summary>
    private void Clear(Func<string, bool> isMeant)
    {
        // Made anew for each call, so the lists and holders handed over are not shared with
        // another record. It comes from the plain constructor, so a cleared field gets its
        // initializer's value and not what ForNewGameType sets.
        var fresh = new GameStatisticsAfter1_0_9();
        // The stored name of a property starts with an angle bracket and that of a list holder
        // with an underscore; trimming both lets the tests see the bare beginning. The end of the
        // name keeps its suffix, so a test for equality would fail.
        foreach (var field in Fields)
            if (isMeant(field.Name.TrimStart('<', '_'))) field.SetValue(this, field.GetValue(fresh));
    }
}
