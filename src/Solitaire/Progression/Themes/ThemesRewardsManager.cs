namespace Calyra.Solitaire;

/// <summary>
/// Wins add up to levels, and each level unlocks a theme item that the player then claims. The levels are worked out anew
/// at every start; only the wins, in the install record, and the claimed levels are stored.
/// </summary>
public sealed partial class ThemesRewardsManager
{
    private const int None = -1, RecentLevels = 10;

    // The first level stands at 0.
    private IReadOnlyList<RewardsSetup> levels = [];

    // In the order in which they were claimed, each once.
    private List<int> claimedRewardsNumbers = [];

    public ThemesRewardsManager() => Initialize();

    /// <summary>The highest level reached, 0 before the first.</summary>
    public int CurrentRewardNumber { get; private set; }

    public int MaxRewardNumber => levels.Count;
    public bool AreAllLevelsCompleted => CurrentRewardNumber == MaxRewardNumber;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static FirebaseAnalyticsManager Analytics => Singletons.Instance.AnalyticsManager;
    private static IUiManager Ui => Singletons.Instance.UIManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;

    /// <summary>The levels may have been changed from afar.</summary>
    public void Initialize() => Initialize(Singletons.Instance.RemoteConfigManager.RewardsOrder, Singletons.Instance.RemoteConfigManager.WinsPerReward);

    /// <param name="rewardsOrder">Theme items, level by level.</param>
    /// <param name="winsPerReward">Wins that each of them takes.</param>
    public void Initialize(IReadOnlyList<int> rewardsOrder, IReadOnlyList<int> winsPerReward)
    {
        levels = BuildLevels(rewardsOrder, winsPerReward);
        if (MaxRewardNumber == 0) levels = BuildLevels(CalyraCommon.GetDefaultRewardsOrder(), CalyraCommon.GetDefaultWinsPerReward());
        claimedRewardsNumbers = Storage.LoadClaimedRewardsNumberData().Where(level => level >= 1 && level <= MaxRewardNumber).Distinct().ToList();
        LatestOfferedRewardId = None;
        UpdateCurrentLevel();
    }

    // Unknown and repeated items are left out together with their wins; the levels after them close the gap.
    private static List<RewardsSetup> BuildLevels(IReadOnlyList<int> rewardsOrder, IReadOnlyList<int> winsPerReward)
    {
        var levels = new List<RewardsSetup>();
        var sum = 0;
        foreach (var (id, wins) in rewardsOrder.Zip(winsPerReward).Take(GameManager.AppParams.NumberOfThemesRewards))
        {
            if (ThemesItemSetup.GetThemesRewardData(id) is null || levels.Exists(level => level.RewardId == id)) continue;
            levels.Add(new RewardsSetup(id, wins, sum += wins));
        }
        return levels;
    }

    private void UpdateCurrentLevel() =>
        CurrentRewardNumber = levels.TakeWhile(level => level.NumberOfCumulativeWinsToLevelUp <= GameManager.NumberOfWinsForRewardsLevels).Count();

    private RewardsSetup Level(int number) => levels[number - 1];
    private static ThemesItemSetup Item(RewardsSetup level) => ThemesItemSetup.GetThemesRewardData(level.RewardId)!;

    public int GetNumberOfCumulativeWinsForLevel(int level) =>
        level >= 1 && level <= MaxRewardNumber ? Level(level).NumberOfCumulativeWinsToLevelUp : 0;

    private int GetNumberOfWinsLeftToLevelUp(int level) => GetNumberOfCumulativeWinsForLevel(level) - GameManager.NumberOfWinsForRewardsLevels;

    /// <summary>
    /// Counts the won game on the table. The count lies in the install record: whoever calls this stores that record with the win.
    /// </summary>
    public ThemesRewardsEndGameUiData GameWon()
    {
        if (GameManager.JourneyActive || AreAllLevelsCompleted) return latestProgress = new ThemesRewardsEndGameUiData();

        GameManager.GameManagerData.GamesWinCountForRewards++;
        var before = CurrentRewardNumber;
        var next = Level(before + 1);
        UpdateCurrentLevel();
        if (AreAllLevelsCompleted) ReportAllUnlocked();
        return latestProgress = new ThemesRewardsEndGameUiData
        {
            ShowRewardNumberOfWinsProgress = true,
            CurrentRewardNumber = before,
            NextRewardNumber = before + 1,
            TotalNumberOfWinToLevelUp = next.NumberOfWinsToLevelUp,
            CurrentNumberOfWinsForTheLevel = next.NumberOfWinsToLevelUp - GetNumberOfWinsLeftToLevelUp(before + 1),
            RewardUiData = CurrentRewardNumber == before
                ? null
                : new ThemesItemUiData(before, ThemesRewardState.UNLOCKED, Item(Level(CurrentRewardNumber))),
        };
    }

    private void ReportAllUnlocked()
    {
        Analytics.SendAllRewardsUnlockedEvent();
        if (claimedRewardsNumbers.Exists(level => level >= GameManager.AppParams.NumberOfThemesRewards - RecentLevels))
            Analytics.SendAllRewardsUnlockedSomeRecentlyClaimedEvent();
    }

    public bool ShouldShowRewardAfterNextWin() => !AreAllLevelsCompleted && GetNumberOfWinsLeftToLevelUp(CurrentRewardNumber + 1) == 1;

    public ThemesRewardsUIData GetLevelsRewardsUiData() => new(
        AreAllLevelsCompleted, CurrentRewardNumber,
        AreAllLevelsCompleted ? 0 : GetNumberOfWinsLeftToLevelUp(CurrentRewardNumber + 1),
        levels.Select((level, index) => new ThemesItemUiData(index + 1, StateOf(index + 1), Item(level))).ToList());

    private ThemesRewardState StateOf(int level) =>
        level > CurrentRewardNumber ? ThemesRewardState.LOCKED
        : claimedRewardsNumbers.Contains(level) ? ThemesRewardState.CLAIMED
        : ThemesRewardState.UNLOCKED;
}
