using System.Reflection;

namespace Calyra.Workbench;

/// <summary>A developers' command: found by its name, so that adding one touches no other file.</summary>
public interface ICommand
{
    string Name { get; }
    string Usage { get; }
    int Run(string[] arguments);
}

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
        if (chosen is not null) return chosen.Run(arguments[1..]);

        Console.Error.WriteLine("usage: workbench COMMAND [ARGUMENTS]");
        foreach (var command in commands) Console.Error.WriteLine($"  {command.Name,-8} {command.Usage}");
        return 2;
    }
}
