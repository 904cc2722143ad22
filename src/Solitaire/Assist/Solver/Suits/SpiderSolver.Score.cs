/*
 * Rates the moves of a node, and ExtendNode subtracts their average from the board's disorder.
 * GetAverageMoveScore replays the moves on a clone, so that GetMoveScore meets each one on the
 * board just before it. Deals get a fixed score, while whole top runs and parts of them are rated
 * by separate methods.
 */
using static Calyra.Solitaire.ContainerType;

namespace Calyra.Solitaire;

// What a move is worth on the board that it finds.
public sealed partial class SpiderSolver
{
    /// <summary>
    /// Needs at least one move, as 0f / 0 is NaN.
    /// </summary>
    private float GetAverageMoveScore(List<SolverUndoRecord> moves, SolverBoard beforeBoard)
    {
        var board = beforeBoard.Clone();
        var sum = 0f;
        foreach (var move in moves)
        {
            sum += GetMoveScore(board, move);
            ExecuteMove(board, move);
        }
        return sum / moves.Count;
    }

    private int GetMoveScore(SolverBoard board, SolverUndoRecord move)
    {
        if (move.Origin == STOCK) return AreAllRanksInPiles(board) ? 10 : 15;
        var (card, destination) = (board.Find(move.Card.Id), board.Piles[move.DestinationId]);
        return card.Index == card.Place.StartOfTopRun() ? ScoreOfWholeRun(board, move, card, destination) : ScoreOfPartOfRun(card, destination);
    }

    /// <summary>
    /// Sets one bit per rank, hidden cards included; 13 ranks counted from 0 fill the mask 8191.
    /// </summary>
    private static bool AreAllRanksInPiles(SolverBoard board)
    {
        var ranks = 0;
        foreach (var pile in board.Piles)
            foreach (var card in pile.Cards) ranks |= 1 << (int)card.Rank;
        return ranks == (1 << DeckRules.SuitLength) - 1;
    }

    private int ScoreOfWholeRun(SolverBoard board, SolverUndoRecord move, PlacedCard card, SolverContainer destination)
    {
        if (IsPileSuitableForCardSuitAndRank(card.Card, destination)) return (int)card.Card.Rank + 16;
        var places = 0;
        foreach (var pile in board.Piles)
            if (IsPileSuitableForCardOnlyRank(card.Card, pile)) places++;
        // A pile that the move empties has no card to uncover, so index 0 is settled before
        // ScoreOfUncoveredCard.
        return places >= 2 ? 15 : card.Index == 0 ? 14 : ScoreOfUncoveredCard(board, move);
    }

    /// <summary>
    /// Gives 14 when the uncovered card can join its own suit or has only an empty pile to go to,
    /// 13 when just another suit fits, 1 when nothing does.
    /// </summary>
    private int ScoreOfUncoveredCard(SolverBoard board, SolverUndoRecord move)
    {
        var after = board.Clone();
        after.ExecuteMove(move);
        var pile = after.Piles[move.OriginId];
        var uncovered = new PlacedCard(pile, pile.Cards.Length - 1);
        var goal = GetSuitablePileForCard(after, uncovered, []);
        if (goal is not null && (goal.IsEmpty || goal.Top.Suit == uncovered.Card.Suit)) return 14;
        var takesAnotherSuit = false;
        foreach (var other in after.Piles)
        {
            if (other.IsEmpty || FirstMovable(other).Rank + 1 != uncovered.Card.Rank) continue;
            if (FirstMovable(other).Suit == uncovered.Card.Suit) return 14;
            takesAnotherSuit = true;
        }
        return goal is not null || takesAnotherSuit ? 13 : 1;
    }

    private static int ScoreOfPartOfRun(PlacedCard card, SolverContainer destination)
    {
        if (LengthOfTopRun(destination) + card.Run.Length == DeckRules.SuitLength) return IsPileSuitableForCardSuitAndRank(card.Card, destination) ? 35 : 1;
        if (destination.IsEmpty) return (int)card.Card.Rank;
        // The destination's run must start higher: 5-4 taken from 7-6-5-4 onto 9-8-7-6 gives 30,
        // the way back 1.
        return FirstMovable(card.Place).Rank < FirstMovable(destination).Rank ? 30 : 1;
    }
}
