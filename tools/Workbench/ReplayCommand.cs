using Calyra.Players;

namespace Calyra.Workbench;

/// <summary>Plays written winning games through the real controllers: each of them has to end in a won game.</summary>
public sealed class ReplayCommand : ICommand
{
    public string Name => "replay";
    public string Usage => "[--autoplay] FILE...   won games, one a line, in files named TYPE.txt or TYPE.txt.gz, or those of the journeys";

    public int Run(string[] arguments)
    {
        var isAutomatic = new CommandOptions(arguments).Has("autoplay");
        var (passed, failed) = (0, 0);
        foreach (var path in arguments.Where(argument => !argument.StartsWith("--")))
        {
            var proofs = Proof.Read(path);
            var madeThemselves = 0;
            var failures = Crew.Run(proofs.Count, (table, game) =>
            {
                if (isAutomatic) Interlocked.Add(ref madeThemselves, proofs[game].PlayWithAutomaticMoves(table));
                else proofs[game].Play(table);
            });
            Console.WriteLine(isAutomatic
                ? $"{Path.GetFileName(path).Split('.')[0]}: {proofs.Count - failures.Count} of {proofs.Count} won, {madeThemselves} moves had made themselves"
                : $"{Path.GetFileName(path)}: {proofs.Count - failures.Count} of {proofs.Count} won");
            foreach (var failure in failures.Take(isAutomatic ? 3 : 20)) Console.WriteLine(failure);
            passed += proofs.Count - failures.Count;
            failed += failures.Count;
        }
        Console.WriteLine($"{passed} passed, {failed} failed");
        return failed == 0 ? 0 : 1;
    }
}
