namespace Calyra.Solitaire;

// Theme items that the player wins.
public sealed partial class GameManager
{
    public KivStoriesManager KivStoriesManager { get; private set; } = null!;
    public ThemesRewardsManager ThemesRewardsManager { get; private set; } = null!;

    /// <summary>For developers who have changed what is stored.</summary>
    public void Debug_ReloadKivStories(bool storiesIntroShown) =>
        KivStoriesManager = new KivStoriesManager(storiesIntroShown, upgradeToVersionWithNewStories: false);

    /// <summary>Without journeys, and none after the last level.</summary>
    public int NumberOfWinsForRewardsLevels => GameManagerData.GamesWinCountForRewards;

    public int CurrentRewardNumber => ThemesRewardsManager.CurrentRewardNumber;
    public int LatestOfferedRewardId => ThemesRewardsManager.LatestOfferedRewardId;
}
