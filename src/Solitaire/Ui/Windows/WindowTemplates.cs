/*
 * Turns a template's name into a new window object through one fixed table of factories. Has tells
 * whether a name is in the table, and Make looks it up and runs its factory, so a caller that
 * isn't sure of a name asks Has first. The rows of WindowRegistry hold factories of their own, so
 * changing a class here doesn't change what WindowManager opens for a type.
 */
namespace Calyra.Solitaire;

/// <summary>The classes behind the templates that the registry names. What isn't here can't be opened yet.</summary>
public static class WindowTemplates
{
    /// <summary>
    /// Names are compared exactly, upper and lower case included. The entries are set through the
    /// indexer, so a name written twice raises no error: the later factory silently replaces the
    /// earlier one.
    /// </summary>
    private static readonly Dictionary<string, Func<AbstractUiWindow>> Makers = new()
    {
        ["MoreGames"] = () => new MoreGamesUIManager(),
        ["NewGame"] = () => new NewGameUIManager(),
        ["QuestionMessage"] = () => new QuestionPopupUiManager(),
        ["PopupMessage"] = () => new MessagePopupUiManager(),
        ["LoadGameQuestion"] = () => new LoadGamePopupUiManager(),
        ["StreakWillBeLostMessage"] = () => new StreakWillBeLostPopupUiManager(),
        ["VegasWinRateMessage"] = () => new VegasWinRatePopupUiManager(),
        ["Options"] = () => new OptionsUIManager(),
        ["Statistics"] = () => new StatisticsUIManager(),
        ["Achievements"] = () => new AchievementsUIManager(),
        ["StatisticsOptions"] = () => new StatisticsOptionsPopupUiManager(),
        ["UpdateStreak"] = () => new UpdateStreakUiManager(),
        ["Languages"] = () => new LanguageUIManager(),
        ["ChooseLanguage"] = () => new ChooseLanguagePopupUIManager(),
        ["ChangePlayerName"] = () => new ChangeNameUiManager(),
        ["NumberedGamePopup"] = () => new NumberedGameIdUiManager(),
        ["PrivacyPolicy"] = () => new PrivacyPolicyUiManager(),
        ["Feedback"] = () => new FeedbackUiManager(),
        ["DeviceMigration"] = () => new DeviceMigrationUiManager(),
        ["DevTools"] = () => new DevToolsUiManager(),
        ["ReportAnAd"] = () => new ReportAnAdUiManager(),
        ["EndGame"] = () => new EndGameUIManager(),
        ["Collectibles"] = () => new CollectiblesUiManager(),
        ["KivStoriesEndGame"] = () => new KivStoriesEndGameUiManager(),
        ["EndGameThemesRewardUnlocked"] = () => new EndGameThemesLevelUnlockedPopupUiManager(),
        ["ThemesRewardAdError"] = () => new ThemesRewardErrorUiManager(),
        ["RateUs"] = () => new RateUsUiManager(),
        ["Themes"] = () => new ThemesUiManager(),
        ["ThemePreview"] = () => new ThemePreviewUiManager(),
        ["DailyChallenge"] = () => new DailyChallengeUIManager(),
        ["ZivodazUra"] = () => new ZivodazUraUIManager(),
        ["ZivodazUraHelp"] = () => new ZivodazUraHelpUIManager(),
        ["Leaderboard"] = () => new LeaderboardUIManager(),
        ["SolverLoading"] = () => new SolverLoadingUiManager(),
        ["SolverPlayer"] = () => new SolverPlayerUiManager(),
        ["SolverAdManagement"] = () => new SolverAdManagementUiManager(),
        ["JourneyMap"] = () => new JourneyMapUiManager(),
        ["JourneyLevelLoss"] = () => new JourneysLevelLossUiManager(),
        ["JourneyObjectiveExplanation"] = () => new JourneyObjectiveExplanationUiManager(),
        ["NextJourneyAvailableIn"] = () => new NextJourneyAvailableInUiManager(),
        ["PreviousJourneyIsOver"] = () => new PreviousJourneyIsOverUiManager(),
        ["MoreJourneysSoon"] = () => new MoreJourneysSoonUiManager(),
        ["GameCanvas"] = () => new GameCanvasUIManager(),
        ["Tutorial"] = () => new TutorialUIManager(),
        ["FreecellExplanation"] = () => new FreecellExplanationUIManager(),
        ["Onboarding"] = () => new OnboardingUiManager(),
        ["WhatsNew126"] = () => new WhatsNew126UiManager(),
        ["Welcome"] = () => new WelcomeUiManager(),
        ["InGameMenu"] = () => new MenuUiManager(),
    };

    /// <summary>
    /// Only looks the name up and makes no window. An unknown name gives false, but null throws, as
    /// the dictionary takes no null key.
    /// </summary>
    public static bool Has(string template) => Makers.ContainsKey(template);

    /// <summary>
    /// Throws KeyNotFoundException for a name that isn't in the table. Nothing is kept, so two
    /// calls with one name give two windows. The window comes back without a node and without
    /// IsPortrait set, both of which WindowManager.Make sees to for the windows it makes.
    /// </summary>
    public static AbstractUiWindow Make(string template) => Makers[template]();
}
