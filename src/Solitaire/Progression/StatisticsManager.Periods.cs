using static Calyra.Solitaire.PlayerPerformanceType;

namespace Calyra.Solitaire;

// Today and this week, which begins on Monday. The clock may be wrong, so a look clears no counters, only the end of a game does.
public sealed partial class StatisticsManager
{
    private static readonly GameStatisticsAfter1_0_9 NothingPlayed = new();

    private static GameManagerData Install => GameManager.GameManagerData;
    private static DateTime Today => CalyraCommon.LocalNow.Date;

    /// <summary>Where the install doesn't know it, the games do: they came from another device.</summary>
    private DateTime LastDay => Install.LastDayStatisticsResetEpoch == 0 && gamesStatistics.SelectMany(record => record.LastGames).MaxBy(game => game.Date) is { } latest
        ? CalyraCommon.ConvertJulianDateToDateTime(latest.Date)
        : CalyraCommon.ConvertEpochToDateTime(Install.LastDayStatisticsResetEpoch).Date;

    /// <summary>It goes on when the clock is right again, or the player back from the west.</summary>
    private static DateTime DayBeforeClockWentBack => CalyraCommon.ConvertEpochToDateTime(Install.DayBeforeClockWentBackEpoch);

    /// <summary>What is to be seen now: a day or week that is over counts no more, cleared or not.</summary>
    public PeriodStatistics FiguresOf(GameStatisticsAfter1_0_9 record, PlayerPerformanceType period) =>
        PeriodStatistics.Of(IsOver(period) ? NothingPlayed : record, period);

    private bool IsOver(PlayerPerformanceType period) => period switch
    {
        DAILY_STATS => Today > LastDay && Today != DayBeforeClockWentBack,
        WEEKLY_STATS => StartOfWeek(Today) > StartOfWeek(LastDay) && StartOfWeek(Today) != StartOfWeek(DayBeforeClockWentBack),
        _ => false,
    };

    private static DateTime StartOfWeek(DateTime day) => day.AddDays(-(((int)day.DayOfWeek + 6) % 7));

    /// <summary>For a new start. That the clock showed tomorrow before rather means that it was ahead, and tomorrow will still begin.</summary>
    private void ForgetTomorrow()
    {
        if (DayBeforeClockWentBack == LastDay.AddDays(1)) Install.DayBeforeClockWentBackEpoch = 0;
    }

    public void ResetDailyAndWeeklyStatsIfNeeded()
    {
        var (isNewDay, isNewWeek) = (IsOver(DAILY_STATS), IsOver(WEEKLY_STATS));
        if (Today < LastDay) Install.DayBeforeClockWentBackEpoch = Math.Max(Install.DayBeforeClockWentBackEpoch, CalyraCommon.ConvertDateTimeToEpoch(LastDay));
        Install.LastDayStatisticsResetEpoch = CalyraCommon.ConvertDateTimeToEpoch(Today);
        foreach (var record in gamesStatistics)
        {
            if (isNewDay) record.ResetDailyStats();
            if (isNewWeek) record.ResetWeeklyStats();
        }
    }
}
