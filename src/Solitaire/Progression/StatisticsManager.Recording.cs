/*
 * Turns one ended game into changes of its type's record, the shared achievements and the result
 * handed back to the caller. RecordEndGameStatistics first clears a day or week that is over, then
 * sends the game down one path: guided, journey, solved by the solver, or ordinary. An ordinary
 * game passes through the deal counters, the analysis counters, the win or loss, and the lists of
 * last and best games, in that order, because later steps read what earlier ones wrote. The
 * helpers work on the record in place, and one save follows at the end.
 */
using static Calyra.Solitaire.EndGameNotificationType;

namespace Calyra.Solitaire;

// What the end of a game does to the records.
public sealed partial class StatisticsManager
{
    /// <summary>
    /// Inclusive: a loss at 8 seconds is still an early one, at 9 it is not.
    /// </summary>
    public const int SECOND_TO_CONSDIER_GAVE_UP_EARLY = 8;

    private const int ShortGameInSeconds = 60;
    /// <summary>
    /// Stands for a missing rank. It has to be larger than any real rank, so that it loses each
    /// comparison in RecordGamePerformance.
    /// </summary>
    private const int NotInTheList = 9999;

    /// <summary>
    /// Chooses the set of counters in CountForAnalysis and CountWinForAnalysis. Other has no set,
    /// so such games show up only in the overall counters.
    /// </summary>
    private enum DealKind { Solvable, Random, Numbered, DailyChallenge, ZivodazUra, Other }

    /// <summary>
    /// Call it once for every game that ends, won or not, before the modes learn of it. The next game is the one that ends
    /// this one, if any. None comes back for a type without statistics.
    /// </summary>
    public EndGameStatsData? RecordEndGameStatistics(GameStartupData gameStartupData, GameStartupData? nextGameData,
        InGameStatistics inGameStats, bool wasGameWon, bool wasSolverUsed)
    {
        // Has to come first: otherwise this game would be added to the figures of a day or week
        // that is over and be cleared along with them.
        ResetDailyAndWeeklyStatsIfNeeded();
        if (GetGameStatistics(gameStartupData.SolitaireType) is not { } record) return null;

        // Input is counted for all games of the type, also for guided, journey and solver games
        // that take no part in the figures below.
        record.IntTap += inGameStats.Taps;
        record.IntDrag += inGameStats.Drags;
        record.IntUnmoveable += inGameStats.Unmoveable;

        var result = new EndGameStatsData();
        // Leaving an ordinary game for the guided one is handled here too. Neither then touches
        // the plays, wins or streaks of the record.
        if (gameStartupData.PlayMode == PlayMode.ONBOARDING || nextGameData?.PlayMode == PlayMode.ONBOARDING)
        {
            RecordGuidedGame(gameStartupData, inGameStats);
        }
        else
        {
            if (nextGameData is not null && GameManager.IsFirstGameSinceInstall) ForgetGuidedGame();
            // Journey is asked before the solver, so a journey game that the solver finished is
            // still a journey play. Any other solver game changes no streak and enters no list;
            // the result just repeats the streak as it stands.
            if (gameStartupData.PlayMode == PlayMode.JOURNEY) RecordJourneyGame(record, inGameStats, wasGameWon);
            else if (wasSolverUsed) result.Streak = record.CurrentWinningStreak;
            else RecordOrdinaryGame(result, record, gameStartupData, nextGameData, inGameStats, wasGameWon);
        }
        Save();
        return result;
    }

    /// <summary>
    /// Either the ended game or the next one is the guided game. If an ordinary game of 40 seconds
    /// is left for a guided one of 60, and both were played, the first play time becomes 100, the
    /// onboarding time 60 and the chapters 1.
    /// </summary>
    private static void RecordGuidedGame(GameStartupData endedGame, InGameStatistics game)
    {
        var usage = GameManager.GameManagerSnapshotData;
        if (game.WasGamePlayed)
        {
            usage.FirstPartialGameOrOnboardingPlayed = true;
            usage.FirstPartialGameOrOnboardingPlayTime += game.Timer;
        }
        if (endedGame.PlayMode != PlayMode.ONBOARDING) return;
        usage.OnboardingTime += game.Timer;
        if (game.WasGamePlayed) usage.NumberOfOnboardingChaptersPlayed++;
    }

    // The player left the guided game before it counted: the first ordinary game is the first one.
    private static void ForgetGuidedGame()
    {
        var usage = GameManager.GameManagerSnapshotData;
        // Only the three values that the reports add in as a first game are taken back;
        // OnboardingTime and the number of chapters stay.
        usage.FirstPartialGameOrOnboardingPlayed = false;
        usage.OnboardingWon = false;
        usage.FirstPartialGameOrOnboardingPlayTime = 0;
    }

    /// <summary>
    /// Journey games have counters of their own and stay out of the daily and weekly figures,
    /// streaks, averages and best lists. Time counts even if no move made it a played game.
    /// </summary>
    private static void RecordJourneyGame(GameStatisticsAfter1_0_9 record, InGameStatistics game, bool wasGameWon)
    {
        record.IntTotalJourneyTime += game.Timer;
        if (game.WasGamePlayed) record.IntTotalJourneyPlays++;
        if (wasGameWon) record.IntTotalJourneyWins++;
    }

    private void RecordOrdinaryGame(EndGameStatsData result, GameStatisticsAfter1_0_9 record, GameStartupData endedGame,
        GameStartupData? nextGame, InGameStatistics game, bool wasGameWon)
    {
        // A restart, or a load as the next game, means that this deal is not settled yet. It then
        // isn't counted as dealt, and a loss doesn't break the streak.
        var isRestarted = nextGame is { IsRestart: true };
        var isContinuedLater = isRestarted || nextGame is { IsLoad: true };
        var kind = KindOf(endedGame);
        var playTime = GameManager.GetCurrentPlayTime();

        // Runs before RecordWin, which may read the cumulative score that is raised here. A deal
        // restarted twice and then lost adds 1 to TotalDealt, but 3 to IntTotalDealt, since
        // CountForAnalysis takes each attempt.
        if (!isContinuedLater) CountDeal(record, endedGame, game);
        CountForAnalysis(record, endedGame, game, kind, playTime);

        var score = game.Score;
        // For a win the score becomes the total with bonuses, and that is what the lists below
        // keep. A game that was neither won nor played is no loss and leaves the streaks alone.
        if (wasGameWon) score = RecordWin(result, record, endedGame, game, kind, playTime);
        else if (game.WasGamePlayed) RecordLose(record, game.Score, isContinuedLater);
        if (game.WasGamePlayed)
        {
            result.FocusOnStatisticsTab = RecordGamePerformance(record, new GamePerformance
            {
                Date = CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow),
                Mode = endedGame.PlayMode,
                Score = score,
                Time = game.Timer,
                Moves = game.Moves,
                GameEndType = wasGameWon ? GameEndType.WON : isRestarted ? GameEndType.RESTARTED : GameEndType.LOST,
            });
        }
        CountShortGame(record, game.Timer, wasGameWon, nextGame is not null && nextGame.SolitaireType != endedGame.SolitaireType);
        // Comes last, because RecordWin and RecordLose have by now added to
        // achievements.TotalScore.
        RecordTotalScoreAchievements(result);
    }

    /// <summary>
    /// The order of the cases matters. A type that is always solvable counts as Solvable in all
    /// three ordinary modes, numbered deals included. For other types SOLVABLE holds only if the
    /// option was on at the start and the type isn't always random; with the option off the same
    /// mode counts as Random.
    /// </summary>
    private static DealKind KindOf(GameStartupData game)
    {
        var isAlwaysSolvable = Constants.SOLITAIRE_TYPES_WITH_ALWAYS_SOLVABLE_GAMES.Contains(game.SolitaireType);
        var isAlwaysRandom = Constants.SOLITAIRE_TYPES_WITH_ALWAYS_RANDOM_GAMES.Contains(game.SolitaireType);
        return game.PlayMode switch
        {
            PlayMode.RANDOM or PlayMode.SOLVABLE or PlayMode.NUMBERED when isAlwaysSolvable => DealKind.Solvable,
            PlayMode.SOLVABLE when GameManager.GameManagerData.OnlySolvableGamesToggleAtLastGameStart && !isAlwaysRandom => DealKind.Solvable,
            PlayMode.RANDOM or PlayMode.SOLVABLE => DealKind.Random,
            PlayMode.NUMBERED => DealKind.Numbered,
            PlayMode.DAILY_CHALLENGE => DealKind.DailyChallenge,
            PlayMode.ZIVODAZ_URA => DealKind.ZivodazUra,
            _ => DealKind.Other,
        };
    }

    /// <summary>
    /// A deal counts with its moves and time even if it wasn't played; only the Played counters ask
    /// for that. The total, daily and weekly counters must go up together.
    /// </summary>
    private static void CountDeal(GameStatisticsAfter1_0_9 record, GameStartupData endedGame, InGameStatistics game)
    {
        record.TotalDealt++;
        record.DailyDealt++;
        record.WeeklyDealt++;
        if (game.WasGamePlayed)
        {
            record.TotalPlayed++;
            record.DailyPlayed++;
            record.WeeklyPlayed++;
        }
        record.TotalMoves += game.Moves;
        record.DailyMoves += game.Moves;
        record.WeeklyMoves += game.Moves;
        record.TotalTime += game.Timer;
        record.DailyTime += game.Timer;
        record.WeeklyTime += game.Timer;
        if (!endedGame.IsVegasGame) return;

        if (game.Score > 0) record.IntVegasPositiveGames++;
        if (!Singletons.Instance.OptionsManager.IsVegasCumulative) return;
        // The sum uses the plain score without bonuses, and it can fall: 30 and a game of -52 give
        // -22, which is then held against the lowest as well as the highest value.
        var cumulative = record.VegasCurrentCumulativeScore += game.Score;
        record.VegasHighestCumulativeScore = Math.Max(record.VegasHighestCumulativeScore, cumulative);
        record.IntVegasHighestScore = Math.Max(record.IntVegasHighestScore, cumulative);
        record.VegasLowestCumulativeScore = Math.Min(record.VegasLowestCumulativeScore, cumulative);
        record.IntVegasLowestScore = Math.Min(record.IntVegasLowestScore, cumulative);
    }

    /// <summary>
    /// Called for every attempt at a deal, restarts included. Dealt games, time, hints and undos
    /// count at once, but the counters by kind need a played game. It takes playTime from the game
    /// manager, except for the portrait time, which uses the game's own timer.
    /// </summary>
    private static void CountForAnalysis(GameStatisticsAfter1_0_9 record, GameStartupData endedGame, InGameStatistics game, DealKind kind, int playTime)
    {
        record.IntTotalDealt++;
        record.IntTotalTime += playTime;
        if (Ui.IsPortraitOrientation) record.IntTotalPortraitTime += game.Timer;
        record.IntTotalHints += game.Hints;
        record.IntTotalUndos += game.Undos;
        if (game.Hints > 0) record.IntGamesWithHints++;
        if (game.Undos > 0) record.IntGamesWithUndos++;
        if (endedGame.IsRestart) record.IntTotalRestarted++;
        if (!game.WasGamePlayed) return;

        record.IntTotalPlayed++;
        switch (kind)
        {
            case DealKind.Solvable: record.IntTotalSolvablePlays++; record.IntTotalSolvableTime += playTime; break;
            case DealKind.Random: record.IntTotalRandomPlays++; record.IntTotalRandomTime += playTime; break;
            case DealKind.Numbered: record.IntTotalNumberedPlays++; record.IntTotalNumberedTime += playTime; break;
            case DealKind.DailyChallenge: record.IntTotalDailyPlays++; record.IntTotalDailyTime += playTime; break;
            case DealKind.ZivodazUra: record.IntTotalZivodazUraPlays++; record.IntTotalZivodazUraTime += playTime; break;
        }
    }

    /// <summary>
    /// CountForAnalysis has already entered this game's play and time under the same kind; this
    /// adds only the win and, where the kind has a counter for it, the time of won games.
    /// </summary>
    private static void CountWinForAnalysis(GameStatisticsAfter1_0_9 record, DealKind kind, int playTime)
    {
        record.IntTotalWins++;
        record.IntTotalWinTime += playTime;
        switch (kind)
        {
            case DealKind.Solvable: record.IntTotalSolvableWins++; record.IntTotalSolvableWinTime += playTime; break;
            case DealKind.Random: record.IntTotalRandomWins++; record.IntTotalRandomWinTime += playTime; break;
            case DealKind.Numbered: record.IntTotalNumberedWins++; break;
            case DealKind.DailyChallenge: record.IntTotalDailyWins++; record.IntTotalDailyWinTime += playTime; break;
            case DealKind.ZivodazUra: record.IntTotalZivodazUraWins++; record.IntTotalZivodazUraWinTime += playTime; break;
        }
    }

    private int RecordWin(EndGameStatsData result, GameStatisticsAfter1_0_9 record, GameStartupData endedGame, InGameStatistics game,
        DealKind kind, int playTime)
    {
        // A win of any type ends the losing streak across all types, but only this type's own one
        // besides.
        CurrentLosingStreakForAllGames = record.CurrentLosingStreak = 0;
        var total = CalculateTotalScoreAndBonusesForEndGameData(result, game, endedGame.SolitaireType);
        achievements.TotalScore += total;
        AddScore(record, total);

        // The win counters must rise before UpdateAverages, which divides by them.
        achievements.TotalWins++;
        record.TotalWins++;
        record.DailyWins++;
        record.WeeklyWins++;
        CountWinForAnalysis(record, kind, playTime);

        record.TotalUndosInWonGames += game.Undos;
        if (game.Undos == 0)
        {
            achievements.WinsWithoutUndo++;
            record.TotalWinsWithoutUndo++;
            record.DailyWinsWithoutUndo++;
            record.WeeklyWinsWithoutUndo++;
        }

        // Taken once, so that all records set by this win bear the same date.
        var now = CalyraCommon.CurrentEpochForUtc();
        ExtendStreaks(record, now);
        // Read after ExtendStreaks, so that this win is included.
        result.Streak = record.CurrentWinningStreak;
        UpdateHighestScores(result, record, total, now);
        UpdateFewestMoves(result, record, game.Moves, now);
        UpdateFastestTimes(result, record, game.Timer, now);
        UpdateAverages(record, total, game);

        if (endedGame.PlayMode == PlayMode.DAILY_CHALLENGE) achievements.TotalDailyChallengeWins++;
        RecordWinAchievements(result, game, endedGame, total, record);
        return total;
    }

    /// <summary>
    /// A deal that goes on later gives its score to the achievements and nothing else. A negative
    /// score adds nothing to the achievements, yet lowers the record's sums: -52 adds 0 there and
    /// takes 52 off TotalScore.
    /// </summary>
    private void RecordLose(GameStatisticsAfter1_0_9 record, int score, bool isContinuedLater)
    {
        achievements.TotalScore += Math.Max(0, score);
        if (isContinuedLater) return;

        AddScore(record, score);
        CurrentLosingStreakForAllGames++;
        record.CurrentLosingStreak++;
        record.IntLongestLosingStreak = Math.Max(record.IntLongestLosingStreak, record.CurrentLosingStreak);
        // The streak in the achievements runs across all types, so a loss in one type ends it for
        // the others too. The longest streaks stay.
        achievements.WinningStreak = 0;
        record.CurrentWinningStreak = record.DailyCurrentWinningStreak = record.WeeklyCurrentWinningStreak = 0;
    }

    private static void AddScore(GameStatisticsAfter1_0_9 record, int score)
    {
        record.TotalScore += score;
        record.DailyScore += score;
        record.WeeklyScore += score;
    }

    private void ExtendStreaks(GameStatisticsAfter1_0_9 record, int now)
    {
        achievements.WinningStreak++;
        // The streak goes up inside the comparison, and the lines below rely on that. With a
        // longest streak of 5, reaching 5 again keeps the old date; 6 sets a new one.
        if (++record.CurrentWinningStreak > record.LongestWinningStreak)
        {
            record.LongestWinningStreak = record.CurrentWinningStreak;
            record.LongestWinStreakDate = now;
        }
        record.IntLongestWinningStreak = Math.Max(record.IntLongestWinningStreak, record.CurrentWinningStreak);
        record.DailyLongestWinningStreak = Math.Max(record.DailyLongestWinningStreak, ++record.DailyCurrentWinningStreak);
        record.WeeklyLongestWinningStreak = Math.Max(record.WeeklyLongestWinningStreak, ++record.WeeklyCurrentWinningStreak);
    }

    private static void UpdateHighestScores(EndGameStatsData result, GameStatisticsAfter1_0_9 record, int total, int now)
    {
        // Announced before the fields change, since the same comparisons would be false
        // afterwards. An equal score is no new record.
        AnnounceFirst(result,
            (total > record.HighestScore, ALLTIME_HIGHEST_SCORE),
            (total > record.WeeklyHighestScore, WEEKLY_HIGHEST_SCORE),
            (total > record.DailyHighestScore, DAILY_HIGHEST_SCORE));
        if (total > record.HighestScore) (record.HighestScore, record.HighestscoreDate) = (total, now);
        record.WeeklyHighestScore = Math.Max(record.WeeklyHighestScore, total);
        record.DailyHighestScore = Math.Max(record.DailyHighestScore, total);
    }

    private static void UpdateFewestMoves(EndGameStatsData result, GameStatisticsAfter1_0_9 record, int moves, int now)
    {
        // The three answers are kept first, so that the announcement and the updates agree.
        var isAllTime = IsBelow(moves, record.FewestMovesToWin);
        var isWeekly = IsBelow(moves, record.WeeklyFewestMovesToWin);
        var isDaily = IsBelow(moves, record.DailyFewestMovesToWin);
        AnnounceFirst(result, (isAllTime, ALLTIME_FEWEST_MOVES), (isWeekly, WEEKLY_FEWEST_MOVES), (isDaily, DAILY_FEWEST_MOVES));
        if (isAllTime) (record.FewestMovesToWin, record.FewestMovesToWinDate) = (moves, now);
        if (isWeekly) record.WeeklyFewestMovesToWin = moves;
        if (isDaily) record.DailyFewestMovesToWin = moves;
    }

    private static void UpdateFastestTimes(EndGameStatsData result, GameStatisticsAfter1_0_9 record, int time, int now)
    {
        var isAllTime = IsBelow(time, record.FastestTimeToWin);
        var isWeekly = IsBelow(time, record.WeeklyFastestTimeToWin);
        var isDaily = IsBelow(time, record.DailyFastestTimeToWin);
        AnnounceFirst(result, (isAllTime, ALLTIME_FASTEST_TIME), (isWeekly, WEEKLY_FASTEST_TIME), (isDaily, DAILY_FASTEST_TIME));
        if (isAllTime) (record.FastestTimeToWin, record.FastestTimeToWinDate) = (time, now);
        if (isWeekly) record.WeeklyFastestTimeToWin = time;
        if (isDaily) record.DailyFastestTimeToWin = time;
    }

    /// <summary>
    /// A best of 0 means that there is none yet, so any first value wins. With a best of 120,
    /// another 120 is not a new record.
    /// </summary>
    private static bool IsBelow(int value, int best) => best == 0 || value < best;

    /// <summary>
    /// The order of the arguments is the priority, and only the first new record is added. If the
    /// weekly and the daily one fall together, just the weekly one is announced, so a win brings at
    /// most three: for score, moves and time.
    /// </summary>
    private static void AnnounceFirst(EndGameStatsData result, params ReadOnlySpan<(bool IsNewRecord, EndGameNotificationType Type)> records)
    {
        foreach (var (isNewRecord, type) in records)
        {
            if (!isNewRecord) continue;
            result.HighestScoreMovesAndTimeNotifications.Add(new EndGameNotificationData(type));
            return;
        }
    }

    /// <summary>
    /// Each count must already include this win; a count of 0 would divide by zero.
    /// </summary>
    private static void UpdateAverages(GameStatisticsAfter1_0_9 record, int total, InGameStatistics game)
    {
        record.AverageScoreToWin = Average(record.AverageScoreToWin, total, record.TotalWins);
        record.DailyAverageScoreToWin = Average(record.DailyAverageScoreToWin, total, record.DailyWins);
        record.WeeklyAverageScoreToWin = Average(record.WeeklyAverageScoreToWin, total, record.WeeklyWins);
        record.AverageMovesToWin = Average(record.AverageMovesToWin, game.Moves, record.TotalWins);
        record.DailyAverageMovesToWin = Average(record.DailyAverageMovesToWin, game.Moves, record.DailyWins);
        record.WeeklyAverageMovesToWin = Average(record.WeeklyAverageMovesToWin, game.Moves, record.WeeklyWins);
        record.AverageTimeToWin = Average(record.AverageTimeToWin, game.Timer, record.TotalWins);
        record.DailyAverageTimeToWin = Average(record.DailyAverageTimeToWin, game.Timer, record.DailyWins);
        record.WeeklyAverageTimeToWin = Average(record.WeeklyAverageTimeToWin, game.Timer, record.WeeklyWins);
    }

    /// <summary>
    /// Rebuilds the old sum from the average and adds the new value: 100 after two wins and 51 in
    /// the third give 251 / 3, cut to 83. The 1L makes the product a long, which keeps it from
    /// overflowing. With a count of 1 the old average has no weight. The type of the stored average
    /// picks this overload or the float one, which keeps the fraction.
    /// </summary>
    private static int Average(int before, int value, int count) => (int)((value + (count - 1L) * before) / count);

    private static float Average(float before, int value, int count) => (before * (count - 1) + value) / count;

    /// <summary>
    /// Sorts games under 60 seconds into three counters. A loss after 5 seconds is an early
    /// surrender, unless the player went on to another type; then it is a plain short loss. It
    /// doesn't ask whether the game was played.
    /// </summary>
    private static void CountShortGame(GameStatisticsAfter1_0_9 record, int time, bool wasGameWon, bool isNextOfAnotherType)
    {
        if (time >= ShortGameInSeconds) return;
        if (wasGameWon) record.Int1MinWins++;
        else if (time > SECOND_TO_CONSDIER_GAVE_UP_EARLY || isNextOfAnotherType) record.Int1MinLoses++;
        else record.IntTimesGaveUpEarly++;
    }

    private static PlayerPerformanceType RecordGamePerformance(GameStatisticsAfter1_0_9 record, GamePerformance game)
    {
        // The last games have the newest at the front.
        Keep(record.LastGames, 0, game);
        if (game.GameEndType == GameEndType.WON)
        {
            // After older games that are as good.
            Keep(record.BestScores, PlaceOf(record.BestScores, other => other.Score < game.Score), game);
            Keep(record.BestTimes, PlaceOf(record.BestTimes, other => other.Time > game.Time), game);
            Keep(record.BestMoves, PlaceOf(record.BestMoves, other => other.Moves > game.Moves), game);
        }

        // Ranks start at 0, so 2 is the third place. The first entry with an equal value gives the
        // rank, which lets games that tie share it.
        var score = RankOf(record.BestScores, other => other.Score == game.Score);
        var time = RankOf(record.BestTimes, other => other.Time == game.Time);
        var moves = RankOf(record.BestMoves, other => other.Moves == game.Moves);
        // The best rank wins, and on a tie score goes before time and time before moves. Ranks 2,
        // 0 and 1 for score, time and moves lead to BEST_TIME.
        if (score <= 2 && score <= time && score <= moves) return PlayerPerformanceType.BEST_SCORE;
        if (time <= 2 && time <= moves) return PlayerPerformanceType.BEST_TIME;
        return moves <= 2 ? PlayerPerformanceType.BEST_MOVES : PlayerPerformanceType.ALL_TIME_STATS;
    }

    /// <summary>
    /// Needs a list with the best first. In 900, 800, 700 a new 800 gets place 2, behind its equal,
    /// while RankOf then finds 1.
    /// </summary>
    private static int PlaceOf(List<GamePerformance> list, Predicate<GamePerformance> isWorse) =>
        list.FindIndex(isWorse) is >= 0 and var place ? place : list.Count;

    private static int RankOf(List<GamePerformance> list, Predicate<GamePerformance> isEqual) =>
        list.FindIndex(isEqual) is >= 0 and var rank ? rank : NotInTheList;

    /// <summary>
    /// Inserts first and trims after, so a game placed at the end of a full list drops out at once.
    /// </summary>
    private static void Keep(List<GamePerformance> list, int place, GamePerformance game)
    {
        list.Insert(place, game);
        var limit = Constants.NUMBER_OF_PERFORMANCE_RECORDS_TO_KEEP;
        if (list.Count > limit) list.RemoveRange(limit, list.Count - limit);
    }
}
