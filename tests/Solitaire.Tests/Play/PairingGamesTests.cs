/*
 * Checks the games in which cards leave in pairs: which partner a tapped Pyramid card takes, and
 * how Memory shows, hides and keeps cards. Pyramid rows load a text board and tap once. The Memory
 * test is one long sequence on four cards, in which every step builds on the state left by the one
 * before.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class PairingGamesTests
{
    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    /// <summary>
    /// Six and seven make thirteen, and a king leaves alone. In the third row 7C on cell 24 is
    /// preferred to 7S on cell 27, because it frees the two cards on cells 17 and 18, while 7S
    /// frees none.
    /// </summary>
    [Theory]
    [InlineData("an uncovered partner", "CELL 21: 6H|CELL 27: 7S", "CELL 21", "6H 7S")]
    [InlineData("a covered partner", "CELL 21: 6H|CELL 27: QC|CELL 20: 7S", "CELL 21", "")]
    [InlineData("the partner that frees more", "CELL 21: 6H|CELL 27: 7S|CELL 24: 7C|CELL 17: 2C|CELL 18: 2C", "CELL 21", "6H 7C")]
    [InlineData("a slot before the waste", "WASTE: 7D|CELL 21: 6H|CELL 27: 7S", "CELL 21", "6H 7S")]
    [InlineData("the waste", "WASTE: 2D 7D|CELL 21: 6H", "CELL 21", "6H 7D")]
    [InlineData("a king alone", "CELL 21: KH|CELL 27: KS", "CELL 21", "KH")]
    public void PyramidCardLeavesWith(string what, string board, string tapped, string foundation)
    {
        // 3C is added to each board and has no partner there, so the pyramid is not cleared by the
        // tap.
        table.Load(BoardText.Parse(SolitaireType.CLASSIC_PYRAMID, [.. board.Split('|'), "CELL 0: 3C"]));
        var before = Truths.Board(Game);

        table.Tap(table.TopCard(tapped));
        Assert.True(foundation == BoardText.Of(Game.Foundations[0]), $"{what}: {BoardText.Of(Game.Foundations[0])}");
        // Without a partner nothing left the board, so there is no score to check and no move to
        // undo.
        if (foundation.Length == 0) return;
        // Each card brings 20 points: 40 for a pair, 20 for a king. The pair is still one move.
        Assert.Equal((20 * Game.Foundations[0].CardsCount, 1), (Game.InGameStats.Score, Game.InGameStats.Moves));

        table.Undo();
        Assert.Equal((before, 0), (Truths.Board(Game), Game.InGameStats.Score));
    }

    [Fact]
    public void MemoryShowsTwoCardsAndKeepsPairs()
    {
        table.Deal(SolitaireType.MEMORY, 1);
        table.Load(BoardText.Parse(SolitaireType.MEMORY, "CELL 0: /5H", "CELL 1: /9C", "CELL 2: /9S", "CELL 3: /5D"));
        var cards = Game.Cells.Take(4).Select(cell => cell.TopCard!).ToList();
        // Cards already on the foundation are left out, so this gives just the open cards still on
        // the board.
        IEnumerable<int> FaceUp() => Enumerable.Range(0, 4).Where(i => cards[i].IsFacingFront && cards[i].ContainerType == ContainerType.CELL);

        table.Tap(cards[0], waitForAnimations: false);
        // A second tap on the same card must not count as the second card of the attempt; only
        // cards[1] completes it.
        table.Tap(cards[0], waitForAnimations: false);
        table.Tap(cards[1], waitForAnimations: false);
        Assert.Equal([0, 1], FaceUp());

        // The third card opens a new attempt, and nothing of the old one comes back to hide it.
        table.Tap(cards[2]);
        Assert.Equal([2], FaceUp());
        Game.HideRevealedCards();
        Assert.Empty(FaceUp());

        table.Tap(cards[2]);
        table.Tap(cards[1]);
        Assert.Equal(2, Game.Foundations[0].CardsCount);
        Assert.Equal(SolitaireGameState.DURING_GAME, Game.GameState);

        table.Tap(cards[3]);
        table.Tap(cards[0], waitForAnimations: false);
        // Saved while the pair of fives is open but has not left yet. Hiding cards at this point
        // must not turn the found pair over.
        var saved = table.Save();
        Game.HideRevealedCards();
        Assert.True(cards[3].IsFacingFront);
        table.Ui.FinishAnimations();
        Assert.Equal(SolitaireGameState.GAME_FINISHED, Game.GameState);
        // One miss and two found pairs were played, yet Moves stands at 1.
        Assert.Equal(1, Game.InGameStats.Moves);

        // Left in the half second before the last pair was gone.
        table.Load(saved);
        Assert.Equal(SolitaireGameState.GAME_FINISHED, Game.GameState);
    }
}
