/*
 * Binds window types to a factory and to the rules by which WindowManager treats the window.
 * OpenWindow looks up the row in AllWindows, then makes a new window or switches on the one it
 * kept, as InstantiatedFromPrefab says. CloseWindow reads the same flag to choose between
 * destroying the node and only switching it off. ShouldStopGameTime makes OpenWindow pause a
 * running game, and GetTopWindowBackBehaviour hands out the BackBehaviour of the top entry. The
 * rows are fixed when the class is initialised, and no window is made until a row's Make is
 * called.
 */
using static Calyra.Solitaire.WindowBackBehaviour;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Solitaire;

/// <summary>What Back does while the window is on top.</summary>
public enum WindowBackBehaviour { QUIT_APP = 0, CLOSE_WINDOW = 1, WINDOW_SPECIFIC_BACK_BEHAVIOUR = 2 }

/// <summary>All windows: a line for each type, which makes the window in whatever shape the screen has.</summary>
public static class WindowRegistry
{
    // Escape takes a window that closes off the screen without asking it: OnClosing is called, CloseSelf isn't. A window
    // that decides gets BackClicked, which calls CloseSelf if it has no other answer.
    private const WindowBackBehaviour QuitsApp = QUIT_APP, Closes = CLOSE_WINDOW, Decides = WINDOW_SPECIFIC_BACK_BEHAVIOUR;

    // A lasting window is kept when it closes; a fresh one is made anew at every opening.
    private const bool Lasting = false, Fresh = true;

    /// <summary>
    /// A type may have only one row, since a second one makes ToDictionary throw and leaves the
    /// class unusable. The order of the rows has no effect. Types may share a class, as the
    /// MessagePopupUiManager rows do, and the window learns from Initialize which type it stands
    /// for. Make must return a new object at each call: a lasting type is made once for portrait
    /// and once for landscape, a fresh one at every opening. ShouldStopGameTime is true unless a
    /// row says otherwise, so ONBOARDING, SOLVER_LOADING and SOLVER_PLAYER let the game run on.
    /// </summary>
    private static readonly WindowUiData[] Rows =
    [
        new(IN_GAME,                                                Lasting, () => new GameCanvasUIManager(), QuitsApp),
        new(MORE_GAMES,                                             Lasting, () => new MoreGamesUIManager(), Closes),
        new(OPTIONS,                                                Lasting, () => new OptionsUIManager(), Closes),
        new(DAILY_CHALLENGE,                                        Lasting, () => new DailyChallengeUIManager(), Closes),
        new(STATISTICS,                                             Lasting, () => new StatisticsUIManager(), Closes),
        new(LEADERBOARD,                                            Lasting, () => new LeaderboardUIManager(), Closes),
        new(NEW_GAME,                                               Lasting, () => new NewGameUIManager(), Decides),
        new(END_GAME,                                               Lasting, () => new EndGameUIManager(), QuitsApp),
        new(KIV_STORIES_END_GAME,                                   Lasting, () => new KivStoriesEndGameUiManager(), Decides),
        new(LANGUAGES,                                              Fresh,   () => new LanguageUIManager(), Closes),
        new(NUMBERED_GAME_FROM_OPTIONS,                             Fresh,   () => new NumberedGameIdUiManager(), Closes),
        new(NUMBERED_GAME_FROM_END_GAME,                            Fresh,   () => new NumberedGameIdUiManager(), Closes),
        new(INVALID_NUMBERED_GAME,                                  Fresh,   () => new MessagePopupUiManager(), Closes),
        new(TUTORIAL,                                               Fresh,   () => new TutorialUIManager(), Closes),
        new(ACHIEVEMENTS,                                           Fresh,   () => new AchievementsUIManager(), Closes),
        new(RESET_ACHIEVEMENTS,                                     Fresh,   () => new QuestionPopupUiManager(), Closes),
        new(STATISTICS_OPTIONS,                                     Fresh,   () => new StatisticsOptionsPopupUiManager(), Closes),
        new(RESET_STATS_FOR_GAME,                                   Fresh,   () => new QuestionPopupUiManager(), Closes),
        new(RESET_STATS_FOR_ALL_GAMES,                              Fresh,   () => new QuestionPopupUiManager(), Closes),
        new(RATE_US,                                                Fresh,   () => new RateUsUiManager(), Decides),
        new(GENERAL_INTERNAL_ERROR,                                 Fresh,   () => new MessagePopupUiManager(), Closes),
        new(GENERAL_NO_INTERNET,                                    Fresh,   () => new MessagePopupUiManager(), Closes),
        new(SHOULD_OPEN_CLASSIC_CHALLENGES_INSTEAD_VEGAS,           Fresh,   () => new QuestionPopupUiManager(), Closes),
        new(SHOULD_OPEN_CLASSIC_ZIVODAZ_URA_INSTEAD_VEGAS,          Fresh,   () => new QuestionPopupUiManager(), Closes),
        new(THEMES,                                                 Fresh,   () => new ThemesUiManager(), Closes),
        new(FEEDBACK,                                               Fresh,   () => new FeedbackUiManager(), Closes),
        new(DEVICE_MIGRATION,                                       Fresh,   () => new DeviceMigrationUiManager(), Closes),
        new(REPORT_AN_AD,                                           Fresh,   () => new ReportAnAdUiManager(), Closes),
        new(CHOOSE_SERBIAN_OR_CROATIAN,                             Fresh,   () => new ChooseLanguagePopupUIManager(), Closes),
        new(CHANGE_PLAYER_NAME_FROM_OPTION,                         Fresh,   () => new ChangeNameUiManager(), Closes),
        new(CHANGE_PLAYER_NAME_AFTER_END_GAME,                      Fresh,   () => new ChangeNameUiManager(), Decides),
        new(PRIVACY_POLICY,                                         Fresh,   () => new PrivacyPolicyUiManager(), Closes),
        new(ONBOARDING,                                             Fresh,   () => new OnboardingUiManager(), Decides, ShouldStopGameTime: false),
        new(STREAK_WILL_BE_LOST_POPUP,                              Fresh,   () => new StreakWillBeLostPopupUiManager(), Closes),
        new(UPDATE_STREAK,                                          Fresh,   () => new UpdateStreakUiManager(), Closes),
        new(DEV_TOOLS,                                              Fresh,   () => new DevToolsUiManager(), Closes),
        new(SHOULD_RESET_CUMULATIVE_SCORE,                          Fresh,   () => new QuestionPopupUiManager(), Closes),
        new(TURNING_OFF_CUMULATIVE_SCORE_WILL_RESET_CURRENT_SCORE,  Fresh,   () => new QuestionPopupUiManager(), Closes),
        new(THIRD_CHALLENGE_LOCKED_POPUP,                           Fresh,   () => new MessagePopupUiManager(), Closes),
        new(ZIVODAZ_URA,                                            Fresh,   () => new ZivodazUraUIManager(), Closes),
        new(ZIVODAZ_URA_NOT_AVIABLE_FOR_THIS_GAME,                  Fresh,   () => new MessagePopupUiManager(), Closes),
        new(IN_GAME_MENU,                                           Fresh,   () => new MenuUiManager(), Decides),
        new(NO_GAME_TO_LOAD,                                        Fresh,   () => new MessagePopupUiManager(), Closes),
        new(CANT_SAVE_DAILY_CHALLENGE_GAME,                         Fresh,   () => new MessagePopupUiManager(), Closes),
        new(LOAD_GAME_CONFIRMATION,                                 Fresh,   () => new LoadGamePopupUiManager(), Closes),
        new(ZIVODAZ_URA_HELP,                                       Fresh,   () => new ZivodazUraHelpUIManager(), Decides),
        new(ZIVODAZ_URA_LOCKED_LEVEL_EXPLANATION,                   Fresh,   () => new MessagePopupUiManager(), Closes),
        new(MOST_VEGAS_GAMES_UNSOLVABLE,                            Fresh,   () => new VegasWinRatePopupUiManager(), Closes),
        new(SHOULD_QUIT_APP,                                        Fresh,   () => new QuestionPopupUiManager(), Closes),
        new(CANT_SAVE_DURING_THIS_GAME,                             Fresh,   () => new MessagePopupUiManager(), Closes),
        new(FREECELL_EXPLANATION,                                   Fresh,   () => new FreecellExplanationUIManager(), Closes),
        new(JOURNEY_MAP,                                            Fresh,   () => new JourneyMapUiManager(), Decides),
        new(JOURNEY_LEVEL_LOSS,                                     Fresh,   () => new JourneysLevelLossUiManager(), Decides),
        new(NEXT_JOURNEY_AVAILABLE_IN,                              Fresh,   () => new NextJourneyAvailableInUiManager(), Closes),
        new(MORE_JOURNEYS_SOON,                                     Fresh,   () => new MoreJourneysSoonUiManager(), Closes),
        new(JOURNEY_OBJECTIVE_EXPLANATION,                          Fresh,   () => new JourneyObjectiveExplanationUiManager(), Decides),
        new(PREVIOUS_JOURNEY_IS_OVER,                               Fresh,   () => new PreviousJourneyIsOverUiManager(), Decides),
        new(THEMES_REWARD_UNLOCKED_FROM_END_GAME,                   Fresh,   () => new EndGameThemesLevelUnlockedPopupUiManager(), Decides),
        new(THEMES_REWARD_AD_NO_INTERNET_END_GAME,                  Fresh,   () => new ThemesRewardErrorUiManager(), Closes),
        new(THEMES_REWARD_AD_NO_INTERNET_THEMES,                    Fresh,   () => new ThemesRewardErrorUiManager(), Closes),
        new(THEMES_REWARD_AD_WATCH_TILL_END,                        Fresh,   () => new ThemesRewardErrorUiManager(), Closes),
        new(THEMES_REWARD_AD_LOADING,                               Fresh,   () => new ThemesRewardErrorUiManager(), Decides),
        new(THEMES_REWARD_CAN_BE_CLAIMED_IN_THEMES,                 Fresh,   () => new ThemesRewardErrorUiManager(), Closes),
        new(COLLECTIBLES,                                           Fresh,   () => new CollectiblesUiManager(), Closes),
        new(SHOULD_OPEN_KLONDIKE_JOURNEY,                           Fresh,   () => new QuestionPopupUiManager(), Closes),
        new(CANT_SAVE_DURING_JOURNEY,                               Fresh,   () => new MessagePopupUiManager(), Closes),
        new(CANT_SAVE_FINISHED_GAME,                                Fresh,   () => new MessagePopupUiManager(), Closes),
        new(THEME_PREVIEW,                                          Fresh,   () => new ThemePreviewUiManager(), Closes),
        new(WHATS_NEW_126,                                          Fresh,   () => new WhatsNew126UiManager(), Closes),
        new(SOLVER_LOADING,                                         Fresh,   () => new SolverLoadingUiManager(), Decides, ShouldStopGameTime: false),
        new(SOLVER_PLAYER,                                          Fresh,   () => new SolverPlayerUiManager(), Decides, ShouldStopGameTime: false),
        new(SOLVER_AD_MANAGEMENT,                                   Fresh,   () => new SolverAdManagementUiManager(), Decides),
        new(WELCOME,                                                Fresh,   () => new WelcomeUiManager(), Decides),
    ];

    /// <summary>
    /// This has to stand below Rows: static fields are initialised in the order of the text, so
    /// above it Rows would still be null and ToDictionary would throw. A type without a row makes
    /// the indexer throw KeyNotFoundException, in OpenWindow before anything was paused or put on
    /// the stack. SetOpenGameCanvas takes the IN_GAME row from here too, but hands it straight to
    /// SwitchOn, so on that path neither its back behaviour nor its game-time flag is read. With
    /// the stack empty, GetTopWindowBackBehaviour answers QUIT_APP without looking here.
    /// </summary>
    public static readonly IReadOnlyDictionary<WindowType, WindowUiData> AllWindows = Rows.ToDictionary(row => row.WindowType);
}

/// <summary>How a window of one type is made, opened and closed.</summary>
public sealed record WindowUiData(
    WindowType WindowType,
    bool InstantiatedFromPrefab,
    Func<AbstractUiWindow> Make,
    WindowBackBehaviour BackBehaviour,
    bool ShouldStopGameTime = true);
