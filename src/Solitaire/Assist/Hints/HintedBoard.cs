using static Calyra.Solitaire.SolitaireType;

namespace Calyra.Solitaire;

/// <summary>
/// The board as one request for hints finds it. Nothing moves meanwhile, so what many moves ask about is worked out
/// once.
/// </summary>
public sealed class HintedBoard
{
    public HintedBoard(BaseGameController game)
    {
        Game = game;
        IsAutoCompletePossible = game.IsAutoCompletePossible();
        EmptyPiles = game.Piles.Count(pile => pile.IsEmpty);
        EmptyCells = game.Rules.IsPyramidShapedLayout ? 0 : game.Cells.Count(cell => cell.IsEmpty);
        AreAllKingsPlaced = game.HowManyCardsOfHighestRankAreInPilesBottomOrFoundations() + EmptyPiles >= game.Rules.DeckRules.HowManyKingsInDeck;
    }

    public BaseGameController Game { get; }
    public SolitaireType Type => Game.SolitaireType;

    public bool IsAutoCompletePossible { get; }
    public int EmptyPiles { get; }
    public int EmptyCells { get; }

    /// <summary>Each lies below its pile, on a foundation, or can have an empty pile.</summary>
    public bool AreAllKingsPlaced { get; }

    /// <summary>One more empty pile would be of no use.</summary>
    public bool AreEmptyPilesWorthless => AreAllKingsPlaced && Game.Rules.MovingCardToEmptyPileRule == MovingCardToEmptyPileRule.KINGS_ONLY;

    /// <summary>Klondike and Double Klondike, where a waste always turns over again.</summary>
    public bool IsKlondike => Type is KLONDIKE_1_CARD or KLONDIKE_3_CARDS or DOUBLE_KLONDIKE_1_CARD or DOUBLE_KLONDIKE_3_CARDS;
    public bool IsKlondikeOrVegas => IsKlondike || Type.IsVegas();
    public bool IsFreecell => Type is CLASSIC_FREECELL or MEDIUM_FREECELL or EASY_FREECELL;
    public bool IsSpiderOfSeveralSuits => Type is SPIDER_SUIT2 or SPIDER_SUIT4;

    public bool CanLieOn(Card below, Card card) => Game.CanMoveCardOverAnotherInNonEmptyPile(below, card);

    public bool DoesFoundationTake(Card card) => Game.GetFoundationsDropZonesForCard(card, false).Count > 0;

    public bool IsBottomDraggable(Card card) => Game.GetBottomDraggableCard(Game.GetCardContainerObject(card)!) == card;

    /// <summary>The piles that hold cards, without those given.</summary>
    public IEnumerable<Pile> PilesBeside(BaseSolitaireObject one, BaseSolitaireObject? another = null) =>
        Game.Piles.Where(pile => pile.NotEmpty && pile != one && pile != another);
}
