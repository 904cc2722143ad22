using System.Globalization;
using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>A piece of an outline: a Bézier curve, a straight line, or a point on which cards rest.</summary>
public readonly record struct EndGamePathCurve
{
    // How straight the sides of a curve must lie to be as long as the curve itself.
    private const float Straight = 1.98f, ShortSides = 8;

    private readonly Vector2 start, controlPoint1, controlPoint2, end;
    private readonly bool isLine;

    private EndGamePathCurve(Vector2 start, Vector2 controlPoint1, Vector2 controlPoint2, Vector2 end, bool isLine)
    {
        (this.start, this.controlPoint1, this.controlPoint2, this.end, this.isLine) = (start, controlPoint1, controlPoint2, end, isLine);
        Length = isLine ? Vector2.Distance(start, end) : BezierSingleLength(start, controlPoint1, controlPoint2, end);
    }

    public float Length { get; }

    public static EndGamePathCurve LineTo(Vector2 from, Vector2 to) => new(from, from, to, to, isLine: true);

    public static EndGamePathCurve Bezier(Vector2 start, Vector2 controlPoint1, Vector2 controlPoint2, Vector2 end) =>
        new(start, controlPoint1, controlPoint2, end, isLine: false);

    public EndGamePathCurve Mapped(Func<Vector2, Vector2> map) => new(map(start), map(controlPoint1), map(controlPoint2), map(end), isLine);

    /// <summary>Bézier curves are taken as they come: the outlines are cut so that cards go at an even pace.</summary>
    public Vector2 At(float t)
    {
        if (isLine) return Vector2.Lerp(start, end, Math.Clamp(t, 0, 1));
        var rest = 1 - t;
        return rest * rest * rest * start + 3 * rest * rest * t * controlPoint1 + 3 * rest * t * t * controlPoint2 + t * t * t * end;
    }

    private static float BezierSingleLength(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3)
    {
        var sides = Vector2.Distance(p0, p1) + Vector2.Distance(p1, p2) + Vector2.Distance(p2, p3);
        var (back, middle, ahead) = (Direction(p0 - p1), Direction(p2 - p1), Direction(p3 - p2));
        var straightness = Math.Abs(Vector2.Dot(back, middle)) + Math.Abs(Vector2.Dot(middle, ahead));
        if (straightness > Straight || sides < (4 - straightness) * ShortSides) return sides;

        var (first, between, last) = ((p0 + p1) / 2, (p1 + p2) / 2, (p2 + p3) / 2);
        var (left, right) = ((first + between) / 2, (between + last) / 2);
        var half = (left + right) / 2;
        return BezierSingleLength(p0, first, left, half) + BezierSingleLength(half, right, last, p3);

        static Vector2 Direction(Vector2 way) => way == Vector2.Zero ? way : Vector2.Normalize(way);
    }

    /// <summary>Reads an outline: commands M, L, H, V and C with absolute places, all parted by single spaces.</summary>
    public static List<EndGamePathCurve> CurvesFromSVG(string svg)
    {
        var curves = new List<EndGamePathCurve>();
        var tokens = svg.Split(' ');
        var next = 0;
        var current = Vector2.Zero;
        while (next < tokens.Length)
        {
            var start = current;
            switch (tokens[next++].ToUpperInvariant())
            {
                case "M":
                    current = Point();
                    if (next == tokens.Length) curves.Add(LineTo(current, current));
                    break;
                case "L": curves.Add(LineTo(start, current = Point())); break;
                case "H": curves.Add(LineTo(start, current = start with { X = Number() })); break;
                case "V": curves.Add(LineTo(start, current = start with { Y = Number() })); break;
                case "C": curves.Add(Bezier(start, Point(), Point(), current = Point())); break;
                default: throw new FormatException($"No outline: {svg}");
            }
        }
        return curves;

        float Number() => float.Parse(tokens[next++], CultureInfo.InvariantCulture);
        Vector2 Point() => new(Number(), Number());
    }
}
