/*
 * Gives the Klondike search its moves and its way through the stock when one card is drawn at a
 * time. GetAllPossibleMoves feeds ExtendNode in the base class, and
 * GetMovesToGetCardToFrontOfWaste supplies the draws whenever a plan needs a card from stock or
 * waste. Boards passed in stay as they are, since the draws are played on a clone.
 */
namespace Calyra.Solitaire;

/// <summary>Klondike and Double Klondike with one card a draw: every card of stock and waste is within reach.</summary>
public sealed partial class Klondike1Solver(BaseGameController game) : BaseKlondikeSolver(game)
{
    protected override List<SolverUndoRecord>? TryToSolve() => TryPasses(movesObviousCards: true);

    /// <summary>
    /// Cards go from stock to piles for their own sake only when the goal asks for cards in piles
    /// or a long stack. Otherwise they come down just as part of freeing a pile.
    /// </summary>
    protected override IEnumerable<List<SolverUndoRecord>> GetAllPossibleMoves(SolverBoard board, bool allOptions, bool freeOnlyPilesWithHidden) =>
    [
        .. GetPossibleMovesToFoundations(board),
        .. Planner.GetMovesToFreePiles(board, allOptions, freeOnlyPilesWithHidden),
        .. Objective?.ObjectiveType is >= JourneyLevelObjectiveType.MOVE_1_TO_PILES and <= JourneyLevelObjectiveType.BUILD_STACK_OF_10
            ? GetMovesFromStockToPiles(board) : [],
    ];

    public override List<SolverCard> GetMovableStockAndWasteCards(SolverBoard board) => [.. board.Stock!.Cards, .. board.Waste!.Cards];

    public override Plan GetMovesToGetCardToFrontOfWaste(SolverBoard originalBoard, int cardId, SolverCard? target, bool shouldMoveObvious)
    {
        // Whoever looks for a card that isn't there turns the stock for ever.
        if (originalBoard.Stock!.IndexOf(cardId) < 0 && originalBoard.Waste!.IndexOf(cardId) < 0) return default;
        var board = originalBoard.Clone();
        List<SolverUndoRecord> moves = [];
        var isTargetFree = false;
        while (board.Waste!.IsEmpty || board.Waste.Top.Id != cardId)
        {
            // There is always a draw here: the card was found in stock or waste above, and the
            // lifting below only runs while another card is on top, so it can't take the one
            // sought.
            Play(board, GetDrawFromStockMove(board)!.Value, moves);
            if (!board.Waste.IsEmpty && board.Waste.Top.Id != cardId) isTargetFree |= LiftObviousWasteCard(board, target, shouldMoveObvious, moves);
        }
        return new Plan(moves, isTargetFree);
    }

    /// <summary>
    /// Each card yields one option at most, for the first suitable pile that BringForward finds
    /// moves for.
    /// </summary>
    private IEnumerable<List<SolverUndoRecord>> GetMovesFromStockToPiles(SolverBoard board)
    {
        foreach (var card in GetStockAndWasteCards(board))
            for (var i = 0; i < board.Piles.Length; i++)
                if (Planner.IsPileSuitableForCard(card, board.Piles[i]) && BringForward(board, card, null, after => after.Piles[i]) is { } moves)
                {
                    yield return moves;
                    break;
                }
    }
}
