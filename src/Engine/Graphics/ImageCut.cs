/*
 * Clips a canvas to a pie slice of an area, with a path kept until the area or amount changes.
 */
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>Leaves only a slice of an image to see, which begins at the top and grows clockwise.</summary>
internal sealed class ImageCut : IDisposable
{
    private SKPath? slice;
    private (float, SKRect) sliceFor;

    public void Apply(SKCanvas canvas, SKRect area, float amount)
    {
        if (slice is null || sliceFor != (amount, area))
        {
            slice?.Dispose();
            (slice, sliceFor) = (Slice(area, amount), (amount, area));
        }
        canvas.ClipPath(slice, antialias: true);
    }

    private static SKPath Slice(SKRect area, float amount)
    {
        // Longer than the way to any corner, so the arc never trims the area: 30 by 40 gives 70,
        // its corners are 25 away.
        var radius = area.Width + area.Height;
        using var builder = new SKPathBuilder();
        builder.MoveTo(area.MidX, area.MidY);
        // With y down, -90 points up and a positive sweep runs clockwise: 0.25 leaves the top
        // right quarter.
        builder.ArcTo(new SKRect(area.MidX - radius, area.MidY - radius, area.MidX + radius, area.MidY + radius),
            -90, 360 * amount, forceMoveTo: false);
        builder.Close();
        return builder.Detach();
    }

    public void Dispose() => slice?.Dispose();
}
