namespace Calyra.Engine;

/// <summary>
/// Other threads that draw or measure texts. At the end of the process the libraries for that take themselves apart, and
/// whoever still uses them crashes it: the end waits for what has begun and drops the rest.
/// </summary>
internal static class DrawingThreads
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(5);

    private static int atWork;
    private static int isEnding;

    static DrawingThreads() => AppDomain.CurrentDomain.ProcessExit += (_, _) =>
    {
        Interlocked.Exchange(ref isEnding, 1);
        SpinWait.SpinUntil(static () => Volatile.Read(ref atWork) == 0, LongestWait);
    };

    public static Task Run(Action draw) => Run(() =>
    {
        draw();
        return true;
    });

    public static Task<T> Run<T>(Func<T> draw) => Task.Run(() =>
    {
        Interlocked.Increment(ref atWork);
        try { return Volatile.Read(ref isEnding) == 0 ? draw() : throw new OperationCanceledException(); }
        finally { Interlocked.Decrement(ref atWork); }
    });
}
