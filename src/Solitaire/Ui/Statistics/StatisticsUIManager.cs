/*
 * Shows the statistics page, driven by the shared StatisticsUiData, which holds the game type, the
 * view and the result of the game just ended. Build makes the page and its controls once, and
 * Initialize fills them and registers the window in Singletons. Each choice by the player first
 * writes to the shared data and then leads to BuildScrollableAreaData, which places the controls
 * and builds the list anew from that data. General views are filled by StatisticsLines, the others
 * by CreatePerformanceOutput. The confirmed resets and streak changes also pass through here,
 * since they apply to the game type on display.
 */
using System.Numerics;
using Calyra.Engine;
using static Calyra.Solitaire.PlayerPerformanceType;

namespace Calyra.Solitaire;

/// <summary>
/// Figures, best and latest games of one game type. From the menu the player chooses the type; from the results it is the
/// game just won, whose line stands out.
/// </summary>
public sealed class StatisticsUIManager : AbstractUiWindow
{
    private const float ScrollSeconds = 1.2f;
    private const float RoomForWideViews = 2300;

    /// <summary>
    /// The first index is the category and the second the place within it, in the same order as the
    /// segments made in Build, which report only their index. The first view of a category is the
    /// one shown when the category is chosen.
    /// </summary>
    private static readonly PlayerPerformanceType[][] ViewsOfCategories = [[ALL_TIME_STATS, WEEKLY_STATS, DAILY_STATS], [BEST_SCORE, BEST_TIME, BEST_MOVES], [LATEST_GAMES]];

    private Page page = null!;
    private Node controls = null!;
    private Node chooserPlace = null!;
    private GamesDropdownListUIConnector gamesDropdownListUIConnector = null!;
    private Segments categories = null!;
    /// <summary>
    /// One for each category with a choice of views. The third category has a single view and no
    /// entry here, so loops over the views must use this length and not that of ViewsOfCategories.
    /// </summary>
    private Segments[] views = [];
    private Node ownResult = null!;
    private Routine? blink;

    private static StatisticsUiData Data => UiManager.StatisticsUiData;
    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static StatisticsManager Statistics => Singletons.Instance.StatisticsManager;
    /// <summary>
    /// Looked up on every read, so it follows a change of game type without further steps. The type
    /// on display must have statistics, as a null result is not handled.
    /// </summary>
    private static GameStatisticsAfter1_0_9 DisplayedGame => Statistics.GetGameStatistics(Data.DisplayedSolitaireType)!;

    protected override void Build()
    {
        page = Page.On(Node, () => Localization.Statistics, CloseSelf);
        page.AddHeadButton("options", OptionsClicked);
        // A wide page shares its width among three columns. Below 2300 they are nearly equal,
        // above that the first gives some of its part to the other two.
        controls = IsPortrait ? page.AddStrip(0) : page.AddControls(width => width < RoomForWideViews ? [0.33f, 0.34f, 0.33f] : [0.3f, 0.35f, 0.35f]);
        page.MakeRoomForTable(IsPortrait ? Look.Space1 : 0);

        chooserPlace = new Node("Chooser", controls);
        chooserPlace.Add<VerticalGroup>(group => (group.FillsAcross, group.SizesChildren) = (true, true));
        gamesDropdownListUIConnector = GamesDropdownListUIConnector.On(chooserPlace, Node);
        categories = Segments.On(controls, 0, [() => Localization.General, () => Localization.Highscores, () => Localization.Last50], ToggleCategoryChanged, 0);
        views =
        [
            Segments.OfViews(controls, place => CategoryChanged(ViewsOfCategories[0][place]),
                ("view-all-time", () => Localization.AllTime), ("view-week", () => Localization.ThisWeek), ("view-today", () => Localization.Today)),
            Segments.OfViews(controls, place => CategoryChanged(ViewsOfCategories[1][place]),
                ("score-best", () => Localization.Score), ("time-best", () => Localization.Time), ("moves-fewest", () => Localization.Moves)),
        ];
        ownResult = new Node("OwnResult", controls);
        // On a wide page it takes the place of the games.
        if (!IsPortrait) ownResult.MoveToBack();
    }

    /// <summary>
    /// Build must have run, as the page and the dropdown are used here. The window puts itself into
    /// Singletons because UpdateStreakUiManager reaches it there.
    /// </summary>
    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Singletons.Instance.StatisticsUIManager = this;
        page.Subtitle(() => Data.IsFromEndGame ? Localization.LongGameNameText(Data.DisplayedSolitaireType, false) : "");
        gamesDropdownListUIConnector.Initialize(Data.DisplayedSolitaireType, Statistics.AllSolitaireTypesWithStatistics, SolitaireTypeChanged);
        BuildScrollableAreaData();
    }

    /// <summary>
    /// A view that is in no category gives -1, which is raised to 0, the general figures. BEST_TIME
    /// gives 1, LATEST_GAMES gives 2.
    /// </summary>
    private static int CategoryOf(PlayerPerformanceType view) => Math.Max(0, Array.FindIndex(ViewsOfCategories, views => views.Contains(view)));

    /// <summary>
    /// Always starts the category at its first view: choosing 1 shows BEST_SCORE, whichever view
    /// was open there before.
    /// </summary>
    private void ToggleCategoryChanged(int category)
    {
        UiManager.PlaySFX(SoundableActions.DAILY_CHALLENGE_CHANGE_MONTH);
        Show(ViewsOfCategories[category][0]);
    }

    private void CategoryChanged(PlayerPerformanceType view)
    {
        UiManager.PlaySFX(SoundableActions.TOGGLE);
        Show(view);
    }

    /// <summary>
    /// The view must be stored before the list changes, because the rebuilding takes no argument
    /// and reads it from Data.
    /// </summary>
    private void Show(PlayerPerformanceType view)
    {
        Data.PerformanceType = view;
        page.ChangeList(BuildScrollableAreaData);
    }

    private void SolitaireTypeChanged(SolitaireType solitaireType)
    {
        GameManager.ScreenCounters.RecordGameSwitchedFromStats();
        Data.DisplayedSolitaireType = solitaireType;
        BuildScrollableAreaData();
    }

    /// <summary>
    /// The blinking has to stop first, as it works on a row that DestroyChildren removes. The
    /// scroll position goes back to the top, from where CreatePerformanceOutput may scroll to the
    /// player's own line.
    /// </summary>
    private void BuildScrollableAreaData()
    {
        blink?.Stop();
        gamesDropdownListUIConnector.CloseDropdownList();
        page.List.Alpha = 1;
        PlaceControls();
        page.Left.DestroyChildren();
        page.Scroll.Position = 0;
        if (CategoryOf(Data.PerformanceType) == 0) StatisticsLines.Add(page.Left, DescribePeriod, DisplayedGame, Data.PerformanceType);
        else CreatePerformanceOutput();
    }

    private string DescribePeriod()
    {
        var today = CalyraCommon.LocalNow;
        // Counts back to the Monday of this week. DayOfWeek starts with Sunday as 0, and the
        // remainder keeps the minus sign: Monday gives -7 % 7 = 0, Wednesday -9 % 7 = -2 and
        // Sunday -6 % 7 = -6.
        var monday = today.AddDays(-((int)today.DayOfWeek + 6) % 7);
        return Data.PerformanceType switch
        {
            DAILY_STATS => Localization.DateWithDayAndMonth(today),
            WEEKLY_STATS => Localization.DateRangeForWeekHeader(monday, monday.AddDays(6)),
            _ => Localization.AllTime,
        };
    }

    /// <summary>
    /// Brings the controls in line with Data. What is active must be settled before the portrait
    /// part, because only active controls get a place there.
    /// </summary>
    private void PlaceControls()
    {
        var category = CategoryOf(Data.PerformanceType);
        categories.Show(category);
        for (var place = 0; place < views.Length; place++)
        {
            views[place].Node.IsActive = place == category;
            if (place == category) views[place].Show(Array.IndexOf(ViewsOfCategories[place], Data.PerformanceType));
        }
        // Chooser and own result are never active together: after a game the type is fixed, and
        // from the menu there is no own result.
        chooserPlace.IsActive = !Data.IsFromEndGame;
        // In portrait the own result appears only with the high scores, on a wide page with every
        // category.
        ownResult.IsActive = Data.IsFromEndGame && (category == 1 || !IsPortrait);
        if (ownResult.IsActive) ShowOwnResult();
        if (!IsPortrait) return;

        // Runs down the strip in the order of the calls. Each active control moves it on by its
        // height and a gap, a hidden one leaves no hole, and the final value sets the height of
        // the strip.
        var top = Look.Space3;
        Place(chooserPlace, GamesDropdownListUIConnector.Height);
        Place(categories.Node, Segments.Height);
        foreach (var view in views) Place(view.Node, Segments.Height);
        Place(ownResult, OwnResult.Height);
        page.SizeStrip(controls, top);

        void Place(Node control, float height)
        {
            if (!control.IsActive) return;
            control.Across(top, height, Look.WindowEdge, Look.WindowEdge);
            top += height + Look.Space2;
        }
    }

    /// <summary>
    /// Shows the value that the current view ranks by. Any view other than time or moves falls back
    /// to the score, which a wide page needs for the general figures and the latest games.
    /// </summary>
    private void ShowOwnResult()
    {
        ownResult.DestroyChildren();
        var (icon, name, value) = Data.PerformanceType switch
        {
            BEST_TIME => ("time-best", Localization.GameTimeHeader, CalyraCommon.ConvertTimeFromSecondsToMMSS(Data.GameTime)),
            BEST_MOVES => ("moves-fewest", Localization.GameMovesHeader, Data.GameMoves.ToString()),
            _ => ("score-best", Localization.GameScoreHeader, Localization.NumbersFormat(Data.GameScore)),
        };
        ownResult.AddOwnResult(icon, name, value);
    }

    private void CreatePerformanceOutput()
    {
        var view = Data.PerformanceType;
        var games = view switch { BEST_TIME => DisplayedGame.BestTimes, BEST_MOVES => DisplayedGame.BestMoves, BEST_SCORE => DisplayedGame.BestScores, _ => DisplayedGame.LastGames };
        // FindAll makes a new list, so the stored one stays whole. As it comes before Placed, the
        // games left out take up no place in the counting.
        games = games.FindAll(game => Enum.IsDefined(game.Mode)); // A newer program may have known more.
        if (games.Count == 0)
        {
            page.Left.AddKivSaying(Kiv.Happy, () => Localization.ItsEmptyHere);
            return;
        }
        var rows = page.Left.AddRows();
        PerformanceLineUIConnector.AddHeader(rows, view);
        var modeSize = new SharedTextSize();
        OwnLine? own = null;
        foreach (var (game, place, counter) in Placed(games, view))
        {
            var line = PerformanceLineUIConnector.On(rows, game, place, counter, view, modeSize);
            // The game just won is known only by its score, time and moves, all three of which
            // must match. With several equal games the first one is marked, and the remaining rows
            // are still added.
            if (own is not null || !Data.IsFromEndGame || (game.Score, game.Time, game.Moves) != (Data.GameScore, Data.GameTime, Data.GameMoves)) continue;
            own = OwnLine.On(line.Node);
        }
        // Kept in blink so that the next rebuild can stop it. While windows are being rebuilt the
        // list stays where it is.
        if (own is not null && !WindowManager.IsRebuilding) blink = Run(ScrollToAndBlinkCurrentGameLine(own));
    }

    /// <summary>Equal results share their place; the next one counts on from there.</summary>
    public static IEnumerable<(GamePerformance Game, int? Place, int Counter)> Placed(IEnumerable<GamePerformance> games, PlayerPerformanceType view)
    {
        // Compares neighbours only, so equal results must stand next to each other, as in a sorted
        // list. Scores of 500, 500 and 300 give the places 1, null and 2 with the counters 1, 1
        // and 2. The latest games never share: they count 1, 2, 3 even when equal.
        var counter = 0;
        int? before = null;
        foreach (var game in games)
        {
            var value = view switch { BEST_TIME => game.Time, BEST_MOVES => game.Moves, _ => game.Score };
            var isShared = view != LATEST_GAMES && value == before;
            if (!isShared) counter++;
            before = value;
            yield return (game, isShared ? null : counter, counter);
        }
    }

    /// <summary>
    /// Waits for the scrolling to end before the blinking starts, so that the line is in view by
    /// then.
    /// </summary>
    private IEnumerator<Wait?> ScrollToAndBlinkCurrentGameLine(OwnLine line)
    {
        yield return Run(CalyraCommon.ScrollListToRow(line.Node, page.Scroll, page.Scroll.Node.Height, ScrollSeconds));
        yield return Run(line.Blink());
    }

    private void OptionsClicked()
    {
        gamesDropdownListUIConnector.CloseDropdownList();
        WindowManager.OpenWindow(WindowType.STATISTICS_OPTIONS, shouldPlaySfx: true);
    }

    public int GetCurrentlyDisplayedGameTypeCurrentStreak() => DisplayedGame.CurrentWinningStreak;

    public void ResetStatisticsForGameConfirmed() => CloseAbove(() => GameManager.ResetStatisticsForSpecificGame(Data.DisplayedSolitaireType), WindowType.STATISTICS_OPTIONS);

    public void ResetAllStatisticsConfirmed() => CloseAbove(GameManager.ResetPlayerStatistics, WindowType.STATISTICS_OPTIONS);

    public void UpdateStreakConfirmed(int newStreak) =>
        CloseAbove(() => GameManager.UpdateStreakForSpecificGame(Data.DisplayedSolitaireType, newStreak), WindowType.UPDATE_STREAK, WindowType.STATISTICS_OPTIONS);

    /// <summary>
    /// Closes the windows in the order given, the topmost first, and only then makes the change.
    /// The callers' lambdas read the displayed game type at that later moment.
    /// </summary>
    private static void CloseAbove(Action change, params ReadOnlySpan<WindowType> windows)
    {
        foreach (var window in windows) WindowManager.CloseWindow(window, mayResumeTime: true, shouldPlaySfx: false);
        change();
    }
}
