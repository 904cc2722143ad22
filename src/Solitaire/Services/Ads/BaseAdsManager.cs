/*
 * Keeps at most one interstitial waiting and carries it from loading to closing for whichever
 * service a derived manager wraps. InitializeSDK leads through StartSdk to SdkStarted, which opens
 * the gate for loading; GetInterstitialAd then fills interstitialAd, IsInterstitialAdReady checks
 * it and ShowInterstitialAd takes it out. The service may call back from any thread, so its
 * results are posted with OnMainThread before they reach GameManager or the stored advertisement.
 * Two times, of the last load attempt and of the last show, drive both retry and expiry. Load,
 * Discard and CanBeShown take the kind of advertisement as a parameter, so derived managers can
 * use them for other kinds.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The rules that hold with every advertisement service, above all for interstitials. What a service does otherwise is up
/// to its manager.
/// </summary>
/// <param name="shortName">Tells the services apart in the log.</param>
public abstract class BaseAdsManager : IAdsManager
{
    private readonly string shortName;
    private readonly World world = World.Current;
    /// <summary>
    /// Filled when a load succeeds and null while one is under way or after ShowInterstitialAd has
    /// taken it.
    /// </summary>
    private IAd? interstitialAd;
    private float timeOfPreviousGetInterstitialAdAttempt;

    protected BaseAdsManager(string shortName, IAdSdk sdk)
    {
        CalyraCommon.LogInfo(shortName);
        (this.shortName, Sdk) = (shortName, sdk);
        // Both clocks start at construction rather than at 0, so the first retry and the first
        // expiry wait their full time from here. Now already works because the world field is set
        // before the constructor's body runs.
        TimeOfPreviousInterstitialAd = timeOfPreviousGetInterstitialAdAttempt = Now;
    }

    public bool SdkInitalized { get; private set; }
    public float TimeOfPreviousInterstitialAd { get; protected set; }
    public string LastInterAdLoadFailReasonForPellix { get; private set; } = "";
    public float InitSDKStartTime { get; private set; }
    public string LastInterResponseId { get; private set; } = "none";
    public string LastRewardResponseId { get; protected set; } = "none";
    public string LastBannerResponseId => "none";
    public bool InterstitialAdIsShowing { get; private set; }
    public bool RewardAdIsShowing { get; protected set; }

    protected IAdSdk Sdk { get; }
    protected float Now => world.Time;
    protected static GameManager GameManager => Singletons.Instance.GameManager;
    protected static IUiManager Ui => Singletons.Instance.UIManager;
    protected static FirebaseAnalyticsManager Analytics => Singletons.Instance.AnalyticsManager;
    protected static PellixManager Pellix => Singletons.Instance.PellixManager;

    public abstract MediationProduct WhichMediation();
    protected abstract string InterstitialAdUnitId { get; }

    /// <summary>What the reports call the way by which an advertisement came.</summary>
    protected abstract (string AdSourceId, string AdapterClassName) SourceOf(IAd ad);

    /// <summary>Calls from the service wait for the next frame.</summary>
    protected void OnMainThread(Action action) => world.Post(action);

    protected void Note(string line) => Analytics.LogCrashlytics(line);

    // Start

    public void InitializeSDK()
    {
        // Taken before StartSdk, so that time measured from it includes the whole start.
        InitSDKStartTime = Now;
        StartSdk();
    }

    protected abstract void StartSdk();

    protected virtual void SdkStarted()
    {
        // Must precede the request to GameManager, because GetInterstitialAd turns back while this
        // is false. An override has to call this base method, or nothing is ever loaded.
        SdkInitalized = true;
        GameManager.GetInterstitialAdAfterShortDelay();
    }

    // Loading

    public void GetInterstitialAd()
    {
        LastInterAdLoadFailReasonForPellix = "";
        if (!SdkInitalized)
        {
            CalyraCommon.LogInfo($"{shortName} GetInterstitialAd(): AD SDK not initialized yet");
            return;
        }
        Note($"{shortName} Trying to get Interstitial");
        // Set for each attempt that gets past the check above, whether or not it succeeds, so that
        // failures are also spaced by the retry cooldown.
        timeOfPreviousGetInterstitialAdAttempt = Now;
        Load(AdType.INTERSTITIAL, InterstitialAdUnitId, ref interstitialAd, ad =>
        {
            // Load has already emptied the field, but a second load may have been started before
            // this one completed. Whichever arrives later replaces the earlier one, which is
            // destroyed here instead of being lost.
            Discard(AdType.INTERSTITIAL, interstitialAd);
            interstitialAd = ad;
            // The handlers hold on to ad itself, since the field is null, or has the next
            // advertisement, by the time this one closes.
            ad.Closed += () => InterstitialAdClosed(ad);
            ad.FailedToShow += error =>
            {
                // Cleared at once on the service's thread, while the report to GameManager waits
                // for the next frame.
                InterstitialAdIsShowing = false;
                OnMainThread(() => AdFailedToShow(AdType.INTERSTITIAL, error));
            };
            ad.Paid += () => OnMainThread(() => InterstitialAdPaid(ad));
        });
    }

    /// <param name="previous">Makes room for the next one.</param>
    protected void Load(AdType adType, string adUnitId, ref IAd? previous, Action<IAd> loaded, Action? failed = null)
    {
        // The old advertisement goes before the new one is requested, so none is ready until the
        // load completes. The reference is emptied here because a lambda can't capture a ref
        // parameter; storing the new advertisement is left to loaded.
        Discard(adType, previous);
        previous = null;
        var start = CalyraCommon.CurrentEpochForUtcInMills();
        try
        {
            Sdk.Load(adType, adUnitId, (ad, error) => OnMainThread(() =>
            {
                if (ad is null)
                {
                    failed?.Invoke();
                    AdFailedToLoad(adType, error);
                    return;
                }
                // Milliseconds from the request until this runs on the main thread, including the
                // wait for the frame: asked at 1000 and handled at 3500 gives 2500.
                GameManager.UpdateAdLoadTimeStat(adType, CalyraCommon.CurrentEpochForUtcInMills() - start);
                loaded(ad);
            }));
        }
        catch (Exception failure)
        {
            // Reached when the request itself throws. A failure that the service reports later
            // goes through AdFailedToLoad instead; failed is called either way.
            CalyraCommon.LogException(ErrorSource.AD_REQUEST_CREATE, failure, $"{adType}");
            failed?.Invoke();
        }
    }

    /// <summary>
    /// Accepts null, and logs an exception instead of passing it on, so that a failing Destroy
    /// can't stop the load or the report that comes after it.
    /// </summary>
    protected static void Discard(AdType adType, IAd? ad)
    {
        try
        {
            ad?.Destroy();
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.AD_DESTOY, failure, $"{adType}");
        }
    }

    protected void AdFailedToLoad(AdType adType, AdError? error)
    {
        // Code "3" without a message becomes "3, (empty message)".
        var reason = error is null ? "loadError is null" : $"{error.Code}, {error.Message ?? "(empty message)"}";
        CalyraCommon.LogError(ErrorSource.AD_GET_FAILED, $"ad type= {adType}, {reason}");
        Note($"{shortName} Ad load fail, ad type= {adType}, reason={reason}");
        // Without a network the service's own reason is replaced by "network error". Other kinds
        // of advertisement leave this property alone.
        if (adType == AdType.INTERSTITIAL) LastInterAdLoadFailReasonForPellix = world.Device.IsNetworkReachable ? reason : "network error";
    }

    /// <summary>
    /// Null and an exception from the service both count as not ready.
    /// </summary>
    protected static bool CanBeShown(AdType adType, IAd? ad)
    {
        try
        {
            return ad is { CanBeShown: true };
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.AD_IS_LOADED_CHECK_FAILED, failure, $"{adType}");
            return false;
        }
    }

    /// <summary>
    /// Not a pure query: when nothing can be shown and the cooldown has passed, it starts a new
    /// load. It still answers false then, as the result arrives in a later frame at the earliest.
    /// </summary>
    public bool IsInterstitialAdReady()
    {
        if (!SdkInitalized) return false;
        if (CanBeShown(AdType.INTERSTITIAL, interstitialAd)) return true;
        if (Now - timeOfPreviousGetInterstitialAdAttempt > Constants.RETRY_COOLDOWN_IN_SECONDS_FOR_INTERSTITIAL_AD_LOAD) GetInterstitialAd();
        return false;
    }

    public void AppRegainFocus() => CheckForIntersititalExpiry();

    public void CheckForIntersititalExpiry()
    {
        const int patience = Constants.REFRESH_INTERSTITIAL_AD_TIMEOUT_IN_SECONDS;
        // Both the last attempt and the last show must be longer ago than the patience. If that
        // were 100 seconds, with an attempt at 0 and a show at 50, nothing would happen until
        // after 150.
        if (!SdkInitalized || Now - timeOfPreviousGetInterstitialAdAttempt <= patience || Now - TimeOfPreviousInterstitialAd <= patience) return;
        Note($"{shortName} Ad expired");
        GameManager.RecordExpiredAd(AdType.INTERSTITIAL);
        GetInterstitialAd();
    }

    // Showing

    public void ShowInterstitialAd()
    {
        CalyraCommon.LogDebug($"ShowInterstitialAd(): Before calling {shortName} show. timeOfPreviousAd={TimeOfPreviousInterstitialAd}, current time={Now}, delta={Now - TimeOfPreviousInterstitialAd}");
        Singletons.Instance.AudioManager?.StopAllSounds();
        // Set before Show, so that a closing or failure reported during that call can still clear
        // it.
        InterstitialAdIsShowing = true;
        Note($"About to show {shortName} interstitial");
        // Callers must have seen IsInterstitialAdReady return true, since null isn't handled here.
        var ad = interstitialAd!;
        // Emptied before showing, so that the same advertisement isn't offered twice and a load
        // started meanwhile doesn't destroy the one on screen.
        interstitialAd = null;
        try
        {
            // The crash data is set before Show, so that a crash during the advertisement already
            // carries its id and network.
            LastInterResponseId = TellOf(ad, InterstitialAdUnitId);
            var (source, adapter) = SourceOf(ad);
            Pellix.IncrementInterstitialWacthed(source, adapter);
            InterstitialAdWillShow(ad);
            ad.Show();
        }
        catch (Exception failure)
        {
            InterstitialAdIsShowing = false;
            CalyraCommon.LogException(ErrorSource.AD_SHOW, failure, $"{AdType.INTERSTITIAL}");
            // Any exception in the block ends here, also one from the bookkeeping before Show, and
            // GameManager hears that nothing was shown.
            GameManager.NoAdWasShown();
        }
        // Also runs after a failure, so the interval to the next interstitial starts anew in
        // either case.
        TimeOfPreviousInterstitialAd = Now;
        CalyraCommon.LogDebug($"ShowInterstitialAd(): After calling {shortName} show. current time={Now}");
    }

    protected virtual void InterstitialAdWillShow(IAd ad) { }

    protected abstract void InterstitialAdPaid(IAd ad);

    /// <summary>A crash in an advertisement is its network's concern.</summary>
    /// <returns>The advertisement's id.</returns>
    protected static string TellOf(IAd ad, string adUnitId)
    {
        Analytics.SetCrashlyticsAdData(ad.ResponseId, ad.Network, adUnitId);
        return ad.ResponseId;
    }

    private void InterstitialAdClosed(IAd ad)
    {
        InterstitialAdIsShowing = false;
        OnMainThread(() =>
        {
            // Read before Discard, while the advertisement still exists. GameManager is told last,
            // when the old one is gone.
            var (source, adapter) = SourceOf(ad);
            Discard(AdType.INTERSTITIAL, ad);
            GameManager.InterstitialAdClosed(source, adapter);
        });
    }

    protected void AdFailedToShow(AdType adType, AdError? error)
    {
        // A missing error and an error without a message give the same text.
        var reason = error?.Message ?? "Error was null";
        CalyraCommon.LogError(ErrorSource.AD_SHOW_FAILED, $"ad type= {adType}, {reason}");
        Note($"{shortName} Ad failed to show, ad type= {adType}, reason= {reason}");
        GameManager.AdFailedToShow(adType, reason);
    }

    public abstract void Debug_ShowInterstitialAdNextGame();

    // Not every service has these.

    public virtual void ShowRewardedAd(RewardAdType rewardAdType) { }
    /// <summary>
    /// The defaults report nothing ready and do nothing, so callers needn't ask which service is in
    /// use.
    /// </summary>
    public virtual bool IsRewardedAdReady() => false;
    public virtual bool ShouldTryToReloadRewardAd(bool isAdLoaded) => false;
    public virtual bool IsRewardAdLoaded() => false;
    public virtual void GetRewardedAd() { }
    public virtual void DestroyBannerAd() { }
    public virtual void LoadAndShowBannerAd() { }
    public virtual void HideBannerAd() { }
    public virtual void ShowBannerAd() { }
    public virtual void Close() { }
}
