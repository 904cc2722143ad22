using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>
/// Many desktops take a program that raises its own window for one that disturbs the player, and at most mark it in the task
/// bar. What the task bar itself asks for, they do.
/// </summary>
internal static unsafe class X11Activation
{
    private const string Library = "libX11.so.6";
    private const int ClientMessage = 33, FromTaskBar = 2;
    private const nint ToWindowManager = 1 << 19 | 1 << 20;

    /// <returns>False where no desktop listens: without a window of X11, or without a window manager that tells workspaces.</returns>
    public static bool Ask(SDL_Window* window)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        var handle = (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        if (display == 0 || Workspace(display, handle) is not { } workspace) return false;
        // Few desktops go there by themselves. A window on all workspaces has less than none.
        if (workspace >= 0) Send(display, XDefaultRootWindow(display), "_NET_CURRENT_DESKTOP", workspace);
        Send(display, handle, "_NET_ACTIVE_WINDOW", FromTaskBar);
        return true;
    }

    private static int? Workspace(nint display, nint window)
    {
        XGetWindowProperty(display, window, XInternAtom(display, "_NET_WM_DESKTOP", 0), 0, 1, 0, 0, out _, out _, out var count, out _, out var value);
        int? workspace = count == 1 ? (int)*value : null;
        if (value is not null) XFree(value);
        return workspace;
    }

    private static void Send(nint display, nint window, string kind, nint value)
    {
        var message = new Message { Type = ClientMessage, Window = window, Kind = XInternAtom(display, kind, 0), Format = 32, Value = value };
        XSendEvent(display, XDefaultRootWindow(display), 0, ToWindowManager, &message);
    }

    /// <summary>As large as any event of X11.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display, Window, Kind;
        public int Format;
        public nint Value;
    }

    [DllImport(Library)]
    private static extern nint XInternAtom(nint display, string name, int onlyIfExists);

    [DllImport(Library)]
    private static extern nint XDefaultRootWindow(nint display);

    [DllImport(Library)]
    private static extern int XSendEvent(nint display, nint window, int propagate, nint mask, Message* message);

    [DllImport(Library)]
    private static extern int XGetWindowProperty(nint display, nint window, nint property, nint offset, nint length, int delete, nint type,
        out nint foundType, out int format, out nint count, out nint rest, out nint* value);

    [DllImport(Library)]
    private static extern int XFree(nint* data);
}
