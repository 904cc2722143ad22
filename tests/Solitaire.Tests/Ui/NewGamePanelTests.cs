/*
 * Opens the new-game panel over a running game and checks which entries it offers and what they
 * do. Open waits until the panel has had time to appear, and Words then reads its visible texts in
 * tree order. A test that wants to catch the panel while it is still opening has to call
 * DisplayNewGameMenu itself.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class NewGamePanelTests : IDisposable
{
    private readonly Stage stage = new();

    public NewGamePanelTests() => stage.Host.Seconds(1);

    private static WindowManager Windows => Singletons.Instance.WindowManager;

    private IEnumerable<string> Words => stage.Host.World.Root.FindAll<NewGameUIManager>(includeInactive: false)
        .SelectMany(window => window.Node.FindAll<Text>(includeInactive: false)).Select(text => text.Content);

    private void Open(NewGameOpenSource source = NewGameOpenSource.GAME)
    {
        Singletons.Instance.UiHub.DisplayNewGameMenu(source);
        stage.Host.Seconds(0.5f);
    }

    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.RANDOM, NewGameOpenSource.GAME, "New Game,Restart,Deal only games that can be won")]
    [InlineData(SolitaireType.VEGAS_1_CARD, PlayMode.NUMBERED, NewGameOpenSource.GAME, "New Game,Restart,Solvable deals are not available for this game")]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.DAILY_CHALLENGE, NewGameOpenSource.GAME, "Restart")]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.JOURNEY, NewGameOpenSource.GAME, "Back to the map,Restart")]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.JOURNEY, NewGameOpenSource.JOURNEY, "")]
    public void ThePanelFitsTheGame(SolitaireType type, PlayMode mode, NewGameOpenSource source, string entries)
    {
        // Opened and closed once beforehand, so that the panel has to adapt to a different game on
        // its second opening.
        Open();
        Windows.CloseTopWindow();
        stage.Deal(type, 1);
        var manager = Singletons.Instance.GameManager;
        // Only the mode is exchanged in a copy of the game data; no challenge or journey is really
        // started.
        manager.CurrentGameData = manager.CurrentGameData! with { PlayMode = mode };
        Open(source);
        // The first two and last four texts are not entries and are cut off. An empty expectation
        // splits into no entries at all.
        Assert.Equal(entries.Split(',', StringSplitOptions.RemoveEmptyEntries), Words.Skip(2).SkipLast(4));
    }

    [Fact]
    public void RestartBringsTheSameDealAndNewGameAnother()
    {
        var dealt = Truths.Board(stage.Game);
        stage.TapSomething(new Random(1));
        stage.Host.Seconds(1);
        // Makes sure that the tap changed the board, since otherwise the restart below would prove
        // nothing.
        Assert.NotEqual(dealt, Truths.Board(stage.Game));
        Open();
        stage.Tap("Restart");
        stage.Host.Seconds(1);
        Assert.Equal(dealt, Truths.Board(stage.Game));
        Open();
        stage.Tap("New Game");
        stage.Host.Seconds(1);
        Assert.NotEqual(dealt, Truths.Board(stage.Game));
        Assert.False(Windows.AreAnyWindowsOpen());
    }

    [Fact]
    public void ClosingWinsOverOpening()
    {
        Singletons.Instance.UiHub.DisplayNewGameMenu(NewGameOpenSource.GAME);
        // Going back after 0.1 seconds meets the panel still opening, and the opening must not
        // finish afterwards.
        stage.Host.Seconds(0.1f);
        Windows.BackClickedTopWindow();
        stage.Host.Seconds(0.3f);
        Assert.False(Windows.AreAnyWindowsOpen());
    }

    [Fact]
    public void TheBoxTurnsTheOptionOver()
    {
        var options = Singletons.Instance.OptionsManager;
        var before = options.OnlySolvableGames;
        Open();
        stage.Tap("Deal only games that can be won");
        Assert.Equal(!before, options.OnlySolvableGames);
    }

    public void Dispose() => stage.Dispose();
}
