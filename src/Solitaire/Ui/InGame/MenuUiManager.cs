/*
 * Builds the side menu of a paused game, moves it in and out, and closes it before a chosen row or
 * button does its work. Build makes the menu and the two canvas groups that the slide works on, so
 * it has to have run before SlideIn. Closing by hand hands the visible parts to a separate node,
 * which lets the window itself go at once while the parts still move. UiManager is told of the
 * opening in ContinueFrom and of the closing in CloseSelf.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The menu of a paused game. It slides in when its button opened it and stands there at once otherwise.</summary>
public sealed class MenuUiManager : AbstractUiWindow
{
    private const EasingKind menuSlideInEasing = EasingKind.ExpoOut;
    private const EasingKind menuSlideOutEasing = EasingKind.QuadIn;
    private const float menuSlideDuration = 0.3f;

    // The languages' sizes are made for this one.
    private const float UsualSaveLoadSize = 66;

    private SideMenu menu = null!;
    private CanvasGroup panelCanvasGroup = null!;
    private CanvasGroup dataAreaCanvasGroup = null!;
    /// <summary>
    /// Holds the slide inwards only. It stays null when the menu opened without one, hence the null
    /// check in CloseClicked.
    /// </summary>
    private Routine? slide;

    private static GameManager Manager => Singletons.Instance.GameManager;
    private static AllElementsForUIFromInspector Data => Singletons.Instance.InspectorData;

    protected override object ArrangedFor => SideMenu.IsHighOn(Node);

    protected override void Build()
    {
        menu = SideMenu.On(Node, () => Localization.GamePaused, DescribeGame, CloseClicked);
        // The scrim and the content fade through these groups, while the panel gets no group here
        // and only moves.
        panelCanvasGroup = menu.Scrim.Add<CanvasGroup>();
        dataAreaCanvasGroup = menu.Content.Add<CanvasGroup>();

        menu.AddRow("options", Look.TileOptions, () => Localization.Options, OptionsClicked);
        menu.AddRow("palette", Look.TileThemes, () => Localization.Themes, ThemesClicked);
        menu.AddRow("statistics", Look.TileStatistics, () => Localization.Statistics, StatisticsClicked);
        menu.AddRow("trophy", Look.TileTrophies, () => Localization.Achievements, AchievementsClicked);
        var collectibles = menu.AddRow("book", Look.TileStories, () => Localization.CollectiblesTextForInGameMenu(), CollectibleStoriesClicked);
        menu.AddRow("help", Look.TileHelp, () => Localization.HowToPlay, TutorialClicked);
        var save = menu.AddQuickButton("save", () => Localization.Save, SaveGameRequested);
        var load = menu.AddQuickButton("load", () => Localization.Load, LoadGameRequested);
        var quit = menu.AddQuickButton("exit", () => Localization.QuitApp, QuitAppClicked);

        // There the table's own button lies under the foot, upright under the head.
        if (!IsPortrait) menu.AddCloserAtLeft("menu", () => Localization.Close, CloseClicked);

        collectibles.VerticalAlignment = Localization.MenuCollectiblesButtonAlignment;
        collectibles.Node.OffsetMin += new Vector2(Localization.MenuCollectiblesButtonLeftOffset, 0);
        quit.CharacterSpacing = Localization.QuitAppCharacterSpacing;
        // The language's size is taken as a share of the usual one: 55 would give 55 / 66, five
        // sixths of the size that the label already has. The label's node must carry a Wording.
        foreach (var label in (ReadOnlySpan<Text>)[save, load])
            label.Node.Get<Wording>()!.SetSize(label.Size * Localization.MenuSaveLoadButtonsFontSize / UsualSaveLoadSize);
    }

    /// <summary>
    /// Gives an empty text when no game is there. Otherwise it joins the game's name and its timer
    /// at the moment of asking.
    /// </summary>
    private static string DescribeGame() => Singletons.Instance.Game is { } game
        ? Localization.Compose($"{Localization.LongGameNameText(game.SolitaireType, false)} · {game.InGameStats.Timer:T}")
        : "";

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        // The flag is only read here and not cleared, so whoever sets it also has to take it back.
        if (UiManager.GameCanvasUiData.OpenInGameMenuWithAnimation) SlideIn();
    }

    /// <summary>
    /// Reports the menu as opened without a slide.
    /// </summary>
    public override void ContinueFrom(AbstractUiWindow before) => UiManager.InGameMenuOpened();

    /// <summary>
    /// Slides whatever the flag in GameCanvasUiData says.
    /// </summary>
    public override void Rehearse(WindowType windowType) => SlideIn();

    private void SlideIn()
    {
        // Place and alphas must be set before SlideMenu is called, because it takes its starting
        // values from them. Set later, the menu would start from its resting place.
        menu.Panel.AnchoredPosition = menu.Outside;
        panelCanvasGroup.Alpha = dataAreaCanvasGroup.Alpha = 0;
        slide = Run(SlideMenu(slideIn: true));
    }

    /// <summary>
    /// Has no yield of its own, so its body runs when it is called and not at the first step of the
    /// routine. Start and end are fixed at that moment.
    /// </summary>
    public IEnumerator<Wait?> SlideMenu(bool slideIn)
    {
        var easing = slideIn ? menuSlideInEasing : menuSlideOutEasing;
        var (from, to) = (menu.Panel.AnchoredPosition, slideIn ? menu.Rest : menu.Outside);
        // Starting from the present values keeps a half-finished slide from jumping: a menu closed
        // at alpha 0.5 fades from 0.5 to 0. Only the place goes through the easing; the alphas
        // follow t directly.
        var (panelFrom, dataFrom, shown) = (panelCanvasGroup.Alpha, dataAreaCanvasGroup.Alpha, slideIn ? 1 : 0);
        return CalyraCommon.Animate(menuSlideDuration, t =>
        {
            menu.Panel.AnchoredPosition = from + (to - from) * Easing.Progress(easing, t);
            panelCanvasGroup.Alpha = float.Lerp(panelFrom, shown, t);
            dataAreaCanvasGroup.Alpha = float.Lerp(dataFrom, shown, t);
        });
    }

    public override void CloseSelf()
    {
        base.CloseSelf();
        // Stands here and not in CloseClicked, so that a close which comes straight to CloseSelf
        // is reported too.
        UiManager.InGameMenuClosed();
    }

    /// <summary>The table can be played while the menu still slides away.</summary>
    public void CloseClicked()
    {
        // Without this the slide inwards would go on writing the same place and alphas as the
        // slide outwards.
        slide?.Stop();
        // Lies beside the window under the same parent, so it isn't part of the window's node when
        // that closes. Its group takes no touches, which leaves the table playable.
        var leaving = new Node("Leaving", Node.Parent).Fill();
        leaving.AddSheet();
        leaving.Add<CanvasGroup>(group => group.TakesTouches = false);
        menu.Scrim.SetParent(leaving, keepPlaceOnScreen: false);
        menu.Panel.SetParent(leaving, keepPlaceOnScreen: false);
        // Runs on UiManager because this window is closed in the next line and the routine has to
        // outlast it.
        UiManager.Run(SlideAway(leaving));
        CloseSelf();
    }

    /// <summary>
    /// Still reads the menu and its groups after the window has closed, so closing mustn't clear
    /// these fields. Destroying the node removes the scrim and the panel with it.
    /// </summary>
    private IEnumerator<Wait?> SlideAway(Node leaving)
    {
        yield return UiManager.Run(SlideMenu(slideIn: false));
        leaving.Destroy();
    }

    public void SaveGameRequested() => CloseAndThen(Manager.UserRequestedToSaveGame);
    public void LoadGameRequested() => CloseAndThen(Manager.UserRequestedToLoadGame);
    public void TutorialClicked() => CloseAndThen(() => UiManager.Run(UiManager.DisplayTutorial(isAutoDisplayTutorial: false)));
    public void OptionsClicked() => CloseAndThen(Data.OptionsClicked);
    public void ThemesClicked() => CloseAndThen(UiManager.DisplayThemes);
    public void StatisticsClicked() => CloseAndThen(Manager.DisplayPlayerStatisticsFromMenu);
    public void AchievementsClicked() => CloseAndThen(Data.AchievementsClicked);
    public void QuitAppClicked() => CloseAndThen(() => WindowManager.OpenWindow(WindowType.SHOULD_QUIT_APP, shouldPlaySfx: false));

    /// <summary>
    /// The tab is chosen inside the callback, when the collectibles are about to open, and not at
    /// the moment of the click.
    /// </summary>
    public void CollectibleStoriesClicked() => CloseAndThen(() => UiManager.DisplayCollectibles(
        UiManager.ShouldShowJourneyComponents() ? CollectiblesTabToFocus.JOURNEY : CollectiblesTabToFocus.KIV_STORIES));
}
