using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>Where a window's frames are drawn.</summary>
internal abstract unsafe class WindowSurface : IDisposable
{
    public abstract string Name { get; }

    /// <summary>The order of colours in which pictures are copied fastest.</summary>
    public abstract SKColorType ColorType { get; }

    /// <summary>What was shown last is still there when the next frame begins.</summary>
    public abstract bool KeepsPicture { get; }

    /// <summary>A canvas of this many pixels, to be filled completely.</summary>
    public abstract SKCanvas Begin(int width, int height);

    public abstract void Show();

    /// <summary>Gives back memory that it kept for pictures to come.</summary>
    public virtual void FreeUnused() { }

    /// <summary>Goes on in another window of the same kind.</summary>
    public abstract void MoveTo(SDL_Window* other);

    public abstract void Dispose();
}

/// <summary>Draws with the graphics card, straight into the window.</summary>
internal sealed unsafe class GpuSurface : WindowSurface
{
    private const uint Rgba8 = 0x8058;

    /// <summary>In a window that became smaller, the pictures of the larger one stand in for the new ones for so long.</summary>
    private const int FramesToShrink = 60;

    private readonly SDL_GLContextState* glContext;
    private readonly GRGlGetProcedureAddressDelegate findFunction;
    private readonly GRContext context;
    private SDL_Window* window;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;
    private long mostBytes;
    private int framesUntilShrinking;

    private GpuSurface(SDL_Window* window, SDL_GLContextState* glContext, GRGlGetProcedureAddressDelegate findFunction, GRContext context)
    {
        this.window = window;
        this.glContext = glContext;
        this.findFunction = findFunction;
        this.context = context;
        KeepsPicture = DriverName().Contains("llvmpipe") && (SDL_GetCurrentVideoDriver() == "x11" || SDL_GetCurrentVideoDriver() == "wayland" && !ShowsPicturesInTurn());
    }

    private string DriverName()
    {
        const uint renderer = 0x1F01;
        var getString = (delegate* unmanaged<uint, IntPtr>)findFunction("glGetString");
        return getString is null ? "" : Marshal.PtrToStringUTF8(getString(renderer)) ?? "";
    }

    /// <summary>Whoever does that can tell how old each one is.</summary>
    private static bool ShowsPicturesInTurn()
    {
        const int extensions = 0x3055;
        var queryString = (delegate* unmanaged<IntPtr, int, IntPtr>)SDL_EGL_GetProcAddress("eglQueryString");
        return queryString is null || Marshal.PtrToStringUTF8(queryString(SDL_EGL_GetCurrentDisplay(), extensions))?.Contains("EGL_EXT_buffer_age") != false;
    }

    public override string Name => "graphics card";

    /// <summary>Without a card a driver draws with the processor, for which every pixel counts, and copies its one picture to the screen.</summary>
    public override bool KeepsPicture { get; }
    public override SKColorType ColorType => SKColorType.Rgba8888;

    /// <returns>Null where the window can't be drawn on with OpenGL.</returns>
    public static GpuSurface? TryCreate(SDL_Window* window)
    {
        var glContext = SDL_GL_CreateContext(window);
        if (glContext is null) return null;

        // Skia's search through EGL functions it doesn't need crashes inside some drivers.
        GRGlGetProcedureAddressDelegate findFunction = name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);
        var functions = GRGlInterface.CreateOpenGl(findFunction);
        var context = functions is null ? null : GRContext.CreateGl(functions);
        if (context is null)
        {
            SDL_GL_DestroyContext(glContext);
            return null;
        }
        SDL_GL_SetSwapInterval(1);
        return new GpuSurface(window, glContext, findFunction, context);
    }

    public override void MoveTo(SDL_Window* other)
    {
        window = other;
        SDL_GL_MakeCurrent(window, glContext);
        SDL_GL_SetSwapInterval(1);
    }

    public override SKCanvas Begin(int width, int height)
    {
        if (surface is null || target!.Width != width || target.Height != height)
        {
            surface?.Dispose();
            target?.Dispose();
            target = new GRBackendRenderTarget(width, height, 0, 0, new GRGlFramebufferInfo(0, Rgba8));
            framesUntilShrinking = FramesToShrink;
            surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, ColorType)
                ?? throw new InvalidOperationException($"no drawing surface of {width} x {height} pixels");
        }
        LimitMemory(PictureCache.BytesFor(new Vector2(width, height)));
        return surface.Canvas;
    }

    private void LimitMemory(long bytes)
    {
        if (bytes == mostBytes || bytes < mostBytes && framesUntilShrinking-- > 0) return;
        mostBytes = bytes;
        context.SetResourceCacheLimit(bytes);
    }

    public override void FreeUnused() => context.PurgeUnlockedResources(scratchResourcesOnly: true);

    public override void Show()
    {
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(glContext);
        GC.KeepAlive(findFunction);
    }
}

/// <summary>Draws with the processor and copies the finished picture to the window.</summary>
internal sealed unsafe class CpuSurface : WindowSurface
{
    private SDL_Window* window;
    private SKSurface? surface;
    private SDL_Surface* pixels;

    private CpuSurface(SDL_Window* window) => this.window = window;

    /// <returns>Null where nothing can be copied to the window.</returns>
    public static CpuSurface? TryCreate(SDL_Window* window) => SDL_GetWindowSurface(window) is null ? null : new CpuSurface(window);

    public override string Name => "processor";
    public override bool KeepsPicture => true;
    public override SKColorType ColorType => SKColorType.Bgra8888;

    public override SKCanvas Begin(int width, int height)
    {
        if (surface is null || pixels->w != width || pixels->h != height)
        {
            Dispose();
            pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
            surface = SKSurface.Create(new SKImageInfo(width, height, ColorType), pixels->pixels, pixels->pitch);
        }
        return surface.Canvas;
    }

    public override void Show()
    {
        var shown = SDL_GetWindowSurface(window);
        if (shown is null || !SDL_BlitSurface(pixels, null, shown, null) || !SDL_UpdateWindowSurface(window))
            Log.Warning($"The window can't be drawn: {SDL_GetError()}");
    }

    public override void MoveTo(SDL_Window* other) => window = other;

    public override void Dispose()
    {
        surface?.Dispose();
        surface = null;
        if (pixels is not null) SDL_DestroySurface(pixels);
        pixels = null;
    }
}
