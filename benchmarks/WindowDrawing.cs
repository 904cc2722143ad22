/*
 * Compares the frames of CardScene in an engine window with the same cards that DrawBare paints
 * into a plain OpenGL window. Run goes through the variants three times and keeps the least cost
 * of each. In WithEngine a Driver component moves the scene and counts frames; WithoutEngine has a
 * loop of its own. Both count on a Meter, which skips the warm-up, averages the frames after it
 * and then tells them to stop.
 */
using System.Diagnostics;
using Calyra.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Calyra.Benchmarks;

/// <summary>The full board in a real window, against the same cards drawn into a bare one.</summary>
internal static unsafe class WindowDrawing
{
    private const int Width = 1280, Height = 900, WarmUp = 60, Frames = 300;

    public static void Run()
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            Console.WriteLine("Without a screen, windows can't be measured (use xvfb-run).");
            return;
        }
        // Turn by turn, as other programs disturb both alike.
        var (board, picture, bare) = (Cost.Worst, Cost.Worst, Cost.Worst);
        for (var round = 0; round < 3; round++)
        {
            board = board.Least(WithEngine(hasPictureBehind: false));
            bare = bare.Least(WithoutEngine());
            picture = picture.Least(WithEngine(hasPictureBehind: true));
        }
        Console.WriteLine($"{"Bare window, 104 cards",-32} {bare}");
        Console.WriteLine($"{"Full board in the engine",-32} {board}, {board.Time / bare.Time:0.00} times the bare time");
        Console.WriteLine($"{"... before a picture",-32} {picture}, {picture.Time / bare.Time:0.00} times the bare time");
    }

    private static Cost WithEngine(bool hasPictureBehind)
    {
        var meter = new Meter();
        var exitCode = WindowHost.Run(new WindowSettings("Full board", Width, Height), new Store(), world =>
        {
            // Leaves only 0.1 ms for a frame, so that the frame rate limit doesn't become the
            // result.
            world.Device.TargetFrameRate = 10_000;
            var scene = new CardScene(world, hasPictureBehind);
            // The callback fills the Driver's fields, which EachFrame uses without a check.
            world.Root.Add<Driver>(driver => (driver.Scene, driver.Meter) = (scene, meter));
        });
        // A failed run counts as the worst cost, so Least passes over it if another round
        // succeeds.
        return exitCode == 0 ? meter.Result : Cost.Worst;
    }

    private static Cost WithoutEngine()
    {
        // Each call ends with SDL_Quit, so each has to start SDL again.
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        var window = SDL_CreateWindow("Bare window", Width, Height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var meter = new Meter();
        // The block ends before the window is destroyed, as the surface draws into that window.
        using (var surface = GpuSurface.TryCreate(window) ?? throw new InvalidOperationException("no OpenGL"))
        {
            var scale = Math.Min(Width / 1905f, Height / 1074f);
            var faces = CardScene.BareFaces(scale);
            SDL_Event input;
            for (var frame = 0; !meter.IsDone; frame++)
            {
                // Takes the events away unread, so that the system doesn't regard the window as
                // hanging.
                while (SDL_PollEvent(&input)) { }
                CardScene.DrawBare(surface.Begin(Width, Height), faces, frame, scale, new SKSize(Width, Height));
                surface.Show();
                meter.CountFrame();
            }
        }
        SDL_DestroyWindow(window);
        SDL_Quit();
        return meter.Result;
    }

    /// <summary>Milliseconds a frame: on the clock, and of all processor cores together, which other programs disturb less.</summary>
    private readonly record struct Cost(double Time, double Work)
    {
        /// <summary>
        /// The start value for Least: any measured cost is smaller.
        /// </summary>
        public static readonly Cost Worst = new(double.MaxValue, double.MaxValue);

        /// <summary>
        /// Takes each number by itself, so they can come from different rounds: (5, 8) and (6, 7)
        /// give (5, 7).
        /// </summary>
        public Cost Least(Cost other) => new(Math.Min(Time, other.Time), Math.Min(Work, other.Work));

        public override string ToString() => $"{Time,7:0.00} ms a frame, {Work:0.00} ms of all cores";
    }

    private sealed class Meter
    {
        private long start;
        private TimeSpan work;
        private int frames;

        /// <summary>
        /// Becomes true with frame 361, one after the result was set.
        /// </summary>
        public bool IsDone => frames > WarmUp + Frames;
        public Cost Result { get; private set; }

        public void CountFrame()
        {
            // The clock starts at the end of frame 60 and is read at the end of frame 360, which
            // makes exactly 300 whole frames.
            if (++frames == WarmUp) (start, work) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
            if (frames != WarmUp + Frames) return;
            Result = new Cost(Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames, (Environment.CpuUsage.TotalTime - work).TotalMilliseconds / Frames);
        }
    }

    private sealed class Driver : Component, IEachFrame
    {
        public CardScene Scene = null!;
        public Meter Meter = null!;

        public void EachFrame()
        {
            Scene.Advance();
            Meter.CountFrame();
            if (Meter.IsDone) World!.Device.Close();
        }
    }
}
