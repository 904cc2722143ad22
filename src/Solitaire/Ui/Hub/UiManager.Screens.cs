/*
 * Opens the windows that the player or the program asks for and tells the in-game screen when its
 * bars have to change. Requests usually end hints and notices first and give way to a drag in
 * process. What a window shows is put into GameCanvasUiData or StatisticsUiData before Open is
 * called, so the order within each method matters. Opened and closed calls for the menus come in
 * pairs, which bring the bars out of the way and back.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Requests for screens.
public sealed partial class UiManager
{
    /// <summary>
    /// DisplayInGameMenu returns early while this is set. PrepareForAdPresentation sets it and does
    /// not clear it, so a later IgnoreClicksOnInGameMenu(false) has to let the clicks through
    /// again.
    /// </summary>
    private bool shouldIgnoreClicksOnTopMenuButtons;

    public void IgnoreClicksOnInGameMenu(bool shouldIgnore) => shouldIgnoreClicksOnTopMenuButtons = shouldIgnore;

    /// <summary>
    /// A replacement in progress counts as covered too, even if no window is open at that moment.
    /// </summary>
    public bool IsBoardCovered => Windows.AreAnyWindowsOpen() || Windows.ManualWindowsReplacementInProgress;

    /// <summary>Nothing opens until the next game is on the table, or the reward is decided.</summary>
    public void PrepareForAdPresentation() => shouldIgnoreClicksOnTopMenuButtons = true;

    private static void Open(WindowType window, bool sound = true) => Windows.OpenWindow(window, sound);

    public void OptionsClicked()
    {
        TerminateHintsAndNotifications();
        if (!IsDragInProcess) DisplayOptions();
    }

    public void DisplayOptions() => Open(WindowType.OPTIONS);

    public void DisplayMoreGames()
    {
        if (game is null) return;
        TerminateHintsAndNotifications();
        if (!IsDragInProcess) Open(WindowType.MORE_GAMES);
    }

    public void DisplayNewGameMenu(NewGameOpenSource newGameOpenSource)
    {
        GameCanvasUiData.NewGameOpenSource = newGameOpenSource;
        if (IsDragInProcess) return;
        TerminateHintsAndNotifications();
        // The journey map is prepared before the window opens, and the bars change after it.
        JourneyMapUiManager.Prepare();
        Open(WindowType.NEW_GAME);
        NewGameMenuOpened();
    }

    public void NewGameMenuOpened() => InGameScreen.ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.NEW_GAME_POPUP_OPEN);

    public void NewGameMenuClosed() => InGameScreen.ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.NEW_GAME_POPUP_CLOSED);

    public void DisplayInGameMenu()
    {
        if (IsDragInProcess || shouldIgnoreClicksOnTopMenuButtons) return;
        TerminateHintsAndNotifications();
        GameCanvasUiData.IsMenuShown = true;
        // True just for the calls up to InGameMenuOpened, then reset, so that the menu doesn't
        // animate when it is opened in another way. Whatever needs the flag has to read it during
        // these calls.
        GameCanvasUiData.OpenInGameMenuWithAnimation = true;
        Open(WindowType.IN_GAME_MENU);
        InGameMenuOpened();
        GameCanvasUiData.OpenInGameMenuWithAnimation = false;
    }

    public void InGameMenuOpened() => InGameScreen.ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.MENU_OPEN);

    public void InGameMenuClosed()
    {
        // Undoes what DisplayInGameMenu set; without it the menu would still count as shown.
        GameCanvasUiData.IsMenuShown = false;
        InGameScreen.ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.MENU_CLOSED);
    }

    public void DisplayWelcomeScreen(int focusedCardId)
    {
        GameCanvasUiData.FocusedCardSetId = focusedCardId;
        Open(WindowType.WELCOME);
    }

    public void DisplayAchievementsFromMenu() => Open(WindowType.ACHIEVEMENTS);
    public void FreecellExplanationReadMoreClicked() => Open(WindowType.FREECELL_EXPLANATION, sound: false);

    /// <summary>The level's bar stays until the next game is dealt.</summary>
    public void ShowJourneyLevelExplanation()
    {
        if (Singletons.Instance.GameManager.JourneyActive) Open(WindowType.JOURNEY_OBJECTIVE_EXPLANATION, sound: false);
    }

    public void DisplayJourneyMap()
    {
        TerminateHintsAndNotifications();
        if (game is not null) Singletons.Instance.JourneysManager.DisplayJourney(game.SolitaireType);
    }

    /// <summary>
    /// Touches no achievement data: the window is replaced by one of its own type.
    /// </summary>
    public void ResetAchievements() => Windows.ReplaceWindow(WindowType.ACHIEVEMENTS, WindowType.ACHIEVEMENTS, shouldPlaySfx: true);

    /// <summary>Of the statistics as they were opened last; before, those of the game on the table.</summary>
    public StatisticsUiData StatisticsUiData
    {
        // Made at the first read and then kept, so a later game of another type doesn't change it;
        // DisplayPlayerStatistics does. A first read before that needs a game on the table.
        get => field ??= new StatisticsUiData(PlayerPerformanceType.ALL_TIME_STATS, game!.SolitaireType, isFromEndGame: false, gameScore: 0, gameTime: 0, gameMoves: 0);
        private set;
    }

    public void DisplayPlayerStatistics(StatisticsUiData statisticsUiData)
    {
        StatisticsUiData = statisticsUiData;
        Open(WindowType.STATISTICS);
    }

    public void RefreshStatistics() => Windows.ReplaceWindow(WindowType.STATISTICS, WindowType.STATISTICS, shouldPlaySfx: true);

    /// <summary>
    /// Starts the routine below as an automatic display: it waits and opens without a sound.
    /// </summary>
    public void DisplayTutorial() => Run(DisplayTutorial(isAutoDisplayTutorial: true));

    /// <summary>The rules of the present game; by itself only when the cards had time to be seen.</summary>
    public IEnumerator<Wait?> DisplayTutorial(bool isAutoDisplayTutorial)
    {
        // One second for KLONDIKE_1_CARD, 0.4 for other games and also when there is no game,
        // since null equals no type. A tutorial the player asked for doesn't wait, but is counted.
        if (isAutoDisplayTutorial) yield return Wait.Seconds(game?.SolitaireType == SolitaireType.KLONDIKE_1_CARD ? 1 : 0.4f);
        else Singletons.Instance.GameManager.ScreenCounters.RecordHowToPlayOpened();
        Open(WindowType.TUTORIAL, sound: !isAutoDisplayTutorial);
    }

    /// <summary>Editions for a single family have no journeys.</summary>
    public bool ShouldShowJourneyComponents() =>
        Settings.Current.Edition is not (ApplicationType.ANDROID_SPIDER or ApplicationType.ANDROID_FREECELL);
}
