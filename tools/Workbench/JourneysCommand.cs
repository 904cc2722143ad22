/*
 * Reads the winning lines into a dictionary by set and level, then lets a Traveller play each
 * journey by them, once per window shape. Each shape has its own stage, on which its journeys
 * follow one another, while the lines are shared and only read.
 */
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Plays all journeys one after another with the mouse, in windows of both shapes that nobody sees.</summary>
public sealed class JourneysCommand : ICommand
{
    private const int SecondsBetween = 3600;

    private static readonly (int Width, int Height)[] Shapes = [(1074, 1905), (1280, 900)];

    public string Name => "journeys";
    public string Usage => "FILE   the winning lines of all levels, packed or plain";

    public int Run(string[] arguments)
    {
        // Splits into three parts at most, so that the spaces within the moves stay. A set and
        // level that come twice make ToDictionary throw.
        var lines = Proof.ReadLines(arguments[0]).Select(line => line.Split(' ', 3)).ToDictionary(words => (words[0], int.Parse(words[1])), words => words[2]);
        var failures = Crew.Run(Shapes.Length, () => new object(), (_, shape) =>
        {
            using var stage = new Stage(Shapes[shape].Width, Shapes[shape].Height);
            var traveller = new Traveller(stage, (set, level) => lines[($"JourneySet{set}", level)]);
            foreach (var journey in JourneySetup.All)
            {
                traveller.Travel(journey);
                Console.WriteLine($"{Shapes[shape]}: journey {journey.JourneyId} is complete");
                // Moves the stage's clock an hour on without waiting for it.
                stage.Host.Clock.Set(stage.Host.Clock.UtcNow.AddSeconds(SecondsBetween));
            }
        });
        failures.ForEach(Console.WriteLine);
        return failures.Count == 0 ? 0 : 1;
    }
}
