/*
 * Offers the search its next steps in Scorpion and rates the boards they lead to. ExtendNode plays
 * each option on a copy of the node's board and queues the outcome with the cost from GetHCost.
 * GetLine later turns a node's moves into those that are really to be played.
 */
using static Calyra.Solitaire.ContainerType;

namespace Calyra.Solitaire;

/// <summary>Scorpion: each step of the search is one move or the deal.</summary>
public sealed class ScorpionSolver(BaseGameController game) : BaseSuitSolver(game)
{
    protected override List<SolverUndoRecord>? TryToSolve() => AStarSolve(Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS);

    protected override void ExtendNode(SolverPriorityQueue<SolverAStarNode> priorityQueue, SolverAStarNode node)
    {
        var board = node.Board!;
        foreach (var move in GetSequenceMakingMoves(board)) Add([move]);
        if (!board.Stock!.IsEmpty) Add(GetDrawFromStockMoves(board));

        void Add(SolverUndoRecord[] option)
        {
            // Every option starts from the same board, so each needs its own copy. ExecuteMove may
            // also clear a full suit, which the key and the cost then include.
            var after = board.Clone();
            foreach (var move in option) ExecuteMove(after, move);
            priorityQueue.Enqueue(new SolverAStarNode(node, option, after.Key, node.GCost + 1, GetHCost(after, option, board)));
        }
    }

    /// <summary>Onto the next higher card of the suit, and kings onto empty piles.</summary>
    private static List<SolverUndoRecord> GetSequenceMakingMoves(SolverBoard board)
    {
        // A face-up card may leave from the middle of a pile, and takes all cards on it along.
        List<SolverUndoRecord> moves = [];
        foreach (var destination in board.Piles)
            foreach (var pile in board.Piles)
                for (var i = pile.HiddenCards; i < pile.Cards.Length && pile != destination; i++)
                    if (destination.IsEmpty ? pile.Cards[i].Rank == Rank.KING : pile.Cards[i].ContinuesSuitOf(destination.Top))
                        moves.Add(new SolverUndoRecord(new PlacedCard(pile, i), destination));
        return moves;
    }

    /// <summary>A move for each card. The first one deals them all, and only that one is played in the end.</summary>
    private static SolverUndoRecord[] GetDrawFromStockMoves(SolverBoard board)
    {
        var stock = board.Stock!;
        var moves = new SolverUndoRecord[stock.Cards.Length];
        // From the top down: of three cards, those at 2, 1 and 0 go to piles 0, 1 and 2.
        for (var i = 0; i < moves.Length; i++) moves[i] = new SolverUndoRecord(new PlacedCard(stock, moves.Length - 1 - i), board.Piles[i]);
        return moves;
    }

    protected override IEnumerable<SolverUndoRecord> GetLine(SolverAStarNode node) => node.Moves.Where((move, i) => i == 0 || move.Origin != STOCK);

    private static float GetHCost(SolverBoard afterBoard, SolverUndoRecord[] moves, SolverBoard beforeBoard)
    {
        // Lower is better. Disorder 20, a move onto a run of 3 and a longest run of 5 afterwards
        // give 20 - 3 - 5 = 12. A deal counts the mean run of the piles it covers, so an option
        // needs at least one move.
        var longestRun = 0;
        foreach (var pile in afterBoard.Piles) longestRun = Math.Max(longestRun, LengthOfTopRun(pile));
        var score = 0;
        foreach (var move in moves) score += LengthOfTopRun(beforeBoard.Piles[move.DestinationId]);
        return GetDisorder(afterBoard) - score / (float)moves.Length - longestRun;
    }
}
