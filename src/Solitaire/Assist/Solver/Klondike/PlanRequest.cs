namespace Calyra.Solitaire;

/// <summary>One question to the planner, with all questions that follow from it.</summary>
/// <param name="Target">The card that is to leave its place.</param>
/// <param name="AllOptions">Every way is wanted, not just the first.</param>
public sealed record PlanRequest(SolverCard Target, bool AllOptions)
{
    /// <summary>Which card was asked to move on whose behalf. Nobody asks twice, and so the questions end.</summary>
    public HashSet<(int Card, int Sender)> Asked { get; init; } = [];

    public PlanRequest ForFirstOption => AllOptions ? this with { AllOptions = false } : this;
}

/// <param name="Moves">None when there is no way.</param>
/// <param name="IsTargetFree">The target has left its place on the way.</param>
public readonly record struct Plan(List<SolverUndoRecord>? Moves, bool IsTargetFree);

/// <param name="Options">Each a way of its own, in the order in which they were found.</param>
/// <param name="IsTargetFree">The target has left its place on the way.</param>
public readonly record struct Plans(List<List<SolverUndoRecord>> Options, bool IsTargetFree)
{
    public static Plans None => new([], false);
}
