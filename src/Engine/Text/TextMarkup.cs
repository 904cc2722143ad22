/*
 * Turns a string with tags into a flat list of pieces, each a code point or a picture with the
 * marks in force at its place. Read walks the string once and, while tags are on, offers each '<'
 * to ReadTag. That either takes the whole tag and updates the state, or returns 0, so that the '<'
 * becomes an ordinary character. Sizes, shifts and indents stay lengths with a unit until
 * TextLength.Of is given the whole and the em they refer to.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Calyra.Engine;

internal enum LengthUnit { Absolute, Percent, Em, Added }

internal readonly record struct TextLength(float Value, LengthUnit Unit)
{
    private const float MostUnits = 10_000;

    /// <param name="whole">What 100 % are.</param>
    public float Of(float whole, float em, float absoluteScale = 1) => Unit switch
    {
        LengthUnit.Percent => whole * Value / 100,
        LengthUnit.Em => em * Value,
        LengthUnit.Added => whole + Value * absoluteScale,
        _ => Value * absoluteScale,
    };

    /// <summary>
    /// With signAdds, a sign adds only on a bare number: "+10" becomes Added, and Of makes 50 of a
    /// whole of 40. "+10%" and "+10px" keep their own unit, and the sign merely belongs to the
    /// number.
    /// </summary>
    public static TextLength? Parse(string text, bool signAdds)
    {
        var unit = LengthUnit.Absolute;
        var number = text.AsSpan().Trim();
        if (number.EndsWith("%")) unit = LengthUnit.Percent;
        else if (number.EndsWith("em", StringComparison.OrdinalIgnoreCase)) unit = LengthUnit.Em;
        if (unit == LengthUnit.Percent) number = number[..^1];
        else if (unit == LengthUnit.Em) number = number[..^2];
        else if (number.EndsWith("px", StringComparison.OrdinalIgnoreCase)) number = number[..^2];
        else if (signAdds && number is ['+' or '-', ..]) unit = LengthUnit.Added;
        // NaN and infinity can be parsed but fail this comparison, so they give null like any
        // unreadable text.
        return float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && Math.Abs(value) <= MostUnits
            ? new TextLength(value, unit) : null;
    }
}

/// <summary>What the open tags say about a character.</summary>
internal sealed record TextMarks(
    TextLength? Size = null, SKColorF? Color = null, TextLength? Shift = null, TextLength? Indent = null,
    bool IsBold = false, bool IsUnderlined = false, bool IsRaised = false)
{
    public static readonly TextMarks None = new();
}

/// <summary>A character, or a picture that stands in the text as one.</summary>
internal readonly record struct TextPiece(int Index, int CodePoint, TextMarks Marks, Picture? Picture = null);

/// <summary>
/// Splits a text into its characters and what the tags say of each. Every kind of tag has a stack of its own, so tags
/// may cross, stay open or close what was never opened. What is no tag of ours is text.
/// </summary>
internal sealed class TextMarkup(TextPictureFinder? pictures)
{
    private const int LongestTag = 128;

    private static readonly Dictionary<string, SKColorF> ColorNames = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = SKColors.Black, ["white"] = SKColors.White, ["red"] = SKColors.Red, ["green"] = SKColors.Lime,
        ["blue"] = SKColors.Blue, ["yellow"] = new SKColor(255, 235, 4), ["orange"] = new SKColor(255, 128, 0),
        ["purple"] = new SKColor(160, 32, 240), ["grey"] = SKColors.Gray, ["gray"] = SKColors.Gray,
    };

    private readonly List<TextPiece> pieces = [];
    private readonly Stack<TextLength?> sizes = new();
    private readonly Stack<TextLength?> shifts = new();
    private readonly Stack<TextLength?> indents = new();
    private readonly Stack<SKColorF?> colors = new();
    /// <summary>
    /// Counts, not flags: after two opening b tags and one closing tag the text is still bold.
    /// </summary>
    private int bold, underlined, raised;
    /// <summary>
    /// Immutable and replaced as a whole, so pieces already added keep the marks they were given.
    /// </summary>
    private TextMarks marks = TextMarks.None;

    /// <summary>The marks in force after the last character: they give an empty last line its height.</summary>
    public TextMarks Last => marks;

    public IReadOnlyList<TextPiece> Pieces => pieces;

    public static TextMarkup Read(string content, in TextSettings settings)
    {
        var markup = new TextMarkup(settings.Pictures);
        for (var index = 0; index < content.Length;)
        {
            if (settings.Tags && content[index] == '<' && markup.ReadTag(content, index) is var length and > 0)
            {
                index += length;
                continue;
            }
            if (!Rune.TryGetRuneAt(content, index, out var rune)) rune = Rune.ReplacementChar;
            if (!IsInvisible(rune.Value)) markup.pieces.Add(new TextPiece(index, rune.Value, markup.marks));
            // A surrogate pair takes two chars. A lone half became U+FFFD above and takes one, so
            // that the character after it isn't swallowed.
            index += char.IsHighSurrogate(content[index]) && rune != Rune.ReplacementChar ? 2 : 1;
        }
        return markup;
    }

    private static bool IsInvisible(int codePoint) =>
        codePoint is '\r' or 0xAD or 0x200C or 0x200D or 0x200E or 0x200F or 0xFEFF or >= 0xFE00 and <= 0xFE0F or >= 0x202A and <= 0x202E;

    /// <returns>The length of the tag, 0 when there is none.</returns>
    private int ReadTag(string content, int start)
    {
        // The '>' has to come within LongestTag chars, counted from the '<' itself; otherwise the
        // '<' is text.
        var end = content.IndexOf('>', start, Math.Min(LongestTag, content.Length - start));
        if (end < 0) return 0;
        var body = content.AsSpan(start + 1, end - start - 1).Trim();
        var closes = body.StartsWith("/");
        if (closes) body = body[1..];
        // The range also holds the six signs between 'Z' and 'a', such as '_'. A name with one of
        // them matches no case below, and the tag stays text.
        var nameEnd = body.IndexOfAnyExceptInRange('A', 'z');
        var name = (nameEnd < 0 ? body : body[..nameEnd]).ToString().ToLowerInvariant();
        var rest = nameEnd < 0 ? "" : body[nameEnd..].ToString();
        // Only '=' may follow the name, so "<b/>" and "<size 40>" stay text. In "<b <u>" the first
        // '<' is text too, and the u tag is still read when Read reaches it.
        if (rest.Contains('<') || (rest.TrimStart() is { Length: > 0 } attributes && attributes[0] != '=')) return 0;
        var value = closes ? "" : Value(rest.TrimStart(), 0);

        switch (name)
        {
            case "size": Change(sizes, closes, TextLength.Parse(value, signAdds: true)); break;
            case "voffset": Change(shifts, closes, TextLength.Parse(value, signAdds: false)); break;
            case "indent": Change(indents, closes, TextLength.Parse(value, signAdds: false)); break;
            case "color": Change(colors, closes, ParseColor(value)); break;
            case "b": Count(ref bold, closes); break;
            case "u": Count(ref underlined, closes); break;
            case "sup": Count(ref raised, closes); break;
            case "sprite":
                if (!closes) AddPicture(start, value, rest);
                // Returns before the marks are rebuilt, as a picture changes none. The tag
                // vanishes from the text even when no picture was found.
                return end - start + 1;
            default: return 0;
        }
        marks = new TextMarks(Top(sizes), Top(colors), Top(shifts), Top(indents), bold > 0, underlined > 0, raised > 0);
        return end - start + 1;
    }

    /// <summary>A value that can't be read keeps what is in force, so that its end tag has something to close.</summary>
    private static void Change<T>(Stack<T> stack, bool closes, T value)
    {
        // In "<size=40><size=x>a</size>b" the unreadable tag pushes 40 again and the end tag
        // removes that copy, so b still has 40. On an empty stack null is pushed.
        if (!closes) stack.Push(value ?? Top(stack)!);
        else stack.TryPop(out _);
    }

    /// <summary>
    /// Stops at 0: otherwise a stray end tag would cancel the next opening one.
    /// </summary>
    private static void Count(ref int open, bool closes) => open = closes ? Math.Max(0, open - 1) : open + 1;

    private static T? Top<T>(Stack<T> stack) => stack.TryPeek(out var top) ? top : default;

    private void AddPicture(int index, string sheet, string attributes)
    {
        var name = Attribute(attributes, "name");
        var number = int.TryParse(Attribute(attributes, "index"), out var parsed) ? parsed : 0;
        // The picture stands as U+FFFC, the object replacement character, at the index of its
        // tag's '<'.
        if (pictures?.Invoke(sheet, name, number) is { } picture) pieces.Add(new TextPiece(index, 0xFFFC, marks, picture));
    }

    private static string? Attribute(string attributes, string key)
    {
        // The key must touch its equals sign: "name = x" isn't found and gives null.
        var at = attributes.IndexOf(key + "=", StringComparison.OrdinalIgnoreCase);
        return at < 0 ? null : Value(attributes, at + key.Length);
    }

    /// <summary>What follows the equals sign, with or without quotation marks.</summary>
    private static string Value(string text, int equals)
    {
        if (equals >= text.Length || text[equals] != '=') return "";
        var value = text[(equals + 1)..].TrimStart();
        // Without quotation marks a value ends at the first space; with them it may hold spaces,
        // and if the closing one is missing it runs to the end of the tag.
        if (value is not ['"' or '\'', ..]) return value.Split(' ')[0];
        var end = value.IndexOf(value[0], 1);
        return end < 0 ? value[1..] : value[1..end];
    }

    private static SKColorF? ParseColor(string value)
    {
        if (ColorNames.TryGetValue(value, out var named)) return named;
        if (value is not ['#', ..]) return null;
        // Tags write alpha last, SKColor reads it first: "#FF000080" becomes "#80FF0000", and
        // "#F008" becomes "#8F00". The moved part is two digits or one.
        if (value.Length is 5 or 9) value = '#' + value[^((value.Length - 1) / 4)..] + value[1..^((value.Length - 1) / 4)];
        return SKColor.TryParse(value, out var color) ? color : null;
    }
}
