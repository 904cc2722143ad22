/*
 * Wraps a single Options object, which is loaded or made when the manager is built, and takes a
 * change through up to three steps: write the field, raise its event, save. On/off settings go
 * through the Switches table and Toggle, while the compact menu, dark mode, the theme ids and the
 * modes have methods of their own. These paths all end in SaveOptions, which writes the whole
 * record and raises AnyOptionChangedEvent. SaveLoadManager has to be in Singletons before the
 * manager is built, and GameManager before ChangeOption or the orientation and stock mode setters
 * are called.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The one way to read and change the player's settings. Every change is announced and saved at once; listeners of the
/// static events take themselves off when they are disabled.
/// </summary>
public sealed class OptionsManager
{
    /// <summary>
    /// Returns the field itself and not its value, so that one delegate per option is enough for
    /// both reading and writing. The target has to be a real field, since a property can't be
    /// returned by ref.
    /// </summary>
    private delegate ref bool Field(Options options);

    /// <summary>
    /// The options that are simply on or off, with the events of those that somebody has to follow at once. They exist once,
    /// their listeners once a thread.
    /// </summary>
    private static readonly Dictionary<OptionType, (Field Field, Action<bool>? Announce)> Switches = new()
    {
        [OptionType.SOUND_ON] = ((Options options) => ref options._isSoundOn, isOn => IsSoundOnChangedEvent?.Invoke(isOn)),
        [OptionType.SHOW_STATUS_BAR] = ((Options options) => ref options._isToShowStatusBar, isOn => DisplayStatusBarChangedEvent?.Invoke(isOn)),
        [OptionType.RIGHT_HANDED] = ((Options options) => ref options._isRightHanded, isOn => IsRightHandedChangedEvent?.Invoke(isOn)),
        [OptionType.SHOW_TIME] = ((Options options) => ref options._isToShowTime, isOn => DisplayTimeChangedEvent?.Invoke(isOn)),
        [OptionType.SHOW_SCORE] = ((Options options) => ref options._isToShowScore, isOn => DisplayScoreChangedEvent?.Invoke(isOn)),
        [OptionType.SHOW_MOVES] = ((Options options) => ref options._isToShowMoves, isOn => DisplayMovesChangedEvent?.Invoke(isOn)),
        [OptionType.SHOW_DROP_ZONES] = ((Options options) => ref options._isToShowDropZones, null),
        [OptionType.DISABLE_TAP] = ((Options options) => ref options._disableTap, null),
        [OptionType.MARK_DRAGGABLE_CARDS] =
            ((Options options) => ref options._isToHighlightDraggableCards, isOn => MarkDraggableCardsChangedEvent?.Invoke(isOn)),
        [OptionType.VEGAS_CUMULATIVE_SCORE] = ((Options options) => ref options._isVegasCumulative, null),
        [OptionType.SPIDER_TAP_TO_DIFFERENT_SUITS] = ((Options options) => ref options._isSpiderAutoMoveOnDifferentSuit, null),
        [OptionType.DONT_SHOW_AUTOCOMPLETE_IN_SPIDER] =
            ((Options options) => ref options._dontShowAutocompleteInSpider, isOn => DontShowAutocompleteInSpiderChangedEvent?.Invoke(isOn)),
        [OptionType.FREECELL_TAP_SEND_TO_CELLS] = ((Options options) => ref options._isFreecellOneClickToCells, null),
        [OptionType.FREECELL_ALLOW_MOVE_FROM_FOUNDATION] = ((Options options) => ref options._isFreecellAllowToMoveFromFoundation, null),
        [OptionType.FREECELL_SHOW_SPACES_NOTIFICATION] = ((Options options) => ref options._isFreecellShowNotEnoughEmptySpacesNotification, null),
        [OptionType.FORTY_THIEVES_TAP_TO_EMPTY_PILE] = ((Options options) => ref options._isAutoMoveFromWasteToEmptyPileInFortyThieves, null),
        [OptionType.CARD_SHAKE_EFFECT] = ((Options options) => ref options._isNonDraggableAnimationOn, null),
        [OptionType.AUTOPLAY_OBVIOUS_MOVES] = ((Options options) => ref options._autoplayObviousMoves, null),
        [OptionType.FAST_HINTS] = ((Options options) => ref options._isFastHints, null),
        [OptionType.LANDSCAPE_LARGE_MARGIN] =
            ((Options options) => ref options._landscapeLargeMargin, isOn => IsLandscapeLargeMarginChangedEvent?.Invoke(isOn)),
        [OptionType.STREAK_WILL_BE_LOST_WARNING] =
            ((Options options) => ref options._streakWillBeLostWarning, isOn => StreakWillBeLostWarningChangedEvent?.Invoke(isOn)),
        [OptionType.DEAL_ONLY_SOLVABLE_GAMES] = ((Options options) => ref options._onlySolvableGames, null),
    };

    /// <summary>
    /// The reference stays the same for the life of the manager and only the content changes. The
    /// getters read this object and SaveOptions hands over this same object.
    /// </summary>
    private readonly Options options;
    /// <summary>
    /// Field initializers run before the constructor body, so this is already set when LoadOptions
    /// is called there.
    /// </summary>
    private readonly SaveLoadManager saveLoadManager = Singletons.Instance.SaveLoadManager;

    public OptionsManager()
    {
        // At this point options is still null. Code reached from LoadOptions must therefore not
        // read a setting through the singleton.
        Singletons.Instance.OptionsManager = this;
        // LoadOptions gives null when there is no record to use. First-run values are not saved
        // here; they reach storage with the first call of SaveOptions.
        options = saveLoadManager.LoadOptions() ?? Options.ForFirstRun();

        // Records from before there was a dark mode.
        if (options._backgroundIdBeforeDarkMode == -1) options._backgroundIdBeforeDarkMode = options._backgroundId;
        // Each id is tested by itself, so a record that has only some of them keeps those. With -1
        // here and a current card front of 5, the remembered card front becomes 5.
        if (options._cardFrontIdBeforeDarkMode == -1) options._cardFrontIdBeforeDarkMode = options._cardFrontId;
        if (options._cardBackIdBeforeDarkMode == -1) options._cardBackIdBeforeDarkMode = options._cardBackId;
    }

    /// <summary>
    /// ThreadStatic applies to the delegate behind each event, so every thread has its own list of
    /// listeners. A listener hears only of changes made on the thread on which it subscribed, and
    /// on a thread without listeners the delegate is null, hence the ?. at each call.
    /// </summary>
    [field: ThreadStatic] public static event Action<int>? BackgroundChangedEvent;
    [field: ThreadStatic] public static event Action<int>? CardFrontChangedEvent;
    [field: ThreadStatic] public static event Action<int>? CardBackChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? IsSoundOnChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? DisplayStatusBarChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? IsRightHandedChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? DisplayTimeChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? DisplayScoreChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? DisplayMovesChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? MarkDraggableCardsChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? DontShowAutocompleteInSpiderChangedEvent;
    /// <summary>
    /// Carries the mode as it was chosen. The OrientationMode property may give AUTO_ROTATE at the
    /// same moment, so a listener that needs the mode in force should read the property.
    /// </summary>
    [field: ThreadStatic] public static event Action<OrientationMode>? OrientationModeChangedEvent;
    [field: ThreadStatic] public static event Action<AmountOfCardsInStockMode>? AmountOfCardsInStockModeChangedEvent;
    /// <summary>
    /// Passes the mode and not a bool, in spite of its name. It is raised by the toggle but not by
    /// ChangeCompactLandscapeMenuFromDefault.
    /// </summary>
    [field: ThreadStatic] public static event Action<CompactMenuMode>? IsCompactLandscapeMenuChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? IsLandscapeLargeMarginChangedEvent;
    [field: ThreadStatic] public static event Action<bool>? StreakWillBeLostWarningChangedEvent;

    /// <summary>Everything themed redraws on this one; the three theme items change without events of their own.</summary>
    [field: ThreadStatic] public static event Action<bool>? DarkModeChangedEvent;

    /// <summary>After any change, also one that has no event of its own.</summary>
    [field: ThreadStatic] public static event Action? AnyOptionChangedEvent;

    /// <summary>
    /// The getters read the live record. Fields are written before their event is raised, so a
    /// listener finds the new value here, although the record may not have been saved yet.
    /// </summary>
    public int BackgroundId => options._backgroundId;
    public int CardFrontId => options._cardFrontId;
    public int CardBackId => options._cardBackId;
    public Language Language => options._language;
    public bool IsSoundOn => options._isSoundOn;
    public bool IsToShowStatusBar => options._isToShowStatusBar;
    public bool IsRightHanded => options._isRightHanded;
    public bool IsToShowTime => options._isToShowTime;
    public bool IsToShowScore => options._isToShowScore;
    public bool IsToShowMoves => options._isToShowMoves;
    public bool IsToShowDropZones => options._isToShowDropZones;
    public bool IsFastHintsOn => options._isFastHints;

    /// <summary>A shape that the display doesn't have waits until full screen ends.</summary>
    public OrientationMode OrientationMode =>
        IsToShowStatusBar || CalyraCommon.FitsDisplay(options._orientationMode) ? options._orientationMode : OrientationMode.AUTO_ROTATE;

    public AmountOfCardsInStockMode AmountOfCardsInStockMode => options._amountOfCardsInStockMode;
    public MusicTheme MusicTheme => options._musicTheme;
    public bool OnlySolvableGames => options._onlySolvableGames;
    public CompactMenuMode CompactLandscapeMenu => options._compactLandscapeMenu;
    public bool DisableTap => options._disableTap;
    public bool IsToMarkDraggableCards => options._isToHighlightDraggableCards;
    public bool IsVegasCumulative => options._isVegasCumulative;
    public bool IsSpiderAutoMoveOnDifferentSuit => options._isSpiderAutoMoveOnDifferentSuit;
    public bool IsFreecellOneClickToCells => options._isFreecellOneClickToCells;
    public bool IsFreecellAllowToMoveFromFoundation => options._isFreecellAllowToMoveFromFoundation;
    public bool IsFreecellShowNotEnoughEmptySpacesNotification => options._isFreecellShowNotEnoughEmptySpacesNotification;
    public bool IsAutoMoveFromWasteToEmptyPileInFortyThieves => options._isAutoMoveFromWasteToEmptyPileInFortyThieves;
    public bool IsNonDraggableAnimationOn => options._isNonDraggableAnimationOn;
    public bool IsAutoplayObviousMovesOn => options._autoplayObviousMoves;
    public bool IsLandscapeLargeMargin => options._landscapeLargeMargin;
    public bool ShowEndGameAnimation => options._showEndGameAnimation;
    public bool ShowStreakWillBeLostWarning => options._streakWillBeLostWarning;
    public bool DarkMode => options._darkMode;
    /// <summary>
    /// With dark mode off these three can lag behind the current ids. After the constructor they
    /// are rewritten only when ToggleDarkMode goes from light to dark.
    /// </summary>
    public int BackgroundIdBeforeDarkMode => options._backgroundIdBeforeDarkMode;
    public int CardFrontIdBeforeDarkMode => options._cardFrontIdBeforeDarkMode;
    public int CardBackIdBeforeDarkMode => options._cardBackIdBeforeDarkMode;
    public bool DontShowAutocompleteInSpider => options._dontShowAutocompleteInSpider;

    /// <summary>Turns an option over. One that can't be turned over is only reported.</summary>
    public void ChangeOption(OptionType optionAction)
    {
        var game = Singletons.Instance.GameManager;
        // Here OnlySolvableGames still has its old value. The calls to the game after the switch
        // below come when the new value is in place.
        if (optionAction == OptionType.DEAL_ONLY_SOLVABLE_GAMES) game.ScreenCounters.RecordSolvableToggled();

        // Null means that the option is neither in the table nor one of the two special cases, as
        // with BACKGROUND. No field changes then, but the rest of the method still runs, so the
        // record is saved and AnyOptionChangedEvent raised. The two special cases need more than a
        // flipped bool: one is an enum and the other takes the theme ids along.
        bool? isOn = optionAction switch
        {
            OptionType.COMPACT_LANDSCAPE_MENU => ToggleCompactLandscapeMenu(),
            OptionType.DARK_MODE => ToggleDarkMode(),
            _ => Switches.TryGetValue(optionAction, out var option) ? Toggle(option.Field, option.Announce) : null,
        };

        // Has to follow the toggle, so that IsVegasCumulative already answers with the new value.
        if (optionAction == OptionType.VEGAS_CUMULATIVE_SCORE) game.VegasScoringChanged();
        // Comparing the nullable with false lets only a real switching off through; true and null
        // both fail the test.
        if (optionAction == OptionType.SOUND_ON && isOn == false) game.ScreenCounters.RecordSoundTurnedOff();
        // The value is reported as text: "True" or "False" from bool.ToString, or "null" for an
        // option that wasn't turned over. Sound switched off is reported as SOUND_ON with "False".
        game.ScreenCounters.RecordOptionChanged(optionAction, isOn?.ToString() ?? "null");
        SaveOptions();
    }

    /// <summary>
    /// Stores the id as given, so the caller has to pass one that exists. An id chosen in dark mode
    /// lasts only until dark mode ends, when ToggleDarkMode puts the remembered ids back. Other
    /// option types change no field but still lead to a save, and unlike ChangeOption nothing is
    /// reported to ScreenCounters.
    /// </summary>
    public void ChangeVisualOption(OptionType optionAction, int optionValue)
    {
        switch (optionAction)
        {
            case OptionType.BACKGROUND:
                options._backgroundId = optionValue;
                BackgroundChangedEvent?.Invoke(optionValue);
                break;
            case OptionType.CARD_FRONT:
                options._cardFrontId = optionValue;
                CardFrontChangedEvent?.Invoke(optionValue);
                break;
            case OptionType.CARD_BACK:
                options._cardBackId = optionValue;
                CardBackChangedEvent?.Invoke(optionValue);
                break;
        }
        SaveOptions();
    }

    /// <summary>
    /// The choice is stored even when the display can't show it, and the OrientationMode property
    /// decides at each reading whether it applies. The event is raised also when the mode is the
    /// same as before.
    /// </summary>
    public void SetOrientationLockOption(OrientationMode newOrientationMode)
    {
        options._orientationMode = newOrientationMode;
        OrientationModeChangedEvent?.Invoke(newOrientationMode);
        Singletons.Instance.GameManager.ScreenCounters.RecordOptionChanged(OptionType.ORIENTATION_MODE, newOrientationMode.ToString());
        SaveOptions();
    }

    public void SetAmountOfCardsInStockMode(AmountOfCardsInStockMode newAmountOfCardsInStockMode)
    {
        options._amountOfCardsInStockMode = newAmountOfCardsInStockMode;
        AmountOfCardsInStockModeChangedEvent?.Invoke(newAmountOfCardsInStockMode);
        // The option type only labels the report here. It isn't in Switches, so passing it to
        // ChangeOption would leave the mode as it is.
        Singletons.Instance.GameManager.ScreenCounters.RecordOptionChanged(OptionType.DISPLAY_STOCK_SIZE_MODE, newAmountOfCardsInStockMode.ToString());
        SaveOptions();
    }

    /// <summary>
    /// Sets a given state, where ChangeOption with SHOW_STATUS_BAR turns the present one over; both
    /// raise the same event, but this one isn't reported to ScreenCounters. The OrientationMode
    /// property depends on this flag and can change its answer without OrientationModeChangedEvent,
    /// so whoever follows the orientation has to listen to both events.
    /// </summary>
    public void SetIsToShowStatusBar(bool shouldShowStatusBar)
    {
        options._isToShowStatusBar = shouldShowStatusBar;
        DisplayStatusBarChangedEvent?.Invoke(shouldShowStatusBar);
        SaveOptions();
    }

    // The program's own decisions: saved, but announced to nobody.

    public void ChangeLanguageOption(Language newLanguage) => SetQuietly(out options._language, newLanguage);
    public void ChangeCompactLandscapeMenuFromDefault(CompactMenuMode newCompactMenuMode) => SetQuietly(out options._compactLandscapeMenu, newCompactMenuMode);
    /// <summary>
    /// Each of these three calls saves for itself, so setting a whole theme writes the record three
    /// times and raises AnyOptionChangedEvent three times.
    /// </summary>
    public void SetBackgroundId(int id) => SetQuietly(out options._backgroundId, id);
    public void SetCardFrontId(int id) => SetQuietly(out options._cardFrontId, id);
    public void SetCardBackId(int id) => SetQuietly(out options._cardBackId, id);

    /// <summary>Theme items were numbered anew with version 1.26.</summary>
    public void UpgradeThemesToV126()
    {
        // Backgrounds 1 and 2 keep their place after the default and any other number falls back
        // to it: 2 becomes DEFAULT_BACKGROUND_ID + 2, and 7 becomes DEFAULT_BACKGROUND_ID. This
        // must run only once per record, because a second run would read the new ids by the old
        // numbering.
        options._backgroundId = Constants.DEFAULT_BACKGROUND_ID + (options._backgroundId is 1 or 2 ? options._backgroundId : 0);
        options._cardFrontId = Constants.DEFAULT_CARD_FRONT_ID;
        options._cardBackId = Constants.DEFAULT_CARD_BACK_ID;
        SaveOptions();
    }

    /// <summary>
    /// Saving comes first, so a listener of the event finds the change already handed to storage. A
    /// listener that changes an option itself comes back here, and has to stop once nothing is left
    /// to change or the calls never end.
    /// </summary>
    public void SaveOptions()
    {
        saveLoadManager.SaveOptions(options);
        AnyOptionChangedEvent?.Invoke();
    }

    /// <summary>
    /// The out parameter is the field of the record itself, so the assignment is complete before
    /// SaveOptions reads the record. The event of the single option is skipped, but
    /// AnyOptionChangedEvent still comes from SaveOptions.
    /// </summary>
    private void SetQuietly<T>(out T field, T value)
    {
        field = value;
        SaveOptions();
    }

    /// <summary>
    /// Flips the field, raises the event if the option has one, and returns the new state. Saving
    /// is left to ChangeOption, so listeners run before the record is written.
    /// </summary>
    private bool Toggle(Field field, Action<bool>? announce)
    {
        // The ref local is another name for the field in the record. Without both refs only a copy
        // would be flipped and the setting would stay as it was.
        ref var isOn = ref field(options);
        isOn = !isOn;
        announce?.Invoke(isOn);
        return isOn;
    }

    /// <summary>
    /// Only COMPACT_OFF leads to COMPACT_ON; whatever else is stored counts as on and goes to
    /// COMPACT_OFF. After the first toggle the setting is therefore one of these two.
    /// </summary>
    private bool ToggleCompactLandscapeMenu()
    {
        options._compactLandscapeMenu =
            options._compactLandscapeMenu == CompactMenuMode.COMPACT_OFF ? CompactMenuMode.COMPACT_ON : CompactMenuMode.COMPACT_OFF;
        IsCompactLandscapeMenuChangedEvent?.Invoke(options._compactLandscapeMenu);
        // Turned into a bool so that ChangeOption can report this option like the plain switches.
        return options._compactLandscapeMenu == CompactMenuMode.COMPACT_ON;
    }

    /// <summary>
    /// Dark mode brings its own theme items and gives the earlier ones back at its end. With
    /// background 4, turning it on remembers 4 and sets the dark default; turning it off sets 4
    /// again, whatever was chosen in between.
    /// </summary>
    private bool ToggleDarkMode()
    {
        // The flag still holds the old state here, so true means that dark mode is being left.
        if (options._darkMode)
        {
            options._backgroundId = options._backgroundIdBeforeDarkMode;
            options._cardFrontId = options._cardFrontIdBeforeDarkMode;
            options._cardBackId = options._cardBackIdBeforeDarkMode;
        }
        else
        {
            // The current ids have to be remembered before the lines below overwrite them, or the
            // player's own theme would be lost.
            options._backgroundIdBeforeDarkMode = options._backgroundId;
            options._cardFrontIdBeforeDarkMode = options._cardFrontId;
            options._cardBackIdBeforeDarkMode = options._cardBackId;
            options._backgroundId = Constants.DEFAULT_BACKGROUND_ID_DARK_MODE;
            options._cardFrontId = Constants.DEFAULT_CARD_FRONT_ID_DARK_MODE;
            options._cardBackId = Constants.DEFAULT_CARD_BACK_ID_DARK_MODE;
        }
        // The flag is flipped last because Toggle raises DarkModeChangedEvent at once, and its
        // listeners must find the new theme ids already in place.
        return Toggle((Options options) => ref options._darkMode, isOn => DarkModeChangedEvent?.Invoke(isOn));
    }
}
