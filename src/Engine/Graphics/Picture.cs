using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// A drawing without pixels of its own: rasterised once for each size that is needed, then cached.
/// All measures are units of the node that shows it; the canvas is already scaled to device pixels,
/// so corners and lines keep their width however far a picture is stretched.
/// </summary>
public abstract class Picture
{
    /// <summary>The natural size; it gives the aspect.</summary>
    public abstract SKSize Size { get; }

    /// <summary>Fills <paramref name="size"/> exactly, origin at the top left, y down.</summary>
    public abstract void Draw(SKCanvas canvas, SKSize size);

    /// <summary>Leaves no hole in its rectangle: it is copied instead of blended, which counts for whole screens.</summary>
    public virtual bool IsOpaque => false;

    /// <summary>How far shadows and glows reach beyond <paramref name="size"/> on every side; the raster needs that much room around it.</summary>
    public virtual float Overhang(SKSize size) => 0;
}
