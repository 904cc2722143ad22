using System.Diagnostics;

namespace Calyra.Engine;

/// <summary>Keeps a rate over many frames, also where single ones are late or a screen sets the beat.</summary>
internal sealed class FramePacer
{
    private const double Tolerance = 0.2;

    private long due = Stopwatch.GetTimestamp();

    /// <summary>Counts from now on: the last rest was longer or shorter than asked for.</summary>
    public void Restart() => due = Stopwatch.GetTimestamp();

    /// <summary>How long to rest before the next frame.</summary>
    public TimeSpan RestUntilNext(double framesPerSecond)
    {
        var period = (long)(Stopwatch.Frequency / Math.Max(framesPerSecond, 1));
        var now = Stopwatch.GetTimestamp();
        due += period;
        if (due < now - period) due = now;
        // The screen's own beat already made the program wait: a second wait would miss the next beat.
        return due - now < period * Tolerance ? TimeSpan.Zero : TimeSpan.FromSeconds((due - now) / (double)Stopwatch.Frequency);
    }
}
