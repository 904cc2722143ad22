/*
 * Holds a colour for each corner and turns them into a shader for a given rectangle. ShaderFor
 * takes a linear gradient where two opposite sides are each of one colour, and a stretched bitmap
 * of four pixels otherwise. The shader is made anew on each call and belongs to the caller.
 */
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>Colours that run into one another between the corners of a rectangle.</summary>
public sealed record CornerColors(SKColorF TopLeft, SKColorF TopRight, SKColorF BottomLeft, SKColorF BottomRight)
{
    public static CornerColors Down(SKColorF top, SKColorF bottom) => new(top, top, bottom, bottom);

    public CornerColors WithAlpha(float alpha) =>
        new(TopLeft.WithAlpha(alpha), TopRight.WithAlpha(alpha), BottomLeft.WithAlpha(alpha), BottomRight.WithAlpha(alpha));

    internal SKShader ShaderFor(SKRect area)
    {
        // Also catches four equal colours.
        if (TopLeft == TopRight && BottomLeft == BottomRight) return Line(area, new SKPoint(area.Left, area.Bottom), BottomLeft);
        if (TopLeft == BottomLeft && TopRight == BottomRight) return Line(area, new SKPoint(area.Right, area.Top), TopRight);
        return Stretched(area);
    }

    private SKShader Line(SKRect area, SKPoint end, SKColorF last) => SKShader.CreateLinearGradient(
        new SKPoint(area.Left, area.Top), end, [(SKColor)TopLeft, (SKColor)last], SKShaderTileMode.Clamp);

    /// <summary>Four pixels, stretched until their middles lie on the corners.</summary>
    private SKShader Stretched(SKRect area)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(2, 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.SetPixel(0, 0, (SKColor)TopLeft);
        bitmap.SetPixel(1, 0, (SKColor)TopRight);
        bitmap.SetPixel(0, 1, (SKColor)BottomLeft);
        bitmap.SetPixel(1, 1, (SKColor)BottomRight);
        using var image = SKImage.FromBitmap(bitmap);
        // Pixel middles lie at 0.5 and 1.5. With left 10 and width 100 they land on 50 - 40 = 10
        // and 150 - 40 = 110, the two edges.
        var stretch = new SKMatrix(area.Width, 0, area.Left - area.Width / 2, 0, area.Height, area.Top - area.Height / 2, 0, 0, 1);
        // Linear filtering makes the blend between the middles; clamping continues the edge
        // colours beyond the rectangle.
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), stretch);
    }
}
