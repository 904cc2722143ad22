/*
 * Estimates by recursion whether a card could be moved, without playing a move or changing the
 * board. CanCardBeMoved needs a hidden card uncovered, and then a way to the foundation or a place
 * in a column. The sets and lists are shared by all questions put to one instance: places promised
 * and cards sent up for one answer limit later ones, so the order of the questions can change the
 * result. The reachable cards are gathered once, so a changed board needs a new instance.
 */
namespace Calyra.Solitaire;

/// <summary>Tells whether a card can leave its place, without working out the moves.</summary>
public sealed class MovabilityEstimate(BaseKlondikeSolver solver, SolverBoard board)
{
    /// <summary>
    /// The greatest distance in ranks at which going up is considered: with a 3 on top, a 7 is 4
    /// away and passes, an 8 doesn't.
    /// </summary>
    private const int NearFoundation = 4;

    private readonly HashSet<int> reachable = [.. solver.GetMovableStockAndWasteCards(board).Select(card => card.Id)];
    /// <summary>
    /// Holds only cards with a yes. A no may come just from the cards in question at that moment,
    /// so it isn't kept.
    /// </summary>
    private readonly HashSet<int> movable = [];

    /// <summary>Cards that go up, once for each that needs them there.</summary>
    private readonly List<int> goToFoundation = [];

    /// <summary>Places in a column, promised to the card that ends a run.</summary>
    private readonly List<(int Place, Rank Rank)> promised = [];

    public bool CanCardBeMoved(PlacedCard card) => CanCardBeMoved(card, []);

    /// <param name="inQuestion">Those whose way depends on this card. It can't depend on theirs.</param>
    private bool CanCardBeMoved(PlacedCard card, HashSet<int> inQuestion)
    {
        if (movable.Contains(card.Id)) return true;
        // A card that is already in question would have to move before itself, so the circle
        // counts as a no.
        if (!inQuestion.Add(card.Id)) return false;
        // The branches get copies of the set, so cards that one of them looked at don't block the
        // other.
        if (!card.Card.IsFacingFront && !CanUncover(card, [.. inQuestion])) return false;
        // An ace needs no place looked for: once it is open, nothing has to go up before it.
        if (card.Card.Rank != Rank.ACE && !CanGoToFoundation(card, inQuestion) && !CanCreateSequenceForCard(card, [.. inQuestion])) return false;
        movable.Add(card.Id);
        return true;
    }

    /// <summary>
    /// Asking for the next card is enough, since an open card takes along all that lies on it.
    /// </summary>
    private bool CanUncover(PlacedCard card, HashSet<int> inQuestion) => CanCardBeMoved(card with { Index = card.Index + 1 }, inQuestion);

    /// <summary>
    /// The distance comes first, so that cards too far off start no recursion.
    /// </summary>
    private bool CanGoToFoundation(PlacedCard card, HashSet<int> inQuestion) =>
        DistanceFromFoundation(card.Card) <= NearFoundation
        && (card.IsTop || CanUncover(card, [.. inQuestion]))
        && CanLiftCardToFoundation(card, [.. inQuestion]);

    private int DistanceFromFoundation(SolverCard card)
    {
        foreach (var foundation in board.Foundations)
            if (!foundation.IsEmpty && foundation.Top.Suit == card.Suit) return card.Rank - foundation.Top.Rank;
        return (int)card.Rank;
    }

    private bool CanLiftCardToFoundation(PlacedCard card, HashSet<int> inQuestion)
    {
        var foundation = board.GetCardsFoundation(card.Card);
        var next = foundation is null or { IsEmpty: true } ? Rank.ACE : foundation.Top.Rank + 1;
        List<PlacedCard> lower = [];
        for (var rank = next; rank < card.Card.Rank; rank++) lower.Add(board.FindAll(rank, card.Card.Suit)[0]);
        // Entered before the cards are checked, so that no column is planned on one of them
        // meanwhile. After a yes they stay for later questions.
        goToFoundation.AddRange(lower.Select(other => other.Id));
        if (lower.TrueForAll(other => CanLeave(other, inQuestion)) && (card.IsTop || CanUncover(card, inQuestion))) return true;

        for (var rank = Rank.ACE; rank <= card.Card.Rank; rank++) goToFoundation.Remove(board.FindAll(rank, card.Card.Suit)[0].Id);
        return false;
    }

    /// <summary>
    /// Asks less than CanCardBeMoved: the card is to go up, so it needs no place in a column, only
    /// to be drawn or uncovered.
    /// </summary>
    private bool CanLeave(PlacedCard card, HashSet<int> inQuestion)
    {
        if (IsReachable(card)) return true;
        if (card.IsIn(ContainerType.STOCK) || card.IsIn(ContainerType.WASTE)) return false;
        if (card.IsTop) return true;
        if (!CanUncover(card, inQuestion)) return false;
        movable.Add(card.Id);
        return true;
    }

    private bool IsReachable(PlacedCard card) => reachable.Contains(card.Id) || (card.IsIn(ContainerType.WASTE) && card.IsTop);

    private bool CanCreateSequenceForCard(PlacedCard card, HashSet<int> inQuestion)
    {
        if (card.Card.Rank == solver.HighestRank) return CanGetEmptyPile(inQuestion);
        // The rank at which the run ends that the card brings along. From the waste it comes
        // alone; a 9 with an 8 and a 7 on it ends at 7.
        var lastRank = card.IsIn(ContainerType.WASTE) ? card.Card.Rank : card.Place.Top.Rank;
        List<(int, Rank)> promises = [];
        // Climbs until a pile offers a place. If no black 8 on a pile can take a red 7 but one can
        // be drawn, that 8 needs a red 9 in turn, and so on.
        for (var rank = card.Card.Rank + 1; rank <= solver.HighestRank; rank++)
        {
            var ancestors = KlondikePlanner.GetColumnCardsOfRank(board, card.Card, rank).ToList();
            foreach (var ancestor in ancestors)
            {
                // A promise covers the ranks down to its end. If a 9 is promised to a run that
                // ends at 8, another 8 finds no place there, but a 7 can still go on below it.
                if (!ancestor.IsIn(ContainerType.PILE) || goToFoundation.Contains(ancestor.Id)
                    || promised.Exists(promise => promise.Place == ancestor.Id && promise.Rank <= card.Card.Rank)) continue;
                // An open card that isn't on top has its place taken. A hidden one will do if it
                // can be uncovered, as nothing lies on it then.
                if (!ancestor.IsTop && (ancestor.Card.IsFacingFront || !CanUncover(ancestor, inQuestion))) continue;
                // Drawn cards are promised only now, together with the place found, so a climb
                // that fails leaves no promises behind.
                promised.AddRange([.. promises, (ancestor.Id, lastRank)]);
                return true;
            }
            var drawn = ancestors.FindIndex(ancestor => reachable.Contains(ancestor.Id));
            if (drawn < 0) return false;
            promises.Add((ancestors[drawn].Id, lastRank));
        }
        return true;
    }

    private bool CanGetEmptyPile(HashSet<int> inQuestion)
    {
        if (SolverBoard.FirstEmpty(board.Piles) is not null) return true;
        // A pile that starts with the highest rank would itself need an empty one. For the others,
        // moving the card at index 0 clears the whole pile.
        foreach (var pile in board.Piles)
            if (pile.Bottom.Rank != solver.HighestRank && CanCardBeMoved(new PlacedCard(pile, 0), inQuestion)) return true;
        return false;
    }
}
