using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>What a node showed when it went, fading away in its place. The pointer doesn't notice it.</summary>
public sealed class Afterimage : Graphic, IEachFrame
{
    public const float Seconds = 0.14f;

    private readonly SKPaint paint = new();
    private SKPicture? picture;
    private double start;

    /// <summary>Call it while the node can still be seen. Where nobody looks nothing happens.</summary>
    public static void Leave(Node node)
    {
        if (node is not { IsActiveInTree: true, Parent: { } parent, World: { Pictures.IsInUse: true } world }) return;
        var place = new Node("Afterimage", parent).Fill();
        place.SiblingIndex = node.SiblingIndex + 1;
        place.Add<Afterimage>(image => (image.picture, image.start, image.Touchable) = (new SceneDrawer(world).Record(node), world.PreciseTime, false));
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
            var shown = picture!.CullRect;
            var (low, high) = (Node.FromScreenPoint(new Vector2(shown.Left, World!.ScreenSize.Y - shown.Bottom)), Node.FromScreenPoint(new Vector2(shown.Right, World.ScreenSize.Y - shown.Top)));
            var rect = Node.Rect;
            return Math.Max(0, Math.Max(Math.Max(rect.Left - low.X, high.X - rect.Right), Math.Max(rect.Bottom - low.Y, high.Y - rect.Top)));
        }
    }

    protected internal override void Draw(SceneDrawer drawer)
    {
        paint.ColorF = new SKColorF(0, 0, 0, Math.Clamp(Alpha, 0, 1));
        drawer.Canvas.SetMatrix(SKMatrix.Identity);
        drawer.Canvas.DrawPicture(picture!, paint);
    }

    protected internal override void OnDestroyed()
    {
        picture?.Dispose();
        paint.Dispose();
    }
}
