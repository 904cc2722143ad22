/*
 * Paints the ground behind a picture's cards: a leaf-shaped clip, a light that darkens from Middle
 * to Rim, a faint white fan and an outline. The pictures can share one instance because a drawing
 * depends only on the size passed in.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The piece of table on which a picture's cards lie.</summary>
public sealed class TutorialGround : Picture
{
    public const float Corner = 28, TightCorner = 12;

    public static readonly TutorialGround Shared = new();

    private static readonly Tone Middle = new("#25807C", "#161D2D"), Rim = new("#10525B", "#090C14"), Line = new("#00000000", "#313A52");

    public override SKSize Size => new(400, 400);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var area = SKRect.Create(size);
        using var shape = Look.Leaf(area, Corner, TightCorner);
        canvas.ClipPath(shape, antialias: true);
        using var light = SKShader.CreateRadialGradient(new(area.MidX, area.Height * 0.42f), area.Width * 0.72f, [Middle, Rim], SKShaderTileMode.Clamp);
        canvas.FillRect(area, light);
        WindowHead.DrawFan(canvas, area.MidX, area.Height * 1.02f, area.Height * 0.78f, SKColors.White.Faded(0.055f));
        // The first tone of Line is fully transparent, so the outline shows only with the second.
        canvas.Stroke(shape, Line, 4);
    }
}
