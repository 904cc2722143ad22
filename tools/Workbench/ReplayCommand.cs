using Calyra.Players;

namespace Calyra.Workbench;

/// <summary>Plays written winning games through the real controllers: each of them has to end in a won game.</summary>
public sealed class ReplayCommand : ICommand
{
    /// <summary>A card that goes up by itself changes which others come in threes, or takes the place of its twin.</summary>
    private static readonly string[] OnlyWithoutAutomaticMoves = ["KLONDIKE_3_CARDS", "DOUBLE_KLONDIKE_1_CARD", "DOUBLE_KLONDIKE_3_CARDS"];

    public string Name => "replay";
    public string Usage => "[--autoplay] FILE...   won games, one a line, in files named TYPE.txt or TYPE.txt.gz, or those of the journeys";

    public int Run(string[] arguments)
    {
        var isAutomatic = new CommandOptions(arguments).Has("autoplay");
        var (passed, failed) = (0, 0);
        foreach (var path in arguments.Where(argument => !argument.StartsWith("--")))
        {
            var name = Path.GetFileName(path).Split('.')[0];
            if (isAutomatic && OnlyWithoutAutomaticMoves.Contains(name))
            {
                Console.WriteLine($"{name}: left out, with automatic moves these games need other moves than the written ones");
                continue;
            }
            var proofs = Proof.Read(path);
            var madeThemselves = 0;
            var failures = Crew.Run(proofs.Count, (table, game) =>
            {
                if (isAutomatic) Interlocked.Add(ref madeThemselves, proofs[game].PlayWithAutomaticMoves(table));
                else proofs[game].Play(table);
            });
            Console.WriteLine($"{name}: {proofs.Count - failures.Count} of {proofs.Count} won{(isAutomatic ? $", {madeThemselves} moves had made themselves" : "")}");
            foreach (var failure in failures.Take(isAutomatic ? 3 : 20)) Console.WriteLine(failure);
            passed += proofs.Count - failures.Count;
            failed += failures.Count;
        }
        Console.WriteLine($"{passed} passed, {failed} failed");
        return failed == 0 ? 0 : 1;
    }
}
