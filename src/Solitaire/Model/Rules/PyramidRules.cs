/*
 * Configures the games in which cards are paired off from cells: pyramids that pair cards to
 * thirteen, and memory games that pair equal ranks. The pyramid variants differ only in how often
 * the stock may be redealt. The memory games inherit the pyramid settings, then take away stock,
 * waste and overlaps, while the winning condition stays that of an empty pyramid.
 */
using static Calyra.Solitaire.HintFilter;

namespace Calyra.Solitaire;

public abstract class BasePyramidRules : BaseGameRules
{
    /// <summary>
    /// Rows of one to seven slots, numbered from the top. Slot 0 lies under 1 and 2, slot 2 under 4
    /// and 5, slot 20 under 26 and 27. The 21 entries cover six rows, so slots 21 to 27 start free.
    /// All pyramid rules share this one instance, so its arrays must not be changed.
    /// </summary>
    private static readonly PyramidStructure Pyramid = PyramidStructure.OfNeighbours(28,
    [
        1,
        3, 4,
        6, 7, 8,
        10, 11, 12, 13,
        15, 16, 17, 18, 19,
        21, 22, 23, 24, 25, 26,
    ]);

    protected BasePyramidRules()
    {
        StocksAmount = 1;
        StockCardsAmountToDeal = 1;
        StockDealDestination = StockDealDestination.WASTE;
        WastesAmount = 1;
        FoundationsAmount = 1;
        CellsAmount = 28;
        WinningCondition = WinningCondition.THE_PYRAMID_IS_EMPTY;
        AutoplayRule = AutoplayRule.MOVE_KINGS_TO_FOUNDATION;
        MovingCardToFoundationRule = MovingCardToFoundationRule.PAIR_OF_THIRTEENS;
        IsAutoCompleteAllowed = false;
        IsPyramidShapedLayout = true;
        PyramidStructure = Pyramid;
        HintRules.HintsOrderForSameFilter = HintsOrderForSameFilter.PYRAMID_PRIORITIZE_CARDS_FROM_CELLS;
        HintRules.UnnecessaryHints = [SAME_PAIRS];
        HintRules.HintsOrderSetup =
        [
            KING_GOING_TO_FOUNDATION,
            FREES_FOUR_CARDS_IN_PYRAMID, FREES_THREE_CARDS_IN_PYRAMID, FREES_TWO_CARDS_IN_PYRAMID, FREES_ONE_CARD_IN_PYRAMID,
            FREES_FOUR_CELLS_IN_PYRAMID, FREES_THREE_CELLS_IN_PYRAMID, FREES_TWO_CELLS_IN_PYRAMID, FREES_ONE_CELL_IN_PYRAMID,
        ];
    }
}

public sealed class ClassicPyramidRules : BasePyramidRules
{
    public ClassicPyramidRules() => StockRedealRule = StockRedealRule.ZERO_REDEALS;
}

public sealed class MediumPyramidRules : BasePyramidRules
{
    public MediumPyramidRules() => StockRedealRule = StockRedealRule.ONE_REDEAL;
}

public sealed class EasyPyramidRules : BasePyramidRules
{
    public EasyPyramidRules() => StockRedealRule = StockRedealRule.UNLIMITED_REDEALS;
}

public class ClassicMemoryRules : BasePyramidRules
{
    public ClassicMemoryRules()
    {
        CellsAmount = 52;
        StocksAmount = 0;
        WastesAmount = 0;
        StockDealDestination = StockDealDestination.NOT_RELEVANT;
        AutoplayRule = AutoplayRule.NO_AUTOPLAY;
        MovingCardToFoundationRule = MovingCardToFoundationRule.PAIR_OF_SAME_RANK;
        IsUndoAllowed = false;
        // Reads CellsAmount, so it must come after that assignment.
        PyramidStructure = PyramidStructure.WithoutOverlaps(CellsAmount);
    }
}

public sealed class EasyMemoryRules : ClassicMemoryRules
{
    public EasyMemoryRules()
    {
        DeckRules.SetFullRules(1, true, true, true, true, DeckShuffleType.DEFAULT, rankTenCap: true);
        CellsAmount = 40;
        // The base constructor has already built 52 slots; this builds them again for the 40 cards
        // of four suits with ten ranks.
        PyramidStructure = PyramidStructure.WithoutOverlaps(CellsAmount);
    }
}
