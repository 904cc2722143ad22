/*
 * Follows a won game in simulated time: the end window opens, cards fly along an outline, the
 * level bar fills, a reward may be offered, and the results lead to the next game. Win sets the
 * number of earlier wins, finishes the game and returns once the window is open, so the times in
 * most tests count from that moment. Screen, Texts and FlyingCards search the node tree or the
 * connectors anew at each use, because a resize or a new game changes what is there. The results
 * count as shown when their title is among the visible texts.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>From the last card to the next game, on the screen.</summary>
public sealed class EndGameTests : IDisposable
{
    private Stage stage = new();

    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static EndGameUiData Results => Singletons.Instance.UiHub.EndGameUiData!;
    private static GameManager Manager => Singletons.Instance.GameManager;

    /// <summary>
    /// Settings.Current is static and would carry over into the next test.
    /// </summary>
    public void Dispose()
    {
        stage.Dispose();
        Settings.Current = null;
    }

    /// <summary>
    /// The default stage is disposed before its successor is built, since the singletons serve one
    /// stage at a time.
    /// </summary>
    private void Open(int width, int height)
    {
        stage.Dispose();
        stage = new Stage(width, height);
    }

    /// <summary>
    /// Throws unless exactly one end screen is active, so it can be used only while that window is
    /// open.
    /// </summary>
    private EndGameUIManager Screen => stage.Host.World.Root.FindAll<EndGameUIManager>(includeInactive: false).Single();

    private IEnumerable<string> Texts => Screen.Node.FindAll<Text>(includeInactive: false).Select(text => text.Content);

    private bool AreResultsShown => Texts.Contains("You Won!");

    /// <summary>
    /// The count is set before the win, so winsBefore: 3 makes this the fourth win, the one that
    /// reaches the first reward.
    /// </summary>
    private void Win(int winsBefore = 0)
    {
        Manager.ThemesRewardsManager.Debug_SetNumberOfWinsAndRecalculateCurrentLevel(winsBefore);
        stage.Win();
        Assert.True(stage.Host.Until(() => Windows.IsWindowOpen(WindowType.END_GAME)));
    }

    /// <summary>
    /// Fails if the condition doesn't come true within the default limit of Until; otherwise gives
    /// the simulated seconds it took.
    /// </summary>
    private float SecondsUntil(Func<bool> condition)
    {
        var start = stage.Host.World.Time;
        Assert.True(stage.Host.Until(condition));
        return stage.Host.World.Time - start;
    }

    private List<Node> FlyingCards => Singletons.Instance.UiHub.CardsUIConnectors.Where(card => card.Node.IsActive).Select(card => card.Node).ToList();

    /// <summary>
    /// The square is centred, so left is minus half the side: 701 gives -350.5. In the same wide
    /// window 2000 earlier wins let it reach 300 further down and grow to 1013.
    /// </summary>
    [Theory]
    [InlineData(1074, 1905, 0, 1000, -500, -360)]
    [InlineData(1905, 1074, 0, 701, -350.5f, -137)]
    [InlineData(1905, 1074, 2000, 1013, -506.5f, -437)]
    [InlineData(1280, 900, 0, 977, -488.5f, -269.5f)]
    public void CardsFlyInASquareAboveTheLevelBar(int width, int height, int winsBefore, float side, float left, float bottom)
    {
        Open(width, height);
        Win(winsBefore);
        stage.Host.Seconds(2);
        var area = Results.AnimManager!.Area;
        // The corner is given in the board's coordinates and has to be converted to those of the
        // end screen before the comparison.
        var corner = Singletons.Instance.InspectorData.boardAreaRT.PointIn(Screen.Node, area.Corner);
        Assert.Equal(side, area.Side, 0.6f);
        Assert.InRange(Vector2.Distance(new Vector2(left, bottom), corner), 0, 1);
        // Two decks of 52 fly, whatever the game was played with. A card counts as visible if its
        // own image or the last one inside it is shown.
        Assert.Equal(104, FlyingCards.Count);
        Assert.All(FlyingCards, card => Assert.True(card.Get<Image>()!.Shown || card.FindAll<Image>().Last().Shown));
    }

    [Fact]
    public void OutlinesLieInTheirSquareWithRoomForACard()
    {
        Assert.Equal(new Vector2(450, 205.2f), StartOf(EndGameAnimationName.HEART, 0));
        Assert.Equal(new Vector2(306, 514.8f), StartOf(EndGameAnimationName.HOUSE, 1));
        // The two paths of the house share one deck: 43 and 9 make 52.
        Assert.Equal([43, 9], Dictionaries.EndGameAnimations[EndGameAnimationName.HOUSE].Paths.Select(path => path.NumberOfCardsPerDeck));

        static Vector2 StartOf(EndGameAnimationName picture, int path)
        {
            var track = new EndGameTrack(Dictionaries.EndGameAnimations[picture].Paths[path]);
            track.PreparePath(side: 900, cardHeight: 180);
            var place = track.GetPosForPercent(0);
            // An outline is closed, so its end has to meet its start.
            Assert.Equal(place, track.GetPosForPercent(1));
            return new Vector2(MathF.Round(place.X, 1), MathF.Round(place.Y, 1));
        }
    }

    [Fact]
    public void AFlightLastsSixSecondsAndLeadsToTheNextGame()
    {
        Win();
        var start = stage.Host.World.Time;
        var bar = Screen.Node.FindAll<LevelBar>().Single();
        Assert.True(stage.Host.Until(() => bar.Node.IsActive));
        // The bar starts empty and grows to 137 within two seconds, for one win of the four
        // needed.
        Assert.Equal(0, bar.Length, 0.1f);
        stage.Host.Seconds(2);
        Assert.Equal(137, bar.Length, 0.1f);
        Assert.Contains("1 of 4 wins", Texts);
        Assert.True(stage.Host.Until(() => AreResultsShown));
        // Counted from the opening of the window, not from the last move.
        Assert.Equal(5.8f, stage.Host.World.Time - start, 0.1f);
        stage.Host.Seconds(2);
        Assert.Contains("4:32", Texts);

        // Kept to recognise the next game as another object.
        var won = stage.Game;
        stage.Tap("New Game");
        Assert.True(stage.Host.Until(() => stage.Game != won && stage.Game.GameState == SolitaireGameState.DURING_GAME));
        stage.Host.Seconds(2);
        Assert.False(Windows.AreAnyWindowsOpen());
        Assert.Equal(0, Singletons.Instance.InspectorData.endGameGround.Alpha);
        stage.Check();
    }

    /// <summary>
    /// The results appear after about 5.8 seconds, so the first four values turn the window during
    /// the flight and 8 turns it afterwards.
    /// </summary>
    [Theory]
    [InlineData(0.2f)]
    [InlineData(1.2f)]
    [InlineData(3)]
    [InlineData(5.4f)]
    [InlineData(8)]
    public void ATurnedWindowGoesOnWithTheWin(float seconds)
    {
        Win();
        stage.Host.Seconds(seconds);
        // Read before the resize, as it decides what must survive: the figures, or cards that fly
        // inside the new bounds.
        var hadResults = AreResultsShown;
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(1);
        if (hadResults) Assert.Contains("4:32", Texts);
        else
            Assert.All(FlyingCards, card => Assert.True(new Rect(0, 0, 1905, 1074).Contains(HeadlessHost.CenterOf(card))));
        // Even the earliest turn is now more than 8 seconds old, so a flight that went on normally
        // is over.
        stage.Host.Seconds(7);
        Assert.True(AreResultsShown);
        Assert.Equal(0, Singletons.Instance.GameCanvasUIManager!.menuBarRT.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void ASkipLeadsToTheResultsAtOnce()
    {
        Win();
        stage.Host.Seconds(1.5f);
        stage.Host.Tap(FlyingCards[0]);
        // Without the tap about 4.3 seconds of the flight would be left.
        Assert.Equal(0.6f, SecondsUntil(() => AreResultsShown), 0.1f);
    }

    [Fact]
    public void WhoClicksOnSkipsTheFlightButPressesNoButtonOfTheResults()
    {
        // The stage is won directly, without waiting for the window, so that the clicks begin
        // before it opens. The place is where a button of the results will appear; the last click
        // proves it by starting a new game.
        stage.Win();
        var (won, place) = (stage.Game, stage.Host.World.ScreenSize / 2 - new Vector2(0, 118));
        stage.ClickOn(place, 9);
        Assert.True(AreResultsShown);
        // These clicks land on the button but come too soon after the skip to count. Only after a
        // pause of half a second does a click work.
        stage.ClickOn(place, 8);
        Assert.Same(won, stage.Game);
        stage.Host.Seconds(0.5f);
        stage.ClickOn(place, 1);
        Assert.NotSame(won, stage.Game);
    }

    /// <summary>
    /// Escape turns the offer down, Enter accepts it, and null stands for a tap on the Claim
    /// button.
    /// </summary>
    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Enter)]
    [InlineData(null)]
    public void AReachedRewardIsOfferedOnce(Key? answer)
    {
        var isClaimed = answer != Key.Escape;
        Win(winsBefore: 3);
        Assert.Equal(2, SecondsUntil(() => Windows.IsWindowOpen(WindowType.THEMES_REWARD_UNLOCKED_FROM_END_GAME)), 0.1f);
        Assert.Equal(LevelBar.levelProgressBarLengthRewardReached, Screen.Node.FindAll<LevelBar>().Single().Length, 0.1f);
        // The results wait for the answer, however long it takes; 5 seconds more would otherwise
        // have shown them.
        stage.Host.Seconds(5);
        Assert.False(AreResultsShown);

        if (answer is { } key) stage.Host.PressKey(key);
        else stage.Tap("Claim");
        stage.Host.Seconds(4);
        Assert.Equal(isClaimed ? WindowType.END_GAME : WindowType.THEMES_REWARD_CAN_BE_CLAIMED_IN_THEMES, Windows.GetTopWindow());
        Assert.True(AreResultsShown);
        Assert.Equal(isClaimed ? ThemesRewardState.CLAIMED : ThemesRewardState.UNLOCKED,
            Manager.ThemesRewardsManager.GetLevelsRewardsUiData().RewardsItemsUiData[0].State);

        // A turn of the window must not bring the offer back, even when it was declined and the
        // reward is still unlocked.
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(6);
        Assert.False(Windows.IsWindowOpen(WindowType.THEMES_REWARD_UNLOCKED_FROM_END_GAME));
    }

    [Fact]
    public void NewsTakeTurnsWithTheFigures()
    {
        var place = new Node("Strip", Windows.WindowLayer);
        var win = new EndGameUiData
        {
            SolitaireType = SolitaireType.MEMORY, PlayMode = PlayMode.RANDOM, Time = 125, Moves = 40, TotalScore = 0,
            ScoreOrMovesSlotHeader = "Moves", ScoreOrMovesSlotValue = 40, Notifications = [new(EndGameNotificationType.DAILY_FASTEST_TIME)],
        };
        // The line is built on a bare node, without a won game. Its 125 seconds read 2:05, and a
        // value precedes its header.
        EndGameNotificationLineUiManager.On(place).Initialize(win, isFirstDisplay: false);
        Assert.Equal(["2:05", "Time", Singletons.Instance.UiHub.Localization.NoData, "Streak", "40", "Moves"], Shown());

        // What comes later is told in the next turn.
        stage.Host.Seconds(3.5f);
        Assert.Equal(["Today", "Fastest Time: <b>2:05</b>", ""], Shown());
        // Inserted in front while the daily news is on display. The figures are back at 6 seconds,
        // and at 9.5 the new first entry has its turn.
        win.Notifications.Insert(0, new(AchievementType.WINS_10, EndGameNotificationType.ACHIEVEMENT));
        stage.Host.Seconds(2.5f);
        Assert.Contains("2:05", Shown());
        stage.Host.Seconds(3.5f);
        Assert.Equal("New Achievement!", Shown()[0]);

        List<string> Shown() => place.FindAll<Text>(includeInactive: false).ConvertAll(text => text.Content);
    }

    [Fact]
    public void AFriendSeesTheFigures()
    {
        Win();
        // Sharing while All-Time is on screen must still show the figures, of which Streak is one.
        Assert.True(stage.Host.Until(() => Texts.Contains("All-Time"), mostSeconds: 20));
        stage.Tap("share");
        Assert.Contains("Streak", Texts);
    }

    [Fact]
    public void SixWinsInARowShowSixPictures()
    {
        var pictures = new HashSet<int>();
        for (var win = 0; win < 6; win++)
        {
            // Each win is counted from 0 again, so the fourth doesn't bring up the reward. An
            // outline that repeats leaves the set smaller than six.
            Win();
            stage.Host.Until(() => Results.AnimManager is not null);
            pictures.Add(Results.AnimManager!.AnimationParameters.AnimationId);
        }
        Assert.Equal(6, pictures.Count);
    }

    [Fact]
    public void WindowsThatWereOpenedMeanwhileMakeRoomForTheWin()
    {
        stage.Win();
        // Opened between the win and the end window, which has to close it.
        Windows.OpenWindow(WindowType.OPTIONS, shouldPlaySfx: false);
        Assert.True(stage.Host.Until(() => Windows.IsWindowOpen(WindowType.END_GAME)));
        Assert.False(Windows.IsWindowOpen(WindowType.OPTIONS));
    }
}
