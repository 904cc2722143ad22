using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Our own analytics: counts the player's days and sends them to our server. Sends nothing yet.</summary>
public sealed class PellixManager : Component
{
    public const int PellixEventVersion = 4;
    public const int PellixMetadataVersion = 4;

    protected override void OnCreated() => Singletons.Instance.PellixManager = this;

    public void CreateNewDailyEvent(bool shouldTryToSendExistingEvents) { }
    public void UpdateAndSendEvents(bool fromCreatingNewEvent, bool fromFocusOut, bool fromRemoteConfigFetch, bool wasRemoteConfigFetched) { }
    public void ResetNumberOfBatchesSentToday() { }
    public void SavePellixEventsList() { }
    public void SendCmpError(string err1, string err2, string err3) { }

    public void IncrementDailyPlayTime() { }
    public void IncrementDailyDeals() { }
    public void IncrementDailyPlays() { }
    public void IncrementDailyWins() { }

    public void IncrementDailyAdTime(int time, string adSourceIdString, string mediationAdapterClassName) { }
    public void IncrementInterstitialOpportunity() { }
    public void DecrementInterstitialOpportunity() { }
    public void SetInterstitialNotReadyYet() { }
    public void SetInterstitialSDKNotInitialized() { }
    public void SetInterstitialNoAdReason(string noAdReason) { }
    public void InterstitialFailedToShow() { }
    public void RewardedFailedToShow() { }
    public void IncrementRewardedAdOpportunity() { }
    public void IncrementBannerOpportunity() { }
}
