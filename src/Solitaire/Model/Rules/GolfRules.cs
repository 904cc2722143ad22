/*
 * Configures the games in which the stock deals one card at a time straight onto the single
 * foundation and emptying the seven piles wins. The easy variant differs only in whether ace and
 * king adjoin.
 */
namespace Calyra.Solitaire;

public class BaseGolfRules : BaseGameRules
{
    public BaseGolfRules()
    {
        StocksAmount = 1;
        StockCardsAmountToDeal = 1;
        StockDealDestination = StockDealDestination.FOUNDATION;
        StockRedealRule = StockRedealRule.NO_REDEALS;
        FoundationsAmount = 1;
        PilesAmount = 7;
        WinningCondition = WinningCondition.ALL_PILES_ARE_EMPTY;
        IsAutoCompleteAllowed = false;
        MovingCardToFoundationRule = MovingCardToFoundationRule.BY_HIGHER_OR_LOWER_RANK;
        MovingCardFromPileRule = MovingCardFromPileRule.ONLY_TOP_CARD;
        MovingCardToEmptyPileRule = MovingCardToEmptyPileRule.NOTHING;
        GolfSequenceRule = GolfSequenceRule.ACES_AND_KING_ARENT_SEQUENCE;
    }
}

public sealed class EasyGolfRules : BaseGolfRules
{
    /// <summary>
    /// The base constructor has already run, so this value replaces its
    /// ACES_AND_KING_ARENT_SEQUENCE.
    /// </summary>
    public EasyGolfRules() => GolfSequenceRule = GolfSequenceRule.ACES_AND_KING_ARE_SEQUENCE;
}
