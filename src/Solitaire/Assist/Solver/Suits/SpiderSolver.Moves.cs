/*
 * Plans whole series of moves for Spider, each meant to join two cards of a suit.
 * GetAllPossibleMoves takes each card as a parent, frees it, and asks
 * GetAdvancedOrderingMovesWithCardAsParent for cards to put on it. Freeing is done by
 * GetMovesToMakeCardMovable and GetMovesToMoveCard, which call each other until nothing is in the
 * way or no way is left. The set cardsToMove, shared by all calls of one plan, ends that
 * recursion. Plans are tried on clones, and cards are found again by id after each change.
 */
using static Calyra.Solitaire.ContainerType;

namespace Calyra.Solitaire;

// How a card gets onto the next higher one of its suit. Boards that are asked about stay as they are.
public sealed partial class SpiderSolver
{
    private IEnumerable<List<SolverUndoRecord>> GetAllPossibleMoves(SolverBoard board)
    {
        for (var i = 0; i < board.Piles.Length; i++)
            for (var place = 0; place < board.Piles[i].Cards.Length; place++)
            {
                var parent = new PlacedCard(board.Piles[i], place);
                // This card already carries its next lower one, so there is nothing to join.
                if (!parent.IsTop && parent.Above.IsFacingFront && parent.Above.ContinuesSuitOf(parent.Card)) continue;
                // Null means that there is no way; an empty list means that the card is free
                // already.
                if (GetMovesToMakeCardMovable(board, parent.Id, [], []) is not { } preparation) continue;
                var after = board.Clone();
                foreach (var move in preparation) ExecuteMove(after, move);
                foreach (var option in GetAdvancedOrderingMovesWithCardAsParent(after, parent.Id)) yield return [.. preparation, .. option];
            }
        if (!board.Stock!.IsEmpty) yield return [new SolverUndoRecord(new PlacedCard(board.Stock, board.Stock.Cards.Length - 1), board.Piles[0])];
    }

    private IEnumerable<List<SolverUndoRecord>> GetAdvancedOrderingMovesWithCardAsParent(SolverBoard board, int parentId)
    {
        // The preparation may have completed a suit and sent the parent to a foundation.
        var parent = board.Find(parentId);
        if (!parent.IsIn(PILE)) yield break;
        for (var i = 0; i < board.Piles.Length; i++)
            for (var place = 0; place < board.Piles[i].Cards.Length; place++)
            {
                var card = new PlacedCard(board.Piles[i], place);
                // Skips joins that would not lengthen the run. If the parent's run begins with a
                // nine and the seven already has its eight and nine somewhere below, 9 >= 9 rules
                // it out; with only the eight below, 8 < 9 lets it through. The parent's pile is
                // barred while the card is freed, or the parent would be covered again.
                if (!card.Card.IsFacingFront || !card.Card.ContinuesSuitOf(parent.Card) || HighestRankOfSuitBelow(card) >= FirstMovable(parent.Place).Rank
                    || GetMovesToMakeCardMovable(board, card.Id, [], [parent.Place.Id]) is not { } moves) continue;
                var after = board.Clone();
                foreach (var move in moves) ExecuteMove(after, move);
                // Freeing the card may have moved either of the two, or completed a suit, so all
                // conditions are checked anew.
                var (parentNow, cardNow) = (after.Find(parentId), after.Find(card.Id));
                if (!parentNow.IsIn(PILE) || !cardNow.IsIn(PILE) || !IsMovable(cardNow)
                    || !IsPileSuitableForCardSuitAndRank(cardNow.Card, parentNow.Place)) continue;
                yield return [.. moves, new SolverUndoRecord(cardNow, parentNow.Place)];
            }
    }

    /// <summary>How far its suit goes on below the card, whatever lies between.</summary>
    private static Rank HighestRankOfSuitBelow(PlacedCard card)
    {
        // For the nine and eight of spades, the three of hearts and the seven of spades, bottom to
        // top, the seven gives a nine: the three is passed over.
        var rank = card.Card.Rank;
        for (var i = card.Index; i-- > 0;)
            if (card.Place.Cards[i] is { IsFacingFront: true } below && below.Suit == card.Card.Suit && below.Rank == rank + 1) rank++;
        return rank;
    }

    /// <param name="cardsToMove">Those that already had to move for the same purpose: none does so twice.</param>
    /// <param name="pilesToLeaveUntouched">No card may go there.</param>
    private List<SolverUndoRecord>? GetMovesToMakeCardMovable(SolverBoard originalBoard, int cardId, HashSet<int> cardsToMove, List<int> pilesToLeaveUntouched)
    {
        var board = originalBoard.Clone();
        List<SolverUndoRecord> moves = [];
        for (var card = board.Find(cardId); !card.Card.IsFacingFront || !IsMovable(card); card = board.Find(cardId))
        {
            // A face-up card is freed by taking away the movable cards at the end of its pile, a
            // hidden one by moving the card right above it. Each pass clears one obstacle, then
            // looks again.
            var blocking = card.Card.IsFacingFront ? FirstMovable(card.Place) : card.Above;
            if (GetMovesToMoveCard(board, blocking.Id, cardsToMove, pilesToLeaveUntouched).Moves is not { } freeing) return null;
            Play(board, freeing, moves);
        }
        return moves;
    }

    /// <returns>No moves when there is no way; and whether the plan ended with nothing on the last pile.</returns>
    private (List<SolverUndoRecord>? Moves, bool EndsOnEmptyPile) GetMovesToMoveCard(SolverBoard originalBoard, int cardId, HashSet<int> cardsToMove, List<int> pilesToLeaveUntouched)
    {
        // The card stays marked even if its plan fails, so no later branch of the same plan tries
        // it again.
        if (!cardsToMove.Add(cardId) || GetMovesToMakeCardMovable(originalBoard, cardId, cardsToMove, pilesToLeaveUntouched) is not { } moves) return default;
        var board = originalBoard.Clone();
        foreach (var move in moves) ExecuteMove(board, move);
        var card = board.Find(cardId);
        if (GetSuitablePileForCard(board, card, pilesToLeaveUntouched) is { } pile)
        {
            Play(board, new SolverUndoRecord(card, pile), moves);
            return (moves, board.Piles[pile.Id].IsEmpty);
        }
        // No pile takes the card as things are, so another pile is emptied first to make room.
        foreach (var emptying in GetPileEmptyingMoves(board, cardsToMove))
        {
            var after = board.Clone();
            foreach (var move in emptying) ExecuteMove(after, move);
            card = after.Find(cardId);
            // Emptying a pile can complete the card's suit; it has then left already and needs no
            // move of its own.
            if (card.IsIn(FOUNDATION)) return ([.. moves, .. emptying], false);
            if (IsMovable(card) && GetSuitablePileForCard(after, card, []) is { } freed)
                return ([.. moves, .. emptying, new SolverUndoRecord(card, freed)], freed.IsEmpty);
        }
        return default;
    }

    /// <summary>The smallest piles first. All are planned before one is chosen: each plan limits the next ones.</summary>
    private List<List<SolverUndoRecord>> GetPileEmptyingMoves(SolverBoard board, HashSet<int> cardsToMove)
    {
        List<List<SolverUndoRecord>> options = [];
        SolverContainer[] piles = [.. board.Piles];
        // Piles that are empty already are barred as targets: moving a whole pile there would only
        // shift the gap.
        List<int> empty = [.. piles.Where(pile => pile.IsEmpty).Select(pile => pile.Id)];
        // Piles with hidden cards or a king are passed over; no card ranks above a king, so it
        // could only go to another empty pile. Moving the bottom card takes all that lies on it
        // along, which empties the pile. Piles of equal size keep their order.
        foreach (var pile in piles.OrderBy(pile => pile.Cards.Length))
            if (!pile.IsEmpty && pile.HiddenCards == 0 && !pile.Cards.ToArray().Any(card => card.Rank == Rank.KING)
                && GetMovesToMoveCard(board, pile.Bottom.Id, cardsToMove, empty) is { Moves: { } moves, EndsOnEmptyPile: false }) options.Add(moves);
        return options;
    }
}
