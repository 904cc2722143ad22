using System.Runtime;

namespace Calyra.Solitaire;

/// <summary>One search on a thread of its own: a single step of it may take seconds, and the game goes on meanwhile.</summary>
public sealed class SolverSearch<T> where T : class
{
    private readonly CancellationTokenSource signal = new();
    private readonly Task<T?> task;

    /// <param name="secondsPassed">Since the player asked.</param>
    public SolverSearch(float seconds, float secondsPassed, Func<SolverBudget, T> search) =>
        task = Task.Factory.StartNew(() => Run(search, new SolverBudget(seconds, secondsPassed, signal.Token)),
            CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    public bool HasEnded => task.IsCompleted;

    /// <summary>None when the search was stopped.</summary>
    public T? Result => task.Result;

    public void Stop() => signal.Cancel();

    private static T? Run(Func<SolverBudget, T> search, SolverBudget budget)
    {
        // Cleaning up after a long search would hold up the game's thread, too.
        var mode = GCSettings.LatencyMode;
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        try
        {
            return search(budget);
        }
        catch (OperationCanceledException)
        {
            return null;
        }
        finally
        {
            GCSettings.LatencyMode = mode;
        }
    }
}
