/*
 * Times a frame of CardScene without a window in four ways: still, moving, moving with real
 * drawing, and as a bare loop. The first three share one world and scene through the local
 * function Engine, which moves the cards, runs the frame, draws and ends it. Report does the
 * timing and the output for all four.
 */
using System.Diagnostics;
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Benchmarks;

/// <summary>A frame of the full board without a window: the engine's own work, and drawing against a bare loop.</summary>
internal static class SceneDrawing
{
    private const int Frames = 300;
    private static readonly SKSize Size = new(1280, 900);

    public static void Run()
    {
        var world = new World(new ManualClock()) { ScreenSize = new Vector2(Size.Width, Size.Height) };
        var scene = new CardScene(world);
        var drawer = new SceneDrawer(world);
        // Takes drawing calls and paints nothing, so what remains is the engine's own work.
        using var nowhere = new SKNoDrawCanvas((int)Size.Width, (int)Size.Height);
        using var surface = SKSurface.Create(new SKImageInfo((int)Size.Width, (int)Size.Height));
        // The smaller ratio lets the whole board fit: 1280 / 1905 = 0.672 against 900 / 1074 =
        // 0.838.
        var scale = Math.Min(Size.Width / 1905, Size.Height / 1074);
        var faces = CardScene.BareFaces(scale);

        void Engine(SKCanvas canvas, bool moves)
        {
            if (moves) scene.Advance();
            world.Frame();
            drawer.Draw(canvas, Size);
            world.EndFrame();
        }

        Report("Own work, nothing changes", _ => Engine(nowhere, moves: false));
        Report("Own work, half the cards move", _ => Engine(nowhere, moves: true));
        Report("With drawing on the processor", _ => Engine(surface.Canvas, moves: true));
        Report("Bare loop on the processor", frame => CardScene.DrawBare(surface.Canvas, faces, frame, scale, Size));
    }

    private static void Report(string name, Action<int> draw)
    {
        // An unmeasured pass first, so that compiling methods and filling caches isn't counted.
        for (var frame = 0; frame < Frames; frame++) draw(frame);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        for (var frame = 0; frame < Frames; frame++) draw(frame);
        Console.WriteLine($"{name,-32} {watch.Elapsed.TotalMilliseconds / Frames,7:0.000} ms a frame, "
            + $"{(GC.GetAllocatedBytesForCurrentThread() - allocated) / Frames,6} bytes");
    }
}
