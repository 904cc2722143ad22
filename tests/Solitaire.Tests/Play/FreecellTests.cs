/*
 * Checks FreeCell moves: how long a run may be moved, where a tapped card goes, and what two
 * options forbid. Boards are written as text, parsed and loaded into the Table, and results are
 * read from the game or as place names.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class FreecellTests
{
    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    [Fact]
    public void FreePlacesLimitHowManyCardsMoveTogether()
    {
        const string run = "9S 8H 7S 6H 5S 4H 3S 2H AS";
        table.Load(BoardText.Parse(SolitaireType.CLASSIC_FREECELL, "CELL 0: KS", "PILE 0: " + run, "PILE 1: 9C", "PILE 2: TD",
            "PILE 3: 5C", "PILE 4: 2C", "PILE 5: 2S", "PILE 6: 2D"));
        var cards = Game.Piles[0].Cards;

        // Three free cells and one empty pile carry (3 + 1) * 2 = 8 cards. The nine cards from 9S
        // are too many for TD, so that pile shows up only among the hidden zones. The eight from
        // 8H just fit on 9C, and the four from 4H may even go to the empty pile, which then cannot
        // help as a stopover.
        Assert.DoesNotContain(Game.Piles[2], Game.GetDropZones(cards[0]));
        Assert.Equal([Game.Piles[2], Game.Piles[7]], Game.GetFreecellHiddenDropZones(cards[0]));
        Assert.Equal([Game.Piles[1]], Game.GetDropZones(cards[1]));
        Assert.Equal([Game.Piles[3], Game.Piles[7]], Game.GetDropZones(cards[5]));
    }

    [Theory]
    [InlineData("PILE 0: AS", "FOUNDATION 0")]
    [InlineData("CELL 0: 5S", "PILE 3")]
    [InlineData("PILE 0: QC 5S", "PILE 3")]
    [InlineData("PILE 0: QC 9S", "CELL 1")]
    [InlineData("CELL 0: 9S", "CELL 0")]
    [InlineData("FOUNDATION 0: AS 2S 3S 4S 5S", "PILE 3")]
    public void TappedCard(string card, string destination)
    {
        // The run on pile 3 is in order to its bottom, the one on pile 1 is not.
        table.Load(BoardText.Parse(SolitaireType.CLASSIC_FREECELL, card, "CELL 2: KC", "PILE 1: 2D 6D", "PILE 2: 2C", "PILE 3: 7C 6H",
            "PILE 4: 2C", "PILE 5: 2C", "PILE 6: 2C", "PILE 7: 2C", card.StartsWith("PILE 0") ? "CELL 0: KD" : "PILE 0: KD"));
        // The king of diamonds fills pile 0 or cell 0, whichever the tapped card leaves free, so
        // no pile is empty and 9S from a pile lands in cell 1.
        var tapped = table.TopCard(card.Split(':')[0]);
        table.Tap(tapped);
        Assert.Equal(destination, BoardText.PlaceOf(tapped));
    }

    [Fact]
    public void OptionsKeepCardsOnFoundationsAndOutOfCells()
    {
        var options = Singletons.Instance.OptionsManager;
        // ChangeOption toggles, so both permissions are on before these calls and off after them.
        options.ChangeOption(OptionType.FREECELL_ALLOW_MOVE_FROM_FOUNDATION);
        options.ChangeOption(OptionType.FREECELL_TAP_SEND_TO_CELLS);
        table.Load(BoardText.Parse(SolitaireType.CLASSIC_FREECELL, "FOUNDATION 0: AS 2S", "PILE 0: KS 3D"));

        Assert.False(Game.IsDraggable(Game.Foundations[0].TopCard!));
        table.Tap(Game.Piles[0].TopCard!);
        Assert.All(Game.Cells, cell => Assert.True(cell.IsEmpty));
    }
}
