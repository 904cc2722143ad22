/*
 * Configures the games in which whole suits are built up within the piles. The abstract base
 * describes ten piles, eight foundations and a stock that deals onto the piles; subclasses then
 * change the deck, the amounts and the hints. A hint list assigned in a subclass replaces the
 * inherited one as a whole, so a filter added to the base does not reach variants with their own
 * list.
 */
using static Calyra.Solitaire.HintFilter;

namespace Calyra.Solitaire;

public abstract class BaseSpiderRules : BaseGameRules
{
    protected BaseSpiderRules()
    {
        StocksAmount = 1;
        StockDealDestination = StockDealDestination.PILES;
        StockRedealRule = StockRedealRule.NO_REDEALS;
        FoundationsAmount = 8;
        PilesAmount = 10;
        ShouldMarkDraggableCards = true;
        MovingCardToFoundationRule = MovingCardToFoundationRule.AUTO;
        OrderedSetInPile = OrderedSetInPile.BY_SUIT;
        MovingCardFromPileRule = MovingCardFromPileRule.ONLY_ORDERED_SET;
        HintRules.HintsOrderForSameFilter = HintsOrderForSameFilter.HIGHER_RANK_FIRST;
        HintRules.UnnecessaryHints = [MOVE_TO_EMPTY_PILE, MOVE_BETWEEN_IDENTICAL_PILES, MOVE_TO_SHORTER_STREAK];
        HintRules.HintsOrderSetup =
        [
            WILL_COMPLETE_FULL_SUIT_STREAK_IN_PILE,
            WILL_COMPLETE_FULL_SUIT_STREAK_IN_PILE_IN_THE_NEXT_MOVE,
            WILL_ENABLE_TO_COMPLETE_STREAK_WITH_SET_UNDERNEATH,
            MOVE_TO_SAME_SUIT_PILE_WILL_FREE_PILE,
            MOVE_TO_SAME_SUIT_PILE_WILL_REVEAL_CARD,
            MOVE_TO_SAME_SUIT_PILE_WILL_FREE_CARD,
            WILL_ENABLE_TO_MOVE_SET_ON_TOP_AND_EMPTY_PILE_SAME_SUIT,
            WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_AND_EMPTY_PILE_SAME_SUIT,
            WILL_FREE_PILE,
            WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_SAME_SUIT,
            WILL_ENABLE_TO_MOVE_SET_ON_TOP_SAME_SUIT,
            WILL_REVEAL_CARD,
            WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_AND_EMPTY_PILE,
            WILL_ENABLE_TO_MOVE_SET_ON_TOP_AND_EMPTY_PILE,
            WILL_ENABLE_TO_MOVE_SET_UNDERNEATH,
            WILL_ENABLE_TO_MOVE_SET_ON_TOP,
            WILL_FREE_CARD,
        ];
    }
}

public sealed class Spider1SuitRules : BaseSpiderRules
{
    public Spider1SuitRules()
    {
        // Eight copies of one suit make 8 x 13 = 104 cards, enough for the eight foundations. The
        // other decks keep to the same sum: 4 copies of two suits, or 2 of four.
        DeckRules.SetRules(8, false, false, false, true, DeckShuffleType.DEFAULT);
        HintRules.UnnecessaryHints = [MOVE_TO_EMPTY_PILE, MOVE_TO_SHORTER_STREAK];
        // With a single suit every move stays within the suit, so the SAME_SUIT filters of the
        // base would tell no moves apart.
        HintRules.HintsOrderSetup = [WILL_COMPLETE_FULL_SUIT_STREAK_IN_PILE, WILL_FREE_PILE, WILL_REVEAL_CARD, WILL_FREE_CARD];
    }
}

public sealed class Spider2SuitRules : BaseSpiderRules
{
    public Spider2SuitRules() => DeckRules.SetRules(4, true, false, false, true, DeckShuffleType.SPIDER_SUIT2);
}

public sealed class Spider4SuitRules : BaseSpiderRules
{
    public Spider4SuitRules() => DeckRules.SetRules(2, true, true, true, true, DeckShuffleType.DEFAULT);
}

public sealed class BaseSpideretteRules : BaseSpiderRules
{
    public BaseSpideretteRules()
    {
        // Four copies of one suit are 52 cards, hence four foundations instead of eight.
        DeckRules.SetRules(4, false, false, false, true, DeckShuffleType.DEFAULT);
        FoundationsAmount = 4;
        PilesAmount = 8;
    }
}

public sealed class SimpleSimonSuitRules : BaseSpiderRules
{
    public SimpleSimonSuitRules()
    {
        FoundationsAmount = 4;
        // Without a stock the inherited deal destination and redeal rule have nothing to act on.
        // The ten piles stay as the base sets them.
        StocksAmount = 0;
    }
}

public abstract class BaseScorpionRules : BaseSpiderRules
{
    protected BaseScorpionRules()
    {
        FoundationsAmount = 4;
        PilesAmount = 7;
        // Loosens the ONLY_ORDERED_SET of the base: a face-up card may be taken even when the
        // cards on it are not in order.
        MovingCardFromPileRule = MovingCardFromPileRule.ANY_REVEALED_CARD;
        HintRules.HintsOrderSetup = [WILL_COMPLETE_FULL_SUIT_STREAK_IN_PILE, WILL_REVEAL_CARD, WILL_FREE_PILE, WILL_FREE_CARD];
    }
}

public sealed class ClassicScorpionRules : BaseScorpionRules
{
    public ClassicScorpionRules()
    {
        MovingCardToEmptyPileRule = MovingCardToEmptyPileRule.KINGS_ONLY;
        // Only kings can go to an empty pile here, so such moves are not filtered out, unlike in
        // the easy variant, which leaves the empty-pile rule alone.
        HintRules.UnnecessaryHints = [];
    }
}

public sealed class EasyScorpionRules : BaseScorpionRules
{
    public EasyScorpionRules() => HintRules.UnnecessaryHints = [MOVE_TO_EMPTY_PILE];
}
