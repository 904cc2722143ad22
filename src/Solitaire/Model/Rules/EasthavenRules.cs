/*
 * Configures a game with seven piles and four foundations, whose single stock deals onto the piles
 * and is never turned over again. The constructor only assigns settings inherited from the base
 * rules, so whatever it leaves out keeps its base value.
 */
using static Calyra.Solitaire.HintFilter;

namespace Calyra.Solitaire;

public sealed class EasthavenRules : BaseGameRules
{
    public EasthavenRules()
    {
        StocksAmount = 1;
        StockDealDestination = StockDealDestination.PILES;
        StockRedealRule = StockRedealRule.NO_REDEALS;
        FoundationsAmount = 4;
        PilesAmount = 7;
        ShouldMarkDraggableCards = true;
        AreCardsInFoundationMoveable = true;
        AutoplayRule = AutoplayRule.MOVE_ALL_CARDS_TO_FOUNDATION_TWO_RANK_DIFF_BETWEEN_COLORS;
        OrderedSetInPile = OrderedSetInPile.BY_OPPOSITE_COLOR;
        MovingCardFromPileRule = MovingCardFromPileRule.ONLY_ORDERED_SET;
        HintRules.HintsOrderForSameFilter = HintsOrderForSameFilter.LOWER_RANK_FIRST;
        // MOVE_TO_EMPTY_PILE stands here but not in the Klondike list, where only kings may go to
        // an empty pile.
        HintRules.UnnecessaryHints =
        [
            MOVE_FROM_FOUNDATION_OF_ACE_AND_TWO, ACE_MOVE_NOT_TO_FOUNDATION, MOVE_TO_EMPTY_PILE,
            MOVE_NOT_TO_FOUNDATION_WHEN_AUTOCOMPLETE_POSSIBLE,
        ];
        HintRules.HintsOrderSetup =
        [
            MOVE_TO_FOUNDATION, WILL_REVEAL_CARD, WILL_FREE_PILE, WILL_FREE_CARD, WILL_FREE_TWO_TO_GO_TO_FOUNDATION,
            MOVE_FROM_FOUNDATION_TO_ALLOW_MOVE_FROM_ANOTHER_PILE_TOP_CARD,
        ];
    }
}
