using System.Diagnostics;

namespace Calyra.Engine;

/// <summary>The one source of time: what the calendar says and a steady stopwatch.</summary>
public abstract class Clock
{
    public abstract DateTime UtcNow { get; }
    public DateTime Now => ToLocal(UtcNow);

    /// <summary>What clocks on the wall show at that instant: in winter another distance from UTC than in summer.</summary>
    public abstract DateTime ToLocal(DateTime utc);

    /// <summary>Seconds on a stopwatch that never jumps.</summary>
    public abstract double Elapsed { get; }
}

public sealed class SystemClock : Clock
{
    private readonly Stopwatch stopwatch = Stopwatch.StartNew();

    public override DateTime UtcNow => DateTime.UtcNow;
    public override DateTime ToLocal(DateTime utc) => DateTime.SpecifyKind(utc, DateTimeKind.Utc).ToLocalTime();
    public override double Elapsed => stopwatch.Elapsed.TotalSeconds;
}

/// <summary>A clock that stands still until it is told to go on.</summary>
public sealed class ManualClock : Clock
{
    private DateTime start = new(2026, 6, 19, 12, 0, 0, DateTimeKind.Utc);
    private double elapsed;

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;
    public override DateTime UtcNow => start.AddSeconds(elapsed);
    public override DateTime ToLocal(DateTime utc) => DateTime.SpecifyKind(utc + Zone.GetUtcOffset(DateTime.SpecifyKind(utc, DateTimeKind.Utc)), DateTimeKind.Local);
    public override double Elapsed => elapsed;

    public void Advance(double seconds) => elapsed += seconds;

    /// <summary>Changes the calendar, not the stopwatch.</summary>
    public void Set(DateTime utc) => start = utc.AddSeconds(-elapsed);
}
