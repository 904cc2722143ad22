/*
 * Holds one banner view at a time and takes it from request to removal. LoadAndShowBannerAd puts
 * the view in bannerView before its load has ended, and the answer comes back through OnMainThread
 * to BannerLoaded or BannerFailedToLoad. Hiding keeps the view, so ShowBannerAd can bring it back
 * without a load. Destroying drops it, and while a view is held no other can be requested.
 */
namespace Calyra.Solitaire;

// The advertisement above or below the board.
public sealed partial class AdmobAdsManager
{
    private const float SecondsBetweenBanners = 2;

    private IBanner? bannerView;
    private BannerAdMode loadedBannerMode;
    private float timeOfPreviousBannerAdRequest;
    private int timeOfPreviousBannerLoadFail;

    public bool IsBannerAdShown { get; private set; }

    public override void LoadAndShowBannerAd()
    {
        // A view that is still loading blocks a new request too. The spacing runs on Now: after a
        // request at 10.0 the next one passes from 12.0. The cooldown after a failure runs on
        // epoch seconds instead.
        if (!SdkInitalized || bannerView is not null || Now - timeOfPreviousBannerAdRequest < SecondsBetweenBanners
            || CalyraCommon.CurrentEpochForUtc() - timeOfPreviousBannerLoadFail < Constants.BANNER_AD_LOAD_FAIL_COOLDOWN_IN_SECONDS) return;
        // Set before the mode is looked at, so a call that ends at NONE also starts the two-second
        // wait.
        timeOfPreviousBannerAdRequest = Now;
        loadedBannerMode = GameManager.CurrentBannerAdMode;
        if (loadedBannerMode == BannerAdMode.NONE) return;
        Note("Trying to get AM banner");
        try
        {
            // Declared ahead of the call because the callback has to compare its own view with the
            // field when the answer comes.
            IBanner? banner = null;
            banner = bannerView = Sdk.LoadBanner(bannerAdUnitId, loadedBannerMode, error => OnMainThread(() =>
            {
                // The game that it was for may be over.
                if (banner != bannerView) return;
                if (error is null) BannerLoaded(banner!);
                else BannerFailedToLoad(error);
            }));
            banner.Paid += () => OnMainThread(() => SendPaidAd(AdType.BANNER, banner, bannerAdUnitId));
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.AD_REQUEST_CREATE, failure, $"{AdType.BANNER}");
            timeOfPreviousBannerLoadFail = CalyraCommon.CurrentEpochForUtc();
        }
    }

    private void BannerLoaded(IBanner banner)
    {
        IsBannerAdShown = true;
        GameManager.ShowOrHideAdsBanner();
        // Only a banner higher than the space kept for it changes the layout: with 100 px kept,
        // 120 marks it for rebuilding and 90 does not.
        if (Ui.GetAdaptiveBannerHeightOffsetInPx() < banner.Height) Ui.MarkRebildLayoutForAdaptiveAd();
        GameManager.SetAdapativeBannerPortraitHeightInPx(banner.Height);
    }

    private void BannerFailedToLoad(AdError error)
    {
        timeOfPreviousBannerLoadFail = CalyraCommon.CurrentEpochForUtc();
        HideBannerAd();
        AdFailedToLoad(AdType.BANNER, error);
    }

    public override void HideBannerAd()
    {
        if (!IsBannerAdShown) return;
        bannerView?.Hide();
        IsBannerAdShown = false;
    }

    public override void DestroyBannerAd()
    {
        if (bannerView is null) return;
        Note("Destroy AM banner");
        bannerView.Destroy();
        // A late load answer for the old view no longer matches the field and is dropped.
        bannerView = null;
        IsBannerAdShown = false;
    }

    /// <summary>The board has room only where its layout left it.</summary>
    public override void ShowBannerAd()
    {
        if (bannerView is not null && loadedBannerMode == Ui.CurrentGameLayoutBannerAdMode)
        {
            if (!IsBannerAdShown) bannerView.Show();
            IsBannerAdShown = true;
            return;
        }
        // The old view has to go first, since LoadAndShowBannerAd does nothing while one is held.
        DestroyBannerAd();
        GameManager.GetBannerAdAfterShortDelay();
    }
}
