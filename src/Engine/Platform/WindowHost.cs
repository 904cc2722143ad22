using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>How a program's window starts. Sizes are in units of the desktop.</summary>
public sealed record WindowSettings(string Title, int Width = 1280, int Height = 900)
{
    public int SmallestWidth { get; init; } = 320;
    public int SmallestHeight { get; init; } = 320;

    /// <summary>For task bars and window lists.</summary>
    public Picture? Icon { get; init; }
}

/// <summary>Runs a world in a window until the player closes it.</summary>
public sealed unsafe class WindowHost : IDisposable
{
    private const double FramesPerSecondMinimised = 10;

    // While nothing on the screen moves, frames come half as often, and at once when the player does something.
    private const int FramesUntilStill = 30;
    private const int StillPauseMilliseconds = 17;

    /// <summary>While the player pulls at its edge, the window is emptied before the news of its next size arrive.</summary>
    private const float SecondsOfResize = 0.5f;

    /// <summary>Whoever turns the window doesn't notice that it stands still for so long, but sees what is missing in a page.</summary>
    private const int MostMillisecondsForGaps = 40;

    private readonly DesktopWindow window;
    private readonly WindowSurface surface;
    private readonly WindowDevice device;
    private readonly FramePacer pacer = new();
    private readonly NativeMemory memory = new();
    private readonly World world;
    private GCHandle self;
    private readonly SoundDevice sound;
    private Picture? icon;
    private bool isClosing;
    private bool isInFrame;
    private bool isShown;
    private bool drewLast;
    private int framesWithoutMovement;
    private long collectedThen;
    private double resizedAt = double.NegativeInfinity;

    private WindowHost(DesktopWindow window, WindowSurface surface, Store store)
    {
        this.window = window;
        this.surface = surface;
        device = new WindowDevice(window);
        world = new World(store: store) { Device = device };
        world.Pictures.ColorType = surface.ColorType;
        sound = new SoundDevice(world.Sound);
        ReadScreen();
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&WhileResizing, GCHandle.ToIntPtr(self));
    }

    /// <inheritdoc cref="Run(WindowSettings, Task{Store}, Action{World})"/>
    public static int Run(WindowSettings settings, Store store, Action<World> build) => Run(settings, Task.FromResult(store), build);

    /// <param name="store">May still be read while the window opens.</param>
    /// <returns>The exit code: not 0 where no window can be opened.</returns>
    public static int Run(WindowSettings settings, Task<Store> store, Action<World> build)
    {
        // Fonts take longer to open than all texts to draw; they do it while the window opens.
        _ = DrawingThreads.Run(static () => Font.Bold.Prepare("Time 0:00"));
        // Where a desktop has both, only Wayland shows sharp pictures on a scaled screen.
        if (OperatingSystem.IsLinux()) SDL_SetHintWithPriority("SDL_VIDEO_DRIVER", "wayland,x11", SDL_HintPriority.SDL_HINT_DEFAULT);
        // With its extended input, X11 reports quick clicks twice under window managers that raise the clicked window.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        // The click that brings the window to the front is meant for what lies under it.
        SDL_SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");
        // Windows would only let the task bar blink.
        SDL_SetHint("SDL_FORCE_RAISEWINDOW", "1");
        // Left open overnight, the program is no film that somebody watches.
        SDL_SetHint("SDL_VIDEO_ALLOW_SCREENSAVER", "1");
        // Task bars name windows after it.
        SDL_SetAppMetadata(settings.Title, (string?)null, settings.Title);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            Log.Error($"{settings.Title} needs a screen to open its window on: {SDL_GetError()}");
            return 1;
        }
        EndFromOutside? end = null;
        try
        {
            using var host = Open(settings, store) ?? (TurnToX11() ? Open(settings, store) : null);
            if (host is null)
            {
                Log.Error($"{settings.Title} can't open its window: {SDL_GetError()}");
                return 1;
            }
            host.icon = settings.Icon;
            build(host.world);
            end = new EndFromOutside(host.world.Store);
            host.Loop(end);
            end.Insist();
            return 0;
        }
        finally
        {
            SDL_Quit();
            end?.Dispose();
        }
    }

    private static WindowHost? Open(WindowSettings settings, Task<Store> store)
    {
        // Only pixels: a buffer for depths would be as large as the picture itself.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        var window = DesktopWindow.Open(settings, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        WindowSurface? surface = window is null ? null : GpuSurface.TryCreate(window.Handle);
        if (surface is null)
        {
            Log.Warning($"Drawing with the processor, as the graphics card can't be used: {SDL_GetError()}");
            window?.Dispose();
            window = DesktopWindow.Open(settings, 0);
            if (window is not null) surface = CpuSurface.TryCreate(window.Handle);
        }
        return surface is null ? null : new WindowHost(window!, surface, store.GetAwaiter().GetResult());
    }

    /// <summary>Nothing can be drawn on Wayland without EGL; most such desktops show programs for X11, too.</summary>
    private static bool TurnToX11()
    {
        if (SDL_GetCurrentVideoDriver() != "wayland") return false;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_SetHint("SDL_VIDEO_DRIVER", "x11");
        return SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private void Loop(EndFromOutside end)
    {
        while (true)
        {
            TakeEvents();
            if (isClosing || end.IsDue || device.IsClosing) break;
            Frame();
            var rest = pacer.RestUntilNext(world.IsMinimised ? FramesPerSecondMinimised : device.TargetFrameRate);
            if (rest > TimeSpan.Zero) SDL_DelayNS((ulong)rest.TotalNanoseconds);
            world.IsAtRest = framesWithoutMovement >= FramesUntilStill && !drewLast;
            if (!world.IsAtRest) continue;
            CollectGarbage();
            memory.GiveBack(world.Pictures.FreedBytes, surface);
            SDL_WaitEventTimeout(null, StillPauseMilliseconds);
            pacer.Restart();
        }
        world.Quit();
    }

    /// <summary>Now, so that it doesn't hold up something that moves.</summary>
    private void CollectGarbage()
    {
        const long worthIt = 256 << 10;
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        if (allocated - collectedThen < worthIt) return;
        collectedThen = allocated;
        GC.Collect(1);
    }

    private void Frame()
    {
        isInFrame = true;
        if (window.MustReappear) Reappear();
        world.Frame();
        var draws = world.NeedsDrawing && !world.IsMinimised && !window.MustReappear && Draw();
        // What changes now and then, as a clock does, doesn't move.
        framesWithoutMovement = draws && drewLast ? 0 : framesWithoutMovement + 1;
        drewLast = draws;
        world.EndFrame();
        KeepTextInput();
        isInFrame = false;
        sound.FollowMixer();
    }

    private void Reappear()
    {
        window.Reappear(surface);
        isShown = false;
        ReadScreen();
    }

    /// <returns>False when everything looks as before.</returns>
    private bool Draw()
    {
        var canvas = surface.Begin((int)device.ScreenSize.X, (int)device.ScreenSize.Y);
        var isResized = world.SecondsSince(resizedAt) < SecondsOfResize;
        if (!isShown) SceneView.DrawExactly(world, canvas);
        else if (!SceneView.Draw(world, canvas, onlyChanges: surface.KeepsPicture && !isResized)) return false;
        else if (isResized && world.Drawer.HasGaps)
        {
            world.Pictures.Finish(MostMillisecondsForGaps);
            SceneView.Draw(world, canvas);
        }
        // Hidden until now, so that nobody sees an empty window.
        if (!isShown) SDL_ShowWindow(window.Handle);
        surface.Show();
        if (isShown) return true;
        isShown = true;

        // The first picture doesn't share its processors with it.
        if (icon is not null) WindowIcon.Draw(icon, world, SetIcon);
        Log.Information($"First frame drawn by the {surface.Name}");
        return true;
    }

    /// <summary>Screen keyboards and input methods only show up while a text is edited.</summary>
    private void KeepTextInput()
    {
        var focus = world.Input.KeyboardFocus;
        if (focus is not null) device.ShowTextArea(focus.Area, focus.Caret);
        if (focus is not null == SDL_TextInputActive(window.Handle)) return;
        if (focus is not null) SDL_StartTextInput(window.Handle);
        else SDL_StopTextInput(window.Handle);
    }

    private void TakeEvents()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next)) Take(in next);
    }

    private void Take(in SDL_Event input)
    {
        switch (input.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                isClosing = true;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                var (x, y) = Pixels(input.motion.x, input.motion.y);
                world.Input.PointerMoved(x, y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when Button(input.button.button) is { } button:
                (x, y) = Pixels(input.button.x, input.button.y);
                world.Input.PointerPressed(x, y, button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when Button(input.button.button) is { } button:
                (x, y) = Pixels(input.button.x, input.button.y);
                world.Input.PointerReleased(x, y, button);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                world.Input.PointerLeft();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                (x, y) = Pixels(input.wheel.mouse_x, input.wheel.mouse_y);
                world.Input.Wheel(x, y, input.wheel.x, input.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !input.key.repeat || world.Input.KeyboardFocus is not null:
                world.Input.KeyPressed(WindowKeys.Key(input.key.key), WindowKeys.Modifiers(input.key.mod));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                world.Input.TextTyped(input.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                world.SetFocus(input.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
                // Some title bars take their new colour with the next frame.
                world.Invalidate();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                world.IsMinimised = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                world.IsMinimised = false;
                world.Invalidate();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                world.Invalidate();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED
                or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED
                or SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                ReadScreen();
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED:
                sound.Leave();
                break;
        }
    }

    private void SetIcon(WindowIcon icon) => icon.ShowOn(window.Handle);

    private void ReadScreen()
    {
        device.ReadScreen();
        if (world.ScreenSize != device.ScreenSize) resizedAt = world.PreciseTime;
        world.DisplayScale = device.DisplayScale;
        world.ScreenSize = device.ScreenSize;
        world.Pictures.MostBytes = PictureCache.BytesFor(device.ScreenSize);
        world.Invalidate();
    }

    /// <summary>The window system counts from the upper left corner in units of the desktop.</summary>
    private (float X, float Y) Pixels(float x, float y)
    {
        var density = device.PixelDensity;
        return (x * density, device.ScreenSize.Y - y * density);
    }

    private static PointerButton? Button(byte number) => number switch
    {
        1 => PointerButton.Left,
        2 => PointerButton.Middle,
        3 => PointerButton.Right,
        _ => null,
    };

    /// <summary>Some systems keep the program waiting while the player drags the window's edge; they call this meanwhile.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool WhileResizing(IntPtr self, SDL_Event* input)
    {
        var host = (WindowHost)GCHandle.FromIntPtr(self).Target!;
        if (input->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && input->window.data1 == 1 && host is { isInFrame: false, isShown: true })
        {
            host.ReadScreen();
            host.Frame();
        }
        return true;
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&WhileResizing, GCHandle.ToIntPtr(self));
        self.Free();
        sound.Dispose();
        surface.Dispose();
        window.Dispose();
    }
}
