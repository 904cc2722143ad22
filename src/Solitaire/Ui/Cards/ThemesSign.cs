/*
 * Draws the palette icon on a leaf-shaped plate, both sized from the space given.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The sign that leads to the themes in the menu.</summary>
internal sealed class ThemesSign : Picture
{
    private static readonly Plate Tile = Plate.Of(new PlateStyle(Look.TileThemes) { Shape = PlateShape.Leaf });

    public override SKSize Size => new(100, 100);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        Tile.Draw(canvas, size);
        // The icon ends up in the middle, as 0.19 + 0.62 leaves 0.19 on the far side.
        canvas.Translate(size.Width * 0.19f, size.Height * 0.19f);
        Icons.Get("palette").Draw(canvas, new SKSize(size.Width * 0.62f, size.Height * 0.62f));
    }
}
