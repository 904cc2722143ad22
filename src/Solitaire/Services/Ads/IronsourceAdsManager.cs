namespace Calyra.Solitaire;

/// <summary>The service for players in Russia. It only has interstitials, and calls back from threads of its own.</summary>
public sealed class IronsourceAdsManager(IAdSdk sdk) : BaseAdsManager("IS", sdk)
{
    public override MediationProduct WhichMediation() => MediationProduct.IS;

    protected override string InterstitialAdUnitId => GameManager.AppParams.IronSourceInterstitialPlacement;

    // It names only the network.
    protected override (string AdSourceId, string AdapterClassName) SourceOf(IAd ad) => (ad.Network, "");

    protected override void StartSdk()
    {
        try
        {
            Sdk.Start(mayBePersonal: false, _ => OnMainThread(SdkStarted));
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.IRONSOURCE_SDK_INIT, failure, "IS SDK init");
        }
    }

    protected override void SdkStarted()
    {
        Note("IS Ads SDK initalized, purposes=" + GameManager.GdprPurposeConsents);
        base.SdkStarted();
    }

    /// <summary>It doesn't find out by itself.</summary>
    public void AppPaused(bool isPaused) => Sdk.SetPaused(isPaused);

    // The revenue is known when an advertisement arrives, but only counts when the service confirms it.
    protected override void InterstitialAdWillShow(IAd ad) => Pellix.AddEstimatedInterstitialAdRevenue(ad.Value?.Micros ?? 0, ad.Network, "");

    protected override void InterstitialAdPaid(IAd ad)
    {
        if (ad.Value is not { } value) return;
        var network = ad.Network.Length > 0 ? ad.Network : "unknown";
        Pellix.RemoveEstimatedInterstitialAdRevenue();
        Analytics.SendPaidAdEvent(AdType.INTERSTITIAL, value.Micros, "USD", value.Precision, InterstitialAdUnitId, network, null, ad.Network);
        Singletons.Instance.MmpEventsManager.SendPaidAdEvent(false, AdType.INTERSTITIAL, value.Micros, "USD", value.Precision, InterstitialAdUnitId, network);
    }

    public override void Debug_ShowInterstitialAdNextGame() =>
        TimeOfPreviousInterstitialAd = -Singletons.Instance.RemoteConfigManager.IntervalBetweenAdsInSeconds;
}
