namespace Calyra.Solitaire;

public enum AdType { INTERSTITIAL = 0, REWARDED = 1, BANNER = 2 }

/// <summary>
/// Loads and shows the advertisements that <see cref="GameManager"/> decides on, and reports each outcome back to it.
/// Times are seconds of running time.
/// </summary>
public interface IAdsManager
{
    MediationProduct WhichMediation();

    /// <summary>Until then nothing is loaded or ready.</summary>
    bool SdkInitalized { get; }
    float TimeOfPreviousInterstitialAd { get; }

    /// <summary>Empty from each new attempt on.</summary>
    string LastInterAdLoadFailReasonForPellix { get; }

    /// <summary>0 until <see cref="InitializeSDK"/>.</summary>
    float InitSDKStartTime { get; }
    string LastInterResponseId { get; }
    string LastRewardResponseId { get; }
    string LastBannerResponseId { get; }
    bool InterstitialAdIsShowing { get; }
    bool RewardAdIsShowing { get; }

    /// <summary>Returns at once. Whoever gets an exception does without advertisements.</summary>
    void InitializeSDK();

    void GetInterstitialAd();
    bool IsInterstitialAdReady();

    /// <summary>Only when one is ready. One call of GameManager follows: closed, not shown or failed.</summary>
    void ShowInterstitialAd();
    void Debug_ShowInterstitialAdNextGame();

    void ShowRewardedAd(RewardAdType rewardAdType);
    bool IsRewardedAdReady();
    bool ShouldTryToReloadRewardAd(bool isAdLoaded);
    bool IsRewardAdLoaded();
    void GetRewardedAd();

    void DestroyBannerAd();
    void LoadAndShowBannerAd();

    /// <summary>Replaces an interstitial that has waited too long.</summary>
    void CheckForIntersititalExpiry();
    void HideBannerAd();
    void ShowBannerAd();

    void AppRegainFocus();
    void Close();
}
