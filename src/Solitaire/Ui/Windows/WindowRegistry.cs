using static Calyra.Solitaire.WindowBackBehaviour;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Solitaire;

/// <summary>What Back does while the window is on top.</summary>
public enum WindowBackBehaviour { QUIT_APP = 0, CLOSE_WINDOW = 1, WINDOW_SPECIFIC_BACK_BEHAVIOUR = 2 }

/// <summary>All windows, by type and shape of the screen.</summary>
public static class WindowRegistry
{
    private const WindowBackBehaviour QuitsApp = QUIT_APP, Closes = CLOSE_WINDOW, Decides = WINDOW_SPECIFIC_BACK_BEHAVIOUR;

    // A lasting window is kept when it closes; a fresh one is made anew at every opening.
    private const bool Lasting = false, Fresh = true;

    private static readonly Line[] Lines =
    [
        new(IN_GAME,                                                Lasting, "GameCanvas", QuitsApp),
        new(MORE_GAMES,                                             Lasting, "MoreGames", Closes),
        new(OPTIONS,                                                Lasting, "Options", Closes),
        new(DAILY_CHALLENGE,                                        Lasting, "DailyChallenge", Closes),
        new(STATISTICS,                                             Lasting, "Statistics", Closes),
        new(LEADERBOARD,                                            Lasting, "Leaderboard", Closes),
        new(NEW_GAME,                                               Lasting, "NewGame", Decides),
        new(END_GAME,                                               Lasting, "EndGame", QuitsApp),
        new(KIV_STORIES_END_GAME,                                   Lasting, "KivStoriesEndGame", Decides),
        new(LANGUAGES,                                              Fresh,   "Languages", Closes),
        new(NUMBERED_GAME_FROM_OPTIONS,                             Fresh,   "NumberedGamePopup", Closes),
        new(NUMBERED_GAME_FROM_END_GAME,                            Fresh,   "NumberedGamePopup", Closes),
        new(INVALID_NUMBERED_GAME,                                  Fresh,   "PopupMessage", Closes),
        new(TUTORIAL,                                               Fresh,   "Tutorial", Closes),
        new(ACHIEVEMENTS,                                           Fresh,   "Achievements", Closes),
        new(RESET_ACHIEVEMENTS,                                     Fresh,   "QuestionMessage", Closes),
        new(STATISTICS_OPTIONS,                                     Fresh,   "StatisticsOptions", Closes),
        new(RESET_STATS_FOR_GAME,                                   Fresh,   "QuestionMessage", Closes),
        new(RESET_STATS_FOR_ALL_GAMES,                              Fresh,   "QuestionMessage", Closes),
        new(RATE_US,                                                Fresh,   "RateUs", Decides),
        new(GENERAL_INTERNAL_ERROR,                                 Fresh,   "PopupMessage", Closes),
        new(GENERAL_NO_INTERNET,                                    Fresh,   "PopupMessage", Closes),
        new(SHOULD_OPEN_CLASSIC_CHALLENGES_INSTEAD_VEGAS,           Fresh,   "QuestionMessage", Closes),
        new(SHOULD_OPEN_CLASSIC_ZIVODAZ_URA_INSTEAD_VEGAS,          Fresh,   "QuestionMessage", Closes),
        new(THEMES,                                                 Fresh,   "Themes", Closes),
        new(FEEDBACK,                                               Fresh,   "Feedback", Closes),
        new(DEVICE_MIGRATION,                                       Fresh,   "DeviceMigration", Closes),
        new(REPORT_AN_AD,                                           Fresh,   "ReportAnAd", Closes),
        new(CHOOSE_SERBIAN_OR_CROATIAN,                             Fresh,   "ChooseLanguage", Closes),
        new(CHANGE_PLAYER_NAME_FROM_OPTION,                         Fresh,   "ChangePlayerName", Closes),
        new(CHANGE_PLAYER_NAME_AFTER_END_GAME,                      Fresh,   "ChangePlayerName", Decides),
        new(PRIVACY_POLICY,                                         Fresh,   "PrivacyPolicy", Closes),
        new(ONBOARDING,                                             Fresh,   "Onboarding", Decides, stopsTime: false),
        new(STREAK_WILL_BE_LOST_POPUP,                              Fresh,   "StreakWillBeLostMessage", Closes),
        new(UPDATE_STREAK,                                          Fresh,   "UpdateStreak", Closes),
        new(DEV_TOOLS,                                              Fresh,   "DevTools", Closes),
        new(SHOULD_RESET_CUMULATIVE_SCORE,                          Fresh,   "QuestionMessage", Closes),
        new(TURNING_OFF_CUMULATIVE_SCORE_WILL_RESET_CURRENT_SCORE,  Fresh,   "QuestionMessage", Closes),
        new(THIRD_CHALLENGE_LOCKED_POPUP,                           Fresh,   "PopupMessage", Closes),
        new(ZIVODAZ_URA,                                            Fresh,   "ZivodazUra", Closes),
        new(ZIVODAZ_URA_NOT_AVIABLE_FOR_THIS_GAME,                  Fresh,   "PopupMessage", Closes),
        new(IN_GAME_MENU,                                           Fresh,   "InGameMenu", Decides),
        new(NO_GAME_TO_LOAD,                                        Fresh,   "PopupMessage", Closes),
        new(CANT_SAVE_DAILY_CHALLENGE_GAME,                         Fresh,   "PopupMessage", Closes),
        new(LOAD_GAME_CONFIRMATION,                                 Fresh,   "LoadGameQuestion", Closes),
        new(ZIVODAZ_URA_HELP,                                       Fresh,   "ZivodazUraHelp", Decides),
        new(ZIVODAZ_URA_LOCKED_LEVEL_EXPLANATION,                   Fresh,   "PopupMessage", Closes),
        new(MOST_VEGAS_GAMES_UNSOLVABLE,                            Fresh,   "VegasWinRateMessage", Closes),
        new(SHOULD_QUIT_APP,                                        Fresh,   "QuestionMessage", Closes),
        new(CANT_SAVE_DURING_THIS_GAME,                             Fresh,   "PopupMessage", Closes),
        new(FREECELL_EXPLANATION,                                   Fresh,   "FreecellExplanation", Closes),
        new(JOURNEY_MAP,                                            Fresh,   "JourneyMap", Decides),
        new(JOURNEY_LEVEL_LOSS,                                     Fresh,   "JourneyLevelLoss", Decides),
        new(NEXT_JOURNEY_AVAILABLE_IN,                              Fresh,   "NextJourneyAvailableIn", Closes),
        new(MORE_JOURNEYS_SOON,                                     Fresh,   "MoreJourneysSoon", Closes),
        new(JOURNEY_OBJECTIVE_EXPLANATION,                          Fresh,   "JourneyObjectiveExplanation", Decides),
        new(PREVIOUS_JOURNEY_IS_OVER,                               Fresh,   "PreviousJourneyIsOver", Decides),
        new(THEMES_REWARD_UNLOCKED_FROM_END_GAME,                   Fresh,   "EndGameThemesRewardUnlocked", Decides),
        new(THEMES_REWARD_AD_NO_INTERNET_END_GAME,                  Fresh,   "ThemesRewardAdError", Closes),
        new(THEMES_REWARD_AD_NO_INTERNET_THEMES,                    Fresh,   "ThemesRewardAdError", Closes),
        new(THEMES_REWARD_AD_WATCH_TILL_END,                        Fresh,   "ThemesRewardAdError", Closes),
        new(THEMES_REWARD_AD_LOADING,                               Fresh,   "ThemesRewardAdError", Decides),
        new(THEMES_REWARD_CAN_BE_CLAIMED_IN_THEMES,                 Fresh,   "ThemesRewardAdError", Closes),
        new(COLLECTIBLES,                                           Fresh,   "Collectibles", Closes),
        new(SHOULD_OPEN_KLONDIKE_JOURNEY,                           Fresh,   "QuestionMessage", Closes),
        new(CANT_SAVE_DURING_JOURNEY,                               Fresh,   "PopupMessage", Closes),
        new(CANT_SAVE_FINISHED_GAME,                                Fresh,   "PopupMessage", Closes),
        new(THEME_PREVIEW,                                          Fresh,   "ThemePreview", Closes),
        new(WHATS_NEW_126,                                          Fresh,   "WhatsNew126", Closes),
        new(SOLVER_LOADING,                                         Fresh,   "SolverLoading", Decides, stopsTime: false),
        new(SOLVER_PLAYER,                                          Fresh,   "SolverPlayer", Decides, stopsTime: false),
        new(SOLVER_AD_MANAGEMENT,                                   Fresh,   "SolverAdManagement", Decides),
        new(WELCOME,                                                Fresh,   "Welcome", Decides),
    ];

    public static readonly IReadOnlyDictionary<(WindowType Type, bool IsPortrait), WindowUiData> AllWindows =
        Lines.SelectMany(line => new[] { line.For(isPortrait: true), line.For(isPortrait: false) })
            .ToDictionary(row => (row.WindowType, row.IsPortrait));

    private sealed class Line(WindowType type, bool isFresh, string template, WindowBackBehaviour back, bool stopsTime = true)
    {
        public WindowUiData For(bool isPortrait) => new(type, isPortrait, isFresh, template, stopsTime, back);
    }
}

/// <summary>How a window of one type is opened in one shape of the screen.</summary>
public sealed record WindowUiData(
    WindowType WindowType,
    bool IsPortrait,
    bool InstantiatedFromPrefab,
    string Template,
    bool ShouldStopGameTime,
    WindowBackBehaviour BackBehaviour);
