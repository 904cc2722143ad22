/*
 * Answers the engine's questions about screen, language, clipboard and network by asking SDL, .NET
 * or the window. The constructor reads names and language once; ReadScreen runs there and again
 * whenever WindowHost hears of a change, and the values it stores serve until the next call. SDL
 * measures the window in its own units from the upper left corner, the engine in pixels from the
 * lower left, so areas are scaled by PixelDensity and flipped on their way in or out.
 */
using System.Net.NetworkInformation;
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>The machine behind a window.</summary>
internal sealed unsafe class WindowDevice : Device
{
    private const long ReachabilityIsFresh = 5000;

    private readonly DesktopWindow window;
    private (Rect Area, float Caret) textArea;
    /// <summary>
    /// Starts one whole period back, so that the first read already asks the system.
    /// </summary>
    private long reachabilityAskedAt = -ReachabilityIsFresh;
    /// <summary>
    /// Volatile, as a pool thread writes it. Until the first check ends, the network counts as
    /// reachable.
    /// </summary>
    private volatile bool isNetworkReachable = true;

    public WindowDevice(DesktopWindow window)
    {
        this.window = window;
        Model = $"Desktop {RuntimeInformation.RuntimeIdentifier}";
        Name = Environment.MachineName;
        using var locales = SDL_GetPreferredLocales();
        if (locales is { Count: > 0 } && locales[0] is var locale && Marshal.PtrToStringUTF8((IntPtr)locale.language) is { } language)
        {
            Language = language;
            // "de" with "AT" becomes "de-AT"; without a country it stays "de".
            Culture = Marshal.PtrToStringUTF8((IntPtr)locale.country) is { } country ? $"{language}-{country}" : language;
        }
        ReadScreen();
    }

    /// <summary>Asks the system again: the window changed its size or its screen.</summary>
    public void ReadScreen()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window.Handle, &width, &height);
        // At least one pixel each way, so that nothing gets an empty screen.
        ScreenSize = new Vector2(Math.Max(width, 1), Math.Max(height, 1));
        DisplayScale = SDL_GetWindowDisplayScale(window.Handle) is > 0 and var scale ? scale : 1;
        DotsPerInch = 96 * DisplayScale;

        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window.Handle));
        RefreshRate = mode is not null && mode->refresh_rate > 0 ? mode->refresh_rate : 60;

        SDL_Rect safe;
        var density = PixelDensity;
        // The lower edge is flipped: with density 2 and a screen 800 high, y 20 and h 360 end at
        // 760 from the top, so the area starts 40 above the bottom. Without a usable answer the
        // whole screen counts.
        SafeArea = SDL_GetWindowSafeArea(window.Handle, &safe) && safe is { w: > 0, h: > 0 }
            ? new Rect(safe.x * density, ScreenSize.Y - (safe.y + safe.h) * density, safe.w * density, safe.h * density)
            : new Rect(0, 0, ScreenSize.X, ScreenSize.Y);
    }

    /// <summary>Pixels for one unit of the pointer's coordinates.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(window.Handle) is > 0 and var density ? density : 1;

    /// <summary>Tells input methods where a text is edited, in pixels from the lower left corner.</summary>
    public void ShowTextArea(Rect area, float caret)
    {
        // KeepTextInput calls this in each frame with a focus; SDL hears only of changes.
        if (textArea == (area, caret)) return;
        textArea = (area, caret);
        var density = PixelDensity;
        // The way back to SDL's units: at density 2 and height 800, a top edge at 700 gives y 50.
        // The caret is passed relative to the left edge of the area.
        var place = new SDL_Rect
        {
            x = (int)(area.Left / density), y = (int)((ScreenSize.Y - area.Top) / density),
            w = (int)(area.Width / density), h = (int)(area.Height / density),
        };
        SDL_SetTextInputArea(window.Handle, &place, (int)((caret - area.Left) / density));
    }

    public override bool IsFullScreen { get => window.IsFullScreen; set => window.IsFullScreen = value; }

    public override bool IsDisplayPortrait
    {
        get
        {
            SDL_Rect display;
            // Only the ratio matters, so the units don't. A square display counts as portrait, an
            // unknown one doesn't.
            return SDL_GetDisplayBounds(SDL_GetDisplayForWindow(window.Handle), &display) && display.h >= display.w;
        }
    }

    public override OrientationLock OrientationLock { get => window.Shape; set => window.Shape = value; }

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override bool Copy(string text, byte[] picture) => ClipboardOffer.Make(text, picture);

    /// <summary>The last known state: asking the system takes too long for a frame.</summary>
    public override bool IsNetworkReachable
    {
        get
        {
            if (Environment.TickCount64 - reachabilityAskedAt > ReachabilityIsFresh)
            {
                // Noted before the check starts, so that the next frames don't start more of them.
                // This read still returns the old state.
                reachabilityAskedAt = Environment.TickCount64;
                Task.Run(() => isNetworkReachable = NetworkInterface.GetIsNetworkAvailable());
            }
            return isNetworkReachable;
        }
        // Holds until the next check finishes and overwrites it.
        set => isNetworkReachable = value;
    }

    protected override bool Open(string address)
    {
        if (SDL_OpenURL(address)) return true;
        Log.Warning($"Can't open {address}: {SDL_GetError()}");
        return false;
    }

    // SDL is content when the opener runs. On Linux that only finds out by trying whether there is a program for the address.
    protected override Task<bool> TryToOpen(string address) =>
        OperatingSystem.IsLinux() ? Task.Run(() => AddressOpener.Open(address)) : base.TryToOpen(address);

    public override void BringToFront() => window.BringToFront();
}
