/*
 * Turns requests from menus and the game into opened windows or timed notices. Windows go through
 * Open to the window manager, notices through ShowTimedNotice with a text in the current language.
 * Several requests open nothing while a card is being dragged, but they differ in what they still
 * do in that case, so the order of their lines matters.
 */
namespace Calyra.Solitaire;

public enum NewGameOpenSource { GAME, JOURNEY, DAILY_CHALLENGE }

/// <summary>
/// The numbers are given by hand, and 2 is not in use. A value without a case in ShowNotification,
/// such as NEW_VERSION_FEATURES, ends there in an empty text.
/// </summary>
public enum NotificationType
{
    NO_HINTS = 0, DEAL_FROM_STOCK = 1, MOVE_CARDS_TO_EMPTY_PILE = 3, MOVE_CARDS_TO_EMPTY_CELL = 4, GAME_STARTED = 5,
    DAILY_CHALLENGE_STARTED = 6, GAME_SAVED = 7, NEW_VERSION_FEATURES = 8, UNDO_NOT_POSSIBLE = 9, FLIP_A_CARD = 10, ZIVODAZ_URA_STARTED = 11,
}

// Requests for screens.
public sealed partial class UiManager
{
    private bool _shouldIgnoreClicksOnTopMenuButtons;

    /// <summary>
    /// Carries values between requests and windows: DisplayNewGameMenu leaves the source here, and
    /// WelcomeUiManager reads and writes the chosen card set.
    /// </summary>
    public GameCanvasUiData GameCanvasUiData { get; } = new();

    public void IgnoreClicksOnInGameMenu(bool shouldIgnore) => _shouldIgnoreClicksOnTopMenuButtons = shouldIgnore;

    private static void Open(WindowType window, bool sound = true) => Windows.OpenWindow(window, sound);

    public void OptionsClicked()
    {
        // Done before the drag is checked, so hints and notices end even when the window does not
        // open.
        TerminateHintsAndNotifications();
        if (!IsDragInProcess) Open(WindowType.OPTIONS);
    }

    public void DisplayNewGameMenu(NewGameOpenSource newGameOpenSource)
    {
        // Stored even when a drag then stops the request. Hints and notices, unlike in
        // OptionsClicked, are left alone in that case.
        GameCanvasUiData.NewGameOpenSource = newGameOpenSource;
        if (IsDragInProcess) return;
        TerminateHintsAndNotifications();
        Open(WindowType.NEW_GAME);
    }

    public void NewGameMenuClosed() { }

    /// <summary>Editions for one family have no journeys.</summary>
    public bool ShouldShowJourneyComponents() =>
        Settings.Current.Edition is not (ApplicationType.ANDROID_SPIDER or ApplicationType.ANDROID_FREECELL);

    public void DisplayMoreGames()
    {
        if (!IsDragInProcess) Open(WindowType.MORE_GAMES);
    }

    public void DisplayAchievementsFromMenu() => Open(WindowType.ACHIEVEMENTS);
    public void FreecellExplanationReadMoreClicked() => Open(WindowType.FREECELL_EXPLANATION, sound: false);
    public void ShowJourneyLevelExplanation() => Open(WindowType.JOURNEY_OBJECTIVE_EXPLANATION, sound: false);
    public void DisplayJourneyMap() => TerminateHintsAndNotifications();
    /// <summary>
    /// Themes takes the place of the options window instead of opening on top of it.
    /// </summary>
    public void DisplayThemes() => Windows.ReplaceWindow(WindowType.OPTIONS, WindowType.THEMES, shouldPlaySfx: true);

    public void ShowNumberedGameNotification(SolitaireType solitaireType, int numberedGameId) =>
        ShowTimedNotice(Localization.NumberedGameStarted(solitaireType, numberedGameId));

    /// <summary>
    /// The texts for a started game, a daily challenge and ZIVODAZ_URA_STARTED are made from the
    /// running game, so _game must be set before these three are requested. The others do without
    /// it.
    /// </summary>
    public void ShowNotification(NotificationType notificationType) => ShowTimedNotice(notificationType switch
    {
        NotificationType.NO_HINTS => Localization.NoHints,
        NotificationType.DEAL_FROM_STOCK => Localization.DealFromStockSingleCard,
        NotificationType.MOVE_CARDS_TO_EMPTY_PILE => Localization.MoveCardToEmptyPile,
        NotificationType.MOVE_CARDS_TO_EMPTY_CELL => Localization.MoveCardToEmptyCell,
        NotificationType.GAME_STARTED => Localization.LongGameNameText(_game!.SolitaireType, false),
        NotificationType.DAILY_CHALLENGE_STARTED => Localization.DailyChallengeStarted(_game!.SolitaireType, IsPortraitOrientation),
        NotificationType.GAME_SAVED => Localization.GameSaved,
        NotificationType.UNDO_NOT_POSSIBLE => Localization.UndoNotAviable,
        NotificationType.FLIP_A_CARD => Localization.FlipACard,
        NotificationType.ZIVODAZ_URA_STARTED => Localization.ZivodazUraGameStarted(_game!.SolitaireType, IsPortraitOrientation),
        _ => "",
    });
}
