using SkiaSharp;

namespace Calyra.Engine;

/// <summary>Leaves only a part of an image to see.</summary>
internal sealed class ImageCut : IDisposable
{
    private SKPath? slice;
    private (float, SKRect) sliceFor;

    public void Apply(SKCanvas canvas, SKRect area, ImageFill fill, float amount)
    {
        if (fill == ImageFill.Clockwise) canvas.ClipPath(Slice(area, amount), antialias: true);
        else canvas.ClipRect(Straight(area, fill, amount), antialias: true);
    }

    private static SKRect Straight(SKRect area, ImageFill fill, float amount) => fill switch
    {
        ImageFill.FromLeft => area with { Right = area.Left + area.Width * amount },
        ImageFill.FromRight => area with { Left = area.Right - area.Width * amount },
        ImageFill.FromTop => area with { Bottom = area.Top + area.Height * amount },
        _ => area with { Top = area.Bottom - area.Height * amount },
    };

    /// <summary>A slice that begins at the top.</summary>
    private SKPath Slice(SKRect area, float amount)
    {
        if (slice is not null && sliceFor == (amount, area)) return slice;
        slice?.Dispose();
        sliceFor = (amount, area);
        var radius = area.Width + area.Height;
        using var builder = new SKPathBuilder();
        builder.MoveTo(area.MidX, area.MidY);
        builder.ArcTo(new SKRect(area.MidX - radius, area.MidY - radius, area.MidX + radius, area.MidY + radius),
            -90, 360 * amount, forceMoveTo: false);
        builder.Close();
        return slice = builder.Detach();
    }

    public void Dispose() => slice?.Dispose();
}
