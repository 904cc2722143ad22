/*
 * Lays out the buttons beneath a win and reacts to their taps. On stores the results, asks for the
 * panel of the play mode and calls Build, which takes one of two layouts and adds the main button,
 * the panel or the other ways to play, and the small buttons. The owner then calls Show, which
 * slides everything in and starts the animations. Whether modeArea is null decides the layout, the
 * main button's words and icon, and who provides KivSlot.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The ways on from a win: the next game, the other ways to play or the panel of the mode, and small buttons.</summary>
public sealed class EndGameButtons : Component
{
    private const float SecondsUntilGlare = 6, SlideDistance = 1100, BetweenNames = 16;
    private const float SCREEN_SLIDE_IN_DURATION_DEFAULT = 0.5f, SCREEN_SLIDE_IN_DURATION_SLOW = 0.7f;

    private static readonly PlateStyle Panel = new(Look.PanelOnTable.Faded(0.62f)) { Radius = Look.LargeGroupRadius };

    /// <summary>A place: its middle from the middle of the reference area, y downwards, and its size.</summary>
    private readonly record struct Place(float X, float Y, float Width, float Height)
    {
        public Node Node(string name, Node parent) => new Node(name, parent).AtMiddle(X, Y, Width, Height);
    }

    /// <summary>With an area the mode has a panel of its own; Kiv then stands beside the main button or has his own panel, too.</summary>
    private sealed record Places(Place Main, Place Ways, Place Small, Place MainWithArea, Place Area, Place Kiv, Place SmallWithArea);

    /// <summary>
    /// In portrait the main button gives up width to the mascot when there is an area: it then
    /// spans -489 to 241, and his place begins at 371 - 115 = 256.
    /// </summary>
    private static readonly Places Portrait = new(
        Main: new(0, 118, 978, 132), Ways: new(0, 378, 978, 273), Small: new(0, 672, 978, 140),
        MainWithArea: new(-124, 480, 730, 132), Area: new(0, 202, 978, 315), Kiv: new(371, 512, 230, 256), SmallWithArea: new(0, 740, 978, 140));

    /// <summary>
    /// In landscape the main button is the same in both cases. Only the right column around x = 633
    /// changes, where the area and the mascot's panel share the height of the ways.
    /// </summary>
    private static readonly Places Landscape = new(
        Main: new(-313, 330, 1020, 132), Ways: new(633, -120, 550, 750), Small: new(633, 364, 594, 140),
        MainWithArea: new(-313, 330, 1020, 132), Area: new(633, -358, 550, 275), Kiv: new(633, 22, 550, 432), SmallWithArea: new(633, 356, 594, 160));

    private Places places = null!;
    private bool isPortrait;
    private EndGameUiData results = null!;
    /// <summary>
    /// Null when the mode has no panel of its own.
    /// </summary>
    private EndGameModeArea? modeArea;
    private PushButton nextGame = null!;
    private Node statisticsSign = null!;
    /// <summary>
    /// The latest run of Highlight, kept so that HighlightNextGame can tell whether it is still
    /// going.
    /// </summary>
    private Routine? highlight;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;
    private static GameManager GameManager => Singletons.Instance.GameManager;

    /// <summary>For the mascot's button, which leads to his stories.</summary>
    public Node KivSlot { get; private set; } = null!;

    public bool HasModeArea => modeArea is not null;

    /// <summary>Called before the picture for a friend is taken.</summary>
    public Action? Sharing { get; set; }

    public static EndGameButtons On(Node place, EndGameUiData results, bool isPortrait)
    {
        var made = place.Add<EndGameButtons>();
        (made.results, made.isPortrait, made.places) = (results, isPortrait, isPortrait ? Portrait : Landscape);
        // Must be known before Build, which chooses places and buttons by it.
        made.modeArea = EndGameModeArea.Of(results.PlayMode);
        made.Build();
        return made;
    }

    private void Build()
    {
        var hasArea = modeArea is not null;
        var main = hasArea ? places.MainWithArea : places.Main;
        nextGame = hasArea
            ? Node.AddButton(ButtonKind.Primary, () => Localization.EndGameNextChallengeButton(), NewGameClicked, modeArea!.Icon)
            : Node.AddButton(ButtonKind.Primary, () => Localization.NewGame, NewGameClicked, "new-game");
        nextGame.Node.AtMiddle(main.X, main.Y, main.Width, main.Height);
        // Either branch returns a node for the mascot, so KivSlot is set as soon as On returns.
        KivSlot = modeArea is null ? AddWays() : AddArea(modeArea);
        AddSmallButtons((hasArea ? places.SmallWithArea : places.Small).Node("Small", Node), hasArea);
    }

    /// <returns>The mascot's place.</returns>
    private Node AddArea(EndGameModeArea modeArea)
    {
        var area = places.Area.Node("Mode", Node);
        area.AddPlate(Panel).Touchable = false;
        area.Add(modeArea);
        var kivSlot = places.Kiv.Node("Kiv", Node);
        // In portrait he stands next to the main button without a panel behind him.
        if (!isPortrait) kivSlot.AddPlate(Panel).Touchable = false;
        return kivSlot;
    }

    /// <inheritdoc cref="AddArea"/>
    private Node AddWays()
    {
        var ways = places.Ways.Node("Ways", Node);
        ways.AddPlate(Panel).Touchable = false;
        return ways.AddWays(isPortrait);
    }

    private void AddSmallButtons(Node row, bool hasArea)
    {
        List<(string Icon, Func<string> Words, Action Tapped)> buttons =
        [
            ("restart", () => Localization.Restart, RestartClicked),
            ("statistics", () => Localization.StatisticsEndGame, StatsClicked),
            ("share", () => Localization.Share, ShareUsClicked),
        ];
        // Landscape without an area has three buttons; the other layouts begin with a fourth that
        // leads to the games.
        if (isPortrait || hasArea) buttons.Insert(0, ("games", () => Localization.ChangeGameButtonEndGame(false), HomeClicked));
        var names = new List<Text>();
        foreach (var (icon, words, tapped) in buttons)
        {
            // Fills the row only for now; ShareRoom gives the buttons their widths once all names
            // are known.
            var button = new Node(icon, row).Fill();
            button.AddTableTap(tapped);
            var sign = button.AddIcon(icon, 58, SKColors.White).Node.At(Side.Top, 0, 10, 58, 58);
            var name = button.AddText(isPortrait ? Look.Note : Look.Label, SKColors.White, words);
            name.Node.Across(74, 60, BetweenNames / 2, BetweenNames / 2);
            if (!isPortrait)
            {
                // A long name takes two lines; all begin on one.
                name.Node.Across(80, 80, BetweenNames / 2, BetweenNames / 2);
                name.VerticalAlignment = TextAlignment.Top;
            }
            // Kept for PointAt, which makes this sign pulse.
            if (icon == "statistics") statisticsSign = sign;
            names.Add(name);
        }
        // The first and the last name have a neighbour at one side only.
        row.Width += BetweenNames;
        // Widths come before the common text size, because that depends on the room each name has
        // got.
        ShareRoom(row, names);
        row.ShareTextSize();
    }

    /// <summary>Equally, unless a long name needs what others can spare.</summary>
    private void ShareRoom(Node row, List<Text> names)
    {
        // In portrait the row is 978 + 16 = 994 wide, so four names share 994 - 64 = 930.
        var room = row.Width - BetweenNames * names.Count;
        var needs = names.ConvertAll(name => name.WidthForLines(isPortrait ? 1 : 2));
        // Needs of 0 mean equal shares. With 930 for four names, a longest one of 230 needs 920
        // and fits; one of 250 would need 1000, so the real needs are passed on.
        if (needs.Max() * names.Count <= room) needs = names.ConvertAll(_ => 0f);
        // The gap taken off above is given back to each button, half of it on either side of its
        // name.
        names.ConvertAll(name => name.Node.Parent!).ShareWidth([.. room.Share(needs).Select(width => width + BetweenNames)]);
    }

    /// <summary>
    /// Call it after On has built everything. The slide belongs to the first display; the glare and
    /// the hint at the statistics start on later ones, too.
    /// </summary>
    public void Show(bool isFirstDisplay)
    {
        var slideSeconds = modeArea is not null && isPortrait ? SCREEN_SLIDE_IN_DURATION_SLOW : SCREEN_SLIDE_IN_DURATION_DEFAULT;
        // The whole node moves: at t = 0 it is 1100 away from its place, at 0.5 it is 550 away and
        // at 1 it has arrived.
        if (isFirstDisplay) Run(CalyraCommon.Animate(slideSeconds, t => Node.AnchoredPosition = new Vector2(0, SlideDistance * (t - 1))));
        modeArea?.Show(results, isFirstDisplay);
        SlideboxAnimationUiConnector.On(nextGame).RunSlideboxAnimation(shouldPlaySfx: true, SecondsUntilGlare);
        // The hint appears when the results ask for a particular tab, the same one that
        // StatsClicked opens.
        if (results.FocusOnStatisticsTab != PlayerPerformanceType.ALL_TIME_STATS) Run(PointAt(statisticsSign));
    }

    /// <summary>
    /// Never ends by itself. After two seconds the sign swells to 1.3 and back, and repeats this
    /// every 0.5 + 1 + 0.5 + 5 = 7 seconds.
    /// </summary>
    private IEnumerator<Wait?> PointAt(Node sign)
    {
        yield return Wait.Seconds(2);
        while (true)
        {
            yield return Run(CalyraCommon.ChangeScaleGradually(sign, 0.5f, 1.3f, 1.3f, EasingKind.CubicIn));
            yield return Wait.Seconds(1);
            yield return Run(CalyraCommon.ChangeScaleGradually(sign, 0.5f, 1, 1, EasingKind.CubicOut));
            yield return Wait.Seconds(5);
        }
    }

    /// <summary>Draws the eye to the way on, as after a tap on a trophy.</summary>
    public void HighlightNextGame()
    {
        // Taps during the 0.8 seconds of a running highlight are ignored, as two routines would
        // pull at the same scale.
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

    private void ShareUsClicked()
    {
        // Comes first, so that the owner can prepare the screen before sharing starts. Without a
        // handler it is skipped.
        Sharing?.Invoke();
        Singletons.Instance.ShareManager.ShareApp();
    }

    /// <summary>
    /// Starts from the save slot kept for restarts, not from a new deal.
    /// </summary>
    private static void RestartClicked() => GameManager.StartGameRequested(GameStartupData.SetSavedGame(SaveSlotType.RESTART));

    /// <summary>
    /// Hands over this game's score, time and moves along with the tab, so the statistics window
    /// can be opened for the game just won.
    /// </summary>
    private void StatsClicked() => GameManager.DisplayPlayerStatistics(
        WindowType.END_GAME, results.FocusOnStatisticsTab, results.OwnScore, results.Time, results.Moves);
}
