namespace Calyra.Solitaire;

public enum ThemesItemType { BACKGROUND = 0, CARD_FRONT = 1, CARD_BACK = 2 }

public enum ThemesItemMode { FREE = 0, REWARD = 1 }

/// <summary>A card front, card back or background that the player can have.</summary>
public sealed record ThemesItemSetup(int ItemId, ThemesItemType ItemType, ThemesItemMode ItemMode, bool IsDarkMode)
{
    public static IEnumerable<ThemesItemSetup> GetAllThemesFreeItemsData() =>
        Constants.THEMES_ITEMS_SETUP.Where(item => item.ItemMode == ThemesItemMode.FREE);

    /// <summary>Null for an id that isn't a reward.</summary>
    public static ThemesItemSetup? GetThemesRewardData(int rewardId) =>
        Constants.THEMES_ITEMS_SETUP.FirstOrDefault(item => item.ItemMode == ThemesItemMode.REWARD && item.ItemId == rewardId);
}
