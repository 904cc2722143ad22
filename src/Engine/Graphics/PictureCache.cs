using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// A world's pictures as pixels, each made once for every size that is shown. Other threads draw them, except for what is
/// done in no time. Those unused for the longest time go when they take too much memory.
/// </summary>
public sealed class PictureCache(World world)
{
    // In pixels. What a frame draws itself takes a millisecond or two of it.
    private const int LargestAtOnce = 128 * 128, MostAtOnce = 4 * LargestAtOnce;

    /// <summary>What was prepared and not shown by then isn't needed any more.</summary>
    private const int FramesToBeShown = 300;

    private readonly Dictionary<RasterKey, Raster> rasters = [];
    private readonly Dictionary<Picture, Raster> latest = [];
    private readonly Action drawAgain = world.Invalidate;
    private long bytes;

    // Numbers of frames
    private long drawnLast, drawnBefore;
    private int drawnAtOnce;
    private long arriving;

    public long MostBytes { get; set; } = 256L << 20;

    /// <summary>As the screen takes it: whatever has to change the order of its colours copies four times as long.</summary>
    public SKColorType ColorType { get; set; } = SKImageInfo.PlatformColorType;

    /// <summary>A screen's pictures rarely fill it more than a few times; the rest had the sizes of an earlier window.</summary>
    public static long BytesFor(Vector2 screen) => Math.Max(32L << 20, 3 * 4 * (long)(screen.X * screen.Y));

    /// <summary>All that made room so far.</summary>
    internal long FreedBytes { get; private set; }

    /// <summary>False where nobody looks: nothing was ever drawn.</summary>
    public bool IsInUse => drawnLast > 0;

    /// <summary>Draws a picture ahead of its use.</summary>
    /// <param name="size">In units of the node that will show it.</param>
    /// <param name="isDark">The present mode when none is given.</param>
    public Task Prepare(Picture picture, SKSize size, float pixelsPerUnit, bool? isDark = null)
    {
        if (isDark is { } other && StandIn(picture, other) is not null) return Task.CompletedTask;
        var key = RasterKey.For(picture, size, pixelsPerUnit, pixelsPerUnit, isDark ?? world.IsDark);
        return (rasters.GetValueOrDefault(key) ?? Add(key, isUrgent: false)).Drawing;
    }

    /// <summary>Waits for everything that other threads are drawing.</summary>
    public void Finish(int mostMilliseconds = Timeout.Infinite) => Task.WaitAll([.. rasters.Values.Select(raster => raster.Announcement)], mostMilliseconds);

    /// <summary>Takes up no more memory for what was drawn from a frame on, was shown and can't be seen now.</summary>
    public void ForgetSince(long frameNumber)
    {
        foreach (var raster in rasters.Values.Where(raster => raster.WasShown && raster.FirstUse >= frameNumber && raster.LastUse < drawnLast).ToArray()) Drop(raster);
    }

    public void Clear()
    {
        foreach (var raster in rasters.Values) raster.Drop();
        rasters.Clear();
        latest.Clear();
        bytes = 0;
    }

    /// <param name="isWhole">Off when only a part is drawn anew: the pictures around it are still on the screen.</param>
    internal void BeginFrame(bool isWhole)
    {
        (drawnAtOnce, arriving) = (0, 0);
        if (!isWhole || drawnLast == world.FrameNumber) return;
        (drawnBefore, drawnLast) = (drawnLast, world.FrameNumber);
    }

    /// <summary>Perhaps not ready yet.</summary>
    /// <param name="isUrgent">Nothing can stand in for it: what is small and quick is drawn now.</param>
    internal Raster Get(in RasterKey key, bool isUrgent)
    {
        if (!rasters.TryGetValue(key, out var raster)
            && !(rasters.TryGetValue(key with { IsDark = !key.IsDark }, out raster) && raster.IsReady && raster.Fits(key))) raster = Add(key, isUrgent);
        if (raster.LastUse < drawnBefore) raster.ArriveAgain();
        Use(raster);
        if (raster.IsReady) latest[raster.Key.Picture] = raster;
        return raster;
    }

    /// <summary>Whether a raster can be seen from now on. So many that are new in one frame would hold it up: the others wait.</summary>
    /// <param name="isUrgent">There is nothing else to show.</param>
    internal bool Arrives(Raster raster, SKCanvas canvas, bool isUrgent)
    {
        if (raster.HasArrived) return true;
        if (!isUrgent && arriving > 0 && arriving + raster.ArrivingBytes > Raster.StripBytes) return false;
        arriving += raster.ArrivingBytes;
        return raster.Arrive(canvas) || isUrgent;
    }

    internal void Use(Raster raster) => (raster.LastUse, raster.WasShown) = (world.FrameNumber, true);

    /// <summary>The picture as it was seen last or drawn ahead, perhaps in another size.</summary>
    internal Raster? StandIn(Picture picture, bool isDark) =>
        latest.GetValueOrDefault(picture) is { IsReady: true } raster && raster.Fits(raster.Key with { IsDark = isDark }) ? raster : null;

    private Raster Add(in RasterKey key, bool isUrgent)
    {
        var raster = new Raster(key, ColorType) { FirstUse = world.FrameNumber, LastUse = world.FrameNumber };
        var pixels = raster.Width * raster.Height;
        if (isUrgent && pixels <= LargestAtOnce && drawnAtOnce + pixels <= MostAtOnce && key.Picture.IsQuick)
        {
            drawnAtOnce += pixels;
            raster.Draw();
        }
        else raster.DrawElsewhere(() => world.Post(drawAgain));
        rasters.Add(key, raster);
        latest.TryAdd(key.Picture, raster);
        bytes += raster.Bytes;
        if (bytes > MostBytes) DropOldest();
        return raster;
    }

    private void DropOldest()
    {
        foreach (var raster in rasters.Values.Where(MayGo).OrderBy(raster => raster.LastUse).ToArray())
        {
            Drop(raster);
            if (bytes < MostBytes * 3 / 4) return;
        }
    }

    private void Drop(Raster raster)
    {
        rasters.Remove(raster.Key);
        if (latest.GetValueOrDefault(raster.Key.Picture) == raster) latest.Remove(raster.Key.Picture);
        bytes -= raster.Bytes;
        FreedBytes += raster.Bytes;
        raster.Drop();
    }

    /// <summary>It isn't on the screen, and nobody prepared it for one of the next frames.</summary>
    private bool MayGo(Raster raster) => raster.WasShown ? raster.LastUse < drawnBefore : raster.LastUse + FramesToBeShown < world.FrameNumber;
}
