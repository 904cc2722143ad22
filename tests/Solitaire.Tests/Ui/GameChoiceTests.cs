/*
 * Checks how a player picks a game: the categories on offer, the scrolled list of games and the
 * dropdown of the statistics window. The list is tested by starting the games one after another on
 * one stage, so each round also checks that the game of the round before is marked and scrolled
 * into view.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class GameChoiceTests
{
    [Fact]
    public void EveryEditionOffersAllItsGamesOnce()
    {
        foreach (var (edition, parameters) in Dictionaries.ApplicationDictionary)
            Assert.Equal(parameters.AllGames.Order(), GameCategory.Of(edition).SelectMany(category => category.Games).Order());
    }

    [Theory]
    [InlineData(1074, 1905)]
    [InlineData(1905, 1074)]
    public void EveryGameStartsFromTheChoiceAndIsFoundInItsMiddle(int width, int height)
    {
        using var stage = new Stage(width, height);
        stage.Host.Seconds(1);
        var manager = Singletons.Instance.GameManager;
        foreach (var type in manager.AppParams.AllGames)
        {
            // The first game wanted may be of the type already running, so a new start is
            // recognised by the data object and not by the type.
            var before = manager.CurrentGameData;
            Singletons.Instance.UiHub.DisplayMoreGames();
            stage.Host.Seconds(0.4f);
            var games = stage.Host.World.Root.FindAll<GameButtonUIConnector>(includeInactive: false).ToList();
            Assert.Equal(manager.AppParams.AllGames.Count, games.Count);
            var played = Assert.Single(games, game => game.Node.Get<PushButton>()!.Kind == ButtonKind.Chosen);
            Assert.Equal(stage.Game.SolitaireType, played.SolitaireType);
            var view = played.Node.GetInParents<ScrollView>()!;
            // A list at either end can't scroll further to centre its entry, so there the entry
            // only has to lie within the view; elsewhere one pixel is allowed.
            var isAtEnd = view.NormalisedPosition is 0 or 1;
            Assert.Equal(HeadlessHost.CenterOf(view.Node).Y, HeadlessHost.CenterOf(played.Node).Y, isAtEnd ? view.Node.Height / 2 : 1);

            var wanted = games.Find(game => game.SolitaireType == type)!.Node;
            // Brings the wanted entry to the middle of the view, where it can be tapped.
            view.Position += HeadlessHost.CenterOf(view.Node).Y - HeadlessHost.CenterOf(wanted).Y;
            stage.Host.Tap(wanted);
            Assert.True(stage.Host.Until(() => manager.CurrentGameData != before && stage.Game.GameState == SolitaireGameState.DURING_GAME), $"{type}");
            Assert.Equal(type, stage.Game.SolitaireType);
            Assert.False(Singletons.Instance.WindowManager.AreAnyWindowsOpen());
        }
    }

    [Fact]
    public void TheDropdownShowsTheChosenGameAndWhatFollows()
    {
        // Three lines need 440, cut to the most allowed.
        Assert.Equal([440, 300], new[] { 900f, 300f }.Select(most => GamesDropdownListUIConnector.HeightFor(3, 100, most)));
        Assert.Equal([0, 0, 250, 550, 550], new[] { -1, 0, 4, 8, 9 }.Select(line => GamesDropdownListUIConnector.PositionFor(line, 10, 450, 100)));
    }

    [Fact]
    public void EscapeClosesTheDropdownBeforeItsWindow()
    {
        using var stage = new Stage();
        Singletons.Instance.GameManager.DisplayPlayerStatisticsFromMenu();
        stage.Host.Seconds(0.5f);
        var dropdown = Assert.Single(stage.Host.World.Root.FindAll<GamesDropdownListUIConnector>(includeInactive: false));
        stage.Host.Tap(dropdown.Node);
        // The first Escape closes only the dropdown, the second the window.
        foreach (var isWindowOpen in (bool[])[true, false])
        {
            Assert.Equal(isWindowOpen, dropdown.IsOpen);
            stage.Host.PressKey(Key.Escape);
            Assert.Equal(isWindowOpen, Singletons.Instance.WindowManager.IsWindowOpen(WindowType.STATISTICS));
        }
    }
}
