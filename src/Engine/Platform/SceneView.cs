using SkiaSharp;

namespace Calyra.Engine;

internal static class SceneView
{
    /// <summary>Draws the whole scene; the canvas has the world's size in pixels.</summary>
    public static void Draw(World world, SKCanvas canvas)
    {
        canvas.Clear(SKColors.DarkGreen);
    }

    public static byte[] Picture(World world)
    {
        var size = world.ScreenSize;
        using var surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y));
        Draw(world, surface.Canvas);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
