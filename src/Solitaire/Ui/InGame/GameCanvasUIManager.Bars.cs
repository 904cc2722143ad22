/*
 * Builds and steers the lower bar with its four buttons, the two round buttons and the badge of
 * the play mode. ShowOrHideStatsAndMenuBarsIfNeeded turns an action into what is shown, whether it
 * fades and which groups take part; a running fade is kept in barsFade and fadingBars, so that the
 * next call can finish it first. ToggleCompactMenu works on a wide screen and
 * PlaceBarsBesideAdvertisement on a tall one. Both end in SetPlayModeBadgePosition, which also
 * moves the notices, so the nodes of the bar, badge and notices must have been built before.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// The bar with the buttons, the round buttons and the badge of the play mode. On a wide screen everything stands on the
// bar: the cards need the rest.
public sealed partial class GameCanvasUIManager
{
    private const float BarHeight = Constants.FULL_LANDSCAPE_MENU_BAR_HEIGHT, CompactBarHeight = Constants.COMPACT_LANDSCAPE_MENU_BAR_HEIGHT;
    /// <summary>
    /// The counters on a wide screen start at FromSide + RoundButton + FromSide, 24 + 108 + 24 =
    /// 156, so a change here moves them too.
    /// </summary>
    private const float RoundButton = 108, RoundIcon = 56, FromSide = 24;
    private const float FadeInSeconds = 0.1f, FadeOutSeconds = 0.3f;

    // The languages' sizes are made for these.
    private const float UsualLabelSizePortrait = 46, UsualLabelSizeLandscape = 49;

    private CanvasGroup menuBarCanvasGroup = null!;
    private CanvasGroup themesButtonCanvasGroup = null!;
    private CanvasGroup menuButtonCanvasGroup = null!;
    private Image menuBarBgImage = null!;
    private MenuBarButton games = null!, play = null!, hint = null!, undo = null!;
    private Node playModeBadgeRT = null!;
    private CanvasGroup playModeBadgeCanvasGroup = null!;
    private Image playModeBadgeImage = null!;
    private Wording playModeBadgeText = null!;
    private Routine? barsFade;
    /// <summary>
    /// What the running fade is heading for. It is written just before the fade starts, so that
    /// FinishBarsFade can set the end state when it stops the routine early.
    /// </summary>
    private (CanvasGroup[] Groups, float Target) fadingBars = ([], 0);

    public Node menuBarRT { get; private set; } = null!;
    public Node themesButtonRT { get; private set; } = null!;
    public Node inGameMenuButtonRT { get; private set; } = null!;
    public Node playTransform => play.Node;

    /// <summary>The bar of a wide screen is low and shows no names.</summary>
    public bool IsCompactLandscape { get; private set; }

    private void BuildMenuBar()
    {
        menuBarRT = new Node("MenuBar", Node) { Pivot = Side.Bottom, AnchorMin = Side.BottomLeft, AnchorMax = Side.BottomRight, SizeDelta = new(0, BarHeight) };
        menuBarBgImage = menuBarRT.AddPicture(new MenuBarPicture());
        menuBarCanvasGroup = menuBarRT.Add<CanvasGroup>();
        games = MenuBarButton.On(menuBarRT, "games", () => Localization.GameButton, Data.MoreGamesClicked);
        play = MenuBarButton.On(menuBarRT, "new-game", () => Localization.NewButton, Data.PlayClicked);
        hint = MenuBarButton.On(menuBarRT, "hint", () => Localization.HintButton, Data.HintClicked, "hint-light");
        undo = MenuBarButton.On(menuBarRT, "undo", () => Localization.UndoButton, Data.UndoClicked);
    }

    private void BuildRoundButtons()
    {
        (inGameMenuButtonRT, menuButtonCanvasGroup) = AddRoundButton("menu", Side.BottomLeft, Side.TopLeft, UiManager.DisplayInGameMenu);
        (themesButtonRT, themesButtonCanvasGroup) = AddRoundButton("palette", Side.BottomRight, Side.TopRight, Data.ThemesClicked);
    }

    private (Node, CanvasGroup) AddRoundButton(string icon, Vector2 onBar, Vector2 aboveTable, Action tapped)
    {
        var node = Node.AddRoundButton(ButtonKind.Glass, icon, tapped, RoundButton / 2, RoundIcon).Node;
        // On a wide screen the button is centred in the height of the bar; on a tall one it hangs
        // 26 below the upper edge, the same 26 that PlaceBarsBesideAdvertisement uses again.
        node.At(IsPortrait ? aboveTable : onBar, FromSide, IsPortrait ? 26 : (BarHeight - RoundButton) / 2, RoundButton, RoundButton);
        return (node, node.Add<CanvasGroup>());
    }

    private void SizeMenuBarLabels()
    {
        // The language's size counts only in relation to the usual one: 46 in portrait keeps the
        // size of the style, 23 would halve it.
        var part = IsPortrait
            ? Localization.BottomMenuButtonsFontSizePortrait / UsualLabelSizePortrait
            : Localization.BottomMenuButtonsFontSizeLandscape / UsualLabelSizeLandscape;
        foreach (var button in (ReadOnlySpan<MenuBarButton>)[games, play, hint, undo]) button.Label.Node.Get<Wording>()!.SetSize(Look.MenuBar.Size * part);
    }

    private void PlaceMenuBarButtons()
    {
        // Distances of the button middles from the middle of the bar. They give nearly even steps:
        // in portrait 382 - 127 = 255 between neighbours on one side and 2 * 127 = 254 across the
        // middle.
        var (outer, inner) = IsPortrait ? (382, 127) : (480, 159);
        // For left-handed players the sign turns the order round: games goes from -382 to 382 and
        // undo from 382 to -382.
        var side = OptionsManager.IsRightHanded ? 1 : -1;
        Place(games, -outer);
        Place(play, -inner);
        Place(hint, inner);
        Place(undo, outer);

        void Place(MenuBarButton button, float x) => button.Node.AnchoredPosition = button.Node.AnchoredPosition with { X = x * side };
    }

    private void PlaceBarsBesideAdvertisement()
    {
        // Only a tall screen makes room here; on a wide one the heights on the bar belong to
        // ToggleCompactMenu.
        if (isLandscape) return;
        var (top, bottom) = (UiManager.GetTopOffsetForAdBanner(), UiManager.GetBottomOffsetForAdBanner());
        // The offsets are set, not added to the old position, so repeated calls don't pile up. A
        // banner above pushes the counters down, one below lifts the bar.
        allStatsBarRT.AnchoredPosition = new Vector2(0, -top);
        menuBarRT.AnchoredPosition = new Vector2(0, bottom);
        // The position is that of the button's middle: without a banner -26 - 54 = -80, with a top
        // offset of 100 it is -180.
        foreach (var button in (ReadOnlySpan<Node>)[inGameMenuButtonRT, themesButtonRT])
            button.AnchoredPosition = button.AnchoredPosition with { Y = -26 - RoundButton / 2 - top };
        SetPlayModeBadgePosition();
    }

    public void ToggleCompactMenu(CompactMenuMode mode)
    {
        if (IsPortrait) return;
        IsCompactLandscape = mode == CompactMenuMode.COMPACT_ON;
        var height = IsCompactLandscape ? CompactBarHeight : BarHeight;
        menuBarRT.SizeDelta = new Vector2(0, height);
        foreach (var button in (ReadOnlySpan<MenuBarButton>)[games, play, hint, undo]) button.IsCompact = IsCompactLandscape;
        // Half the height centres these parts on the bar. Only the first two stats bars stand on
        // it; the third, with the Vegas total, lies above and keeps its place.
        foreach (var part in (ReadOnlySpan<Node>)[inGameMenuButtonRT, themesButtonRT, statsBars[0], statsBars[1]])
            part.AnchoredPosition = part.AnchoredPosition with { Y = height / 2 };
        // The badge isn't shown on a wide screen, but this call also places the notices again, and
        // they may stand on the upper edge of the bar, which has just moved.
        SetPlayModeBadgePosition();
    }

    /// <summary>A table with a dark rim needs less of a ground under the buttons.</summary>
    public void SetMenuBarBgOpacity()
    {
        if (IsPortrait) menuBarBgImage.Alpha = UiManager.IsDarkBackground ? 0.6f : 1;
    }

    /// <summary>
    /// The stats group holds the counters and the journey bar alike, since both hang under
    /// allStatsBarRT.
    /// </summary>
    private CanvasGroup[] BarsAndButtons =>
        [menuBarCanvasGroup, playModeBadgeCanvasGroup, allStatsBarsCanvasGroup, themesButtonCanvasGroup, menuButtonCanvasGroup];

    public float GetMenuAndStatsBarAlpha() => OptionsManager.DarkMode ? 0.86f : 1;

    private void SetDarkModeElements(bool isDarkModeOn)
    {
        notificationText.Color = isDarkModeOn
            ? AllElementsForUIFromInspector.inGameNotificationColorDarkMode
            : AllElementsForUIFromInspector.inGameNotificationColorDayMode;
        // With the end window open the bars must stay hidden, so the change goes through the
        // action that hides them without a fade. Otherwise TakesTouches tells whether the bars are
        // shown, and hidden ones don't get an alpha that would bring them back.
        if (WindowManager.IsWindowOpen(WindowType.END_GAME)) ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.END_GAME_DARK_MODE_TURNED_ON);
        else if (menuBarCanvasGroup.TakesTouches)
            foreach (var group in BarsAndButtons) group.Alpha = GetMenuAndStatsBarAlpha();
    }

    public void ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction action)
    {
        // This must come before the alphas are compared below, or a group caught in the middle of
        // a fade would be judged by a passing value.
        FinishBarsFade();
        var isWindowOpen = WindowManager.AreAnyWindowsOpen();
        var isEndGame = WindowManager.IsWindowOpen(WindowType.END_GAME);
        // A menu over another open window switches without a fade, and closing a menu or popup
        // leaves the bars hidden while the end window is open. The new game popup takes only the
        // lower bar and the badge on a tall screen, but everything on a wide one. Actions not
        // named here, such as GAME_STARTED, show all at once.
        var (show, animate, withStats) = action switch
        {
            InGameUiAction.END_GAME_STARTED => (false, true, true),
            InGameUiAction.MENU_OPEN => (false, !isWindowOpen, true),
            InGameUiAction.MENU_CLOSED => (!isEndGame, !isWindowOpen, true),
            InGameUiAction.NEW_GAME_POPUP_OPEN => (false, true, isLandscape),
            InGameUiAction.NEW_GAME_POPUP_CLOSED => (!isEndGame, true, isLandscape),
            InGameUiAction.END_GAME_DARK_MODE_TURNED_ON => (false, false, true),
            _ => (true, false, true),
        };
        CanvasGroup[] groups = withStats
            ? BarsAndButtons
            : [menuBarCanvasGroup, playModeBadgeCanvasGroup];
        // Touches change at once, even when the alpha fades, so a vanishing button can't be
        // tapped. The badge is left out, as it has nothing to tap.
        foreach (var group in groups)
            if (group != playModeBadgeCanvasGroup) group.TakesTouches = show;

        var alpha = GetMenuAndStatsBarAlpha();
        var target = show ? alpha : 0;
        // Groups already at the target are dropped, because a fade starts its groups at 0 or at
        // the full alpha and would make them blink.
        groups = Array.FindAll(groups, group => group.Alpha != target);
        if (groups.Length == 0) return;
        if (!animate)
        {
            foreach (var group in groups) group.Alpha = target;
            return;
        }
        fadingBars = (groups, target);
        barsFade = Run(CalyraCommon.FadeCanvasGroup(groups, show ? FadeInSeconds : FadeOutSeconds, show ? 0 : alpha, target));
    }

    /// <summary>The next fade may be about fewer bars: none of them stays half seen.</summary>
    private void FinishBarsFade()
    {
        // Null and a fade that has ended both leave here. Setting the old target after a finished
        // fade would undo alphas changed since, for example by SetDarkModeElements.
        if (barsFade is not { HasEnded: false }) return;
        barsFade.Stop();
        foreach (var group in fadingBars.Groups) group.Alpha = fadingBars.Target;
    }

    /// <summary>
    /// This switches nodes off and leaves the alphas alone, so a fade can't bring them back;
    /// ShowCountersOfGame and ShowJourneyLevelObjectiveOnStatsBar set IsActive again.
    /// </summary>
    public void HideStatsAndMenuBarBeforeEndGameAnimation() => statsBarGO.IsActive = journeyBar.Node.IsActive = false;

    public void ShowThemesButton() => (themesButtonCanvasGroup.Alpha, themesButtonCanvasGroup.TakesTouches) = (1, true);

    public void DisappearThemesButton()
    {
        // Touches go first, so the button can't be tapped while it fades. The fade starts from the
        // present alpha, which avoids a jump in dark mode, where it may be 0.86.
        themesButtonCanvasGroup.TakesTouches = false;
        Run(CalyraCommon.FadeCanvasGroup(themesButtonCanvasGroup, 0.3f, themesButtonCanvasGroup.Alpha, 0));
    }

    // The badge of the play mode

    private void BuildPlayModeBadge()
    {
        playModeBadgeRT = new Node("PlayMode", Node) { Anchor = Side.Bottom, Pivot = Side.Top, SizeDelta = new(300, 58) };
        playModeBadgeRT.AddPlate(PlateStyle.Badge).Touchable = false;
        playModeBadgeCanvasGroup = playModeBadgeRT.Add<CanvasGroup>();
        playModeBadgeRT.Add<HorizontalGroup>(row =>
            (row.Padding, row.Spacing, row.SizesChildren, row.Alignment) = (new Padding(22, 0, 26, 0), 10, true, Side.Middle));
        // The width follows the content, so the 300 above is only a start. The text therefore
        // neither shrinks nor wraps.
        playModeBadgeRT.Add<ContentFitter>(fit => fit.Horizontal = true);
        playModeBadgeImage = playModeBadgeRT.AddIcon("journey", 40, Look.AccentInk);
        playModeBadgeImage.Node.Wants(40, 40);
        playModeBadgeText = playModeBadgeRT.AddText(Look.MenuBar, Look.AccentInk, () => "", shrinks: false).Get<Wording>()!;
        playModeBadgeText.Field.Wrap = false;
    }

    public void SetPlayModeBadge()
    {
        // An empty pair means no badge: on a wide screen, without a current game and in the other
        // play modes the icon is null and the node is switched off.
        var (icon, text) = isLandscape ? default : CurrentGame?.PlayMode switch
        {
            PlayMode.DAILY_CHALLENGE => ("calendar", Localization.DailyChallenge),
            PlayMode.ZIVODAZ_URA => ("ladder", Localization.ZivodazUra),
            PlayMode.JOURNEY => ("journey", Localization.Journey),
            _ => default((string, string)),
        };
        playModeBadgeRT.IsActive = icon is not null;
        if (icon is not null)
        {
            playModeBadgeImage.Picture = Icons.Get(icon);
            playModeBadgeText.Say(() => text);
        }
        SetPlayModeBadgePosition();
    }

    private void SetPlayModeBadgePosition()
    {
        // The pivot is the upper edge, so Y is the badge's top. It is counted from the bar's
        // position and thus rises with the bar over a banner: an offset of 100 gives 350 in
        // portrait.
        playModeBadgeRT.AnchoredPosition = playModeBadgeRT.AnchoredPosition with { Y = menuBarRT.AnchoredPosition.Y + (IsPortrait ? 250 : 220) };
        PlaceNotices();
    }
}
