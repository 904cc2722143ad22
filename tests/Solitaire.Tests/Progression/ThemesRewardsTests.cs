/*
 * Tests how wins unlock numbered levels and how the theme item of a level is claimed. Start opens
 * a session on a store that outlives it, sets the number of wins and initializes the rewards
 * manager. Tests then report wins or claims and read back levels, stored claims and usage figures.
 * Calling Start again without claims acts as a restart, because the new session finds what the
 * last one stored.
 */
using Calyra.Engine;

namespace Calyra.Solitaire.Tests;

/// <summary>Wins, the levels they reach, and the theme items that are claimed for them.</summary>
public sealed class ThemesRewardsTests : IDisposable
{
    private const string Claimed = "SAVED_CLAIMED_REWARDS_NUMBERS";

    private readonly Store store = new();
    private Session? session;

    public void Dispose()
    {
        session?.Dispose();
        Settings.Current = null;
    }

    /// <summary>
    /// Leaving claimed null keeps the stored claims as they are. The edition is set before the
    /// session is created, and the wins before Initialize.
    /// </summary>
    private ThemesRewardsManager Start(int wins, string? claimed = null, ApplicationType edition = ApplicationType.ANDROID_COLLECTION)
    {
        Settings.Current = new Settings { Edition = edition };
        if (claimed is not null) store.Set(Claimed, claimed);
        session?.Dispose();
        session = new Session(store);
        session.Manager.GameManagerData.GamesWinCountForRewards = wins;
        var rewards = session.Manager.ThemesRewardsManager;
        rewards.Initialize();
        return rewards;
    }

    [Theory]
    [InlineData(ApplicationType.ANDROID_COLLECTION, "4 10 16 24 32 42 54 66 78 98", 50, 898)]
    [InlineData(ApplicationType.ANDROID_FREECELL, "4 10 18 26 38 50 70 90 110 130", 37, 670)]
    public void EveryLevelIsReachedAtItsWin(ApplicationType edition, string first, int levels, int wins)
    {
        var rewards = Start(0, edition: edition);
        var reached = new List<int>();
        // Runs one win past the last level, where progress is no longer shown.
        for (var win = 1; win <= wins + 1; win++)
        {
            // Asked before the win is recorded, because the forecast must agree with what GameWon
            // then reports.
            var announced = rewards.ShouldShowRewardAfterNextWin();
            var progress = rewards.GameWon();
            Assert.Equal(announced, progress.NewRewardUnlocked);
            Assert.Equal(win <= wins, progress.ShowRewardNumberOfWinsProgress);
            if (progress.NewRewardUnlocked) reached.Add(win);
        }
        Assert.Equal(first, string.Join(' ', reached.Take(10)));
        Assert.Equal((levels, wins), (reached.Count, reached[^1]));
        // The extra win is not counted, so the number stays at that of the last level.
        Assert.Equal(wins, session!.Manager.NumberOfWinsForRewardsLevels);
    }

    [Fact]
    public void AJourneyDoesNotCountForTheRewards()
    {
        // One ordinary win more would reach the first level at 4, so a journey that counted would
        // show.
        var rewards = Start(3);
        session!.Manager.CurrentGameData = new GameStartupData { SolitaireType = SolitaireType.KLONDIKE_1_CARD, PlayMode = PlayMode.JOURNEY };
        Assert.False(rewards.GameWon().ShowRewardNumberOfWinsProgress);
        Assert.Equal(3, session.Manager.NumberOfWinsForRewardsLevels);
    }

    /// <summary>
    /// Ids and wins are paired by position, and a dropped id takes its wins along. In the first
    /// case the second 604 goes with its 6, which leaves 4, 4+6=10 and 10+8=18. In the second, 9999
    /// is unknown and 605 has no number of wins.
    /// </summary>
    [Theory]
    [InlineData(new[] { 604, 3, 604, 605 }, new[] { 4, 6, 6, 8 }, "604:4 3:10 605:18")]
    [InlineData(new[] { 604, 9999, 3, 605 }, new[] { 4, 5, 6 }, "604:4 3:10")]
    public void OnlyWhatBothRemoteListsTellBecomesALevel(int[] ids, int[] wins, string levels)
    {
        var rewards = Start(0);
        rewards.Initialize(ids, wins);
        Assert.Equal(levels, string.Join(' ', rewards.GetLevelsRewardsUiData().RewardsItemsUiData
            .Select(item => $"{item.ThemesItemSetup.ItemId}:{rewards.GetNumberOfCumulativeWinsForLevel(item.RewardLevelNumber)}")));

        // When the lists yield no level, the built-in fifty apply.
        rewards.Initialize([1, 2], wins);
        Assert.Equal(50, rewards.MaxRewardNumber);
    }

    [Fact]
    public void ARewardIsClaimedOnceAndForGood()
    {
        // 78 wins reach level 9, and level 10 at 98 is 20 away. The stored claims contain a
        // duplicate and a level that does not exist.
        var rewards = Start(78, claimed: "2,2,99,1");
        Assert.Equal((9, 20), (rewards.CurrentRewardNumber, rewards.GetLevelsRewardsUiData().NumberOfWinsLeftToLevelUp));

        // Without advertisements a claim needs no network.
        World.Current.Device.IsNetworkReachable = false;
        for (var tap = 0; tap < 3; tap++) rewards.LevelRewardClaimRequest(4, ThemesRewardClaimOrigin.THEMES_SCREEN);
        // Loading dropped the second 2 and the 99, and three taps added 4 only once.
        Assert.Equal("2,1,4", store.GetText(Claimed));

        // Levels 1, 2 and 4 are claimed and show C, the other reached levels show U, and level 10
        // is still out of reach with L.
        var states = Start(78).GetLevelsRewardsUiData().RewardsItemsUiData.Take(10).Select(item => item.State.ToString()[0]);
        Assert.Equal("CCUCUUUUUL", string.Concat(states));
    }

    [Fact]
    public void OnlyAnswersOnTheWinScreenAreCounted()
    {
        var rewards = Start(3);
        // This object is updated in place, so it is fetched once and read after each step.
        var usage = session!.Manager.GameManagerSnapshotData;
        rewards.GameWon();
        // The fourth win reached level 1. A claim from the themes screen must leave the usage
        // figures at their starting values.
        rewards.LevelRewardClaimRequest(1, ThemesRewardClaimOrigin.THEMES_SCREEN);
        Assert.Equal((0, 0, -1, -1), (usage.RewardBackgroundsClaimed, usage.RewardFirstRewardClaimEpoch, usage.RewardFirstOfferDay, session.Manager.LatestOfferedRewardId));

        // The same level answered on the win screen does count, and its item 604 becomes the
        // latest offer.
        rewards.LevelRewardClaimRequest(1, ThemesRewardClaimOrigin.END_GAME_POPUP);
        Assert.Equal((1, CalyraCommon.CurrentEpochForUtc(), 0, 604),
            (usage.RewardBackgroundsClaimed, usage.RewardFirstRewardClaimEpoch, usage.RewardFirstOfferDay, session.Manager.LatestOfferedRewardId));

        // Six more wins make 10, the second level, whose item is 3. Skipping it raises the skip
        // count, while the epoch of a second claim stays 0.
        for (var win = 0; win < 6; win++) rewards.GameWon();
        rewards.WriteClaimOrSkipSnapshotData(claimed: false);
        Assert.Equal((1, 0, 3), (usage.RewardCardsetsSkipped, usage.RewardSecondRewardClaimEpoch, session.Manager.LatestOfferedRewardId));
    }
}
