/*
 * Drives the game through a simulated window, with presses, drags, focus changes and passing time,
 * to check what happens while cards are still moving. Stage holds the game and its Host, which
 * advances the time. Tests act through the pointer, a card's view or the UiHub, then usually wait
 * in LetCardsRest before they compare the board. The stage is disposed after each test.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Players;
using static Calyra.Players.Stage;

namespace Calyra.Solitaire.Tests;

/// <summary>What cards do under quick hands, and when nobody looks.</summary>
public sealed class HandTests : IDisposable
{
    private readonly Stage stage = new(1440, 900);

    private static UiManager Hub => Singletons.Instance.UiHub;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The assertion makes a movement that does not end fail the test instead of passing unnoticed.
    /// </summary>
    private void LetCardsRest() => Assert.True(stage.Host.Until(() => !Hub.IsMovementInProcess));

    [Theory]
    [InlineData(0)]
    [InlineData(14)]
    public void ADoubleClickIsOneMoveButTheStockTakesEveryClick(int wayOfHand)
    {
        stage.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, "PILE 0: 2H AH", "PILE 1: 9C", "STOCK: /3S /4S /5S /6S"));
        // The point is taken once and used for all three clicks, since 2H lies under it when the
        // ace is gone. The second click must not move 2H; the third, after another rest, does.
        var ace = PointOn(stage.Game.Piles[0].TopCard!);
        Click(ace);
        LetCardsRest();
        Click(ace);
        Assert.Equal((1, 1), (stage.Game.Foundations[0].CardsCount, stage.Game.Piles[0].CardsCount));
        LetCardsRest();
        Click(ace);
        Assert.Equal(2, stage.Game.Foundations[0].CardsCount);

        var stock = PointOn(stage.Game.Stock!.TopCard!);
        // No rest between these clicks: four clicks have to bring four cards.
        for (var click = 0; click < 4; click++) Click(stock);
        Assert.Equal(4, stage.Game.Waste!.CardsCount);

        LetCardsRest();
        var nine = ViewOf(stage.Game.Piles[1].TopCard!);
        Click(PointOn(nine.Node));
        // 9C has nowhere to go, so it counts as unmoveable. After half a second it must be back at
        // its home place and at normal size.
        stage.Host.Seconds(0.5f);
        Assert.Equal((1, nine.Home, Vector2.One), (stage.Game.InGameStats.Unmoveable, nine.Node.AnchoredPosition, nine.Node.Scale));

        // With 14 the pointer slides a little between press and release, and that must still count
        // as a click, not as a drag.
        void Click(Vector2 place) => stage.Host.Drag(place, place + new Vector2(wayOfHand, 0), steps: 2);
    }

    [Fact]
    public void NoUndoIsLostWhileCardsMove()
    {
        stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
        var dealt = Truths.Board(stage.Game);
        for (var card = 0; card < 6; card++) stage.TapStock();
        for (var undo = 0; undo < 6; undo++)
        {
            // The pause of 0.05 seconds lets the next undo arrive while cards still move. One
            // swallowed undo would leave a card on the waste.
            Hub.UndoClicked();
            stage.Host.Seconds(0.05f);
        }
        LetCardsRest();
        Assert.Equal(dealt, Truths.Board(stage.Game));
        stage.Check();
    }

    [Fact]
    public void CardsInTheHandAreLiftedUntilTheyLieAgain()
    {
        stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
        LetCardsRest();
        var card = stage.Game.Piles[6].TopCard!;
        stage.Host.Press(PointOn(card));
        stage.Host.Move(new(700, 300));
        stage.Host.Seconds(0.2f);
        Assert.Equal(1.04f, NodeOf(card).Scale.X, 0.001f);
        stage.Host.Release(new(700, 300));
        LetCardsRest();
        // Two more frames pass before the scale and the removal of the shadow node are checked.
        stage.Host.Frames(2);
        Assert.Equal(1, NodeOf(card).Scale.X);
        Assert.DoesNotContain(NodeOf(card).Parent!.Children, node => node.Name == "LiftedShadow");
    }

    [Fact]
    public void WithoutFocusCardsArriveAndOnlyTheClockRests()
    {
        stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
        stage.TapStock();
        // This starts another movement just before focus is lost, so there is something to finish
        // without focus.
        ViewOf(stage.Game.Stock!.TopCard!).CardClicked();
        stage.Host.SetFocus(false);
        var clock = stage.Game.InGameStats.PreciseTimer;
        stage.Host.Seconds(5);
        Assert.False(Hub.IsMovementInProcess);
        Assert.Equal(clock, stage.Game.InGameStats.PreciseTimer, 0.05f);
        stage.Host.SetFocus(true);
        stage.Host.Seconds(2);
        // Only the two seconds with focus are added; the five without it are not made up for.
        Assert.Equal(clock + 2, stage.Game.InGameStats.PreciseTimer, 0.1f);
    }

    [Fact]
    public void ACompletedSuitThrowsTheShadowsOfTwoCards()
    {
        stage.Load(BoardText.Parse(SolitaireType.SPIDER_SUIT4, "PILE 0: KS QS JS TS 9S 8S 7S 6S 5S 4S 3S 2S", "PILE 1: AS", "PILE 2: KH"));
        // The ace completes the run from king to two on pile 0, and the suit leaves for the
        // foundation. Of its thirteen cards just two may still show their Image.
        ViewOf(stage.Game.Piles[1].TopCard!).CardClicked();
        LetCardsRest();
        Assert.Equal(2, stage.Game.Foundations[0].Cards.Count(card => ViewOf(card).Get<Image>()!.Shown));
    }

    [Fact]
    public void AFoundPairLeavesTheBoardWithAMovement()
    {
        stage.Deal(SolitaireType.MEMORY, 1);
        LetCardsRest();
        var cards = stage.Game.Cells.Select(cell => cell.TopCard!).ToList();
        // The search starts at index 1, or the first card would be found as its own partner.
        var partner = cards.FindIndex(1, card => card.Rank == cards[0].Rank);
        ViewOf(cards[0]).CardClicked();
        ViewOf(cards[partner]).CardClicked();
        // Both cards have to be in movement at the same moment. The final count alone would also
        // hold if they jumped to the foundation.
        Assert.True(stage.Host.Until(() => ViewOf(cards[0]).IsInMovement && ViewOf(cards[partner]).IsInMovement));
        LetCardsRest();
        Assert.Equal(2, stage.Game.Foundations[0].CardsCount);
        stage.Check();
    }
}
