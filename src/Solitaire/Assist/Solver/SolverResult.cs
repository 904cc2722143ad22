namespace Calyra.Solitaire;

/// <summary>How a search ended, and how far its moves have been played since.</summary>
public sealed class SolverResult(IReadOnlyList<SolverUndoRecord> solvingMoves, float timeToSolve)
{
    public IReadOnlyList<SolverUndoRecord> SolvingMoves { get; } = solvingMoves;
    public float TimeToSolve { get; } = timeToSolve;
    public bool WasSolved => SolvingMoves.Count > 0;

    /// <summary>The next one to be played.</summary>
    public int CurrMoveIndex { get; set; }

    /// <summary>A move was planned that the rules forbid: nothing that was found can be trusted.</summary>
    public bool HasFailed { get; init; }
}
