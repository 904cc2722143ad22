/*
 * Draws the way that ArrowWay chose as a line with an arrowhead and a dark edge. Between finds the
 * way and returns one shared picture for equal ways. The picture is only as large as the curve and
 * a margin, so whoever shows it needs Middle to put it at the right place.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A bent arrow from one card to another, beside the cards where there is room.</summary>
public sealed class TutorialArrow : Picture
{
    private const float LineWidth = 10.5f, EdgeWidth = 20, Head = 27, Around = 26;

    /// <summary>
    /// Ways are equal when their three points are.
    /// </summary>
    private static readonly ConcurrentDictionary<ArrowWay, TutorialArrow> Known = new();
    private static readonly SKColor Edge = SKColor.Parse("#0A2A33");

    private readonly ArrowWay way;
    private readonly SKRect box;

    private TutorialArrow(ArrowWay way)
    {
        this.way = way;
        box = way.Box;
        // The box holds only the curve's points; 26 on each side is for what is drawn beside them.
        box.Inflate(Around, Around);
    }

    public override SKSize Size => box.Size;
    public Vector2 Middle => new(box.MidX, box.MidY);

    /// <param name="reach">From the middle of the picture to its rim.</param>
    public static TutorialArrow Between(SKRect moved, SKRect target, IReadOnlyList<SKRect> cards, Vector2 reach) =>
        Known.GetOrAdd(ArrowWay.Between(moved, target, cards, reach), static way => new TutorialArrow(way));

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Width / box.Width, size.Height / box.Height);
        var (from, over, to) = (InBox(way.Start), InBox(way.Bend), InBox(way.End));
        // Points from the tip to the bend, which is the direction of the curve at its end, so the
        // head lines up with it.
        var back = SKPoint.Normalize(over - to);
        using var arrow = CanvasDrawing.Path(path =>
        {
            path.MoveTo(from);
            path.QuadTo(over, to);
            foreach (var side in (ReadOnlySpan<float>)[0.72f, -0.72f])
            {
                // Each half of the head is 27 long and turned by 0.72 radians, about 41 degrees,
                // to its side.
                var (sin, cos) = MathF.SinCos(side);
                path.MoveTo(to);
                path.LineTo(to + new SKPoint((back.X * cos - back.Y * sin) * Head, (back.X * sin + back.Y * cos) * Head));
            }
        });
        // The edge goes first: the line of 10.5 over its 20 leaves 4.75 visible on each side.
        canvas.Stroke(arrow, Edge, EdgeWidth, SKStrokeJoin.Round);
        canvas.Stroke(arrow, Look.HintCard, LineWidth, SKStrokeJoin.Round);
    }

    /// <summary>
    /// The way counts y upwards and the canvas downwards, so the box's greatest y, Bottom, becomes
    /// 0.
    /// </summary>
    private SKPoint InBox(Vector2 point) => new(point.X - box.Left, box.Bottom - point.Y);
}
