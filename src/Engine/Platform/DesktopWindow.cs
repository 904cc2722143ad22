using SDL;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>The program's window: no larger than the desktop has room for, and upright or lying as it is asked to be.</summary>
internal sealed unsafe class DesktopWindow : IDisposable
{
    /// <summary>Of a window that is as high as the desktop.</summary>
    private const float PartBelowTitle = 0.95f;

    private const int MostMillisecondsForSize = 200;

    private const SDL_WindowFlags FillsScreen = SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;

    private readonly WindowSettings settings;
    private readonly SDL_WindowFlags kind;
    private OrientationLock shape;
    private (int Width, int Height) before, turned, inWindow;

    private DesktopWindow(WindowSettings settings, SDL_WindowFlags kind)
    {
        this.settings = settings;
        this.kind = kind | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
    }

    public SDL_Window* Handle { get; private set; }

    /// <summary>Hidden until the first frame is drawn.</summary>
    /// <returns>Null where there is no window of this kind.</returns>
    public static DesktopWindow? Open(WindowSettings settings, SDL_WindowFlags kind)
    {
        var window = new DesktopWindow(settings, kind);
        window.Create(FirstSize(settings), 0);
        return window.Handle is null ? null : window;
    }

    private void Create((int Width, int Height) size, SDL_WindowFlags state)
    {
        Handle = SDL_CreateWindow(settings.Title, size.Width, size.Height, kind | state | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (Handle is not null) SDL_SetWindowMinimumSize(Handle, settings.SmallestWidth, settings.SmallestHeight);
    }

    private static (int Width, int Height) FirstSize(WindowSettings settings)
    {
        var display = SDL_GetPrimaryDisplay();
        // Some systems measure windows in pixels, also on screens that need twice as many for the same size.
        var scale = Math.Max(1, SDL_GetDisplayContentScale(display));
        return Fit((int)(settings.Width * scale), (int)(settings.Height * scale), FreePart(display));
    }

    private static (int Width, int Height) Fit(int width, int height, SDL_Rect? free)
    {
        var fit = free is { } room ? Math.Min(1, Math.Min(room.w / (float)width, room.h / (float)height)) : 1;
        return ((int)(width * fit), (int)(height * fit));
    }

    /// <summary>Where a window's content has room, below its title.</summary>
    private static SDL_Rect? FreePart(SDL_DisplayID display)
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(display, &free) || free is not { w: > 0, h: > 0 }) return null;
        var height = (int)(free.h * PartBelowTitle);
        return free with { y = free.y + free.h - height, h = height };
    }

    public bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(Handle) & flag) != 0;

    private (int Width, int Height) Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSize(Handle, &width, &height);
            return (width, height);
        }
    }

    public bool IsFullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            if (IsFullScreen == value) return;
            if (value)
            {
                inWindow = Size;
                // A screen rarely has the shape that its window must keep.
                SDL_SetWindowAspectRatio(Handle, 0, 0);
            }
            SDL_SetWindowFullscreen(Handle, value);
            if (value) return;
            SDL_SyncWindow(Handle);
            AwaitSize();
            Turn();
        }
    }

    /// <summary>Some desktops end the full screen a few frames before the window has its size back; limits set meanwhile spoil it.</summary>
    private void AwaitSize()
    {
        for (var waited = 0; waited < MostMillisecondsForSize && Size != inWindow; waited += 10)
        {
            SDL_Delay(10);
            SDL_PumpEvents();
        }
    }

    public OrientationLock Shape
    {
        get => shape;
        set
        {
            if (shape == value) return;
            if (value != OrientationLock.None && Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
            {
                SDL_RestoreWindow(Handle);
                SDL_SyncWindow(Handle);
            }
            shape = value;
            Turn();
        }
    }

    /// <summary>Swaps the window's sides, as far as the desktop has room, or gives it the size from before it was turned.</summary>
    private void Turn()
    {
        if (IsFullScreen) return;
        // The old limits would keep the window from turning, the new ones would turn it into a square.
        SDL_SetWindowAspectRatio(Handle, 0, 0);
        var (width, height) = Size;
        if (shape != OrientationLock.None && height >= width != (shape == OrientationLock.Portrait))
        {
            var old = (width, height);
            var free = FreePart(SDL_GetDisplayForWindow(Handle));
            (width, height) = IsAsTurned(old) ? Fit(before.Width, before.Height, free) : Fit(height, width, free);
            (before, turned) = (old, (width, height));
            if (free is { } room) SDL_SetWindowPosition(Handle, room.x + (room.w - width) / 2, room.y + (room.h - height) / 2);
            SDL_SetWindowSize(Handle, width, height);
            MustReappear = IsPlacedByDesktop && !Has(SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        }
        // Wayland's desktops may give a window any size: beyond a limit it would stay black. Others misread a limit that is left open.
        if (shape != OrientationLock.None && !IsPlacedByDesktop)
            SDL_SetWindowAspectRatio(Handle, shape == OrientationLock.Landscape ? 1.01f : 0.01f, shape == OrientationLock.Portrait ? 1 : 100);
    }

    /// <summary>Desktops trim a window a little to fit between their bars.</summary>
    private bool IsAsTurned((int Width, int Height) size) => Math.Abs(size.Width - turned.Width) + Math.Abs(size.Height - turned.Height) < 50;

    /// <summary>On Wayland no program raises or moves its window or learns that it is minimised, but a new one comes into sight.</summary>
    private static bool IsPlacedByDesktop => SDL_GetCurrentVideoDriver() == "wayland";

    /// <summary>The host has to call <see cref="Reappear"/> before the next frame.</summary>
    public bool MustReappear { get; private set; }

    public void BringToFront()
    {
        if (IsPlacedByDesktop) MustReappear |= !Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);
        else if (!X11Activation.Ask(Handle) && !Raise())
        {
            Restore();
            Raise();
        }
    }

    /// <returns>False when it is still minimised; some desktops need no more than this and would give it back smaller than it was.</returns>
    private bool Raise()
    {
        SDL_RaiseWindow(Handle);
        SDL_SyncWindow(Handle);
        return !Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);
    }

    private void Restore()
    {
        int x, y;
        SDL_GetWindowPosition(Handle, &x, &y);
        SDL_RestoreWindow(Handle);
        SDL_SyncWindow(Handle);
        // Some desktops put the corner of its frame where that of its content was.
        if (!Has(FillsScreen)) SDL_SetWindowPosition(Handle, x, y);
    }

    /// <summary>A window that is only hidden and shown comes back empty on some desktops: another one takes its place.</summary>
    public void Reappear(WindowSurface surface)
    {
        MustReappear = false;
        var old = Handle;
        var state = SDL_GetWindowFlags(old) & FillsScreen;
        Create(state == 0 ? Size : FirstSize(settings), state);
        surface.MoveTo(Handle);
        SDL_DestroyWindow(old);
    }

    public void Dispose() => SDL_DestroyWindow(Handle);
}
