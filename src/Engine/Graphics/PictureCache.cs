using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// Pictures as pixels, each made once for every size that is shown. Those unused for the longest time go when they
/// take too much memory. Belongs to one thread; only the drawing itself may happen on others.
/// </summary>
public sealed class PictureCache
{
    [ThreadStatic] private static PictureCache? current;

    private readonly Dictionary<RasterKey, Raster> rasters = [];
    private long bytes;
    private long frame;

    public static PictureCache Current => current ??= new PictureCache();

    public long MostBytes { get; set; } = 256L << 20;

    /// <summary>A screen's pictures rarely fill it more than a few times; the rest had the sizes of an earlier window.</summary>
    public void FitTo(Vector2 screen) => MostBytes = Math.Max(64L << 20, 8 * 4 * (long)(screen.X * screen.Y));

    /// <summary>False where nobody looks: nothing was ever drawn.</summary>
    public bool IsInUse => frame > 0;

    /// <summary>Draws a picture on another thread ahead of its use. It must not depend on anything that changes meanwhile.</summary>
    /// <param name="size">In units of the node that will show it.</param>
    public static Task Prepare(Picture picture, SKSize size, float pixelsPerUnit)
    {
        var key = RasterKey.For(picture, size, pixelsPerUnit, pixelsPerUnit);
        if (Current.rasters.TryGetValue(key, out var known)) return known.Drawing ?? Task.CompletedTask;
        return Current.Add(new Raster(key, isAhead: true)).Drawing!;
    }

    /// <summary>For pictures that look different from now on, as when the colours of all screens change.</summary>
    public void Clear()
    {
        foreach (var raster in rasters.Values) raster.Drop();
        rasters.Clear();
        bytes = 0;
    }

    internal void BeginFrame() => frame++;

    internal Raster Get(in RasterKey key)
    {
        if (!rasters.TryGetValue(key, out var raster)) raster = Add(new Raster(key, isAhead: false));
        Use(raster);
        return raster;
    }

    internal void Use(Raster raster) => raster.LastUse = frame;

    private Raster Add(Raster raster)
    {
        raster.LastUse = frame;
        rasters.Add(raster.Key, raster);
        bytes += raster.Key.Bytes;
        if (bytes > MostBytes) DropOldest();
        return raster;
    }

    private void DropOldest()
    {
        foreach (var raster in rasters.Values.Where(raster => raster.LastUse < frame).OrderBy(raster => raster.LastUse).ToArray())
        {
            rasters.Remove(raster.Key);
            bytes -= raster.Key.Bytes;
            raster.Drop();
            if (bytes < MostBytes * 3 / 4) return;
        }
    }
}

/// <summary>A picture in one size: units for its lines and corners, pixels for its sharpness.</summary>
internal readonly record struct RasterKey(Picture Picture, SKSize Size, int PixelWidth, int PixelHeight)
{
    public const int MostPixels = 8192;

    public static RasterKey For(Picture picture, SKSize size, float horizontalScale, float verticalScale) => new(picture, size,
        Math.Clamp((int)MathF.Round(size.Width * horizontalScale), 1, MostPixels),
        Math.Clamp((int)MathF.Round(size.Height * verticalScale), 1, MostPixels));

    public float HorizontalScale => PixelWidth / Math.Max(1e-3f, Size.Width);
    public float VerticalScale => PixelHeight / Math.Max(1e-3f, Size.Height);

    /// <summary>So large that it is drawn smaller and stretched.</summary>
    public bool IsLimited => PixelWidth == MostPixels || PixelHeight == MostPixels;

    public long Bytes => 4L * PixelWidth * PixelHeight;
}

/// <summary>The pixels of a picture, with room around them for what reaches beyond its rectangle.</summary>
internal sealed class Raster
{
    private const int MostTints = 4;

    private readonly List<(SKColorF Tint, SKImage Image)> tinted = [];
    private SKImage? image;

    public Raster(in RasterKey key, bool isAhead)
    {
        Key = key;
        var reach = key.Picture.Overhang(key.Size);
        MarginX = (int)MathF.Ceiling(reach * key.HorizontalScale);
        MarginY = (int)MathF.Ceiling(reach * key.VerticalScale);
        if (isAhead) Drawing = Task.Run(() => image = Draw());
        else image = Draw();
    }

    public RasterKey Key { get; }
    public Task? Drawing { get; }
    public long LastUse { get; set; }
    public bool IsDropped { get; private set; }

    /// <summary>The room on every side, in pixels.</summary>
    public int MarginX { get; }

    /// <inheritdoc cref="MarginX"/>
    public int MarginY { get; }

    public SKImage Image
    {
        get
        {
            if (image is null) Drawing?.Wait();
            return image!;
        }
    }

    public bool IsReady => Drawing is null or { IsCompleted: true };

    /// <summary>The same pixels multiplied with a colour, which takes too long to do anew in each frame.</summary>
    public SKImage ImageIn(SKColorF tint, SKColorFilter filter)
    {
        foreach (var known in tinted)
            if (known.Tint == tint) return known.Image;
        if (tinted.Count == MostTints) DropTinted();
        using var surface = SKSurface.Create(new SKImageInfo(Image.Width, Image.Height));
        using var paint = new SKPaint { ColorFilter = filter };
        surface.Canvas.DrawImage(Image, 0, 0, SKSamplingOptions.Default, paint);
        tinted.Add((tint, surface.Snapshot()));
        return tinted[^1].Image;
    }

    private void DropTinted()
    {
        foreach (var known in tinted) known.Image.Dispose();
        tinted.Clear();
    }

    public void Drop()
    {
        IsDropped = true;
        DropTinted();
        if (Drawing is { IsCompleted: false }) return;
        image?.Dispose();
    }

    private SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Key.PixelWidth + 2 * MarginX, Key.PixelHeight + 2 * MarginY,
            SKImageInfo.PlatformColorType, Key.Picture.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.Translate(MarginX, MarginY);
        canvas.Scale(Key.HorizontalScale, Key.VerticalScale);
        try { Key.Picture.Draw(canvas, Key.Size); }
        catch (Exception exception) { Log.Error($"The picture {Key.Picture} can't be drawn: {exception}"); }
        return surface.Snapshot();
    }
}
