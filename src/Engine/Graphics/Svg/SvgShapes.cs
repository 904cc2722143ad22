/*
 * Builds the path for a shape element from its attributes, in the element's own coordinates, as
 * its transform is applied elsewhere. Each call makes a new path that belongs to the caller.
 */
using SkiaSharp;

namespace Calyra.Engine;

internal static class SvgShapes
{
    /// <summary>The outline an element stands for; null when it is no shape.</summary>
    public static SKPath? Path(string element, SvgAttributes a) => element switch
    {
        "path" => Data(a),
        "rect" => Rectangle(a),
        "circle" => Oval(a, a.Number("r"), a.Number("r")),
        "ellipse" => Oval(a, a.Number("rx"), a.Number("ry")),
        _ => null,
    };

    private static SKPath Data(SvgAttributes a)
    {
        var path = SKPath.ParseSvgPathData(a["d"] ?? "") ?? throw new FormatException($"Bad path data: {a["d"]}");
        // The shape's own fill-rule wins, and clip-rule counts only when that is missing; neither
        // is taken over from a group.
        if ((a["fill-rule"] ?? a["clip-rule"]) == "evenodd") path.FillType = SKPathFillType.EvenOdd;
        return path;
    }

    private static SKPath Rectangle(SvgAttributes a)
    {
        using var path = new SKPathBuilder();
        // A radius given for one direction serves for both: rx = 4 alone gives corners of 4 by 4,
        // and neither gives square ones.
        var corner = a.Number("rx", a.Number("ry"));
        path.AddRoundRect(SKRect.Create(a.Number("x"), a.Number("y"), a.Number("width"), a.Number("height")), corner, a.Number("ry", corner));
        return path.Detach();
    }

    private static SKPath Oval(SvgAttributes a, float rx, float ry)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(a.Number("cx") - rx, a.Number("cy") - ry, a.Number("cx") + rx, a.Number("cy") + ry));
        return path.Detach();
    }
}
