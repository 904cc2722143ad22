/*
 * Computes easing curves from a single "in" formula per family: Progress splits the kind into
 * family and direction and gets the other two directions by mirroring, and Ease stretches the
 * result between two values.
 */
namespace Calyra.Engine;

/// <summary>
/// The order is used in arithmetic: after Linear come triples of In, Out and InOut, in the order of
/// the cases of In.
/// </summary>
public enum EasingKind
{
    Linear,
    QuadIn, QuadOut, QuadInOut,
    CubicIn, CubicOut, CubicInOut,
    QuartIn, QuartOut, QuartInOut,
    QuintIn, QuintOut, QuintInOut,
    SineIn, SineOut, SineInOut,
    ExpoIn, ExpoOut, ExpoInOut,
    CircIn, CircOut, CircInOut,
    BackIn, BackOut, BackInOut,
    ElasticIn, ElasticOut, ElasticInOut,
    BounceIn, BounceOut, BounceInOut,
}

/// <summary>The usual ten families of curves between two values; t runs from 0 to 1.</summary>
public static class Easing
{
    public static float Ease(EasingKind kind, float from, float to, float t) => from + (to - from) * Progress(kind, t);

    public static float Progress(EasingKind kind, float t)
    {
        t = Math.Clamp(t, 0, 1);
        if (kind == EasingKind.Linear) return t;
        // CubicOut is 5: family 1, remainder 1, so t = 0.5 gives 1 - 0.5³ = 0.875.
        var family = ((int)kind - 1) / 3;
        return (((int)kind - 1) % 3) switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < 0.5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2,
        };
    }

    /// <summary>
    /// Back and elastic leave the range 0 to 1 on their way.
    /// </summary>
    private static float In(int family, float t) => family switch
    {
        0 => t * t,
        1 => t * t * t,
        2 => t * t * t * t,
        3 => t * t * t * t * t,
        4 => 1 - MathF.Cos(t * MathF.PI / 2),
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => t * t * (2.70158f * t - 1.70158f),
        8 => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / 0.3f),
        _ => 1 - BounceOut(1 - t),
    };

    /// <summary>
    /// Operands are evaluated from left to right, so the second t is already shifted.
    /// </summary>
    private static float BounceOut(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + 0.9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + 0.984375f,
    };
}
