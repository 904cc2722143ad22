/*
 * Reads, blends and fades eight-bit colours; Lighter and Darker mix with white or black of the
 * colour's own alpha, so that transparency stays as it was.
 */
using SkiaSharp;

namespace Calyra.Engine;

public static class Colors
{
    /// <summary>Tables name several colours in one text, with blanks between them.</summary>
    public static SKColor[] ParseAll(string colors) => [.. colors.Split(' ').Select(SKColor.Parse)];

    /// <summary>
    /// Part runs from 0, this colour, to 1, the other; alpha is mixed too. From 100 to 200 a part
    /// of 0.25 gives 125.
    /// </summary>
    public static SKColor Mixed(this SKColor color, SKColor other, float part)
    {
        byte Channel(byte from, byte to) => (byte)MathF.Round(from + (to - from) * part);
        return new SKColor(Channel(color.Red, other.Red), Channel(color.Green, other.Green),
            Channel(color.Blue, other.Blue), Channel(color.Alpha, other.Alpha));
    }

    public static SKColor Lighter(this SKColor color, float part) => color.Mixed(SKColors.White.WithAlpha(color.Alpha), part);

    public static SKColor Darker(this SKColor color, float part) => color.Mixed(SKColors.Black.WithAlpha(color.Alpha), part);

    /// <summary>
    /// Scales the present alpha rather than replacing it.
    /// </summary>
    public static SKColor Faded(this SKColor color, float opacity) => color.WithAlpha((byte)MathF.Round(color.Alpha * opacity));
}
