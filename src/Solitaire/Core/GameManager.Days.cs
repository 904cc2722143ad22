namespace Calyra.Solitaire;

// The player's days. They begin at three in the morning: who plays at midnight still plays today.
public sealed partial class GameManager
{
    private const int DayBeginsAt = 3;

    /// <summary>The morning of the day of the install, in local time.</summary>
    private DateTime FirstDay
    {
        get
        {
            var installed = CalyraCommon.ConvertEpochToLocalTime(GameManagerData.PlayerId);
            return installed.AddHours(-DayBeginsAt).Date.AddHours(DayBeginsAt);
        }
    }

    public int GetDaysSinceInstall() => GetDaysSinceInstallUpToEpoch(CalyraCommon.CurrentEpochForUtc());

    public int GetDaysSinceInstallUpToEpoch(int epoch) =>
        Math.Max(0, (int)Math.Floor((CalyraCommon.ConvertEpochToLocalTime(epoch) - FirstDay).TotalDays));

    public int GetSecondsSinceInstall() => CalyraCommon.CurrentEpochForUtc() - GameManagerData.InstallationEpochDate;

    private void CheckAndCountDayPassed()
    {
        if (GetDaysSinceInstall() != GetDaysSinceInstallUpToEpoch(GameManagerData.LastGameStartEpoch))
        {
            GameManagerData.DistinctUsageDays++;
            GameManagerSnapshotData.DailyOpenTimeForPellix = 0;
            focusInTimeDayForPellix = CalyraCommon.CurrentEpochForUtc();
        }
        GameManagerData.LastGameStartEpoch = CalyraCommon.CurrentEpochForUtc();
    }
}
