/*
 * Plays journeys through their windows, from the first look at the map to the last postcard, on a
 * Stage whose clock, size, keys and taps the tests control. Each test builds its own Stage first,
 * since Journeys and Windows reach their managers through Singletons at each use. It then brings
 * the journey to some state, by playing or through ShowMapOf, lets time run with Host.Seconds or
 * jump with Clock.Set, and taps what a player would tap. Results are read from the top window, the
 * visible texts and the saved progress.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>The journeys as they are played, with map, goals, keys and postcards.</summary>
public sealed class JourneyMapTests
{
    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;
    private static WindowManager Windows => Singletons.Instance.WindowManager;

    /// <summary>
    /// Only active texts count, and the whole content has to match, so a label with a number or
    /// colour tag around the words is not found.
    /// </summary>
    private static bool IsSeen(Stage stage, string words) => stage.Host.World.Root.FindAll<Text>(includeInactive: false).Exists(text => text.Content == words);

    private static readonly string[] WorldVoyage = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Modes", "WorldVoyage.txt"));

    /// <summary>A level that is won after its journey's end leads to the next game all the same.</summary>
    [Theory]
    [InlineData(0, WindowType.JOURNEY_MAP, "Play level 2")]
    [InlineData(7 * 24 * 3600, WindowType.PREVIOUS_JOURNEY_IS_OVER, "Close")]
    public void AWonLevelLeadsOn(int secondsAway, WindowType shown, string way)
    {
        using var stage = new Stage();
        Journeys.OpenClassicKlondikeJourney();
        Journeys.StartCurrentJourneyLevel();
        stage.Host.Seconds(1);
        stage.Tap("Play");
        // The clock jumps while the level is being played. After a week the journey is over before
        // the winning move falls; with 0 seconds nothing changes.
        stage.Host.Clock.Set(stage.Host.Clock.UtcNow.AddSeconds(secondsAway));
        Proof.WinOnStage(stage, WorldVoyage[0]);

        // The cards jump for joy.
        stage.Host.Seconds(1);
        // The shape changes once while the cards still jump and once with the next window open, so
        // neither the animation nor the window may depend on the size it began with.
        stage.Host.Resize(1075, 1905);
        Assert.True(stage.Host.Until(() => Windows.IsWindowOpen(shown), mostSeconds: 60));
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(20);
        Assert.False(IsSeen(stage, "You Won!"));
        stage.Tap(way);
        Assert.True(stage.Host.Until(() => stage.Game.GameState == SolitaireGameState.DURING_GAME));
        // "Play level 2" goes on within the journey, while "Close" after its end deals a game
        // outside it.
        Assert.Equal(secondsAway == 0, Singletons.Instance.GameManager.JourneyActive);
        stage.ThrowFailure();
    }

    [Fact]
    public void AWholeJourneyIsPlayedFromTheFirstLookToTheLastPostcard()
    {
        using var stage = new Stage();
        // The level handed over counts from 0 and so fits the lines directly. Only one journey is
        // travelled, which is why the first argument is ignored.
        var traveller = new Traveller(stage, (_, level) => WorldVoyage[level]);
        traveller.Travel(JourneySetup.All[0]);

        Assert.Equal([1, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22, 24, 26, 29, 31, 33, 36, 39, 44, 47], traveller.Explained);
        var progress = Singletons.Instance.SaveLoadManager.LoadSpecificJourneyProgress(0);
        // LastSolvedLevel is an index, so 59 means that all 60 levels are solved, the number the
        // usage data must show too.
        Assert.Equal((true, false, 3, 59), (progress.Completed, progress.TimeOver, progress.NumOfBadgesReceived, progress.LastSolvedLevel));
        var usage = Singletons.Instance.GameManager.GameManagerSnapshotData;
        Assert.Equal((60, 1, 1, 1, 0), (usage.JourneyLevelsCompleted, usage.JourneyBronzeCollected, usage.JourneySilverCollected, usage.JourneyJourneysCompleted, usage.JourneyTotalLevelsLost));
        // Each sent line is cut to what stands between "journey1_" and the next quotation mark.
        // The journey with id 0 goes out as journey1, and the order counts: two steps come before
        // each token.
        Assert.Equal(
        [
            "first_time_played_specific", "first_step_first_token", "second_step_first_token", "first_token_achieved", "first_step_second_token",
            "second_step_second_token", "second_token_achieved", "first_step_third_token", "second_step_third_token", "third_token_achieved",
        ], Singletons.Instance.Outside.SocialNetwork.Sent.Where(line => line.Contains("journey1_")).Select(line => line.Split("journey1_")[1].Split('"')[0]));

        // Nothing is due but to wait for the next one.
        Singletons.Instance.UiHub.DisplayJourneyMap();
        Assert.Equal(WindowType.NEXT_JOURNEY_AVAILABLE_IN, Windows.GetTopWindow());
    }

    /// <summary>Whatever the window's shape was when the level was won, nothing of what it brought is lost.</summary>
    [Theory]
    [InlineData(5, 1.5f)]
    [InlineData(15, 2f)]
    [InlineData(15, 8f)]
    [InlineData(60, 2f)]
    [InlineData(60, 8f)]
    public void ATurnedMapGoesOnWhereItWas(int solvedLevels, float seconds)
    {
        using var stage = new Stage();
        // With an earlier opening on record the map leaves out the explanation that a first look
        // brings, which would cover what is tested here.
        Singletons.Instance.GameManager.GameManagerSnapshotData.TimesScreenJourneyMapOpened = 1;
        Journeys.ShowMapOf(0, solvedLevels, showProgress: true);
        // The delay picks the moment at which the turn interrupts the map's progress, early or
        // late.
        stage.Host.Seconds(seconds);
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(4);
        // 15 and 60 solved levels bring something to claim, 5 do not, so waiting for "Claim" there
        // would fail.
        if (solvedLevels > 5)
        {
            Assert.True(stage.Host.Until(() => IsSeen(stage, "Claim")));
            stage.Host.Seconds(1);
            stage.Tap("Claim");
            stage.Host.Seconds(3);
        }
        // After 15 levels the map offers level 16. After 60 there is no level 61, and the journey
        // is complete instead.
        Assert.Equal(solvedLevels == 60, IsSeen(stage, "Journey complete"));
        Assert.Equal(solvedLevels < 60, IsSeen(stage, $"Play level {solvedLevels + 1}"));
        stage.ThrowFailure();
    }

    [Fact]
    public void ADoubleClickSkipsNoPartOfTheExplanation()
    {
        using var stage = new Stage();
        Singletons.Instance.UiHub.DisplayJourneyMap();
        stage.Host.Seconds(1);
        // The point is taken before the first click, so that the second one lands on the same spot
        // whatever has appeared there by then.
        var button = HeadlessHost.CenterOf(stage.Host.World.Root.FindAll<Text>(includeInactive: false).Last(text => text.Content == "Continue").Node);
        stage.ClickOn(button, 2);
        // Two quick clicks may turn only one page: the second part must still be there to read.
        Assert.Equal(JourneyMapOpenWindow.TUTORIAL_SECOND_PART, Journeys.CurrentMapData!.CurrentMapOpenWindow);
    }

    [Fact]
    public void APostcardTakesThePlaceOfWhatTheKeysAreFor()
    {
        using var stage = new Stage();
        Singletons.Instance.GameManager.GameManagerSnapshotData.TimesScreenJourneyMapOpened = 1;
        Journeys.ShowMapOf(0, solvedLevels: 15, showProgress: true);
        stage.Host.Seconds(1);
        // The panel behind "Keys" is open when the postcard arrives. Its "Close" has to vanish by
        // then, or two panels would lie over each other.
        stage.Tap("Keys");
        Assert.True(IsSeen(stage, "Close"));
        Assert.True(stage.Host.Until(() => IsSeen(stage, "Claim")));
        Assert.False(IsSeen(stage, "Close"));
    }

    [Fact]
    public void AnEndedJourneyLeadsToTheNextOneAsSoonAsThatStarts()
    {
        using var stage = new Stage();
        Singletons.Instance.GameManager.GameManagerSnapshotData.TimesScreenJourneyMapOpened = 1;
        Singletons.Instance.UiHub.DisplayJourneyMap();
        // The options cover the map while the journey runs out, so the end is found when Escape
        // uncovers the map again.
        Windows.OpenWindow(WindowType.OPTIONS, shouldPlaySfx: false);
        stage.Host.Seconds(1);
        Sleep(7 * 24 * 3600);
        stage.Host.PressKey(Key.Escape);
        stage.Host.Seconds(1);
        Assert.Equal(WindowType.PREVIOUS_JOURNEY_IS_OVER, Windows.GetTopWindow());
        // The next journey starts an hour after the last one ends, so "Start" may only appear
        // after the second sleep.
        Assert.False(IsSeen(stage, "Start"));
        Sleep(3600);
        stage.Tap("Start");
        Assert.Equal((WindowType.JOURNEY_MAP, false), (Windows.GetTopWindow(), Windows.IsWindowOpen(WindowType.PREVIOUS_JOURNEY_IS_OVER)));
        Assert.True(IsSeen(stage, "Deep Dive"));
        stage.ThrowFailure();

        void Sleep(double seconds) => JourneyMapTests.Sleep(stage, seconds);
    }

    private static void Sleep(Stage stage, double seconds)
    {
        // The clock jumps at once, then three seconds run so that open windows can notice it. Each
        // sleep therefore lasts slightly longer than asked.
        stage.Host.Clock.Set(stage.Host.Clock.UtcNow.AddSeconds(seconds));
        stage.Host.Seconds(3);
    }

    /// <summary>The clock was ahead.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnEndThatIsTakenBackLeadsBackToTheMap(bool isTurned)
    {
        using var stage = new Stage();
        Singletons.Instance.GameManager.GameManagerSnapshotData.TimesScreenJourneyMapOpened = 1;
        Singletons.Instance.UiHub.DisplayJourneyMap();
        stage.Host.Seconds(1);
        Sleep(stage, 8 * 24 * 3600);
        Assert.Equal(WindowType.PREVIOUS_JOURNEY_IS_OVER, Windows.GetTopWindow());
        Sleep(stage, -8 * 24 * 3600);
        // There are two ways back to the map once the end no longer holds: turning the window or
        // closing the message.
        if (isTurned) stage.Host.Resize(1905, 1074);
        else stage.Tap("Close");
        stage.Host.Seconds(3);
        Assert.Equal(WindowType.JOURNEY_MAP, Windows.GetTopWindow());
        // A few seconds of the week are gone, and the display cuts to full hours: 7 days less some
        // seconds reads as 6 days and 23 hours.
        Assert.Contains(stage.Host.World.Root.FindAll<Text>(includeInactive: false), text => text.Content == "Time left: 6 days and 23 hours");
        stage.Check();
    }

    [Fact]
    public void TheBarKeepsTheGoalAndExplainsItAgain()
    {
        using var stage = new Stage();
        Journeys.OpenClassicKlondikeJourney();
        Journeys.SetCurrentJourneyLevel(5);
        Journeys.StartCurrentJourneyLevel();
        stage.Host.Seconds(1);
        stage.Tap("Play");
        stage.TapStock();
        // The level allows 30 moves and a tap on the stock costs one.
        Assert.True(IsLeft(29));
        stage.Tap("JourneyBar");
        Assert.Equal(WindowType.JOURNEY_OBJECTIVE_EXPLANATION, Windows.GetTopWindow());
        stage.Host.PressKey(Key.Enter);
        stage.Host.Seconds(1);
        Assert.False(Windows.AreAnyWindowsOpen());
        // The explanation was shown at the start and again from the bar, but its type is recorded
        // once.
        Assert.Single(Journeys.JourneysObjectivesAndLevelsData.SeenObjectiveTypes);
        while (stage.Game.GameState == SolitaireGameState.DURING_GAME) stage.TapStock();
        // Tapping the stock uses up the moves, and the game ends by itself when none is left.
        Assert.True(IsLeft(0));

        // It is still there for a moment when another game has been chosen.
        Singletons.Instance.GameManager.StartGameRequested(GameStartupData.SetNewGame(SolitaireType.CLASSIC_GOLF));
        stage.Tap("JourneyBar");
        Assert.False(Windows.AreAnyWindowsOpen());
        stage.Check();

        // The closing tag before the number makes the match exact: without it, 0 would also be
        // found in 10 or 20.
        bool IsLeft(int moves) => stage.Host.World.Root.FindAll<Text>(includeInactive: false).Exists(text => text.Content.EndsWith($"</color>{moves}"));
    }

    [Fact]
    public void TheRoadIsAsLongAsItsLevels()
    {
        // Upright and lying windows lay the road out differently, so each has its own length.
        foreach (var (width, height, length) in ((int, int, float)[])[(1074, 1905, 7070), (1905, 1074, 6820)])
        {
            using var stage = new Stage(width, height);
            Journeys.ShowMapOf(0, 0, showProgress: false);
            stage.Host.Frames();
            var scroll = Windows.WindowLayer.FindAll<ScrollView>().Single();
            // With no level solved the map has to stand at the start of the road, position 0.
            // Single also fails if the window layer holds a second scroll view.
            Assert.Equal((length, 0f), (scroll.Content.Height, scroll.NormalisedPosition));
        }
    }
}
