using Calyra.Engine;

namespace Calyra.Solitaire;

public static class ThemePreview
{
    /// <summary>What shows a theme item where it is offered: five faces of a card-front set, otherwise the thing itself.</summary>
    public static IReadOnlyList<Picture> Of(ThemesItemSetup item) => item.ItemType switch
    {
        ThemesItemType.CARD_FRONT => CardFrontSet.Of(item.ItemId).Preview,
        ThemesItemType.CARD_BACK => [CardFrontSet.BackOf(item.ItemId)],
        _ => [Background.Of(item.ItemId)],
    };

    extension(ThemesItemUiData item)
    {
        public IReadOnlyList<Picture> PreviewSprites => Of(item.ThemesItemSetup);
        public bool LargeCardsSet => item.ThemesItemSetup.ItemType == ThemesItemType.CARD_FRONT && CardFrontSet.Of(item.ThemesItemSetup.ItemId).IsLargeCardsSet;
    }
}
