/*
 * Plays daily challenges and ladder levels through the real screens of a Stage: the tests tap
 * words and buttons, let the host's time run and read the result from the shown texts and the
 * shared managers. Win plays a whole deal from a stored line of WonChallenges. Time moves on
 * through calls to the host, so a wait follows where a window has to open or close before the next
 * tap. Dispose also clears Settings.Current, which the leaderboard test points to its own server.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>Whole rounds with the mouse, from the panel to the last Continue.</summary>
public sealed class ChallengesOnScreenTests : IDisposable
{
    private static readonly string[] WonChallenges = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Modes", "WonChallenges.txt"));

    private readonly Stage stage = new();

    public void Dispose()
    {
        stage.Dispose();
        Settings.Current = null;
    }

    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static UiManager Hub => Singletons.Instance.UiHub;
    private static GameManager Manager => Singletons.Instance.GameManager;

    private bool IsShown(string words) => stage.Host.World.Root.FindAll<Text>(includeInactive: false).Any(text => text.Content == words);

    /// <summary>Plays the deal that was asked for and waits for its results.</summary>
    private void Win(string line)
    {
        stage.Host.Until(() => !Windows.AreAnyWindowsOpen() && stage.Game.GameState == SolitaireGameState.DURING_GAME);
        stage.Host.Seconds(1);
        // The line solves only the deal it was recorded for, so a change in how deals are picked
        // shows here and not as a failed move later.
        Assert.Equal(line.Split(' ')[0], $"{Manager.CurrentGameData!.SeedNumber}");
        Proof.WinOnStage(stage, line);
        Assert.True(stage.Host.Until(() => IsShown("You Won!")));
        stage.Host.Seconds(5);
    }

    [Fact]
    public void ADayIsPlayedFromTheFirstCupToTheThird()
    {
        stage.Tap("new-game");
        stage.Tap("Daily Challenge");
        stage.Tap("Play");
        for (var cup = 0; cup < 3; cup++)
        {
            // Each cup is reached from the results of the one before it; after the third, the same
            // button leads back to the calendar.
            Win(WonChallenges[cup]);
            Assert.True(IsShown($"{cup + 1} of 3 challenges"));
            stage.Tap("Next Challenge");
        }
        Assert.Equal(WindowType.DAILY_CHALLENGE, Windows.GetTopWindow());
        Assert.All(Hub.DailyChallengesUiData!.AllChallengesForGame.TakeLast(3), challenge => Assert.Equal(ChallengeState.SOLVED, challenge.State));
    }

    [Fact]
    public void ALevelIsSolvedWithThreeOfItsGames()
    {
        stage.Tap("new-game");
        stage.Tap("Zivodaz Ura");
        stage.Host.Seconds(1);
        // A window lies over the ladder when it is first opened and has to go before a game can be
        // tapped.
        stage.Tap("Close");
        for (var game = 0; game < 3; game++)
        {
            // The connectors are looked up anew in each round, as a won game comes in between.
            stage.Host.Tap(stage.Host.World.Root.FindAll<ZivodazUraUIManager>(includeInactive: false).Single().Node.FindAll<ZivodazUraChallengeUiConnector>()[game].Node);
            Win(WonChallenges[3 + game]);
            stage.Tap("Next Challenge");
        }
        Assert.True(IsShown("Level Completed!"));
        // The finished level stays on display until the player moves on.
        Assert.Equal(0, Hub.ZivodazUraUiData!.DisplayedLevel.LevelId);
    }

    [Fact]
    public void WhoWinsAChallengeChoosesANameForTheLeaderboard()
    {
        // The folder belongs to the server and is deleted only after the server has been disposed.
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var server = new GameServer(folder))
        {
            Settings.Current = server.Settings;
            stage.Win(GameStartupData.SetDailyChallenge(SolitaireType.KLONDIKE_1_CARD, CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow), 0));
            stage.Host.Until(() => Windows.IsWindowOpen(WindowType.CHANGE_PLAYER_NAME_AFTER_END_GAME));
            stage.Host.Seconds(1);
            // Nothing may reach the server before the player has chosen a name.
            Assert.Empty(server.Arrivals);
            stage.Host.World.Root.FindAll<TextInput>(includeInactive: false).Single().Value = "Marzipan";
            stage.Tap("Update");
            WaitForAnswer(() => Hub.EndGameUiData?.StatusForEnteringLeaderboardRequest == StatusForEnteringLeaderboardRequest.REPLY_RECEIVED);
            Assert.True(stage.Host.Until(() => IsShown("You've entered the leaderboard!") || IsShown("You Won!"), mostSeconds: 30));

            Manager.DisplayLeaderboardForCurrentlyEndedGame(HighScoreType.TIME);
            // The window opens at once with this text, and the rows follow when the server has
            // answered.
            Assert.True(IsShown("Loading..."));
            WaitForAnswer(() => IsShown("Marzipan"));
            // The rows have to outlast a change of the screen size.
            stage.Host.Resize(1905, 1074);
            stage.Host.Seconds(1);
            Assert.True(IsShown("Marzipan"));
        }
        Directory.Delete(folder, recursive: true);
    }

    private void WaitForAnswer(Func<bool> hasCome) => Assert.True(stage.Host.WaitFor(hasCome), "there is no answer");

    [Fact]
    public void NothingIsPlayedWhileTheCupsChange()
    {
        Manager.DailyChallengeManager.DisplayDailyChallenges(null, SolitaireType.KLONDIKE_1_CARD);
        stage.Host.Seconds(1);
        var before = Manager.CurrentGameData;
        // The button is found before the day is tapped, so that the tap on it can follow at once,
        // while the cups are still changing.
        var play = stage.Host.World.Root.FindAll<Text>(includeInactive: false).Last(text => text.Content == "Play").Node;
        stage.Host.Tap(stage.Host.World.Root.FindAll<Text>(includeInactive: false).Last(text => text.Content == "17").Node);
        stage.Host.Tap(play);
        // The same object means that no new deal was begun.
        Assert.Same(before, Manager.CurrentGameData);

        // Home leads to the panel, which leads back at once.
        stage.Host.Seconds(1);
        stage.Host.Tap(stage.Host.World.Root.FindAll<PushButton>(includeInactive: false).Last(button => button.Node.Name == "home").Node);
        // Only a quarter of a second passes, so the next tap comes shortly after the panel was
        // asked for.
        stage.Host.Seconds(0.25f);
        stage.Tap("Daily Challenge");
        stage.Host.Seconds(1);
        Assert.Equal(WindowType.DAILY_CHALLENGE, Windows.GetTopWindow());
        Assert.True(IsShown("Play"));
    }

    [Fact]
    public void ANewDayCanBeChosenWhileTheCalendarIsOpen()
    {
        Manager.DailyChallengeManager.DisplayDailyChallenges(null, SolitaireType.KLONDIKE_1_CARD);
        var before = Hub.DailyChallengesUiData!;
        stage.Host.Clock.Set(stage.Host.Clock.UtcNow.AddDays(1));
        stage.Host.Seconds(2);
        // Midnight brings new data but leaves the player's choice alone; the new day is chosen
        // only by the tap below.
        Assert.Equal(before.FocusedChallenge, Hub.DailyChallengesUiData!.FocusedChallenge);
        stage.Tap($"{stage.Host.Clock.Now.Day}");
        Assert.Equal(before.FocusedChallenge.ChallengeDate + 1, Hub.DailyChallengesUiData.FocusedChallenge.ChallengeDate);
    }

    [Fact]
    public void TheLastRegularLevelLocksTheWayOn()
    {
        Manager.ZivodazUraManager.DisplayZivodazUraScreen(SolitaireType.KLONDIKE_1_CARD);
        stage.Host.Seconds(2);
        stage.Tap("Close");
        var ladder = Hub.ZivodazUraUiData!;
        // The level is set directly, as playing up to it would take hundreds of wins. From here
        // the fast arrow stops at 349, and the slow one then stays there and the reason is shown.
        ladder.DisplayedLevel = ladder.AllLevels[345];
        TapArrow(isFast: true);
        Assert.Equal(349, ladder.DisplayedLevel.LevelId);
        TapArrow(isFast: false);
        Assert.Equal(349, ladder.DisplayedLevel.LevelId);
        Assert.True(IsShown("Complete 3 of the games to unlock the next level"));

        void TapArrow(bool isFast)
        {
            // The last two buttons of the card lead onward: the very last is the fast one, the one
            // before it the slow one. They are looked up for each tap.
            var arrows = stage.Host.World.Root.FindAll<LevelCard>(includeInactive: false).Last().Node.FindAll<PushButton>(includeInactive: false);
            stage.Host.Tap(arrows[isFast ? ^1 : ^2].Node);
            stage.Host.Seconds(1);
        }
    }

    /// <summary>
    /// The Vegas games have neither mode, so after a question the player gets the Klondike game
    /// that draws as many cards: three for three.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void VegasPlayersAreOfferedKlondike(bool isLadder)
    {
        stage.Deal(SolitaireType.VEGAS_3_CARDS, 1);
        stage.Tap("new-game");
        stage.Tap(isLadder ? "Zivodaz Ura" : "Daily Challenge");
        stage.Tap("Yes");
        Assert.Equal(SolitaireType.KLONDIKE_3_CARDS, isLadder ? Hub.ZivodazUraUiData!.DisplayedSolitaireType : Hub.DailyChallengesUiData!.CurrentGameType);
    }
}
