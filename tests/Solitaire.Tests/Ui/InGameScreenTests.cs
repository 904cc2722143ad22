/*
 * Checks the screen around a running game: button bar, counters, side menu, notices, the offer to
 * complete, and the clock that stops under windows. A test deals or loads a board on its own
 * stage, acts through taps, keys or the managers, lets frames or seconds pass and then reads nodes
 * by type or name. The length of the wait matters: a few frames catch an animation halfway, while
 * half a second or more lets it finish. The static properties lead to the stage in use, so two
 * stages must not overlap.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Players;
using SkiaSharp;

namespace Calyra.Solitaire.Tests;

public class InGameScreenTests
{
    private static GameCanvasUIManager Screen => Singletons.Instance.GameCanvasUIManager!;
    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static OptionsManager OptionsManager => Singletons.Instance.OptionsManager;

    /// <summary>
    /// The second lets the dealing finish, so the test starts from a board at rest.
    /// </summary>
    private static Stage Deal(SolitaireType type = SolitaireType.KLONDIKE_1_CARD, bool isPortrait = true)
    {
        var stage = isPortrait ? new Stage() : new Stage(1905, 1074);
        stage.Deal(type, 1);
        stage.Host.Seconds(1);
        return stage;
    }

    /// <summary>
    /// Gives the first text inside each visible part, which for a counter is its header.
    /// </summary>
    private static string[] Shown<T>(Node node) where T : Component =>
        [.. node.FindAll<T>(includeInactive: false).Select(part => part.Node.FindAll<Text>().First().Content)];

    /// <summary>
    /// The left-handed positions are the right-handed ones with the sign turned: the games button
    /// moves from -382 to 382.
    /// </summary>
    [Theory]
    [InlineData(true, true, -382, -127, 127, 382)]
    [InlineData(true, false, 382, 127, -127, -382)]
    [InlineData(false, true, -480, -159, 159, 480)]
    [InlineData(false, false, 480, 159, -159, -480)]
    public void TheButtonsChangeSidesWithTheHand(bool isPortrait, bool isRightHanded, float games, float play, float hint, float undo)
    {
        using var stage = Deal(isPortrait: isPortrait);
        // ChangeOption toggles, and the option is on at the start, so one call makes the player
        // left-handed.
        if (!isRightHanded) OptionsManager.ChangeOption(OptionType.RIGHT_HANDED);
        stage.Host.Frames(2);
        Assert.Equal([games, play, hint, undo], Screen.menuBarRT.Children.Select(button => button.AnchoredPosition.X));
    }

    /// <summary>
    /// The order counts as well: upright the score comes first, in a wide window the time does.
    /// </summary>
    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, true, "Score,Time,Moves")]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, false, "Time,Moves")]
    [InlineData(SolitaireType.VEGAS_3_CARDS, true, "Score,Vegas Score,Time")]
    [InlineData(SolitaireType.VEGAS_3_CARDS, false, "Time,Score,Vegas Score")]
    public void CountersFitTheGameAndTheScreen(SolitaireType type, bool isPortrait, string counters)
    {
        using var stage = Deal(type, isPortrait);
        Assert.Equal(counters, string.Join(',', Shown<Counter>(Screen.Node)));
        OptionsManager.ChangeOption(OptionType.SHOW_TIME);
        Assert.DoesNotContain("Time", Shown<Counter>(Screen.Node));
    }

    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, AmountOfCardsInStockMode.ON, 1)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, AmountOfCardsInStockMode.OFF, 0)]
    [InlineData(SolitaireType.SPIDER_SUIT1, AmountOfCardsInStockMode.ON, 0)]
    [InlineData(SolitaireType.FORTY_THIEVES, AmountOfCardsInStockMode.ON, 2)]
    public void TheCardsLeftAreCounted(SolitaireType type, AmountOfCardsInStockMode mode, int counters)
    {
        using var stage = Deal(type);
        // A game with a waste gets a card on it first, so that the waste has something to count.
        if (stage.Game.Waste is not null) stage.Game.CardClicked(stage.Game.Stock!.TopCard!);
        stage.Host.Seconds(1);
        OptionsManager.SetAmountOfCardsInStockMode(mode);
        // The mode is set in the upright layout and read in the wide one, so the counters have to
        // survive the change.
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(1);
        var shown = stage.Host.World.Root.FindAll<Text>(includeInactive: false).Where(text => text.Node.Parent!.Name == "CardsLeft").ToList();
        Assert.Equal(counters, shown.Count);
        if (counters > 0) Assert.Contains($"{stage.Game.Stock!.CardsCount}", shown.Select(text => text.Content));
    }

    [Fact]
    public void TheMenuSlidesInFromItsButtonAndStandsAtOnceOtherwise()
    {
        using var stage = Deal();
        var bar = Screen.menuBarRT.Get<CanvasGroup>()!;
        stage.Host.Tap(Screen.inGameMenuButtonRT);
        var panel = stage.Host.World.Root.FindAll<SideMenu>().Single().Panel;
        // Right after the tap the panel is still far outside on the left, while the bar is already
        // hidden.
        Assert.True(panel.AnchoredPosition.X < -300);
        Assert.Equal(0, bar.Alpha);

        // Closing during the slide wins over it, and the table can be played at once.
        stage.Host.World.Root.FindAll<MenuUiManager>().Single().CloseClicked();
        stage.Host.Frames(2);
        Assert.False(Windows.AreAnyWindowsOpen());
        stage.Host.Tap(Stage.PointOn(stage.MovableCards[0]));
        // An undo record proves that the tap moved a card, although the panel may still be on its
        // way out.
        Assert.NotEmpty(stage.Game.UndoManager.UndoRecords);
        stage.Host.Seconds(0.5f);
        Assert.Empty(stage.Host.World.Root.FindAll<SideMenu>());
        Assert.Equal(1, bar.Alpha);

        // Opened by key the menu has no button to slide from and stands at its resting place at
        // once.
        stage.Host.PressKey(Key.P);
        var menu = stage.Host.World.Root.FindAll<SideMenu>().Single();
        Assert.Equal(menu.Rest, menu.Panel.AnchoredPosition);
    }

    [Fact]
    public void InAWideWindowTheMenuKeepsItsSizeWhileItSlidesAway()
    {
        using var stage = new Stage(1440, 900);
        stage.Host.Tap(Screen.inGameMenuButtonRT);
        stage.Host.Seconds(1);
        var panel = stage.Host.World.Root.FindAll<SideMenu>().Single().Panel;
        var size = SizeOnScreen();
        stage.Host.World.Root.FindAll<MenuUiManager>().Single().CloseClicked();
        stage.Host.Frames(2);
        // Two frames into the closing slide the panel must still measure the same on the screen.
        Assert.Equal(size, SizeOnScreen());

        // Measured between two corners in screen points, so a change of scale shows up too;
        // rounding hides fractions of a pixel.
        Vector2 SizeOnScreen() => Vector2.Round(panel.ToScreenPoint(new(panel.Rect.Right, panel.Rect.Top)) - panel.ToScreenPoint(new(panel.Rect.Left, panel.Rect.Bottom)));
    }

    [Fact]
    public void NoBarStaysHalfSeenWhenTheNextWindowOpensAtOnce()
    {
        using var stage = Deal();
        stage.Host.Tap(Screen.inGameMenuButtonRT);
        stage.Host.Seconds(0.5f);
        // Escape starts to fade the bar back in, and two frames later the next window interrupts
        // that. The button must end at full alpha, not at the value it had then.
        stage.Host.PressKey(Key.Escape);
        stage.Host.Frames(2);
        Singletons.Instance.UiHub.DisplayNewGameMenu(NewGameOpenSource.GAME);
        stage.Host.Seconds(1);
        Assert.Equal(1, Screen.inGameMenuButtonRT.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void AWindowThatOpensBeforeALoadedGameStopsItsClock()
    {
        var store = new Store();
        // The first stage has to be gone before the next begins: its disposal leaves the autosave
        // that is loaded below.
        using (var stage = new Stage(store: store))
        {
            stage.TapSomething(new Random(1));
            stage.Host.Seconds(5);
        }
        using var next = new Stage(store: store);
        Singletons.Instance.GameManager.StartGameRequested(GameStartupData.SetSavedGame(SaveSlotType.ON_EXIT_AUTOSAVE));
        // Opened right after the request, before the game is there. About 5 seconds were played; a
        // clock that ran under the window would show some 10 and miss the range up to 7. Once the
        // window closes, 5 more lead to the second range.
        Singletons.Instance.UiHub.DisplayMoreGames();
        next.Host.Seconds(5);
        Assert.InRange(next.Game.InGameStats.Timer, 1, 7);
        Windows.CloseTopWindow();
        next.Host.Seconds(5);
        Assert.InRange(next.Game.InGameStats.Timer, 9, 13);
    }

    [Fact]
    public void TheOfferToCompleteSpiderStandsBelowTheFoundations()
    {
        const string suit = "KH QH JH TH 9H 8H 7H 6H 5H 4H 3H 2H AH";
        using var stage = new Stage(1905, 1074);
        // Cutting the last three characters takes the ace off the run, so it lies alone on pile 1.
        // With seven full foundations that makes 104 cards, one step from the end.
        stage.Load(BoardText.Parse(SolitaireType.SPIDER_SUIT1, [.. Enumerable.Range(0, 7).Select(place => $"FOUNDATION {place}: {suit}"), "PILE 0: " + suit[..^3], "PILE 1: AH"]));
        var offer = stage.Host.World.Root.FindAll<PushButton>(includeInactive: false).Single(button => button.Node.Parent!.Name == "AutoComplete");
        // Only the horizontal place is compared, with 10 pixels of tolerance.
        Assert.Equal(((FoundationUIConnector)stage.Game.Foundations[0].UIConnector).Node.ScreenPosition.X, offer.Node.ScreenPosition.X, 10f);
    }

    [Fact]
    public void TheOfferToCompleteStandsAboveTheBadgeOfTheMode()
    {
        using var stage = new Stage();
        // Four ordered suits on four piles make the game ready to complete, and the daily
        // challenge brings the badge.
        stage.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, [.. "HCDS".Select((suit, pile) => $"PILE {pile}: " + string.Join(' ', "KQJT98765432A".Select(rank => $"{rank}{suit}")))]),
            GameStartupData.SetDailyChallenge(SolitaireType.KLONDIKE_1_CARD, CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow), 0));
        var offer = stage.Host.World.Root.FindAll<PushButton>(includeInactive: false).Single(button => button.Node.Parent!.Name == "AutoComplete").Node;
        var badge = stage.Host.World.Root.FindAll<ContentFitter>(includeInactive: false).Single(fitter => fitter.Node.Name == "PlayMode").Node;
        // The lower edge of the offer is converted to the badge's coordinates, where larger Y is
        // higher.
        Assert.True(offer.PointIn(badge, new(0, offer.Rect.Bottom)).Y > badge.Rect.Top);
    }

    [Fact]
    public void TheBoardTurnsWithTheWindowWhileItCompletesItself()
    {
        using var stage = new Stage();
        stage.Load(BoardText.Parse(SolitaireType.CLASSIC_YUKON, [.. "HCDS".Select((suit, pile) => $"PILE {pile}: " + string.Join(' ', "KQJT98765432A".Select(rank => $"{rank}{suit}")))]));
        Singletons.Instance.UiHub.AutoCompleteClicked();
        stage.Host.Seconds(0.5f);
        // Turned while cards are still moving: the state has to stay AUTO_COMPLETE, and the run
        // must then reach the end by itself.
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(0.5f);
        Assert.Equal(SolitaireGameState.AUTO_COMPLETE, stage.Game.GameState);
        Assert.False(Singletons.Instance.UiHub.IsPortraitOrientation);
        Assert.True(stage.Host.Until(() => stage.Game.GameState == SolitaireGameState.GAME_FINISHED, mostSeconds: 60));
    }

    [Fact]
    public void AnEntryOfTheMenuLeavesTheGamePausedUnderItsWindow()
    {
        using var stage = Deal();
        stage.TapSomething(new Random(1));
        stage.Host.Seconds(1);
        stage.Host.PressKey(Key.P);
        // Read while the menu is open. The time must stay the same under the quit window that
        // takes the menu's place, and run on by about 3 seconds once that is closed.
        var time = stage.Game.InGameStats.Timer;
        stage.Host.World.Root.FindAll<MenuUiManager>().Single().QuitAppClicked();
        stage.Host.Seconds(3);
        Assert.Equal(WindowType.SHOULD_QUIT_APP, Windows.GetTopWindow());
        Assert.Equal(time, stage.Game.InGameStats.Timer);
        Windows.CloseTopWindow();
        stage.Host.Seconds(3);
        Assert.InRange(stage.Game.InGameStats.Timer, time + 2, time + 4);
    }

    [Fact]
    public void ANoticeReplacesTheOneBeforeAndFadesAway()
    {
        using var stage = Deal(SolitaireType.SPIDER_SUIT1);
        Singletons.Instance.UiHub.ShowNotification(NotificationType.GAME_SAVED);
        // Shown directly after the first notice. Single would fail if both were still there, and
        // the text tells which one stayed.
        Singletons.Instance.UiHub.ShowNotification(NotificationType.NO_HINTS);
        stage.Host.Seconds(2.3f);
        var notice = stage.Host.World.Root.FindAll<Text>(includeInactive: false).Single(text => text.Node.Parent!.Name == "Notice");
        Assert.Equal("No hints to show", notice.Content);
        // 3.1 seconds after it was shown the notice is gone.
        stage.Host.Seconds(0.8f);
        Assert.False(notice.Node.IsActiveInTree);
    }

    [Fact]
    public void ACardUnderAnExplanationCanBeTapped()
    {
        using var stage = Deal(SolitaireType.CLASSIC_FREECELL, isPortrait: false);
        var hub = Singletons.Instance.UiHub;
        hub.ShowFreecellImpossibleMoveExplanation([stage.Game.Piles[0]], 5);
        stage.Host.Seconds(1);
        var explanation = stage.Host.World.Root.FindAll<CanvasGroup>(includeInactive: false).Single(part => part.Node.Name == "FreecellExplanation").Node;
        var card = Stage.NodeOf(stage.Game.Piles[3].TopCard!);
        // Moves the card beneath the explanation, to a point 40% of its width left of the middle.
        // The distance is in screen pixels, so it is divided by the canvas scale before it is
        // added to the anchored position.
        card.AnchoredPosition += (explanation.ToScreenPoint(new(-0.4f * explanation.Width, 0)) - Stage.PointOn(card)) / hub.GetGameCanvasScale();
        stage.Host.Tap(Stage.PointOn(card));
        // The tap is counted by the game, so the explanation let it through.
        Assert.Equal(1, stage.Game.InGameStats.Taps);
    }

    [Fact]
    public void PartsFollowTheDarkMode()
    {
        using var stage = Deal();
        Windows.OpenWindow(WindowType.SHOULD_QUIT_APP, shouldPlaySfx: false);
        stage.Host.Seconds(1);
        var title = stage.Host.World.Root.FindAll<Popup>().Single().Node.FindAll<Text>().First();
        Assert.Equal((SKColorF)Look.Ink.Day, title.Color);
        OptionsManager.ChangeOption(OptionType.DARK_MODE);
        // No frame passes after the switch, so a text that is already open takes the dark colour
        // at once.
        Assert.Equal((SKColorF)Look.Ink.Dark, title.Color);
    }
}
