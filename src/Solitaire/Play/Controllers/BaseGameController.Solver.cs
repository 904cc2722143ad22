namespace Calyra.Solitaire;

// Moves that the solver has found, played the way the player would.
public abstract partial class BaseGameController
{
    public void PerformSolverNextMove(SolverResult solverResult)
    {
        if (solverResult.CurrMoveIndex < solverResult.SolvingMoves.Count) ExecuteSolverMove(solverResult.SolvingMoves[solverResult.CurrMoveIndex]);
    }

    private void ExecuteSolverMove(SolverUndoRecord solverMove)
    {
        if (solverMove.IsUndo) PerformUndo();
        else MakeSolverMove(solverMove);
    }

    /// <summary>Takes back the move at the cursor, which may itself have taken back one of the player's.</summary>
    public void PerformSolverUndo(SolverResult solverResult)
    {
        var move = solverResult.SolvingMoves[solverResult.CurrMoveIndex];
        if (move.IsUndo) MakeSolverMove(move);
        else PerformUndo();
    }

    private void MakeSolverMove(SolverUndoRecord move)
    {
        if (move.Origin == ContainerType.STOCK)
        {
            if (Stock!.TopCard is { } top) CardClicked(top);
        }
        else if (move.Destination == ContainerType.STOCK) StockClicked();
        else if (GetCardContainerObject(move.Origin, move.OriginId)?.Cards.Find(card => card.Id == move.Card.Id) is { } card && IsDraggable(card))
            MoveCardToContainer(GetCardContainerObject(move.Destination, move.DestinationId)!, card, isNewUndoSequence: true, isFollowUpMove: false);
    }
}
