/*
 * Decides which cards can be picked up and which foundations and piles accept them, from the
 * game's Rules and the present board. IsDraggable judges the card where it lies, while the drop
 * zone methods judge the destination. A game family combines these lists in GetDropZones and picks
 * one zone for an automatic move with the Choose methods. Nothing here changes the board.
 */
namespace Calyra.Solitaire;

// Which cards may be picked up and where they may go: building blocks that the families combine.
public abstract partial class BaseGameController
{
    public virtual bool IsDraggable(Card card)
    {
        if (!card.IsFacingFront || GameState == SolitaireGameState.GAME_FINISHED) return false;
        return card.ContainerType switch
        {
            ContainerType.FOUNDATION => card.IsTopCard && Rules.AreCardsInFoundationMoveable,
            ContainerType.PILE => IsDraggableInPile(card),
            _ => card.IsTopCard && !IsCovered(card),
        };
    }

    /// <summary>Lies under another card of a shaped board.</summary>
    protected bool IsCovered(Card card) =>
        Rules.IsPyramidShapedLayout && card.ContainerType == ContainerType.CELL && CalyraCommon.IsCardOverlappedInPyramid(Cells, Rules, card);

    /// <summary>
    /// IsDraggable has already refused cards that lie face down, so the last case means any card
    /// that is face up.
    /// </summary>
    private bool IsDraggableInPile(Card card) => Rules.MovingCardFromPileRule switch
    {
        MovingCardFromPileRule.ONLY_TOP_CARD => card.IsTopCard,
        MovingCardFromPileRule.ONLY_ORDERED_SET or MovingCardFromPileRule.ONLY_ORDERED_SET_WITH_FREECELLS_LIMIT => IsBottomOfOrderedSet(card),
        _ => true,
    };

    /// <summary>
    /// Every pair from the card up to the top must fit by the rule for placing cards. In a pile of
    /// 9, 4, 3, 2 with fitting suits, the 4 can be taken with its followers, the 9 can't.
    /// </summary>
    private bool IsBottomOfOrderedSet(Card card)
    {
        if (card.IsTopCard) return true;
        var pile = Piles[card.ContainerId];
        var position = pile.GetCardPositionInContainer(card);
        // The card isn't in this pile, and the loop below would start outside the list.
        if (position < 0) return false;
        for (var i = position; i < pile.CardsCount - 1; i++)
            if (!CanMoveCardOverAnotherInNonEmptyPile(pile.Cards[i], pile.Cards[i + 1])) return false;
        return true;
    }

    public List<BaseSolitaireObject> GetFoundationsDropZonesForCard(Card card, bool shouldRestrictToTopCardOnly)
    {
        List<BaseSolitaireObject> zones = [];
        if (shouldRestrictToTopCardOnly && !card.IsTopCard) return zones;
        foreach (var foundation in Foundations)
            if (CanCardGoToFoundation(foundation, card)) zones.Add(foundation);
        return zones;
    }

    /// <summary>
    /// Foundations grow by suit from the ace. An ace fits every empty one, so it can have several
    /// zones.
    /// </summary>
    private static bool CanCardGoToFoundation(Foundation foundation, Card card) =>
        foundation.TopCard is { } top ? top.Suit == card.Suit && top.Rank == card.Rank - 1 : card.Rank == Rank.ACE;

    public List<BaseSolitaireObject> GetPilesDropZonesForCard(Card card, bool shouldConsiderFreecellLimits)
    {
        List<BaseSolitaireObject> zones = [];
        foreach (var pile in Piles)
            if (CanCardGoToPile(pile, card, shouldConsiderFreecellLimits)) zones.Add(pile);
        return zones;
    }

    public bool CanCardGoToPile(Pile pile, Card card, bool shouldConsiderFreecellLimits)
    {
        // The card's own pile is no destination, not even when the card would fit on its top.
        if (card.ContainerType == ContainerType.PILE && card.ContainerId == pile.Id) return false;
        var fits = pile.TopCard is { } top
            ? CanMoveCardOverAnotherInNonEmptyPile(top, card)
            : Rules.MovingCardToEmptyPileRule switch
            {
                MovingCardToEmptyPileRule.NOTHING => false,
                MovingCardToEmptyPileRule.KINGS_ONLY => card.Rank == HighestRank,
                _ => true,
            };
        // With false the answer rests on rank, suit and empty pile rules alone, whatever the
        // number of cards that would have to move.
        return fits && (!shouldConsiderFreecellLimits || IsWithinFreecellLimit(pile, card));
    }

    private bool IsWithinFreecellLimit(Pile target, Card card)
    {
        if (Rules.MovingCardFromPileRule != MovingCardFromPileRule.ONLY_ORDERED_SET_WITH_FREECELLS_LIMIT || card.IsTopCard) return true;
        // An empty target can't serve as a resting place for its own move. With three empty cells
        // and one empty pile, eight cards can go to an occupied pile, but four to the empty one.
        var emptyPiles = Piles.Count(pile => pile.IsEmpty) - (target.IsEmpty ? 1 : 0);
        return GetCardsToMove(card).Count
            <= FreecellMovingCardsAmountLimit(emptyPiles, Cells.Count(cell => cell.IsEmpty));
    }

    /// <summary>Each empty pile doubles it, and one too few halves it: hints ask what will be left when a pile is filled.</summary>
    public static int FreecellMovingCardsAmountLimit(int numEmptyPiles, int numEmptyCells) => (int)MathF.ScaleB(numEmptyCells + 1, numEmptyPiles);

    public bool CanMoveCardOverAnotherInNonEmptyPile(Card topPileCard, Card newCard) =>
        topPileCard.Rank == newCard.Rank + 1 && Rules.OrderedSetInPile switch
        {
            OrderedSetInPile.BY_OPPOSITE_COLOR => !AreCardsWithSameColor(topPileCard, newCard),
            OrderedSetInPile.BY_SUIT => topPileCard.Suit == newCard.Suit,
            _ => false,
        };

    /// <summary>A card that lies on a foundation already has no reason to look for another one.</summary>
    protected static BaseSolitaireObject? ChooseFoundationForAutoMove(Card card, List<BaseSolitaireObject> dropZones) =>
        card.ContainerType == ContainerType.FOUNDATION ? null : dropZones.Find(zone => zone is Foundation);

    protected BaseSolitaireObject? ChooseDropZoneForAutoMoveInPiles(Card card, IEnumerable<BaseSolitaireObject> allDropZones)
    {
        List<BaseSolitaireObject> piles = [.. allDropZones.Where(zone => zone is Pile)];
        if (piles.Count == 0) return null;
        // Such a card has no pile to start from: it takes the first occupied pile, else the first
        // empty one.
        if (card.ContainerType != ContainerType.PILE) return piles.Find(pile => pile.NotEmpty) ?? piles[0];
        // The bottom card of a pile isn't sent to an empty pile, as that would just swap one empty
        // pile for another.
        return GetNextPileDropZoneForAutoMove(card, piles.Where(pile => pile.NotEmpty))
            ?? (card == Piles[card.ContainerId].BottomCard
                ? null
                : GetNextPileDropZoneForAutoMove(card, piles.Where(pile => pile.IsEmpty)));
    }

    /// <summary>The next pile to the right, else from the left end on, where cards from elsewhere begin.</summary>
    protected static BaseSolitaireObject? GetNextPileDropZoneForAutoMove(Card card, IEnumerable<BaseSolitaireObject> piles)
    {
        // From pile 3, candidates 1, 5 and 6 give 5, and candidates 0 and 1 give 0. Repeated taps
        // so walk round the board. The piles must come in order of their ids.
        var startingPileId = card.ContainerType == ContainerType.PILE ? card.ContainerId : -1;
        BaseSolitaireObject? firstToTheLeft = null;
        foreach (var pile in piles)
        {
            if (pile.Id > startingPileId) return pile;
            if (pile.Id < startingPileId) firstToTheLeft ??= pile;
        }
        return firstToTheLeft;
    }
}
