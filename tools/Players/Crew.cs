using System.Runtime.ExceptionServices;

namespace Calyra.Players;

/// <summary>Plays many games at once, one table a thread, and tells the failures in the order of the games.</summary>
public static class Crew
{
    public static List<string> Run(int games, Action<Table, int> play) => Run(games, () => new Table(), play);

    public static List<string> Run<T>(int games, Func<T> makeTable, Action<T, int> play)
    {
        var failures = new string?[games];
        var next = -1;
        Start(games, Work);
        return [.. failures.OfType<string>()];

        void Work()
        {
            var table = makeTable();
            for (var game = Interlocked.Increment(ref next); game < games; game = Interlocked.Increment(ref next))
                try
                {
                    play(table, game);
                }
                catch (Exception failure)
                {
                    failures[game] = failure is BrokenTruthException ? failure.Message : failure.ToString();
                    table = makeTable();
                }
        }
    }

    /// <summary>Does every piece of work once, as many at a time as there are processors.</summary>
    public static void RunOnThreads(int pieces, Action<int> work)
    {
        var next = -1;
        Start(pieces, () =>
        {
            for (var piece = Interlocked.Increment(ref next); piece < pieces; piece = Interlocked.Increment(ref next)) work(piece);
        });
    }

    /// <summary>What a thread fails at, its caller gets: left on the thread, it would end the process without a name.</summary>
    private static void Start(int most, Action work)
    {
        Exception? first = null;
        var threads = Enumerable.Range(0, Math.Min(most, Environment.ProcessorCount)).Select(_ => new Thread(() =>
        {
            try
            {
                work();
            }
            catch (Exception failure)
            {
                Interlocked.CompareExchange(ref first, failure, null);
            }
        })).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        if (first is not null) ExceptionDispatchInfo.Throw(first);
    }
}
