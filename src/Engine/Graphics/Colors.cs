using SkiaSharp;

namespace Calyra.Engine;

public static class Colors
{
    public static SKColor Mixed(this SKColor color, SKColor other, float part)
    {
        byte Channel(byte from, byte to) => (byte)MathF.Round(from + (to - from) * part);
        return new SKColor(Channel(color.Red, other.Red), Channel(color.Green, other.Green),
            Channel(color.Blue, other.Blue), Channel(color.Alpha, other.Alpha));
    }

    public static SKColor Lighter(this SKColor color, float part) => color.Mixed(SKColors.White.WithAlpha(color.Alpha), part);

    public static SKColor Darker(this SKColor color, float part) => color.Mixed(SKColors.Black.WithAlpha(color.Alpha), part);

    /// <summary>In more (above 1) or less light; the hue stays.</summary>
    public static SKColor Lit(this SKColor color, float light)
    {
        byte Channel(byte value) => (byte)Math.Clamp(MathF.Round(value * light), 0, 255);
        return new SKColor(Channel(color.Red), Channel(color.Green), Channel(color.Blue), color.Alpha);
    }

    public static SKColor Faded(this SKColor color, float opacity) => color.WithAlpha((byte)MathF.Round(color.Alpha * opacity));
}
