/*
 * Breaks a text into lines, finds its font size and gives each glyph its place in the box. The
 * constructor reads the markup and looks up a glyph for each piece. BreakLines then sets sizes,
 * places within the line and line heights; it overwrites its former results, so FitSize, Balance
 * and MeasureLines can repeat it while they search for a size or width. Place comes last and only
 * once, because it turns places within a line into places in the box.
 */
using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>A glyph at its place; the origin is the upper left corner of the box, y grows downward.</summary>
internal record struct PlacedGlyph(
    TextPiece Piece, FontFace Face, GlyphShape Shape, float Size, float X, float Baseline, float Width, int Line)
{
    public readonly bool IsVisible => Piece.Picture is not null || Shape.Ink.Width > 0;

    public readonly SKRect Ink => new(
        X + Shape.Ink.Left * Size, Baseline + Shape.Ink.Top * Size, X + Shape.Ink.Right * Size, Baseline + Shape.Ink.Bottom * Size);
}

/// <summary>Puts the characters of a text on lines in a box. Knows nothing of nodes and draws nothing.</summary>
internal sealed class TextLayout
{
    private const float RaisedSize = 0.6f;
    private const float RaisedBy = 0.36f;
    private const float PictureHeight = 1.05f;
    private const float Tolerance = 0.05f;
    private const float AutoSizeStep = 0.25f;
    private const int MostBalancedLines = 4;

    private readonly TextSettings settings;
    private readonly Vector2 box;
    private readonly TextMarks lastMarks;
    private readonly PlacedGlyph[] glyphs;
    private readonly List<TextLine> lines = [];
    /// <summary>
    /// Where lines wrap. Balance and MeasureLines narrow it, while box stays as it is for overflow
    /// and alignment.
    /// </summary>
    private float lineWidth;
    private bool wraps;

    private record struct TextLine(float Width, float Ascent, float Descent, float CapHeight)
    {
        public float Baseline;
    }

    private TextLayout(string content, in TextSettings settings, Vector2 box)
    {
        this.settings = settings;
        this.box = new Vector2(
            Math.Max(0, box.X - settings.Margins.Left - settings.Margins.Right),
            Math.Max(0, box.Y - settings.Margins.Top - settings.Margins.Bottom));
        lineWidth = this.box.X;
        wraps = settings.Wrap;
        var markup = TextMarkup.Read(content, settings);
        lastMarks = markup.Last;
        glyphs = new PlacedGlyph[markup.Pieces.Count];
        for (var index = 0; index < glyphs.Length; index++) glyphs[index] = Shape(markup.Pieces[index]);
    }

    public ReadOnlySpan<PlacedGlyph> Glyphs => glyphs;
    public int LineCount => glyphs.Length == 0 ? 0 : lines.Count;

    /// <summary>The font size in use: the one asked for, or what the automatic size came to.</summary>
    public float Size { get; private set; }

    public float Width { get; private set; }
    public float Height { get; private set; }
    public bool BreaksWords { get; private set; }
    public bool Overflows => Height > box.Y + Tolerance || Width > box.X + Tolerance;

    /// <param name="mostSize">Below the largest of an automatic size.</param>
    public static TextLayout Create(string content, in TextSettings settings, Vector2 box, float mostSize)
    {
        var layout = new TextLayout(content, settings, box);
        if (settings.AutoSize) layout.FitSize(mostSize);
        else layout.BreakLines(settings.Size);
        layout.Balance();
        layout.Place();
        return layout;
    }

    /// <summary>The room the text takes when nothing but its own line breaks and the given width limit it.</summary>
    public static Vector2 Measure(string content, TextSettings settings, float width = float.PositiveInfinity)
    {
        var layout = new TextLayout(content, settings, new Vector2(width, float.PositiveInfinity));
        layout.BreakLines(settings.AutoSize ? settings.MaxSize : settings.Size);
        return new Vector2(
            layout.Width + settings.Margins.Left + settings.Margins.Right,
            layout.Height + settings.Margins.Top + settings.Margins.Bottom);
    }

    /// <inheritdoc cref="Text.WidthForLines"/>
    public static float MeasureLines(string content, TextSettings settings, int most)
    {
        var layout = new TextLayout(content, settings, new Vector2(float.PositiveInfinity)) { wraps = true };
        var size = settings.AutoSize ? settings.MaxSize : settings.Size;
        layout.BreakLines(size);
        // Halving moves high down to each width that passes. If the text's own line breaks already
        // make too many lines, no trial passes and the unwrapped width is returned.
        var (low, high) = (0f, layout.Width);
        while (high - low > 1)
        {
            layout.lineWidth = (low + high) / 2;
            layout.BreakLines(size);
            // The width is checked as well, because a single glyph too wide for its line isn't
            // reported as a broken word.
            if (layout.lines.Count <= most && !layout.BreaksWords && layout.Width <= layout.lineWidth + Tolerance) high = layout.lineWidth;
            else low = layout.lineWidth;
        }
        return high + settings.Margins.Left + settings.Margins.Right;
    }

    private PlacedGlyph Shape(TextPiece piece)
    {
        var font = settings.Font;
        if (piece.Picture is { Size: var size })
        {
            // In font sizes: a picture of 40 by 20 is 2.1 wide. It is centred on half the height
            // of a capital, so with CapHeight 0.7 it reaches from -0.875 to 0.175.
            var width = PictureHeight * size.Width / Math.Max(1, size.Height);
            var middle = font.Main.CapHeight / 2;
            var ink = new SKRect(0, -middle - PictureHeight / 2, width, -middle + PictureHeight / 2);
            return new PlacedGlyph(piece, font.Main, new GlyphShape(0, width, ink), 0, 0, 0, 0, 0);
        }
        if (piece.CodePoint == '\n') return new PlacedGlyph(piece, font.Main, default, 0, 0, 0, 0, 0);
        var face = font.FaceFor(piece.CodePoint == '\t' ? ' ' : piece.CodePoint, font.IsBold || piece.Marks.IsBold, settings.ScriptFamilies);
        return new PlacedGlyph(piece, face, face[piece.CodePoint == '\t' ? ' ' : piece.CodePoint], 0, 0, 0, 0, 0);
    }

    private void FitSize(float mostSize)
    {
        var high = Math.Min(mostSize, Math.Max(settings.MinSize, settings.MaxSize));
        var low = Math.Min(settings.MinSize, high);
        wraps = false;
        // ShrinksFirst leaves the lines unwrapped if the smallest size makes them fit; otherwise
        // wrapping is allowed before the search begins.
        if (!settings.ShrinksFirst || !Fits(low)) wraps = settings.Wrap;
        // Fits leaves the lines broken at the size it tried, so both ways out have a complete
        // layout: at the largest size, or at the smallest although it doesn't fit.
        if (Fits(high) || !Fits(low)) return;
        // From here on low fits and high doesn't; the last trial may have failed, hence the final
        // BreakLines.
        while (high - low > AutoSizeStep)
        {
            var middle = (low + high) / 2;
            if (Fits(middle)) low = middle;
            else high = middle;
        }
        BreakLines(low);
    }

    /// <summary>Centred lines become about equally long, so that no last word stands alone.</summary>
    private void Balance()
    {
        var count = lines.Count;
        if (!wraps || !settings.Has(TextAlignment.Center) || BreaksWords || count is < 2 or > MostBalancedLines) return;
        // Looks for the narrowest width that keeps the number of lines: if the widest line has
        // 200, then 150 is tried first.
        var (low, high) = (Width / 2, Width);
        while (high - low > Size / 4)
        {
            lineWidth = (low + high) / 2;
            BreakLines(Size);
            if (lines.Count == count && !BreaksWords) high = lineWidth;
            else low = lineWidth;
        }
        lineWidth = high;
        BreakLines(Size);
    }

    private bool Fits(float size)
    {
        BreakLines(size);
        return !BreaksWords && !Overflows;
    }

    /// <summary>Sizes given in units belong to the largest size of an automatic range and shrink with it.</summary>
    private float SizeOf(TextMarks marks)
    {
        var size = marks.Size?.Of(Size, Size, settings.AutoSize ? Size / settings.MaxSize : 1) ?? Size;
        return Math.Max(0, marks.IsRaised ? size * RaisedSize : size);
    }

    private void BreakLines(float size)
    {
        Size = size;
        BreaksWords = false;
        lines.Clear();
        foreach (ref var glyph in glyphs.AsSpan()) glyph.Size = SizeOf(glyph.Piece.Marks);

        var start = 0;
        // The glyph that could begin the next line; if it isn't beyond start, this line has no
        // such place yet. With letters and blanks 10 wide and room for 35, "ab cd" overflows at c,
        // whose index 3 is lastBreak: the first line ends there with a width of 20.
        var lastBreak = 0;
        var pen = 0f;
        for (var index = 0; index < glyphs.Length; index++)
        {
            ref var glyph = ref glyphs[index];
            if (glyph.Piece.CodePoint == '\n')
            {
                EndLine(start, index);
                start = lastBreak = index + 1;
                pen = 0;
                continue;
            }
            pen = Advance(index, start, pen);
            // A blank may hang over the edge, and the first glyph of a line stays however wide it
            // is, or the loop would never move on.
            if (wraps && index > start && glyph.X + glyph.Width > lineWidth + Tolerance && !LineBreaks.IsSpace(glyph.Piece.CodePoint))
            {
                var next = lastBreak > start ? lastBreak : index;
                BreaksWords |= lastBreak <= start;
                EndLine(start, next);
                start = lastBreak = next;
                // Goes back to the first glyph of the new line, as those after the break need new
                // places.
                index = next - 1;
                pen = 0;
                continue;
            }
            if (index + 1 < glyphs.Length && LineBreaks.Allowed(glyph.Piece.CodePoint, glyphs[index + 1].Piece.CodePoint)) lastBreak = index + 1;
        }
        // Runs for an empty text, too, as Place relies on there being a first line.
        EndLine(start, glyphs.Length);
        Measure();
    }

    /// <returns>Where the next glyph begins.</returns>
    private float Advance(int index, int lineStart, float pen)
    {
        ref var glyph = ref glyphs[index];
        var marks = glyph.Piece.Marks;
        // Applies at the start of a line and where the value changes, and moves the pen only
        // forward. An unlimited box counts as 0, which keeps the pen finite.
        if (marks.Indent is { } indent && (index == lineStart || glyphs[index - 1].Piece.Marks.Indent != indent))
            pen = Math.Max(pen, indent.Of(float.IsFinite(box.X) ? box.X : 0, Size));
        if (index > lineStart) pen += KerningBefore(index);
        glyph.X = pen;
        glyph.Width = glyph.Shape.Advance * glyph.Size * (glyph.Piece.CodePoint == '\t' ? 4 : 1);
        // Spacing is in percent of the glyph's size: 5 at size 20 adds 1. It isn't part of Width,
        // so the last glyph's spacing doesn't widen the line.
        return pen + glyph.Width + settings.CharacterSpacing / 100 * glyph.Size;
    }

    private float KerningBefore(int index)
    {
        ref var left = ref glyphs[index - 1];
        ref var right = ref glyphs[index];
        // A pair's value comes from one face and is multiplied by one size, so both glyphs have to
        // share them.
        if (settings.RightToLeft || left.Face != right.Face || left.Size != right.Size) return 0;
        if (!Kerning.Applies(left.Piece.CodePoint, right.Piece.CodePoint)) return 0;
        return right.Face.Kerning[left.Piece.CodePoint, right.Piece.CodePoint] * right.Size;
    }

    private void EndLine(int start, int end)
    {
        var (ascent, descent, capHeight, width) = (0f, 0f, 0f, 0f);
        // Heights come from the main face, so a glyph from another family doesn't push the lines
        // apart.
        var main = settings.Font.Main;
        for (var index = start; index < end; index++)
        {
            ref var glyph = ref glyphs[index];
            glyph.Line = lines.Count;
            Include(glyph.Piece.Marks);
            // Blanks at the end don't count, which keeps them out of centring and right alignment.
            if (!LineBreaks.IsSpace(glyph.Piece.CodePoint)) width = glyph.X + glyph.Width;
        }
        // An empty line takes its height from the marks of its line break or, at the end of the
        // text, from the last ones.
        if (start == end) Include(end < glyphs.Length ? glyphs[end].Piece.Marks : lastMarks);
        // The break needs a valid line as well, because Place looks one up for each glyph.
        if (end < glyphs.Length && glyphs[end].Piece.CodePoint == '\n') (glyphs[end].X, glyphs[end].Line) = (width, lines.Count);
        lines.Add(new TextLine(width, ascent, descent, capHeight));

        void Include(TextMarks marks)
        {
            var size = SizeOf(marks);
            var shift = ShiftOf(marks, size);
            ascent = Math.Max(ascent, main.Ascent * size + shift);
            descent = Math.Max(descent, main.Descent * size - shift);
            capHeight = Math.Max(capHeight, main.CapHeight * size);
        }
    }

    /// <summary>
    /// The size of raised text is already reduced, so it is divided back: 12 comes from 20 and is
    /// lifted by 7.2.
    /// </summary>
    private float ShiftOf(TextMarks marks, float size) =>
        (marks.Shift?.Of(size, size) ?? 0) + (marks.IsRaised ? size / RaisedSize * RaisedBy : 0);

    /// <summary>Base lines counted from the top of the first line.</summary>
    private void Measure()
    {
        Width = 0;
        var bottom = 0f;
        for (var index = 0; index < lines.Count; index++)
        {
            var line = lines[index];
            // Spacing is in percent of Size and only between lines: with ascent 18, descent 5,
            // size 20 and spacing 10, the first two base lines are 18 and 43.
            line.Baseline = bottom + line.Ascent + (index > 0 ? settings.LineSpacing / 100 * Size : 0);
            bottom = line.Baseline + line.Descent;
            lines[index] = line;
            Width = Math.Max(Width, line.Width);
        }
        Height = Math.Max(0, bottom);
    }

    private void Place()
    {
        foreach (ref var glyph in glyphs.AsSpan())
        {
            var line = lines[glyph.Line];
            var free = box.X - line.Width;
            var left = settings.Margins.Left
                + (settings.Has(TextAlignment.Center) ? free / 2 : settings.Has(TextAlignment.Right) ? free : 0);
            // Right-to-left lines are mirrored within their own width: X 0 with width 10 in a line
            // of 100 becomes 90.
            glyph.X = left + (settings.RightToLeft ? line.Width - glyph.X - glyph.Width : glyph.X);
            glyph.Baseline = line.Baseline - ShiftOf(glyph.Piece.Marks, glyph.Size);
        }
        // The common shift waits for a second pass, since InkHeight needs the base lines of all
        // glyphs first.
        var top = settings.Margins.Top + TopOfFirstLine();
        foreach (ref var glyph in glyphs.AsSpan()) glyph.Baseline += top;
    }

    private float TopOfFirstLine()
    {
        var first = lines[0];
        if (settings.Has(TextAlignment.Bottom)) return box.Y - Height;
        if (settings.Has(TextAlignment.Baseline)) return box.Y / 2 - first.Baseline;
        if (settings.Has(TextAlignment.Capline)) return (box.Y - lines[^1].Baseline - first.Baseline + first.CapHeight) / 2;
        if (settings.Has(TextAlignment.Geometry) && InkHeight() is var (top, bottom)) return (box.Y - top - bottom) / 2;
        return settings.Has(TextAlignment.Middle | TextAlignment.Geometry) ? (box.Y - Height) / 2 : 0;
    }

    private (float Top, float Bottom)? InkHeight()
    {
        var (top, bottom) = (float.MaxValue, float.MinValue);
        foreach (ref var glyph in glyphs.AsSpan())
        {
            if (!glyph.IsVisible) continue;
            top = Math.Min(top, glyph.Ink.Top);
            bottom = Math.Max(bottom, glyph.Ink.Bottom);
        }
        return top < bottom ? (top, bottom) : null;
    }
}
