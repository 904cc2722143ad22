/*
 * Writes log lines through the engine's Log and puts exceptions into words for them. LogError and
 * LogException add the number of an ErrorSource to the line, and Try turns a throwing step into a
 * logged failure and false. GetExceptionData only builds a text and writes nothing.
 */
using System.Diagnostics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// Everything is written as plain information: these lines are notes for support, not alarms.
public static partial class CalyraCommon
{
    private const int LongestLogPiece = 950;

    public static void LogInfo(string logString) => Log.Information("calyraInfo: " + logString);

    public static void LogError(ErrorSource errorSource, string moreData) =>
        Log.Information($"calyraCode{(int)errorSource}: {moreData}");

    public static void LogException(ErrorSource exceptionSource, Exception exception, string moreData)
    {
        Log.Information("calyra exception= " + exception.StackTrace);
        // Only the direct inner exception is shown, not the causes below it.
        var inner = exception.InnerException is { } cause ? $", inner: {cause.Message}, result {cause.HResult}" : "";
        Log.Information(
            $"calyraCode{(int)exceptionSource}: {exception.Message}, result: {exception.HResult}{inner}, more data: {moreData}");
    }

    /// <summary>A failure is logged, and the program goes on.</summary>
    /// <returns>False after a failure.</returns>
    public static bool Try(ErrorSource source, Action step, string moreData = "")
    {
        try
        {
            step();
            return true;
        }
        catch (Exception failure)
        {
            LogException(source, failure, moreData);
            return false;
        }
    }

    /// <summary>
    /// Without the DEBUG symbol the calls drop out together with their arguments, which therefore
    /// mustn't do any needed work.
    /// </summary>
    [Conditional("DEBUG")]
    public static void LogDebug(string logString) =>
        Log.Information($"{(World.HasCurrent ? World.Current.Time : 0)} {logString}");

    /// <summary>For long texts, which a device's log would cut off.</summary>
    public static void LogInfoInParts(string logString)
    {
        // 2000 characters give pieces of 950, 950 and 100, numbered 1/3 to 3/3. An empty text
        // gives no line.
        var pieces = logString.Chunk(LongestLogPiece).ToList();
        for (var i = 0; i < pieces.Count; i++) Log.Information($"calyraInfo {i + 1}/{pieces.Count}: {new string(pieces[i])}");
    }

    /// <summary>
    /// Begins with a comma, ready to follow other text, except for null.
    /// </summary>
    public static string GetExceptionData(Exception? exception)
    {
        if (exception is null) return "exception is null";
        var inner = exception.InnerException is { } cause ? $", inner Hresult={cause.HResult}, inner message={cause.Message}" : "";
        return $", Hresult={exception.HResult}, message={exception.Message}{inner}";
    }
}
