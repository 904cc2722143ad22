using SkiaSharp;

namespace Calyra.Engine;

/// <summary>A picture in one size and mode: units for its lines and corners, pixels for its sharpness.</summary>
internal readonly record struct RasterKey(Picture Picture, SKSize Size, int PixelWidth, int PixelHeight, bool IsDark)
{
    public const int MostPixels = 8192;

    /// <summary>Only the <see cref="Picture.Core"/> of it: its middle is stretched to the size that is shown.</summary>
    public bool IsCore { get; private init; }

    /// <summary>All of the picture.</summary>
    public static RasterKey Whole(Picture picture, SKSize size, float horizontalScale, float verticalScale, bool isDark) => new(picture, size,
        Math.Clamp((int)MathF.Round(size.Width * horizontalScale), 1, MostPixels),
        Math.Clamp((int)MathF.Round(size.Height * verticalScale), 1, MostPixels), isDark);

    /// <summary>As much of the picture as has to be drawn.</summary>
    public static RasterKey For(Picture picture, SKSize size, float horizontalScale, float verticalScale, bool isDark)
    {
        var core = picture.Core(size);
        core = new SKSize(CoreLength(core.Width, size.Width, horizontalScale), CoreLength(core.Height, size.Height, verticalScale));
        return Whole(picture, core, horizontalScale, verticalScale, isDark) with { IsCore = core != size };
    }

    /// <summary>Whole pixels, so that corners are as large as in a picture that isn't stretched, and some between them for the middle.</summary>
    private static float CoreLength(float core, float whole, float scale)
    {
        const int middle = 4;
        var pixels = MathF.Ceiling(core * scale) + middle;
        return pixels < whole * scale ? pixels / scale : whole;
    }

    public float HorizontalScale => PixelWidth / Math.Max(1e-3f, Size.Width);
    public float VerticalScale => PixelHeight / Math.Max(1e-3f, Size.Height);

    /// <summary>So large that it is drawn smaller and stretched.</summary>
    public bool IsLimited => PixelWidth == MostPixels || PixelHeight == MostPixels;
}

/// <summary>The pixels of a picture, with room around them for what reaches beyond its rectangle.</summary>
internal sealed class Raster
{
    /// <summary>To fetch the memory for so much takes a quarter of a frame.</summary>
    public const int StripBytes = 3 << 19;

    private readonly Lock access = new();
    private readonly SKColorType colorType;
    private SKImage[] strips = [];
    private int arrived;
    private bool followsMode;

    public Raster(in RasterKey key, SKColorType colorType)
    {
        Key = key;
        this.colorType = colorType;
        var reach = key.Picture.Overhang(key.Size);
        MarginX = (int)MathF.Ceiling(reach * key.HorizontalScale);
        MarginY = (int)MathF.Ceiling(reach * key.VerticalScale);
    }

    public RasterKey Key { get; }
    public Task Drawing { get; private set; } = Task.CompletedTask;

    /// <summary>Ends after the <see cref="Drawing"/>, when somebody was told of it.</summary>
    public Task Announcement { get; private set; } = Task.CompletedTask;

    /// <summary>Numbers of frames</summary>
    public long FirstUse { get; init; }

    /// <inheritdoc cref="FirstUse"/>
    public long LastUse { get; set; }
    public bool WasShown { get; set; }
    public bool IsDropped { get; private set; }

    /// <summary>The room on every side, in pixels.</summary>
    public int MarginX { get; }

    /// <inheritdoc cref="MarginX"/>
    public int MarginY { get; }

    public int Width => Key.PixelWidth + 2 * MarginX;
    public int Height => Key.PixelHeight + 2 * MarginY;
    public long Bytes => 4L * Width * Height;

    /// <summary>Null until it <see cref="IsReady"/>, for a picture that failed, and for one as large as a screen, which only the methods here draw.</summary>
    public SKImage? Image => strips.Length == 1 ? strips[0] : null;

    public bool IsEmpty => strips.Length == 0;

    public bool IsReady => Drawing.IsCompleted && !IsDropped;

    /// <summary>These are the pixels that the key asks for, or the same ones made for the other mode.</summary>
    public bool Fits(in RasterKey wanted) => Key == wanted || !followsMode && Key == wanted with { IsDark = Key.IsDark };

    public void Draw()
    {
        SKImage[] drawn = [];
        try { followsMode = ColorMode.Draw(Key.IsDark, () => drawn = DrawPixels()); }
        catch (Exception exception) { Log.Error($"The picture {Key.Picture} can't be drawn: {exception}"); }
        lock (access)
        {
            strips = drawn;
            if (IsDropped) DisposeStrips();
        }
    }

    private SKImage[] DrawPixels()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height,
            colorType, Key.Picture.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul));
        surface.Canvas.Translate(MarginX, MarginY);
        surface.Canvas.Scale(Key.HorizontalScale, Key.VerticalScale);
        Key.Picture.Draw(surface.Canvas, Key.Size);
        var whole = surface.Snapshot();
        return Key.Picture.IsOpaque && Bytes > StripBytes ? CutIntoStrips(whole) : [whole];
    }

    private static SKImage[] CutIntoStrips(SKImage whole)
    {
        using (whole)
        {
            var height = Math.Max(1, StripBytes / 4 / whole.Width);
            var strips = new SKImage[(whole.Height + height - 1) / height];
            for (var index = 0; index < strips.Length; index++)
                strips[index] = whole.Subset(SKRectI.Create(0, index * height, whole.Width, Math.Min(height, whole.Height - index * height)));
            return strips;
        }
    }

    /// <summary>
    /// The first drawing of a large picture copies it to the graphics card, which holds up the frame. So it gets there in
    /// strips, one a frame, before it is to be seen: a pixel of each, hardly visible.
    /// </summary>
    /// <returns>False while there are more to come.</returns>
    public bool Arrive(SKCanvas canvas)
    {
        if (arrived < strips.Length - 1)
        {
            using var faint = new SKPaint { ColorF = new SKColorF(0, 0, 0, 1 / 255f) };
            var pixel = SKRectI.Create(canvas.DeviceClipBounds.Location, new SKSizeI(1, 1));
            canvas.Save();
            canvas.SetMatrix(SKMatrix.Identity);
            canvas.ClipRect(pixel);
            canvas.DrawImage(strips[arrived], pixel.Left, pixel.Top, SKSamplingOptions.Default, faint);
            canvas.Restore();
        }
        return ++arrived >= strips.Length;
    }

    public bool HasArrived => arrived >= strips.Length;

    /// <summary>It wasn't shown for a while: the graphics card may have thrown it out.</summary>
    public void ArriveAgain() => arrived = 0;

    /// <summary>What the next frame has to copy of it.</summary>
    public long ArrivingBytes => Math.Min(Bytes, StripBytes);

    /// <param name="done">Called on the thread that drew it, when it is ready.</param>
    public void DrawElsewhere(Action done)
    {
        Drawing = DrawingThreads.Run(() =>
        {
            if (!IsDropped) Draw();
        });
        Announcement = Drawing.ContinueWith(_ => done(), TaskContinuationOptions.ExecuteSynchronously);
    }

    public void Drop()
    {
        lock (access)
        {
            IsDropped = true;
            DisposeStrips();
        }
    }

    private void DisposeStrips()
    {
        foreach (var strip in strips) strip.Dispose();
        strips = [];
    }

    /// <summary>Draws it pixel for pixel, its middle as long as the place asks; <paramref name="place"/> is in pixels, without the room around it.</summary>
    public void DrawAt(SKCanvas canvas, SKRect place, SKPaint? paint)
    {
        if (IsEmpty) return;
        if (Key.IsCore) DrawStretched(canvas, SKRect.Inflate(place, MarginX, MarginY), paint);
        else if (strips.Length > 1) DrawStrips(canvas, SKRect.Create(place.Left, place.Top, Width, Height), paint);
        else canvas.DrawImage(strips[0], place.Left - MarginX, place.Top - MarginY, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// <summary>Draws it into an area of the canvas' own units, whatever their size.</summary>
    public void DrawInto(SKCanvas canvas, SKRect area, SKSamplingOptions sampling, SKPaint? paint)
    {
        if (IsEmpty) return;
        if (Key.IsCore)
        {
            var (horizontal, vertical) = (Key.HorizontalScale, Key.VerticalScale);
            canvas.Translate(area.Left, area.Top);
            canvas.Scale(1 / horizontal, 1 / vertical);
            DrawStretched(canvas, SKRect.Inflate(SKRect.Create(area.Width * horizontal, area.Height * vertical), MarginX, MarginY), paint);
        }
        else if (strips.Length > 1) DrawStrips(canvas, area, paint);
        else canvas.DrawImage(strips[0], SKRect.Inflate(area, MarginX * area.Width / Key.PixelWidth, MarginY * area.Height / Key.PixelHeight), sampling, paint);
    }

    private void DrawStrips(SKCanvas canvas, SKRect area, SKPaint? paint)
    {
        // Smooth edges would let the ground through between two strips.
        if (paint is not null) paint.IsAntialias = false;
        var top = area.Top;
        foreach (var strip in strips)
        {
            var bottom = top + strip.Height * area.Height / Height;
            canvas.DrawImage(strip, new SKRect(area.Left, top, area.Right, bottom), new SKSamplingOptions(SKFilterMode.Linear), paint);
            top = bottom;
        }
        if (paint is not null) paint.IsAntialias = true;
    }

    private void DrawStretched(SKCanvas canvas, SKRect place, SKPaint? paint) =>
        canvas.DrawImageNinePatch(strips[0], SKRectI.Create(Width / 2, Height / 2, 1, 1), place, SKFilterMode.Linear, paint);
}
