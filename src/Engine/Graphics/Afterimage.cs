using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>What a node showed when it went, fading away in its place. The pointer doesn't notice it.</summary>
public sealed class Afterimage : Graphic, IEachFrame
{
    public const float Seconds = 0.14f;

    /// <summary>A larger picture would drive those of the scene off the graphics card; while it fades, nobody sees that it is coarser.</summary>
    private const float MostPixels = 2 << 20;

    private readonly SKPaint paint = new();
    private SKImage? image;
    private SKRect place;
    private double start;

    /// <summary>Call it while the node can still be seen. Where nobody looks nothing happens.</summary>
    public static void Leave(Node node)
    {
        if (node is not { IsActiveInTree: true, Parent: { } parent, World: { Pictures.IsInUse: true } world }) return;
        using var picture = new SceneDrawer(world).Record(node);
        if (picture.CullRect.IsEmpty) return;
        var layer = new Node("Afterimage", parent).Fill();
        layer.SiblingIndex = node.SiblingIndex + 1;
        layer.Add<Afterimage>(left => (left.image, left.place, left.start, left.Touchable) = (Draw(picture), picture.CullRect, world.PreciseTime, false));
    }

    /// <summary>Once: the frames only have to blend it.</summary>
    private static SKImage Draw(SKPicture picture)
    {
        var area = picture.CullRect;
        var scale = Math.Min(1, MathF.Sqrt(MostPixels / (area.Width * area.Height)));
        var size = new SKSizeI((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale));
        var (horizontal, vertical) = (size.Width / area.Width, size.Height / area.Height);
        return SKImage.FromPicture(picture, size, SKMatrix.CreateScaleTranslation(horizontal, vertical, -area.Left * horizontal, -area.Top * vertical));
    }

    void IEachFrame.EachFrame()
    {
        Alpha = 1 - World!.SecondsSince(start) / Seconds;
        if (Alpha <= 0) Node.Destroy();
    }

    /// <summary>Children and shadows may have been seen beyond the rectangle of the parent.</summary>
    protected internal override float Reach
    {
        get
        {
            var height = World!.ScreenSize.Y;
            var low = Node.FromScreenPoint(new Vector2(place.Left, height - place.Bottom));
            var high = Node.FromScreenPoint(new Vector2(place.Right, height - place.Top));
            var rect = Node.Rect;
            return Math.Max(0, Math.Max(Math.Max(rect.Left - low.X, high.X - rect.Right), Math.Max(rect.Bottom - low.Y, high.Y - rect.Top)));
        }
    }

    protected internal override void Draw(SceneDrawer drawer)
    {
        paint.ColorF = new SKColorF(0, 0, 0, Math.Clamp(Alpha, 0, 1));
        drawer.Canvas.SetMatrix(SKMatrix.Identity);
        drawer.Canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    protected internal override void OnDestroyed()
    {
        image?.Dispose();
        paint.Dispose();
    }
}
