/*
 * Plays many seeded games through Crew, each on a stage that is made by the factory passed to it,
 * and sums up what happened. A broken truth is rethrown with the command that repeats it, and the
 * failures are printed after the run.
 */
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Random clickers play whole games in windows that nobody sees and compare the board with the game.</summary>
public sealed class ClickCommand : ICommand
{
    public string Name => "click";
    public string Usage => "--games N --seed S [--draw]   games of all types; a failure names the seed that repeats it; drawn as in a window, the screen is compared, too";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        var games = options.Get("games", 100);
        var seed = options.Get("seed", 1);
        // The games add to these from several threads, hence the Interlocked calls below.
        var (moves, undos, won) = (0, 0, 0);
        var draws = options.Has("draw");
        var failures = Crew.Run(games, () => new Stage(), (stage, game) =>
        {
            try
            {
                // Keeps the screen that the stage already has.
                if (draws) stage.Screen ??= new KeptScreen(stage.Host);
                // Each game has its own seed: with --seed 5, game 3 plays seed 8.
                Clicker.Play(stage, seed + game, rests: draws ? 10 : 60);
                // Reached only when Play returns, so a failed game adds nothing to the sums.
                Interlocked.Add(ref moves, stage.Game.InGameStats.Moves);
                Interlocked.Add(ref undos, stage.Game.InGameStats.Undos);
                if (stage.Game.GameState == SolitaireGameState.GAME_FINISHED) Interlocked.Increment(ref won);
            }
            catch (BrokenTruthException failure)
            {
                throw new BrokenTruthException($"click --games 1 --seed {seed + game}: {stage.Game.SolitaireType}, {failure.Message}");
            }
        });
        // Prints at most 20 failures; the last line and the exit code count them all.
        foreach (var failure in failures.Take(20)) Console.WriteLine(failure);
        Console.WriteLine($"{moves} moves, {undos} taken back, {won} games won");
        Console.WriteLine($"{games - failures.Count} passed, {failures.Count} failed");
        return failures.Count == 0 ? 0 : 1;
    }
}
