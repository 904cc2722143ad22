/*
 * Ties the ad handling of BaseAdsManager to the SDK it is given: start, ad unit ids, volume and
 * reports of revenue. StartSdk starts the SDK, sets the volume and subscribes to the sound
 * setting; the start callback later runs SdkStarted on the main thread, which reads the ids, and
 * then checks each network. From then on a sound change reloads ads, until Close ends the
 * subscription. Interstitials, rewarded ads and banners all report their revenue through
 * SendPaidAd.
 */
namespace Calyra.Solitaire;

/// <summary>The service of nearly all players, with advertisements between games, for rewards and beside the board.</summary>
public sealed partial class AdmobAdsManager : BaseAdsManager
{
    private const float Volume = 0.4f;

    private string interstitialAdUnitId = "", rewardedAdUnitId = "", bannerAdUnitId = "";

    public AdmobAdsManager(IAdSdk sdk) : base("AM", sdk) => timeOfPreviousGetRewardedAdAttempt = Now;

    public override MediationProduct WhichMediation() => MediationProduct.ADMOB;

    protected override string InterstitialAdUnitId => interstitialAdUnitId;

    protected override (string AdSourceId, string AdapterClassName) SourceOf(IAd ad) => (ad.SourceId, ad.Network);

    protected override void StartSdk()
    {
        Sdk.Start(GameManager.CanServePersonalizedAds(), networks => OnMainThread(() =>
        {
            SdkStarted();
            foreach (var (name, description) in networks) CheckNetwork(name, description);
        }));
        // Called directly and without waiting for the start callback, because
        // AppSoundSettingsChanged does nothing until the SDK is initialized.
        SetAdsSoundOn(Singletons.Instance.OptionsManager.IsSoundOn);
        OptionsManager.IsSoundOnChangedEvent += AppSoundSettingsChanged;
    }

    protected override void SdkStarted()
    {
        Note("AM Ads SDK initalized, purposes=" + GameManager.GdprPurposeConsents);
        // The ids come before the base call, so that they are in place for whatever it sets off.
        SetUnitIds();
        base.SdkStarted();
    }

    private void SetUnitIds()
    {
        var remote = Singletons.Instance.RemoteConfigManager;
        // When personalized ads can't be served, only the interstitial changes to the fallback
        // unit from AppParams; rewarded ads and banners keep their remote ids.
        interstitialAdUnitId = GameManager.CanServePersonalizedAds() ? remote.AdUnitInterstitial : GameManager.AppParams.DefaultFallbackInterstitialAdId;
        (rewardedAdUnitId, bannerAdUnitId) = (remote.AdUnitReward, remote.AdUnitBanner);
    }

    /// <param name="description">Nothing when the network is ready.</param>
    private void CheckNetwork(string name, string? description)
    {
        if (description is null) return;
        // Only this exact text counts as late, in upper or lower case: "Timeout." does, while
        // "timeout" without the full stop is recorded as a failure.
        var isLate = description.Equals("timeout.", StringComparison.OrdinalIgnoreCase);
        if (isLate) GameManager.RecordMediationAdapterTimeout();
        else GameManager.RecordMediationAdapterFailed($"{name} failed, reason={description}", overrideReason: true);
        CalyraCommon.LogError(ErrorSource.MEDIATION_ADAPTER_INITIALIZATION_FAILED, $"{name}, reason: {description}");
        Note($"AM Ads adapter {(isLate ? "timeout" : "error")} for {name}, reason={description}");
    }

    private void SetAdsSoundOn(bool isAppSoundOn)
    {
        Note("AM Ads isAppSoundOn=" + isAppSoundOn);
        Sdk.SetVolume(isAppSoundOn ? Volume : 0);
    }

    /// <summary>What is loaded already would still sound as before.</summary>
    private void AppSoundSettingsChanged(bool isAppSoundOn)
    {
        if (!SdkInitalized) return;
        // The volume is set before the requests below, so that the new ads load under it. The
        // interstitial is always requested again, the rewarded ad only if the next win should
        // bring a reward.
        SetAdsSoundOn(isAppSoundOn);
        GetInterstitialAd();
        if (GameManager.ShouldShowRewardAfterNextWin()) GetRewardedAd();
    }

    /// <summary>
    /// Without this the event would go on calling a manager that has been closed.
    /// </summary>
    public override void Close() => OptionsManager.IsSoundOnChangedEvent -= AppSoundSettingsChanged;

    /// <summary>
    /// Interstitials also name their source; the banner and rewarded calls leave it empty.
    /// </summary>
    protected override void InterstitialAdPaid(IAd ad) => SendPaidAd(AdType.INTERSTITIAL, ad, interstitialAdUnitId, null, ad.SourceId);

    private static void SendPaidAd(AdType adType, IAdInfo ad, string adUnitId, RewardAdType? rewardAdType = null, string adSourceId = "")
    {
        // An ad without a value is reported to none of the three services. Amounts stay in micros,
        // millionths of the currency unit, so 2500 means 0.0025, and the currency goes along
        // unconverted.
        if (ad.Value is not { } value) return;
        Analytics.SendPaidAdEvent(adType, value.Micros, value.Currency, value.Precision, adUnitId, ad.Network, rewardAdType, adSourceId);
        Singletons.Instance.MmpEventsManager.SendPaidAdEvent(true, adType, value.Micros, value.Currency, value.Precision, adUnitId, ad.Network);
        Singletons.Instance.FacebookManager.SendAdImpressionEvent(value.Micros, value.Currency);
    }

    /// <summary>
    /// Puts the previous interstitial a whole interval before zero on the Now clock: an interval of
    /// 180 gives -180, so at least 180 have passed at any Now from 0 up.
    /// </summary>
    public override void Debug_ShowInterstitialAdNextGame() => TimeOfPreviousInterstitialAd = -GameManager.GetInterstitialAdInterval();
}
