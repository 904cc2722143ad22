namespace Calyra.Solitaire;

// Theme items that the player wins.
public sealed partial class GameManager
{
    public ThemesRewardsManager? ThemesRewardsManager { get; private set; }

    /// <summary>Without journeys, and none after the last level.</summary>
    public int NumberOfWinsForRewardsLevels => GameManagerData.GamesWinCountForRewards;

    public int CurrentRewardNumber => ThemesRewardsManager?.CurrentRewardNumber ?? 0;
    public int ThisSessionLatestClaimedRewardId => ThemesRewardsManager?.GetThisSessionLatestClaimedRewardId() ?? -1;

    // Advertisements would be asked here.
    public bool PlayerNotCapableOfLoadingRewardAd => true;

    /// <summary>Who can't be shown an advertisement gets the reward at once.</summary>
    public void ShowRewardAdForThemesReward() => ThemesRewardsManager!.RewardClaimEarned();
}
