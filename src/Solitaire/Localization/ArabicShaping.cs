using System.Text;

namespace Calyra.Solitaire;

/// <summary>
/// Gives Arabic letters the forms they take beside their neighbours and puts each line into the order in which it is
/// seen from left to right. Text fields place characters one by one and know nothing of scripts.
/// </summary>
public static class ArabicShaping
{
    private const char Lam = 'ل';

    // The isolated form; final, initial and medial form follow it in the character set, as far as the letter has them.
    private static readonly Dictionary<char, (char Isolated, int Forms)> Letters = BuildLetters();

    private static readonly Dictionary<char, char> LamWithAlef = new()
    {
        ['آ'] = '\uFEF5', ['أ'] = '\uFEF7', ['إ'] = '\uFEF9', ['ا'] = '\uFEFB',
    };

    public static string Shape(string text) => string.Join('\n', text.Split('\n').Select(line => InVisualOrder(Join(line))));

    private static Dictionary<char, (char, int)> BuildLetters()
    {
        var letters = new Dictionary<char, (char, int)>
        {
            ['پ'] = ('\uFB56', 4), ['چ'] = ('\uFB7A', 4), ['ژ'] = ('\uFB8A', 2),
            ['ک'] = ('\uFB8E', 4), ['گ'] = ('\uFB92', 4), ['ی'] = ('\uFBFC', 4),
        };
        var isolated = '\uFE80';
        foreach (var letter in "ءآأؤإئابةتثجحخدذرزسشصضطظعغفقكلمنهوىي")
        {
            var forms = letter == 'ء' ? 1 : "آأؤإاةدذرزوى".Contains(letter) ? 2 : 4;
            letters[letter] = (isolated, forms);
            isolated += (char)forms;
        }
        return letters;
    }

    private static string Join(string line)
    {
        var letters = line.Where(character => !IsVowelMark(character)).ToArray();
        var joined = new StringBuilder(letters.Length);
        for (var i = 0; i < letters.Length; i++)
        {
            if (!Letters.TryGetValue(letters[i], out var letter))
            {
                joined.Append(letters[i]);
                continue;
            }
            var followsJoined = letter.Forms > 1 && i > 0 && JoinsNext(letters[i - 1]);
            if (letters[i] == Lam && i + 1 < letters.Length && LamWithAlef.TryGetValue(letters[i + 1], out var ligature))
            {
                joined.Append((char)(ligature + (followsJoined ? 1 : 0)));
                i++;
                continue;
            }
            var leadsJoined = letter.Forms == 4 && i + 1 < letters.Length && JoinsPrevious(letters[i + 1]);
            joined.Append((char)(letter.Isolated + (followsJoined ? 1 : 0) + (leadsJoined ? 2 : 0)));
        }
        return joined.ToString();
    }

    private static bool IsVowelMark(char character) => character is >= '\u064B' and <= '\u0652' or '\u0670';

    private static bool IsStretch(char character) => character == '\u0640';

    private static bool JoinsNext(char character) =>
        IsStretch(character) || (Letters.TryGetValue(character, out var letter) && letter.Forms == 4);

    private static bool JoinsPrevious(char character) =>
        IsStretch(character) || (Letters.TryGetValue(character, out var letter) && letter.Forms > 1);

    // Numbers, foreign words and tags keep their own direction inside the line.
    private static string InVisualOrder(string line)
    {
        var visual = new StringBuilder(line.Length);
        for (var end = line.Length; end > 0;)
        {
            var start = end - 1;
            while (RunsLeftToRight(line, start) && start > 0 && RunsLeftToRight(line, start - 1)) start--;
            for (var i = start; i < end; i++) visual.Append(Mirror(line[i]));
            end = start;
        }
        return visual.ToString();
    }

    private static bool RunsLeftToRight(string line, int index) => line[index] == ' '
        ? index > 0 && index + 1 < line.Length && IsForeign(line[index - 1]) && IsForeign(line[index + 1])
        : IsForeign(line[index]) || char.IsSymbol(line[index]) || char.IsPunctuation(line[index]) || char.IsSurrogate(line[index]);

    private static bool IsForeign(char character) =>
        char.IsDigit(character) || (char.IsLetter(character) && character is < '\u0590' or > '\u08FF' and < '\uFB1D');

    private static char Mirror(char character) => character switch
    {
        '(' => ')', ')' => '(',
        '[' => ']', ']' => '[',
        '{' => '}', '}' => '{',
        '<' => '>', '>' => '<',
        '«' => '»', '»' => '«',
        _ => character,
    };
}
