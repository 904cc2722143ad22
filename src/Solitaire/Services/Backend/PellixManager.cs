using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Our own analytics. It keeps a record of each of the player's days and sends those that changed, together with a
/// description of the install, to an event stream. Without an address everything is counted and nothing sent.
/// </summary>
public sealed partial class PellixManager : Component
{
    public const int PellixEventVersion = 4;
    public const int PellixMetadataVersion = 4;

    private Lazy<PellixEventsList> events = new();

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static GameManagerData Install => GameManager.GameManagerData;
    private static GameManagerSnapshotData Usage => GameManager.GameManagerSnapshotData;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;

    protected override void OnCreated() => Singletons.Instance.PellixManager = this;

    protected override void OnFirstRun()
    {
        events = Storage.LoadPellixEventsList();
        pendingMetadata = Storage.LoadPellixMetadataEvent();
    }

    /// <summary>The day that counts now, for whoever adds to it.</summary>
    public PellixDailyJsonDataV4? GetCurrentDailyEvent() => events.Value.Current;

    public void SavePellixEventsList() => Storage.SavePellixEventsList(events.Value);

    /// <summary>Begins a day. The one before it is brought up to date and sent first.</summary>
    public void CreateNewDailyEvent(bool shouldTryToSendExistingEvents)
    {
        try
        {
            if (shouldTryToSendExistingEvents && events.Value.Days.Count > 0)
                UpdateAndSendEvents(PellixOccasion.DAY_ENDS);
            var day = DescribeNewDay();
            Stamp(day);
            events.Value.Add(day);
            SavePellixEventsList();
            Install.PellixLastCreatedEventVersion = day.Version;
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.PELLIX_MANAGER, failure, "");
        }
    }

    private static PellixDailyJsonDataV4 DescribeNewDay() => new()
    {
        Country = GetCountry(),
        [DailyColumn.Version] = PellixEventVersion,
        [DailyColumn.PlayerId] = Install.LongPlayerId,
        [DailyColumn.Day] = CalyraCommon.CurrentEpochDayForUtc(),
        [DailyColumn.InstallDay] = Install.InstallationEpochDate / Constants.NUMBER_OF_SECONDS_IN_DAY,
        [DailyColumn.PlayerDay] = GameManager.GetDaysSinceInstall(),
        [DailyColumn.UsageDays] = Install.DistinctUsageDays,
        [DailyColumn.Batch] = -1,
        [DailyColumn.Build] = GameManager.InternalVersionNumber,
        [DailyColumn.AdEligibility] = (int)GetUserAdEligibilityEnum(),
        [DailyColumn.Mediation] = GameManager.GetWhichMediation() is { } mediation ? (int)mediation + 1 : 0,
        [DailyColumn.Sound] = Singletons.Instance.OptionsManager.IsSoundOn ? 1 : 0,
    };

    // Who changed since the last answer of the server is known by these numbers, which only grow.
    private static void Stamp(PellixDailyJsonDataV4 day) => day[DailyColumn.ChangeId] = Install.PellixCurrentDailyEventChangeId++;

    /// <summary>Counts in the present day, if there is one.</summary>
    private void Count(Action<PellixDailyJsonDataV4> count)
    {
        if (events.Value.Current is not { } day) return;
        count(day);
        Stamp(day);
    }

    private void Count(DailyColumn column, long amount = 1) => Count(day => day[column] += amount);

    private static string GetCountry() => CalyraCommon.Beginning(Singletons.Instance.RemoteConfigManager.PlayerRegion, 2);

    private static PellixAdEligibility GetUserAdEligibilityEnum() =>
        CalyraCommon.IsRussianPlayer() ? PellixAdEligibility.RU
        : !GameManager.CanServePersonalizedAds() ? PellixAdEligibility.GDPR_NO_CONSENT
        : GameManager.IsAdmobSDKInitializedForPellix() ? PellixAdEligibility.STANDARD
        : PellixAdEligibility.ADMANAGER_NOT_INITIALIZED;
}

/// <summary>Which advertisements the player can get.</summary>
public enum PellixAdEligibility { STANDARD = 0, RU = 1, GDPR_NO_CONSENT = 2, ADMANAGER_NOT_INITIALIZED = 4 }
