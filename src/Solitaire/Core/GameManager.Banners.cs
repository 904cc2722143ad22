/*
 * Chooses where the banner goes and tells the ads manager to load, show, hide or destroy it.
 * DecideOnBannerAdMode takes the modes for short and long games from the remote configuration and
 * stores them, and TakeStoredBannerModes reads them back. CurrentBannerAdMode is the one in force;
 * StartNextGameWithDelay picks it anew for each game through GetCurrentBannerAdMode. Layout and
 * ShowOrHideAdsBanner both follow it, so the space left and the banner shown agree.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// The advertisement above or below the board, only in upright windows.
public sealed partial class GameManager
{
    /// <summary>
    /// In canvas units, not pixels. At a canvas scale of 0.5 a banner of 628 pixels makes 314 and
    /// is stored, while 629 makes 314.5 and the earlier height stays.
    /// </summary>
    private const float HighestBanner = 314.325f;

    private bool alreadyWaitingForSdkForBannerAd;

    // Where long and short games have it, from their next deal on.
    public BannerAdMode SetupBannerAdModeShortGames { get; private set; }
    public BannerAdMode SetupBannerAdModeLongGames { get; private set; }
    public BannerAdMode CurrentBannerAdMode { get; private set; }

    public bool ShouldLeaveSpaceForTopBanner => HasRoomFor(BannerAdMode.TOP);
    public bool ShouldLeaveSpaceForBottomBanner => HasRoomFor(BannerAdMode.BOTTOM);

    private bool HasRoomFor(BannerAdMode place) => CurrentBannerAdMode == place && Ui.IsPortraitOrientation && !OnboardingActive;

    private void TakeStoredBannerModes()
    {
        SetupBannerAdModeShortGames = Storage.GetSavedBannerShortGamesData();
        SetupBannerAdModeLongGames = Storage.GetSavedBannerLongGamesData();
        // Must come last, as it chooses between the two modes just read.
        CurrentBannerAdMode = GetCurrentBannerAdMode();
    }

    /// <summary>
    /// Leaves CurrentBannerAdMode alone, so the board of a running game doesn't shift. Storage is
    /// written only when it holds no mode or another one.
    /// </summary>
    public void DecideOnBannerAdMode()
    {
        var remote = Singletons.Instance.RemoteConfigManager;
        var isRussian = CalyraCommon.IsRussianPlayer();
        SetupBannerAdModeShortGames = isRussian ? BannerAdMode.NONE : remote.BannerAdModeShortGames;
        SetupBannerAdModeLongGames = isRussian ? BannerAdMode.NONE : remote.BannerAdModeLongGames;
        if (!Storage.IsSavedBannerShortGamesDataExists() || Storage.GetSavedBannerShortGamesData() != SetupBannerAdModeShortGames)
            Storage.SaveBannerShortGamesData(SetupBannerAdModeShortGames);
        if (!Storage.IsSavedBannerLongGamesDataExists() || Storage.GetSavedBannerLongGamesData() != SetupBannerAdModeLongGames)
            Storage.SaveBannerLongGamesData(SetupBannerAdModeLongGames);
    }

    /// <summary>None without an ads manager: the board would leave room for nothing.</summary>
    public BannerAdMode GetCurrentBannerAdMode()
    {
        // StartNextGameWithDelay counts the deal before it asks, so the first counted deal already
        // passes this test. Without a game the mode for short games is returned further down.
        if (GameManagerData.TotalDealsSinceInstall <= 0 || GetWhichMediation() != MediationProduct.ADMOB) return BannerAdMode.NONE;
        return Game?.SolitaireType is SolitaireType.SPIDER_SUIT1 or SolitaireType.SPIDER_SUIT2 or SolitaireType.SPIDER_SUIT4
            or SolitaireType.FORTY_THIEVES or SolitaireType.JOSEPHINE
            ? SetupBannerAdModeLongGames
            : SetupBannerAdModeShortGames;
    }

    public void ShowOrHideAdsBanner()
    {
        if (AdsManager is null) return;
        // NONE gives the banner up for good, while a wide window, a covered board or onboarding
        // only hides it until the next call.
        if (CurrentBannerAdMode == BannerAdMode.NONE) DestroyBannerAd();
        else if (!Ui.IsPortraitOrientation || Ui.IsBoardCovered || OnboardingActive) AdsManager.HideBannerAd();
        else AdsManager.ShowBannerAd();
    }

    public void DestroyBannerAd() => AdsManager?.DestroyBannerAd();

    /// <summary>The window has another shape.</summary>
    public void OrientationChanged() => ShowOrHideAdsBanner();

    public void GetBannerAdAfterShortDelay()
    {
        if (!alreadyWaitingForSdkForBannerAd) Run(GetBannerAdAfterSdkIsReady());
    }

    private IEnumerator<Wait?> GetBannerAdAfterSdkIsReady()
    {
        // Keeps further requests from starting a second wait. It's lowered before the exits below,
        // or no later request would get through.
        alreadyWaitingForSdkForBannerAd = true;
        var hadToWait = !CanRequestAds();
        while (!CanRequestAds()) yield return Wait.Seconds(SecondsBetweenLooksAtSdk);
        alreadyWaitingForSdkForBannerAd = false;
        if (CurrentBannerAdMode == BannerAdMode.NONE) yield break;
        // After a wait the banner is only shown or hidden to suit the present screen; an
        // opportunity is counted and a load asked for only if the SDK was ready at once.
        if (hadToWait)
        {
            ShowOrHideAdsBanner();
            yield break;
        }
        GameManagerSnapshotData.NumberOfBannerOpportunities++;
        Pellix.IncrementBannerOpportunity();
        AdsManager!.LoadAndShowBannerAd();
    }

    public void SetAdapativeBannerPortraitHeightInPx(int heightInPx)
    {
        if (heightInPx < 0) return;
        if (Ui.GetGameCanvasScale() * heightInPx > HighestBanner) CalyraCommon.LogInfo("Not storing high banner height, heightInPx=" + heightInPx);
        else GameManagerData.AdaptivePortraitHeightInPx = heightInPx;
    }

    public void Debug_SetBannerModeShortGames(BannerAdMode mode)
    {
        // Unlike DecideOnBannerAdMode this also changes the running game, whatever its type, so
        // the layout has to be rebuilt.
        SetupBannerAdModeShortGames = CurrentBannerAdMode = mode;
        Storage.SaveBannerShortGamesData(mode);
        Ui.MarkRebildLayoutForAdaptiveAd();
    }

    public void Debug_SetBannerModeLongGames(BannerAdMode mode)
    {
        SetupBannerAdModeLongGames = CurrentBannerAdMode = mode;
        Storage.SaveBannerLongGamesData(mode);
        Ui.MarkRebildLayoutForAdaptiveAd();
    }
}
