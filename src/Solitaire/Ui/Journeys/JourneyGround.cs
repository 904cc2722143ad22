/*
 * Paints a colour run from top to bottom and repeats the journey's pattern over it, both cut to
 * the rounded shape. JourneyDesign makes these grounds with its own colours and radii; the pattern
 * is read from the design only when drawing.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A ground in the journey's colour with its pattern.</summary>
public sealed class JourneyGround(JourneyDesign design, SKColor top, SKColor bottom, float radiusAbove, float radiusBelow) : Picture
{
    public override SKSize Size => new(1074, 1905);

    /// <summary>
    /// Asks only for the upper radius. That is enough for the grounds JourneyDesign makes, where
    /// round lower corners come only with round upper ones.
    /// </summary>
    public override bool IsOpaque => radiusAbove == 0;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var area = SKRect.Create(size);
        using var shape = new SKRoundRect();
        var (above, below) = (new SKPoint(radiusAbove, radiusAbove), new SKPoint(radiusBelow, radiusBelow));
        shape.SetRectRadii(area, [above, above, below, below]);
        // Has to come before both fills, which cover the full rectangle and rely on the clip for
        // their corners.
        canvas.ClipRoundRect(shape, antialias: true);
        using var run = SKShader.CreateLinearGradient(new(0, 0), new(0, size.Height), [top, bottom], SKShaderTileMode.Clamp);
        canvas.FillRect(area, run);
        using var pattern = Tiled(design.Pattern);
        canvas.FillRect(area, pattern);
    }

    private static SKShader Tiled(Picture pattern)
    {
        // The tile has the pattern's own size, so a larger area shows more repeats and not a
        // stretched pattern.
        var tile = SKRect.Create(pattern.Size);
        using var recorder = new SKPictureRecorder();
        pattern.Draw(recorder.BeginRecording(tile), pattern.Size);
        using var recorded = recorder.EndRecording();
        return recorded.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SKFilterMode.Linear, SKMatrix.Identity, tile);
    }
}
