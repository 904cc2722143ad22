using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>Draws the nodes of a world in child order, each with its place, its alpha and within its clips.</summary>
public sealed partial class SceneDrawer(World world)
{
    private readonly SKRoundRect roundClip = new();
    private Node present = world.Root;
    private bool awaitsPictures;

    public World World => world;
    public PictureCache Pictures => world.Pictures;
    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>From the present node's space, with y downward, to pixels.</summary>
    public SKMatrix ToPixels { get; private set; }

    /// <summary>Pixels for a unit of the present node in its two directions.</summary>
    internal (float Horizontal, float Vertical) Scales => ToPixels is { SkewX: 0, SkewY: 0 }
        ? (Math.Abs(ToPixels.ScaleX), Math.Abs(ToPixels.ScaleY))
        : (MathF.Sqrt(ToPixels.ScaleX * ToPixels.ScaleX + ToPixels.SkewY * ToPixels.SkewY),
            MathF.Sqrt(ToPixels.SkewX * ToPixels.SkewX + ToPixels.ScaleY * ToPixels.ScaleY));

    /// <summary>The present node's rectangle with y downward.</summary>
    public SKRect Area { get; private set; }

    /// <summary>The product of the groups around the present node.</summary>
    public float Alpha { get; private set; }

    /// <summary>Pixels for a unit of the sheet around the present node, whatever animates on the way.</summary>
    public float PixelsPerUnit { get; private set; }

    /// <summary>The part of the surface that can be seen, in pixels.</summary>
    public SKRect Visible { get; private set; }

    /// <param name="background">Null keeps what the canvas holds.</param>
    /// <param name="onlyChanges">The canvas holds the last picture: what still looks the same isn't drawn again.</param>
    /// <returns>False when nothing had to be drawn.</returns>
    public bool Draw(SKCanvas canvas, SKSize pixelSize, SKColor? background = null, bool onlyChanges = false)
    {
        Visible = SKRect.Create(pixelSize);
        if (onlyChanges) Visible = FindChanges(Visible);
        if (Visible.IsEmpty) return false;
        Alpha = 1;
        PixelsPerUnit = 1;
        (drawsAgain, awaitsPictures, HasGaps) = (false, false, false);
        Pictures.BeginFrame(isWhole: Visible.Size == pixelSize);
        cover = world.DrawsHidden ? null : FindCover(world.Root, Matrix3x2.Identity, Alpha, pixelSize.Height);
        var saved = canvas.Save();
        if (onlyChanges) canvas.ClipRect(Visible);
        if (background is { } color && cover is null) canvas.Clear(color);
        (Screen, Canvas) = (canvas, cover is null ? canvas : nowhere);
        Draw(world.Root, Matrix3x2.Identity, pixelSize.Height);
        canvas.RestoreToCount(saved);
        Screen = Canvas = null!;
        return true;
    }

    /// <summary>Draws until everything is sharp and there, for a picture that is looked at for longer than a frame.</summary>
    public void DrawExactly(SKCanvas canvas, SKSize pixelSize, SKColor? background = null)
    {
        const int mostTries = 10;
        HasTime = true;
        for (var tries = 0; tries < mostTries; tries++)
        {
            Draw(canvas, pixelSize, background);
            if (IsSettled) break;
            Pictures.Finish();
        }
        HasTime = false;
    }

    /// <summary>Nobody waits for the next frame.</summary>
    internal bool HasTime { get; private set; }

    /// <summary>What a node and its children show now, in pixels of the whole scene.</summary>
    public SKPicture Record(Node node)
    {
        var size = world.ScreenSize;
        using var recorder = new SKPictureRecorder();
        var parent = node.Parent?.ToScreen ?? Matrix3x2.Identity;
        Visible = SKRect.Intersect(SKRect.Create(size.X, size.Y), BoundsOf(node, parent, size.Y));

        // Drawn half transparent, it gets a layer of this size.
        Screen = Canvas = recorder.BeginRecording(Visible);
        Alpha = 1;
        PixelsPerUnit = node.GetInParents<Canvas>()?.PixelsPerUnit ?? 1;
        Draw(node, parent, size.Y);
        Screen = Canvas = null!;
        return recorder.EndRecording();
    }

    /// <summary>Something is missing or stretched until another thread has drawn it, which then asks for the next frame.</summary>
    /// <param name="areMissing">There is nothing that could be stretched meanwhile.</param>
    internal void AwaitPictures(bool areMissing)
    {
        awaitsPictures = true;
        HasGaps |= areMissing;
    }

    /// <summary>The last picture shows the ground where others are still to come.</summary>
    internal bool HasGaps { get; private set; }

    /// <summary>The last picture is exact: drawing once more would change nothing.</summary>
    public bool IsSettled => !drawsAgain && !awaitsPictures;

    /// <summary>For use within one call of a graphic's drawing; always set all you need.</summary>
    internal SKPaint Paint { get; } = new() { IsAntialias = true };

    private void Draw(Node node, in Matrix3x2 parent, float height)
    {
        if (!node.IsActive)
        {
            node.SeenIn = SKRect.Empty;
            return;
        }
        if (node == cover) Canvas = Screen;
        var toScreen = node.ToParent * parent;
        var (alpha, scale, visible) = (Alpha, PixelsPerUnit, Visible);
        var (saved, seen, frame) = (-1, SKRect.Empty, (SKRect?)null);
        var components = node.ComponentList;
        for (var index = 0; index < components.Count; index++)
        {
            var component = components[index];
            if (!component.IsEnabled) continue;
            switch (component)
            {
                case Canvas sheet: PixelsPerUnit = sheet.PixelsPerUnit; break;
                case CanvasGroup group:
                    Alpha = group.Alpha * (group.IgnoresParents ? 1 : Alpha);
                    if (!group.FadesAsOne || Alpha is >= 1 or <= 0) break;
                    Paint.ColorF = new SKColorF(0, 0, 0, Alpha);
                    Paint.ColorFilter = null;
                    Paint.Shader = null;
                    Canvas.SetMatrix(SKMatrix.Identity);
                    var layer = Canvas.SaveLayer(SKRect.Intersect(Visible, BoundsOf(node, parent, height)), Paint);
                    if (saved < 0) saved = layer;
                    Alpha = 1;
                    break;
                case Clip clip:
                    if (saved < 0) saved = Canvas.Save();
                    Enter(node, toScreen, height);
                    frame = ToPixels.MapRect(Area);
                    Apply(clip);
                    Visible = SKRect.Intersect(visible, frame.Value);
                    break;
            }
        }
        if (Alpha > 0 && Visible is { Width: > 0, Height: > 0 })
        {
            for (var index = 0; index < components.Count; index++)
            {
                if (components[index] is not Graphic { IsEnabled: true, Shown: true } graphic) continue;
                Enter(node, toScreen, height);
                try
                {
                    var bounds = BoundsOf(graphic);
                    seen = Both(seen, bounds);
                    if (Visible.IntersectsWith(bounds)) graphic.Draw(this);
                }
                catch (Exception exception) { world.Fail(graphic, exception); }
            }
        }
        if (Visible is { Width: > 0, Height: > 0 })
        {
            for (var index = 0; index < node.ChildList.Count; index++)
            {
                var child = node.ChildList[index];
                Draw(child, toScreen, height);
                seen = Both(seen, child.SeenIn);
            }
        }
        else seen = Both(seen, node.SeenIn);
        node.SeenIn = frame is { } all ? SKRect.Intersect(seen, all) : seen;
        if (saved >= 0) Canvas.RestoreToCount(saved);
        (Alpha, PixelsPerUnit, Visible) = (alpha, scale, visible);
    }

    /// <summary>In pixels, when the drawer has entered its node.</summary>
    private SKRect BoundsOf(Graphic graphic)
    {
        var reach = graphic.Reach;
        return ToPixels.MapRect(SKRect.Inflate(Area, reach, reach));
    }

    /// <summary>All that is to be seen of a node and its children, in pixels.</summary>
    private SKRect BoundsOf(Node node, in Matrix3x2 parent, float height)
    {
        if (!node.IsActive) return SKRect.Empty;
        var toScreen = node.ToParent * parent;
        var (bounds, frame) = (SKRect.Empty, (SKRect?)null);
        foreach (var component in node.ComponentList)
        {
            if (component is not (Graphic { Shown: true } or Clip) || !component.IsEnabled) continue;
            Enter(node, toScreen, height);
            if (component is Graphic graphic) bounds = Both(bounds, BoundsOf(graphic));
            else frame = ToPixels.MapRect(Area);
        }
        foreach (var child in node.ChildList) bounds = Both(bounds, BoundsOf(child, toScreen, height));
        return frame is { } all ? SKRect.Intersect(bounds, all) : bounds;
    }

    internal static SKRect Both(SKRect one, SKRect other) => one.IsEmpty ? other : other.IsEmpty ? one : SKRect.Union(one, other);

    private void Enter(Node node, in Matrix3x2 toScreen, float height)
    {
        present = node;
        ToPixels = new SKMatrix(
            toScreen.M11, -toScreen.M21, toScreen.M31,
            -toScreen.M12, toScreen.M22, height - toScreen.M32,
            0, 0, 1);
        var rect = node.Rect;
        Area = new SKRect(rect.Left, -rect.Top, rect.Right, -rect.Bottom);
    }

    private void Apply(Clip clip)
    {
        var (matrix, area, radius) = (ToPixels, Area, clip.CornerRadius);
        if (radius > 0 && matrix is { SkewX: 0, SkewY: 0 })
        {
            // In pixels, as tiny differences between the two directions would make ellipses of the corners, for which the
            // driver has to compile programs of their own.
            (matrix, area, radius) = (SKMatrix.Identity, matrix.MapRect(area), radius * Scales.Horizontal);
        }
        Canvas.SetMatrix(matrix);
        if (radius > 0)
        {
            roundClip.SetRect(area, radius, radius);
            Canvas.ClipRoundRect(roundClip, antialias: true);
        }
        else Canvas.ClipRect(area, antialias: matrix.SkewX != 0);
    }
}
