/*
 * Checks which ranks a Golf foundation accepts and how face-down TriPeaks cards turn over and
 * back. Both tests load small text boards into a Table and ask the game or tap a card.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class GolfTests
{
    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    [Theory]
    [InlineData("2", "A3", "A3")]
    [InlineData("K", "Q", "AQ")]
    [InlineData("A", "2", "2K")]
    public void FittingRanks(string onFoundation, string inClassicGolf, string inEasyGolf)
    {
        foreach (var (type, fitting) in new[] { (SolitaireType.CLASSIC_GOLF, inClassicGolf), (SolitaireType.EASY_GOLF, inEasyGolf) })
        {
            // Tries all thirteen ranks on a fresh board. The matches keep the order of this
            // string, so a king in Easy Golf gives "AQ": there the ranks wrap around, in Classic
            // Golf they do not.
            var found = "A23456789TJQK".Where(rank =>
            {
                table.Load(BoardText.Parse(type, $"FOUNDATION 0: {onFoundation}H", $"PILE 0: {rank}S"));
                return Game.GetDropZones(Game.Piles[0].TopCard!).Count > 0;
            });
            Assert.Equal(fitting, string.Concat(found));
        }
    }

    [Fact]
    public void HiddenPeaksTurnUpWithTheMoveThatFreesThem()
    {
        table.Load(BoardText.Parse(SolitaireType.EASY_HIDDEN_TRIPEAKS, "FOUNDATION 0: 5H", "CELL 0: /KS", "CELL 9: /QC", "CELL 10: /JC",
            "CELL 3: /9C", "CELL 18: 4S", "CELL 20: 8D"));
        var before = Truths.Board(Game);

        // 4S fits on 5H and was the last card over cell 9, so QC turns up. JC stays hidden under
        // 8D, and 9C under the two cards above it.
        table.Tap(Game.Cells[18].TopCard!);
        Assert.Equal(("QC", "/JC", "/9C"), (BoardText.Of(Game.Cells[9]), BoardText.Of(Game.Cells[10]), BoardText.Of(Game.Cells[3])));

        table.Undo();
        Assert.Equal(before, Truths.Board(Game));
    }
}
