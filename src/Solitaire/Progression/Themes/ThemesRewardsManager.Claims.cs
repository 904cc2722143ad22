using Calyra.Engine;

namespace Calyra.Solitaire;

// From the wish for an unlocked reward to the reward.
public sealed partial class ThemesRewardsManager
{
    private (int Level, ThemesRewardClaimOrigin Origin) claim;
    private ThemesRewardsEndGameUiData? latestProgress;

    private static GameManagerSnapshotData Usage => GameManager.GameManagerSnapshotData;

    /// <summary>On a win screen, claimed or not; -1 before the first since the program started.</summary>
    public int LatestOfferedRewardId { get; private set; } = None;

    public void LevelRewardClaimRequest(int level, ThemesRewardClaimOrigin origin)
    {
        // The reward belongs to the claim before.
        if (GameManager.IsRewardAdUnderWay) return;
        var rewardId = Level(level).RewardId;
        Analytics.LogCrashlytics($"LevelRewardClaimRequest {level}, {rewardId}");
        claim = (level, origin);
        if (origin == ThemesRewardClaimOrigin.THEMES_SCREEN) Analytics.SendRewardClaimedFromThemes(rewardId, CurrentRewardNumber, level);
        else
        {
            Analytics.SendPlayerAskedToClaimReward(level, rewardId);
            WriteClaimOrSkipSnapshotData(claimed: true);
        }

        // Only an advertisement comes from the network.
        if (!GameManager.PlayerNotCapableOfLoadingRewardAd && !World.Current.Device.IsNetworkReachable) Ui.ThemesRewardNeedsInternet(origin);
        else GameManager.ShowRewardAdForThemesReward();
    }

    /// <summary>Counts the answer to an offer on the win screen, which is always about the current level.</summary>
    public void WriteClaimOrSkipSnapshotData(bool claimed)
    {
        if (CurrentRewardNumber == 0) return;
        var item = Item(Level(CurrentRewardNumber));
        LatestOfferedRewardId = item.ItemId;
        if (IsFirstOffer) Usage.RewardFirstOfferDay = GameManager.GetDaysSinceInstall();
        switch (item.ItemType, claimed)
        {
            case (ThemesItemType.BACKGROUND, true): Usage.RewardBackgroundsClaimed++; break;
            case (ThemesItemType.BACKGROUND, false): Usage.RewardBackgroundsSkipped++; break;
            case (ThemesItemType.CARD_FRONT, true): Usage.RewardCardsetsClaimed++; break;
            case (ThemesItemType.CARD_FRONT, false): Usage.RewardCardsetsSkipped++; break;
            case (ThemesItemType.CARD_BACK, true): Usage.RewardCardbacksClaimed++; break;
            case (ThemesItemType.CARD_BACK, false): Usage.RewardCardbacksSkipped++; break;
        }
        var claimedAt = claimed ? CalyraCommon.CurrentEpochForUtc() : 0;
        switch (CurrentRewardNumber)
        {
            case 1: Usage.RewardFirstRewardClaimEpoch = claimedAt; break;
            case 2: Usage.RewardSecondRewardClaimEpoch = claimedAt; break;
            case 3: Usage.RewardThirdRewardClaimEpoch = claimedAt; break;
        }
    }

    private static bool IsFirstOffer => Usage is
    {
        RewardBackgroundsClaimed: 0, RewardBackgroundsSkipped: 0, RewardCardsetsClaimed: 0,
        RewardCardsetsSkipped: 0, RewardCardbacksClaimed: 0, RewardCardbacksSkipped: 0,
    };

    public void RewardClaimEarned()
    {
        Analytics.LogCrashlytics($"RewardClaimEarned {claim.Level}");
        RecordLevelAsClaimed(claim.Level);
        Ui.ThemesRewardClaimed(claim.Origin, Level(claim.Level).RewardId);
    }

    /// <summary>On the disk when it returns.</summary>
    private void RecordLevelAsClaimed(int level)
    {
        if (claimedRewardsNumbers.Contains(level)) return;
        claimedRewardsNumbers.Add(level);
        Storage.SaveClaimedRewardsNumberData(claimedRewardsNumbers);
        GameManager.SaveGameManagerAndSnapshotData(true);
        if (claimedRewardsNumbers.Count == MaxRewardNumber) Analytics.SendAllRewardsClaimedEvent();
    }

    /// <summary>The advertisement was left before its end.</summary>
    public void RewardClaimNotEarned()
    {
        RewardLoadingAdPopupClosed();
        Ui.OpenWindow(WindowType.THEMES_REWARD_AD_WATCH_TILL_END);
    }

    /// <summary>The player waits no longer for the advertisement, and may claim the reward again.</summary>
    public void RewardLoadingAdPopupClosed()
    {
        if (claim.Origin == ThemesRewardClaimOrigin.END_GAME_POPUP && latestProgress is { } progress) progress.RewardClaimInProcess = false;
    }
}
