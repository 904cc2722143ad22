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
        string.Join('\n', text.Split('\n').Reverse().Select(line => TextTags.Change(line, Turned, words => words)));

    /// <summary>Letters take the forms that their neighbours ask for, and each line the order in which it is seen from left to right.</summary>
    public static string Shape(string text) => string.Join('\n', text.Split('\n').Select(line =>
        CalyraCommon.ReverseString(TextTags.Change(line, tag => OrdinaryTag().IsMatch(tag) ? tag : Turned(tag), ReadingOrder.JoinedFromRight))));

    /// <summary>The text went through <see cref="Shape"/> already.</summary>
    public static bool IsShaped(string text) => text.AsSpan().ContainsAnyInRange('\uFE80', '\uFEFC');

    private static string Turned(string tag) => $"<{CalyraCommon.ReverseString(tag[1..^1])}>";

    /// <summary>Builders put some tags into a text that aren't turned round.</summary>
    [GeneratedRegex("^</?(size|color|b|u|sup|voffset|indent|sprite)\\b(?!/>)", RegexOptions.IgnoreCase)]
    private static partial Regex OrdinaryTag();
}
