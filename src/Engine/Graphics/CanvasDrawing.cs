/*
 * Gives SKCanvas one-call forms for filled and stroked shapes, and measures that fit lengths and
 * edges to pixels. Each drawing form makes a paint for its one call and disposes of it. The
 * measures read the canvas's matrix when called, so their results hold only until it changes: set
 * the matrix first, then measure, then draw.
 */
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>Short forms for drawing in code, and the way from units to the device's pixels.</summary>
public static class CanvasDrawing
{
    public static void Fill(this SKCanvas canvas, SKPath path, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// The shader remains the caller's to dispose of; only the paint is released here.
    /// </summary>
    public static void Fill(this SKCanvas canvas, SKPath path, SKShader shader)
    {
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(path, paint);
    }

    public static void Stroke(this SKCanvas canvas, SKPath path, SKColor color, float width, SKStrokeJoin join = SKStrokeJoin.Miter)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = width, StrokeJoin = join };
        // Open ends are rounded to match the joins; with other joins they stay cut off flat.
        if (join == SKStrokeJoin.Round) paint.StrokeCap = SKStrokeCap.Round;
        canvas.DrawPath(path, paint);
    }

    public static void FillCircle(this SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawCircle(x, y, radius, paint);
    }

    public static void StrokeCircle(this SKCanvas canvas, float x, float y, float radius, SKColor color, float width)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = width };
        canvas.DrawCircle(x, y, radius, paint);
    }

    public static void FillRect(this SKCanvas canvas, SKRect area, SKColor color, float radius = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawRoundRect(area, radius, radius, paint);
    }

    public static void FillRect(this SKCanvas canvas, SKRect area, SKShader shader, float radius = 0)
    {
        // Dithering hides the bands that a soft gradient shows in eight-bit colours.
        using var paint = new SKPaint { IsAntialias = true, Shader = shader, IsDither = true };
        canvas.DrawRoundRect(area, radius, radius, paint);
    }

    /// <summary>
    /// The line is centred on the edge, so half its width lies outside the area.
    /// </summary>
    public static void StrokeRect(this SKCanvas canvas, SKRect area, SKColor color, float width, float radius = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = width };
        canvas.DrawRoundRect(area, radius, radius, paint);
    }

    /// <summary>A blurred rounded rectangle; <paramref name="blur"/> is a Gaussian sigma.</summary>
    public static void DrawShadow(this SKCanvas canvas, SKRect area, float radius, SKColor color, float blur)
    {
        // The blur spreads both ways across the edge, and nothing is cut out in the middle: draw
        // the shadow before the shape that casts it.
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = soft };
        canvas.DrawRoundRect(area, radius, radius, paint);
    }

    /// <summary>A path grown from its steps.</summary>
    public static SKPath Path(Action<SKPathBuilder> steps)
    {
        using var builder = new SKPathBuilder();
        steps(builder);
        // The path outlives the builder and belongs to the caller, who disposes of it.
        return builder.Detach();
    }

    public static byte[] ToPng(this SKImage image)
    {
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public static float PixelsPerUnit(this SKCanvas canvas)
    {
        var m = canvas.TotalMatrix;
        // The root of the factor by which areas grow. Turning or mirroring doesn't change it, and
        // uneven scales give their geometric mean: 2 and 8 make 4.
        return MathF.Sqrt(MathF.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY));
    }

    /// <summary>The nearest edge between two pixel rows, so that a flat side stays sharp.</summary>
    public static float SnapY(this SKCanvas canvas, float y)
    {
        var m = canvas.TotalMatrix;
        // Rounds in pixels and goes back to units: with scale 2 and offset 0.5, y 3.1 lies at 6.7,
        // rounds to 7 and becomes 3.25. Skew is left out, so this holds for canvases that aren't
        // turned.
        return (MathF.Round(y * m.ScaleY + m.TransY) - m.TransY) / m.ScaleY;
    }

    /// <summary>
    /// The same for columns, with the horizontal scale and offset.
    /// </summary>
    public static float SnapX(this SKCanvas canvas, float x)
    {
        var m = canvas.TotalMatrix;
        return (MathF.Round(x * m.ScaleX + m.TransX) - m.TransX) / m.ScaleX;
    }

    /// <summary>A length as a whole number of pixels, at least one.</summary>
    public static float WholePixels(this SKCanvas canvas, float length)
    {
        var scale = canvas.PixelsPerUnit();
        // At scale 1.5 a length of 1.5 is 2.25 pixels, rounds to 2 and becomes 1.33; a length of
        // 0.2 is raised to one pixel, 0.67.
        return MathF.Max(1, MathF.Round(length * scale)) / scale;
    }

    /// <summary>A line's width that never falls below one pixel.</summary>
    public static float Visible(this SKCanvas canvas, float width) => MathF.Max(width, 1 / canvas.PixelsPerUnit());
}
