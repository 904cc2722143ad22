/*
 * Scales encoded pictures into a grid of fixed width, filled row by row, and returns it as PNG.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Workbench;

/// <summary>Many pictures of one size on one sheet.</summary>
public static class ContactSheet
{
    private const int SheetWidth = 3600, Gap = 6;

    public static byte[] Of(IReadOnlyList<byte[]> pictures, int width, int height)
    {
        // Wide pictures get 4 columns of 900, others 9 of 400.
        var columns = width > height ? 4 : 9;
        // Multiplies before dividing: 1074 by 1905 gives 400 * 1905 / 1074 = 709.
        var cell = new SKSizeI(SheetWidth / columns, SheetWidth / columns * height / width);
        // Rounds rows up: 10 pictures in 9 columns need 2.
        using var surface = SKSurface.Create(new SKImageInfo(SheetWidth, (pictures.Count + columns - 1) / columns * cell.Height));
        for (var index = 0; index < pictures.Count; index++)
        {
            using var picture = SKImage.FromEncodedData(pictures[index]);
            surface.Canvas.DrawImage(picture,
                SKRect.Create(index % columns * cell.Width, index / columns * cell.Height, cell.Width - Gap, cell.Height - Gap),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var sheet = surface.Snapshot();
        return sheet.ToPng();
    }
}
