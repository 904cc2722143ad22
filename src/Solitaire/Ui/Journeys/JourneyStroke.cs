using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A line with round ends.</summary>
public sealed class JourneyStroke(SKSize box, SKColor color, float width, params SKPoint[] points) : Picture
{
    /// <summary>Points up; four of them show which level is next.</summary>
    public static readonly JourneyStroke Arrow = new(new(44, 26), SKColor.Parse("#FFCB52"), 10, new(5, 21), new(22, 6), new(39, 21));

    /// <summary>On solved levels.</summary>
    public static JourneyStroke Check(SKColor color) => new(new(64, 50), color, 9, new(7, 26), new(24, 43), new(57, 7));

    public override SKSize Size => box;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Width / box.Width, size.Height / box.Height);
        using var line = CanvasDrawing.Path(path => path.AddPoly(points, close: false));
        canvas.Stroke(line, color, width, SKStrokeJoin.Round);
    }
}
