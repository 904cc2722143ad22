using System.Reflection;
using Calyra.Players;

namespace Calyra.Workbench;

/// <summary>A developers' command: found by its name, so that adding one touches no other file.</summary>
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
    public static int Main(string[] arguments)
    {
        var commands = Assembly.GetExecutingAssembly().GetTypes()
            .Where(type => type.IsClass && !type.IsAbstract && type.IsAssignableTo(typeof(ICommand)))
            .Select(type => (ICommand)Activator.CreateInstance(type)!)
            .OrderBy(command => command.Name)
            .ToList();
        var chosen = commands.FirstOrDefault(command => arguments.Length > 0 && command.Name == arguments[0]);
        if (chosen is null)
        {
            Console.Error.WriteLine("usage: workbench COMMAND [ARGUMENTS]");
            foreach (var command in commands) Console.Error.WriteLine($"  {command.Name,-8} {command.Usage}");
            return 2;
        }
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
