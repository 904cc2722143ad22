/*
 * Turns the figures of one game type and period into rows of icon, name and value. The public Add
 * collects the lines from the iterator Of, then lays them out as one group in portrait or as two
 * columns otherwise, and the private Add fills both kinds. Names and values are finished strings
 * by the time the rows are made, so a change in the figures, the language or the orientation shows
 * only after the rows are built again.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The figures of one game type for a period, as they stand in the list: sign, name, value.</summary>
public static class StatisticsLines
{
    private const float LineHeight = 104;

    /// <summary>In one group, or in two of equal length side by side where the page is wide.</summary>
    public static void Add(Node column, Func<string> heading, GameStatisticsAfter1_0_9 game, PlayerPerformanceType period)
    {
        var ui = Singletons.Instance.UIManager;
        // Made into a list at once: the split below needs the count, and a second pass over the
        // lazy iterator would work out every figure again.
        var lines = Of(game, period, ui.Localization).ToList();
        if (ui.IsPortraitOrientation)
        {
            Add(column.AddRows(heading), lines);
            return;
        }
        var groups = column.AddNamed(heading);
        var sides = new Node("Sides", groups);
        sides.Add<HorizontalGroup>(sides => (sides.Spacing, sides.SizesChildren, sides.SharesRoom, sides.FillsAcross) = (Columns.Gap, true, true, true));
        // Rounding up gives at most two chunks and leaves an odd line in the first: 13 lines make
        // chunks of 7 and 6. Rounding down would make 6, 6 and a third column with 1.
        foreach (var half in lines.Chunk((lines.Count + 1) / 2)) Add(sides.AddRows(), half);
    }

    private static void Add(Node rows, IEnumerable<(string Icon, string Name, string Value)> lines)
    {
        foreach (var (icon, name, value) in lines)
        {
            var row = rows.AddRow(() => name).Icon("progress/statistics/" + icon);
            row.LowestHeight = LineHeight;
            row.Value(() => value).ShowOnPaper(Look.Row.Size);
        }
    }

    private static IEnumerable<(string Icon, string Name, string Value)> Of(GameStatisticsAfter1_0_9 game, PlayerPerformanceType period, BaseLocalization text)
    {
        var figures = Singletons.Instance.StatisticsManager.FiguresOf(game, period);
        var isAllTime = period == PlayerPerformanceType.ALL_TIME_STATS;
        // A figure of zero counts as not there yet, so a player without a win reads the text for
        // missing data instead of a best time of 0.
        string OfWins<T>(T figure, Func<T, string> shown) where T : struct => figure.Equals(default(T)) ? text.NoStatisticsData : shown(figure);
        // The cast drops the fraction, so 59.9 seconds are formatted as 59.
        string Clock(float seconds) => text.PerformanceTimeFormat((int)seconds);
        string Plain(int number) => text.Compose($"{number}");

        // The pattern joins both Vegas types before the && applies, so either type gets these two
        // lines only for all time. They go through Plain and not OfWins, because zero is a real
        // result here.
        if (isAllTime && game.SolitaireType is SolitaireType.VEGAS_1_CARD or SolitaireType.VEGAS_3_CARDS)
        {
            yield return ("vegas-best", text.CumulativeHighestScore, Plain(game.VegasHighestCumulativeScore));
            yield return ("vegas-lowest", text.CumulativeLowestScore, Plain(game.VegasLowestCumulativeScore));
        }
        yield return ("played", text.GamesPlayed, text.PerformanceNumberFormat(figures.Played));
        yield return ("won", text.GamesWon, text.TotalWinsPerentage(figures.Played, figures.Wins));
        yield return ("streak", text.CurrentWinningStreak, text.PerformanceNumberFormat(figures.Streak));
        yield return ("streak-best", text.LongestWinningStreak, text.PerformanceNumberFormat(figures.LongestStreak));
        yield return ("score-best", text.HighestScore, text.PerformanceNumberFormat(figures.HighestScore));
        yield return ("time-best", text.FastestTimeToWin, OfWins(figures.FastestTime, seconds => Clock(seconds)));
        yield return ("moves-fewest", text.FewestMovesToWin, OfWins(figures.FewestMoves, Plain));
        yield return ("score-average", text.AverageScoreToWin, OfWins(figures.AverageScore, text.PerformanceNumberFormat));
        yield return ("time-average", text.AverageTimeToWin, OfWins(figures.AverageTime, Clock));
        yield return ("moves-average", text.AverageMovestoWin, OfWins(figures.AverageMoves, text.PerformanceNumberFormat));
        yield return ("points", isAllTime ? text.LifetimeScore : text.TotalScore, text.PerformanceNumberFormat(figures.Score));
        if (isAllTime) yield return ("time-total", text.LifetimePlayingTime, OfWins(game.TotalTime, seconds => text.Compose($"{(int)seconds:H}")));
        yield return ("moves-total", isAllTime ? text.LifetimeMoves : text.TotalMoves, text.PerformanceNumberFormat(figures.Moves));
        yield return ("no-undo", isAllTime ? text.GamesWonWithoutUndoStatsScreen(Singletons.Instance.UIManager.IsPortraitOrientation) : text.GamesWonWithoutUndo,
            text.PerformanceNumberFormat(figures.WinsWithoutUndo));
        // The dates below are kept per game type and not per period. A day or week therefore ends
        // at 13 lines, while all time has 18, or 20 for Vegas.
        if (!isAllTime) yield break;
        yield return ("day-streak", text.LongestStreakDate, text.ConvertEpochToDisplayableDate(game.LongestWinStreakDate));
        yield return ("day-score", text.HighestScoreDate, text.ConvertEpochToDisplayableDate(game.HighestscoreDate));
        yield return ("day-time", text.FastestTimeDate, text.ConvertEpochToDisplayableDate(game.FastestTimeToWinDate));
        yield return ("day-moves", text.FewestMovesDate, text.ConvertEpochToDisplayableDate(game.FewestMovesToWinDate));
    }
}
