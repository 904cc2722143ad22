/*
 * Turns a position and the moves that led to it into the cost by which the search ranks its nodes,
 * a lower one being more promising. GetHCost measures the board after the moves and then takes off
 * the average rating of the moves, which GetMoveScore judges on the board before them. A move that
 * serves the journey goal, as ServesObjective decides, outweighs the usual ratings.
 */
using static Calyra.Solitaire.ContainerType;
using static Calyra.Solitaire.JourneyLevelObjectiveType;

namespace Calyra.Solitaire;

// Which position looks best: few hidden cards, many on the foundations, good moves on the way there.
public abstract partial class BaseKlondikeSolver
{
    private const int Stuck = 10000, ReachesGoal = 10000;

    protected float GetHCost(bool isStuck, SolverBoard afterBoard, SolverBoard beforeBoard, List<SolverUndoRecord> moves)
    {
        if (isStuck) return Stuck;
        // With 5, 3 and 1 hidden cards in the piles, hidden + deepest is 9 + 5 = 14, and 10 cards
        // on the foundations bring the cost to 4. The deepest pile counts twice, so digging there
        // pays most.
        var (hidden, deepest, highest) = (0, 0, 0);
        foreach (var pile in afterBoard.Piles)
        {
            hidden += pile.HiddenCards;
            deepest = Math.Max(deepest, pile.HiddenCards);
            highest = Math.Max(highest, pile.Cards.Length);
        }
        var cost = Objective?.ObjectiveType == BUILD_STACK_OF_10 ? -highest
            : (Objective is null or { IsToFinishGame: true } ? hidden + deepest : 0) - afterBoard.CardsInFoundations();
        // The average keeps a long option from winning by its length: scores of 3 and 23 take off
        // 13. Without moves there is nothing to divide by.
        return moves.Count == 0 ? cost : cost - moves.Sum(move => GetMoveScore(beforeBoard, move)) / (float)moves.Count;
    }

    private int GetMoveScore(SolverBoard board, SolverUndoRecord move) =>
        Objective is not null && ServesObjective(board, move, Objective) ? ReachesGoal : (move.Destination, move.Origin) switch
        {
            (PILE, WASTE) => 3,
            (PILE, PILE) => ScoreBetweenPiles(board.Find(move.Card.Id), move.HiddenCards),
            (FOUNDATION, PILE) => board.CanDefinitelyMoveToFoundation(move.Card) ? 1000 : 30,
            (FOUNDATION, WASTE) => board.CanDefinitelyMoveToFoundation(move.Card) ? 3 : 0,
            (_, FOUNDATION) => 1,
            _ => 0,
        };

    /// <summary>
    /// Clearing a pile gives 23, uncovering a face-up card 1, and uncovering a hidden one 25 if the
    /// move recorded 3 hidden cards.
    /// </summary>
    private static int ScoreBetweenPiles(PlacedCard card, int hiddenWhenPlanned) =>
        card.Index == 0 ? 23 : card.Place.Cards[card.Index - 1].IsFacingFront ? 1 : 22 + hiddenWhenPlanned;

    /// <summary>
    /// The ranges depend on the order in which the enum declares its members. Lower ranks count for
    /// lifting too, as they have to go up first.
    /// </summary>
    private static bool ServesObjective(SolverBoard board, SolverUndoRecord move, JourneyLevelObjective objective) => objective.ObjectiveType switch
    {
        >= LIFT_ALL_TO_FOUNDATION and <= LIFT_2_SPECIFIC_TO_FOUNDATION =>
            move.Destination == FOUNDATION && move.Card.Rank <= objective.RelevantRank && objective.RelevantSuits.Contains(move.Card.Suit),
        BUILD_STACK_OF_10 => move.Destination == PILE,
        >= REVEAL_1 and <= REVEAL_2_SPECIFIC => board[move.Origin, move.OriginId].Cards.ToArray().Any(card => IsRelevant(card, objective)),
        >= MOVE_1_TO_PILES and <= MOVE_2_SPECIFIC_TO_PILES =>
            move is { Origin: WASTE, Destination: PILE } && IsRelevant(move.Card, objective),
        _ => false,
    };

    protected static bool IsRelevant(SolverCard card, JourneyLevelObjective objective) =>
        card.Rank == objective.RelevantRank && objective.RelevantSuits.Contains(card.Suit);
}
