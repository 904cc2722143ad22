using System.Globalization;
using System.Text;
using HarfBuzzSharp;

namespace Calyra.Engine;

/// <summary>Letters and accents that arrive one after the other, as some systems copy them, become one letter.</summary>
internal static class Accents
{
    public static string Join(string text)
    {
        if (!text.Any(IsAccent)) return text;
        var joined = new StringBuilder(text.Length);
        foreach (var character in text)
        {
            if (joined.Length > 0 && IsAccent(character) && UnicodeFunctions.Default.TryCompose(joined[^1], character, out int letter) && letter <= char.MaxValue)
                joined[^1] = (char)letter;
            else joined.Append(character);
        }
        return joined.ToString();
    }

    private static bool IsAccent(char character) => char.GetUnicodeCategory(character) == UnicodeCategory.NonSpacingMark;
}
