/*
 * Walks through the windows and the chosen states one by one and calls a callback for each while
 * it stands on the screen. Walk first opens the windows that need no special state, then runs
 * through States from top to bottom. Both go through Visit, which shows, waits, reports and then
 * closes the windows. The game on the table, the clock and the progress in the journey stay as
 * they are between visits, so several states build on an earlier one and their order matters.
 * Screens does the opening; the private methods at the end prepare a refused move, a lost level
 * and a win.
 */
using Calyra.Engine;
using Calyra.Solitaire;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Players;

/// <summary>All that players meet, one after another: tables, windows, and the main states of those that have several.</summary>
public static class ScreenTour
{
    /// <summary>
    /// The frames are coarse so that the walk goes quickly: two seconds of rest are ten frames of
    /// 0.2 seconds.
    /// </summary>
    private const float FrameSeconds = 0.2f, SecondsToRest = 2;
    private const int GamesInStatistics = 12, LevelWithFewMoves = 5;

    /// <summary>Windows that only make sense in one of the states below.</summary>
    private static readonly HashSet<WindowType> ShownInStates =
    [
        IN_GAME, END_GAME, TUTORIAL, KIV_STORIES_END_GAME, THEMES_REWARD_UNLOCKED_FROM_END_GAME, FREECELL_EXPLANATION,
        JOURNEY_MAP, JOURNEY_OBJECTIVE_EXPLANATION, JOURNEY_LEVEL_LOSS, PREVIOUS_JOURNEY_IS_OVER, NEXT_JOURNEY_AVAILABLE_IN, ZIVODAZ_URA,
    ];

    /// <summary>
    /// The name goes to the callback and into the error message. Entries may lean on those above:
    /// the offer and the rules of Spider need the table of Spider, and "next journey" needs the
    /// clock that "journey over" has set forward. Where two neighbours make the same call, as with
    /// the ladder, the second finds what the first visit has left behind.
    /// </summary>
    private static readonly (string Name, Action<Stage> Show)[] States =
    [
        ("table", stage => stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1)),
        ("refused move", RefuseFreecellMove),
        ("refused move explained", stage =>
        {
            // The explanation is reached through the button that the refused move brings up, so
            // the refusal has to come first.
            RefuseFreecellMove(stage);
            stage.Tap(Texts.FreecellExplanationButtonText);
        }),
        ("table of Spider", stage => stage.Deal(SolitaireType.SPIDER_SUIT1, 1)),
        ("offer to complete Spider", _ => Hub.ShowAutoComplete(true)),
        ("rules of Spider", stage => Screens.Open(stage, TUTORIAL)),
        ("rules of Klondike", stage =>
        {
            // Spider is still on the table from the states above; without this deal its rules
            // would be shown again.
            stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
            Screens.Open(stage, TUTORIAL);
        }),
        ("notice", _ => Hub.ShowNotification(NotificationType.NO_HINTS)),
        ("best games", stage => Tap(stage, STATISTICS, Texts.Highscores)),
        ("latest games", stage => Tap(stage, STATISTICS, Texts.Last50)),
        ("card sets", stage => Tap(stage, THEMES, Texts.CardSets)),
        ("ladder explained", stage => Screens.Open(stage, ZIVODAZ_URA)),
        ("ladder", stage => Screens.Open(stage, ZIVODAZ_URA)),
        ("journey explained", stage => Screens.Open(stage, JOURNEY_MAP)),
        ("journey", stage => Screens.Open(stage, JOURNEY_MAP)),
        ("postcard", stage =>
        {
            Journeys.ShowMapOf(0, 15, showProgress: true);
            stage.Host.Seconds(10);
        }),
        ("end of journey", stage =>
        {
            Journeys.ShowMapOf(0, 60, showProgress: true);
            stage.Host.Seconds(10);
            stage.Tap(Texts.Claim);
        }),
        ("goal", stage => Screens.Open(stage, JOURNEY_OBJECTIVE_EXPLANATION)),
        ("lost level", LoseLevel),
        ("journey over", stage => Screens.Open(stage, PREVIOUS_JOURNEY_IS_OVER)),
        ("next journey", _ =>
        {
            // Follows on "journey over", whose window Visit has closed by now. The player has to
            // count as having seen it before the map is asked for again.
            Journeys.PlayerSawJourneyTimeOverWindow();
            Hub.DisplayJourneyMap();
        }),
        ("lesson", _ => Manager.StartGameRequested(GameStartupData.SetOnboardingMode(SolitaireType.KLONDIKE_1_CARD, 1))),
        ("win", stage => Win(stage, null)),
        ("story begins", stage => Screens.Open(stage, KIV_STORIES_END_GAME)),
        ("won challenge", stage => Win(stage, GameStartupData.SetDailyChallenge(SolitaireType.KLONDIKE_1_CARD, CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow), 0))),
        ("reward", stage => Screens.Open(stage, THEMES_REWARD_UNLOCKED_FROM_END_GAME)),

        // Earlier, these wins would bring a reward that covers the won challenge.
        ("won game of the ladder", stage => Win(stage, GameStartupData.SetZivodazUraChallenge(SolitaireType.KLONDIKE_1_CARD, 0, 0))),
        ("statistics after a win", stage =>
        {
            Win(stage, null);
            stage.Tap(Texts.StatisticsEndGame);
        }),
    ];

    /// <summary>
    /// Labels are taken from the localization in use, so the taps find their words in whichever
    /// language the walk is made.
    /// </summary>
    private static BaseLocalization Texts => Singletons.Instance.UIManager.Localization;
    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static GameManager Manager => Singletons.Instance.GameManager;
    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;
    private static UiManager Hub => Singletons.Instance.UiHub;

    public static void Walk(Stage stage, Action<string> look)
    {
        stage.Host.FrameSeconds = FrameSeconds;
        // Recorded before the first visit, so that the statistics have games to show.
        PlayedGames.Record(SolitaireType.KLONDIKE_1_CARD, GamesInStatistics);
        // Goes in the order of the enum. The windows left out here include those whose way sets
        // the clock forward or changes the number of wins, so that happens only among the states.
        foreach (var window in Enum.GetValues<WindowType>())
            if (!ShownInStates.Contains(window)) Visit(stage, $"{window}", stage => Screens.Open(stage, window), look);
        foreach (var (name, show) in States) Visit(stage, name, show, look);
    }

    /// <summary>
    /// One stop of the walk. A failure while opening is thrown again with the name of the stop, as
    /// the walk would otherwise not tell where it broke off.
    /// </summary>
    private static void Visit(Stage stage, string name, Action<Stage> show, Action<string> look)
    {
        try
        {
            show(stage);
        }
        catch (Exception failure)
        {
            throw new BrokenTruthException($"{name} doesn't open: {failure}");
        }
        stage.Host.Seconds(SecondsToRest);
        // Comes before the callback, so a screen whose frames have failed isn't passed on as a
        // good one.
        stage.ThrowFailure();
        look(name);
        // The solver is stopped first, as it may still be at work when its windows close. The next
        // stop then begins without windows, but with the same game.
        Singletons.Instance.SolverManager!.CloseAndStopSolver(SolverWindowCloseReason.CLOSE_BUTTON_TAPPED);
        Windows.CloseAll();
        stage.Host.Seconds(1);
    }

    private static void Tap(Stage stage, WindowType window, string words)
    {
        Screens.Open(stage, window);
        stage.Tap(words);
    }

    private static void RefuseFreecellMove(Stage stage)
    {
        // Pile 1 isn't named and is the empty target. Three of the four cells are taken, so only
        // two cards can go to an empty pile together, while the run from 9D to 5H has five.
        stage.Load(BoardText.Parse(SolitaireType.CLASSIC_FREECELL, "CELL 0: KS", "CELL 1: JD", "CELL 2: 2C", "PILE 0: 9D 8C 7H 6C 5H",
            "PILE 2: KH", "PILE 3: KC", "PILE 4: KD", "PILE 5: QS", "PILE 6: QC", "PILE 7: AS"));
        // The first card of a pile lies deepest, so this drags the whole run.
        stage.Drag(stage.Game.Piles[0].Cards[0], stage.Game.Piles[1]);
    }

    /// <summary>
    /// Loses by drawing from the stock until the level ends. The loop has no other way out, so the
    /// level chosen must be one that drawing alone brings to an end.
    /// </summary>
    private static void LoseLevel(Stage stage)
    {
        Journeys.SetCurrentJourneyLevel(LevelWithFewMoves);
        Journeys.StartCurrentJourneyLevel();
        stage.Host.Seconds(1);
        // Starting a level brings up the explanation of its goal, which is closed before the play.
        Windows.CloseAll();
        while (stage.Game.GameState == SolitaireGameState.DURING_GAME) stage.TakeFromStock();
        stage.Host.Seconds(Screens.SecondsOfWin);
    }

    /// <summary>
    /// Waits after the win until its results are there, so that a caller can tap on them at once.
    /// </summary>
    private static void Win(Stage stage, GameStartupData? game)
    {
        stage.Win(game);
        stage.Host.Seconds(Screens.SecondsOfWin);
    }
}
