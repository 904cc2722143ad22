/*
 * Builds the page of settings and keeps its rows equal to the stored options.
 * CreateAllOptionsLines adds the groups from top to bottom, depending on the edition, and collects
 * the rows that show a value. A press goes to the options manager or opens a window; the event for
 * changed options then refreshes all collected rows. Initialize prepares the page for each
 * opening, and CloseSelf reports a changed dark mode.
 */
using Calyra.Engine;
using static Calyra.Solitaire.OptionType;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Solitaire;

/// <summary>
/// The player's settings. A switch only asks for its change: what is shown is always what is stored.
/// </summary>
public sealed class OptionsUIManager : AbstractUiWindow
{
    /// <summary>
    /// Only rows that show a stored value are here; plain links are not, as they have nothing to
    /// refresh.
    /// </summary>
    private readonly List<OptionsLineUIConnector> lines = [];

    private Page page = null!;
    /// <summary>
    /// The group that AddRow adds to. AddCategory replaces it, so the order of the calls decides
    /// where a row ends up.
    /// </summary>
    private Node rows = null!;
    /// <summary>
    /// The group under the Information heading, kept because rows may later point to another group.
    /// </summary>
    private Node information = null!;
    private Row privacy = null!;
    /// <summary>
    /// Null until the row exists, which also keeps Initialize from adding it twice.
    /// </summary>
    private Node? devTools;
    private Wording version = null!;
    private bool originalDarkMode;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static OptionsManager Options => Singletons.Instance.OptionsManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;

    protected override void Build()
    {
        page = Page.On(Node, () => Localization.Options, CloseSelf, PageColumns.OfGroups);
        CreateAllOptionsLines(Settings.Current.Edition);
    }

    /// <summary>
    /// Runs at each opening of a page that is already built, so whatever may have changed in
    /// between is read again: the version, the privacy row, the values and the developer data.
    /// </summary>
    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        page.Scroll.Position = 0;
        originalDarkMode = Options.DarkMode;
        version.Refresh();
        privacy.Node.IsActive = PrivacyPolicyUiManager.HasSomethingToSay;
        RefreshButtonsValues();
        if (devTools is not null || !Storage.IsSavedDevModeDataExists()) return;

        // Switched on while the list stands, they come last.
        rows = page.Left.AddRows();
        // The row lands in the new group and not under Information, which is how ChangeLanguage
        // recognises a late row by its parent.
        AddDevTools();
    }

    public override void ChangeLanguage()
    {
        base.ChangeLanguage();
        // Nothing to move when there is no such row or when it already stands under Information.
        if (devTools?.Parent is not { } place || place == information) return;
        // The row has to leave its own group before that group is destroyed, or it would go with
        // it.
        devTools.SetParent(information, keepPlaceOnScreen: false);
        devTools.MoveToBack();
        place.Destroy();
    }

    public override void CloseSelf()
    {
        // Compares with the mode at opening, so switching dark mode on and off again in one visit
        // reports nothing, and three presses report one change.
        if (Options.DarkMode != originalDarkMode)
        {
            if (Options.DarkMode) Singletons.Instance.AnalyticsManager.SendDarkModeTurnedOnEvent();
            else Singletons.Instance.AnalyticsManager.SendDarkModeTurnedOffEvent();
        }
        base.CloseSelf();
    }

    /// <summary>
    /// Refreshes all the rows and not just the changed one, since the event does not say which
    /// option it was.
    /// </summary>
    private void RefreshButtonsValues()
    {
        foreach (var line in lines) line.Refresh();
    }

    /// <summary>
    /// The event is static: a window that stayed subscribed would be kept alive by it and refreshed
    /// while not in use. OnDisabled must therefore remove exactly what is added here.
    /// </summary>
    protected override void OnEnabled() => OptionsManager.AnyOptionChangedEvent += RefreshButtonsValues;

    protected override void OnDisabled() => OptionsManager.AnyOptionChangedEvent -= RefreshButtonsValues;

    private void CreateAllOptionsLines(ApplicationType edition)
    {
        var isCollection = GameManager.IsCollection;
        // The collection holds all the families below. A single edition gets only the groups for
        // its own game.
        var hasKlondike = isCollection || edition == ApplicationType.ANDROID_SOLITAIRE;

        rows = page.Left.AddRows();
        // Stands in the first group, which has no heading.
        AddLink(text => text.NumberedGame, NUMBERED_GAME_FROM_OPTIONS);

        AddCategory(text => text.General);
        AddToggle(text => text.Sound, options => options.IsSoundOn, SoundPressed);
        AddOrientationLine();
        // The stored option means the opposite of the row's name, so the value is turned round:
        // with the status bar shown, Full Screen is off. The next two rows work the same way.
        AddToggle(text => text.FullScreen, SHOW_STATUS_BAR, options => !options.IsToShowStatusBar);
        AddToggle(text => text.LeftHanded, RIGHT_HANDED, options => !options.IsRightHanded);
        AddToggle(text => text.TapToMove, DISABLE_TAP, options => !options.DisableTap, text => text.TapToMoveDesc);

        AddCategory(text => text.Appearance);
        AddToggle(text => text.DarkMode, DARK_MODE, options => options.DarkMode);
        AddRow(text => text.Themes).Open(UiManager.DisplayThemes);
        // Only COMPACT_ON counts as on; any other mode shows the switch as off.
        AddToggle(text => text.CompactLandscapeMenu, COMPACT_LANDSCAPE_MENU,
            options => options.CompactLandscapeMenu == CompactMenuMode.COMPACT_ON, text => text.CompactLandscapeMenuDesc);
        AddToggle(text => text.FastHints, FAST_HINTS, options => options.IsFastHintsOn, text => text.FastHintsDesc);
        AddToggle(text => text.ShowDropZones, SHOW_DROP_ZONES, options => options.IsToShowDropZones, text => text.ShowDropZonesDesc);
        AddToggle(text => text.MarkDraggableCards, MARK_DRAGGABLE_CARDS, options => options.IsToMarkDraggableCards, text => text.MarkDraggableCardsDesc);
        AddToggle(text => text.Time, SHOW_TIME, options => options.IsToShowTime);
        AddToggle(text => text.Score, SHOW_SCORE, options => options.IsToShowScore);
        AddToggle(text => text.Moves, SHOW_MOVES, options => options.IsToShowMoves);
        if (hasKlondike)
        {
            // Added before the next category, so this row still belongs to Appearance and not to
            // the Vegas rules.
            AddStockSizeLine();
            AddCategory(text => text.VegasRules);
            // Has its own handler because switching it off opens a question first.
            AddToggle(text => text.VegasCumulativeScore, options => options.IsVegasCumulative, VegasCumulativeScorePressed);
            AddLink(text => text.ResetCumulativeScore, SHOULD_RESET_CUMULATIVE_SCORE);
        }

        if (isCollection || edition == ApplicationType.ANDROID_SPIDER)
        {
            AddGameCategory(SolitaireGroupType.SPIDER);
            AddToggle(text => text.TapToDifferentSuit, SPIDER_TAP_TO_DIFFERENT_SUITS,
                options => options.IsSpiderAutoMoveOnDifferentSuit, text => text.TapToDifferentSuitDesc);
            AddToggle(text => text.DontShowAutocomplete, DONT_SHOW_AUTOCOMPLETE_IN_SPIDER, options => options.DontShowAutocompleteInSpider);
        }
        if (isCollection || edition == ApplicationType.ANDROID_FREECELL)
        {
            AddGameCategory(SolitaireGroupType.FREECELL);
            AddToggle(text => text.TapCanSendToCell, FREECELL_TAP_SEND_TO_CELLS,
                options => options.IsFreecellOneClickToCells, text => text.TapCanSendToCellDesc);
            AddToggle(text => text.MoveFromFoundation, FREECELL_ALLOW_MOVE_FROM_FOUNDATION,
                options => options.IsFreecellAllowToMoveFromFoundation, text => text.MoveFromFoundationDesc);
            AddToggle(text => text.ShowEmptySpacesNotification, FREECELL_SHOW_SPACES_NOTIFICATION,
                options => options.IsFreecellShowNotEnoughEmptySpacesNotification, text => text.ShowEmptySpacesNotificationDesc);
        }
        if (isCollection)
        {
            AddGameCategory(SolitaireGroupType.FORTY_THIEVES);
            AddToggle(text => text.AutoMoveFromWasteToEmptyPileText(), FORTY_THIEVES_TAP_TO_EMPTY_PILE,
                options => options.IsAutoMoveFromWasteToEmptyPileInFortyThieves, text => text.AutoMoveFromWasteToEmptyPileDescText());
        }

        AddCategory(text => text.Advanced);
        AddLink(text => text.LanguageText, LANGUAGES, () => Localization.LanguageNativeText(Localization.Language));
        AddLink(text => text.ChangeName, CHANGE_PLAYER_NAME_FROM_OPTION);
        AddToggle(text => text.WarnBeforeLosingAWinningStreak, STREAK_WILL_BE_LOST_WARNING,
            options => options.ShowStreakWillBeLostWarning, text => text.WarnBeforeLosingAWinningStreakDesc);
        // Tests the edition alone, unlike the groups above: the row is missing only where the
        // edition is ANDROID_SPIDER.
        if (edition != ApplicationType.ANDROID_SPIDER)
            AddToggle(text => text.AutoplayObviousMoves, AUTOPLAY_OBVIOUS_MOVES,
                options => options.IsAutoplayObviousMovesOn, text => text.AutoPlayObviousMovesDesc);
        AddToggle(text => text.NonDraggableAnimation, CARD_SHAKE_EFFECT, options => options.IsNonDraggableAnimationOn);
        AddToggle(text => text.LandscapeLargeMargin, LANDSCAPE_LARGE_MARGIN, options => options.IsLandscapeLargeMargin, text => text.LandscapeLargeMarginDesc);

        AddCategory(text => text.Information);
        // Must stand right after AddCategory, while rows is the Information group.
        information = rows;
        if (Storage.IsSavedDevModeDataExists()) AddDevTools();
        if (ServerCommunication.HasServer) AddLink(text => text.DevMigMoveStatsBetweenDevices, DEVICE_MIGRATION);
        AddRow(text => text.ShareWithAFriend).Open(SharePressed);
        // Kept because Initialize shows or hides it at each opening.
        privacy = AddLink(text => text.PrivacyPolicy, PRIVACY_POLICY);
        if (ServerCommunication.HasSupportMail) AddLink(text => text.ReportAnAd, REPORT_AN_AD);
        AddLink(text => text.SendFeedback, FEEDBACK);
        AddVersionLine();
    }

    /// <summary>
    /// The name is a function of the localization and is asked again whenever the words are, so a
    /// change of language reaches headings and rows without building the page anew.
    /// </summary>
    private void AddCategory(Func<BaseLocalization, string> name) => rows = page.Left.AddRows(() => name(Localization));

    /// <summary>An edition for one family of games has nothing to tell them apart from.</summary>
    private void AddGameCategory(SolitaireGroupType family) =>
        AddCategory(text => GameManager.IsCollection ? text.ShortGameTypeText(family, false) : text.GameModes);

    private Row AddRow(Func<BaseLocalization, string> name, Func<BaseLocalization, string>? description = null) =>
        rows.AddRow(() => name(Localization), description is null ? null : () => description(Localization));

    /// <summary>
    /// The optional function gives the value shown on the row, such as the name of the present
    /// language.
    /// </summary>
    private Row AddLink(Func<BaseLocalization, string> name, WindowType window, Func<string>? shown = null) =>
        AddRow(name).Open(() => WindowManager.OpenWindow(window, shouldPlaySfx: true), shown);

    private void AddDevTools()
    {
        AddLink(_ => "Dev Tools", DEV_TOOLS);
        // The link just added is the last child of the group, so this has to follow AddLink
        // directly.
        devTools = rows.Children[^1];
    }

    /// <summary>
    /// Closes the page before sharing, which also sends a pending report of dark mode.
    /// </summary>
    private void SharePressed()
    {
        CloseSelf();
        Singletons.Instance.ShareManager.ShareApp();
    }

    /// <summary>
    /// For options that need no more than a change on a press. Rows with a question or a counter
    /// use the other overload and bring their own action.
    /// </summary>
    private void AddToggle(Func<BaseLocalization, string> name, OptionType option, Func<OptionsManager, bool> stored,
        Func<BaseLocalization, string>? description = null) => AddToggle(name, stored, () => Options.ChangeOption(option), description);

    private void AddToggle(Func<BaseLocalization, string> name, Func<OptionsManager, bool> stored, Action pressed,
        Func<BaseLocalization, string>? description = null) =>
        lines.Add(OptionsLineUIConnector.AddToggle(AddRow(name, description), stored, pressed));

    /// <summary>
    /// The two locks are shown by icons alone, so their words are empty; the automatic choice has
    /// words and no icon.
    /// </summary>
    private void AddOrientationLine() => lines.Add(OptionsLineUIConnector.AddChoice(AddRow(text => text.Orientation),
        options => options.OrientationMode, Options.SetOrientationLockOption,
        [
            (OrientationMode.PORTRAIT_LOCK, () => "", "screen-upright"),
            (OrientationMode.LANDSCAPE_LOCK, () => "", "screen-lying"),
            (OrientationMode.AUTO_ROTATE, () => Localization.Auto, null),
        ]));

    private void AddStockSizeLine() => lines.Add(OptionsLineUIConnector.AddChoice(
        AddRow(text => text.ShowStockAndWasteSize, text => text.ShowTheStockAndTheWasteSizeDesc),
        options => options.AmountOfCardsInStockMode, Options.SetAmountOfCardsInStockMode,
        [
            (AmountOfCardsInStockMode.ON, () => Localization.On, null),
            (AmountOfCardsInStockMode.OFF, () => Localization.Off, null),
            (AmountOfCardsInStockMode.AUTO, () => Localization.Auto, null),
        ]));

    /// <summary>
    /// Counts each press, whether it turns the sound on or off, before the change is asked for.
    /// </summary>
    private static void SoundPressed()
    {
        GameManager.GameManagerSnapshotData.SoundOptionChangedTimes++;
        Options.ChangeOption(SOUND_ON);
    }

    /// <summary>Switched off, the score that was added up is lost: the question's Yes does it.</summary>
    private static void VegasCumulativeScorePressed()
    {
        // While the question is open the option is still on, and so is the switch. Switching on
        // loses nothing and happens at once.
        if (Options.IsVegasCumulative) WindowManager.OpenWindow(TURNING_OFF_CUMULATIVE_SCORE_WILL_RESET_CURRENT_SCORE, shouldPlaySfx: true);
        else Options.ChangeOption(VEGAS_CUMULATIVE_SCORE);
    }

    private void AddVersionLine()
    {
        var line = page.Left.AddParagraph(Look.Note, Look.Ink2, DescribeVersion, TextAlignment.Center);
        // Kept so that Initialize can refresh it, as the text depends on whether there is game
        // data at that time.
        version = line.Node.Get<Wording>()!;
        version.IsNumber = true;
    }

    /// <summary>
    /// Without game data only the version is shown, with a "v" before it; otherwise the build
    /// identifier and the line about the options.
    /// </summary>
    private static string DescribeVersion() =>
        GameManager.CurrentGameData is null ? "v" + GameManager.Version : $"{GameManager.BuildIdentifier} {GameManager.GetOptionsVersionLine()}";
}
