using System.Text;
using System.Text.RegularExpressions;

namespace Calyra.Solitaire;

/// <summary>Texts are words and tags: what happens to the letters of the ones must spare the others.</summary>
internal static partial class TextTags
{
    public static string ChangeWords(string text, Func<string, string> change) => Change(text, tag => tag, change);

    public static string Change(string text, Func<string, string> changeTag, Func<string, string> changeWords)
    {
        var changed = new StringBuilder(text.Length);
        var end = 0;
        foreach (Match tag in Tag().Matches(text))
        {
            changed.Append(changeWords(text[end..tag.Index])).Append(changeTag(tag.Value));
            end = tag.Index + tag.Length;
        }
        return changed.Append(changeWords(text[end..])).ToString();
    }

    [GeneratedRegex(@"<[^<>\n]+>")]
    private static partial Regex Tag();
}
