using SkiaSharp;

namespace Calyra.Engine;

internal static class SceneView
{
    /// <summary>The canvas has the world's size in pixels.</summary>
    /// <inheritdoc cref="SceneDrawer.Draw(SKCanvas, SKSize, SKColor?, bool)"/>
    public static bool Draw(World world, SKCanvas canvas, bool onlyChanges = false) => world.Drawer.Draw(canvas, Size(world), SKColors.Black, onlyChanges);

    /// <summary>Waits for all that is missing.</summary>
    public static void DrawExactly(World world, SKCanvas canvas) => world.Drawer.DrawExactly(canvas, Size(world), SKColors.Black);

    private static SKSize Size(World world) => new(world.ScreenSize.X, world.ScreenSize.Y);

    public static byte[] Picture(World world)
    {
        using var surface = Ground((int)world.ScreenSize.X, (int)world.ScreenSize.Y);
        DrawExactly(world, surface.Canvas);
        return Pack(surface);
    }

    /// <summary>Only notes down here what is to be drawn.</summary>
    public static Task<byte[]> Capture(World world)
    {
        var (width, height) = ((int)world.ScreenSize.X, (int)world.ScreenSize.Y);
        using var recorder = new SKPictureRecorder();
        Draw(world, recorder.BeginRecording(SKRect.Create(width, height)));
        var scene = recorder.EndRecording();
        return DrawingThreads.Run(() =>
        {
            using (scene)
            {
                using var surface = Ground(width, height);
                surface.Canvas.DrawPicture(scene);
                return Pack(surface);
            }
        });
    }

    /// <summary>Nothing shines through a screen, so its picture has three colours and no fourth value.</summary>
    private static SKSurface Ground(int width, int height) => SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));

    private static byte[] Pack(SKSurface surface)
    {
        using var image = surface.Snapshot();
        return image.ToPng();
    }
}
