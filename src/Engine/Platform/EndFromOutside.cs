using System.Diagnostics;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>
/// What ends the program besides the player: a session that ends, a terminal that closes, an interrupted console, a Wayland
/// desktop that is gone. The main thread closes it as it does for the player; where that one hangs, the process ends without it.
/// </summary>
internal sealed class EndFromOutside : IDisposable
{
    private static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(5);

    /// <summary>A slow disk gets more time, for what it is about to take.</summary>
    private static readonly TimeSpan LongestWriting = TimeSpan.FromSeconds(20);

    private readonly Store store;
    private readonly PosixSignalRegistration[] signals;
    private readonly ManualResetEventSlim isOver = new();
    private volatile bool isDue;

    public EndFromOutside(Store store)
    {
        this.store = store;
        signals = [Follow(PosixSignal.SIGTERM), Follow(PosixSignal.SIGHUP), Follow(PosixSignal.SIGINT)];
        if (SDL_GetCurrentVideoDriver() == "wayland") Start(FollowWayland);
    }

    public bool IsDue => isDue;

    private PosixSignalRegistration Follow(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        Insist();
    });

    /// <summary>The main thread may never learn of it: the libraries for window and title bar then go round in circles.</summary>
    private void FollowWayland()
    {
        var display = SDL_GetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, 0);
        using var connection = new Socket(new SafeSocketHandle(wl_display_get_fd(display), ownsHandle: false));
        // Nothing that the desktop says is an error: this sleeps until its end.
        connection.Poll(Timeout.InfiniteTimeSpan, SelectMode.SelectError);
        End();
    }

    private void End()
    {
        isDue = true;
        if (isOver.Wait(LongestEnd) || (store.IsWriting && isOver.Wait(LongestWriting))) return;
        // An orderly exit would call the same libraries once more.
        Process.GetCurrentProcess().Kill();
    }

    /// <summary>The program has a few seconds left. Also where the player has closed it, its libraries may hang.</summary>
    public void Insist() => Start(End);

    /// <summary>On a thread of its own, since the shared ones may hang, too.</summary>
    private static void Start(ThreadStart action) => new Thread(action) { IsBackground = true }.Start();

    /// <summary>The window is gone, and its libraries have let go of the program.</summary>
    public void Dispose()
    {
        isOver.Set();
        Array.ForEach(signals, signal => signal.Dispose());
    }

    [DllImport("libwayland-client.so.0")]
    private static extern int wl_display_get_fd(nint display);
}
