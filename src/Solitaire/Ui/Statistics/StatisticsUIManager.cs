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
    private const float FadeSeconds = 0.14f, ScrollSeconds = 1.2f, RowOfControls = 100;

    private static readonly PlayerPerformanceType[][] ViewsOfCategories = [[ALL_TIME_STATS, WEEKLY_STATS, DAILY_STATS], [BEST_SCORE, BEST_TIME, BEST_MOVES], [LATEST_GAMES]];

    private Page page = null!;
    private Node strip = null!;
    private Node chooserPlace = null!;
    private GamesDropdownListUIConnector gamesDropdownListUIConnector = null!;
    private Segments categories = null!;
    private readonly Segments[] views = new Segments[2];
    private Node ownResult = null!;
    private CanvasGroup listGroup = null!;
    private Routine? change;
    private Routine? blink;

    private static StatisticsUiData Data => UiManager.StatisticsUiData!;
    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static StatisticsManager Statistics => Singletons.Instance.StatisticsManager;
    private static GameStatisticsAfter1_0_9 DisplayedGame => Statistics.GetGameStatistics(Data.DisplayedSolitaireType)!;

    protected override void Build()
    {
        page = Page.On(Node, () => Localization.Statistics, CloseSelf, hasTwoColumns: false);
        page.AddHeadButton("options", OptionsClicked);
        strip = page.AddStrip(0);
        page.MakeRoomForTable();
        listGroup = page.Scroll.Node.Add<CanvasGroup>();

        chooserPlace = new Node("Chooser", strip);
        chooserPlace.Add<VerticalGroup>(group => (group.FillsAcross, group.SizesChildren) = (true, true));
        gamesDropdownListUIConnector = GamesDropdownListUIConnector.On(chooserPlace, Node);
        categories = AddSegments([() => Localization.General, () => Localization.Highscores, () => Localization.Last50], null, ToggleCategoryChanged);
        views[0] = AddSegments([() => Localization.AllTime, () => Localization.ThisWeek, () => Localization.Today], ["view-all-time", "view-week", "view-today"],
            place => CategoryChanged(ViewsOfCategories[0][place]));
        views[1] = AddSegments([() => Localization.Score, () => Localization.Time, () => Localization.Moves], ["score-best", "time-best", "moves-fewest"],
            place => CategoryChanged(ViewsOfCategories[1][place]));
        ownResult = new Node("OwnResult", strip);
    }

    private Segments AddSegments(IReadOnlyList<Func<string>> words, string[]? signs, Action<int> chosen) =>
        Segments.On(strip, 0, words, chosen, 100, icons: signs?.Select(sign => "progress/statistics/" + sign).ToList());

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Singletons.Instance.StatisticsUIManager = this;
        page.Subtitle(() => Data.IsFromEndGame ? Localization.LongGameNameText(Data.DisplayedSolitaireType, false) : "");
        gamesDropdownListUIConnector.Initialize(Data.DisplayedSolitaireType, Statistics.AllSolitaireTypesWithStatistics, SolitaireTypeChanged);
        BuildScrollableAreaData();
    }

    public override void CloseSelf()
    {
        gamesDropdownListUIConnector.CloseDropdownList();
        base.CloseSelf();
    }

    private static int CategoryOf(PlayerPerformanceType view) => Math.Max(0, Array.FindIndex(ViewsOfCategories, views => views.Contains(view)));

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

    private void Show(PlayerPerformanceType view)
    {
        Data.PerformanceType = view;
        change?.Stop();
        change = Run(ChangeView());
    }

    private IEnumerator<Wait?> ChangeView()
    {
        yield return Run(CalyraCommon.FadeCanvasGroup(listGroup, FadeSeconds, 1, 0));
        BuildScrollableAreaData();
        yield return Run(CalyraCommon.FadeCanvasGroup(listGroup, FadeSeconds, 0, 1));
    }

    private void SolitaireTypeChanged(SolitaireType solitaireType)
    {
        GameManager.ScreenCounters.RecordGameSwitchedFromStats();
        Data.DisplayedSolitaireType = solitaireType;
        BuildScrollableAreaData();
    }

    private void BuildScrollableAreaData()
    {
        blink?.Stop();
        gamesDropdownListUIConnector.CloseDropdownList();
        listGroup.Alpha = 1;
        PlaceControls();
        page.Left.DestroyChildren();
        page.Scroll.Position = default;
        if (CategoryOf(Data.PerformanceType) == 0) StatisticsLines.Add(page.Left.AddRows(DescribePeriod), DisplayedGame, Data.PerformanceType);
        else CreatePerformanceOutput();
    }

    private string DescribePeriod()
    {
        var today = CalyraCommon.LocalNow;
        var monday = today.AddDays(-((int)today.DayOfWeek + 6) % 7);
        return Data.PerformanceType switch
        {
            DAILY_STATS => Localization.DateWithDayAndMonth(today),
            WEEKLY_STATS => Localization.DateRangeForWeekHeader(monday, monday.AddDays(6)),
            _ => Localization.AllTime,
        };
    }

    // The controls above the list, in one or two rows when the screen is wide.
    private void PlaceControls()
    {
        var category = CategoryOf(Data.PerformanceType);
        categories.Show(category);
        for (var place = 0; place < views.Length; place++)
        {
            views[place].Node.IsActive = place == category;
            if (place == category) views[place].Show(Array.IndexOf(ViewsOfCategories[place], Data.PerformanceType));
        }
        chooserPlace.IsActive = !Data.IsFromEndGame;
        ownResult.IsActive = Data.IsFromEndGame && category == 1;

        var top = Look.Space3;
        List<Node[]> lines = IsPortrait
            ? [[chooserPlace], [categories.Node], [views[0].Node], [views[1].Node]]
            : Data.IsFromEndGame ? [[categories.Node, category == 0 ? views[0].Node : views[1].Node]] : [[chooserPlace, categories.Node], [views[0].Node], [views[1].Node]];
        foreach (var line in lines)
            if (line[0].IsActive) top = PlaceLine(line, top);
        if (ownResult.IsActive)
        {
            ShowOwnResult();
            top = PlaceLine([ownResult], top);
        }
        page.SizeStrip(strip, top);
    }

    private float PlaceLine(Node[] line, float top)
    {
        const float gap = 24;
        for (var place = 0; place < line.Length; place++)
        {
            var height = line[place] == chooserPlace || line[place] == ownResult ? 116f : 84;
            var middle = line.Contains(chooserPlace) ? (116 - height) / 2 : 0;
            line[place].Pivot = Side.Top;
            (line[place].AnchorMin, line[place].AnchorMax) = (new Vector2(place / (float)line.Length, 1), new Vector2((place + 1f) / line.Length, 1));
            line[place].OffsetMin = new Vector2(place == 0 ? Look.WindowEdge : gap / 2, -top - middle - height);
            line[place].OffsetMax = new Vector2(place == line.Length - 1 ? -Look.WindowEdge : -gap / 2, -top - middle);
        }
        return top + (line.Contains(chooserPlace) || line[0] == ownResult ? 116 : 84) + gap;
    }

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
        if (games.Count == 0)
        {
            ShowThatThereIsNothingYet();
            return;
        }
        var rows = page.Left.AddRows();
        PerformanceLineUIConnector.AddHeader(rows, view);
        OwnLine? own = null;
        foreach (var (game, place, counter) in Placed(games, view))
        {
            var line = PerformanceLineUIConnector.On(rows, game, place, counter, view);
            if (own is not null || !Data.IsFromEndGame || (game.Score, game.Time, game.Moves) != (Data.GameScore, Data.GameTime, Data.GameMoves)) continue;
            own = OwnLine.On(line.Node);
        }
        if (own is not null) blink = Run(ScrollToAndBlinkCurrentGameLine(own));
    }

    private void ShowThatThereIsNothingYet()
    {
        var place = new Node("Nothing", page.Left).Wants(-1, 640);
        new Node("Kiv", place).At(Side.Top, 0, 60, Kiv.Width, Kiv.Height).AddPicture(Kiv.Happy).Touchable = false;
        place.AddText(Look.Heading, Look.Ink, () => Localization.ItsEmptyHere).Node.At(Side.Top, 0, 500, 900, 80);
    }

    /// <summary>Equal results share their place; the next one counts on from there.</summary>
    public static IEnumerable<(GamePerformance Game, int? Place, int Counter)> Placed(IEnumerable<GamePerformance> games, PlayerPerformanceType view)
    {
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

    private static void CloseAbove(Action change, params ReadOnlySpan<WindowType> windows)
    {
        foreach (var window in windows) WindowManager.CloseWindow(window, mayResumeTime: true, shouldPlaySfx: false);
        change();
    }
}
