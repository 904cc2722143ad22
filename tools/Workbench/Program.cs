/*
 * Finds the command that the first argument names, runs it with the remaining arguments and
 * returns its result as the exit code. Here 2 means misuse and comes with the usage, and 1 a
 * broken truth. Both the search and the usage go through Commands, so a new command can't be
 * reached until it is listed there.
 */
using Calyra.Players;

namespace Calyra.Workbench;

/// <summary>A developers' command, one of <see cref="Program.Commands"/>.</summary>
public interface ICommand
{
    string Name { get; }
    string Usage { get; }
    int Run(string[] arguments);
}

/// <summary>A command was told something else than it understands.</summary>
public sealed class UsageException(string message) : Exception(message);

public static class Program
{
    public static readonly IReadOnlyList<ICommand> Commands =
    [
        new ArtCommand(), new ClickCommand(), new DealCommand(), new FitCommand(), new FitTextsCommand(), new HintCommand(), new IconCommand(),
        new JourneysCommand(), new LeaderboardCommand(), new NearWinsCommand(), new PicturesCommand(), new PlayCommand(), new ReplayCommand(),
        new ShotCommand(), new SnapshotCommand(), new SolveCommand(), new SoundCommand(), new TourCommand(),
    ];

    public static int Main(string[] arguments)
    {
        // Without arguments nothing matches, which leads to the list of all commands.
        var chosen = Commands.FirstOrDefault(command => arguments.Length > 0 && command.Name == arguments[0]);
        if (chosen is null)
        {
            Console.Error.WriteLine("usage: workbench COMMAND [ARGUMENTS]");
            foreach (var command in Commands) Console.Error.WriteLine($"  {command.Name,-8} {command.Usage}");
            return 2;
        }
        // Only these two exceptions become a short message; any other leaves Main and ends the
        // program with its stack trace.
        try
        {
            return chosen.Run(arguments[1..]);
        }
        catch (UsageException misuse)
        {
            Console.Error.WriteLine($"{misuse.Message}\nusage: workbench {chosen.Name} {chosen.Usage}");
            return 2;
        }
        catch (BrokenTruthException failure)
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }
}
