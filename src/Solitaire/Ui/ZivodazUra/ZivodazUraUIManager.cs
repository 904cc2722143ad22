/*
 * Shows one level of the ladder with its challenges and lets the player step to other levels,
 * start a challenge or switch to another game type. What is shown lives in
 * UiManager.ZivodazUraUiData, not in the window: a step replaces DisplayedLevel there, and the
 * level card and challenges are then drawn from it. Build makes the nodes, and Initialize fills
 * them once the data is known to exist. A step updates the card at once, while a routine slides
 * the challenges across and finally rebuilds them at rest. A bonus level that isn't solved blocks
 * the way forward and brings up a fading explanation instead.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The ladder of one game type, a level at a time: how hard it is, its four challenges, and the way to the others.</summary>
public sealed class ZivodazUraUIManager : AbstractUiWindow
{
    private const float durationOfLevelChangeAnimation = 0.25f, durationOf10LevelsChangeAnimation = 0.6f;
    private const float ExplanationFadeSeconds = 0.5f, ExplanationSeconds = 4;
    private const int FastStep = 10, RowsPassedByFastStep = 4;
    private const float ChallengesHeight = 270, BelowChallenges = 96, FootWhenWide = 88;

    private GamesDropdownListUIConnector gamesDropdownListUIConnector = null!;
    private LevelCard level = null!;
    private Node challengesSlidingArea = null!;
    private CanvasGroup challengesGroup = null!, lockedLevelsExplanation = null!;
    private Node levelComplete = null!;
    /// <summary>
    /// Kept so that a new step can stop the slide still under way. Two slides at once would both
    /// move challengesSlidingArea.
    /// </summary>
    private Routine? levelChange;
    private Routine? explanation;

    private static ZivodazUraUiData? Data => UiManager.ZivodazUraUiData;
    private static ZivodazUraManager Manager => Singletons.Instance.GameManager.ZivodazUraManager;

    protected override void Build()
    {
        var page = Page.On(Node, () => Localization.ZivodazUra, CloseSelf, PageColumns.Two);
        page.AddHeadButton("help", HelpClicked);
        gamesDropdownListUIConnector = GamesDropdownListUIConnector.On(page.Right, Node);
        // Upright there is one card, wide there are two.
        if (IsPortrait)
        {
            var card = page.Left.AddColumn(0, new Padding(0, Look.Space3, 0, Look.Space2));
            new Node("Ground", card).Free().Fill().AddPlate(PlateStyle.Group).Touchable = false;
            level = LevelCard.On(card, ChangeLevelClicked, LockClicked);
            BuildChallenges(new Node("Challenges", card).Wants(-1, ChallengesHeight), new Node("Below", card).Wants(-1, BelowChallenges));
            return;
        }
        page.Left.AddPlate(PlateStyle.Group).Touchable = false;
        level = LevelCard.On(page.Left, ChangeLevelClicked, LockClicked);
        gamesDropdownListUIConnector.Node.Across(0, GamesDropdownListUIConnector.Height);
        var right = new Node("Card", page.Right).Fill(top: GamesDropdownListUIConnector.Height + Look.BetweenGroups);
        right.AddPlate(PlateStyle.Group).Touchable = false;
        // The challenges end FootWhenWide above the bottom of the card, and the node below is
        // anchored to the bottom edge with that same height. Both must use the same number, or
        // they overlap or leave a gap.
        BuildChallenges(new Node("Challenges", right).Fill(bottom: FootWhenWide), new Node("Below", right) { AnchorMin = default, AnchorMax = new(1, 0), OffsetMin = default, OffsetMax = new(0, FootWhenWide) });
    }

    private void BuildChallenges(Node area, Node below)
    {
        area.Add<Clip>();
        challengesSlidingArea = new Node("Slide", area).Fill();
        challengesGroup = challengesSlidingArea.Add<CanvasGroup>();

        // The sign and the explanation fill the same place. They don't meet, because the sign
        // needs a solved level, the explanation starts on an unsolved one, and stepping back hides
        // it first.
        levelComplete = new Node("Complete", below).Fill();
        levelComplete.Add<HorizontalGroup>(row => (row.Spacing, row.Alignment, row.SizesChildren) = (Look.Space1, Side.Middle, true));
        new Node("Sign", levelComplete).Wants(72, 72).AddPicture(Drawings.Shared("progress/ladder", "level-complete", 72)).Touchable = false;
        levelComplete.AddText(Look.Section, Look.Ink, () => Localization.LevelCompleted).Wrap = false;
        lockedLevelsExplanation = new Node("Locked", below).Fill(Look.Space3, 0, Look.Space3, 0).Add<CanvasGroup>();
        lockedLevelsExplanation.Node.AddText(Look.Value, Look.Ink, () => Localization.ZivodazUraCompleteThreeGamesToUnlockLevel);
    }

    public override void Rehearse(WindowType windowType)
    {
        // Data that is already there is kept. Otherwise the first game type with a ladder is
        // described, so that the rehearsal has a level to draw.
        UiManager.ZivodazUraUiData ??= Manager.Describe(Manager.GetAllSolitaireTypesWithZivodazUraMode()[0]);
        base.Rehearse(windowType);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        // All that follows reads Data without a null check, so a window opened without data closes
        // here.
        if (Data is null)
        {
            CloseSelf();
            return;
        }
        gamesDropdownListUIConnector.Initialize(Data.DisplayedSolitaireType, Manager.GetAllSolitaireTypesWithZivodazUraMode(), SolitaireTypeChanged);
        HideExplanation();
        ShowLevel();
        ShowChallenges();
        // Zero seconds puts the marker in its place at once; ChangeLevel passes the length of its
        // slide, so that marker and challenges arrive together.
        level.MoveMarker(Data.DisplayedLevel.LevelDifficultyPercent, 0);
        if (Data.ShowHelpWhenScreenOpens) WindowManager.OpenWindow(WindowType.ZIVODAZ_URA_HELP, shouldPlaySfx: true);
    }

    private void ShowLevel()
    {
        level.Show(Data!.DisplayedLevel, IsWayOnLocked);
        levelComplete.IsActive = Data.DisplayedLevel.IsSolved;
    }

    /// <summary>
    /// Puts the area back to zero with a single row in it and lets it be played again. It is both
    /// the first drawing and the end of a slide.
    /// </summary>
    private void ShowChallenges()
    {
        challengesSlidingArea.DestroyChildren();
        challengesSlidingArea.AnchoredPosition = Vector2.Zero;
        AddChallenges(Data!.DisplayedLevel, 0);
        challengesGroup.Interactable = true;
    }

    private void AddChallenges(ZivodazUraLevelData shown, float position)
    {
        var row = new Node("Row", challengesSlidingArea).Fill();
        row.AnchoredPosition = new Vector2(position, 0);
        // The index serves as challenge id and as position. When wide, id / 2 is the row and id %
        // 2 the column, so id 3 lands in the second row on the right; two rows of two hold ids 0
        // to 3.
        foreach (var (id, challenge) in shown.AllChallenges.Index())
        {
            // Upright in one row, wide two by two.
            var quarter = IsPortrait ? row.AddPart(id, shown.AllChallenges.Count, isAcross: true) : row.AddPart(id / 2, 2, isAcross: false).AddPart(id % 2, 2, isAcross: true);
            var coin = ZivodazUraChallengeUiConnector.On(quarter, id, () => ChallengeClicked(id));
            coin.Node.At(Side.Top, 0, 0, ZivodazUraChallengeUiConnector.Size, ZivodazUraChallengeUiConnector.Size);
            if (!IsPortrait) quarter.Arrange(coin.Grow);
            coin.Initialize(challenge.IsSolved, hasGlow: !challenge.IsCurrentGame);
        }
    }

    private static void ChallengeClicked(int challengeId) =>
        ZivodazUraManager.StartZivodazUraGame(Data!.DisplayedSolitaireType, Data.DisplayedLevel.LevelId, challengeId);

    // Other levels

    private static bool IsWayOnLocked => Data!.DisplayedLevel is { IsBonusLevel: true, IsSolved: false };

    /// <summary>
    /// Stepping back from a locked bonus level is allowed; stepping forward only explains the lock,
    /// and a further click while the explanation runs doesn't restart it.
    /// </summary>
    private void ChangeLevelClicked(bool showNextLevel, bool isFast)
    {
        if (IsWayOnLocked)
        {
            if (showNextLevel)
            {
                if (explanation is null or { HasEnded: true }) explanation = Run(ExplainLock());
                return;
            }
            HideExplanation();
        }
        var levels = Data!.AllLevels;
        var step = isFast ? FastStep : 1;
        // LevelId doubles as index into AllLevels, so the list must stay in the order of the ids.
        // With 30 levels, a fast step forward from 25 gives 35, which is cut to 29.
        var target = Math.Clamp(Data.DisplayedLevel.LevelId + (showNextLevel ? step : -step), 0, levels.Count - 1);
        // At either end of the ladder the target equals the present level, and nothing slides.
        if (target == Data.DisplayedLevel.LevelId) return;
        // Must be read before DisplayedLevel is replaced, because the slide still draws the
        // challenges of the level left behind.
        var left = Data.DisplayedLevel;
        Data.DisplayedLevel = levels[target];
        ShowLevel();
        levelChange?.Stop();
        levelChange = Run(isFast
            ? ChangeLevel(left, showNextLevel, RowsPassedByFastStep, EasingKind.CircInOut, durationOf10LevelsChangeAnimation)
            : ChangeLevel(left, showNextLevel, 1, EasingKind.Linear, durationOfLevelChangeAnimation));
    }

    /// <summary>The old challenges leave on one side while the new ones follow. Nothing can be played until they stand still.</summary>
    /// <param name="rows">How many times the old ones pass by.</param>
    private IEnumerator<Wait?> ChangeLevel(ZivodazUraLevelData left, bool showNextLevel, int rows, EasingKind easing, float seconds)
    {
        // Clears whatever a stopped slide left behind. Such a slide never reaches its own
        // ShowChallenges, so the challenges stay locked until the last slide ends.
        challengesSlidingArea.DestroyChildren();
        challengesGroup.Interactable = false;
        // The sign gives the direction. With a width of 500 and 4 rows, the old challenges stand
        // at 0, 500, 1000 and 1500 and the new ones at 2000, and the area moves to -2000. Going
        // back mirrors all of these.
        var width = showNextLevel ? challengesSlidingArea.Width : -challengesSlidingArea.Width;
        for (var row = 0; row < rows; row++) AddChallenges(left, row * width);
        AddChallenges(Data!.DisplayedLevel, rows * width);
        level.MoveMarker(Data.DisplayedLevel.LevelDifficultyPercent, seconds);

        yield return Run(CalyraCommon.MoveRTWithEasing(challengesSlidingArea, Vector2.Zero, new Vector2(-rows * width, 0), seconds, easing));
        ShowChallenges();
    }

    private IEnumerator<Wait?> ExplainLock()
    {
        lockedLevelsExplanation.Node.IsActive = true;
        yield return Run(CalyraCommon.FadeCanvasGroup(lockedLevelsExplanation, ExplanationFadeSeconds, 0, 1));
        yield return Run(CalyraCommon.FadeCanvasGroup(lockedLevelsExplanation, ExplanationFadeSeconds, 1, 0, ExplanationSeconds));
        lockedLevelsExplanation.Node.IsActive = false;
    }

    /// <summary>
    /// A stopped routine doesn't reach its own last line, so the node is switched off here.
    /// Initialize relies on this too, when no explanation has run yet.
    /// </summary>
    private void HideExplanation()
    {
        explanation?.Stop();
        lockedLevelsExplanation.Node.IsActive = false;
    }

    private static void LockClicked() => UiManager.OpenWindow(WindowType.ZIVODAZ_URA_LOCKED_LEVEL_EXPLANATION);

    private static void HelpClicked()
    {
        // The help window reads this flag when it opens. Left set, it would keep the help the
        // player just asked for invisible during the pause.
        Data!.ShowHelpWithDelay = false;
        WindowManager.OpenWindow(WindowType.ZIVODAZ_URA_HELP, shouldPlaySfx: true);
    }

    private void SolitaireTypeChanged(SolitaireType solitaireType) => CloseAndThen(() =>
    {
        Singletons.Instance.GameManager.ScreenCounters.RecordGameSwitchedFromZivodazUra();
        Manager.DisplayZivodazUraScreen(solitaireType);
    });
}
