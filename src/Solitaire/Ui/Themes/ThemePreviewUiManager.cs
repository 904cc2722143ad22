/*
 * Builds the preview popup from the ids in ThemesUiData and carries out the player's answer. The
 * ids must be set with SetPreviewData before the window opens, as Build reads them at once.
 * AddTable puts background, card back and faces together; SetClicked either changes the dark mode
 * option or hands the focused item's id to ThemesUiManager, and then closes the window.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A small table with the item that the player looks at and everything else as it is now, or as dark mode has it.</summary>
public sealed class ThemePreviewUiManager : AbstractUiWindow
{
    private const int QUICK_CHANGE_AFTER_EQUIP_IN_SECONDS = 900;
    /// <summary>
    /// A step of 150 leaves 6 units between cards that are 144 wide.
    /// </summary>
    private const float CardWidth = 144, CardHeight = CardWidth * CardBody.Aspect, FaceStep = 150;

    /// <summary>The table, and where card back and faces stand on it, counted from its middle.</summary>
    private sealed record Places(float Width, Vector2 Table, Vector2 Back, Vector2 Faces);

    /// <summary>
    /// Upright, back and faces stand one above the other, 280 apart; sideways they stand side by
    /// side, 504 apart.
    /// </summary>
    private static readonly Places Portrait = new(890, new Vector2(794, 1047), Back: new(0, -160), Faces: new(0, 120));
    private static readonly Places Landscape = new(1180, new Vector2(1084, 530), Back: new(-402, 0), Faces: new(102, 0));

    private static ThemesUiData Data => UiManager.ThemesUiData;

    protected override void Build()
    {
        var places = IsPortrait ? Portrait : Landscape;
        var popup = Popup.On(Node, mascot: null, places.Width);
        popup.Title(() => Localization.Preview);
        AddTable(new Node("Table", popup.Content).Wants(-1, places.Table.Y), places);
        popup.Answers(() => Localization.Cancel, CloseSelf, () => Localization.Set, SetClicked);
        UiManager.PrepareThemes(Data.BackgroundPreviewId, Data.CardFrontPreviewId, Data.CardBackPreviewId);
    }

    private static void AddTable(Node area, Places places)
    {
        var table = new Node("Picture", area) { Mirrors = false }.AtMiddle(0, 0, places.Table.X, places.Table.Y);
        table.AddPicture(RoundedPicture.Of(Pictures(ThemesItemType.BACKGROUND, Data.BackgroundPreviewId)[0], Look.GroupRadius));
        if (ThemesUiData.HasCardBacks) AddCard(table, Pictures(ThemesItemType.CARD_BACK, Data.CardBackPreviewId)[0], places.Back);
        var faces = Pictures(ThemesItemType.CARD_FRONT, Data.CardFrontPreviewId);
        // Without a back beside them the faces move to the middle: in landscape X goes from 102 to
        // 0, while Y stays as it is.
        var middle = ThemesUiData.HasCardBacks ? places.Faces : places.Faces with { X = 0 };
        // The row is centred on middle: four faces stand at -225, -75, 75 and 225 from it, a
        // single one at 0.
        for (var place = 0; place < faces.Count; place++)
            AddCard(table, faces[place], middle + new Vector2((place - (faces.Count - 1) / 2f) * FaceStep, 0));
    }

    private static void AddCard(Node table, Picture card, Vector2 place) =>
        new Node("Card", table).AtMiddle(place.X, place.Y, CardWidth, CardHeight).AddPicture(card).Touchable = false;

    /// <summary>
    /// First throws when no item has this type and id, so a preview id must belong to an item in
    /// the list.
    /// </summary>
    private static IReadOnlyList<Picture> Pictures(ThemesItemType type, int id) =>
        Data.ThemesItemsUiData.First(item => item.ThemesItemSetup.ItemType == type && item.ThemesItemSetup.ItemId == id).PreviewSprites;

    private void SetClicked()
    {
        // Dark mode is an option and not an item, so this way ends before ItemChosen and before
        // any reward use is reported.
        if (Data.DarkModePreview)
        {
            Analytics.LogCrashlytics("Themes SetClicked to dark mode");
            Singletons.Instance.OptionsManager.ChangeOption(OptionType.DARK_MODE);
            CloseSelf();
            return;
        }
        var id = Data.FocusedThemeType switch
        {
            ThemesItemType.BACKGROUND => Data.BackgroundPreviewId,
            ThemesItemType.CARD_FRONT => Data.CardFrontPreviewId,
            _ => Data.CardBackPreviewId,
        };
        Singletons.Instance.ThemesUiManager!.ItemChosen(Data.FocusedThemeType, id);
        Analytics.LogCrashlytics($"Themes SetClicked {id}");
        ReportQuickUse(id);
        CloseSelf();
    }

    /// <summary>Whether the first rewards are used soon after they were won.</summary>
    private static void ReportQuickUse(int id)
    {
        var manager = Singletons.Instance.GameManager;
        if (id != manager.LatestOfferedRewardId || Analytics is not { } analytics) return;
        var usage = manager.GameManagerSnapshotData;
        (int ClaimedAt, Action<int>? Report) reward = manager.CurrentRewardNumber switch
        {
            1 => (usage.RewardFirstRewardClaimEpoch, analytics.SendFirstRewardEquippedAfterClaimFromThemes),
            2 => (usage.RewardSecondRewardClaimEpoch, analytics.SendSecondRewardEquippedAfterClaimFromThemes),
            3 => (usage.RewardThirdRewardClaimEpoch, analytics.SendThirdRewardEquippedAfterClaimFromThemes),
            _ => default,
        };
        // A reward claimed at second 1000 is reported when set at 1899, but not at 1900. For a
        // reward number other than 1 to 3, Report is null and nothing is sent.
        if (CalyraCommon.CurrentEpochForUtc() - reward.ClaimedAt < QUICK_CHANGE_AFTER_EQUIP_IN_SECONDS) reward.Report?.Invoke(id);
    }

    private static FirebaseAnalyticsManager Analytics => Singletons.Instance.AnalyticsManager;
}
