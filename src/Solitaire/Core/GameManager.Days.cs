/*
 * Counts the days since the install and notices when a game starts on another day than the last
 * one. StartGameApproved calls CheckAndCountDayPassed before it saves, so the counters raised here
 * are stored with that start. FirstDay anchors the counting, and ReportNewDay queues the goals and
 * opens a new daily record.
 */
namespace Calyra.Solitaire;

// The player's days. They begin at three in the morning: who plays at midnight still plays today.
public sealed partial class GameManager
{
    private const int DayBeginsAt = 3;

    /// <summary>
    /// Stays null until a developer moves the install; FirstDay otherwise reads PlayerId as the
    /// epoch of the install.
    /// </summary>
    private int? movedInstallation;

    /// <summary>The morning of the day of the install, in local time.</summary>
    private DateTime FirstDay
    {
        get
        {
            var installed = CalyraCommon.ConvertEpochToLocalTime(movedInstallation ?? GameManagerData.PlayerId);
            // An install on Tuesday at 01:30 goes back to Monday 22:30, is cut to Monday and
            // becomes Monday 03:00. One on Tuesday at 15:00 gives Tuesday 03:00, so Wednesday
            // 02:59 is still day 0.
            return installed.AddHours(-DayBeginsAt).Date.AddHours(DayBeginsAt);
        }
    }

    public int GetDaysSinceInstall() => GetDaysSinceInstallUpToEpoch(CalyraCommon.CurrentEpochForUtc());

    /// <summary>
    /// Moments before the install, as after the clock was set back, count as day 0.
    /// </summary>
    private int GetDaysSinceInstallUpToEpoch(int epoch) =>
        Math.Max(0, (int)Math.Floor((CalyraCommon.ConvertEpochToLocalTime(epoch) - FirstDay).TotalDays));

    public int GetSecondsSinceInstall() => CalyraCommon.CurrentEpochForUtc() - GameManagerData.InstallationEpochDate;

    /// <summary>For developers, who don't want to wait until tomorrow.</summary>
    public void Debug_AddOneDayToDaysFromInstall() =>
        movedInstallation = GameManagerData.InstallationEpochDate -= Constants.NUMBER_OF_SECONDS_IN_DAY;

    private void CheckAndCountDayPassed()
    {
        // Compares day numbers, so after a break from day 3 to day 6 DistinctUsageDays rises by
        // one, not by three.
        if (GetDaysSinceInstall() != GetDaysSinceInstallUpToEpoch(GameManagerData.LastGameStartEpoch))
        {
            GameManagerData.DistinctUsageDays++;
            ReportNewDay(GetDaysSinceInstall());
            GameManagerSnapshotData.DailyOpenTimeForPellix = 0;
            focusInTimeDayForPellix = CalyraCommon.CurrentEpochForUtc();
        }
        GameManagerData.LastGameStartEpoch = CalyraCommon.CurrentEpochForUtc();
    }

    private void ReportNewDay(int day)
    {
        // This counts days with play, while day counts from the install: the fifth day of play may
        // well be day 9.
        switch (GameManagerData.DistinctUsageDays)
        {
            case 2: DeleteAttributionAlreadySetData(); break;
            case 5: QueueGoal(Constants.PLAYED_5_DAYS_EVENT_NAME); break;
            case 10: QueueGoal(Constants.PLAYED_10_DAYS_EVENT_NAME); break;
        }
        if (day == 5) QueueGoal(Constants.OPENED_ON_D5_EVENT_NAME);
        else if (day == 10) QueueGoal(Constants.OPENED_ON_D10_EVENT_NAME);
        if (day > 0 && (day <= Constants.NUMBER_OF_PLAYER_DAYS_TO_PULL_PELLIX
            || GameManagerData.NumberOfPellixPulls < Constants.MINIMUM_TIMES_TO_PULL_PELLIX))
            Singletons.Instance.PellixPullManager.PellixPull();

        // Yesterday's record still takes yesterday's open time.
        Pellix.CreateNewDailyEvent(shouldTryToSendExistingEvents: true);
        Pellix.ResetNumberOfBatchesSentToday();
    }
}
