using SkiaSharp;

namespace Calyra.Engine;

public enum ImageFill { Whole, FromLeft, FromRight, FromBottom, FromTop, Clockwise, CounterClockwise }

/// <summary>Shows a picture, or a plain rectangle when it has none.</summary>
public class Image : Graphic
{
    private Picture? picture;
    private bool keepsAspect;
    private ImageFill fill;
    private float fillAmount = 1;
    private CornerColors? gradient;
    private (ImageFill End, float Part) rim = (ImageFill.Whole, 1);

    private Raster? raster;
    private SKMatrix drawnAt;
    private bool wasDrawn;
    private SKColorFilter? tint;
    private SKColorF tintColor;
    private SKColorF drawnColor;
    private SKShader? shader;
    private (CornerColors, Raster?, SKRect) shaderFor;
    private SKPath? slice;
    private (ImageFill, float, SKRect) sliceFor;

    public Picture? Picture { get => picture; set => Change(ref picture, value); }

    /// <summary>The picture keeps its proportions, in the middle of the rectangle.</summary>
    public bool KeepsAspect { get => keepsAspect; set => Change(ref keepsAspect, value); }

    public ImageFill Fill { get => fill; set => Change(ref fill, value); }

    /// <summary>The part of the picture that is seen, from 0 to 1, when <see cref="Fill"/> isn't whole.</summary>
    public float FillAmount { get => fillAmount; set => Change(ref fillAmount, Math.Clamp(value, 0, 1)); }

    /// <summary>
    /// Shadows that reach beyond the rectangle are drawn only around this end of the picture, a part of its length: where
    /// many pictures hide most of each other, all shadows together would be black.
    /// </summary>
    public (ImageFill End, float Part) Rim { get => rim; set => Change(ref rim, value); }

    /// <summary>Multiplied with the picture and with <see cref="Graphic.Color"/>.</summary>
    public CornerColors? Gradient { get => gradient; set => Change(ref gradient, value); }

    /// <summary>Draws another picture ahead, on another thread, in the size it will have here.</summary>
    public Task Prepare(Picture next)
    {
        var area = Fitted(next, SKRect.Create(Node.Width, Node.Height));
        return PictureCache.Prepare(next, area.Size, Node.GetInParents<Canvas>()?.PixelsPerUnit ?? 1);
    }

    protected internal override float Reach =>
        picture?.Overhang(new SKSize(Node.Width, Node.Height)) ?? 0;

    protected internal override void Draw(SceneDrawer drawer)
    {
        if (fill != ImageFill.Whole && fillAmount <= 0) return;
        var area = picture is null ? drawer.Area : Fitted(picture, drawer.Area);
        if (area.Width <= 0 || area.Height <= 0) return;

        var isMoving = wasDrawn && drawnAt != drawer.ToPixels;
        if (isMoving) drawer.DrawAgain();

        var isCut = fill != ImageFill.Whole && fillAmount < 1;
        if (isCut)
        {
            drawer.Canvas.Save();
            drawer.Canvas.SetMatrix(drawer.ToPixels);
            if (fill < ImageFill.Clockwise) drawer.Canvas.ClipRect(CutStraight(area), antialias: true);
            else drawer.Canvas.ClipPath(CutRound(area), antialias: true);
        }
        if (picture is null) DrawPlain(drawer, area, isMoving);
        else DrawPicture(drawer, area, isMoving);
        if (isCut) drawer.Canvas.Restore();

        drawnAt = drawer.ToPixels;
        wasDrawn = true;
    }

    private SKRect Fitted(Picture shown, SKRect area)
    {
        var size = shown.Size;
        if (!keepsAspect || size.Width <= 0 || size.Height <= 0) return area;
        var scale = Math.Min(area.Width / size.Width, area.Height / size.Height);
        return SKRect.Create(area.MidX - size.Width * scale / 2, area.MidY - size.Height * scale / 2, size.Width * scale, size.Height * scale);
    }

    private void DrawPlain(SceneDrawer drawer, SKRect area, bool isMoving)
    {
        var paint = PaintFor(drawer, area, null)!;
        if (gradient is null && IsUpright(drawer.ToPixels) && !isMoving)
        {
            drawer.Canvas.SetMatrix(SKMatrix.Identity);
            drawer.Canvas.DrawRect(WholePixels(drawer.ToPixels.MapRect(area)), paint);
            return;
        }
        drawer.Canvas.SetMatrix(drawer.ToPixels);
        drawer.Canvas.DrawRect(area, paint);
    }

    /// <summary>Even the thinnest line keeps a pixel.</summary>
    private static SKRect WholePixels(SKRect area)
    {
        var (left, top) = (MathF.Round(area.Left), MathF.Round(area.Top));
        return new SKRect(left, top, Math.Max(left + 1, MathF.Round(area.Right)), Math.Max(top + 1, MathF.Round(area.Bottom)));
    }

    private void DrawPicture(SceneDrawer drawer, SKRect area, bool isMoving)
    {
        var matrix = drawer.ToPixels;
        var pixels = RasterFor(drawer, area, isMoving, out var isExact);
        var image = pixels.Image;
        var paint = PaintFor(drawer, area, pixels);
        if (gradient is null && paint?.ColorFilter is { } filter)
        {
            // A colour that lasts is worth pixels of its own; one that fades isn't.
            if (drawnColor == tintColor)
            {
                image = pixels.ImageIn(tintColor, filter);
                paint.ColorFilter = null;
            }
            else drawer.DrawAgain();
            drawnColor = tintColor;
        }
        var canvas = drawer.Canvas;
        if (isExact && gradient is null && IsUpright(matrix))
        {
            canvas.SetMatrix(SKMatrix.Identity);
            var corner = matrix.MapPoint(area.Left, area.Top);
            if (!isMoving) corner = new SKPoint(MathF.Round(corner.X), MathF.Round(corner.Y));
            var sampling = new SKSamplingOptions(SKFilterMode.Linear);
            var origin = corner - new SKPoint(pixels.MarginX, pixels.MarginY);
            if (rim.End == ImageFill.Whole) canvas.DrawImage(image, origin.X, origin.Y, sampling, paint);
            else
            {
                var (end, others) = SplitAtRim(pixels);
                if (paint is not null) paint.IsAntialias = false;
                canvas.DrawImage(image, end, SKRect.Create(origin + end.Location, end.Size), sampling, paint);
                canvas.DrawImage(image, others, SKRect.Create(origin + others.Location, others.Size), sampling, paint);
                if (paint is not null) paint.IsAntialias = true;
            }
            return;
        }
        canvas.SetMatrix(matrix);
        area.Inflate(pixels.MarginX / pixels.Key.HorizontalScale, pixels.MarginY / pixels.Key.VerticalScale);
        if (gradient is not null) canvas.DrawRect(area, paint!);
        else canvas.DrawImage(image, area, Sampling(matrix, pixels), paint);
    }

    /// <summary>The end with its shadows and the rest without, in pixels of the image.</summary>
    private (SKRect End, SKRect Others) SplitAtRim(Raster pixels)
    {
        var inner = SKRect.Create(pixels.MarginX, pixels.MarginY, pixels.Key.PixelWidth, pixels.Key.PixelHeight);
        var whole = SKRect.Inflate(inner, pixels.MarginX, pixels.MarginY);
        var (width, height) = (MathF.Round(inner.Width * rim.Part), MathF.Round(inner.Height * rim.Part));
        return rim.End switch
        {
            ImageFill.FromLeft => (whole with { Right = inner.Left + width }, inner with { Left = inner.Left + width }),
            ImageFill.FromRight => (whole with { Left = inner.Right - width }, inner with { Right = inner.Right - width }),
            ImageFill.FromTop => (whole with { Bottom = inner.Top + height }, inner with { Top = inner.Top + height }),
            _ => (whole with { Top = inner.Bottom - height }, inner with { Bottom = inner.Bottom - height }),
        };
    }

    /// <summary>
    /// At rest the pixels fit exactly. While the size changes they are stretched instead of drawn for every frame; those
    /// made first have the size the picture will have when all scales are back at 1.
    /// </summary>
    private Raster RasterFor(SceneDrawer drawer, SKRect area, bool isMoving, out bool isExact)
    {
        var (horizontal, vertical) = Scales(drawer.ToPixels);
        var wanted = RasterKey.For(picture!, area.Size, horizontal, vertical);
        isExact = !wanted.IsLimited;
        if (raster is { IsDropped: false } && raster.Key == wanted)
        {
            drawer.Pictures.Use(raster);
            return raster;
        }
        var resting = RasterKey.For(picture!, area.Size, drawer.PixelsPerUnit, drawer.PixelsPerUnit);
        var canStretch = raster is { IsDropped: false } && raster.Key.Picture == picture && !IsTooCoarse(raster.Key, wanted);
        if (!(isMoving && canStretch) && (wanted == resting || (wasDrawn && !isMoving)))
        {
            var next = drawer.Pictures.Get(wanted);

            // Another thread may still be drawing it: the old size will do for a moment.
            if (next.IsReady || !canStretch) return raster = next;
        }
        isExact = false;
        drawer.DrawAgain();
        if (!canStretch) return raster = drawer.Pictures.Get(resting);
        drawer.Pictures.Use(raster!);
        return raster!;
    }

    /// <summary>What stood there tiny before it grew has too few pixels to stretch.</summary>
    private static bool IsTooCoarse(in RasterKey present, in RasterKey wanted) =>
        wanted.PixelWidth > 2 * present.PixelWidth || wanted.PixelHeight > 2 * present.PixelHeight;

    private static (float Horizontal, float Vertical) Scales(in SKMatrix matrix) =>
        matrix is { SkewX: 0, SkewY: 0 } ? (Math.Abs(matrix.ScaleX), Math.Abs(matrix.ScaleY))
        : (MathF.Sqrt(matrix.ScaleX * matrix.ScaleX + matrix.SkewY * matrix.SkewY),
            MathF.Sqrt(matrix.SkewX * matrix.SkewX + matrix.ScaleY * matrix.ScaleY));

    private static bool IsUpright(in SKMatrix matrix) => matrix is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 };

    private static SKSamplingOptions Sampling(in SKMatrix matrix, Raster pixels) =>
        Scales(matrix).Vertical < 0.5f * pixels.Key.VerticalScale
            ? new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear) : new SKSamplingOptions(SKFilterMode.Linear);

    /// <returns>Null when the pixels are drawn as they are.</returns>
    private SKPaint? PaintFor(SceneDrawer drawer, SKRect area, Raster? pixels)
    {
        var isWhite = Color is { Red: 1, Green: 1, Blue: 1 };
        var alpha = Color.Alpha * drawer.Alpha;
        if (pixels is not null && gradient is null && isWhite && alpha == 1) return null;

        var paint = drawer.Paint;
        paint.Style = SKPaintStyle.Fill;
        paint.Shader = gradient is null ? null : GradientOver(area, pixels);
        var isPlain = pixels is null && gradient is null;
        paint.ColorF = isPlain ? Color.WithAlpha(alpha) : new SKColorF(1, 1, 1, alpha);
        paint.ColorFilter = isWhite || isPlain ? null : Tint();
        return paint;
    }

    private SKColorFilter Tint()
    {
        var opaque = Color.WithAlpha(1);
        if (tint is not null && tintColor == opaque) return tint;
        tint?.Dispose();
        tintColor = opaque;
        return tint = SKColorFilter.CreateBlendMode((SKColor)opaque, SKBlendMode.Modulate);
    }

    private SKShader GradientOver(SKRect area, Raster? pixels)
    {
        if (shader is not null && shaderFor == (gradient!, pixels, area)) return shader;
        shader?.Dispose();
        shaderFor = (gradient!, pixels, area);
        shader = gradient!.ShaderFor(area);
        if (pixels is null) return shader;
        using var colors = shader;
        using var image = pixels.Image.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear),
            new SKMatrix(
                1 / pixels.Key.HorizontalScale, 0, area.Left - pixels.MarginX / pixels.Key.HorizontalScale,
                0, 1 / pixels.Key.VerticalScale, area.Top - pixels.MarginY / pixels.Key.VerticalScale, 0, 0, 1));
        return shader = SKShader.CreateBlend(SKBlendMode.Modulate, image, colors);
    }

    private SKRect CutStraight(SKRect area) => fill switch
    {
        ImageFill.FromLeft => area with { Right = area.Left + area.Width * fillAmount },
        ImageFill.FromRight => area with { Left = area.Right - area.Width * fillAmount },
        ImageFill.FromTop => area with { Bottom = area.Top + area.Height * fillAmount },
        _ => area with { Top = area.Bottom - area.Height * fillAmount },
    };

    /// <summary>A slice that begins at the top.</summary>
    private SKPath CutRound(SKRect area)
    {
        if (slice is not null && sliceFor == (fill, fillAmount, area)) return slice;
        slice?.Dispose();
        sliceFor = (fill, fillAmount, area);
        var radius = area.Width + area.Height;
        using var builder = new SKPathBuilder();
        builder.MoveTo(area.MidX, area.MidY);
        builder.ArcTo(new SKRect(area.MidX - radius, area.MidY - radius, area.MidX + radius, area.MidY + radius),
            -90, 360 * fillAmount * (fill == ImageFill.Clockwise ? 1 : -1), forceMoveTo: false);
        builder.Close();
        return slice = builder.Detach();
    }

    protected internal override void OnCopied() => (tint, shader, slice, raster, wasDrawn) = (null, null, null, null, false);

    protected internal override void OnDestroyed()
    {
        tint?.Dispose();
        shader?.Dispose();
        slice?.Dispose();
        OnCopied();
    }
}
