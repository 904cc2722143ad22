using System.Text.RegularExpressions;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Arabic texts are stored with their lines from the last to the first and with their tags backwards, because they are
/// turned round as a whole before they are shown.
/// </summary>
public static partial class ArabicShaping
{
    /// <summary>Between a text as one reads it and its stored form.</summary>
    public static string Stored(string text) =>
        string.Join('\n', text.Split('\n').Reverse().Select(line => Tag().Replace(line, tag => Turned(tag.Value))));

    /// <summary>Gives letters the forms they take beside their neighbours, and each line the order in which it is seen from left to right.</summary>
    public static string Shape(string text) =>
        string.Join('\n', text.Split('\n').Select(line => CalyraCommon.ReverseString(Tag().Change(line, InOrder, ReadingOrder.JoinedFromRight))));

    /// <summary>The text went through <see cref="Shape"/> already.</summary>
    public static bool IsShaped(string text) => text.AsSpan().ContainsAnyInRange('\uFE80', '\uFEFC');

    /// <summary>Builders put some tags into a text that aren't turned round.</summary>
    private static string InOrder(string tag) => OrdinaryTag().IsMatch(tag) ? tag : Turned(tag);

    private static string Turned(string tag) => $"<{CalyraCommon.ReverseString(tag[1..^1])}>";

    [GeneratedRegex(@"<[^<>\n]+>")]
    internal static partial Regex Tag();

    [GeneratedRegex("^</?(size|color|b|u|sup|voffset|indent|sprite)\\b", RegexOptions.IgnoreCase)]
    private static partial Regex OrdinaryTag();

    /// <summary>Changes what the expression finds in one way, and what stands between in another.</summary>
    internal static string Change(this Regex found, string text, Func<string, string> change, Func<string, string> changeRest)
    {
        var changed = new System.Text.StringBuilder(text.Length);
        var end = 0;
        foreach (Match match in found.Matches(text))
        {
            changed.Append(changeRest(text[end..match.Index])).Append(change(match.Value));
            end = match.Index + match.Length;
        }
        return changed.Append(changeRest(text[end..])).ToString();
    }
}
