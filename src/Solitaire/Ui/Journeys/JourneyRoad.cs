using System.Collections.Concurrent;
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The road between two levels. It swings from side to side, three levels to a half wave, so that every sixth piece is the same.
/// Places are counted from the middle of the road's foot, upwards.
/// </summary>
public sealed class JourneyRoad : Picture
{
    /// <summary>From one level to the next.</summary>
    public const float Step = 112;

    private const float Swing = 330, LevelsInWave = 6, Room = 40, Wide = 48, Narrow = 36;
    private const int Parts = 24;

    private static readonly SKColor GoldTop = SKColor.Parse("#FFD36B"), GoldBottom = SKColor.Parse("#F9BE45"), GoldEdge = SKColor.Parse("#D9822B");
    private static readonly ConcurrentDictionary<(JourneyDesign, int, bool, int), JourneyRoad> Known = new();

    private readonly JourneyDesign design;
    private readonly int place;
    private readonly bool isBehind;
    private readonly int parts;

    private JourneyRoad(JourneyDesign design, int place, bool isBehind, int parts) =>
        (this.design, this.place, this.isBehind, this.parts) = (design, place, isBehind, parts);

    /// <param name="level">The lower one, counted from 0.</param>
    /// <param name="isBehind">The player has come this way.</param>
    /// <param name="length">How far it leads to the upper level, from 0 to 1.</param>
    public static JourneyRoad After(JourneyDesign design, int level, bool isBehind, float length = 1) =>
        Known.GetOrAdd((design, level % (int)LevelsInWave, isBehind, (int)MathF.Ceiling(Parts * length)), static key => new JourneyRoad(key.Item1, key.Item2, key.Item3, key.Item4));

    /// <param name="level">Counted from 0; there are places between two levels, too.</param>
    public static Vector2 PlaceOf(float level) => new(-Swing * MathF.Sin(MathF.Tau * (level + 1.5f) / LevelsInWave), (level + 0.5f) * Step);

    private Vector2[] Points => [.. Enumerable.Range(0, parts + 1).Select(part => PlaceOf(place + part / (float)Parts))];

    /// <summary>Between the left and the right end, and from the lower level to the upper one, with room for the road's own width.</summary>
    public static Rect AreaAfter(int level)
    {
        var sides = Enumerable.Range(0, Parts + 1).Select(part => PlaceOf(level + part / (float)Parts).X).ToList();
        return new Rect(sides.Min() - Room, PlaceOf(level).Y - Room, sides.Max() - sides.Min() + 2 * Room, Step + 2 * Room);
    }

    public override SKSize Size => new(AreaAfter(place).Width, AreaAfter(place).Height);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var area = AreaAfter(place);
        canvas.Scale(size.Width / area.Width, size.Height / area.Height);
        using var road = CanvasDrawing.Path(path =>
        {
            foreach (var (index, point) in Points.Index())
            {
                var (x, y) = (point.X - area.Left, area.Top - point.Y);
                if (index == 0) path.MoveTo(x, y);
                else path.LineTo(x, y);
            }
        });
        if (isBehind)
        {
            Shift(6, () => canvas.Stroke(road, GoldEdge, Narrow, SKStrokeJoin.Round));
            using var gold = SKShader.CreateLinearGradient(new(0, 0), new(0, area.Height), [GoldTop, GoldBottom], SKShaderTileMode.Clamp);
            using var paint = new SKPaint
            {
                IsAntialias = true, IsStroke = true, StrokeWidth = Narrow, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, Shader = gold,
            };
            canvas.DrawPath(road, paint);
        }
        else
        {
            canvas.Stroke(road, design.LockedBadgeOverlay.Mixed(JourneyDesign.Night, 0.25f), Wide, SKStrokeJoin.Round);
            canvas.Stroke(road, design.Overlay.Mixed(JourneyDesign.Night, 0.22f), Narrow, SKStrokeJoin.Round);
        }
        DrawDots(canvas, road);

        void Shift(float down, Action draw)
        {
            canvas.Translate(0, down);
            draw();
            canvas.Translate(0, -down);
        }
    }

    private void DrawDots(SKCanvas canvas, SKPath road)
    {
        const float between = 26, width = 7;
        using var dots = SKPathEffect.CreateDash([0.01f, between], 0);
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, PathEffect = dots,
            Color = SKColors.White.Faded(isBehind ? 0.75f : 0.34f),
        };
        canvas.DrawPath(road, paint);
    }
}
