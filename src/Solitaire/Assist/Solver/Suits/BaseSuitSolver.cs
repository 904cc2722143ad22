/*
 * Supplies the rules and a measure of disorder for games in which runs of one suit are built on
 * the piles. ExecuteMove plays a move and then sends complete suits to the foundations, so callers
 * never plan that step. CheckMoveCorrectness gives null for a move it allows, otherwise the reason
 * against it.
 */
using static Calyra.Solitaire.ContainerType;

namespace Calyra.Solitaire;

/// <summary>What Spider and Scorpion share: whole suits leave the piles by themselves, and the game is won when all have.</summary>
public abstract class BaseSuitSolver(BaseGameController game) : BaseSolver(game)
{
    private const float CostOfStart = 1000;

    protected List<SolverUndoRecord>? AStarSolve(float limit) =>
        AStarSolve(new SolverAStarNode(null, [], SolverBoard.Key, 0, CostOfStart) { Board = SolverBoard }, limit);

    /// <summary>
    /// An empty pile needs its own case: StartOfTopRun gives -1 there, which would make the length
    /// 1.
    /// </summary>
    protected static int LengthOfTopRun(SolverContainer pile) => pile.IsEmpty ? 0 : pile.Cards.Length - pile.StartOfTopRun();

    public override void ExecuteMove(SolverBoard board, SolverUndoRecord move)
    {
        // Where a deal is written as several moves, the first empties the stock and the rest must
        // do nothing.
        if (move.Origin == STOCK && board.Stock!.IsEmpty) return;
        base.ExecuteMove(board, move);
        MoveAllFullSequencesToFoundations(board);
    }

    private void MoveAllFullSequencesToFoundations(SolverBoard board)
    {
        // Thirteen cards of one suit, each a rank below the last, can only run from king to ace.
        // The base method is called, so that this does not start itself again.
        for (var i = 0; i < board.Piles.Length; i++)
            if (LengthOfTopRun(board.Piles[i]) == DeckRules.SuitLength && SolverBoard.FirstEmpty(board.Foundations) is { } foundation)
                base.ExecuteMove(board, new SolverUndoRecord(new PlacedCard(board.Piles[i], board.Piles[i].StartOfTopRun()), foundation));
    }

    protected override bool IsGameSolved(SolverBoard board) => board.CardsInFoundations() == board.Foundations.Length * DeckRules.SuitLength;

    /// <summary>Suits don't matter, and an empty pile takes all: which moves are offered decides more.</summary>
    protected override string? CheckMoveCorrectness(SolverBoard board, SolverUndoRecord move)
    {
        if (move.Destination == STOCK) return "Moving cards to stock";
        if (move.Origin == FOUNDATION) return "Moving cards from foundation";
        if (move.Origin == STOCK) return null;
        var origin = board[move.Origin, move.OriginId];
        var index = origin.IndexOf(move.Card.Id);
        if (index < 0 || !origin.Cards[index].IsFacingFront) return "Moving 0 cards";
        if (move.Destination == FOUNDATION) return origin.Cards.Length - index == DeckRules.SuitLength ? null : "Moving not 13 cards to foundation";
        var destination = board[move.Destination, move.DestinationId];
        return destination.IsEmpty || destination.Top.Rank == move.Card.Rank + 1 ? null : "Moving wrong rank card to pile";
    }

    /// <summary>Runs in the piles, hidden cards a second time, and deals still to come; cards that have left count against them.</summary>
    protected static int GetDisorder(SolverBoard board)
    {
        // With 12 runs, 5 hidden cards, 50 cards in stock over 10 piles and none in the
        // foundations this gives 12 + 5 + 4 * 5 - 0 = 37.
        var runs = 0;
        foreach (var pile in board.Piles) runs += GetNumberOfSequencesInPile(pile);
        return runs + board.HiddenCards() + 4 * (board.Stock!.Cards.Length / board.Piles.Length) - board.CardsInFoundations();
    }

    private static int GetNumberOfSequencesInPile(SolverContainer pile)
    {
        // Each hidden card counts as a run: two hidden cards, then the nine and eight of spades
        // and the seven of hearts, make 4.
        var runs = pile.IsEmpty ? 0 : 1;
        for (var i = 1; i < pile.Cards.Length; i++)
            if (!pile.Cards[i - 1].IsFacingFront || !pile.Cards[i].ContinuesSuitOf(pile.Cards[i - 1])) runs++;
        return runs;
    }
}
