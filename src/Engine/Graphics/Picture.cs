using SkiaSharp;

namespace Calyra.Engine;

/// <summary>A drawing without pixels of its own: rasterised once for each pixel size that is needed, then cached.</summary>
public abstract class Picture
{
    /// <summary>The natural size; it gives the aspect.</summary>
    public abstract SKSize Size { get; }

    /// <summary>Fills <paramref name="size"/> exactly, origin at the top left, y down.</summary>
    public abstract void Draw(SKCanvas canvas, SKSize size);
}
