/*
 * Draws a picture or a plain rectangle, optionally tinted, overlaid with a gradient or cut to a
 * slice. Draw fits the area, notes whether it has moved since the last time, and hands over to
 * DrawPlain or DrawPicture. Both round to whole pixels while the image stands still and upright,
 * and otherwise draw through the node's matrix. PaintFor sets up the paint they use, with the tint
 * filter and the gradient shader kept between frames until what they were made from changes.
 */
using SkiaSharp;

namespace Calyra.Engine;

public enum RimSide { All, Left, Right, Bottom, Top }

/// <summary>Shows a picture, or a plain rectangle when it has none.</summary>
public class Image : Graphic
{
    // In pixels.
    private const int LargestWithoutCoarserCopies = 256;

    private Picture? picture;
    private bool keepsAspect;
    private float fillAmount = 1;
    private CornerColors? gradient;
    private (RimSide Side, float Part) rim = (RimSide.All, 1);

    private readonly PictureView view = new();
    private readonly ImageCut cut = new();
    /// <summary>
    /// Matrix and size of the last drawing, null before the first; Draw compares them to tell
    /// whether the image moves.
    /// </summary>
    private (SKMatrix ToPixels, SKSize Size)? drawnAt;
    private SKColorFilter? tint;
    private SKColorF tintColor;
    private SKShader? shader;
    /// <summary>
    /// What the kept shader was made from; GradientOver builds a new one as soon as any of it
    /// differs.
    /// </summary>
    private (CornerColors, Raster?, SKRect) shaderFor;

    public Picture? Picture { get => picture; set => Change(ref picture, value); }

    /// <summary>The picture keeps its proportions, in the middle of the rectangle.</summary>
    public bool KeepsAspect { get => keepsAspect; set => Change(ref keepsAspect, value); }

    /// <summary>The part of the picture that is seen, from 0 to 1: a slice that begins at the top and grows clockwise.</summary>
    public float FillAmount { get => fillAmount; set => Change(ref fillAmount, Math.Clamp(value, 0, 1)); }

    /// <summary>
    /// Shadows that reach beyond the rectangle are drawn only around this side of the picture, a part of its length: where
    /// many pictures hide most of each other, all shadows together would be black.
    /// </summary>
    public (RimSide Side, float Part) Rim { get => rim; set => Change(ref rim, value); }

    /// <summary>Multiplied with the picture and with <see cref="Graphic.Color"/>.</summary>
    public CornerColors? Gradient { get => gradient; set => Change(ref gradient, value); }

    /// <summary>Draws another picture ahead, on another thread, in the size it will have here.</summary>
    public Task Prepare(Picture next, bool? isDark = null)
    {
        // Fitted as in Draw, so that the prepared size is the one that will be asked for.
        var area = Fitted(next, SKRect.Create(Node.Width, Node.Height));
        // Outside a world there is nothing to prepare for, and the task is already complete.
        // Without a canvas above it, a unit counts as one pixel.
        return Node.World?.Pictures.Prepare(next, area.Size, Node.GetInParents<Canvas>()?.PixelsPerUnit ?? 1, isDark) ?? Task.CompletedTask;
    }

    protected internal override float Reach =>
        picture?.Overhang(new SKSize(Node.Width, Node.Height)) ?? 0;

    /// <summary>
    /// Each condition rules out something that may let the background through; a picture that keeps
    /// its aspect may leave strips of the rectangle empty.
    /// </summary>
    protected internal override bool IsOpaque => Color.Alpha >= 1 && fillAmount >= 1 && gradient is null
        && (picture is null || picture.IsOpaque && !keepsAspect && view.IsOpaque);

    protected internal override void Draw(SceneDrawer drawer)
    {
        if (fillAmount <= 0) return;
        var area = picture is null ? drawer.Area : Fitted(picture, drawer.Area);
        if (area.Width <= 0 || area.Height <= 0) return;

        // Null at the first drawing, when there is nothing to compare with; DrawPlain treats that
        // as standing still, while the picture's view is told the difference.
        bool? isMoving = drawnAt is { } last ? last != (drawer.ToPixels, area.Size) : null;
        drawnAt = (drawer.ToPixels, area.Size);
        // The next drawing at an unchanged place finds that the movement is over and can settle on
        // whole pixels.
        if (isMoving == true) drawer.DrawAgain();

        var isCut = fillAmount < 1;
        if (isCut)
        {
            drawer.Canvas.Save();
            // The cut is given in the node's units, so the matrix comes first. The drawing below
            // sets matrices of its own; Restore brings back the state from before the cut.
            drawer.Canvas.SetMatrix(drawer.ToPixels);
            cut.Apply(drawer.Canvas, area, fillAmount);
        }
        if (picture is null) DrawPlain(drawer, area, isMoving == true);
        else DrawPicture(drawer, area, isMoving);
        if (isCut) drawer.Canvas.Restore();
    }

    private SKRect Fitted(Picture shown, SKRect area)
    {
        var size = shown.Size;
        // A picture without a size has no proportions to keep, and dividing by it would give no
        // usable scale.
        if (!keepsAspect || size.Width <= 0 || size.Height <= 0) return area;
        // The smaller scale lets both sides fit: 200 by 100 in a square of 100 gives 0.5, so 100
        // by 50 with 25 free above and below.
        var scale = Math.Min(area.Width / size.Width, area.Height / size.Height);
        return SKRect.Create(area.MidX - size.Width * scale / 2, area.MidY - size.Height * scale / 2, size.Width * scale, size.Height * scale);
    }

    private void DrawPlain(SceneDrawer drawer, SKRect area, bool isMoving)
    {
        var paint = PaintFor(drawer, area, null)!;
        // A gradient's shader is laid out in the node's units and needs its matrix; a moving
        // rectangle would jump from pixel to pixel if rounded.
        if (gradient is null && IsUpright(drawer.ToPixels) && !isMoving)
        {
            drawer.Canvas.SetMatrix(SKMatrix.Identity);
            drawer.Canvas.DrawRect(WholePixels(drawer.ToPixels.MapRect(area)), paint);
            return;
        }
        drawer.Canvas.SetMatrix(drawer.ToPixels);
        drawer.Canvas.DrawRect(area, paint);
    }

    /// <summary>Equal lines look equally thick wherever they lie, and even the thinnest keeps a pixel.</summary>
    private static SKRect WholePixels(SKRect area)
    {
        const float thin = 4;
        var (left, top) = (MathF.Round(area.Left), MathF.Round(area.Top));
        return SKRect.Create(left, top, Length(area.Width, MathF.Round(area.Right) - left), Length(area.Height, MathF.Round(area.Bottom) - top));

        // From 10.4 to 11.8 the rounded edges would give 2 pixels, but the thin line's own length
        // of 1.4 gives 1. Longer sides go by their rounded edges, so that neighbours still meet.
        static float Length(float exact, float toEnd) => Math.Max(1, exact < thin ? MathF.Round(exact) : toEnd);
    }

    private void DrawPicture(SceneDrawer drawer, SKRect area, bool? isMoving)
    {
        // Without pixels to show, nothing is drawn this time.
        if (view.Choose(drawer, picture!, area.Size, isWhole: gradient is not null, isMoving, out var isExact) is not { } pixels) return;
        var (matrix, canvas) = (drawer.ToPixels, drawer.Canvas);
        var paint = PaintFor(drawer, area, pixels);
        if (isExact && gradient is null && IsUpright(matrix))
        {
            canvas.SetMatrix(SKMatrix.Identity);
            var place = matrix.MapRect(area);
            // Only a picture at rest is rounded; a moving one keeps its fractions and glides.
            if (isMoving != true) place = SKRect.Create(MathF.Round(place.Left), MathF.Round(place.Top), MathF.Round(place.Width), MathF.Round(place.Height));
            if (rim.Side == RimSide.All) pixels.DrawAt(canvas, place, paint);
            else DrawWithRim(canvas, place.Location, pixels, paint);
            return;
        }
        canvas.SetMatrix(matrix);
        // With a gradient the picture is part of the shader, so the rectangle must grow by the
        // margins to show its shadows. They are in pixels: 6 at a scale of 2 are 3 units.
        if (gradient is null) pixels.DrawInto(canvas, area, Sampling(drawer, pixels), paint);
        else canvas.DrawRect(SKRect.Inflate(area, pixels.MarginX / pixels.Key.HorizontalScale, pixels.MarginY / pixels.Key.VerticalScale), paint!);
    }

    private void DrawWithRim(SKCanvas canvas, SKPoint corner, Raster pixels, SKPaint? paint)
    {
        // The image begins one margin before the picture itself.
        var origin = corner - new SKPoint(pixels.MarginX, pixels.MarginY);
        var sampling = new SKSamplingOptions(SKFilterMode.Linear);
        var (side, others) = SplitAtRim(pixels);
        // Smoothed edges would leave a faint seam where the two pieces meet. The paint is the
        // drawer's, so smoothing is turned on again afterwards.
        if (paint is not null) paint.IsAntialias = false;
        canvas.DrawImage(pixels.Image, side, SKRect.Create(origin + side.Location, side.Size), sampling, paint);
        canvas.DrawImage(pixels.Image, others, SKRect.Create(origin + others.Location, others.Size), sampling, paint);
        if (paint is not null) paint.IsAntialias = true;
    }

    /// <summary>The side with its shadows and the rest without, in pixels of the image.</summary>
    private (SKRect Side, SKRect Others) SplitAtRim(Raster pixels)
    {
        var inner = SKRect.Create(pixels.MarginX, pixels.MarginY, pixels.Key.PixelWidth, pixels.Key.PixelHeight);
        var whole = SKRect.Inflate(inner, pixels.MarginX, pixels.MarginY);
        // With a margin of 10, a width of 100 and a left part of 0.25, the side runs from 0 to 35
        // and the rest from 35 to 110, without the right margin.
        var (width, height) = (MathF.Round(inner.Width * rim.Part), MathF.Round(inner.Height * rim.Part));
        return rim.Side switch
        {
            RimSide.Left => (whole with { Right = inner.Left + width }, inner with { Left = inner.Left + width }),
            RimSide.Right => (whole with { Left = inner.Right - width }, inner with { Right = inner.Right - width }),
            RimSide.Top => (whole with { Bottom = inner.Top + height }, inner with { Top = inner.Top + height }),
            _ => (whole with { Top = inner.Bottom - height }, inner with { Bottom = inner.Bottom - height }),
        };
    }

    /// <summary>
    /// Neither turned nor mirrored: only then is the mapped rectangle exactly the shape to draw.
    /// </summary>
    private static bool IsUpright(in SKMatrix matrix) => matrix is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 };

    /// <summary>
    /// Fine pixels that are shown far smaller flicker without coarser copies. Making these takes longer than a frame where many
    /// pictures shrink at once, and small ones vanish before anybody sees a difference.
    /// </summary>
    private static SKSamplingOptions Sampling(SceneDrawer drawer, Raster pixels) =>
        drawer.Scales.Vertical < 0.5f * pixels.Key.VerticalScale && pixels.Key.PixelHeight > LargestWithoutCoarserCopies
            ? new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear) : new SKSamplingOptions(SKFilterMode.Linear);

    /// <returns>Null when the pixels are drawn as they are.</returns>
    private SKPaint? PaintFor(SceneDrawer drawer, SKRect area, Raster? pixels)
    {
        var isWhite = Color is { Red: 1, Green: 1, Blue: 1 };
        var alpha = Color.Alpha * drawer.Alpha;
        if (pixels is not null && gradient is null && isWhite && alpha == 1) return null;

        // Shared through the drawer, so shader, colour and filter are set each time, to null as
        // well, or those of an earlier drawing would remain.
        var paint = drawer.Paint;
        paint.Style = SKPaintStyle.Fill;
        paint.Shader = gradient is null ? null : GradientOver(area, pixels);
        var isPlain = pixels is null && gradient is null;
        // A plain rectangle takes the colour directly. Pictures and gradients bring their own
        // colours, so the paint gives only the alpha and the filter multiplies the tint.
        paint.ColorF = isPlain ? Color.WithAlpha(alpha) : new SKColorF(1, 1, 1, alpha);
        paint.ColorFilter = isWhite || isPlain ? null : Tint();
        return paint;
    }

    private SKColorFilter Tint()
    {
        // Alpha is left to the paint, so that an image can fade without a new filter in each
        // frame.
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
        // Both sources are released at the end of the method; the blended shader holds on to what
        // it needs of them and takes their place in the field.
        using var colors = shader;
        // Decal leaves everything outside the image transparent instead of repeating its edge. The
        // matrix turns pixels into units and starts one margin before the area.
        using var image = pixels.Image!.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear),
            new SKMatrix(
                1 / pixels.Key.HorizontalScale, 0, area.Left - pixels.MarginX / pixels.Key.HorizontalScale,
                0, 1 / pixels.Key.VerticalScale, area.Top - pixels.MarginY / pixels.Key.VerticalScale, 0, 0, 1));
        return shader = SKShader.CreateBlend(SKBlendMode.Modulate, image, colors);
    }

    /// <summary>
    /// Releases the native objects; with the fields at null, nothing can reach a filter or shader
    /// that has been disposed of.
    /// </summary>
    protected internal override void OnDestroyed()
    {
        tint?.Dispose();
        shader?.Dispose();
        cut.Dispose();
        (tint, shader) = (null, null);
    }
}
