namespace Calyra.Solitaire;

// For developers who want to see other levels than their own.
public sealed partial class ThemesRewardsManager
{
    /// <summary>Claims of levels that are no longer reached are taken back.</summary>
    public void Debug_SetNumberOfWinsAndRecalculateCurrentLevel(int numberOfWins)
    {
        GameManager.GameManagerData.GamesWinCountForRewards = numberOfWins;
        UpdateCurrentLevel();
        Debug_Claim(claimedRewardsNumbers.Where(level => level <= CurrentRewardNumber));
    }

    public void Debug_ClaimAllUnlockedRewards() => Debug_Claim(Enumerable.Range(1, CurrentRewardNumber));

    private void Debug_Claim(IEnumerable<int> levels)
    {
        claimedRewardsNumbers = levels.ToList();
        Storage.SaveClaimedRewardsNumberData(claimedRewardsNumbers);
        GameManager.SaveGameManagerAndSnapshotData(true);
    }

    /// <summary>The next start takes the usual levels.</summary>
    public void Debug_ClearCachedRewardsSetup()
    {
        GameManager.GameManagerData.CachedRewardsOrder = GameManager.GameManagerData.CachedWinsPerReward = "";
        GameManager.SaveGameManagerAndSnapshotData(true);
    }

    public void Debug_PrintRewardsSetup() => CalyraCommon.LogInfoInParts("RewardsManagerSetup = " + string.Concat(levels.Select(
        (level, index) => $"{index + 1}-{level.RewardId}-{level.NumberOfWinsToLevelUp}-{level.NumberOfCumulativeWinsToLevelUp}, ")));
}
