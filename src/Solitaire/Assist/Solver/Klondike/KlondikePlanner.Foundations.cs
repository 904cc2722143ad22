/*
 * Plans how a card gets up to its foundation, and how one comes down again onto a pile.
 * GetMovesToLiftCardToFoundation first has the missing lower ranks lifted through LiftCardOfRank,
 * then uncovers the card and sends it up with LiftTopCard. Uncovering goes back into
 * GetMovesToMoveCard, which may come here again; the pairs in request.Asked, shared by all these
 * calls, end that recursion. The planning methods try their steps on clones. Null moves mean that
 * there is no way, an empty list that nothing has to be done.
 */
namespace Calyra.Solitaire;

// Up to the foundations and down again.
public sealed partial class KlondikePlanner
{
    /// <summary>First all lower cards of the suit go up, then what lies on the card leaves.</summary>
    private Plan GetMovesToLiftCardToFoundation(SolverBoard originalBoard, SolverCard card, PlanRequest request)
    {
        var lower = GetMovesToLiftAllSmallerCardsOfSuitToFoundation(originalBoard, card, request);
        // Once the target is gone the question is answered, so the plan for the lower cards goes
        // back as it is and the card itself stays.
        if (lower.Moves is null || lower.IsTargetFree) return lower;
        var board = originalBoard.Clone();
        List<SolverUndoRecord> moves = [];
        solver.Play(board, lower.Moves, moves);
        if (board.Find(card.Id) is { IsTop: false } covered)
        {
            var uncovering = GetMovesToMoveCard(board, covered.Above.Id, card.Id, request.ForFirstOption);
            if (uncovering.Options.Count == 0) return default;
            solver.Play(board, uncovering.Options[0], moves);
            if (uncovering.IsTargetFree) return new Plan(moves, true);
        }
        // The moves that uncover the card may change the foundations as well, so whether it is on
        // top and next is tested afresh here.
        return LiftTopCard(board, card, moves) ? new Plan(moves, false) : default;
    }

    private bool LiftTopCard(SolverBoard board, SolverCard card, List<SolverUndoRecord> moves)
    {
        // A card that is next surely has a foundation, and the ! below relies on that.
        if (board.Find(card.Id) is not { IsTop: true } top || !board.IsCardNextInFoundation(card)) return false;
        solver.Play(board, new SolverUndoRecord(top, board.GetCardsFoundation(card)!), moves);
        return true;
    }

    private Plan GetMovesToLiftAllSmallerCardsOfSuitToFoundation(SolverBoard originalBoard, SolverCard card, PlanRequest request)
    {
        var foundation = originalBoard.GetCardsFoundation(originalBoard.FindAll(card.Rank, card.Suit)[0].Card);
        // An empty or missing foundation starts at the ace. With a 3 on top and a 7 to lift, next
        // is 4 and the loop goes through 4, 5 and 6.
        var next = foundation is null or { IsEmpty: true } ? Rank.ACE : foundation.Top.Rank + 1;
        // With a 7 on top, next is 8 and a 7 has no way up any more. With a 6 on top, next equals
        // the card's rank, the loop does nothing and the plan is an empty list, not null.
        if (next > card.Rank) return default;

        var board = originalBoard.Clone();
        List<SolverUndoRecord> moves = [];
        var isTargetFree = false;
        for (var rank = next; rank < card.Rank; rank++)
        {
            // Each rank is planned on the board that the ranks before it left. A card that has
            // gone up along the way gives an empty list.
            var (lifting, frees, isAnswer) = LiftCardOfRank(board, rank, card, request);
            if (lifting is null) return default;
            solver.Play(board, lifting, moves);
            isTargetFree |= frees;
            if (isAnswer) break;
        }
        return new Plan(moves, isTargetFree);
    }

    /// <returns>No moves when it can't be done; as an answer to the whole question when they free the target.</returns>
    private (List<SolverUndoRecord>? Moves, bool IsTargetFree, bool IsAnswer) LiftCardOfRank(SolverBoard board, Rank rank, SolverCard cardToLift, PlanRequest request)
    {
        var isTargetFree = false;
        foreach (var card in board.FindAll(rank, cardToLift.Suit))
        {
            // Every copy of the card starts with its own board and list, so steps of a copy that
            // failed don't get into the next one's moves.
            var after = board.Clone();
            List<SolverUndoRecord> moves = [];
            var isInPile = card.IsIn(ContainerType.PILE);
            if (card.IsIn(ContainerType.FOUNDATION)) return (moves, isTargetFree, false);
            if (isInPile && !card.IsTop)
            {
                var uncovering = GetMovesToMoveCard(after, card.Above.Id, card.Id, request.ForFirstOption);
                if (uncovering.Options.Count == 0) return default;
                solver.Play(after, uncovering.Options[0], moves);
                if (uncovering.IsTargetFree) return (moves, true, true);
            }
            else if (!isInPile)
            {
                var draws = solver.GetMovesToGetCardToFrontOfWaste(after, card.Id, request.Target, shouldMoveObvious: true);
                if (draws.Moves is null) return default;
                solver.Play(after, draws.Moves, moves);
                isTargetFree |= draws.IsTargetFree;
            }
            if (!LiftTopCard(after, card.Card, moves)) continue;
            LiftObviousCards(after, cardToLift, moves);
            // A card like the target that goes up from a pile is the answer, and the caller then
            // leaves out the ranks above it.
            var isTarget = isInPile && card.Card.IsLike(request.Target);
            return (moves, isTargetFree || isTarget, isTarget);
        }
        return default;
    }

    /// <summary>All that nobody will miss, but not the card for which all this is done.</summary>
    private void LiftObviousCards(SolverBoard board, SolverCard cardToLift, List<SolverUndoRecord> moves)
    {
        while (solver.FindObviousToFoundationCard(board, except: cardToLift) is { } card) LiftTopCard(board, card.Card, moves);
    }

    /// <summary>The last move puts the card on a pile; those that lie on it come down before, each onto the first pile that takes it.</summary>
    private List<SolverUndoRecord>? GetLowerCardFromFoundationMoves(SolverBoard originalBoard, int cardId, int senderId, PlanRequest request)
    {
        if (!request.Asked.Add((cardId, senderId))) return null;
        var card = originalBoard.Find(cardId);
        if (card.IsTop) return GetSuitablePileForCard(originalBoard, card) is { } pile ? [new SolverUndoRecord(card, pile)] : null;
        if (GetLowerCardFromFoundationMoves(originalBoard, card.Above.Id, cardId, request) is not { } above) return null;
        var board = originalBoard.Clone();
        List<SolverUndoRecord> moves = [];
        solver.Play(board, above, moves);
        // The card now asks as its own sender, since its first pair is used up. For a 5 under a 6
        // and a 7, the 7 comes down first, then the 6, then the 5, each on the board that the one
        // before left.
        if (!board.Find(cardId).IsTop || GetLowerCardFromFoundationMoves(board, cardId, cardId, request) is not { } last) return null;
        return [.. moves, .. last];
    }
}
