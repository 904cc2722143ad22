using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The ways on from a win: the next game, the ways to play or the panel of the mode, and four small buttons. What leads to a
/// window that doesn't exist is left out, and the others take its place.
/// </summary>
public sealed class EndGameButtons : Component
{
    private const float SecondsUntilGlare = 6, SlideDistance = 1100;
    private const float SCREEN_SLIDE_IN_DURATION_DEFAULT = 0.5f, SCREEN_SLIDE_IN_DURATION_SLOW = 0.7f;

    private static readonly PlateStyle Panel = new(Look.PanelOnTable.Faded(0.62f)) { Radius = Look.LargeGroupRadius };
    private static readonly PlateStyle Shade = new(SKColors.White.Faded(0.16f)) { Radius = Look.GroupRadius };

    /// <summary>A place: its middle from the middle of the reference area, y downwards, and its size.</summary>
    private readonly record struct Place(float X, float Y, float Width, float Height)
    {
        public Node Node(string name, Node parent) => new Node(name, parent).At(Side.Middle, X, Y, Width, Height);
    }

    /// <summary>With an area the mode has a panel of its own; Kiv then stands beside the main button or has his own panel, too.</summary>
    private sealed record Places(Place Main, Place Ways, Place Small, Place MainWithArea, Place Area, Place Kiv, Place SmallWithArea);

    private static readonly Places Portrait = new(
        Main: new(0, 118, 978, 132), Ways: new(0, 378, 978, 273), Small: new(0, 672, 978, 140),
        MainWithArea: new(-124, 480, 730, 132), Area: new(0, 202, 978, 315), Kiv: new(371, 512, 230, 256), SmallWithArea: new(0, 740, 978, 140));

    private static readonly Places Landscape = new(
        Main: new(-313, 330, 1020, 132), Ways: new(633, -120, 550, 750), Small: new(633, 364, 550, 140),
        MainWithArea: new(-313, 330, 1020, 132), Area: new(633, -358, 550, 275), Kiv: new(633, 37, 550, 435), SmallWithArea: new(633, 364, 550, 140));

    private Places places = null!;
    private bool isPortrait;
    private EndGameUiData results = null!;
    private EndGameModeArea? modeArea;
    private PushButton nextGame = null!;
    private Node? statistics;
    private Routine? highlight;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;
    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static GameManager GameManager => Singletons.Instance.GameManager;

    /// <summary>For the mascot's button, which leads to his stories; null while there are none.</summary>
    public Node? KivSlot { get; private set; }

    public static EndGameButtons On(Node place, EndGameUiData results, bool isPortrait)
    {
        var made = place.Add<EndGameButtons>();
        (made.results, made.isPortrait, made.places) = (results, isPortrait, isPortrait ? Portrait : Landscape);
        made.modeArea = EndGameModeArea.Of(results.PlayMode);
        made.Build();
        return made;
    }

    private void Build()
    {
        var hasArea = modeArea is not null;
        var main = hasArea ? places.MainWithArea : places.Main;
        nextGame = Node.AddButton(ButtonKind.Primary, () => hasArea ? Localization.EndGameNextChallengeButton() : Localization.NewGame, NewGameClicked, hasArea ? "calendar" : "new-game");
        nextGame.Node.At(Side.Middle, main.X, main.Y, main.Width, main.Height);
        var small = hasArea ? places.SmallWithArea : places.Small;
        if (modeArea is not null)
        {
            var area = places.Area.Node("Mode", Node);
            area.AddPlate(Panel).Touchable = false;
            area.Add(modeArea);
            if (Windows.HasWindow(WindowType.KIV_STORIES_END_GAME)) KivSlot = places.Kiv.Node("Kiv", Node);
        }
        else if (!AddWays() && isPortrait) small = small with { Y = places.Ways.Y };
        AddSmallButtons(small.Node("Small", Node), hasArea);
    }

    /// <returns>False when there is no other way to play.</returns>
    private bool AddWays()
    {
        List<(string Icon, SKColor Color, Func<string> Words, WindowType Window)> ways =
        [
            ("journey", Look.TileJourneys, () => Localization.JourneyButtonEndGame(isPortrait), WindowType.JOURNEY_MAP),
            ("calendar", Look.TileDaily, () => Localization.DailyChallengeButtonEndGame(isPortrait), WindowType.DAILY_CHALLENGE),
            ("ladder", Look.TileLadder, () => Localization.ZivodazUraButtonEndGame(isPortrait), WindowType.ZIVODAZ_URA),
        ];
        ways.RemoveAll(way => !Windows.HasWindow(way.Window));
        if (!Singletons.Instance.UiHub.ShouldShowJourneyComponents()) ways.RemoveAll(way => way.Window == WindowType.JOURNEY_MAP);
        var hasStories = Windows.HasWindow(WindowType.KIV_STORIES_END_GAME);
        var count = ways.Count + (hasStories ? 1 : 0);
        if (count == 0) return false;

        var panel = places.Ways.Node("Ways", Node);
        panel.AddPlate(Panel).Touchable = false;
        if (hasStories) KivSlot = Part(panel, 0, count, isAcross: isPortrait);
        foreach (var (icon, color, words, window) in ways)
        {
            var way = Part(panel, count - ways.Count + ways.FindIndex(other => other.Window == window), count, isAcross: isPortrait);
            AddTap(way, () => Windows.OpenWindow(window, shouldPlaySfx: true));
            var tile = way.AddLeafTile(icon, 124, color);
            var name = way.AddText(isPortrait ? Look.TileName : Look.MenuRow, SKColors.White, words, isPortrait ? TextAlignment.Center : TextAlignment.Left);
            if (isPortrait)
            {
                tile.At(Side.Top, 0, 38, 124, 124);
                name.Node.Across(172, 90, 8, 8);
            }
            else
            {
                tile.At(Side.Left, 40, 0, 124, 124);
                name.Node.Fill(left: 206, right: 16);
            }
        }
        return true;
    }

    private void AddSmallButtons(Node row, bool hasArea)
    {
        List<(string Icon, Func<string> Words, Action Tapped)> buttons = [("restart", () => Localization.Restart, RestartClicked)];
        if (isPortrait || hasArea) buttons.Insert(0, ("games", () => Localization.ChangeGameButtonEndGame(!isPortrait), HomeClicked));
        if (Windows.HasWindow(WindowType.STATISTICS)) buttons.Add(("statistics", () => Localization.StatisticsEndGame, StatsClicked));
        for (var index = 0; index < buttons.Count; index++)
        {
            var (icon, words, tapped) = buttons[index];
            var button = Part(row, index, buttons.Count, isAcross: true);
            AddTap(button, tapped);
            button.AddIcon(icon, 58, SKColors.White).Node.At(Side.Top, 0, 10, 58, 58);
            button.AddText(Look.Note, SKColors.White, words).Node.Across(74, 60, 4, 4);
            if (icon == "statistics") statistics = button;
        }
    }

    private static Node Part(Node row, int index, int count, bool isAcross)
    {
        var part = new Node("Part", row).Fill();
        (part.AnchorMin, part.AnchorMax) = isAcross
            ? (new Vector2((float)index / count, 0), new Vector2((index + 1f) / count, 1))
            : (new Vector2(0, 1 - (index + 1f) / count), new Vector2(1, 1 - (float)index / count));
        return part;
    }

    private static void AddTap(Node node, Action tapped)
    {
        node.AddTouchArea();
        node.AddTap(new Node("Shade", node).Fill(8, 8, 8, 8).AddPlate(Shade), tapped);
    }

    public void Show(bool isFirstDisplay)
    {
        if (isFirstDisplay)
            Run(CalyraCommon.Animate(modeArea is not null && isPortrait ? SCREEN_SLIDE_IN_DURATION_SLOW : SCREEN_SLIDE_IN_DURATION_DEFAULT, t => Node.AnchoredPosition = new Vector2(0, SlideDistance * (t - 1))));
        modeArea?.Show(results, isFirstDisplay);
        SlideboxAnimationUiConnector.On(nextGame).RunSlideboxAnimation(shouldPlaySfx: true, SecondsUntilGlare);
        if (statistics is not null && results.FocusOnStatisticsTab != PlayerPerformanceType.ALL_TIME_STATS) Run(PointAtStatistics(statistics));
    }

    private IEnumerator<Wait?> PointAtStatistics(Node button)
    {
        yield return Wait.Seconds(2);
        while (true)
        {
            yield return Run(CalyraCommon.ChangeScaleGradually(button, 0.5f, 1.3f, 1.3f, EasingKind.CubicIn));
            yield return Wait.Seconds(1);
            yield return Run(CalyraCommon.ChangeScaleGradually(button, 0.5f, 1, 1, EasingKind.CubicOut));
            yield return Wait.Seconds(5);
        }
    }

    /// <summary>Draws the eye to the way on, as after a tap on a trophy.</summary>
    public void HighlightNextGame()
    {
        if (highlight is null or { HasEnded: true }) highlight = Run(Highlight());
    }

    private IEnumerator<Wait?> Highlight()
    {
        yield return Run(CalyraCommon.ChangeScaleGradually(nextGame.Node, 0.4f, 1.14f, 1.14f));
        yield return Run(CalyraCommon.ChangeScaleGradually(nextGame.Node, 0.4f, 1, 1));
    }

    private static void PlayClick() => Singletons.Instance.UiHub.PlaySFX(SoundableActions.BUTTON_CLICKED);

    private static void NewGameClicked()
    {
        PlayClick();
        GameManager.StartNextGameFromEndGameContinueClicked(isFromAlbum: false);
    }

    private static void HomeClicked()
    {
        PlayClick();
        Singletons.Instance.InspectorData.PlayClicked();
    }

    private static void RestartClicked() => GameManager.StartGameRequested(GameStartupData.SetSavedGame(SaveSlotType.RESTART));

    private void StatsClicked() => GameManager.DisplayPlayerStatistics(
        WindowType.END_GAME, results.FocusOnStatisticsTab, results.TotalScore, results.Time, results.Moves);
}
