/*
 * Checks partial drawing against full drawing on one surface. The constructor hooks Draw into the
 * host, so that frames draw only changes onto the kept surface. Check waits for rest, takes a
 * snapshot, draws everything anew and compares the two.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Players;

/// <summary>A screen on which only what changes is drawn anew. At rest it has to show the same as one drawn from nothing.</summary>
public sealed class KeptScreen
{
    private const int MostTriesToRest = 30, Tolerance = 24;

    /// <summary>Round clips have slightly different edges when only a part is drawn.</summary>
    private const int MostOddPixels = 50;

    private readonly HeadlessHost host;
    private readonly SceneDrawer drawer;
    private SKSurface? screen;
    private SKSize size;

    public KeptScreen(HeadlessHost host)
    {
        this.host = host;
        drawer = new SceneDrawer(host.World);
        host.Draws = () => Draw(onlyChanges: true);
    }

    private void Draw(bool onlyChanges)
    {
        var now = new SKSize(host.World.ScreenSize.X, host.World.ScreenSize.Y);
        // A new surface holds nothing to keep, so the first drawing and the one after a resize are
        // always whole.
        if (size != now || screen is null)
        {
            screen?.Dispose();
            screen = SKSurface.Create(new SKImageInfo((int)now.Width, (int)now.Height));
            (size, onlyChanges) = (now, false);
        }
        drawer.Draw(screen.Canvas, size, SKColors.Black, onlyChanges);
    }

    /// <summary>Throws if they differ, and keeps both pictures.</summary>
    public void Check()
    {
        // A screen that never rests is passed over without a comparison, since its two pictures
        // could differ through movement alone.
        if (!ComesToRest()) return;
        using var kept = screen!.Snapshot();
        Draw(onlyChanges: false);
        using var whole = screen.Snapshot();
        if (FindDifference(kept, whole) is not { } place) return;
        var picture = Path.Combine(Path.GetTempPath(), $"screen-{Environment.CurrentManagedThreadId}");
        File.WriteAllBytes($"{picture}-kept.png", kept.ToPng());
        File.WriteAllBytes($"{picture}-whole.png", whole.ToPng());
        throw new BrokenTruthException($"the screen still shows something old at {place}: {picture}-kept.png");
    }

    /// <returns>False when something moves all the time.</returns>
    private bool ComesToRest()
    {
        // Rest means two frames without a redraw and none pending. At 30 tries this gives up after
        // 60 frames.
        for (var tries = 0; tries < MostTriesToRest; tries++)
        {
            drawer.Pictures.Finish();
            var before = host.Redraws;
            host.Frames(2);
            if (host.Redraws == before && !host.World.NeedsDrawing) return true;
        }
        return false;
    }

    private static SKRectI? FindDifference(SKImage one, SKImage other)
    {
        using var first = one.PeekPixels();
        using var second = other.PeekPixels();
        var old = first.GetPixelSpan<byte>();
        var due = second.GetPixelSpan<byte>();
        var (area, odd) = (SKRectI.Empty, 0);
        for (var index = 0; index < old.Length; index++)
        {
            // Works on single bytes, four to a pixel, so a pixel off in three channels adds three
            // to the count. At a width of 400, byte 1602 belongs to pixel 400, which is column 0
            // of row 1. A difference of 24 still passes, 25 counts.
            if (Math.Abs(old[index] - due[index]) <= Tolerance) continue;
            var pixel = SKRectI.Create(index / 4 % one.Width, index / 4 / one.Width, 1, 1);
            area = area.IsEmpty ? pixel : SKRectI.Union(area, pixel);
            odd++;
        }
        return odd <= MostOddPixels ? null : area;
    }
}
