/*
 * Finds attribute values by scanning the tag's text anew at each lookup, so nothing is parsed
 * until it is asked for. The typed lookups go through the string indexer and then interpret what
 * it returns, with null, an empty array or the caller's default for a missing attribute. The
 * struct holds a slice of the text it was given, so that text stays in memory as long as any copy
 * of the struct does.
 */
using System.Globalization;
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>The attributes of one tag, looked up in its text.</summary>
internal readonly struct SvgAttributes(ReadOnlyMemory<char> text)
{
    public string? this[string name]
    {
        get
        {
            for (var rest = text.Span; rest.IndexOf('"') is > 0 and var open;)
            {
                var length = rest[(open + 1)..].IndexOf('"');
                if (rest[..open].Trim().TrimEnd('=').SequenceEqual(name)) return rest.Slice(open + 1, length).ToString();
                // Jumps over the value and both its quotes to the next name: in id="a" x="1" the
                // quote is at 3, the length is 1, and the scan goes on at 6.
                rest = rest[(open + length + 2)..];
            }
            return null;
        }
    }

    public float Number(string name, float otherwise = 0) =>
        this[name] is { } text && Numbers(text.AsSpan()) is [var number, ..] ? number : otherwise;

    public float[] Numbers(string name) => this[name] is { } text ? Numbers(text.AsSpan()) : [];

    public SKColor? Color(string name) => this[name] is { } text && SKColor.TryParse(text, out var color) ? color : null;

    /// <summary>The part named by a reference of the form url(#name).</summary>
    public string? Reference(string name) => this[name] is ['u', 'r', 'l', '(', '#', .. var id, ')'] ? id : null;

    public SKMatrix Transform()
    {
        var matrix = SKMatrix.Identity;
        var rest = this["transform"].AsSpan();
        while (rest.IndexOf('(') is > 0 and var open)
        {
            var close = rest.IndexOf(')');
            var n = Numbers(rest[(open + 1)..close]);
            // The numbers of a matrix come column by column but SKMatrix takes rows, hence the
            // order 0, 2, 4, 1, 3, 5.
            var step = rest[..open].Trim(" ,") switch
            {
                "translate" => SKMatrix.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                "scale" => SKMatrix.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
                "rotate" => n.Length > 1 ? SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]) : SKMatrix.CreateRotationDegrees(n[0]),
                "matrix" => new SKMatrix(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
                var other => throw new FormatException($"Unknown transform {other}"),
            };
            // The last step listed meets a point first: translate(10) scale(2) takes x = 3 to 16.
            matrix = matrix.PreConcat(step);
            rest = rest[(close + 1)..];
        }
        return matrix;
    }

    private static float[] Numbers(ReadOnlySpan<char> text)
    {
        var numbers = new List<float>(6);
        for (var i = 0; i < text.Length;)
        {
            // A sign counts only at the start of a number, so 10-5 gives 10 and -5 without a
            // separator.
            var start = i;
            while (i < text.Length && (char.IsAsciiDigit(text[i]) || text[i] == '.' || (i == start && text[i] is '-' or '+'))) i++;
            if (i > start) numbers.Add(float.Parse(text[start..i], CultureInfo.InvariantCulture));
            else i++;
        }
        return [.. numbers];
    }
}
