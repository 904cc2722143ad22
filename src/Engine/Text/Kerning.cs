using System.Collections.Concurrent;
using HarfBuzzSharp;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// The corrections between two neighbours. The installed families keep them in tables that Skia doesn't read, so
/// each new pair is shaped once and remembered.
/// </summary>
internal sealed class Kerning(SKTypeface typeface)
{
    private const int Scale = 4096;
    private static readonly Feature[] OnlyKerning = [new(new Tag('l', 'i', 'g', 'a'), 0), new(new Tag('c', 'a', 'l', 't'), 0)];

    private readonly ConcurrentDictionary<(int Left, int Right), float> pairs = new();
    private readonly List<Blob> tables = [];
    private HarfBuzzSharp.Font? shaper;

    /// <summary>Only these scripts have pairs worth the look-up.</summary>
    public static bool Applies(int left, int right) => IsKerned(left) && IsKerned(right);

    private static bool IsKerned(int codePoint) => codePoint is > 0x20 and < 0x530 or >= 0x2010 and <= 0x2027;

    public float this[int left, int right] =>
        pairs.TryGetValue((left, right), out var known) ? known : pairs[(left, right)] = Shape(left, right);

    private float Shape(int left, int right)
    {
        lock (pairs)
        {
            shaper ??= Open();
            return (Width(left, right) - Width(left) - Width(right)) / (float)Scale;
        }
    }

    private int Width(params ReadOnlySpan<int> codePoints)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddCodepoints(codePoints);
        buffer.GuessSegmentProperties();
        shaper!.Shape(buffer, OnlyKerning);
        var width = 0;
        foreach (var position in buffer.GetGlyphPositionSpan()) width += position.XAdvance;
        return width;
    }

    private HarfBuzzSharp.Font Open()
    {
        var face = new Face((_, tag) => Table(tag)) { UnitsPerEm = typeface.UnitsPerEm };
        var font = new HarfBuzzSharp.Font(face);
        font.SetScale(Scale, Scale);
        font.SetFunctionsOpenType();
        return font;
    }

    /// <summary>The shaper reads its tables for as long as it lives: they need a place of their own, and an owner.</summary>
    private unsafe Blob Table(Tag tag)
    {
        if (!typeface.TryGetTableData(tag, out var data)) return Blob.Empty;
        fixed (byte* bytes = data) tables.Add(new Blob((IntPtr)bytes, data.Length, MemoryMode.Duplicate));
        return tables[^1];
    }
}
