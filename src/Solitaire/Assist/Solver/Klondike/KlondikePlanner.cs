/*
 * Answers how to move a card by recursion over boards that are cloned and played ahead.
 * GetMovesToFreePiles puts the question for the piles, and GetMovesToMoveCard answers it: it turns
 * the card up if need be, then tries a column, the foundation and the place of a brother, in that
 * order. Each of these may ask the same about other cards, and the Asked pairs of the request keep
 * that from going round in circles. Without AllOptions the first way found ends the search. An
 * empty list of options means that there is none.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Works out how a card can leave its place: onto another pile, where a column may first have to be built for it, up to its
/// foundation, or into the place of a card like it that goes up. Boards that it is given stay as they are.
/// </summary>
public sealed partial class KlondikePlanner(BaseKlondikeSolver solver)
{
    private Rank HighestRank => solver.HighestRank;

    /// <summary>The lowest open card of each pile, with all on it, is to go.</summary>
    public IEnumerable<List<SolverUndoRecord>> GetMovesToFreePiles(SolverBoard board, bool allOptions, bool freeOnlyPilesWithHidden)
    {
        // The answers are worked out only as the caller enumerates them, so the board must not
        // change in between.
        if (board.HiddenCards() == 0) yield break;
        // Piles are fetched by index because a span can't be kept across a yield.
        for (var i = 0; i < board.Piles.Length; i++)
        {
            var pile = board.Piles[i];
            var hidden = pile.HiddenCards;
            // A pile without hidden cards that starts with the highest rank is passed over: its
            // first card could only go to another empty pile, which gains nothing.
            if (pile.IsEmpty || (hidden == 0 && (freeOnlyPilesWithHidden || pile.Bottom.Rank == HighestRank))) continue;
            // The hidden cards lie beneath, so their number is the index of the first open card:
            // with 3 hidden of 5, the cards at 3 and 4 go together.
            var card = pile.Cards[hidden];
            // Each pile gets a request of its own, so pairs asked for one pile don't block the
            // next. The sender -1 says that no card asks.
            foreach (var option in GetMovesToMoveCard(board, card.Id, -1, new PlanRequest(card, allOptions)).Options) yield return option;
        }
    }

    public Plans GetMovesToMoveCard(SolverBoard originalBoard, int cardId, int senderId, PlanRequest request)
    {
        // A pair that comes up again would lead back into its own question, so it counts as no
        // way.
        if (!request.Asked.Add((cardId, senderId))) return Plans.None;
        var board = originalBoard.Clone();
        List<SolverUndoRecord> prefix = [];
        var card = board.Find(cardId);
        if (!card.Card.IsFacingFront)
        {
            // A hidden card turns up when the one on it leaves, which may be hidden too. With 0
            // and 1 hidden and 2 open, asking for 0 asks for 1, and that asks for 2.
            var uncovering = GetMovesToMoveCard(board, card.Above.Id, cardId, request.ForFirstOption);
            if (uncovering.Options.Count == 0 || uncovering.IsTargetFree) return uncovering;
            solver.Play(board, uncovering.Options[0], prefix);
            // The old value still points to the container from before the moves, so the card is
            // looked up again.
            card = board.Find(cardId);
        }

        List<List<SolverUndoRecord>> options = [];
        var isTargetFree = false;
        // When one way is enough, a card that can go up at once and is of no more use on the piles
        // skips the columns. A two whose ace is up is such a card.
        if (request.AllOptions || !board.IsCardNextInFoundation(card.Card) || !board.CanDefinitelyMoveToFoundation(card.Card))
            if (MoveOntoColumn(board, card, prefix, request, options, ref isTargetFree)) return new Plans(options, isTargetFree);
        if (MoveToFoundation(board, card, prefix, request, options, ref isTargetFree)) return new Plans(options, isTargetFree);
        MoveToPlaceOfBrother(board, card, prefix, request, options, ref isTargetFree);
        return new Plans(options, isTargetFree);
    }

    /// <returns>True when nothing else is wanted.</returns>
    private bool MoveOntoColumn(SolverBoard board, PlacedCard card, List<SolverUndoRecord> prefix, PlanRequest request,
        List<List<SolverUndoRecord>> options, ref bool isTargetFree)
    {
        var columns = GetMovesToBuildSequenceForCard(board, card.Card, request);
        foreach (var column in columns.Options)
        {
            var after = board.Clone();
            List<SolverUndoRecord> moves = [.. prefix];
            solver.Play(after, column, moves);
            // If building the column has freed the target, the moves are complete and the card
            // needs no last step.
            if (columns.IsTargetFree) isTargetFree = true;
            else
            {
                var moved = after.Find(card.Id);
                // The moves may have taken the card off the piles or left no place for it; such a
                // column is no option.
                if (!moved.IsIn(ContainerType.PILE) || GetSuitablePileForCard(after, moved) is not { } pile) continue;
                moves.Add(new SolverUndoRecord(moved, pile));
                if (!request.AllOptions) isTargetFree = card.Id == request.Target.Id;
            }
            options.Add(moves);
            if (!request.AllOptions) return true;
        }
        // Also false when all options are wanted and some were added, so that the caller goes on
        // to the other ways.
        return false;
    }

    private bool MoveToFoundation(SolverBoard board, PlacedCard card, List<SolverUndoRecord> prefix, PlanRequest request,
        List<List<SolverUndoRecord>> options, ref bool isTargetFree)
    {
        var lift = GetMovesToLiftCardToFoundation(board, card.Card, request);
        if (lift.Moves is null) return false;
        options.Add([.. prefix, .. lift.Moves]);
        isTargetFree |= lift.IsTargetFree || (!request.AllOptions && card.Card.IsLike(request.Target));
        return !request.AllOptions;
    }

    private void MoveToPlaceOfBrother(SolverBoard board, PlacedCard card, List<SolverUndoRecord> prefix, PlanRequest request,
        List<List<SolverUndoRecord>> options, ref bool isTargetFree)
    {
        foreach (var brother in GetBrotherCards(board, card.Card))
        {
            // The brother must lie on an open card, which can then take this one. With 3 hidden
            // cards, a brother at index 3 would leave a hidden card or nothing behind; one at
            // index 4 lies on the open card at 3.
            if (!brother.IsIn(ContainerType.PILE) || brother.Index <= brother.Place.HiddenCards) continue;
            var lift = GetMovesToLiftCardToFoundation(board, brother.Card, request);
            if (lift.Moves is null) continue;
            var after = board.Clone();
            List<SolverUndoRecord> moves = [.. prefix];
            solver.Play(after, lift.Moves, moves);
            var moved = after.Find(card.Id);
            if (lift.IsTargetFree) isTargetFree = true;
            else if (!moved.IsIn(ContainerType.FOUNDATION))
            {
                if (GetSuitablePileForCard(after, moved) is not { } pile) continue;
                moves.Add(new SolverUndoRecord(moved, pile));
                isTargetFree |= !request.AllOptions && card.Card.IsLike(request.Target);
            }
            options.Add(moves);
            if (!request.AllOptions) return;
        }
    }

    // Which cards have to do with one another

    private static Suit BrotherOf(Suit suit) => (Suit)((int)suit ^ 2);

    private static Suit[] GetOppositeSuits(SolverCard card) => card.IsRed ? [Suit.CLUB, Suit.SPADE] : [Suit.HEART, Suit.DIAMOND];

    /// <summary>They can take each other's place.</summary>
    public IEnumerable<PlacedCard> GetBrotherCards(SolverBoard board, SolverCard card)
    {
        // A card of the highest rank starts a pile and continues no colors, so any other suit can
        // stand in for it. Otherwise only the suit of the same color can.
        Suit[] suits = card.Rank == HighestRank ? [BrotherOf(card.Suit), .. GetOppositeSuits(card)] : [BrotherOf(card.Suit)];
        return suits.SelectMany(suit => board.FindAll(card.Rank, suit));
    }

    /// <summary>Cards of a rank that could lie in one column with the card.</summary>
    public static IEnumerable<PlacedCard> GetColumnCardsOfRank(SolverBoard board, SolverCard card, Rank rank)
    {
        // Colors alternate down a column, so an even distance means the same color: for a red 7,
        // the 9 is red and the 8 black. A negative distance works too, as only the remainder 0
        // counts as even.
        Suit[] suits = (rank - card.Rank) % 2 == 0 ? [card.Suit, BrotherOf(card.Suit)] : GetOppositeSuits(card);
        return suits.SelectMany(suit => board.FindAll(rank, suit));
    }

    public bool IsPileSuitableForCard(SolverCard card, SolverContainer pile) => pile.IsEmpty ? card.Rank == HighestRank : card.ContinuesColorsOf(pile.Top);

    /// <summary>
    /// Takes the first pile in board order, not the best, and null when none fits. The card's own
    /// pile is known by its container, so the card must have been found on the board as it is now.
    /// </summary>
    public SolverContainer? GetSuitablePileForCard(SolverBoard board, PlacedCard card)
    {
        foreach (var pile in board.Piles)
            if (pile != card.Place && IsPileSuitableForCard(card.Card, pile)) return pile;
        return null;
    }
}
