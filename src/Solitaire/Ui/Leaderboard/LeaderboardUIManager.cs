/*
 * Shows the highscores of one daily challenge for one of three categories, above them the player's
 * own result if the challenge was solved. Build makes the frame, then Initialize fills it from
 * UiManager.LeaderboardUiData and shows the list, a failure or a loading sign. The instance is put
 * into Singletons, and the two public display methods replace what the list shows. The chosen
 * category is kept in the shared data, not in the window, and the tabs, the own result and the
 * list are all worked out from it.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The three boards of a daily challenge with the player's own result. Lines come when the server has answered.</summary>
public sealed class LeaderboardUIManager : AbstractUiWindow
{
    private const float AUTO_SCROLL_DURATION = 0.6f;

    // In the order in which the player sees them.
    private static readonly Board[] Boards =
    [
        new(HighScoreType.SCORE, "score-best", text => text.Score, text => text.YourScore, result => result.Score),
        new(HighScoreType.TIME, "time-best", text => text.Time, text => text.YourTime, result => result.Time),
        new(HighScoreType.MOVES, "moves-fewest", text => text.Moves, text => text.YourMoves, result => result.Moves),
    ];

    /// <summary>
    /// Texts are functions of the localization because this static table outlives a change of
    /// language.
    /// </summary>
    private sealed record Board(HighScoreType Type, string Icon, Func<BaseLocalization, string> Name, Func<BaseLocalization, string> Own, Func<SolvedDailyChallenge, int> Result)
    {
        /// <summary>
        /// Used for the list and for OwnValue alike; the search for the player's own line compares
        /// the two strings and relies on this.
        /// </summary>
        public string Write(int result) =>
            Type == HighScoreType.TIME ? CalyraCommon.ConvertTimeFromSecondsToMMSS(result) : result.ToString();
    }

    private Page page = null!;
    private Node controls = null!;
    private Node own = null!;
    private Segments boards = null!;
    /// <summary>
    /// Scrolls to the player's own row and blinks it. Null until there was such a row.
    /// </summary>
    private Routine? blink;

    private static LeaderboardUiData? Data => UiManager.LeaderboardUiData;
    /// <summary>
    /// The position in Boards, in the order of the tabs. It isn't the number of the HighScoreType,
    /// which picks the entry in AllHighscores.
    /// </summary>
    private static int DisplayedBoard => Array.FindIndex(Boards, board => board.Type == Data!.Category);

    protected override void Build()
    {
        page = Page.On(Node, () => Localization.Leaderboard, CloseSelf);
        controls = IsPortrait ? page.AddStrip(0) : page.AddControls(_ => [0.5f, 0.5f]);
        page.MakeRoomForTable(IsPortrait ? Look.Space1 : 0);
        own = new Node("Own", controls);
        boards = Segments.OfViews(controls, CategoryButtonClicked, [.. Boards.Select(board => (board.Icon, (Func<string>)(() => board.Name(Localization))))]);
        if (IsPortrait) boards.Node.Across(Look.Space3, Segments.Height, Look.WindowEdge, Look.WindowEdge);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Singletons.Instance.LeaderboardUIManager = this;
        // Everything below reads Data without asking again, so a window without data ends here.
        if (Data is null)
        {
            CloseSelf();
            return;
        }
        page.Subtitle(() => Localization.LongGameNameText(Data.DailyChallengeData.SolitaireType, false));
        page.List.Alpha = 1;
        ShowCategory();
        // Highscores go before a failure reason; with neither of them the answer is still awaited.
        if (Data.AllHighscores is not null) CreateOutputOfHighscoresData();
        else if (Data.FailureReason is not null) DisplayLeaderboardLoadFailed();
        else ShowLoading();
    }

    // Which board

    private void CategoryButtonClicked(int place)
    {
        // Must be stored first, as ShowCategory finds the board through it.
        Data!.Category = Boards[place].Type;
        ShowCategory();
        // Without highscores the loading sign or the failure stays, and only the tab and the own
        // result change.
        if (Data.AllHighscores is not null) page.ChangeList(CreateOutputOfHighscoresData);
    }

    private void ShowCategory()
    {
        boards.Show(DisplayedBoard);
        ShowOwnResult();
    }

    /// <summary>
    /// Makes the own result anew for the present category. In portrait it also sets the height of
    /// the strip, which depends on whether there is a result to show.
    /// </summary>
    private void ShowOwnResult()
    {
        own.DestroyChildren();
        own.IsActive = Data!.DailyChallengeSolvedStats is { WasSolved: true };
        var board = Boards[DisplayedBoard];
        if (own.IsActive) own.AddOwnResult(board.Icon, board.Own(Localization), OwnValue);
        if (!IsPortrait) return;
        var top = Look.Space3 + Segments.Height + Look.Space2;
        own.Across(top, OwnResult.Height, Look.WindowEdge, Look.WindowEdge);
        // The tabs with their spaces always count; the result adds its height and one more space
        // only when it is shown.
        page.SizeStrip(controls, top + (own.IsActive ? OwnResult.Height + Look.Space2 : 0));
    }

    /// <summary>
    /// A result of 0 counts as none and gives the same text as missing stats.
    /// </summary>
    private static string OwnValue => Data!.DailyChallengeSolvedStats is { } solved && Boards[DisplayedBoard].Result(solved) is var result and not 0
        ? Boards[DisplayedBoard].Write(result)
        : Localization.WasntPlayed;

    // What the list shows

    private void Clear()
    {
        // The routine holds a row that is destroyed next, so it has to stop first.
        blink?.Stop();
        page.Left.DestroyChildren();
        page.Scroll.Position = 0;
    }

    /// <summary>
    /// Needs Data.AllHighscores to be present.
    /// </summary>
    public void CreateOutputOfHighscoresData()
    {
        Clear();
        // One text for each category, found by the number of its type; a missing entry is read as
        // an empty text.
        var lines = LeaderboardLine.Read(Data!.AllHighscores!.ElementAtOrDefault((int)Data.Category) ?? "", Singletons.Instance.GameManager.AppParams.NumberOfThemesRewards);
        if (lines.Count == 0)
        {
            page.Left.AddKivSaying(Kiv.Thinking, () => Localization.ItsEmptyHere);
            return;
        }
        var rows = page.Left.AddRows();
        var board = Boards[DisplayedBoard];
        OwnLine? ownLine = null;
        foreach (var line in lines)
        {
            var value = line.Result is { } result ? board.Write(result) : "";
            // Name and written result must both agree, as several players may share a name. Only
            // the first such line is taken, so two equal lines don't both get marked.
            var isOwn = ownLine is null && line.Name == Data.PlayerName && value == OwnValue;
            // The player's own name stays as it is; others may be default names, which are put
            // into the app's language.
            var row = rows.AddHighscoreLine(line, isOwn ? line.Name : Localization.IfNameIsDefaultConvertItToTheAppLanguage(line.Name), value);
            if (isOwn) ownLine = OwnLine.On(row);
        }
        // A window that is only being rebuilt doesn't scroll and blink again.
        if (ownLine is not null && !WindowManager.IsRebuilding) blink = Run(ScrollToAndBlinkCurrentLine(ownLine));
    }

    /// <summary>
    /// Waits for the end of the scrolling, so that the row blinks when it is in view.
    /// </summary>
    private IEnumerator<Wait?> ScrollToAndBlinkCurrentLine(OwnLine line)
    {
        yield return Run(CalyraCommon.ScrollListToRow(line.Node, page.Scroll, page.Scroll.Node.Height, AUTO_SCROLL_DURATION));
        yield return Run(line.Blink());
    }

    private void ShowLoading()
    {
        Clear();
        var place = new Node("Loading", page.Left).Wants(-1, 420);
        LeafWheel.On(new Node("Wheel", place).AtMiddle(0, 0, 200, 200));
        place.AddText(Look.Value, Look.Ink2, () => Localization.Loading).Node.At(Side.Bottom, 0, 0, 800, 60);
    }

    public void DisplayLeaderboardLoadFailed()
    {
        Clear();
        page.Left.AddKivSaying(Kiv.Sorry, () => Data!.FailureReason == LeaderboardFailureReason.APP_UPGRADE_NEEDED ? Localization.AppUpgradeNeededToOpenTheLeaderboard : Localization.LeaderboardErrorLoading);
    }
}
