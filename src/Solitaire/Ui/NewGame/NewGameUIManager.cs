/*
 * Shows the bottom panel from which the player restarts, starts a new deal or changes to another
 * way to play. Build makes all buttons and tiles once; Initialize then decides at each opening
 * which of them are active, places them, and slides the panel in. The upper box follows the mode
 * of the present game and appears only when the panel was opened from a game. Taps end in requests
 * to the managers, most of them after the panel has been told to close.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The panel that leads to the next game: the same deal again, a new one, or another way to play. What it shows depends
/// on where it was opened and on how the present game is played.
/// </summary>
public sealed class NewGameUIManager : AbstractUiWindow
{
    private const float SoftButton = 116, Gap = 24;

    /// <summary>The size of names that the look is made for.</summary>
    private const float UsualNameSize = 64;

    private BottomPanel panel = null!;
    private Node topBox = null!;
    private PushButton newGameButton = null!;
    private PushButton restartButton = null!;
    private Node solvableGames = null!;
    private CheckBox solvableBox = null!;
    private Node noSolvableGames = null!;
    private Node modes = null!;
    private Node journeyButton = null!;

    // On a wide screen four tiles are as high as what stands beside them.
    private float TileHeight => IsPortrait ? 124 : 103;
    private float LineHeight => IsPortrait ? 116 : 188;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static OptionsManager OptionsManager => Singletons.Instance.OptionsManager;
    /// <summary>
    /// Needs a game to be present, even when the panel is opened from elsewhere, since the note
    /// below the title asks for its name.
    /// </summary>
    private static SolitaireType PlayedType => Singletons.Instance.Game!.SolitaireType;
    /// <summary>
    /// Without game data the mode counts as RANDOM, which ShowGame treats as free play.
    /// </summary>
    private static PlayMode Mode => GameManager.CurrentGameData?.PlayMode ?? PlayMode.RANDOM;

    protected override void Build()
    {
        panel = BottomPanel.On(Node, () => Localization.NewGame, NameOfGame, BackClicked);
        BuildTopBox(topBox = panel.Left.AddColumn(Gap));
        modes = new Node("Modes", panel.Right);
        var sign = IsPortrait ? 88 : 75;
        modes.AddModeTile("cards", Look.TileStatistics, () => Localization.ClassicGame, StartSingleGameClicked, sign);
        journeyButton = modes.AddModeTile("journey", Look.TileJourneys, () => Localization.Journey, JourneyButtonClicked, sign);
        modes.AddModeTile("calendar", Look.TileDaily, () => Localization.DailyChallenge, DailyChallengeClicked, sign);
        modes.AddModeTile("ladder", Look.TileLadder, () => Localization.ZivodazUra, ZivodazUraClicked, sign);
        modes.ShareTextSize();
        // Comes last because it looks for the names inside the two finished boxes.
        SetNameSizes();
    }

    /// <summary>
    /// The mode is added only for the three special ways to play, as name, dot, mode. The panel
    /// keeps this as a function, so a refresh reads the game that is played by then.
    /// </summary>
    private string NameOfGame()
    {
        var name = Localization.LongGameNameText(PlayedType, false);
        return Mode is PlayMode.DAILY_CHALLENGE or PlayMode.ZIVODAZ_URA or PlayMode.JOURNEY ? $"{name} · {Localization.GetGameMode(Mode)}" : name;
    }

    private void BuildTopBox(Node box)
    {
        // The empty action is never the final one for a visible button: ShowGame sets the action,
        // icon and words before the box is seen.
        newGameButton = box.AddButton(ButtonKind.Primary, () => Localization.NewGame, () => { }, "new-game");
        restartButton = box.AddButton(ButtonKind.Soft, () => Localization.Restart, RestartClicked, "restart");
        solvableGames = AddLine(box, Look.Ink, () => Localization.SolvableGamesOnly);
        solvableGames.AddIcon("solvable", 56, Look.Brand).Node.At(Side.Right, Look.Space3, 0, 56, 56);
        solvableBox = CheckBox.On(solvableGames, OptionsManager.OnlySolvableGames, _ => SolvableGameToggle());
        solvableBox.Node.At(Side.Left, Look.Space3, 0, 60, 60);
        // A tap anywhere on the line counts as a tap on the box.
        solvableGames.Add<Button>(line => line.OnTap = solvableBox.Tap);
        noSolvableGames = AddLine(box, Look.Ink2, () => Localization.SolvableGamesNotAvailableForGame);
        noSolvableGames.AddIcon("info", 56, Look.Ink2).Node.At(Side.Left, Look.Space3, 0, 56, 56);
    }

    private Node AddLine(Node box, Tone ink, Func<string> words)
    {
        var line = new Node("Line", box).Wants(-1, LineHeight);
        line.AddPlate(PlateStyle.Group);
        // The margins keep the words clear of the signs at both ends of the line.
        line.AddText(Look.Row, ink, words, TextAlignment.Left).Node.Fill(120, 10, 110, 10);
        return line;
    }

    public override void ChangeLanguage()
    {
        base.ChangeLanguage();
        SetNameSizes();
    }

    /// <summary>Languages with long words ask for smaller names.</summary>
    private void SetNameSizes()
    {
        // With a font size of 48 the scale is 48 / 64 = 0.75. It is applied to the sizes of the
        // look and not to the present ones, so repeated language changes do not add up.
        var scale = Localization.NewGameMenuButtonsFontSize / UsualNameSize;
        foreach (var name in topBox.FindAll<PushButton>()) name.Label!.Node.Get<Wording>()!.SetSize(Look.Button.Size * scale);
        foreach (var name in modes.FindAll<Wording>()) name.SetSize(Look.Row.Size * scale);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        // Opened from elsewhere, the whole upper box is hidden and its buttons need no update.
        var isFromGame = UiManager.GameCanvasUiData.NewGameOpenSource == NewGameOpenSource.GAME;
        topBox.IsActive = isFromGame;
        if (isFromGame) ShowGame(Mode);
        journeyButton.IsActive = UiManager.ShouldShowJourneyComponents();
        // Must follow the choice about the journey tile, because only active tiles get a place.
        PlaceModes();
        // The panel outlives a single opening, so its title and the name of the game are read
        // again. Fit comes after everything that changes the content, and the slide after Fit.
        panel.Title.Node.Get<Wording>()!.Refresh();
        panel.Note.Node.Get<Wording>()!.Refresh();
        panel.Fit();
        panel.SlideIn();
    }

    public override void ContinueFrom(AbstractUiWindow before) => UiManager.NewGameMenuOpened();

    /// <summary>
    /// On a journey the first button leads back to the map and Restart is the main one. In a daily
    /// challenge or ZIVODAZ_URA only Restart is left, as a soft button. In all other modes both are
    /// shown, with the new game as the main one.
    /// </summary>
    private void ShowGame(PlayMode mode)
    {
        var isJourney = mode == PlayMode.JOURNEY;
        var isFree = mode is not (PlayMode.JOURNEY or PlayMode.DAILY_CHALLENGE or PlayMode.ZIVODAZ_URA);
        var isVegas = PlayedType.IsVegas();

        newGameButton.Node.IsActive = isJourney || isFree;
        newGameButton.OnTap = isJourney ? JourneyButtonClicked : StartNewGameClicked;
        newGameButton.ChangeIcon(isJourney ? "journey" : "new-game");
        newGameButton.Label!.Node.Get<Wording>()!.Say(() => isJourney ? Localization.BackToTheMapNewGameButton() : Localization.NewGame);
        // Who lost his way on a journey wants to try the same deal again.
        SetKind(newGameButton, isMain: !isJourney);
        SetKind(restartButton, isMain: isJourney);

        // At most one of these two lines is active: the check box in free play, or the note in its
        // place when the game is a Vegas one.
        solvableGames.IsActive = isFree && !isVegas;
        noSolvableGames.IsActive = isFree && isVegas;
        // The option may have changed since the box was built. It is set quietly because the box's
        // callback would flip the stored option.
        solvableBox.SetQuietly(OptionsManager.OnlySolvableGames);
    }

    private static void SetKind(PushButton button, bool isMain)
    {
        button.Kind = isMain ? ButtonKind.Primary : ButtonKind.Soft;
        button.Node.Wants(-1, isMain ? Buttons.Main : SoftButton);
    }

    /// <summary>
    /// Hidden tiles are skipped, so no hole is left. Without the journey tile the other three take
    /// places 0, 1 and 2, and the height is worked out for three instead of four.
    /// </summary>
    private void PlaceModes()
    {
        var columns = IsPortrait ? 2 : 1;
        var tiles = modes.Children.Where(tile => tile.IsActive).ToList();
        for (var place = 0; place < tiles.Count; place++) tiles[place].InGrid(place, columns, TileHeight, Gap);
        modes.Wants(-1, TileGrid.HeightOfGrid(tiles.Count, columns, TileHeight, Gap));
    }

    /// <summary>
    /// Closing waits for the slide: CloseSelf is handed over as the action to run at its end.
    /// </summary>
    public override void BackClicked() => panel.SlideOut(CloseSelf);

    public override void CloseSelf()
    {
        base.CloseSelf();
        UiManager.NewGameMenuClosed();
    }

    /// <summary>
    /// Loads the deal kept in the RESTART slot, so the same cards come again instead of a new deal.
    /// </summary>
    private void RestartClicked()
    {
        BackClicked();
        GameManager.StartGameRequested(GameStartupData.SetSavedGame(SaveSlotType.RESTART));
    }

    /// <summary>
    /// Used by the new-game button outside a journey and by the tile for a classic game, so both
    /// are counted as starts from this menu. The new deal is of the type now played.
    /// </summary>
    private void StartNewGameClicked()
    {
        GameManager.ScreenCounters.RecordGameStartedFromNewGameMenu();
        GameManager.StartGameRequested(GameStartupData.SetNewGame(PlayedType));
    }

    private void StartSingleGameClicked()
    {
        BackClicked();
        StartNewGameClicked();
    }

    /// <summary>
    /// Flips the stored option without looking at the state of the box. The two therefore have to
    /// agree before a tap, which ShowGame sees to.
    /// </summary>
    private void SolvableGameToggle() => OptionsManager.ChangeOption(OptionType.DEAL_ONLY_SOLVABLE_GAMES);

    /// <summary>The map may lie open below, when the panel was called from there.</summary>
    private void JourneyButtonClicked() => CloseAndThen(() =>
    {
        if (!WindowManager.IsWindowOpen(WindowType.JOURNEY_MAP)) UiManager.DisplayJourneyMap();
    });

    private void DailyChallengeClicked() => CloseAndThen(() => GameManager.DailyChallengeManager.DisplayDailyChallenges(null, PlayedType));
    private void ZivodazUraClicked() => CloseAndThen(() => GameManager.ZivodazUraManager.DisplayZivodazUraScreen(PlayedType));
}
