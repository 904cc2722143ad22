/*
 * Shows the themes a player can choose from, one scrollable list for each item type, and sends
 * analytics about what has changed when CloseSelf runs. Build makes the page and the focus frame,
 * then ends in ShowCategory, which has ListOf create the list of the chosen type on first use and
 * hides the others. A tap on an item only fills the shared preview data and opens the preview
 * window; ItemChosen is what applies an option, and it closes this window afterwards. The chosen
 * type is held in ThemesUiData and not here, and a single frame node moves from cell to cell.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The player's tables, card sets and card backs, those still to be won, and dark mode.</summary>
public sealed partial class ThemesUiManager : AbstractUiWindow, IEachFrame
{
    private const float SecondsAfterResize = 0.15f;

    /// <summary>
    /// Filled by ListOf when a type is first asked for. Refit empties it, because the grid of a
    /// list is computed from the window size.
    /// </summary>
    private readonly Dictionary<ThemesItemType, ThemesItemsList> lists = [];
    private Page page = null!;
    private Node focusedItem = null!;
    /// <summary>
    /// The rebuild that is waiting, kept so that a further change of size can stop it and begin the
    /// wait again.
    /// </summary>
    private Routine? refit;
    private Vector2 fittedScreen;

    /// <summary>
    /// The options as they were at the start, which ReportChanges compares with Applied.
    /// </summary>
    private (int Background, int CardFront, int CardBack, bool DarkMode) original;

    private static ThemesUiData Data => UiManager.ThemesUiData;
    private static OptionsManager Options => Singletons.Instance.OptionsManager;
    private static GameManager Manager => Singletons.Instance.GameManager;

    /// <summary>
    /// The order must match that of the fields in original: tuples are assigned by position, and
    /// three ids of the same type could be swapped without an error.
    /// </summary>
    private static (int, int, int, bool) Applied => (Options.BackgroundId, Options.CardFrontId, Options.CardBackId, Options.DarkMode);

    protected override void Build()
    {
        Singletons.Instance.ThemesUiManager = this;
        original = Applied;
        fittedScreen = Node.Size;
        page = Page.On(Node, () => Localization.Themes, CloseSelf);
        // The content the page came with gives way to the area of a list, which ShowCategory sets.
        page.Scroll.Content.Destroy();
        BuildStrip();
        // Has to come before ShowCategory, which ends in FocusOnItem and needs the frame.
        BuildFocus();
        BuildDarkModeOverlay();
        ShowCategory();
    }

    /// <summary>
    /// Build took the present options as the original ones. Taking over the values of the replaced
    /// window keeps changes made before the rebuild in the report.
    /// </summary>
    public override void ContinueFrom(AbstractUiWindow before) => original = ((ThemesUiManager)before).original;

    /// <summary>Items have the size for the window in which they were made.</summary>
    public void EachFrame()
    {
        // While the window is being pulled, each new size stops the wait begun for the last one,
        // so the lists are rebuilt only once the size has held for 0.15 seconds.
        if (Node.Size == fittedScreen) return;
        fittedScreen = Node.Size;
        refit?.Stop();
        refit = Run(Refit());
    }

    private IEnumerator<Wait?> Refit()
    {
        yield return Wait.Seconds(SecondsAfterResize);
        // Read before the lists go, and put back at the end, because ShowCategory scrolls to the
        // item in use.
        var place = page.Scroll.NormalisedPosition;
        // The frame hangs in a cell of a list that is about to be destroyed. Moved out first, it
        // survives and FocusOnItem can put it into a new cell.
        focusedItem.SetParent(page.Scroll.Node, keepPlaceOnScreen: false);
        foreach (var list in lists.Values) list.Area.Destroy();
        lists.Clear();
        ShowCategory();
        page.Scroll.NormalisedPosition = place;
    }

    /// <summary>A frame around the item in use.</summary>
    private void BuildFocus()
    {
        // How far the frame reaches past the cell on each side. FocusOnItem adds the same 12 to
        // the corner radius, so the two must change together.
        const float away = 12;
        focusedItem = new Node("Focus", page.Scroll.Node).Free();
        var frame = new Node("Frame", focusedItem).Fill(-away, -away, -away, -away);
        frame.Add<Image>(image => image.Touchable = false);
        var check = new Node("Check", focusedItem).At(Side.TopRight, -18, -18, 58, 58);
        check.AddPlate(new PlateStyle(Look.Brand)).Touchable = false;
        check.AddIcon("check", 38, Look.BrandInk);
    }

    private ThemesItemsList ListOf(ThemesItemType type)
    {
        if (lists.TryGetValue(type, out var known)) return known;
        // Items of dark mode get no cell, which is why ItemInUse answers with the ids from before
        // dark mode while it is on.
        var items = Data.ThemesItemsUiData.Where(item => item.ThemesItemSetup.ItemType == type && !item.ThemesItemSetup.IsDarkMode);
        return lists[type] = new ThemesItemsList(page.Scroll, ThemesGrid.For(type, Node.Size, IsPortrait), items, ItemClicked, ClaimClicked);
    }

    public void SetActiveCategory(int category)
    {
        if (category == (int)Data.FocusedThemeType) return;
        // Stored before the list changes, because ShowCategory gets no argument and reads the type
        // from Data.
        Data.FocusedThemeType = (ThemesItemType)category;
        page.ChangeList(ShowCategory);
    }

    private void ShowCategory()
    {
        // ListOf has already put a new list into the dictionary when the loop runs, so one pass
        // switches it on and the others off.
        var shown = ListOf(Data.FocusedThemeType);
        foreach (var list in lists.Values) list.Area.IsActive = list == shown;
        page.Scroll.Content = shown.Area;
        FocusOnItem(shouldScroll: true);
    }

    /// <summary>While dark mode is on, its own items are in use; the frame stays on those that come back after it.</summary>
    private static int ItemInUse(ThemesItemType type) => (type, Options.DarkMode) switch
    {
        (ThemesItemType.BACKGROUND, false) => Options.BackgroundId,
        (ThemesItemType.BACKGROUND, true) => Options.BackgroundIdBeforeDarkMode,
        (ThemesItemType.CARD_FRONT, false) => Options.CardFrontId,
        (ThemesItemType.CARD_FRONT, true) => Options.CardFrontIdBeforeDarkMode,
        (_, false) => Options.CardBackId,
        (_, true) => Options.CardBackIdBeforeDarkMode,
    };

    public void FocusOnItem(bool shouldScroll)
    {
        var list = ListOf(Data.FocusedThemeType);
        var cell = list.Find(ItemInUse(Data.FocusedThemeType));
        // Without a cell for the item in use the frame is hidden and nothing scrolls.
        focusedItem.IsActive = cell is not null;
        if (cell is null) return;
        focusedItem.SetParent(cell.Node, keepPlaceOnScreen: false);
        focusedItem.Fill();
        // Drawn anew at each focus, since the corner depends on the grid of the list: a corner of
        // 20 gives a radius of 32.
        focusedItem.Find("Frame")!.Get<Image>()!.Picture = Plate.Of(
            new PlateStyle(SKColors.Transparent) { Line = Look.Brand, LineWidth = 6, Radius = list.Grid.Corner + 12 });
        if (shouldScroll) page.ShowInMiddle(cell.Node);
    }

    private void ItemClicked(ThemesItemUiData item)
    {
        var (type, id) = (item.ThemesItemSetup.ItemType, item.ThemesItemSetup.ItemId);
        if (id == ItemInUse(type) || page.IsListChanging) return;
        // Only the tapped type gets the new id; the other two keep the applied ones, so the
        // preview has a complete set.
        Data.SetPreviewData(
            cardFrontId: type == ThemesItemType.CARD_FRONT ? id : Options.CardFrontId,
            cardBackId: type == ThemesItemType.CARD_BACK ? id : Options.CardBackId,
            backgroundId: type == ThemesItemType.BACKGROUND ? id : Options.BackgroundId,
            isDarkMode: false);
        WindowManager.OpenWindow(WindowType.THEME_PREVIEW, shouldPlaySfx: true);
    }

    private static void ClaimClicked(ThemesItemUiData item) =>
        Manager.ThemesRewardsManager.LevelRewardClaimRequest(item.RewardLevelNumber, ThemesRewardClaimOrigin.THEMES_SCREEN);

    /// <summary>The player may look at another list by now.</summary>
    public void RewardClaimed(int rewardId)
    {
        var item = Data.ThemesItemsUiData.FirstOrDefault(item => item.ThemesItemSetup.ItemId == rewardId);
        // Only an unlocked item goes on, so a second report of the same claim changes nothing, and
        // neither does an unknown id.
        if (item is not { State: ThemesRewardState.UNLOCKED }) return;
        item.State = ThemesRewardState.CLAIMED;
        // The state is set even if the list of this type has not been made; only a cell that
        // exists is told to show it.
        if (lists.TryGetValue(item.ThemesItemSetup.ItemType, out var list)) list.Find(rewardId)?.ShowClaimed();
    }

    /// <summary>Takes an item into use. The table shows it at once, and the player wants to see it.</summary>
    public void ItemChosen(ThemesItemType type, int id)
    {
        var usage = Manager.GameManagerSnapshotData;
        switch (type)
        {
            case ThemesItemType.BACKGROUND:
                Options.ChangeVisualOption(OptionType.BACKGROUND, id);
                usage.BackgroundChangedTimes++;
                break;
            case ThemesItemType.CARD_FRONT:
                Options.ChangeVisualOption(OptionType.CARD_FRONT, id);
                usage.CardFrontChangedTimes++;
                break;
            case ThemesItemType.CARD_BACK:
                Options.ChangeVisualOption(OptionType.CARD_BACK, id);
                usage.CardBackChangedTimes++;
                break;
        }
        // Comes last, because closing reports the difference between the original options and
        // those just applied.
        CloseSelf();
    }

    public override void CloseSelf()
    {
        ReportChanges();
        base.CloseSelf();
    }

    private void ReportChanges()
    {
        var analytics = Singletons.Instance.AnalyticsManager;
        // Only the start and the end count: dark mode turned on and off again sends nothing.
        if (Options.DarkMode != original.DarkMode)
        {
            if (Options.DarkMode) analytics.SendDarkModeTurnedOnEvent();
            else analytics.SendDarkModeTurnedOffEvent();
        }
        var (background, cardFront, cardBack, isDarkMode) = Applied;
        // The ids are skipped while dark mode is on, since they are then its own items and not the
        // player's choice. One changed id is enough to send all three.
        if (!isDarkMode && (background, cardFront, cardBack) != (original.Background, original.CardFront, original.CardBack))
            analytics.SendThemesChangedEvent(background, cardFront, cardBack);
    }
}
