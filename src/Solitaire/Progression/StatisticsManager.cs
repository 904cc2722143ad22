/*
 * Loads the records and achievements at the start, gives each offered type a record, and answers
 * and changes them for the rest of the game. Nearly all methods find their record through
 * GetGameStatistics and do nothing, or give a default, where there is none. Changes are made to
 * the objects in memory and become lasting through Save; CountAndSave does both for simple
 * counters, and SaveAndRefresh also brings the display up to date. The other parts of the class
 * work on the same list and achievements.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Owns the player's statistics: a record for each game type and the achievements. The records of types that the edition
/// no longer offers are kept.
/// </summary>
public sealed partial class StatisticsManager
{
    /// <summary>
    /// Replaced only in the constructor, by the stored list. Later code clears or changes the
    /// records in place.
    /// </summary>
    private readonly List<GameStatisticsAfter1_0_9> gamesStatistics = [];
    private Achievements achievements = new();

    public StatisticsManager()
    {
        // SaveLoadManager must already be set on Singletons, since the stored statistics are read
        // next.
        Singletons.Instance.StatisticsManager = this;
        if (Storage.LoadPlayerStatistics() is { } stored)
        {
            gamesStatistics = stored._gamesStatistics;
            achievements = stored._achivements;
            MarkStreaksReachedBeforeTheirAchievementsCame();
            // Comes before new records are added below, so that only stored ones are converted.
            if (GameManager.GameManagerData.Puuid.Length == 0) UpgradeStatsToV115();
        }
        // Needs the loaded records: LastDay falls back on their last games if the install knows no
        // day.
        ForgetTomorrow();
        // From here on each offered type has a record. Stored records of other types remain in the
        // list but gain no new neighbours.
        foreach (var type in AllSolitaireTypesWithStatistics)
            if (GetGameStatistics(type) is null) gamesStatistics.Add(GameStatisticsAfter1_0_9.ForNewGameType(type));
    }

    public IReadOnlyList<SolitaireType> AllSolitaireTypesWithStatistics => GameManager.AppParams.AllGames;
    /// <summary>
    /// This is the live list and not a copy, so a caller sees later changes.
    /// </summary>
    public IReadOnlyList<GameStatisticsAfter1_0_9> GetAllGamesStatistics => gamesStatistics;

    /// <summary>Lost in a row since the program started; after a few of them new games are winnable ones.</summary>
    public int CurrentLosingStreakForAllGames { get; private set; }

    public int TotalWins => achievements.TotalWins;
    public int TotalDailyChallengeWins => achievements.TotalDailyChallengeWins;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static IUiManager Ui => Singletons.Instance.UIManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;

    /// <summary>
    /// Null for a type that is neither offered nor stored. Callers must allow for it.
    /// </summary>
    public GameStatisticsAfter1_0_9? GetGameStatistics(SolitaireType solitaireType) =>
        gamesStatistics.Find(record => record.SolitaireType == solitaireType);

    public int GetCurrentWinningStreak(SolitaireType solitaireType) => GetGameStatistics(solitaireType)?.CurrentWinningStreak ?? 0;
    public int GetCurrentCumulativeScore(SolitaireType solitaireType) => GetGameStatistics(solitaireType)?.VegasCurrentCumulativeScore ?? 0;
    /// <summary>
    /// -1 tells a missing record from one with no easy games yet.
    /// </summary>
    public int NumberOfEasyGamesDealt(SolitaireType solitaireType) => GetGameStatistics(solitaireType)?.TotalEasyGames ?? -1;
    public int GetTotalNumberOfDealsForV115Upgrade() => gamesStatistics.Sum(record => record.TotalDealt);

    /// <summary>Seconds, the game on the table included.</summary>
    public int GetTotalPlayTimeSoFar() => (int)Math.Min(int.MaxValue,
        gamesStatistics.Sum(record => (long)record.IntTotalTime + record.IntTotalJourneyTime)
        + GameManager.GameManagerSnapshotData.FirstPartialGameOrOnboardingPlayTime
        + (Singletons.Instance.Game is { GameState: not SolitaireGameState.GAME_FINISHED } ? GameManager.GetCurrentPlayTime() : 0));

    /// <summary>
    /// Writes all records and the achievements together, whichever of them changed.
    /// </summary>
    public void Save() => Storage.SavePlayerStatistics(gamesStatistics, achievements);

    public void ResetAllGamesStatistics()
    {
        // The records are emptied but stay in the list, so lookups still find them. The
        // achievements have their own reset.
        foreach (var record in gamesStatistics) record.ResetAllStatsData();
        SaveAndRefresh();
    }

    public void ResetSpesificGame(SolitaireType solitaireType)
    {
        GetGameStatistics(solitaireType)?.ResetAllStatsData();
        SaveAndRefresh();
    }

    public void ResetAchievements()
    {
        achievements = new Achievements();
        Save();
        Ui.ResetAchievements();
    }

    /// <summary>
    /// Sets the current streak outright but only ever raises the longest: with a longest of 12, a
    /// new streak of 5 leaves the 12. The daily and weekly streaks are left alone.
    /// </summary>
    public void UpdateStreakForSpecificGame(SolitaireType solitaireType, int newStreak)
    {
        if (GetGameStatistics(solitaireType) is not { } record) return;
        record.CurrentWinningStreak = newStreak;
        record.LongestWinningStreak = Math.Max(record.LongestWinningStreak, newStreak);
        SaveAndRefresh();
    }

    public void ResetCumulativeScore(SolitaireType solitaireType)
    {
        if (GetGameStatistics(solitaireType) is not { } record) return;
        // Only the running sum starts anew; the highest and lowest cumulative scores stay.
        record.VegasCurrentCumulativeScore = 0;
        record.CumulativeScoreResetTimes++;
        Singletons.Instance.Game?.InGameStats.RefreshMovesAndScore();
    }

    public void RecordEasyGameDealt(SolitaireType solitaireType) => CountAndSave(solitaireType, record => record.TotalEasyGames++);

    /// <summary>Whoever did without the guided first game needs no introduction.</summary>
    public void SkipEasyGames(SolitaireType solitaireType)
    {
        if (!GameManager.DealChoice.ShouldSkipEasyGames()) return;
        // Sets the count to the full number, as if all the easy games had been dealt: if 3 are
        // due, it becomes 3.
        CountAndSave(solitaireType, record => record.TotalEasyGames = GameManager.DealChoice.NumberOfEasyIntroductionGamesToDeal(solitaireType));
    }

    public void RecordSolverUsed(SolitaireType solitaireType, bool wasCanceled, bool wasSolved) => CountAndSave(solitaireType, record =>
    {
        // Exactly one counter rises for each use, and a canceled run counts as canceled even if
        // wasSolved is true.
        if (wasCanceled) record.IntSolverCanceled++;
        else if (wasSolved) record.IntSolverSolved++;
        else record.IntSolverNotSolved++;
    });

    public void PlayerEnteredDailyChallengeLeaderboard(SolitaireType solitaireType) =>
        CountAndSave(solitaireType, record => record.IntTotalDailyLeaderboardEnter++);

    public void RecordFirstZivodazUraLevel(SolitaireType solitaireType, int levelId)
    {
        // -1 means that no level is noted yet, so only the first call has an effect. The level is
        // stored one higher: levelId 0 becomes 1.
        if (GetGameStatistics(solitaireType) is { IntZivodazUraFirstLevel: -1 } record) record.IntZivodazUraFirstLevel = levelId + 1;
    }

    public void RecordDailyChallengeFromPreviousDay(SolitaireType solitaireType)
    {
        if (GetGameStatistics(solitaireType) is { } record) record.IntDailyPrevDay++;
    }

    /// <summary>Counts a daily challenge that is played again right away.</summary>
    public void CheckDailyRestart(bool wasGameWon, GameStartupData? currentGameData, GameStartupData? nextGameData)
    {
        if (currentGameData is not { PlayMode: PlayMode.DAILY_CHALLENGE } || nextGameData is not { PlayMode: PlayMode.DAILY_CHALLENGE }) return;
        // The mode alone isn't enough: both the date and the sequence id must match, or the player
        // has simply moved on to another challenge.
        if (nextGameData.DailyChallengeDate != currentGameData.DailyChallengeDate
            || nextGameData.DailyChallengeSequenceId != currentGameData.DailyChallengeSequenceId) return;
        if (GetGameStatistics(currentGameData.SolitaireType) is not { } record) return;
        if (wasGameWon) record.IntDailyRestartWin++;
        else record.IntDailyRestartLose++;
    }

    /// <summary>
    /// Without a record nothing is counted and nothing is written.
    /// </summary>
    private void CountAndSave(SolitaireType solitaireType, Action<GameStatisticsAfter1_0_9> count)
    {
        if (GetGameStatistics(solitaireType) is not { } record) return;
        count(record);
        Save();
    }

    private void SaveAndRefresh()
    {
        Save();
        // There may be no game on the table, in which case only the statistics display is
        // refreshed.
        Singletons.Instance.Game?.InGameStats.RefreshMovesAndScore();
        Ui.RefreshStatistics();
    }

    private void MarkStreaksReachedBeforeTheirAchievementsCame()
    {
        // A streak beyond 25 must have passed 25 already. 30 marks the first achievement only, 51
        // marks both.
        if (achievements.WinningStreak > 25) achievements.MarkAsGiven(AchievementType.WINS_STREAK_25);
        if (achievements.WinningStreak > 50) achievements.MarkAsGiven(AchievementType.WINS_STREAK_50);
    }

    // Records of that age have no counters for our own analysis: the shown ones are the best guess.
    private void UpgradeStatsToV115()
    {
        foreach (var record in gamesStatistics)
        {
            var time = (int)record.TotalTime;
            record.IntTotalDealt = record.TotalDealt;
            record.IntTotalPlayed = record.TotalPlayed;
            record.IntTotalWins = record.TotalWins;
            // There is one time for all games and none for won ones, so the whole of it stands in
            // for both.
            record.IntTotalTime = record.IntTotalWinTime = time;
            record.IntLongestWinningStreak = record.LongestWinningStreak;
            record.IntVegasHighestScore = record.VegasHighestCumulativeScore;
            record.IntVegasLowestScore = record.VegasLowestCumulativeScore;
            // Leaves the first level open for RecordFirstZivodazUraLevel, which fills it only
            // while it is -1.
            record.IntZivodazUraFirstLevel = -1;
            if (Constants.SOLITAIRE_TYPES_WITH_ALWAYS_SOLVABLE_GAMES.Contains(record.SolitaireType)
                || Constants.SOLITAIRE_TYPES_WITH_ALWAYS_RANDOM_GAMES.Contains(record.SolitaireType))
            {
                record.IntTotalRandomPlays = record.TotalPlayed;
                record.IntTotalRandomWins = record.TotalWins;
                record.IntTotalRandomTime = record.IntTotalRandomWinTime = time;
            }
            else
            {
                record.IntTotalSolvablePlays = record.TotalPlayed;
                record.IntTotalSolvableWins = record.TotalWins;
                record.IntTotalSolvableTime = record.IntTotalSolvableWinTime = time;
            }
        }
    }
}
