/*
 * Searches a deal for a short line to a journey goal and turns down deals where the goal comes too
 * easily. FindAppropriateSolutionForObjective first asks IsAlreadyAtHand, then runs its own loop
 * over the nodes that ExtendNode adds, and goes on after a solution in case a shorter one turns
 * up. IsGameSolvedJourneyGeneration judges each node by its board and, for cards moved to piles,
 * by the line that led there. Budget and Objective have to be set first, because scoring and move
 * generation read the objective and the loop reads the budget.
 */
using static Calyra.Solitaire.ContainerType;
using static Calyra.Solitaire.JourneyLevelObjectiveType;

namespace Calyra.Solitaire;

/// <param name="BestWinningMoves">The shortest line to the goal; none when there is none within the bounds.</param>
/// <param name="MiddleOfGameHashString">A position on the way there, for levels that begin in the middle of a game.</param>
public sealed record JourneyLevelSolution(List<SolverUndoRecord> BestWinningMoves, string? MiddleOfGameHashString = null)
{
    /// <summary>
    /// One shared instance with a list that can be changed, so nobody may add moves to it. An empty
    /// list is what tells that there is no solution.
    /// </summary>
    public static readonly JourneyLevelSolution None = new([]);
}

// Finds out whether a deal makes a journey level: its goal is within reach, but not at once.
public sealed partial class Klondike1Solver
{
    private const float WholeBudget = Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS;

    /// <summary>Uses the whole budget, always looking for a shorter line. Throws when it is stopped.</summary>
    public JourneyLevelSolution FindAppropriateSolutionForObjective(SolverBudget budget, JourneyLevelObjective objective,
        int maxNumOfMovesAllowed, int minNumOfMovesAllowed, bool movesFromFoundationsAllowed)
    {
        (Budget, Objective) = (budget, objective);
        if (IsAlreadyAtHand(SolverBoard, objective)) return JourneyLevelSolution.None;

        // The limits are those of goals on the way; a game takes as long as it takes.
        if (objective.IsToFinishGame) (minNumOfMovesAllowed, maxNumOfMovesAllowed) = (0, int.MaxValue);
        // Empty means that no line has been accepted yet, which is why the comparison below checks
        // the count first.
        List<SolverUndoRecord> best = [];
        var open = new SolverPriorityQueue<SolverAStarNode>();
        open.Enqueue(new SolverAStarNode(null, [], SolverBoard.Key, 0, GetHCost(false, SolverBoard, SolverBoard, [])) { Board = SolverBoard });
        while (!open.IsEmpty)
        {
            var node = open.Dequeue();
            // ExtendNode queues nodes with their moves but without a board, so the board has to be
            // prepared before the goal check and ExtendNode read it.
            PrepareBoard(node);
            var line = GetAllMovesUntilNode(node);
            var isSolved = IsGameSolvedJourneyGeneration(line, node.Board!, objective);
            // One line that is too short spoils the deal, even when a longer one has been accepted
            // before.
            if (isSolved && line.Count < minNumOfMovesAllowed) return JourneyLevelSolution.None;
            // Lines only grow from node to node, so nothing behind this one can come back under
            // the limit.
            if (line.Count > maxNumOfMovesAllowed) continue;
            // Only unsolved nodes are extended. Whatever follows a solved one would be longer, and
            // would still contain any move from a foundation that ruled it out.
            if (!isSolved)
            {
                ExtendNode(open, node);
                if (Budget.IsPast(WholeBudget)) break;
            }
            else if ((best.Count == 0 || line.Count < best.Count) && (movesFromFoundationsAllowed || !line.Exists(move => move.Origin == FOUNDATION))) best = line;
        }
        // Without a move limit best.Count is passed, which is never less than the moves that
        // count, so nothing is played and the level begins at the present board.
        return objective.ObjectiveType == SOLVE_GAME_FROM_MIDDLE && best.Count > 0
            ? GetBoardHashWithNumOfMovesLeftUntilSolved(best, objective.RestrictingMoves ? objective.MaxMovesAllowed : best.Count) : new JourneyLevelSolution(best);
    }

    /// <summary>Moves to the foundations don't count.</summary>
    private JourneyLevelSolution GetBoardHashWithNumOfMovesLeftUntilSolved(List<SolverUndoRecord> winningMoves, int numberOfMovesToLeaveUntilSolved)
    {
        var board = SolverBoard.Clone();
        var played = 0;
        // If 8 of 12 moves don't go to a foundation and 5 are to be left, the loop plays until
        // three of those 8 are done, along with the foundation moves between them. It stops right
        // after the third.
        for (var left = winningMoves.Count(move => move.Destination != FOUNDATION); left > numberOfMovesToLeaveUntilSolved; played++)
        {
            ExecuteMove(board, winningMoves[played]);
            if (winningMoves[played].Destination != FOUNDATION) left--;
        }
        return new JourneyLevelSolution(winningMoves[played..], board.BoardHash());
    }

    /// <summary>
    /// Filters out deals where the goal takes no real play, before any time goes into the search.
    /// </summary>
    private static bool IsAlreadyAtHand(SolverBoard board, JourneyLevelObjective objective)
    {
        var piles = board.Piles.ToArray();
        var relevantTops = piles.Count(pile => !pile.IsEmpty && IsRelevant(pile.Top, objective));
        // Stock and waste count in full, since with one card a draw each of their cards can be
        // brought up.
        var withinReach = relevantTops + GetStockAndWasteCards(board).Count(card => IsRelevant(card, objective));
        // For moves to piles, a relevant card that lies in a pile already rules the deal out, and
        // so do tops that would take one: if a 7 is wanted, an 8 of the other colour. One such
        // pile is enough, or two when three cards are to move. Lifting is only checked for aces,
        // as other ranks need cards below them first.
        return objective.ObjectiveType switch
        {
            >= MOVE_1_TO_PILES and <= MOVE_2_SPECIFIC_TO_PILES =>
                piles.Any(pile => pile.Cards.ToArray().Any(card => IsRelevant(card, objective)))
                || piles.Count(pile => !pile.IsEmpty && pile.Top.Rank == objective.RelevantRank + 1
                    && objective.RelevantSuits.Exists(suit => CalyraCommon.AreSuitsOfOppositeColor(suit, pile.Top.Suit)))
                    >= (objective.ObjectiveType == MOVE_3_TO_PILES ? 2 : 1),
            >= REVEAL_1 and <= REVEAL_2_SPECIFIC => relevantTops > 0 || withinReach >= (objective.ObjectiveType == REVEAL_3 ? 2 : 1),
            >= LIFT_1_TO_FOUNDATION and <= LIFT_2_SPECIFIC_TO_FOUNDATION =>
                objective.RelevantRank == Rank.ACE && withinReach >= (objective.ObjectiveType == LIFT_3_TO_FOUNDATION ? 2 : 1),
            _ => false,
        };
    }

    private static bool IsGameSolvedJourneyGeneration(List<SolverUndoRecord> line, SolverBoard board, JourneyLevelObjective objective)
    {
        // The first arm goes before the goal types: a game to be finished counts as solved once no
        // card is hidden, without waiting for full foundations.
        return objective.ObjectiveType switch
        {
            _ when objective.IsToFinishGame => board.HiddenCards() == 0,
            LIFT_ALL_TO_FOUNDATION => LiftedSuits() == board.Foundations.Length,
            LIFT_1_TO_FOUNDATION => LiftedSuits() >= 1,
            LIFT_2_TO_FOUNDATION => LiftedSuits() >= 2,
            LIFT_3_TO_FOUNDATION => LiftedSuits() >= 3,
            LIFT_1_SPECIFIC_TO_FOUNDATION or LIFT_2_SPECIFIC_TO_FOUNDATION => objective.RelevantSuits.TrueForAll(suit =>
                Tops(board.Foundations).Any(top => top.Suit == suit && top.Rank >= objective.RelevantRank)),
            REVEAL_1 => RevealedCards().Count() >= 1,
            REVEAL_2 => RevealedCards().Count() >= 2,
            REVEAL_3 => RevealedCards().Count() >= 3,
            REVEAL_1_SPECIFIC or REVEAL_2_SPECIFIC => objective.RelevantSuits.TrueForAll(suit => RevealedCards().Any(card => card.Suit == suit)),
            MOVE_1_TO_PILES or MOVE_1_SPECIFIC_TO_PILES => MovedCards() >= 1,
            MOVE_2_TO_PILES or MOVE_2_SPECIFIC_TO_PILES => MovedCards() >= 2,
            MOVE_3_TO_PILES => MovedCards() >= 3,
            BUILD_STACK_OF_10 => board.Piles.ToArray().Any(pile => pile.Cards.Length - pile.HiddenCards >= JourneyLevelObjective.StackToBuild),
            _ => false,
        };

        // Foundations grow rank by rank, so the length alone tells whether the relevant rank has
        // been reached.
        int LiftedSuits() => board.Foundations.ToArray().Count(foundation => foundation.Cards.Length > (int)objective.RelevantRank);

        // Only cards on top in this position count; one that was uncovered earlier and covered
        // again doesn't.
        IEnumerable<SolverCard> RevealedCards() =>
            Tops([.. board.Foundations, .. board.Piles, board.Waste!]).Where(card => card.IsFacingFront && card.Rank == objective.RelevantRank);

        // A card counts once however often it moved, and only if it still lies in a pile at the
        // end. One that went on to a foundation is left out, and moves between piles don't count.
        int MovedCards() => line.Where(move => move.Origin != PILE && move.Destination == PILE && IsRelevant(move.Card, objective)
            && board.Find(move.Card.Id).IsIn(PILE)).Select(move => move.Card.Id).Distinct().Count();
    }

    /// <summary>
    /// The span is copied to an array because LINQ can't run over a span. Empty places go first, as
    /// they have no top card.
    /// </summary>
    private static IEnumerable<SolverCard> Tops(ReadOnlySpan<SolverContainer> places) =>
        places.ToArray().Where(place => !place.IsEmpty).Select(place => place.Top);
}
