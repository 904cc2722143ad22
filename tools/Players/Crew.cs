namespace Calyra.Players;

/// <summary>Plays many games at once, one table a thread, and tells the failures in the order of the games.</summary>
public static class Crew
{
    public static List<string> Run(int games, Action<Table, int> play)
    {
        var failures = new string?[games];
        var next = -1;
        var threads = Enumerable.Range(0, Math.Min(games, Environment.ProcessorCount)).Select(_ => new Thread(Work)).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        return [.. failures.OfType<string>()];

        void Work()
        {
            var table = new Table();
            for (var game = Interlocked.Increment(ref next); game < games; game = Interlocked.Increment(ref next))
                try
                {
                    play(table, game);
                }
                catch (Exception failure)
                {
                    failures[game] = failure is BrokenTruthException ? failure.Message : failure.ToString();
                    table = new Table();
                }
        }
    }
}
