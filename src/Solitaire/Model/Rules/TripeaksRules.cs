/*
 * Configures a game of three peaks whose stock deals single cards onto the one foundation, won by
 * clearing the cells.
 */
namespace Calyra.Solitaire;

public abstract class BaseTripeaksRules : BaseGameRules
{
    /// <summary>
    /// Slots 0 to 2 are the peaks: 0 lies under 3 and 4, 1 under 5 and 6. The 18 entries leave
    /// slots 18 to 27 free.
    /// </summary>
    private static readonly PyramidStructure Peaks = PyramidStructure.OfNeighbours(28,
    [
        3, 5, 7,
        9, 10, 12, 13, 15, 16,
        18, 19, 20, 21, 22, 23, 24, 25, 26,
    ]);

    protected BaseTripeaksRules()
    {
        StocksAmount = 1;
        StockCardsAmountToDeal = 1;
        StockDealDestination = StockDealDestination.FOUNDATION;
        StockRedealRule = StockRedealRule.NO_REDEALS;
        FoundationsAmount = 1;
        CellsAmount = 28;
        WinningCondition = WinningCondition.THE_PYRAMID_IS_EMPTY;
        IsAutoCompleteAllowed = false;
        GolfSequenceRule = GolfSequenceRule.ACES_AND_KING_ARE_SEQUENCE;
        IsPyramidShapedLayout = true;
        PyramidStructure = Peaks;
    }
}

public sealed class EasyTripeaksRules : BaseTripeaksRules;
