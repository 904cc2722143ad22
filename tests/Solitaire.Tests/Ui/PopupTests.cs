using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests.Ui;

public sealed class PopupTests : IDisposable
{
    private readonly Stage _stage = new();

    public PopupTests() => _stage.Host.Seconds(1);

    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static GameManager Manager => Singletons.Instance.GameManager;
    private static OptionsManager Options => Singletons.Instance.OptionsManager;

    private void Tap(string words)
    {
        _stage.Host.Tap(_stage.Host.World.Root.FindAll<Text>(includeInactive: false).Last(text => text.Content == words).Node);
        _stage.Host.Seconds(1);
    }

    [Fact]
    public void EveryQuestionAndMessageSaysSomethingAndCloses()
    {
        string[] templates = ["QuestionMessage", "PopupMessage", "LoadGameQuestion", "VegasWinRateMessage", "StreakWillBeLostMessage"];
        foreach (var row in WindowRegistry.AllWindows.Values.Where(row => row.IsPortrait && templates.Contains(row.Template)))
        {
            Windows.OpenWindow(row.WindowType, shouldPlaySfx: false);
            _stage.Host.Seconds(2.1f);
            var words = _stage.Host.World.Root.FindAll<Popup>().Single().Node.FindAll<Text>().Select(text => text.Content).ToList();
            Assert.True(words.Count >= 2 && words.TrueForAll(word => word.Length > 0), $"{row.WindowType}");
            Tap(row.Template is "PopupMessage" or "VegasWinRateMessage" ? "Close" : "No");
            Assert.False(Windows.AreAnyWindowsOpen(), $"{row.WindowType}");
        }
    }

    [Fact]
    public void AGameSavedByHandComesBackWhenThePlayerSaysYes()
    {
        Manager.UserRequestedToLoadGame();
        Assert.Equal(WindowType.NO_GAME_TO_LOAD, Windows.GetTopWindow());
        _stage.Host.Seconds(0.5f);
        Tap("Close");
        _stage.TapSomething(new Random(1));
        _stage.Host.Seconds(1);
        var saved = Truths.Board(_stage.Game);
        Manager.UserRequestedToSaveGame();
        _stage.Deal(SolitaireType.EASY_GOLF, 3);

        Manager.UserRequestedToLoadGame();
        _stage.Host.Seconds(0.5f);
        Tap("Yes");
        Assert.Equal(saved, Truths.Board(_stage.Game));
        Assert.False(Windows.AreAnyWindowsOpen());
    }

    [Fact]
    public void ANewGameWaitsUntilThePlayerGivesUpHisStreak()
    {
        Options.ChangeOption(OptionType.STREAK_WILL_BE_LOST_WARNING);
        Singletons.Instance.StatisticsManager.GetGameStatistics(_stage.Game.SolitaireType)!.CurrentWinningStreak = 5;
        _stage.TapSomething(new Random(1));
        _stage.Host.Seconds(1);
        var board = Truths.Board(_stage.Game);

        Manager.StartGameRequested(GameStartupData.SetNewGame(SolitaireType.EASY_GOLF));
        _stage.Host.Seconds(0.5f);
        var box = _stage.Host.World.Root.FindAll<CheckBox>(includeInactive: false).Single();
        Assert.False(box.IsOn);
        Tap("Don't ask me again");
        Assert.True(box.IsOn);
        Assert.False(Options.ShowStreakWillBeLostWarning);
        Options.ChangeOption(OptionType.STREAK_WILL_BE_LOST_WARNING);
        Assert.False(box.IsOn);

        Tap("No");
        Assert.Equal(board, Truths.Board(_stage.Game));
        Manager.StartGameRequested(GameStartupData.SetNewGame(SolitaireType.EASY_GOLF));
        _stage.Host.Seconds(0.5f);
        Tap("Yes");
        Assert.Equal(SolitaireType.EASY_GOLF, _stage.Game.SolitaireType);
    }

    public void Dispose() => _stage.Dispose();
}
