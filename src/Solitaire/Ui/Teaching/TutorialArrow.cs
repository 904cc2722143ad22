using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A bent arrow from one card to another, beside the cards where there is room.</summary>
public sealed class TutorialArrow : Picture
{
    private const float LineWidth = 10.5f, EdgeWidth = 20, Head = 27, Around = 26, FromCards = 16, Near = 8;
    private const float Shortest = 62;
    private const int Samples = 14;

    private static readonly float[] Bends = [0.16f, -0.16f, 0.3f, -0.3f];

    private static readonly SKColor Edge = SKColor.Parse("#0A2A33");

    private readonly Vector2 start, bend, end;
    private readonly SKRect box;

    private TutorialArrow(Vector2 start, Vector2 bend, Vector2 end)
    {
        (this.start, this.bend, this.end) = (start, bend, end);
        box = new SKRect(float.PositiveInfinity, float.PositiveInfinity, float.NegativeInfinity, float.NegativeInfinity);
        for (var sample = 0; sample <= Samples; sample++)
        {
            var point = At(sample / (float)Samples);
            box = new SKRect(MathF.Min(box.Left, point.X), MathF.Min(box.Top, point.Y), MathF.Max(box.Right, point.X), MathF.Max(box.Bottom, point.Y));
        }
        box.Inflate(Around, Around);
    }

    public override SKSize Size => box.Size;
    public Vector2 Middle => new(box.MidX, box.MidY);

    /// <summary>The way that hides the least of the cards. All places count from the middle of the picture, y upwards.</summary>
    public static TutorialArrow Between(SKRect moved, SKRect target, IReadOnlyList<SKRect> cards, Vector2 reach)
    {
        var ways =
            from start in EdgesOf(moved)
            from end in EdgesOf(target)
            from bend in Bends
            select Bent(start, end, bend);
        return ways.MinBy(way => way.Turns(moved, target) + way.Hides(moved, target, cards) + way.Leaves(reach))!;
    }

    /// <summary>Beside the card and just within it.</summary>
    private static IEnumerable<Vector2> EdgesOf(SKRect card) =>
        from distance in (float[])[FromCards, -FromCards]
        from x in (float[])[0, 0.3f, -0.3f]
        from point in (Vector2[])
        [
            new(card.MidX + x * card.Width, card.Top - distance), new(card.MidX + x * card.Width, card.Bottom + distance),
            new(card.Left - distance, card.MidY + x * card.Height), new(card.Right + distance, card.MidY + x * card.Height),
        ]
        select point;

    private static TutorialArrow Bent(Vector2 start, Vector2 end, float bend)
    {
        var way = end - start;
        return new TutorialArrow(start, (start + end) / 2 + new Vector2(-way.Y, way.X) * bend * 2, end);
    }

    private Vector2 At(float t) => Vector2.Lerp(Vector2.Lerp(start, bend, t), Vector2.Lerp(bend, end, t), t);

    /// <summary>An arrow is short, but not too short, leaves its card and points at the target.</summary>
    private float Turns(SKRect moved, SKRect target)
    {
        var length = Vector2.Distance(start, end);
        return length / 30 + MathF.Max(0, Shortest - length) + 20 * Away(start - MiddleOf(moved), bend - start) + 40 * Away(MiddleOf(target) - end, end - bend);

        static float Away(Vector2 due, Vector2 way) => MathF.Max(0, 0.5f - Vector2.Dot(Vector2.Normalize(due), Vector2.Normalize(way)));
    }

    private static Vector2 MiddleOf(SKRect card) => new(card.MidX, card.MidY);

    private float Hides(SKRect moved, SKRect target, IReadOnlyList<SKRect> cards)
    {
        var hidden = 0f;
        for (var sample = 0; sample <= Samples; sample++)
        {
            var point = At(sample / (float)Samples);
            foreach (var card in cards)
            {
                if (!Covers(card, point)) continue;
                hidden += Covers(moved, point) || Covers(target, point) ? 1.5f : 4;
                break;
            }
        }
        return hidden;
    }

    private static bool Covers(SKRect card, Vector2 point) =>
        point.X > card.Left - Near && point.X < card.Right + Near && point.Y > card.Top - Near && point.Y < card.Bottom + Near;

    private float Leaves(Vector2 reach)
    {
        var outside = 0f;
        for (var sample = 0; sample <= Samples; sample++)
        {
            var point = At(sample / (float)Samples);
            if (MathF.Abs(point.X) > reach.X - EdgeWidth || MathF.Abs(point.Y) > reach.Y - EdgeWidth) outside += 12;
        }
        return outside;
    }

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Width / box.Width, size.Height / box.Height);
        var (from, over, to) = (InBox(start), InBox(bend), InBox(end));
        var back = SKPoint.Normalize(over - to);
        using var arrow = CanvasDrawing.Path(path =>
        {
            path.MoveTo(from);
            path.QuadTo(over, to);
            foreach (var side in (ReadOnlySpan<float>)[0.72f, -0.72f])
            {
                var (sin, cos) = MathF.SinCos(side);
                path.MoveTo(to);
                path.LineTo(to + new SKPoint((back.X * cos - back.Y * sin) * Head, (back.X * sin + back.Y * cos) * Head));
            }
        });
        canvas.Stroke(arrow, Edge, EdgeWidth, SKStrokeJoin.Round);
        canvas.Stroke(arrow, Look.HintCard, LineWidth, SKStrokeJoin.Round);
    }

    private SKPoint InBox(Vector2 point) => new(point.X - box.Left, box.Bottom - point.Y);
}
