/*
 * Opens question and message windows on a running program and checks what the player's answer does
 * to the board, the options and the saved game. The tests ask a manager for the window, let some
 * time pass and tap a button by its label. Truths.Board turns a board into a value that can be
 * compared before and after. The managers are reached through static Singletons, so the test that
 * needs a store on disk disposes the shared stage before it builds its own.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class PopupTests : IDisposable
{
    private readonly Stage stage = new();

    public PopupTests() => stage.Host.Seconds(1);

    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static GameManager Manager => Singletons.Instance.GameManager;
    private static OptionsManager OptionsManager => Singletons.Instance.OptionsManager;

    [Fact]
    public void EveryQuestionAndMessageSaysSomethingAndCloses()
    {
        foreach (var (type, row) in WindowRegistry.AllWindows)
        {
            // Made only to learn its class; the window under test is the one that the manager
            // opens below.
            var window = row.Make();
            // A message has "Close" as its way out and a question has "No". Windows of other
            // classes are passed over, so a new popup of these classes is tested as soon as it is
            // registered.
            var isMessage = window is MessagePopupUiManager or VegasWinRatePopupUiManager;
            if (!isMessage && window is not (QuestionPopupUiManager or StreakWillBeLostPopupUiManager)) continue;
            Windows.OpenWindow(type, shouldPlaySfx: false);
            stage.Host.Seconds(2.1f);
            var words = stage.Host.World.Root.FindAll<Popup>().Single().Node.FindAll<Text>().Select(text => text.Content).ToList();
            Assert.True(words.Count >= 2 && words.TrueForAll(word => word.Length > 0), $"{type}");
            stage.Tap(isMessage ? "Close" : "No");
            Assert.False(Windows.AreAnyWindowsOpen(), $"{type}");
        }
    }

    [Fact]
    public void AGameSavedByHandComesBackWhenThePlayerSaysYes()
    {
        // Nothing has been saved yet, so the request ends in a message and not in a question.
        Manager.UserRequestedToLoadGame();
        Assert.Equal(WindowType.NO_GAME_TO_LOAD, Windows.GetTopWindow());
        stage.Host.Seconds(0.5f);
        stage.Tap("Close");
        stage.TapSomething(new Random(1));
        stage.Host.Seconds(1);
        var saved = Truths.Board(stage.Game);
        Manager.UserRequestedToSaveGame();
        // Another game lies on the table in between, so the old board can only come back from the
        // save.
        stage.Deal(SolitaireType.EASY_GOLF, 3);

        Manager.UserRequestedToLoadGame();
        stage.Host.Seconds(0.5f);
        stage.Tap("Yes");
        Assert.Equal(saved, Truths.Board(stage.Game));
        Assert.False(Windows.AreAnyWindowsOpen());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGameCountsAsSavedWhenItIsOnDisk(bool isDiskFull)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        stage.Dispose();
        using (var next = new Stage(store: new Store(folder)))
        {
            // Where the next state would be written first.
            next.Host.WaitFor(() => Singletons.Instance.SaveLoadManager.Secure().IsCompleted);
            // A directory with the name of the file to be written makes the write fail, as a full
            // disk would. Secure has to complete first, or a save already under way could meet the
            // directory.
            if (isDiskFull) Directory.CreateDirectory(Path.Combine(folder, $"preferences.json.{Environment.ProcessId}.new"));
            Manager.UserRequestedToSaveGame();
            // Waits for either outcome, so a wrong one is caught by the next assertion and doesn't
            // just run out of time.
            Assert.True(next.Host.WaitFor(() => Windows.IsWindowOpen(WindowType.GENERAL_INTERNAL_ERROR)
                || next.Host.World.Root.FindAll<Text>(includeInactive: false).Exists(text => text.Content == "Game Saved")));
            Assert.Equal(isDiskFull, Windows.AreAnyWindowsOpen());
        }
        // A new Store reads the folder after the stage is gone, so this tells what reached the
        // disk and not what was held in memory.
        Assert.Equal(!isDiskFull, new Store(folder).Has("SAVED_GAME_1"));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ANewGameWaitsUntilThePlayerGivesUpHisStreak()
    {
        // ChangeOption turns a value over. The warning is off on a new stage, so this turns it on.
        OptionsManager.ChangeOption(OptionType.STREAK_WILL_BE_LOST_WARNING);
        Singletons.Instance.StatisticsManager.GetGameStatistics(stage.Game.SolitaireType)!.CurrentWinningStreak = 5;
        stage.TapSomething(new Random(1));
        stage.Host.Seconds(1);
        var board = Truths.Board(stage.Game);

        Manager.StartGameRequested(GameStartupData.SetNewGame(SolitaireType.EASY_GOLF));
        stage.Host.Seconds(0.5f);
        var box = stage.Host.World.Root.FindAll<CheckBox>(includeInactive: false).Single();
        // The box shows the reverse of the option: warning on, box off. It has to follow a change
        // from either side, its own tap or ChangeOption.
        Assert.False(box.IsOn);
        stage.Tap("Don't ask me again");
        Assert.True(box.IsOn);
        Assert.False(OptionsManager.ShowStreakWillBeLostWarning);
        OptionsManager.ChangeOption(OptionType.STREAK_WILL_BE_LOST_WARNING);
        Assert.False(box.IsOn);

        // "No" drops the request together with the question, so the new game has to be asked for
        // again before "Yes" can start it.
        stage.Tap("No");
        Assert.Equal(board, Truths.Board(stage.Game));
        Manager.StartGameRequested(GameStartupData.SetNewGame(SolitaireType.EASY_GOLF));
        stage.Host.Seconds(0.5f);
        stage.Tap("Yes");
        Assert.Equal(SolitaireType.EASY_GOLF, stage.Game.SolitaireType);
    }

    public void Dispose() => stage.Dispose();
}
