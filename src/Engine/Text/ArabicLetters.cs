/*
 * Replaces Arabic letters by the characters for their joined forms, so that text can be drawn
 * glyph by glyph. Join looks at each letter's neighbours, with vowel marks taken out, and adds an
 * offset to the isolated form from Letters; lam with a following alef becomes one character
 * through LamWithAlef. The result keeps the order of the text, and its places lead back to the
 * original indices.
 */
namespace Calyra.Engine;

/// <summary>Arabic letters take other forms beside their neighbours, which have characters of their own.</summary>
internal static class ArabicLetters
{
    private const char Lam = 'ل';

    // The isolated form; final, initial and medial form follow it in the character set, as far as the letter has them.
    private static readonly Dictionary<char, (char Isolated, int Forms)> Letters = BuildLetters();

    /// <summary>
    /// Isolated forms; the final form of each is the next character.
    /// </summary>
    private static readonly Dictionary<char, char> LamWithAlef = new()
    {
        ['آ'] = '\uFEF5', ['أ'] = '\uFEF7', ['إ'] = '\uFEF9', ['ا'] = '\uFEFB',
    };

    private static Dictionary<char, (char, int)> BuildLetters()
    {
        var letters = new Dictionary<char, (char, int)>
        {
            ['پ'] = ('\uFB56', 4), ['چ'] = ('\uFB7A', 4), ['ژ'] = ('\uFB8A', 2),
            ['ک'] = ('\uFB8E', 4), ['گ'] = ('\uFB92', 4), ['ی'] = ('\uFBFC', 4),
        };
        // The forms lie without gaps from here on, so each start is the sum of the counts before
        // it. Moving a letter in the string or changing its count shifts all that follow.
        var isolated = '\uFE80';
        foreach (var letter in "ءآأؤإئابةتثجحخدذرزسشصضطظعغفقكلمنهوىي")
        {
            var forms = letter == 'ء' ? 1 : "آأؤإاةدذرزوى".Contains(letter) ? 2 : 4;
            letters[letter] = (isolated, forms);
            isolated += (char)forms;
        }
        return letters;
    }

    /// <summary>The characters to show, and for each the place of the one it was. Vowel marks are left out.</summary>
    public static (string Shown, int[] Places) Join(string text)
    {
        var places = Enumerable.Range(0, text.Length).Where(index => !IsVowelMark(text[index])).ToArray();
        // The results also overwrite the front of places. That works because count never passes i,
        // and the neighbours still to be read lie further on.
        var shown = new char[places.Length];
        var count = 0;
        for (var i = 0; i < places.Length; i++)
        {
            var letter = text[places[i]];
            var form = letter;
            var place = places[i];
            if (Letters.TryGetValue(letter, out var forms))
            {
                var followsJoined = forms.Forms > 1 && i > 0 && JoinsNext(text[places[i - 1]]);
                if (letter == Lam && i + 1 < places.Length && LamWithAlef.TryGetValue(text[places[i + 1]], out var ligature))
                {
                    form = (char)(ligature + (followsJoined ? 1 : 0));
                    // The alef is used up, and the place stays that of the lam: lam and alef alone
                    // give U+FEFB at place 0.
                    i++;
                }
                else
                {
                    var leadsJoined = forms.Forms == 4 && i + 1 < places.Length && JoinsPrevious(text[places[i + 1]]);
                    // Offsets are 0 isolated, 1 final, 2 initial, 3 medial. Three ب in a row give
                    // U+FE91, U+FE92, U+FE90.
                    form = (char)(forms.Isolated + (followsJoined ? 1 : 0) + (leadsJoined ? 2 : 0));
                }
            }
            (shown[count], places[count++]) = (form, place);
        }
        return (new string(shown, 0, count), places[..count]);
    }

    private static bool IsVowelMark(char character) => character is >= '\u064B' and <= '\u0652' or '\u0670';

    /// <summary>
    /// It joins on both sides but isn't in Letters, so it is shown unchanged.
    /// </summary>
    private static bool IsStretch(char character) => character == '\u0640';

    private static bool JoinsNext(char character) =>
        IsStretch(character) || (Letters.TryGetValue(character, out var letter) && letter.Forms == 4);

    private static bool JoinsPrevious(char character) =>
        IsStretch(character) || (Letters.TryGetValue(character, out var letter) && letter.Forms > 1);
}
