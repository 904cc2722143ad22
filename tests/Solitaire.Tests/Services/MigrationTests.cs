/*
 * Plays the move of a player's data from an old phone to a new one, through the same windows and
 * buttons a player uses, against a game server that works in a temporary folder. ExportStreakOf is
 * the old phone: it runs a whole stage, ends it and returns the code. The test then builds a
 * second stage as the new phone and passes the code to EnterCode, or replaces the server's import
 * script to get a chosen answer. Stages, settings and managers are reached through static state,
 * so one stage has to end before the next begins.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class MigrationTests : IDisposable
{
    private const SolitaireType Played = SolitaireType.KLONDIKE_1_CARD;
    private const int GamesToday = 5;

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly GameServer server;
    /// <summary>
    /// Dispose ends the stage without a null check, so a test has to assign one even if it needs
    /// none itself.
    /// </summary>
    private Stage stage = null!;

    public MigrationTests()
    {
        server = new GameServer(folder);
        Settings.Current = server.Settings;
    }

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
        Settings.Current = null;
        // Last, because the server works in this folder until it is disposed.
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Looked up at each use, so that no manager of the old phone's stage is held over into the new
    /// one's.
    /// </summary>
    private static GameManager Manager => Singletons.Instance.GameManager;
    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static int Streak => Singletons.Instance.StatisticsManager.GetCurrentWinningStreak(Played);

    private bool IsShown(string words) => stage.Host.World.Root.FindAll<Text>(includeInactive: false).Any(text => text.Content == words);

    private void Open(string device)
    {
        Windows.OpenWindow(WindowType.DEVICE_MIGRATION, shouldPlaySfx: false);
        stage.Host.Seconds(0.5f);
        stage.Tap(device);
    }

    /// <summary>
    /// Returns while the transfer may still be running. Callers wait for the message that ends it.
    /// </summary>
    private void EnterCode(string code)
    {
        Open("This is my new phone");
        stage.Host.Type(code);
        stage.Tap("Transfer Data");
    }

    /// <summary>
    /// Gives the old phone some games of today, the wanted streak and the name Ada, then asks for a
    /// code. The screen turns to landscape while the answer is awaited and back to portrait
    /// afterwards, so the code has to be shown still after the change.
    /// </summary>
    private string ExportStreakOf(int streak)
    {
        stage = new Stage();
        PlayedGames.Record(Played, GamesToday);
        Singletons.Instance.StatisticsManager.GetGameStatistics(Played)!.CurrentWinningStreak = streak;
        Singletons.Instance.StatisticsManager.Save();
        Manager.SetPlayerName("Ada");
        Open("This is my old phone");
        stage.Tap("Generate Code");
        stage.Host.Resize(1905, 1074);
        Assert.True(stage.Host.WaitFor(() => IsShown("The code will be valid for 48 hours")));
        // The server names the migration's file after the code. Taking the first one relies on a
        // folder that is new for each test and a single export in it.
        var code = Path.GetFileNameWithoutExtension(Directory.GetFiles(Path.Combine(folder, "migrations"))[0]);
        stage.Host.Resize(1074, 1905);
        stage.Host.Seconds(1);
        Assert.True(IsShown(code));
        stage.Dispose();
        return code;
    }

    /// <summary>The new deal comes only when the player has read that all went well, or asks for it. The old one counts nowhere, the new one stays.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void StatisticsMoveWithACode(bool asksForGame)
    {
        var code = ExportStreakOf(3);
        stage = new Stage();
        stage.Deal(Played, 1);
        stage.TapStock();
        var game = stage.Game;
        // In lower case, because a code has to work however it is typed.
        EnterCode(code.ToLowerInvariant());
        Assert.True(stage.Host.WaitFor(() => IsShown("Game data was transferred successfully!")));
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(1);
        // The figures and the name have arrived, but the game on the table is still the same
        // object while the message is open.
        Assert.Equal((3, "Ada", game), (Streak, Manager.GameManagerData.PlayerName, stage.Game));
        var statistics = Singletons.Instance.StatisticsManager;
        // Five, not six: the game dealt and begun on this phone before the transfer isn't added to
        // the games that came with it.
        Assert.Equal(GamesToday, statistics.FiguresOf(statistics.GetGameStatistics(Played)!, PlayerPerformanceType.DAILY_STATS).Played);
        Assert.False(Singletons.Instance.SaveLoadManager.IsAutoSavedGameExists());

        if (asksForGame) Manager.StartGameRequested(GameStartupData.SetNewGame(Played));
        else stage.Host.PressKey(Key.Escape);
        stage.Host.Seconds(1);
        Assert.NotSame(game, stage.Game);
        // A streak of 3 also shows that the game given up for the new deal wasn't counted as a
        // loss.
        Assert.Equal((3, false), (Streak, Windows.AreAnyWindowsOpen()));

        // Opening and leaving the window again without a transfer must not deal: the game stays
        // the same object.
        game = stage.Game;
        Windows.OpenWindow(WindowType.DEVICE_MIGRATION, shouldPlaySfx: false);
        stage.Host.Seconds(0.5f);
        stage.Host.PressKey(Key.Escape);
        stage.Host.Seconds(1);
        Assert.Same(game, stage.Game);
        stage.Check();
    }

    /// <summary>
    /// The start of the answer selects the message: 1 for an unknown code, 4 for an old app.
    /// Answers starting with 0 fail later, while they are read. With three separators, as in
    /// "0~5~Bo~", the message is "An error occurred"; with four but a word in place of the number,
    /// as in "0~five~Bo~~", it is "Internal error occurred".
    /// </summary>
    [Theory]
    [InlineData("1", "The code was not found, or expired. Codes are deleted after 48 hours.")]
    [InlineData("4~~", "Please update the app on the old phone to the latest version and try again.")]
    [InlineData("0~5~Bo~", "An error occurred, please contact us at")]
    [InlineData("0~five~Bo~~", "Internal error occurred, please contact us at")]
    [InlineData("0~5~Bo~eyJhIjoxfQ==~", "Internal error occurred, please contact us at")]
    [InlineData("0~5~Bo~eyJfZ2FtZXNTdGF0aXN0aWNzIjpbbnVsbF19~", "Internal error occurred, please contact us at")]
    [InlineData("0~5~Bo~~no base64", "Internal error occurred, please contact us at")]
    public void AFailedImportChangesNothing(string answer, string message)
    {
        server.Scripts["migrate-import.php"] = _ => answer;
        stage = new Stage();
        var install = Manager.GameManagerData;
        // Values, not the object, since an import that wrote into the same object would otherwise
        // go unnoticed.
        var before = (install.PlayerName, install.NumberOfSessions);
        EnterCode("AB12C");
        Assert.True(stage.Host.WaitFor(() => stage.Host.World.Root.FindAll<Text>(includeInactive: false).Any(text => text.Content.StartsWith(message))));
        Assert.Equal(before, (install.PlayerName, install.NumberOfSessions));
        stage.Tap("Close");
        Assert.Equal(SolitaireGameState.DURING_GAME, stage.Game.GameState);
    }

    [Fact]
    public void ATransferThatDoesNotReachTheDiskChangesNothingUntilItDoes()
    {
        var code = ExportStreakOf(3);
        var data = Path.Combine(folder, "data");
        stage = new Stage(store: new Store(data));
        var (game, name) = (stage.Game, Manager.GameManagerData.PlayerName);
        Save();
        var stored = Stored();

        // Where the next state would be written first.
        var obstacle = Directory.CreateDirectory(Path.Combine(data, $"preferences.json.{Environment.ProcessId}.new"));
        // A directory now has the name of the file to be written, so the write fails and the
        // import has to be taken back. The name holds the process id, which works because the
        // stage runs in this process.
        EnterCode(code);
        Assert.True(stage.Host.WaitFor(() => stage.Host.World.Root.FindAll<Text>(includeInactive: false).Any(text => text.Content.StartsWith("Internal error occurred"))));
        stage.Tap("Close");
        obstacle.Delete();
        // With the obstacle gone this save succeeds, and would bring to the disk whatever the
        // failed import had left in memory.
        Save();
        Assert.Equal((0, name, stored), (Streak, Manager.GameManagerData.PlayerName, Stored()));
        Assert.Equal((game, SolitaireGameState.DURING_GAME), (stage.Game, stage.Game.GameState));

        // The same code once more: the failed attempt must not have used it up.
        EnterCode(code);
        // Frames go by until the figures on the disk differ. The checks that follow read the disk
        // before the message of success is awaited.
        for (; Stored() == stored; Thread.Sleep(20)) stage.Host.Frames();

        // Had the program ended now, the next start would find all of it.
        var next = new Store(data);
        Assert.Contains("Ada", next.GetText(SaveLoadManager.SAVED_GAME_MANAGER_DATA));
        Assert.False(next.Has(SaveLoadManager.AUTO_SAVED_GAME_ON_EXIT));
        Assert.True(stage.Host.WaitFor(() => IsShown("Game data was transferred successfully!")));
        Save();
        Assert.Equal((3, "Ada"), (Streak, Manager.GameManagerData.PlayerName));
        Assert.NotEqual(stored, Stored());
        stage.Check();

        // Asks again on each try until a save has finished and succeeded. IsCompleted is tested
        // along with Result because reading the result of a running task would block the frames.
        void Save() => Assert.True(stage.Host.WaitFor(() => Singletons.Instance.SaveLoadManager.Secure() is { IsCompleted: true, Result: true }));
        // A new store each time, so that the text comes from the disk and not from the running
        // stage's memory.
        string Stored() => new Store(data).GetText(SaveLoadManager.SAVED_STATS_109);
    }

    [Fact]
    public void AnAnswerThatNobodyWaitsForChangesNothing()
    {
        // Holds the server's answer back until the window is closed, so that it surely comes too
        // late.
        using var release = new ManualResetEventSlim();
        server.Scripts["migrate-import.php"] = _ =>
        {
            release.Wait();
            return "0~5~Bo~~";
        };
        stage = new Stage();
        EnterCode("AB1");
        Assert.True(IsShown("The code must contain 5 characters"));
        // Completes the three characters already in the field to AB12C.
        stage.Host.Type("2C");
        stage.Tap("Transfer Data");
        Windows.BackClickedTopWindow();
        Windows.CloseTopWindow();
        release.Set();
        // The condition can't come true. It only lets frames and real time go by for the late
        // answer to arrive, and the result is ignored on purpose.
        stage.Host.WaitFor(() => false, mostSeconds: 0.3f);
        Assert.NotEqual("Bo", Manager.GameManagerData.PlayerName);
    }

    [Fact]
    public void RequestsAreSigned()
    {
        // Replaces the server's settings by a known key before the sums are made. The sums are
        // written out, so a change in how they are formed fails here.
        Settings.Current = new Settings { ServerKey = "key" };
        Assert.Equal("fc344d20bca3441a94bc45993ce5c455", CalyraCommon.ServerMD5Sum("17" + "3" + "70"));
        Assert.Equal("98cd3b366228bdaf4d8dc7646686a774", CalyraCommon.ServerMD5Sum("AB12C" + "70"));
        stage = new Stage();
    }
}
