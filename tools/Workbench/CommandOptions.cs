/*
 * Keeps the raw arguments and searches them anew at each question, so nothing is parsed until a
 * command asks for it. The other members rest on Get and Has, and bad values end in a
 * UsageException.
 */
using System.Globalization;

namespace Calyra.Workbench;

/// <summary>What a command is told: words after two hyphens, some with a value.</summary>
public sealed class CommandOptions(string[] arguments)
{
    /// <summary>
    /// Needs exactly two whole numbers: "10x20x30" is refused.
    /// </summary>
    public (int Width, int Height) Size =>
        Get("size", "1074x1905").Split('x') is [var first, var second] && int.TryParse(first, out var width) && int.TryParse(second, out var height)
            ? (width, height) : throw new UsageException("--size takes WIDTHxHEIGHT");

    /// <summary>The same, but for one word.</summary>
    public CommandOptions With(string name, object value) => new([$"--{name}", $"{value}", .. arguments]);

    /// <summary>A command can't do without it.</summary>
    public string Need(string name) => Get(name, "") is { Length: > 0 } value ? value : throw new UsageException($"--{name} is missing");

    public bool Has(string name) => arguments.Contains("--" + name);

    public T Get<T>(string name, T otherwise)
    {
        // The first occurrence wins, which is why With puts its pair in front.
        var at = Array.IndexOf(arguments, "--" + name);
        // A word that ends the line has no value and counts as not given.
        if (at < 0 || at + 1 >= arguments.Length) return otherwise;
        var text = arguments[at + 1];
        // TryParse also accepts numbers, so IsDefined refuses those without a name.
        if (typeof(T).IsEnum)
            return Enum.TryParse(typeof(T), text, out var value) && Enum.IsDefined(typeof(T), value)
                ? (T)value : throw new UsageException($"--{name} takes {string.Join(' ', Enum.GetNames(typeof(T)))}");
        try
        {
            // The invariant culture reads "0.5" alike on every machine.
            return (T)Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            throw new UsageException($"--{name} takes a number");
        }
    }
}
