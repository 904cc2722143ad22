using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// Runs a world without a screen, in time that only goes on when told: for tests and pictures. Places are in pixels
/// from the lower left corner, like all of the scene's.
/// </summary>
public sealed class HeadlessHost : IDisposable
{
    public HeadlessHost(int width = 1074, int height = 1905, Store? store = null)
    {
        World = new World(Clock, store) { Device = Device };
        Resize(width, height);
    }

    public ManualClock Clock { get; } = new();
    public Device Device { get; } = new();
    public World World { get; }

    public float FrameSeconds { get; set; } = 1 / 60f;

    /// <summary>How many frames a window would have had to draw anew.</summary>
    public int Redraws { get; private set; }

    /// <summary>Called in those frames, for somebody who looks.</summary>
    public Action? Draws { get; set; }

    public void Frames(int count = 1)
    {
        for (; count > 0; count--) Frame(FrameSeconds);
    }

    public void Seconds(float seconds)
    {
        for (; seconds > 1e-4f; seconds -= FrameSeconds) Frame(Math.Min(seconds, FrameSeconds));
    }

    /// <summary>Runs frames until the condition holds.</summary>
    /// <returns>False when the time was up before.</returns>
    public bool Until(Func<bool> condition, float mostSeconds = 10)
    {
        for (; mostSeconds > 0; mostSeconds -= FrameSeconds)
        {
            if (condition()) return true;
            Frame(FrameSeconds);
        }
        return condition();
    }

    /// <summary>The same for what comes from outside: frames go by in real time.</summary>
    public bool WaitFor(Func<bool> condition, float mostSeconds = 60)
    {
        for (var limit = Environment.TickCount64 + (long)(mostSeconds * 1000); !condition(); Frames())
        {
            if (Environment.TickCount64 > limit) return false;
            Thread.Sleep(1);
        }
        return true;
    }

    private void Frame(float seconds)
    {
        Clock.Advance(seconds);
        World.Frame();
        if (World.NeedsDrawing)
        {
            Redraws++;
            Draws?.Invoke();
        }
        World.EndFrame();
    }

    public void Press(Vector2 at)
    {
        World.Input.PointerPressed(at.X, at.Y);
        Frames();
    }

    public void Move(Vector2 to)
    {
        World.Input.PointerMoved(to.X, to.Y);
        Frames();
    }

    public void Release(Vector2 at)
    {
        World.Input.PointerReleased(at.X, at.Y);
        Frames();
    }

    public void Tap(Vector2 at)
    {
        Press(at);
        Release(at);
    }

    public void Tap(Node node) => Tap(CenterOf(node));

    /// <summary>Press, a few moves and the release, one a frame.</summary>
    public void Drag(Vector2 from, Vector2 to, int steps = 5)
    {
        Press(from);
        for (var step = 1; step <= steps; step++) Move(Vector2.Lerp(from, to, step / (float)steps));
        Release(to);
    }

    public void Type(string text)
    {
        World.Input.TextTyped(text);
        Frames();
    }

    public void PressKey(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        World.Input.KeyPressed(key, modifiers);
        Frames();
    }

    public void SetFocus(bool hasFocus)
    {
        World.SetFocus(hasFocus);
        Frames();
    }

    /// <param name="width">In units of the desktop: the scale says how many pixels each has.</param>
    public void Resize(int width, int height, float scale = 1)
    {
        Device.ScreenSize = new Vector2(Math.Max(1, MathF.Round(width * scale)), Math.Max(1, MathF.Round(height * scale)));
        Device.SafeArea = new Rect(0, 0, Device.ScreenSize.X, Device.ScreenSize.Y);
        Device.DisplayScale = scale;
        Device.DotsPerInch = 96 * scale;
        World.DisplayScale = scale;
        World.ScreenSize = Device.ScreenSize;
    }

    public static Vector2 CenterOf(Node node) => Vector2.Transform(node.Rect.Center, node.ToScreen);

    /// <summary>The scene as it stands, as a PNG.</summary>
    public byte[] Picture() => SceneView.Picture(World);

    /// <summary>Other worlds may follow on this thread: the scene ends too, so that it no longer listens to anything.</summary>
    public void Dispose()
    {
        World.Quit();
        World.Root.DestroyChildren();
    }
}
