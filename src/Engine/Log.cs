namespace Calyra.Engine;

public enum LogLevel { Information, Warning, Error }

/// <summary>Where every line of the program goes. Tests and tools may listen instead of the console.</summary>
public static class Log
{
    [ThreadStatic] private static Action<LogLevel, string>? sink;

    /// <summary>Takes this thread's lines; null gives them back to the console.</summary>
    public static Action<LogLevel, string>? Sink { set => sink = value; }

    public static void Information(string line) => Write(LogLevel.Information, line);
    public static void Warning(string line) => Write(LogLevel.Warning, line);
    public static void Error(string line) => Write(LogLevel.Error, line);

    private static void Write(LogLevel level, string line)
    {
        if (sink is { } listener) listener(level, line);
        else Console.Error.WriteLine(level == LogLevel.Information ? line : $"{level}: {line}");
    }
}
