/*
 * Checks Klondike: the stock and its passes, scoring, undo, the target of a tap, automatic
 * completion and the guided chapters. Most boards are short texts loaded into a Table, while the
 * stock tests use deal number 1 and rely on its fixed order. The chapter test has no fixed
 * solution and plays random moves until a game is won.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class KlondikeTests
{
    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    [Fact]
    public void FirstDealLooksAsEverybodyKnowsIt()
    {
        table.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
        // Pins the cards that deal number 1 gives. A change in shuffling or dealing shows up here
        // first.
        Assert.Equal("4S 7D QC JS TS 5S 6S", string.Join(' ', Game.Piles.Select(pile => BoardText.Of(pile.TopCard!))));
    }

    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, "8C")]
    [InlineData(SolitaireType.KLONDIKE_3_CARDS, "8D")]
    public void StockComesBackInItsOrder(SolitaireType type, string firstCard)
    {
        table.Deal(type, 1);
        for (var pass = 0; pass < 2; pass++)
        {
            table.TapStock();
            Assert.Equal(firstCard, BoardText.Of(Game.Waste!.TopCard!));
            while (Game.Stock!.NotEmpty) table.TapStock();
            // The stock is empty now, so this tap draws nothing and turns the waste back into it.
            // The second pass must then begin with the same card.
            table.TapStock();
            Assert.Equal((24, 0), (Game.Stock.CardsCount, Game.Waste.CardsCount));
        }
        Assert.Equal(2, Game.InGameStats.StockRedeals);
    }

    [Fact]
    public void VegasStockEndsAfterItsPasses()
    {
        table.Deal(SolitaireType.VEGAS_3_CARDS, 1);
        // One pass takes 24 / 3 = 8 taps. Three passes with two redeals use 8 + 1 + 8 + 1 + 8 =
        // 26, and the other 24 taps must change nothing.
        for (var tap = 0; tap < 50; tap++) table.TapStock();
        Assert.Equal((2, 0, 24), (Game.InGameStats.StockRedeals, Game.Stock!.CardsCount, Game.Waste!.CardsCount));
    }

    [Fact]
    public void UndoTakesBackTheScoreAndCountsAsMove()
    {
        table.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, "PILE 0: /9H AS"));
        table.Tap(Game.Piles[0].TopCard!);
        Assert.Equal(("AS", "9H"), (BoardText.Of(Game.Foundations[0]), BoardText.Of(Game.Piles[0])));
        Assert.Equal((20, 1), (Game.InGameStats.Score, Game.InGameStats.Moves));

        table.Undo();
        Assert.Equal("/9H AS", BoardText.Of(Game.Piles[0]));
        // Undo gives back the 20 points and hides 9H again, but counts as a move itself, so Moves
        // goes from 1 to 2.
        Assert.Equal((0, 2), (Game.InGameStats.Score, Game.InGameStats.Moves));
    }

    [Theory]
    [InlineData(0, "0 0 0")]
    [InlineData(5, "4 3 2")]
    [InlineData(50, "49 48 47")]
    public void AnUndoneRedealCostsTheUndoAndEarnsNothing(int score, string scoresAfterUndo)
    {
        table.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, "WASTE: 5H 6H"));
        Game.InGameStats.Score = score;
        // Redeal and undo are repeated three times so that a gain would add up. From 5 the score
        // goes 4, 3, 2, one point for each undo; from 0 it stays at 0 and does not turn negative.
        foreach (var scoreAfterUndo in scoresAfterUndo.Split(' ').Select(int.Parse))
        {
            table.TapStock();
            Assert.Equal(1, Game.InGameStats.StockRedeals);
            table.Undo();
            Assert.Equal((0, scoreAfterUndo), (Game.InGameStats.StockRedeals, Game.InGameStats.Score));
        }
    }

    /// <summary>
    /// Each row isolates one rule for choosing a target. From pile 3 the search goes right and
    /// finds 6D on pile 5 before 6H on pile 1; from pile 6 nothing lies to the right, so it starts
    /// again at the left. A king moves to an empty pile only when it leaves a card behind. The text
    /// in the third column is used just for the failure message.
    /// </summary>
    [Theory]
    [InlineData("FOUNDATION 0: AS", "PILE 0: 2H", "stays on the foundation", "FOUNDATION 0")]
    [InlineData("FOUNDATION 0: AS 2S", "PILE 0: 3H", "stays too: it would come straight back", "FOUNDATION 0")]
    [InlineData("FOUNDATION 0: AS 2S 3S", "PILE 1: 4H", "comes down", "PILE 1")]
    [InlineData("WASTE: 2S", "FOUNDATION 1: AS|PILE 0: 3H", "prefers the foundation", "FOUNDATION 1")]
    [InlineData("PILE 3: /2D 5S", "PILE 1: 6H|PILE 5: 6D", "looks to the right first", "PILE 5")]
    [InlineData("PILE 6: /2D 5S", "PILE 1: 6H|PILE 5: 6D", "and then from the left end", "PILE 1")]
    [InlineData("PILE 6: KS", "PILE 1: 6H", "has no reason to move", "PILE 6")]
    [InlineData("PILE 6: /2D KS", "PILE 0: 6H", "takes the first empty pile on the left", "PILE 1")]
    public void TappedCard(string card, string others, string what, string destination)
    {
        table.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, [card, .. others.Split('|')]));
        var tapped = table.TopCard(card.Split(':')[0]);
        table.Tap(tapped);
        Assert.True(destination == BoardText.PlaceOf(tapped), $"{card} {what}, but went to {BoardText.PlaceOf(tapped)}");
    }

    [Fact]
    public void CompletionTurnsTheStockAsOftenAsNeeded()
    {
        // The four piles hold king to two, so none of them can start before its ace arrives. Three
        // aces lie face down in the stock, and completion has to draw them itself.
        table.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, [.. "HCDS".Select((suit, pile) =>
            $"PILE {pile}: " + string.Join(' ', "KQJT98765432".Select(rank => $"{rank}{suit}"))), "STOCK: /AH /AC /AD", "WASTE: AS"]));
        Assert.True(Game.IsAutoCompletePossible());
        table.Complete();
        Assert.Equal(SolitaireGameState.GAME_FINISHED, Game.GameState);
        Assert.Equal(52, Game.HowManyCardsInFoundations());
    }

    [Theory]
    [InlineData(1, 14)]
    [InlineData(2, 14)]
    [InlineData(3, 16)]
    [InlineData(4, 26)]
    public void GuidedChaptersCanBeWon(int chapter, int cardsToWin)
    {
        // The fixed seed makes a run repeatable. The generator is created outside the loop,
        // because a new one for each try would repeat the same choices.
        var random = new Random(1);
        var tries = 0;
        do
        {
            // Stops after 299 failed deals, so a chapter that cannot be won fails instead of
            // looping forever.
            Assert.True(++tries < 300);
            table.Deal(GameStartupData.SetOnboardingMode(SolitaireType.KLONDIKE_1_CARD, chapter));
            Assert.Equal(cardsToWin, Game.AllContainers().Sum(container => container.CardsCount));
            // A hundred steps bound one try. If the game is still running then, the loop deals the
            // chapter again.
            for (var step = 0; step < 100; step++) MoveAnything(random);
        }
        while (Game.GameState == SolitaireGameState.DURING_GAME);
        Assert.Equal(cardsToWin, Game.HowManyCardsInFoundations());
    }

    private void MoveAnything(Random random)
    {
        // Foundation cards are left out, or the random player could take back its own progress.
        var moves = Game.GetAllDraggableCards().Where(card => card.ContainerType != ContainerType.FOUNDATION)
            .SelectMany(card => Game.GetDropZones(card).Select(zone => (Card: card, Zone: zone))).ToList();
        // Draws when nothing can move, and otherwise in about one of five steps, so that cards
        // still in the stock get their turn.
        if (moves.Count == 0 || random.Next(5) == 0)
        {
            table.TapStock();
            return;
        }
        var up = moves.FindIndex(move => move.Zone is Foundation);
        // Takes the first move to a foundation if there is one; FindIndex gives -1 if not, and
        // then any move is picked at random.
        var (card, zone) = moves[up >= 0 ? up : random.Next(moves.Count)];
        table.Drag(card, zone);
    }
}
