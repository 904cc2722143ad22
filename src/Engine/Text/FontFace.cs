/*
 * Wraps a typeface and measures it once at a large size, so that layout can multiply the results
 * by any font size. Find, FindWith and Last create faces; the constructor takes the line measures,
 * and the indexer measures glyphs on demand and keeps them. AtSize makes the fonts for measuring
 * and for other sizes with the same settings, so that widths and drawing agree.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>What layout needs to know of a glyph; lengths are parts of the font size, y grows downward.</summary>
internal readonly record struct GlyphShape(ushort Id, float Advance, SKRect Ink);

/// <summary>One cut of an installed family. Shared by all threads.</summary>
internal sealed class FontFace
{
    /// <summary>Large enough that nothing is lost to rounding when measures are divided by it.</summary>
    private const float MeasuringSize = 512;

    /// <summary>
    /// Also the lock for its own use, since an SKFont must not be used by several threads at once.
    /// </summary>
    private readonly SKFont measuring;
    private readonly ConcurrentDictionary<int, GlyphShape> glyphs = new();
    private readonly bool isEmboldened;

    private FontFace(SKTypeface typeface, bool isBold)
    {
        Typeface = typeface;
        // Set before AtSize is called, which reads it and Typeface. When bold is asked for but the
        // match is lighter than semi-bold, the strokes are thickened artificially.
        isEmboldened = isBold && typeface.FontWeight < (int)SKFontStyleWeight.SemiBold;
        measuring = AtSize(MeasuringSize);
        var metrics = measuring.Metrics;
        // Skia counts upward as negative; the sign is turned so that Ascent is a positive height.
        Ascent = -metrics.Ascent / MeasuringSize;
        Descent = metrics.Descent / MeasuringSize;
        CapHeight = metrics.CapHeight > 0 ? metrics.CapHeight / MeasuringSize : 0.7f;
        UnderlineTop = (metrics.UnderlinePosition ?? 0.1f * MeasuringSize) / MeasuringSize;
        // At least a twentieth of the font size, also when the font names no thickness: 10 of 512
        // would be about 0.02 and becomes 0.05.
        UnderlineHeight = Math.Max(0.05f, (metrics.UnderlineThickness ?? 0) / MeasuringSize);
        Kerning = new Kerning(typeface);
    }

    public SKTypeface Typeface { get; }
    public float Ascent { get; }
    public float Descent { get; }
    public float CapHeight { get; }
    public float UnderlineTop { get; }
    public float UnderlineHeight { get; }
    public Kerning Kerning { get; }

    public static FontFace? Find(string family, bool isBold)
    {
        var typeface = SKFontManager.Default.MatchFamily(family, isBold ? SKFontStyle.Bold : SKFontStyle.Normal);
        return typeface is null ? null : new FontFace(typeface, isBold);
    }

    public static FontFace? FindWith(int codePoint, bool isBold)
    {
        var style = isBold ? SKFontStyle.Bold : SKFontStyle.Normal;
        var typeface = SKFontManager.Default.MatchCharacter(null, style, null, codePoint);
        return typeface is null ? null : new FontFace(typeface, isBold);
    }

    /// <summary>
    /// Needs no match, so the search for a face can end here. Each call makes a new face with an
    /// empty glyph store.
    /// </summary>
    public static FontFace Last(bool isBold) => new(SKTypeface.Default, isBold);

    /// <summary>Scales evenly at every zoom: no hinting, whole pixels only for the base line.</summary>
    public SKFont AtSize(float size) => new(Typeface, size)
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
        Embolden = isEmboldened,
    };

    public GlyphShape this[int codePoint]
    {
        get
        {
            // Known glyphs need no lock. Two threads that miss the same one measure it in turn and
            // store equal values.
            if (glyphs.TryGetValue(codePoint, out var known)) return known;
            lock (measuring)
            {
                // A character that the typeface lacks gets glyph 0, which is kept like any other;
                // Font takes that as the sign to try another family.
                Span<ushort> ids = [measuring.GetGlyph(codePoint)];
                Span<float> widths = stackalloc float[1];
                Span<SKRect> inks = stackalloc SKRect[1];
                measuring.GetGlyphWidths(ids, widths, inks);
                var ink = inks[0];
                // An advance of 256 becomes 0.5, which is 10 at font size 20. Ink above the base
                // line has negative y.
                return glyphs[codePoint] = new GlyphShape(ids[0], widths[0] / MeasuringSize, new SKRect(
                    ink.Left / MeasuringSize, ink.Top / MeasuringSize, ink.Right / MeasuringSize, ink.Bottom / MeasuringSize));
            }
        }
    }
}
