using SkiaSharp;

namespace Calyra.Engine;

internal static class SceneView
{
    [ThreadStatic] private static SceneDrawer? drawer;

    /// <summary>Draws the whole scene; the canvas has the world's size in pixels.</summary>
    public static void Draw(World world, SKCanvas canvas) =>
        DrawerOf(world).Draw(canvas, new SKSize(world.ScreenSize.X, world.ScreenSize.Y), SKColors.Black);

    private static SceneDrawer DrawerOf(World world) => drawer?.World == world ? drawer : drawer = new SceneDrawer(world);

    public static byte[] Picture(World world)
    {
        var size = world.ScreenSize;
        using var surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y));
        Draw(world, surface.Canvas);
        if (!DrawerOf(world).IsSettled) Draw(world, surface.Canvas);
        using var image = surface.Snapshot();
        return image.ToPng();
    }
}
