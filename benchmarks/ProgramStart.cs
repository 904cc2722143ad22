using System.Diagnostics;
using Calyra.Engine;

namespace Calyra.Benchmarks;

/// <summary>What the player's own copy of the program needs to start, and while nobody touches it.</summary>
internal static class ProgramStart
{
    private const int Starts = 7;

    /// <summary>Built by the script that starts the benchmarks.</summary>
    private const string Program = "bin/play/program/CalyraSolitaire.dll";

    private const string Bare = "--bare-window", FirstFrame = "First frame ";

    public static bool IsBareWindow(string[] arguments) => arguments is [Bare];

    /// <summary>The least that a program of this kind can do: a window and one empty picture.</summary>
    public static int OpenBareWindow() => WindowHost.Run(new WindowSettings("Bare window"), new Store(), _ => { });

    public static void Run()
    {
        Console.WriteLine($"{"First frame of a bare window",-32} {TimeUntil(FirstFrame, Environment.ProcessPath!, [typeof(ProgramStart).Assembly.Location, Bare]),7:0} ms after the start");
        Console.WriteLine($"{"First frame of the game",-32} {TimeUntil(FirstFrame, "dotnet", [Program]),7:0} ms after the start");
        Console.WriteLine($"{"The whole board in sight",-32} {TimeUntil("The table is in sight", "dotnet", [Program]),7:0} ms after the start");
        var (spent, load) = LeaveAlone();
        Console.WriteLine($"{"Processor time until it rests",-32} {spent,7:0.0} s");
        Console.WriteLine($"{"The game left alone",-32} {load,7:0.0} % of one core");
    }

    /// <summary>The fastest of several starts: the others were disturbed.</summary>
    private static double TimeUntil(string line, string file, string[] arguments)
    {
        var best = double.MaxValue;
        for (var start = 0; start < Starts; start++)
        {
            var begin = Stopwatch.GetTimestamp();
            using var process = Start(file, arguments);
            while (process.StandardError.ReadLine() is { } read)
            {
                if (!read.StartsWith(line, StringComparison.Ordinal)) continue;
                best = Math.Min(best, Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
                break;
            }
            process.Kill();
            process.WaitForExit();
        }
        return best;
    }

    /// <returns>Seconds of all processors from the start to the end of the rehearsal, and the part of one that is busy later.</returns>
    private static (double Spent, double Load) LeaveAlone()
    {
        const double seconds = 10, secondsOfRehearsal = 20;
        using var process = Start("dotnet", [Program]);
        process.ErrorDataReceived += (_, _) => { };
        process.BeginErrorReadLine();
        Thread.Sleep(TimeSpan.FromSeconds(secondsOfRehearsal));
        process.Refresh();
        var spent = process.TotalProcessorTime;
        Thread.Sleep(TimeSpan.FromSeconds(seconds));
        process.Refresh();
        var load = (process.TotalProcessorTime - spent).TotalSeconds / seconds * 100;
        process.Kill();
        process.WaitForExit();
        return (spent.TotalSeconds, load);
    }

    private static Process Start(string file, string[] arguments) =>
        Process.Start(new ProcessStartInfo(file, arguments) { RedirectStandardError = true })!;
}
