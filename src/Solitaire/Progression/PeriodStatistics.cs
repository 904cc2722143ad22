/*
 * Copies the figures of one period out of a game type's record into a common shape, so that all
 * time, this week and today can be handled by the same code. The result is a snapshot: games
 * counted later don't show in it.
 */
namespace Calyra.Solitaire;

/// <summary>What is counted alike for all time, this week and today. Times are in seconds; 0 in a record means no win yet.</summary>
public sealed record PeriodStatistics(
    int Played, int Wins, int Streak, int LongestStreak, int HighestScore, int FastestTime, int FewestMoves,
    int AverageScore, float AverageTime, int AverageMoves, int Score, int Moves, int WinsWithoutUndo)
{
    /// <summary>
    /// Any view other than daily or weekly, BEST_SCORE included, gets the all-time figures. The
    /// arguments go by position and are nearly all int, so two swapped ones would still compile;
    /// keep the three lists in the order of the record's parameters.
    /// </summary>
    public static PeriodStatistics Of(GameStatisticsAfter1_0_9 game, PlayerPerformanceType period) => period switch
    {
        PlayerPerformanceType.DAILY_STATS => new(
            game.DailyPlayed, game.DailyWins, game.DailyCurrentWinningStreak, game.DailyLongestWinningStreak, game.DailyHighestScore,
            game.DailyFastestTimeToWin, game.DailyFewestMovesToWin, game.DailyAverageScoreToWin, game.DailyAverageTimeToWin,
            game.DailyAverageMovesToWin, game.DailyScore, game.DailyMoves, game.DailyWinsWithoutUndo),
        PlayerPerformanceType.WEEKLY_STATS => new(
            game.WeeklyPlayed, game.WeeklyWins, game.WeeklyCurrentWinningStreak, game.WeeklyLongestWinningStreak, game.WeeklyHighestScore,
            game.WeeklyFastestTimeToWin, game.WeeklyFewestMovesToWin, game.WeeklyAverageScoreToWin, game.WeeklyAverageTimeToWin,
            game.WeeklyAverageMovesToWin, game.WeeklyScore, game.WeeklyMoves, game.WeeklyWinsWithoutUndo),
        _ => new(
            game.TotalPlayed, game.TotalWins, game.CurrentWinningStreak, game.LongestWinningStreak, game.HighestScore,
            game.FastestTimeToWin, game.FewestMovesToWin, game.AverageScoreToWin, game.AverageTimeToWin,
            game.AverageMovesToWin, game.TotalScore, game.TotalMoves, game.TotalWinsWithoutUndo),
    };
}
