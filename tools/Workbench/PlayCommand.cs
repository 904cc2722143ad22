/*
 * Has Player play whole games of each type through Crew.Run and counts wins and failures. A game
 * that throws is a failure, and its message is the command that repeats it. A lost game still
 * counts as passed, so the exit code tells of failures alone.
 */
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Random and greedy players play whole games and check after each step what must always hold.</summary>
public sealed class PlayCommand : ICommand
{
    public string Name => "play";
    public string Usage => "--games N --seed S [--type T]   N games of each type; a failure names the seed that repeats it";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        var games = options.Get("games", 100);
        var seed = options.Get("seed", 1);
        var types = options.Has("type") ? [options.Get("type", SolitaireType.KLONDIKE_1_CARD)] : Enum.GetValues<SolitaireType>();

        var failed = 0;
        foreach (var type in types)
        {
            var won = 0;
            var failures = Crew.Run(games, (table, game) =>
            {
                try
                {
                    if (Player.Play(table, type, seed + game)) Interlocked.Increment(ref won);
                }
                catch (Exception failure)
                {
                    // The seed named is that of the game itself: from seed 1, game 41 is repeated
                    // with --seed 42 --games 1. A broken truth gives only its message, any other
                    // exception its stack trace too.
                    throw new BrokenTruthException(
                        $"play --games 1 --seed {seed + game} --type {type}: {(failure is BrokenTruthException ? failure.Message : failure)}");
                }
            });
            Console.WriteLine($"{type}: {won} of {games} won");
            foreach (var failure in failures.Take(5)) Console.WriteLine(failure);
            failed += failures.Count;
        }
        Console.WriteLine($"{types.Length * games - failed} passed, {failed} failed");
        return failed == 0 ? 0 : 1;
    }
}
