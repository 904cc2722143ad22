/*
 * Checks when windows that teach or explain come up by themselves: the rules at a first deal, the
 * news after a change of version, and the reason why a move was refused. Each test drives a Stage
 * through deals, drags or taps and then asks the WindowManager which window is on top. Progress
 * that must outlast a run is kept in a Store handed from one Stage to the next.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class TutorialWindowTests
{
    private static WindowManager Windows => Singletons.Instance.WindowManager;

    [Fact]
    public void TheFirstDealOfAGameOpensItsRules()
    {
        using var stage = new Stage(isLearning: true);
        WindowType? AfterDeal(SolitaireType type)
        {
            stage.Deal(type, 1);
            stage.Host.Seconds(1);
            var opened = Windows.GetTopWindow();
            Windows.CloseAll();
            return opened;
        }
        Assert.Null(AfterDeal(SolitaireType.KLONDIKE_1_CARD));
        Assert.Equal([WindowType.TUTORIAL, null], [AfterDeal(SolitaireType.SPIDER_SUIT1), AfterDeal(SolitaireType.SPIDER_SUIT1)]);
        // The rules come once, at the first Vegas deal; the fourth brings its own warning, also
        // once.
        Assert.Equal([WindowType.TUTORIAL, null, null, WindowType.MOST_VEGAS_GAMES_UNSOLVABLE, null],
            Enumerable.Range(0, 5).Select(_ => AfterDeal(SolitaireType.VEGAS_1_CARD)));
    }

    [Fact]
    public void AnUpdateFromAnOldVersionShowsWhatIsNewOnce()
    {
        const string install = "SAVED_GAME_MANAGER_DATA";
        using var store = new Store();
        using (var first = new Stage(store: store)) first.Host.SetFocus(false);
        // The number is replaced in the stored text itself, so the pattern must match how it is
        // written there, or nothing changes.
        store.Set(install, store.GetText(install).Replace($"\"_prevInternalVersionNumber\":{GameManager.InternalVersionNumber}", "\"_prevInternalVersionNumber\":37"));
        using (var updated = new Stage(store: store))
        {
            for (var stage = 0; stage < 3; stage++)
            {
                Assert.Equal(WindowType.WHATS_NEW_126, Windows.GetTopWindow());
                // Turned at the second of three steps: a window that began again would need more
                // than three taps.
                if (stage == 1) updated.Host.Resize(1905, 1074);
                updated.Host.Seconds(2);
                updated.Tap("Continue");
            }
            Assert.Null(Windows.GetTopWindow());
            updated.Host.SetFocus(false);
        }
        using var next = new Stage(store: store);
        Assert.Null(Windows.GetTopWindow());
    }

    [Fact]
    public void ARefusedFreecellMoveExplainsItself()
    {
        using var stage = new Stage();
        // Three cells are taken and pile 1 is empty. With one free cell, two cards can move into
        // an empty pile, not five, hence the 2 in the text.
        stage.Load(BoardText.Parse(SolitaireType.CLASSIC_FREECELL, "CELL 0: KS", "CELL 1: JD", "CELL 2: 2C", "PILE 0: 9D 8C 7H 6C 5H",
            "PILE 2: KH", "PILE 3: KC", "PILE 4: KD", "PILE 5: QS", "PILE 6: QC", "PILE 7: AS"));
        stage.Drag(stage.Game.Piles[0].Cards[0], stage.Game.Piles[1]);
        stage.Tap("Read more");
        Assert.Equal(WindowType.FREECELL_EXPLANATION, Windows.GetTopWindow());
        Assert.Contains("2</color> cards together", stage.Host.World.Root.FindAll<Text>(includeInactive: false).Select(text => text.Content).Aggregate(string.Concat));
    }
}
