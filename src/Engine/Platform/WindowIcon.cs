/*
 * Draws a program's picture into plain pixels on a drawing thread, then hands them through
 * World.Post to a callback, which can call ShowOn to set them as the window's icon.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>The pixels of a program's sign.</summary>
internal sealed unsafe class WindowIcon
{
    private const int Size = 128;

    private readonly byte[] pixels;

    private WindowIcon(byte[] pixels) => this.pixels = pixels;

    /// <summary>On another thread: no frame waits for it.</summary>
    public static void Draw(Picture picture, World world, Action<WindowIcon> drawn) => DrawingThreads.Run(() =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Bgra8888, SKAlphaType.Premul));
        picture.Draw(surface.Canvas, new SKSize(Size, Size));
        var pixels = new byte[Size * Size * 4];
        // Skia draws with premultiplied alpha; reading converts to the straight alpha handed to
        // SDL.
        fixed (byte* start = pixels)
            surface.ReadPixels(new SKImageInfo(Size, Size, SKColorType.Bgra8888, SKAlphaType.Unpremul), (IntPtr)start, Size * 4, 0, 0);
        world.Post(() => drawn(new WindowIcon(pixels)));
    });

    public void ShowOn(SDL_Window* window)
    {
        fixed (byte* start = pixels)
        {
            // The surface only borrows the pinned array, so it must be destroyed before the block
            // ends. ARGB8888 names a packed number, whose bytes on little-endian machines lie as
            // B, G, R, A.
            var surface = SDL_CreateSurfaceFrom(Size, Size, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, (IntPtr)start, Size * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }
}
