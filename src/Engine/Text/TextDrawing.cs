/*
 * Turns a finished layout into text blobs, underline rectangles and pictures once, so that later
 * frames only replay them. The constructor gathers these in the layout's own coordinates, with one
 * blob for each colour because a canvas call takes a single paint. Draw adds the corner of the
 * drawer's area and settles the colours, so another text colour or opacity needs no new object,
 * while another layout or bend does. The blobs belong to this object until Dispose.
 */
using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>The glyphs of a laid-out text, ready for the canvas: as a rule a single call draws them.</summary>
internal sealed class TextDrawing : IDisposable
{
    private readonly List<(SKTextBlob Glyphs, SKColorF? Color)> inks = [];
    private readonly List<(SKRect Line, SKColorF? Color)> underlines = [];
    private readonly List<(Picture Picture, SKRect Area)> pictures = [];

    public TextDrawing(TextLayout layout, Func<int, GlyphBend>? bend)
    {
        // A colour whose glyphs are all blanks or pictures is left out, since a builder without
        // runs gives null.
        foreach (var color in ColorsOf(layout))
            if (GlyphsOf(layout, color, bend) is { } glyphs) inks.Add((glyphs, color));
        foreach (ref readonly var glyph in layout.Glyphs)
            if (glyph.Piece.Picture is { } picture) pictures.Add((picture, glyph.Ink));
        AddUnderlines(layout);
    }

    /// <summary>
    /// In order of first appearance; null counts as a colour and stands for that of the whole text,
    /// known only in Draw.
    /// </summary>
    private static List<SKColorF?> ColorsOf(TextLayout layout)
    {
        var colors = new List<SKColorF?>();
        foreach (ref readonly var glyph in layout.Glyphs)
            if (!colors.Contains(glyph.Piece.Marks.Color)) colors.Add(glyph.Piece.Marks.Color);
        return colors;
    }

    /// <summary>Neighbours of one face and size share a run.</summary>
    private static SKTextBlob? GlyphsOf(TextLayout layout, SKColorF? color, Func<int, GlyphBend>? bend)
    {
        using var builder = new SKTextBlobBuilder();
        var ids = new List<ushort>();
        var places = new List<SKPoint>();
        var bends = new List<SKRotationScaleMatrix>();
        (FontFace? Face, float Size) run = default;
        var glyphs = layout.Glyphs;
        for (var index = 0; index < glyphs.Length; index++)
        {
            ref readonly var glyph = ref glyphs[index];
            if (glyph.Piece.Picture is not null || !glyph.IsVisible || glyph.Piece.Marks.Color != color) continue;
            // The old run is closed before it is overwritten, because EndRun reads face and size
            // from it. Skipped glyphs don't close a run, and the first kept one finds nothing to
            // close.
            if (run != (glyph.Face, glyph.Size)) EndRun();
            run = (glyph.Face, glyph.Size);
            ids.Add(glyph.Shape.Id);
            if (bend is null) places.Add(new SKPoint(glyph.X, glyph.Baseline));
            else bends.Add(Bent(glyph, bend!(index)));
        }
        EndRun();
        return builder.Build();

        void EndRun()
        {
            if (ids.Count == 0) return;
            using var font = run.Face!.AtSize(run.Size);
            if (bend is null) builder.AddPositionedRun([.. ids], font, [.. places]);
            else builder.AddRotationScaleRun([.. ids], font, [.. bends]);
            ids.Clear();
            places.Clear();
            bends.Clear();
        }
    }

    private static SKRotationScaleMatrix Bent(in PlacedGlyph glyph, GlyphBend bend) => SKRotationScaleMatrix.CreateDegrees(
        1, -bend.Degrees, glyph.X + glyph.Width / 2 + bend.Offset.X, glyph.Baseline - bend.Offset.Y, glyph.Width / 2, 0);

    private void AddUnderlines(TextLayout layout)
    {
        var glyphs = layout.Glyphs;
        for (var start = 0; start < glyphs.Length; start++)
        {
            if (!glyphs[start].Piece.Marks.IsUnderlined) continue;
            var (line, color, end) = (glyphs[start].Line, glyphs[start].Piece.Marks.Color, start);
            while (end + 1 < glyphs.Length && glyphs[end + 1] is var next && next.Line == line && next.Piece.Marks is { IsUnderlined: true } marks && marks.Color == color) end++;
            // Minimum and maximum, not first and last, since right-to-left glyphs run towards
            // smaller X. Blanks are passed over: those between words are bridged, those at the
            // ends add nothing, and a stretch of blanks alone gets no line. The lowest base line
            // wins, so a raised letter doesn't lift the line of its neighbours.
            var (left, right, size, baseline) = (float.MaxValue, float.MinValue, 0f, 0f);
            for (var index = start; index <= end; index++)
            {
                ref readonly var glyph = ref glyphs[index];
                if (!glyph.IsVisible) continue;
                left = Math.Min(left, glyph.X);
                right = Math.Max(right, glyph.X + glyph.Width);
                size = Math.Max(size, glyph.Size);
                baseline = Math.Max(baseline, glyph.Baseline);
            }
            var face = glyphs[start].Face;
            var top = baseline + face.UnderlineTop * size;
            if (left < right) underlines.Add((new SKRect(left, top, right, top + face.UnderlineHeight * size), color));
            start = end;
        }
    }

    public void Draw(SceneDrawer drawer, SKColorF color, SKColorF? underlineColor)
    {
        var canvas = drawer.Canvas;
        canvas.SetMatrix(drawer.ToPixels);
        var (x, y) = (drawer.Area.Left, drawer.Area.Top);
        var paint = drawer.Paint;
        // The paint is the drawer's, so nothing is assumed about what it was last used for.
        paint.Shader = null;
        paint.ColorFilter = null;
        paint.Style = SKPaintStyle.Fill;
        foreach (var (glyphs, own) in inks)
        {
            // A marked colour keeps its own alpha, multiplied by the text's: 0.5 in a text at 0.5
            // gives 0.25.
            paint.ColorF = own is { } marked ? Faded(marked, color.Alpha) : color;
            canvas.DrawText(glyphs, x, y, paint);
        }
        foreach (var (line, own) in underlines)
        {
            paint.ColorF = (underlineColor ?? own) is { } marked ? Faded(marked, color.Alpha) : color;
            canvas.DrawRect(line.Left + x, line.Top + y, line.Width, line.Height, paint);
        }
        foreach (var (picture, area) in pictures) DrawPicture(drawer, picture, area, color.Alpha);
    }

    private static SKColorF Faded(SKColorF color, float alpha) => color.WithAlpha(color.Alpha * alpha);

    private static void DrawPicture(SceneDrawer drawer, Picture picture, SKRect area, float alpha)
    {
        area.Offset(drawer.Area.Left, drawer.Area.Top);
        var pixels = drawer.Pictures.Get(RasterKey.Whole(picture, area.Size, drawer.PixelsPerUnit, drawer.PixelsPerUnit, drawer.World.IsDark), isUrgent: true);
        if (!pixels.IsReady)
        {
            // Without pixels the picture is left out this time, and the drawer learns that one is
            // missing.
            drawer.AwaitPictures(areMissing: true);
            return;
        }
        // White with the text's alpha: the picture fades with the text but doesn't take its
        // colour.
        drawer.Paint.ColorF = new SKColorF(1, 1, 1, alpha);
        pixels.DrawInto(drawer.Canvas, area, new SKSamplingOptions(SKFilterMode.Linear), drawer.Paint);
    }

    public void Dispose()
    {
        foreach (var (glyphs, _) in inks) glyphs.Dispose();
    }
}

/// <summary>Moves a glyph, and turns it counter-clockwise around the middle of its foot.</summary>
public readonly record struct GlyphBend(Vector2 Offset, float Degrees);
