using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// A drawing without pixels of its own: rasterised once for each size that is needed, then cached.
/// All measures are units of the node that shows it; the canvas is already scaled to device pixels,
/// so corners and lines keep their width however far a picture is stretched.
/// <para>
/// Other threads draw it, while the screen goes on with what it showed before. So it depends on nothing that changes:
/// what differs from one frame to the next is a node that moves, turns, fades or changes its colour, with a picture for
/// each of its parts, and never a new picture for each frame.
/// </para>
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

    /// <summary>
    /// The smallest size that has all there is to see at <paramref name="size"/>, for grounds whose middle is the same all
    /// along: the rest is stretched between the corners, and a list of any length needs no more pixels than they do.
    /// </summary>
    public virtual SKSize Core(SKSize size) => size;

    /// <summary>Where it is small, it is drawn within the frame that first needs it. Off for what takes longer than it looks.</summary>
    public virtual bool IsQuick => true;
}
