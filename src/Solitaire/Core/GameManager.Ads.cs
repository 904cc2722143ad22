/*
 * Decides whether an interstitial comes between two games, shows it, and sees to it that the
 * waiting game is dealt afterwards. StartGameApproved hands over to DealAfterAd, which either goes
 * straight to StartNextGameWithDelay or runs ShowInterstitialAd, raising isInterstitialDue and
 * leaving the deal to a later callback. InterstitialAdClosed, NoAdWasShown and AdFailedToShow are
 * those callbacks, and they meet in DealWaitingGame, which lowers the flag. Closing and failing
 * also schedule the next load. The rest keeps figures about loading, expiry and mediation, or
 * queues goals for the number of advertisements watched.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// The advertisement between two games, and what all advertisements share. Without an ads manager games follow each other.
public sealed partial class GameManager
{
    private const float SecondsBeforeReload = 3;
    private const float SecondsBetweenLooksAtSdk = 1;
    private const float SecondsOfDelayAfterAd = 0.5f;
    private const float SecondsBetweenExpiryChecks = 60;
    private const float SecondsToStartSdk = 3;
    private const float SecondsToLoadFirstAd = 10;

    // Whoever leaves the program during an advertisement didn't watch it for an hour.
    private const int MostSecondsOfInterstitial = 120;
    private const int MostSecondsOfRewardAd = 200;
    private const int SecondsOfOverlongAd = 30;

    /// <summary>
    /// Epoch seconds at which the latest interstitial began. It's 0 until there was one in this
    /// run, and then InterstitialAdClosed adds no time.
    /// </summary>
    private int interstitialAdStartTime;
    /// <summary>
    /// True from ShowInterstitialAd until DealWaitingGame. Meanwhile IsDealPending refuses further
    /// games, so a path that leaves it set blocks later deals.
    /// </summary>
    private bool isInterstitialDue;

    /// <summary>Serves all advertisements. Without one there are none, and rewards cost nothing.</summary>
    public IAdsManager? AdsManager { get; private set; }

    /// <summary>To which the revenue of interstitials belongs.</summary>
    public SolitaireType? LatestEndedGameType { get; set; }
    public PlayMode? LatestEndedGamePlayMode { get; set; }
    public SolitaireType? SolitaireTypeToAttributeAdDataTo { get; private set; }
    public PlayMode? PlayModeToAttributeAdDataTo { get; private set; }

    /// <summary>
    /// False without a manager as well as before its SDK is ready, so code behind a true answer may
    /// use AdsManager without a null check.
    /// </summary>
    public bool CanRequestAds() => AdsManager is { SdkInitalized: true };
    public MediationProduct? GetWhichMediation() => AdsManager?.WhichMediation();

    /// <summary>For feedback mails.</summary>
    public string GetLastAdsReponseIds() =>
        AdsManager is null ? "ads sdk is null" : $"{AdsManager.LastInterResponseId}, {AdsManager.LastRewardResponseId}";

    /// <summary>
    /// Null when nothing outside serves advertisements. Both conditions must hold for the
    /// Ironsource manager: a Russian player in another edition gets AdMob too.
    /// </summary>
    private static IAdsManager? CreateAdsManager() =>
        Singletons.Instance.Outside.Advertisements is not { } answers ? null
        : CalyraCommon.IsRussianPlayer() && Settings.Current.Edition is (ApplicationType.ANDROID_COLLECTION or ApplicationType.ANDROID_SPIDER)
            ? new IronsourceAdsManager(new LocalAdSdk(answers, callsFromOtherThreads: true))
            : new AdmobAdsManager(new LocalAdSdk(answers, callsFromOtherThreads: false));

    private void DealAfterAd(bool wasGameWon, bool previousGameWasOnboarding)
    {
        if (!ShouldShowInterstitialAd(wasGameWon, previousGameWasOnboarding))
        {
            Run(StartNextGameWithDelay(wasAdDisplayedBeforeThisGame: false));
            return;
        }
        // Counted before readiness is known; RecordInterstitialAdNotReady takes it back if the SDK
        // had too little time.
        Pellix.IncrementInterstitialOpportunity();
        GameManagerSnapshotData.NumberOfInterstitialsOpportunities++;
        if (AdsManager!.WhichMediation() == MediationProduct.ADMOB) Analytics.SendInterstitialAdAdmobOpportunityEvent();
        else Analytics.SendInterstitialAdIronsourceOpportunityEvent();

        // The question starts a new attempt, which forgets the reason.
        var reason = AdsManager.LastInterAdLoadFailReasonForPellix;
        if (AdsManager.IsInterstitialAdReady())
        {
            Run(ShowInterstitialAd());
            return;
        }
        RecordInterstitialAdNotReady(reason);
        CalyraCommon.LogDebug("Not showing ad - ad not ready");
        Run(StartNextGameWithDelay(wasAdDisplayedBeforeThisGame: false));
    }

    /// <summary>Asked when the next game is already chosen.</summary>
    public bool ShouldShowInterstitialAd(bool wasGameWon, bool previousGameWasOnboarding)
    {
        if (OnboardingActive || previousGameWasOnboarding || !CanRequestAds()) return false;
        var passed = RunningTime - AdsManager!.TimeOfPreviousInterstitialAd;
        // This minimum comes before the remote method is looked at, so even a won game under
        // WIN_ALWAYS_LOSE_NEVER gets no advertisement within it.
        if (passed <= Constants.MINIMUM_INTERVAL_BETWEEN_ADS_IN_SECONDS) return false;
        // The interval matters to two of the methods: a lost game under WIN_ALWAYS_LOSE_50_50 must
        // have outlasted it and then also win a draw, while the default looks at nothing else.
        return Singletons.Instance.RemoteConfigManager.InterstitialFrequencyMethod switch
        {
            InterstitialFrequencyMethod.WIN_ALWAYS_LOSE_50_50 =>
                wasGameWon || (GetInterstitialAdInterval() <= passed && Draws(Constants.INTERSTITIAL_LOSE_RANDOM_FREQUENCY_CHANCE)),
            InterstitialFrequencyMethod.WIN_ALWAYS_LOSE_NEVER => wasGameWon,
            InterstitialFrequencyMethod.RANDOM_CHANCE => Draws(Constants.INTERSTITIAL_RANDOM_FREQUENCY_CHANCE),
            _ => passed > GetInterstitialAdInterval(),
        };

        static bool Draws(int chance) => Random.Shared.Next(1, 100) <= chance;
    }

    /// <summary>Seconds. The first days may have intervals of their own.</summary>
    public float GetInterstitialAdInterval()
    {
        // With three grace intervals, days 0, 1 and 2 take entries 0, 1 and 2, and from day 3 on
        // the general interval holds. With an empty list it holds from the start.
        var (remote, day) = (Singletons.Instance.RemoteConfigManager, GetDaysSinceInstall());
        return day < remote.InterstitialFrequencyGraceIntervals.Count ? remote.InterstitialFrequencyGraceIntervals[day] : remote.IntervalBetweenAdsInSeconds;
    }

    /// <summary>
    /// The cases are tried in order and the first that fits decides. With an SDK started at 100 and
    /// ready, and no reason given, a look at 106 takes the opportunity back, since 6 seconds are
    /// within the 10 allowed; a look at 112 counts as a failure.
    /// </summary>
    private void RecordInterstitialAdNotReady(string reason)
    {
        var started = AdsManager!.InitSDKStartTime;
        var passed = RunningTime - started;
        if (started <= 0)
        {
            if (RunningTime > SecondsToLoadFirstAd) Pellix.SetInterstitialSDKNotInitialized();
        }
        else if (!AdsManager.SdkInitalized && passed > SecondsToStartSdk) CountFailure(() => Pellix.SetInterstitialSDKNotInitialized());
        else if (reason.Length > 0) CountFailure(() => Pellix.SetInterstitialNoAdReason(reason));
        else if (passed > SecondsToLoadFirstAd) CountFailure(() => Pellix.SetInterstitialNotReadyYet());
        else
        {
            // Too early for an advertisement: this was no opportunity.
            Pellix.DecrementInterstitialOpportunity();
            if (GameManagerSnapshotData.NumberOfInterstitialsOpportunities > 0) GameManagerSnapshotData.NumberOfInterstitialsOpportunities--;
        }

        void CountFailure(Action record)
        {
            GameManagerData.InterFailedInSequence++;
            record();
        }
    }

    private IEnumerator<Wait?> ShowInterstitialAd()
    {
        isInterstitialDue = true;
        interstitialAdStartTime = CalyraCommon.CurrentEpochForUtc();
        (SolitaireTypeToAttributeAdDataTo, PlayModeToAttributeAdDataTo) = (LatestEndedGameType, LatestEndedGamePlayMode);
        Ui.PrepareForAdPresentation();
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        AdsManager!.ShowInterstitialAd();
    }

    public void InterstitialAdClosed(string adSourceIdString, string mediationAdapterClassName)
    {
        Analytics.LogCrashlytics("Interstitial closed");
        GetInterstitialAdAfterShortDelay();
        if (interstitialAdStartTime > 0)
        {
            var seconds = SecondsOfAd(interstitialAdStartTime, MostSecondsOfInterstitial);
            GameManagerSnapshotData.TotalInterstitialAdTime += seconds;
            Pellix.IncrementDailyAdTime(seconds, adSourceIdString, mediationAdapterClassName);
        }
        GameManagerData.InterFailedInSequence = 0;
        SendNumberOfAdEvents();
        DealWaitingGame(wasAdDisplayed: true);
    }

    public void NoAdWasShown() => DealWaitingGame(wasAdDisplayed: false);

    /// <summary>
    /// Should two callbacks arrive for one advertisement, the first lowers the flag and deals, and
    /// the second finds nothing waiting.
    /// </summary>
    private void DealWaitingGame(bool wasAdDisplayed)
    {
        if (!isInterstitialDue) return;
        isInterstitialDue = false;
        Run(StartNextGameWithDelay(wasAdDisplayed));
    }

    /// <summary>
    /// Longer times are replaced, not cut off at the limit: with a limit of 120, 120 seconds stay
    /// 120 but 121 become 30.
    /// </summary>
    private static int SecondsOfAd(int start, int most)
    {
        var seconds = SecondsSince(start);
        return seconds > most ? SecondsOfOverlongAd : seconds;
    }

    public void AdFailedToShow(AdType adType, string reasonText)
    {
        switch (adType)
        {
            case AdType.REWARDED:
                Pellix.RewardedFailedToShow();

                // Nobody else closes it: the menu would stay locked.
                Ui.RewardAdClosed(shownRewardAd);
                RewardAdClosed(shownRewardAd);
                break;
            case AdType.INTERSTITIAL:
                GameManagerData.InterFailedInSequence++;
                Pellix.InterstitialFailedToShow();
                Pellix.SetInterstitialNoAdReason(reasonText);
                GetInterstitialAdAfterShortDelay();
                // The failed advertisement still holds a game back; without this call the table
                // would stay empty.
                DealWaitingGame(wasAdDisplayed: false);
                break;
        }
    }

    /// <summary>Has the next interstitial loaded.</summary>
    public void GetInterstitialAdAfterShortDelay() => Run(GetInterstitialAd());

    private IEnumerator<Wait?> GetInterstitialAd()
    {
        // This wait is unconditional. After it the SDK is looked at once a second, so a request
        // made before it's ready isn't lost.
        yield return Wait.Seconds(SecondsBeforeReload);
        while (!CanRequestAds()) yield return Wait.Seconds(SecondsBetweenLooksAtSdk);
        AdsManager!.GetInterstitialAd();
    }

    private IEnumerator<Wait?> ExpiredAdsMonitor()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenExpiryChecks);
            // The manager is checked for null in each round because InitAdsSdk may drop it.
            AdsManager?.CheckForIntersititalExpiry();
        }
    }

    /// <summary>
    /// Goals fall due when the sum is exactly 1, 5 or 10: a sum that jumps from 4 to 6 between two
    /// calls queues nothing. A fifth advertisement on day 2 queues the general goal and the one for
    /// day 3, but not the one for day 1.
    /// </summary>
    private void SendNumberOfAdEvents()
    {
        var day = GetDaysSinceInstall();
        switch (GameManagerSnapshotData.NumberOfInterstitialsWatched + GameManagerSnapshotData.NumberOfRewardGranted)
        {
            case 1:
                Singletons.Instance.TargetEventsSender.QueueEvent(Constants.WATCHED_FIRST_AD_EVENT_NAME, true, true, false);
                break;
            case 5:
                QueueGoal(Constants.WATCHED_FIVE_ADS_EVENT_NAME);
                if (day < 2) QueueGoal(Constants.WATCHED_FIVE_ADS_UPTO_DAY_1_EVENT_NAME);
                if (day <= 3) QueueGoal(Constants.WATCHED_FIVE_ADS_UPTO_DAY_3_EVENT_NAME);
                break;
            case 10:
                QueueGoal(Constants.WATCHED_TEN_ADS_EVENT_NAME);
                if (day <= 5) QueueGoal(Constants.WATCHED_TEN_ADS_UPTO_DAY_5_EVENT_NAME);
                break;
        }
    }

    /// <param name="timeInMillisDouble">From the request to the loaded advertisement.</param>
    public void UpdateAdLoadTimeStat(AdType adType, double timeInMillisDouble)
    {
        // The tuples below read the old values before writing: with a current time of 800, a load
        // of 1200.4 ms makes the previous time 800 and the current one 1200.
        var (install, time) = (GameManagerData, (long)Math.Round(timeInMillisDouble));
        if (adType == AdType.INTERSTITIAL)
        {
            (install.InterLoadPrev, install.InterLoadCurr) = (install.InterLoadCurr, time);
            install.InterLoadMax = Math.Max(install.InterLoadMax, time);
        }
        else if (adType == AdType.REWARDED)
        {
            (install.RewardLoadPrev, install.RewardLoadCurr) = (install.RewardLoadCurr, time);
            install.RewardLoadMax = Math.Max(install.RewardLoadMax, time);
        }
    }

    public void RecordExpiredAd(AdType adType)
    {
        if (adType == AdType.INTERSTITIAL) GameManagerSnapshotData.ExpiredInt++;
        else if (adType == AdType.REWARDED) GameManagerSnapshotData.ExpiredReward++;
    }

    public void RecordMediationAdapterTimeout()
    {
        // A timeout raises both counts, so the errors include the timeouts.
        GameManagerSnapshotData.NumberOfMediationInitErrors++;
        GameManagerSnapshotData.NumberOfMediationInitTimeout++;
    }

    public void RecordMediationAdapterFailed(string reasonText, bool overrideReason)
    {
        GameManagerSnapshotData.NumberOfMediationInitErrors++;
        // Without the override the stored reason stays, though the error is still counted.
        if (overrideReason) GameManagerSnapshotData.MediationFailReason = reasonText;
    }

    public void Debug_ShowInterstitialAdNextGame() => AdsManager?.Debug_ShowInterstitialAdNextGame();
}
