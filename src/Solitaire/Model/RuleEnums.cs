namespace Calyra.Solitaire;

public enum WinningCondition { ALL_CARDS_IN_FOUNDATIONS, ALL_PILES_ARE_EMPTY, THE_PYRAMID_IS_EMPTY }

public enum StockDealDestination { WASTE, PILES, FOUNDATION, NOT_RELEVANT }

/// <summary>ZERO_REDEALS is the counted rule with no turn left to give, NO_REDEALS that of a stock that never cycles.</summary>
public enum StockRedealRule { ZERO_REDEALS, ONE_REDEAL, TWO_REDEALS, NO_REDEALS, UNLIMITED_REDEALS, NOT_RELEVANT }

public enum AutoplayRule
{
    NO_AUTOPLAY,
    MOVE_ONLY_ACE_TO_FOUNDATION,
    MOVE_UP_TO_TWO_RANK_TO_FOUNDATION,
    MOVE_UP_TO_THREE_RANK_TO_FOUNDATION,
    MOVE_UP_TO_FIVE_RANK_TO_FOUNDATION,
    MOVE_ALL_CARDS_TO_FOUNDATION_TWO_RANK_DIFF_BETWEEN_COLORS,
    MOVE_ALL_CARDS_TO_FOUNDATION,
    MOVE_KINGS_TO_FOUNDATION,
}

/// <summary>
/// Only the two pair rules decide anything in play; the other families' controllers know how their foundations grow. Hints
/// know the Spider family by AUTO: without it they run in circles.
/// </summary>
public enum MovingCardToFoundationRule { BY_HIGHER_RANK, BY_HIGHER_OR_LOWER_RANK, AUTO, PAIR_OF_SAME_RANK, PAIR_OF_THIRTEENS }

public enum OrderedSetInPile { BY_SUIT, BY_OPPOSITE_COLOR, BY_SUIT_AND_RANK_HIGHER_OR_LOWER, NOT_RELEVANT }

public enum MovingCardFromPileRule { ONLY_TOP_CARD, ANY_REVEALED_CARD, ONLY_ORDERED_SET, ONLY_ORDERED_SET_WITH_FREECELLS_LIMIT, NOT_RELEVANT }

public enum MovingCardToEmptyPileRule { ANY_SEQUENCE, KINGS_ONLY, NOTHING }

public enum GolfSequenceRule { ACES_AND_KING_ARENT_SEQUENCE, ACES_AND_KING_ARE_SEQUENCE, NOT_RELEVANT }

/// <summary>The order in which the deck is built before the seeded shuffle.</summary>
public enum DeckShuffleType { CLASSIC_FREECELL, SPIDER_SUIT2, DEFAULT }

public enum HintsOrderForSameFilter { HIGHER_RANK_FIRST, LOWER_RANK_FIRST, DONT_SORT, PYRAMID_PRIORITIZE_CARDS_FROM_CELLS }
