/*
 * Describes a game type as settable values that start from defaults, so a type sets only what
 * differs. BaseGameRules holds the containers, the stock and the move rules, and hangs the deck,
 * score and hint rules below itself. The deck is the part with derived values: its card and king
 * counts are worked out in SetFullRules and stored, so pack, suit and cap changes should go
 * through that method or SetRules to keep them in step.
 */
namespace Calyra.Solitaire;

/// <summary>Everything that a game type's rules say as data; its controller adds the rest.</summary>
public class BaseGameRules
{
    /// <summary>
    /// Stands for unlimited redeals, so that callers get a plain number in that case too.
    /// </summary>
    public const int MAXIMUM_REDEALS_POSSIBLE = 100000;

    public DeckRules DeckRules { get; set; } = new();
    public ScoreRules ScoreRules { get; set; } = new();
    public HintRules HintRules { get; set; } = new();
    public WinningCondition WinningCondition { get; set; } = WinningCondition.ALL_CARDS_IN_FOUNDATIONS;
    public int StocksAmount { get; set; }
    public int StockCardsAmountToDeal { get; set; }
    public StockDealDestination StockDealDestination { get; set; } = StockDealDestination.NOT_RELEVANT;
    public StockRedealRule StockRedealRule { get; set; } = StockRedealRule.NOT_RELEVANT;
    public int WastesAmount { get; set; }
    public int FoundationsAmount { get; set; }
    public int PilesAmount { get; set; }
    public int CellsAmount { get; set; }
    public bool IsAutoCompleteAllowed { get; set; } = true;
    public AutoplayRule AutoplayRule { get; set; } = AutoplayRule.NO_AUTOPLAY;

    /// <summary>Where colours alternate, hints then compare only cards that can move.</summary>
    public bool ShouldMarkDraggableCards { get; set; }

    public bool AreCardsInFoundationMoveable { get; set; }
    public MovingCardToFoundationRule MovingCardToFoundationRule { get; set; } = MovingCardToFoundationRule.BY_HIGHER_RANK;
    public OrderedSetInPile OrderedSetInPile { get; set; } = OrderedSetInPile.NOT_RELEVANT;
    public MovingCardFromPileRule MovingCardFromPileRule { get; set; } = MovingCardFromPileRule.NOT_RELEVANT;
    public MovingCardToEmptyPileRule MovingCardToEmptyPileRule { get; set; } = MovingCardToEmptyPileRule.ANY_SEQUENCE;
    public GolfSequenceRule GolfSequenceRule { get; set; } = GolfSequenceRule.NOT_RELEVANT;
    /// <summary>
    /// Null without a shaped board. SlotsUnderMove checks for that, but IsCardOverlappedInPyramid
    /// does not, so set it before asking about covered cards.
    /// </summary>
    public PyramidStructure? PyramidStructure { get; set; }
    public bool IsUndoAllowed { get; set; } = true;

    /// <summary>The cells are the slots of a shaped board instead of free cells.</summary>
    public bool IsPyramidShapedLayout { get; set; }

    /// <summary>The player is told how many are left.</summary>
    public bool CountsRedeals => StockRedealRule is StockRedealRule.ZERO_REDEALS or StockRedealRule.ONE_REDEAL or StockRedealRule.TWO_REDEALS;

    /// <summary>
    /// ZERO_REDEALS and NOT_RELEVANT both give 0 here; CountsRedeals is what tells them apart,
    /// being true for the first only.
    /// </summary>
    public int NumberOfStockRedeals() => StockRedealRule switch
    {
        StockRedealRule.ONE_REDEAL => 1,
        StockRedealRule.TWO_REDEALS => 2,
        StockRedealRule.UNLIMITED_REDEALS => MAXIMUM_REDEALS_POSSIBLE,
        _ => 0,
    };
}

/// <summary>
/// Says which cards Deck.BuildOrder makes.
/// </summary>
public sealed class DeckRules
{
    /// <summary>From ace to king.</summary>
    public const int SuitLength = 13;

    public int PacksAmount { get; set; } = 1;
    public bool IsWithSpades { get; set; } = true;
    public bool IsWithClubs { get; set; } = true;
    public bool IsWithHearts { get; set; } = true;
    public bool IsWithDiamonds { get; set; } = true;
    public bool RankTenCap { get; set; }
    /// <summary>
    /// Two types make Deck.BuildOrder pass over the suit flags: CLASSIC_FREECELL takes all four
    /// suits up to the king, SPIDER_SUIT2 takes hearts and spades. The flags must name the same
    /// suits, or the stored counts differ from the cards built.
    /// </summary>
    public DeckShuffleType DeckShuffleType { get; set; } = DeckShuffleType.DEFAULT;
    public int NumberOfCardsInDeck { get; set; } = 52;
    public int HowManyKingsInDeck { get; set; } = 4;

    /// <summary>
    /// Used as a filter both for the card count and for the build order, so the two agree on the
    /// suits.
    /// </summary>
    public bool IsWith(Suit suit) => suit switch
    {
        Suit.HEART => IsWithHearts,
        Suit.CLUB => IsWithClubs,
        Suit.DIAMOND => IsWithDiamonds,
        _ => IsWithSpades,
    };

    /// <summary>
    /// Diamonds come before hearts here, unlike in Suit, and a swap of two flags still compiles. An
    /// earlier cap at ten is cleared.
    /// </summary>
    public void SetRules(int packsAmount, bool isWithSpades, bool isWithClubs, bool isWithDiamonds, bool isWithHearts,
        DeckShuffleType deckShuffleType) =>
        SetFullRules(packsAmount, isWithSpades, isWithClubs, isWithDiamonds, isWithHearts, deckShuffleType, rankTenCap: false);

    public void SetFullRules(int packsAmount, bool isWithSpades, bool isWithClubs, bool isWithDiamonds, bool isWithHearts,
        DeckShuffleType deckShuffleType, bool rankTenCap)
    {
        PacksAmount = packsAmount;
        IsWithSpades = isWithSpades;
        IsWithClubs = isWithClubs;
        IsWithDiamonds = isWithDiamonds;
        IsWithHearts = isWithHearts;
        DeckShuffleType = deckShuffleType;
        RankTenCap = rankTenCap;

        // Must follow the assignments above, since IsWith reads the flags just set. Two packs of
        // two full suits give 2 * 2 * 13 = 52, one pack of four suits capped at ten gives 1 * 4 *
        // 10 = 40.
        NumberOfCardsInDeck = packsAmount * Enum.GetValues<Suit>().Count(IsWith) * (rankTenCap ? 10 : SuitLength);
        // One king for each full suit: 104 cards give 8.
        HowManyKingsInDeck = NumberOfCardsInDeck / SuitLength;
    }
}

/// <summary>
/// Penalties carry their own sign, as the defaults of -1 for an undo and -10 for a redeal show.
/// </summary>
public sealed class ScoreRules
{
    public int StartingScore { get; set; }
    public int AnyMoveScore { get; set; }
    public int ScoreForMoveToFoundation { get; set; } = 20;
    public int ScoreForUndo { get; set; } = -1;
    public int ScoreForStockRedeal { get; set; } = -10;
    public bool IsNegativeScoreAllowed { get; set; }

    /// <summary>
    /// Replaces all six values, so no default survives the call.
    /// </summary>
    public void SetRules(int startingScore, int anyMoveScore, int scoreForMoveToFoundation, int undoScore,
        int scoreForStockRedeal, bool isNegativeScoreAllowed)
    {
        StartingScore = startingScore;
        AnyMoveScore = anyMoveScore;
        ScoreForMoveToFoundation = scoreForMoveToFoundation;
        ScoreForUndo = undoScore;
        ScoreForStockRedeal = scoreForStockRedeal;
        IsNegativeScoreAllowed = isNegativeScoreAllowed;
    }
}

/// <summary>
/// All three lists start empty, which means no tag is dropped, excepted or ranked until a game type
/// fills them.
/// </summary>
public sealed class HintRules
{
    /// <summary>A hint with one of these tags is dropped.</summary>
    public List<HintFilter> UnnecessaryHints { get; set; } = [];

    /// <summary>Tags that make a move to an empty pile worth suggesting after all.</summary>
    public List<HintFilter> EmptyPileHintFilters { get; set; } = [];

    /// <summary>Most important tag first.</summary>
    public List<HintFilter> HintsOrderSetup { get; set; } = [];

    public HintsOrderForSameFilter HintsOrderForSameFilter { get; set; } = HintsOrderForSameFilter.DONT_SORT;
}
