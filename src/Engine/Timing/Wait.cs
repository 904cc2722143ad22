namespace Calyra.Engine;

/// <summary>What a timed step waits for: yielded by a routine; null is the next frame.</summary>
public abstract class Wait
{
    /// <summary>After layout and drawing of this frame.</summary>
    public static readonly Wait EndOfFrame = new FrameEndWait();

    public static Wait Seconds(float seconds) => new TimeWait(seconds);

    /// <summary>Goes on also while the frame time is frozen.</summary>
    public static Wait RealSeconds(float seconds) => new RealTimeWait(seconds);

    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    protected internal virtual void Begin(World world) { }

    protected internal abstract bool IsOver(World world);

    internal sealed class FrameEndWait : Wait
    {
        protected internal override bool IsOver(World world) => world.IsFrameEnding;
    }

    private sealed class TimeWait(float seconds) : Wait
    {
        private double due;

        protected internal override void Begin(World world) => due = world.PreciseTime + seconds;
        protected internal override bool IsOver(World world) => world.PreciseTime >= due - 1e-6;
    }

    private sealed class RealTimeWait(float seconds) : Wait
    {
        private double due;

        protected internal override void Begin(World world) => due = world.Clock.Elapsed + seconds;
        protected internal override bool IsOver(World world) => world.Clock.Elapsed >= due - 1e-6;
    }

    private sealed class ConditionWait(Func<bool> condition) : Wait
    {
        protected internal override bool IsOver(World world) => condition();
    }
}
