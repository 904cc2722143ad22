using Calyra.Engine;

namespace Calyra.Solitaire;

// Those whom the program reports to. They start one after another when the player already plays.
public sealed partial class GameManager
{
    private float timeOfPreviousRemoteConfigRetrieveAttempt;

    /// <summary>Names of revenue goals that were reached and told.</summary>
    public List<string> TargetRevenueSentEvents { get; }

    /// <summary>The player plays with cards of his choice.</summary>
    public bool UserPickedInitialCardsSet { get; private set; }

    /// <summary>A slow start isn't a failure.</summary>
    public bool IsAdmobSDKInitializedForPellix() => RunningTime <= 15 || CanRequestAds();

    private IEnumerator<Wait?> InitializeAppComponentManagers()
    {
        yield return Wait.Seconds(0.2f);
        CalyraCommon.Try(ErrorSource.ANALYTICS_INITIALIZATION, () => Analytics.InitializeAnalyticsAndCrashlytics());
        yield return Wait.Seconds(0.8f);
        RetrieveRemoteConfigParameters();
        yield return Wait.Seconds(0.4f);
        Singletons.Instance.Outside.Attribution.StartAdRevenue();
        yield return Wait.Seconds(1);
        Run(InitAdsSdk());
        yield return Wait.Seconds(1.5f);
        CalyraCommon.Try(ErrorSource.FACEBOOK_CTOR, () => Singletons.Instance.FacebookManager.Initialize(), "subcode01");
    }

    public void RetrieveRemoteConfigParameters()
    {
        CalyraCommon.LogDebug("About to retrieve remote config params");
        Analytics.LogCrashlytics("Remote config retrieve start");
        timeOfPreviousRemoteConfigRetrieveAttempt = RunningTime;
        CalyraCommon.Try(ErrorSource.REMOTE_CONFIG_INITIALIZATION_FAILED, () => Run(Singletons.Instance.RemoteConfigManager.RetrieveRemoteConfigParameters()));
    }

    /// <summary>Once a day is enough.</summary>
    private void RetrieveRemoteConfigParametersIfOld()
    {
        if (RunningTime - timeOfPreviousRemoteConfigRetrieveAttempt > Constants.REMOTE_CONFIG_PERIODICAL_RETRIEVAL_INTERVAL_IN_SECONDS)
            RetrieveRemoteConfigParameters();
    }

    public void AfterRemoteConfigFetched(bool rewardsFetched)
    {
        DecideOnBannerAdMode();
        GameManagerData.RemoteConfigRetrievedEpoch = CalyraCommon.CurrentEpochForUtc();
        GameManagerData.TriedToGetRewardsConfig = true;
        if (rewardsFetched) ThemesRewardsManager.Initialize();
        Pellix.UpdateAndSendEvents(PellixOccasion.REMOTE_CONFIG_FETCHED);
    }

    public void RemoteConfigFailedToFetch(string failReason)
    {
        CalyraCommon.LogInfo("RemoteConfigFailedToFetch");
        Analytics.LogCrashlytics("Remote config failed to fetch " + failReason);
        GameManagerData.TriedToGetRewardsConfig = true;
        Pellix.UpdateAndSendEvents(PellixOccasion.REMOTE_CONFIG_FAILED);
    }

    public void SetExperimentalGameDifficulty(int value) => GameManagerData.ExperimentalDifficultyLevel = value;

    public void SetShouldSendPellixMetadata(PellixMetadataSendReason reason)
    {
        GameManagerData.ShouldSendPellixMetadata = true;
        GameManagerData.PellixLastMetadataSendReason = reason;
    }

    private void AskForMetadataOfThisVersion()
    {
        var sent = GameManagerData.PellixLastSentMetadataVersion;
        if (sent < PellixManager.PellixMetadataVersion)
            SetShouldSendPellixMetadata(sent == 0 ? PellixMetadataSendReason.FIRST_APP_RUN_AFTER_GETTING_DATA : PellixMetadataSendReason.UPGRADE);
    }

    /// <summary>The first game already counts into the record of its day. A new version of the record begins at once.</summary>
    private void CreateMissingDailyEvent()
    {
        if (IsFirstAppRun || (GameManagerData.PellixLastCreatedEventVersion != PellixManager.PellixEventVersion
            && GetDaysSinceInstall() == GetDaysSinceInstallUpToEpoch(GameManagerData.LastGameStartEpoch)))
            Pellix.CreateNewDailyEvent(shouldTryToSendExistingEvents: true);
    }

    /// <summary>Where the install came from is asked once more.</summary>
    private void DeleteAttributionAlreadySetData() => World.Current.Store.Delete(Constants.ATT_ALREADY_SET_PREF_KEY);

    // Most goals go to everybody.
    private static void QueueGoal(string name) => Singletons.Instance.TargetEventsSender.QueueEvent(name, true, true, true);

    public void TargetRevenueEventSent(string eventName)
    {
        if (TargetRevenueSentEvents.Contains(eventName)) return;
        TargetRevenueSentEvents.Add(eventName);
        Storage.SaveTargetRevenueSentEvents(TargetRevenueSentEvents);
    }

    // All is on disk when the program ends.
    protected override void OnQuit() => Singletons.Instance.Outside.Finish();
}
