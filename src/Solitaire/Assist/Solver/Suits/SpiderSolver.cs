/*
 * Runs up to three searches with ever fewer shortcuts, whose settings the methods share through
 * two fields. For each option of a node, ExtendNode plays it on a clone and goes on until
 * FindFollowUp returns null, so one new node can stand for many moves. FindLowest gathers these
 * follow-ups pile by pile through a delegate. The tests on piles and runs also serve the scoring
 * of moves.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Spider: each step of the search puts a card onto the next higher one of its suit, with all that this takes, or deals.
/// Moves that suggest themselves follow at once.
/// </summary>
public sealed partial class SpiderSolver(BaseGameController game) : BaseSuitSolver(game)
{
    /// <summary>Where several moves lead to one pile, one of them follows all the same.</summary>
    private bool makeDecisionWhenDouble;

    /// <summary>Runs that lie badly also leave for another suit.</summary>
    private bool rankBreakRemoval;

    protected override List<SolverUndoRecord>? TryToSolve()
    {
        const float third = Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS / 3;
        // A later attempt runs only when the one before returned null. The second leaves piles
        // with several candidates alone, the third also gives up rank breaks, and the limit grows
        // to the whole time.
        return Try(third, true, true) ?? Try(2 * third, false, true) ?? Try(3 * third, false, false);
    }

    private List<SolverUndoRecord>? Try(float limit, bool makeDecisionWhenDouble, bool rankBreakRemoval)
    {
        (this.makeDecisionWhenDouble, this.rankBreakRemoval) = (makeDecisionWhenDouble, rankBreakRemoval);
        // Both fields must be set by now, since FindFollowUp and FindLowest read them during the
        // search.
        return AStarSolve(limit);
    }

    protected override void ExtendNode(SolverPriorityQueue<SolverAStarNode> priorityQueue, SolverAStarNode node)
    {
        foreach (var option in GetAllPossibleMoves(node.Board!))
        {
            var after = node.Board!.Clone();
            List<SolverUndoRecord> moves = [];
            Play(after, option, moves);
            while (FindFollowUp(after) is { } move) Play(after, move, moves);
            // GetAverageMoveScore replays the moves, so it needs the board before them. The cost
            // grows by 1 however many follow-ups were played; a disorder of 40 and an average of
            // 15 give 25.
            priorityQueue.Enqueue(new SolverAStarNode(node, [.. moves], after.Key, node.GCost + 1, GetDisorder(after) - GetAverageMoveScore(moves, node.Board)));
        }
    }

    private SolverUndoRecord? FindFollowUp(SolverBoard board) =>
        FindLowest(board, GetSequenceLengtheningMoves) ?? (rankBreakRemoval ? FindLowest(board, GetRankBreakRemovalMoves) : null);

    private SolverUndoRecord? FindLowest(SolverBoard board, Action<SolverBoard, SolverContainer, List<SolverUndoRecord>> addMovesOnto)
    {
        SolverUndoRecord? lowest = null;
        List<SolverUndoRecord> moves = [];
        foreach (var pile in board.Piles)
        {
            // Both delegates read the destination's top card, which an empty pile lacks.
            if (pile.IsEmpty) continue;
            moves.Clear();
            addMovesOnto(board, pile, moves);
            // Several candidates for one pile are a real choice, left to the search unless
            // makeDecisionWhenDouble is set.
            if (moves.Count > 1 && !makeDecisionWhenDouble) continue;
            foreach (var move in moves)
                if (lowest is null || move.Card.Rank < lowest.Value.Card.Rank) lowest = move;
        }
        return lowest;
    }

    /// <summary>From shorter runs of the suit.</summary>
    private static void GetSequenceLengtheningMoves(SolverBoard board, SolverContainer destination, List<SolverUndoRecord> moves)
    {
        foreach (var pile in board.Piles)
        {
            // Only a run that starts lower gives cards away, so the next follow-up can't turn this
            // one back: 6-5 goes from 7-6-5 onto 9-8-7, but not the other way.
            if (pile == destination || pile.IsEmpty || FirstMovable(pile).Rank >= FirstMovable(destination).Rank) continue;
            for (var i = pile.Cards.Length; i-- > pile.StartOfTopRun();)
                if (pile.Cards[i].ContinuesSuitOf(destination.Top)) moves.Add(new SolverUndoRecord(new PlacedCard(pile, i), destination));
        }
    }

    /// <summary>Whole runs that don't lie on the next higher rank.</summary>
    private static void GetRankBreakRemovalMoves(SolverBoard board, SolverContainer destination, List<SolverUndoRecord> moves)
    {
        foreach (var pile in board.Piles)
        {
            if (pile == destination || pile.IsEmpty) continue;
            var start = pile.StartOfTopRun();
            var card = pile.Cards[start];
            // The test for hidden cards comes first and keeps start - 1 from falling below 0. A 7
            // on an 8 of another suit stays, a 7 on a jack leaves.
            if (card.Rank + 1 == destination.Top.Rank && (start == pile.HiddenCards || pile.Cards[start - 1].Rank != card.Rank + 1))
                moves.Add(new SolverUndoRecord(new PlacedCard(pile, start), destination));
        }
    }

    private static SolverCard FirstMovable(SolverContainer pile) => pile.Cards[pile.StartOfTopRun()];

    private static bool IsMovable(PlacedCard card) => card.Index >= card.Place.StartOfTopRun();

    private static bool IsPileSuitableForCardSuitAndRank(SolverCard card, SolverContainer pile) => pile.IsEmpty || card.ContinuesSuitOf(pile.Top);

    private static bool IsPileSuitableForCardOnlyRank(SolverCard card, SolverContainer pile) => pile.IsEmpty || card.Rank + 1 == pile.Top.Rank;

    /// <summary>On its own suit, else on the next higher rank, else an empty one.</summary>
    private static SolverContainer? GetSuitablePileForCard(SolverBoard board, PlacedCard card, IReadOnlyCollection<int> pilesNotToConsider)
    {
        // The first pile of each kind is remembered while the loop still looks for one of the
        // card's own suit, which wins at once. The result is null when nothing fits.
        SolverContainer? ofRank = null, empty = null;
        foreach (var pile in board.Piles)
        {
            if (pile == card.Place || pilesNotToConsider.Contains(pile.Id)) continue;
            if (pile.IsEmpty) empty ??= pile;
            else if (card.Card.ContinuesSuitOf(pile.Top)) return pile;
            else if (IsPileSuitableForCardOnlyRank(card.Card, pile)) ofRank ??= pile;
        }
        return ofRank ?? empty;
    }
}
