/*
 * Loads a rewarded advertisement ahead of time, shows it once and passes its outcome to
 * GameManager and the UI. IsRewardedAdReady is the check that also starts a load when one is due;
 * RewardedAdLoaded then stores the ad and attaches its handlers. ShowRewardedAd takes the ad out
 * of the field and remembers the reward type, which those handlers read when the ad is earned,
 * paid or closed.
 */
namespace Calyra.Solitaire;

// Advertisements that the player watches for a reward.
public sealed partial class AdmobAdsManager
{
    private IAd? rewardedAd;
    private RewardAdType rewardAdType;
    private float timeOfPreviousGetRewardedAdAttempt;
    /// <summary>
    /// Set when a load is requested and left set while the loaded ad waits; cleared when the load
    /// fails, the ad closes or it can't be shown.
    /// </summary>
    private bool rewardAdShowingOrLoading;

    public override void GetRewardedAd()
    {
        if (!SdkInitalized)
        {
            CalyraCommon.LogInfo("GetRewardedAd(): AM AD SDK not initialized yet");
            return;
        }
        Note("Trying to get AM rewarded");
        timeOfPreviousGetRewardedAdAttempt = Now;
        rewardAdShowingOrLoading = true;
        // Clearing the flag on failure lets the next check ask again at once, without the retry
        // cooldown.
        Load(AdType.REWARDED, rewardedAdUnitId, ref rewardedAd, RewardedAdLoaded, failed: () => rewardAdShowingOrLoading = false);
    }

    private void RewardedAdLoaded(IAd ad)
    {
        // Sound changes can request a new ad while an older one waits, so what the field still
        // holds is discarded before it is replaced.
        Discard(AdType.REWARDED, rewardedAd);
        rewardedAd = ad;
        // The handlers run through OnMainThread and read rewardAdType only then, so they see the
        // type given at showing, not the one from loading time.
        ad.Opened += () => OnMainThread(GameManager.RecordRewardAdStarted);
        ad.Earned += () => OnMainThread(() => GameManager.RewardEarned(rewardAdType));
        ad.Closed += () => OnMainThread(() => RewardedAdClosed(ad));
        ad.FailedToShow += error => OnMainThread(() => RewardedAdFailedToShow(error));
        ad.Paid += () => OnMainThread(() => SendPaidAd(AdType.REWARDED, ad, rewardedAdUnitId, rewardAdType));
    }

    public override bool IsRewardAdLoaded() => SdkInitalized && CanBeShown(AdType.REWARDED, rewardedAd);

    /// <summary>
    /// The cooldown matters only while the flag is set. It keeps a load under way from being
    /// doubled, yet allows another try if no answer ever comes.
    /// </summary>
    public override bool ShouldTryToReloadRewardAd(bool isAdLoaded) => !isAdLoaded
        && (!rewardAdShowingOrLoading || Now - timeOfPreviousGetRewardedAdAttempt > Constants.RETRY_COOLDOWN_IN_SECONDS_FOR_REWARD_AD_LOAD);

    public override bool IsRewardedAdReady()
    {
        if (!SdkInitalized) return false;
        var isLoaded = IsRewardAdLoaded();
        // False covers two cases here: a load was just started, or one is still within its
        // cooldown. Callers have to ask again later.
        if (!ShouldTryToReloadRewardAd(isLoaded)) return isLoaded;
        GetRewardedAd();
        return false;
    }

    public override void ShowRewardedAd(RewardAdType rewardAdType)
    {
        this.rewardAdType = rewardAdType;
        Singletons.Instance.AudioManager?.StopAllSounds();

        // A failure takes it back.
        Pellix.IncrementRewardedWacthed();
        if (!CanBeShown(AdType.REWARDED, rewardedAd))
        {
            // Takes the same way as a failure reported by the SDK, so the flags are cleared here
            // too.
            RewardedAdFailedToShow(new AdError("", "The ad is gone"));
            return;
        }
        RewardAdIsShowing = rewardAdShowingOrLoading = true;
        Note("About to show AM rewarded");
        var ad = rewardedAd!;
        // Emptied before showing, so that the same ad isn't offered twice and a load that ends
        // meanwhile doesn't discard the one on screen.
        rewardedAd = null;
        try
        {
            LastRewardResponseId = TellOf(ad, rewardedAdUnitId);
            GameManager.GameManagerSnapshotData.NumberOfRewardWatched++;
            ad.Show();
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.AD_SHOW, failure, $"{AdType.REWARDED}");
            RewardedAdFailedToShow(new AdError("", failure.Message));
        }
    }

    /// <summary>The next interstitial waits as long as after another one.</summary>
    private void RewardedAdClosed(IAd ad)
    {
        Discard(AdType.REWARDED, ad);
        // Cleared before the UI and GameManager hear of the closing, so whatever they start in
        // response no longer finds an ad showing.
        RewardAdIsShowing = rewardAdShowingOrLoading = false;
        TimeOfPreviousInterstitialAd = Now;
        Ui.RewardAdClosed(rewardAdType);
        GameManager.RewardAdClosed(rewardAdType);
    }

    private void RewardedAdFailedToShow(AdError? error)
    {
        RewardAdIsShowing = rewardAdShowingOrLoading = false;
        AdFailedToShow(AdType.REWARDED, error);
    }
}
