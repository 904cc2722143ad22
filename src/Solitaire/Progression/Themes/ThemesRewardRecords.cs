namespace Calyra.Solitaire;

public enum ThemesRewardState { LOCKED = 0, UNLOCKED = 1, CLAIMED = 2 }

/// <summary>Where the player asked for a reward.</summary>
public enum ThemesRewardClaimOrigin { END_GAME_POPUP = 0, THEMES_SCREEN = 1 }

/// <summary>A level: the theme item it gives and the wins it takes, alone and together with all levels before.</summary>
public sealed record RewardsSetup(int RewardId, int NumberOfWinsToLevelUp, int NumberOfCumulativeWinsToLevelUp);

/// <summary>A theme item as screens show it.</summary>
public sealed class ThemesItemUiData(int rewardLevelNumber, ThemesRewardState state, ThemesItemSetup item)
{
    /// <summary>0 for what is free.</summary>
    public int RewardLevelNumber { get; } = rewardLevelNumber;
    public ThemesRewardState State { get; set; } = state;
    public ThemesItemSetup ThemesItemSetup { get; } = item;
}

/// <summary>All levels, for the themes.</summary>
public sealed record ThemesRewardsUIData(
    bool AllLevelsCompleted, int CurrentLevel, int NumberOfWinsLeftToLevelUp, IReadOnlyList<ThemesItemUiData> RewardsItemsUiData);

/// <summary>What one win did for the reward levels. As it stands there is nothing to show.</summary>
public sealed class ThemesRewardsEndGameUiData
{
    public bool ShowRewardNumberOfWinsProgress { get; init; }

    /// <summary>The level before the win; 0 before the first.</summary>
    public int CurrentRewardNumber { get; init; } = -1;

    /// <summary>The level that the win counts for.</summary>
    public int NextRewardNumber { get; init; } = -1;

    public int TotalNumberOfWinToLevelUp { get; init; }

    /// <summary>This win included.</summary>
    public int CurrentNumberOfWinsForTheLevel { get; init; }

    /// <summary>What the win unlocked, if anything.</summary>
    public ThemesItemUiData? RewardUiData { get; init; }
    public bool NewRewardUnlocked => RewardUiData is not null;

    public bool RewardClaimInProcess { get; set; }
}
