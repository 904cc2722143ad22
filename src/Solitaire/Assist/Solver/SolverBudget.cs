namespace Calyra.Solitaire;

/// <summary>How long a search may take. It runs on a thread of its own, where neither the game's clock nor its services are.</summary>
/// <param name="seconds">For the whole search; its parts have their share.</param>
/// <param name="secondsPassed">Since the player asked.</param>
/// <param name="signal">Ends the search at once.</param>
/// <param name="clock">The system's, unless the search has to get as far on any machine.</param>
public sealed class SolverBudget(float seconds, float secondsPassed, CancellationToken signal, TimeProvider? clock = null)
{
    private readonly TimeProvider clock = clock ?? TimeProvider.System;
    private readonly long start = (clock ?? TimeProvider.System).GetTimestamp();

    public float Elapsed => secondsPassed + (float)clock.GetElapsedTime(start).TotalSeconds;

    /// <param name="limit">Of the usual budget.</param>
    public bool IsPast(float limit) => Elapsed > limit * seconds / Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS;

    public void ThrowIfStopped() => signal.ThrowIfCancellationRequested();
}
