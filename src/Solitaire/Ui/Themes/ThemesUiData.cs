namespace Calyra.Solitaire;

/// <summary>
/// What the themes and their preview show. It outlives both windows: they come back with the same list, and a window that
/// was turned shows the same preview.
/// </summary>
public sealed class ThemesUiData(ThemesItemType focusedThemeType)
{
    private readonly List<ThemesItemUiData> items =
        [.. ThemesItemSetup.GetAllThemesFreeItemsData().Select(item => new ThemesItemUiData(0, ThemesRewardState.CLAIMED, item))];

    /// <summary>In FreeCell no card ever lies face down.</summary>
    public static bool HasCardBacks => Settings.Current.Edition != ApplicationType.ANDROID_FREECELL;

    public ThemesItemType FocusedThemeType { get; set; } = focusedThemeType;

    /// <summary>What is free in the order of the table of items, then the rewards in the order of their levels.</summary>
    public IReadOnlyList<ThemesItemUiData> ThemesItemsUiData => items;

    public bool AllRewardLevelsCompleted { get; private set; }
    public int NextRewardLevel { get; private set; }
    public int NumberOfWinsLeftToLevelUp { get; private set; }

    public int CardFrontPreviewId { get; private set; }
    public int CardBackPreviewId { get; private set; }
    public int BackgroundPreviewId { get; private set; }
    public bool DarkModePreview { get; private set; }

    public void SetRewardUiData(ThemesRewardsUIData rewards)
    {
        AllRewardLevelsCompleted = rewards.AllLevelsCompleted;
        NextRewardLevel = rewards.CurrentLevel + 1;
        NumberOfWinsLeftToLevelUp = rewards.NumberOfWinsLeftToLevelUp;
        items.RemoveAll(item => item.ThemesItemSetup.ItemMode == ThemesItemMode.REWARD);
        items.AddRange(rewards.RewardsItemsUiData);
    }

    public void SetPreviewData(int cardFrontId, int cardBackId, int backgroundId, bool isDarkMode) =>
        (CardFrontPreviewId, CardBackPreviewId, BackgroundPreviewId, DarkModePreview) = (cardFrontId, cardBackId, backgroundId, isDarkMode);
}
