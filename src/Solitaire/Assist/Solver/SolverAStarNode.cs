namespace Calyra.Solitaire;

/// <summary>
/// A position that the search may go on from. Hundreds of thousands wait and few get their turn: only those have a board.
/// </summary>
public sealed class SolverAStarNode(SolverAStarNode? parent, SolverUndoRecord[] moves, ulong key, int gCost, float hCost) : IComparable<SolverAStarNode>
{
    public SolverAStarNode? Parent { get; } = parent;

    /// <summary>They lead here from the parent's board.</summary>
    public SolverUndoRecord[] Moves { get; } = moves;

    public ulong Key { get; } = key;
    public int GCost { get; } = gCost;
    public float FCost { get; } = gCost + hCost;
    public SolverBoard? Board { get; set; }

    public int CompareTo(SolverAStarNode? other) => FCost < other!.FCost ? -1 : FCost == other.FCost ? 0 : 1;
}
