using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The round shape in the middle of aces and court cards, and what is laid around it.</summary>
internal static class CardDiscs
{
    public const float Radius = 92;

    private static readonly SKPath[] Outlines =
    [
        CanvasDrawing.Path(path => path.AddCircle(0, 0, Radius)),
        Around(8, 90.5f / MathF.Cos(MathF.PI / 8), null),
        CanvasDrawing.Path(path => path.AddRoundRect(SKRect.Create(-87.5f, -87.5f, 175, 175), 48, 48)),
        Around(8, 86, 36),
    ];

    /// <summary>The outline, shrunk as if the whole disc had the given radius.</summary>
    public static SKPath Outline(CardDisc disc, float radius = Radius)
    {
        var outline = new SKPath();
        Outlines[(int)disc].Transform(SKMatrix.CreateScale(radius / Radius, radius / Radius), outline);
        return outline;
    }

    /// <summary>A ring of leaves, pointed at both ends.</summary>
    public static SKPath Petals(int count, float inner, float outer, float halfWidth, float firstAngle = 0)
    {
        using var petal = CanvasDrawing.Path(path =>
        {
            var (length, bow) = (outer - inner, halfWidth / 0.75f);
            path.MoveTo(0, -inner);
            path.CubicTo(bow, -inner - length * 0.25f, bow, -inner - length * 0.62f, 0, -outer);
            path.CubicTo(-bow, -inner - length * 0.62f, -bow, -inner - length * 0.25f, 0, -inner);
            path.Close();
        });
        return Repeated(petal, count, firstAngle);
    }

    /// <summary>Wedges as wide as the gaps between them.</summary>
    public static SKPath Rays(int count, float radius)
    {
        var half = MathF.PI / count / 2;
        using var ray = CanvasDrawing.Path(path =>
            path.AddPoly([new(0, 0), new(-radius * MathF.Tan(half), -radius), new(radius * MathF.Tan(half), -radius)], close: true));
        return Repeated(ray, count, 0);
    }

    public static SKPath Repeated(SKPath part, int count, float firstAngle) => CanvasDrawing.Path(path =>
    {
        for (var i = 0; i < count; i++) path.AddPath(part, SKMatrix.CreateRotationDegrees(firstAngle + 360f * i / count));
    });

    /// <summary>Corners on a circle, a flat side or an outward arc at the top.</summary>
    private static SKPath Around(int corners, float radius, float? arc) => CanvasDrawing.Path(path =>
    {
        for (var i = 0; i <= corners; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i - 0.5f) / corners);
            var corner = new SKPoint(radius * sin, -radius * cos);
            if (i == 0) path.MoveTo(corner);
            else if (arc is { } bow) path.ArcTo(new SKPoint(bow, bow), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, corner);
            else path.LineTo(corner);
        }
        path.Close();
    });
}
