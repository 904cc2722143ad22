using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Calyra.Benchmarks;

/// <summary>What the main thread spent so far.</summary>
internal readonly record struct Spent(double Time, long Bytes)
{
    public static Spent operator -(Spent now, Spent then) => new(now.Time - then.Time, now.Bytes - then.Bytes);
}

/// <summary>Finds the frame that kept the main thread busy longest.</summary>
internal sealed class FrameMeter
{
    private const int ThreadCpuClock = 3;
    private Spent before;

    public Spent Last { get; private set; }
    public Spent Longest { get; private set; }

    /// <summary>The thread's own time, so that other programs don't matter; on other systems that on the clock.</summary>
    public Spent Now => new(
        OperatingSystem.IsLinux() && clock_gettime(ThreadCpuClock, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency,
        GC.GetAllocatedBytesForCurrentThread());

    public void Begin() => (before, Longest) = (Now, default);

    public void CountFrame()
    {
        var now = Now;
        Last = now - before;
        if (Last.Time > Longest.Time) Longest = Last;
        before = now;
    }

    private readonly record struct Timespec(long Seconds, long Nanoseconds);

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out Timespec time);
}
