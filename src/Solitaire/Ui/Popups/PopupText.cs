using System.Text.RegularExpressions;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The languages' longer texts are written for light letters of 80 units on a dark ground. On paper their yellow
/// becomes the colour of headings, and the sizes within them shrink with the text.
/// </summary>
public static partial class PopupText
{
    private const float WrittenFor = 80, SmallestWritten = 36;

    public static Text Question(this Popup popup, Func<string> words)
    {
        var text = Add(popup, Look.Heading, Look.Ink, words);
        KeepLines(text, popup.Content.Width - 2 * Look.PanelEdge);
        return text;
    }

    public static Text Explanation(this Popup popup, Func<string> words) => Add(popup, Look.Value, Look.Ink2, words);

    private static Text Add(Popup popup, TextStyle style, Tone tone, Func<string> words)
    {
        var text = popup.Content.AddParagraph(style, tone, words, TextAlignment.Center);
        text.ShowOnPaper(style.Size);
        return text;
    }

    /// <param name="size">For what the language wrote in 80.</param>
    public static void ShowOnPaper(this Text text, float size)
    {
        var wording = text.Node.Get<Wording>()!;
        wording.Marks = content => OnPaper(content, size);
        wording.Refresh();
    }

    /// <summary>
    /// Lines that the language itself breaks stay whole when a little less size is enough for that. Those with a size of
    /// their own wouldn't follow.
    /// </summary>
    private static void KeepLines(Text text, float room)
    {
        var fit = room / text.PreferredWidth;
        if (text.Content.Contains('\n') && !text.Content.Contains("<size=") && fit is < 1 and >= Wording.MostShrinking) text.Size *= fit;
    }

    public static string OnPaper(string text, float size)
    {
        text = Yellow().Replace(text, $"<color={Hex(Look.Brand)}>");
        text = White().Replace(text, $"<color={Hex(Look.Ink)}>");
        text = SignAtWord().Replace(text, "$0 ");
        return Sizes().Replace(text, tag => $"<size={OnPaper(float.Parse(tag.Groups[1].ValueSpan), size):0}>");
    }

    /// <summary>The sign of the themes needs room before the word that it belongs to.</summary>
    [GeneratedRegex("<sprite=\"icoThemes[^>]*>(<color[^>]*>)?(?=[^\\s<])", RegexOptions.IgnoreCase)]
    private static partial Regex SignAtWord();

    /// <summary>What is meant to be read stays legible; smaller sizes only make gaps.</summary>
    private static float OnPaper(float size, float around) => Math.Max(size * around / WrittenFor, size < SmallestWritten ? 0 : Look.SmallestText);

    /// <summary>For places that have a size and a colour of their own.</summary>
    public static string WithoutMarks(string text) => SizesAndColors().Replace(text, "");

    /// <summary>Arabic texts are stored with their tags backwards.</summary>
    [GeneratedRegex("</?(size|color)[^>]*>|<[^<>]*(ezis|roloc)/?>", RegexOptions.IgnoreCase)]
    private static partial Regex SizesAndColors();

    /// <summary>For a colour tag.</summary>
    public static string Hex(SKColor color) => $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";

    [GeneratedRegex("<color=(yellow|#F[A-F]E[0-9A-F]{3})>", RegexOptions.IgnoreCase)]
    private static partial Regex Yellow();

    [GeneratedRegex("<color=(white|#([EF][0-9A-F]){3})>", RegexOptions.IgnoreCase)]
    private static partial Regex White();

    [GeneratedRegex("<size=\"?([0-9]+)\"?>", RegexOptions.IgnoreCase)]
    private static partial Regex Sizes();
}
