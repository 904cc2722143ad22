namespace Calyra.Solitaire;

/// <summary>
/// The board as one request for hints finds it. Nothing moves meanwhile, so what many moves ask about is worked out
/// once. The rules tell which game it is, never its type: so a new game has the hints of the one that it is like.
/// </summary>
public sealed class HintedBoard
{
    public HintedBoard(BaseGameController game)
    {
        Game = game;
        IsAutoCompletePossible = game.IsAutoCompletePossible();
        EmptyPiles = game.Piles.Count(pile => pile.IsEmpty);
        EmptyCells = Rules.IsPyramidShapedLayout ? 0 : game.Cells.Count(cell => cell.IsEmpty);
        AreAllKingsPlaced = game.HowManyCardsOfHighestRankAreInPilesBottomOrFoundations() + EmptyPiles >= Rules.DeckRules.HowManyKingsInDeck;
        IsSpiderOfSeveralSuits = IsSpider && Enum.GetValues<Suit>().Count(Rules.DeckRules.IsWith) > 1;
    }

    public BaseGameController Game { get; }
    private BaseGameRules Rules => Game.Rules;

    public bool IsAutoCompletePossible { get; }
    public int EmptyPiles { get; }
    public int EmptyCells { get; }

    /// <summary>Each lies below its pile, on a foundation, or can have an empty pile.</summary>
    public bool AreAllKingsPlaced { get; }

    /// <summary>One more empty pile would be of no use.</summary>
    public bool AreEmptyPilesWorthless => AreAllKingsPlaced && Rules.MovingCardToEmptyPileRule == MovingCardToEmptyPileRule.KINGS_ONLY;

    /// <summary>Klondike, FreeCell, Yukon and Easthaven.</summary>
    public bool AlternatesColors => Rules.OrderedSetInPile == OrderedSetInPile.BY_OPPOSITE_COLOR;
    public bool IsKlondikeOrVegas => AlternatesColors && Rules.StockDealDestination == StockDealDestination.WASTE;

    /// <summary>Klondike and Double Klondike, where a waste always turns over again.</summary>
    public bool IsKlondike => IsKlondikeOrVegas && Rules.StockRedealRule == StockRedealRule.UNLIMITED_REDEALS;
    public bool IsFreecell => AlternatesColors && Rules.MovingCardFromPileRule == MovingCardFromPileRule.ONLY_ORDERED_SET_WITH_FREECELLS_LIMIT;

    /// <summary>Yukon, Russian and Alaska, where cards move in any order.</summary>
    public bool IsOfYukonFamily => Rules.MovingCardFromPileRule == MovingCardFromPileRule.ANY_REVEALED_CARD && !SuitsLeaveWhole;
    public bool IsAlaska => Rules.OrderedSetInPile == OrderedSetInPile.BY_SUIT_AND_RANK_HIGHER_OR_LOWER;

    /// <summary>Spider and Scorpion.</summary>
    public bool SuitsLeaveWhole => Rules.MovingCardToFoundationRule == MovingCardToFoundationRule.AUTO;
    public bool IsSpider => SuitsLeaveWhole && Rules.MovingCardFromPileRule == MovingCardFromPileRule.ONLY_ORDERED_SET;
    public bool IsSpiderOfSeveralSuits { get; }

    public bool CanLieOn(Card below, Card card) => Game.CanMoveCardOverAnotherInNonEmptyPile(below, card);

    public bool DoesFoundationTake(Card card) => Game.GetFoundationsDropZonesForCard(card, false).Count > 0;

    public bool IsBottomDraggable(Card card) => Game.GetBottomDraggableCard(Game.GetCardContainerObject(card)!) == card;

    /// <summary>The piles that hold cards, without those given.</summary>
    public IEnumerable<Pile> PilesBeside(BaseSolitaireObject one, BaseSolitaireObject? another = null) =>
        Game.Piles.Where(pile => pile.NotEmpty && pile != one && pile != another);
}
