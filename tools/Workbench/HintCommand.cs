/*
 * Measures the hints in two ways. If the first argument is no option, the arguments are files of
 * won games, and Compare counts how many of their moves the hints knew; otherwise Follow lets
 * HintFollower play new deals and times its hints. The lambdas given to Crew.Run share their
 * totals, so they add to them with Interlocked or under a lock. One failure is enough for exit
 * code 1, while the number of wins has no say in it.
 */
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>How far hints lead: games played by nothing else, or won games compared with them.</summary>
public sealed class HintCommand : ICommand
{
    private const double MostOfHints = 0.999;

    public string Name => "hint";
    public string Usage => "--games N --seed S [--type T] | FILE...   plays N deals of each type by the first hint, or compares won games with the hints";

    public int Run(string[] arguments) =>
        arguments.Length > 0 && !arguments[0].StartsWith("--") ? Compare(arguments) : Follow(new CommandOptions(arguments));

    private static int Follow(CommandOptions options)
    {
        var games = options.Get("games", 100);
        var seed = options.Get("seed", 1);
        var types = options.Has("type") ? [options.Get("type", SolitaireType.KLONDIKE_1_CARD)] : Enum.GetValues<SolitaireType>();
        var failed = 0;
        foreach (var type in types)
        {
            var (won, circles) = (0, 0);
            var times = new List<double>();
            var failures = Crew.Run(games, (table, game) =>
            {
                var milliseconds = new List<double>();
                // Seed and game number make the deal, so a game can be repeated: with seed 5, game
                // 2 uses 7.
                var end = HintFollower.Play(table, type, seed + game, milliseconds);
                if (end == FollowedGame.WON) Interlocked.Increment(ref won);
                if (end == FollowedGame.CIRCLE) Interlocked.Increment(ref circles);
                // A List can't take writes from several threads, so each game gathers its own
                // times and takes the lock once, at its end.
                lock (times) times.AddRange(milliseconds);
            });
            foreach (var failure in failures.Take(5)) Console.WriteLine(failure);
            failed += failures.Count;
            times.Sort();
            // The index is cut to a whole number: of 5000 sorted times it is 4994, which leaves
            // the five longest out. Without any times the figure is 0.
            var most = times.Count == 0 ? 0 : times[(int)(MostOfHints * (times.Count - 1))];
            Console.WriteLine(FormattableString.Invariant(
                $"{type}: {won} of {games} won, {circles} in circles, {MostOfHints * 100:0.0} % of the hints within {most:0.000} ms"));
        }
        return failed == 0 ? 0 : 1;
    }

    private static int Compare(string[] paths)
    {
        var failed = 0;
        foreach (var path in paths)
        {
            var proofs = Proof.Read(path);
            var (moves, first, shown) = (0, 0, 0);
            var failures = Crew.Run(proofs.Count, (table, game) =>
            {
                var found = proofs[game].CompareWithHints(table);
                Interlocked.Add(ref moves, proofs[game].Moves.Length);
                Interlocked.Add(ref first, found.First);
                Interlocked.Add(ref shown, found.Shown);
            });
            foreach (var failure in failures.Take(5)) Console.WriteLine(failure);
            failed += failures.Count;
            // The name ends at its first point, so TYPE.txt and TYPE.txt.gz are both shown as
            // TYPE.
            Console.WriteLine($"{Path.GetFileName(path).Split('.')[0]}: of {moves} moves {first} were the first hint, {shown} were shown");
        }
        return failed == 0 ? 0 : 1;
    }
}
