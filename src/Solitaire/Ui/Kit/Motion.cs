using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The progress of a movement over time, as a cubic Bézier curve from (0, 0) to (1, 1).</summary>
public readonly record struct Curve(float X1, float Y1, float X2, float Y2)
{
    public static readonly Curve Steady = new(0.4f, 0, 0.2f, 1);
    public static readonly Curve Arrive = new(0.16f, 1, 0.3f, 1);
    public static readonly Curve Spring = new(0.34f, 1.56f, 0.64f, 1);
    public static readonly Curve Soft = new(0, 0, 0.58f, 1);

    public float At(float time)
    {
        if (time <= 0) return 0;
        if (time >= 1) return 1;
        var (low, high) = (0f, 1f);
        for (var step = 0; step < 16; step++)
        {
            var middle = (low + high) / 2;
            if (Between(X1, X2, middle) < time) low = middle;
            else high = middle;
        }
        return Between(Y1, Y2, low);
    }

    private static float Between(float first, float second, float t)
    {
        var rest = 1 - t;
        return 3 * rest * rest * t * first + 3 * rest * t * t * second + t * t * t;
    }
}

public static class Motion
{
    /// <summary>
    /// Calls a change with the progress of each frame, at once with that of the start. Whoever isn't on screen, or
    /// leaves it before the end, gets the end immediately.
    /// </summary>
    public static Routine? Animate(this Component owner, float seconds, Curve curve, Action<float> change, float delay = 0)
    {
        if (!owner.IsRunning)
        {
            change(1);
            return null;
        }
        if (delay > 0) change(0);
        return owner.Run(Finish(owner, CalyraCommon.Animate(seconds, t => change(curve.At(t)), delayBeforeStart: delay), () => change(1)));
    }

    /// <summary>A window that is kept comes back as it was left.</summary>
    private static IEnumerator<Wait?> Finish(Component owner, IEnumerator<Wait?> steps, Action end)
    {
        try
        {
            while (steps.MoveNext()) yield return steps.Current;
        }
        finally
        {
            if (owner is { IsRunning: false, IsDestroyed: false }) end();
        }
    }
}

/// <summary>Lets its node grow into its place whenever it is switched on.</summary>
public sealed class GrowsIn : Component
{
    protected override void OnEnabled() => this.Animate(0.2f, Curve.Spring, t => Node.Scale = new Vector2(float.Lerp(0.85f, 1, t)));
}
