/*
 * Stands in for the ads manager without loading or showing an ad. Requests to load, show, hide or
 * close are added as short texts to Asked, in the order they come, for the test to compare.
 * Nothing here changes the readiness or the showing flags, so the test sets them itself to play an
 * ad's course.
 */
using Calyra.Engine;

namespace Calyra.Solitaire.Tests;

/// <summary>An ads manager that does what the test says, and keeps what it was asked for.</summary>
internal sealed class ScriptedAds : IAdsManager
{
    public MediationProduct Mediation { get; set; }
    /// <summary>
    /// One switch for interstitials and rewarded ads, ready as well as loaded.
    /// </summary>
    public bool IsReady { get; set; } = true;
    public List<string> Asked { get; } = [];

    public bool SdkInitalized { get; set; } = true;
    /// <summary>
    /// Far before the program's start at time 0, so the previous ad seems long ago from the first
    /// frame on.
    /// </summary>
    public float TimeOfPreviousInterstitialAd { get; set; } = -1000;
    public string LastInterAdLoadFailReasonForPellix { get; set; } = "";
    public float InitSDKStartTime { get; set; } = 0.1f;
    public string LastInterResponseId => "none";
    public string LastRewardResponseId => "none";
    public string LastBannerResponseId => "none";
    public bool InterstitialAdIsShowing { get; set; }
    public bool RewardAdIsShowing { get; set; }

    /// <summary>
    /// At time 100, 30 seconds ago gives 70. Needs a running world for its clock.
    /// </summary>
    public void SecondsSinceLastAd(float seconds) => TimeOfPreviousInterstitialAd = World.Current.Time - seconds;

    public MediationProduct WhichMediation() => Mediation;
    public void InitializeSDK() => Asked.Add("initialize");
    public void GetInterstitialAd() => Asked.Add("load interstitial");
    public bool IsInterstitialAdReady() => IsReady;
    public void ShowInterstitialAd() => Asked.Add("show interstitial");
    public void Debug_ShowInterstitialAdNextGame() { }
    public void ShowRewardedAd(RewardAdType rewardAdType) => Asked.Add("show " + rewardAdType);
    public bool IsRewardedAdReady() => IsReady;
    /// <summary>
    /// Goes by the argument alone, whatever IsReady says.
    /// </summary>
    public bool ShouldTryToReloadRewardAd(bool isAdLoaded) => !isAdLoaded;
    public bool IsRewardAdLoaded() => IsReady;
    public void GetRewardedAd() => Asked.Add("load reward");
    public void DestroyBannerAd() => Asked.Add("destroy banner");
    public void LoadAndShowBannerAd() => Asked.Add("load banner");
    public void CheckForIntersititalExpiry() { }
    public void HideBannerAd() => Asked.Add("hide banner");
    public void ShowBannerAd() => Asked.Add("show banner");
    public void AppRegainFocus() { }
    public void Close() => Asked.Add("close");
}
