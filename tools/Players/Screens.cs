/*
 * Knows for each window how to bring it up with something to show. Open looks for a way in Ways
 * and otherwise asks the window manager directly. Ways may call Open again for a window that has
 * to come first, so the next journey goes through the end of the previous one, and that through
 * the map. What they change, such as the clock or the number of wins, isn't put back, so a caller
 * has to mind the order.
 */
using Calyra.Solitaire;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Players;

/// <summary>Every window, opened as the program does it, with the data that it shows.</summary>
public static class Screens
{
    /// <summary>
    /// A journey's seven days are 604,800 seconds. The count of wins is set to nine, so that the
    /// win right after it makes ten.
    /// </summary>
    private const int SecondsOfJourney = 7 * 24 * 3600, WinsBeforeReward = 9;

    /// <summary>Until all results of a win are there.</summary>
    public const float SecondsOfWin = 30;

    /// <summary>
    /// A window without an entry is opened plainly. An entry is needed where data has to be loaded,
    /// another window has to be open or a game has to be won first.
    /// </summary>
    private static readonly Dictionary<WindowType, Action<Stage>> Ways = new()
    {
        [NEW_GAME] = _ => Hub.DisplayNewGameMenu(NewGameOpenSource.GAME),
        [IN_GAME_MENU] = _ => Hub.DisplayInGameMenu(),
        [STATISTICS] = _ => Manager.DisplayPlayerStatisticsFromMenu(),
        [UPDATE_STREAK] = stage =>
        {
            // The statistics stay open beneath it.
            Open(stage, STATISTICS);
            OpenPlainly(UPDATE_STREAK);
        },
        [THEMES] = _ => Hub.DisplayThemes(),
        [THEME_PREVIEW] = stage =>
        {
            Open(stage, THEMES);
            stage.Tap("602");
        },
        [COLLECTIBLES] = _ => Hub.DisplayCollectibles(CollectiblesTabToFocus.JOURNEY),
        [DAILY_CHALLENGE] = _ => Manager.DailyChallengeManager.DisplayDailyChallenges(null, SolitaireType.KLONDIKE_1_CARD),
        [LEADERBOARD] = _ => ShowLeaderboard(),
        [ZIVODAZ_URA] = _ => Manager.DisplayZivodazUra(),
        [JOURNEY_MAP] = _ => Journeys.OpenClassicKlondikeJourney(),
        [JOURNEY_OBJECTIVE_EXPLANATION] = _ =>
        {
            Journeys.OpenClassicKlondikeJourney();
            Journeys.StartCurrentJourneyLevel();
        },
        [PREVIOUS_JOURNEY_IS_OVER] = stage =>
        {
            // The map is opened before the clock moves, so that the journey has begun and can run
            // out.
            Open(stage, JOURNEY_MAP);
            Wait(stage, SecondsOfJourney);
        },
        [NEXT_JOURNEY_AVAILABLE_IN] = stage =>
        {
            // Brings the journey to its end first. Its window is then closed and marked as seen
            // before the map is asked for again.
            Open(stage, PREVIOUS_JOURNEY_IS_OVER);
            Singletons.Instance.WindowManager.CloseAll();
            Journeys.PlayerSawJourneyTimeOverWindow();
            Hub.DisplayJourneyMap();
        },
        [SOLVER_AD_MANAGEMENT] = _ =>
        {
            Hub.SolverClicked();
            Singletons.Instance.SolverManager!.OpenSolverWatchUntilTheEndMessage();
        },
        [END_GAME] = stage => stage.Win(),
        [KIV_STORIES_END_GAME] = stage =>
        {
            stage.Win();
            // The icon comes with the results, so it can't be tapped right after the win. Single
            // throws if there is no active icon or more than one.
            stage.Host.Seconds(SecondsOfWin);
            stage.Host.Tap(stage.Host.World.Root.FindAll<KivIconEndGameUiConnector>(includeInactive: false).Single().Node);
        },
        [THEMES_REWARD_UNLOCKED_FROM_END_GAME] = stage =>
        {
            // Has to come before the win, which is to be the one that brings the reward.
            Manager.ThemesRewardsManager.Debug_SetNumberOfWinsAndRecalculateCurrentLevel(WinsBeforeReward);
            stage.Win();
            stage.Host.Seconds(SecondsOfWin);
        },
        [ONBOARDING] = _ => Hub.OnboardingShowSuggestion(),
    };

    private static GameManager Manager => Singletons.Instance.GameManager;
    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;
    private static UiManager Hub => Singletons.Instance.UiHub;

    /// <summary>
    /// The second at the end lets the window appear. Ways that call Open wait once for each window
    /// on their path.
    /// </summary>
    public static void Open(Stage stage, WindowType window)
    {
        if (Ways.TryGetValue(window, out var open)) open(stage);
        else OpenPlainly(window);
        stage.Host.Seconds(1);
    }

    private static void ShowLeaderboard()
    {
        // The window is opened with the player's own data first; the lines follow in a second
        // call, as an answer from the server would.
        Hub.DisplayLeaderboard(new LeaderboardUiData
        {
            PlayerName = "Kiv", Category = HighScoreType.SCORE,
            DailyChallengeData = new DailyChallengeData(SolitaireType.KLONDIKE_1_CARD, CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow), 0, ChallengeState.SOLVED),
        });
        // The same four lines for each of three boards, each line a name, a value and a rank. The
        // player's own name is third, and the last name is made of wide letters to fill its
        // column.
        Hub.DisplayLeaderboard([.. Enumerable.Repeat("Ada~900~4~Bo~850~7~Kiv~800~2~WWWWWWWWWWWWWWWWWWWWWWWWW~700~1", 3)]);
    }

    private static void Wait(Stage stage, int seconds)
    {
        // Jumps ahead without playing the time in between. The three seconds after it give the
        // program frames in which to notice the new time.
        stage.Host.Clock.Set(stage.Host.Clock.UtcNow.AddSeconds(seconds));
        stage.Host.Seconds(3);
    }

    private static void OpenPlainly(WindowType window) => Singletons.Instance.WindowManager.OpenWindow(window, shouldPlaySfx: false);
}
