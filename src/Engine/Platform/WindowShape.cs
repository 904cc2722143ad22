using SDL;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>Keeps a window upright or lying, unless it is as large as the screen.</summary>
internal sealed unsafe class WindowShape(SDL_Window* window)
{
    /// <summary>Of a window that is as high as the desktop.</summary>
    private const float PartBelowTitle = 0.95f;

    private OrientationLock wanted;
    private (int Width, int Height) before, turned;

    private bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(window) & flag) != 0;

    public bool IsFullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            if (IsFullScreen == value) return;
            SDL_SetWindowFullscreen(window, value);
            if (value) return;
            SDL_SyncWindow(window);
            Turn();
        }
    }

    public OrientationLock Wanted
    {
        get => wanted;
        set
        {
            if (wanted == value) return;
            if (value != OrientationLock.None && Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
            {
                SDL_RestoreWindow(window);
                SDL_SyncWindow(window);
            }
            wanted = value;
            Turn();
        }
    }

    /// <summary>Where a window's content has room, below its title.</summary>
    public static SDL_Rect? FreePart(SDL_DisplayID display)
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(display, &free) || free is not { w: > 0, h: > 0 }) return null;
        var height = (int)(free.h * PartBelowTitle);
        return free with { y = free.y + free.h - height, h = height };
    }

    /// <summary>To be called when the window was maximised or restored: a screen has its own shape.</summary>
    public void Limit()
    {
        if (wanted == OrientationLock.None) return;
        var limit = Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) ? 0 : 1;
        SDL_SetWindowAspectRatio(window, wanted == OrientationLock.Landscape ? limit : 0, wanted == OrientationLock.Portrait ? limit : 0);
    }

    /// <summary>Swaps the window's sides, as far as the desktop has room, or gives it the size from before it was turned.</summary>
    private void Turn()
    {
        if (IsFullScreen) return;
        // The old limits would keep the window from turning, the new ones would turn it into a square.
        SDL_SetWindowAspectRatio(window, 0, 0);
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        if (wanted != OrientationLock.None && height >= width != (wanted == OrientationLock.Portrait))
        {
            var old = (width, height);
            (width, height) = old == turned ? before : (height, width);
            if (FreePart(SDL_GetDisplayForWindow(window)) is { } free)
            {
                var fit = Math.Min(1, Math.Min(free.w / (float)width, free.h / (float)height));
                (width, height) = ((int)(width * fit), (int)(height * fit));
                SDL_SetWindowPosition(window, free.x + (free.w - width) / 2, free.y + (free.h - height) / 2);
            }
            (before, turned) = (old, (width, height));
            SDL_SetWindowSize(window, width, height);
        }
        Limit();
    }
}
