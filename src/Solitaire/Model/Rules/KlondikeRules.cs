/*
 * Configures the games that deal from a stock to a waste and build piles in alternating colours.
 * The abstract base sets what they share, and each subclass then adds the numbers of its variant.
 * Constructors run from base to derived, so a later assignment wins, and a setting changed in the
 * base reaches every variant that does not set it again.
 */
using static Calyra.Solitaire.HintFilter;

namespace Calyra.Solitaire;

public abstract class BaseKlondikeRules : BaseGameRules
{
    protected BaseKlondikeRules()
    {
        StocksAmount = 1;
        WastesAmount = 1;
        StockDealDestination = StockDealDestination.WASTE;
        StockRedealRule = StockRedealRule.UNLIMITED_REDEALS;
        AreCardsInFoundationMoveable = true;
        OrderedSetInPile = OrderedSetInPile.BY_OPPOSITE_COLOR;
        MovingCardFromPileRule = MovingCardFromPileRule.ONLY_ORDERED_SET;
        MovingCardToEmptyPileRule = MovingCardToEmptyPileRule.KINGS_ONLY;
        AutoplayRule = AutoplayRule.MOVE_ALL_CARDS_TO_FOUNDATION_TWO_RANK_DIFF_BETWEEN_COLORS;
        // True only for a journey level with this objective; a null anywhere along the pattern
        // gives false. It is worked out once, at construction, so the current game and level must
        // be set before the rules are created.
        ShouldMarkDraggableCards = Singletons.Instance is
        {
            GameManager.CurrentGameData.PlayMode: PlayMode.JOURNEY,
            JourneysManager.CurrentJourneyLevel.Objective.ObjectiveType: JourneyLevelObjectiveType.FINISH_GAME_ALL_CARD_FACE_FRONT,
        };
        HintRules.HintsOrderForSameFilter = HintsOrderForSameFilter.LOWER_RANK_FIRST;
        HintRules.UnnecessaryHints =
            [MOVE_FROM_FOUNDATION_OF_ACE_AND_TWO, ACE_MOVE_NOT_TO_FOUNDATION, MOVE_NOT_TO_FOUNDATION_WHEN_AUTOCOMPLETE_POSSIBLE];
        HintRules.HintsOrderSetup =
        [
            MOVE_TO_FOUNDATION, WILL_REVEAL_CARD, WILL_FREE_PILE, WILL_FREE_CARD, MOVE_FROM_WASTE,
            WILL_FREE_TWO_TO_GO_TO_FOUNDATION, MOVE_FROM_FOUNDATION_TO_ALLOW_MOVE_FROM_ANOTHER_PILE_TOP_CARD,
        ];
    }
}

public class ClassicKlondike1CardRules : BaseKlondikeRules
{
    public ClassicKlondike1CardRules()
    {
        StockCardsAmountToDeal = 1;
        FoundationsAmount = 4;
        PilesAmount = 7;
    }
}

public sealed class ClassicKlondike3CardsRules : ClassicKlondike1CardRules
{
    public ClassicKlondike3CardsRules() => StockCardsAmountToDeal = 3;
}

public class DoubleKlondike1CardRules : BaseKlondikeRules
{
    public DoubleKlondike1CardRules()
    {
        // Two copies of each card in four suits make 104 cards, which fill eight foundations of
        // 13.
        DeckRules.SetRules(2, true, true, true, true, DeckShuffleType.DEFAULT);
        StockCardsAmountToDeal = 1;
        FoundationsAmount = 8;
        PilesAmount = 9;
    }
}

public sealed class DoubleKlondike3CardsRules : DoubleKlondike1CardRules
{
    public DoubleKlondike3CardsRules() => StockCardsAmountToDeal = 3;
}

public class Vegas1CardRules : ClassicKlondike1CardRules
{
    public Vegas1CardRules()
    {
        // Each card on a foundation earns 5, so the eleventh brings the score above zero (-52 + 55
        // = 3) and all 52 end at 208.
        ScoreRules.SetRules(startingScore: -52, anyMoveScore: 0, scoreForMoveToFoundation: 5, undoScore: 0,
            scoreForStockRedeal: 0, isNegativeScoreAllowed: true);
        StockRedealRule = StockRedealRule.ZERO_REDEALS;
    }
}

public sealed class Vegas3CardsRules : Vegas1CardRules
{
    public Vegas3CardsRules()
    {
        StockCardsAmountToDeal = 3;
        // Replaces the ZERO_REDEALS of the one-card variant: two redeals allow three passes
        // through the stock.
        StockRedealRule = StockRedealRule.TWO_REDEALS;
    }
}
