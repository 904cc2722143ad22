using System.Text.RegularExpressions;

namespace Calyra.Engine;

/// <summary>A character at its place in the order of sight.</summary>
/// <param name="Place">Where it stands in the text as one reads it.</param>
public readonly record struct SeenLetter(char Letter, int Place, bool ReadsToLeft);

/// <summary>
/// Hebrew and Arabic run from right to left, numbers and foreign words within them don't. Texts place one character
/// beside the other and know nothing of that: here a line gets the order in which it is seen.
/// </summary>
public static partial class ReadingOrder
{
    private const string ToLeft = @"\u0590-\u065F\u066A-\u06EF\u06FA-\u08FF\uFB1D-\uFDFF\uFE70-\uFEFC";
    private const string Foreign = @"[\p{L}\p{M}\p{Nd}-[" + ToLeft + "]]";
    private const string ForeignLetter = @"[\p{L}\p{M}-[" + ToLeft + "]]";

    /// <summary>
    /// Between a line as one reads it and the order in which its characters are placed from the right; done twice, it
    /// gives the line back.
    /// </summary>
    public static string FromRight(string line) => string.Concat(PlacedFromRight(line, null).Select(letter => letter.Letter));

    /// <summary>The line with its letters joined, in the order in which they are placed from the right.</summary>
    public static string JoinedFromRight(string line)
    {
        var (shown, places) = ArabicLetters.Join(line);
        return string.Concat(PlacedFromRight(shown, places).Select(letter => letter.Letter));
    }

    /// <summary>A line from outside, whatever its language, as it is seen from left to right.</summary>
    public static string FromLeft(string line) => HasLettersToLeft(line) ? string.Concat(Seen(line).Select(letter => letter.Letter)) : line;

    public static bool HasLettersToLeft(string line) => LetterToLeft().IsMatch(line);

    /// <summary>Within a line that begins in another script only the parts in Hebrew or Arabic are turned.</summary>
    internal static IReadOnlyList<SeenLetter> Seen(string line)
    {
        var (shown, places) = ArabicLetters.Join(line);
        var beginsToLeft = FirstLetter().Match(shown) is { Success: true } first && HasLettersToLeft(first.Value);
        var seen = new List<SeenLetter>();
        var end = 0;
        foreach (var (start, length) in beginsToLeft ? [(0, shown.Length)] : PartToLeft().Matches(shown).Select(part => (part.Index, part.Length)))
        {
            AddAsTheyStand(end, start);
            var part = PlacedFromRight(shown.Substring(start, length), places[start..(start + length)]);
            seen.AddRange(Turned(part));
            end = start + length;
        }
        AddAsTheyStand(end, shown.Length);
        return seen;

        void AddAsTheyStand(int from, int to)
        {
            for (var index = from; index < to; index++) seen.Add(new SeenLetter(shown[index], places[index], false));
        }
    }

    private static List<SeenLetter> PlacedFromRight(string line, int[]? places)
    {
        var placed = new List<SeenLetter>(line.Length);
        var end = 0;
        foreach (Match run in ForeignRun().Matches(line))
        {
            AddToLeft(end, run.Index);
            end = run.Index + run.Length;
            placed.AddRange(Turned(Enumerable.Range(run.Index, run.Length).Select(index => At(index, line[index], false))));
        }
        AddToLeft(end, line.Length);
        return placed;

        void AddToLeft(int from, int to)
        {
            for (var index = from; index < to; index++) placed.Add(At(index, Mirror(line[index]), true));
        }

        SeenLetter At(int index, char letter, bool readsToLeft) => new(letter, places is null ? index : places[index], readsToLeft);
    }

    /// <summary>Backwards, but the two halves of a rare character stay in their order.</summary>
    private static List<SeenLetter> Turned(IEnumerable<SeenLetter> letters)
    {
        var turned = letters.Reverse().ToList();
        for (var index = 1; index < turned.Count; index++)
            if (char.IsSurrogatePair(turned[index].Letter, turned[index - 1].Letter)) turned.Reverse(index - 1, 2);
        return turned;
    }

    private static char Mirror(char character) => character switch
    {
        '(' => ')',
        ')' => '(',
        '[' => ']',
        ']' => '[',
        '{' => '}',
        '}' => '{',
        '«' => '»',
        '»' => '«',
        '‹' => '›',
        '›' => '‹',
        _ => character,
    };

    [GeneratedRegex("[" + ToLeft + "]")]
    private static partial Regex LetterToLeft();

    [GeneratedRegex(@"\p{L}")]
    private static partial Regex FirstLetter();

    [GeneratedRegex("[" + ToLeft + "](?:(?!" + ForeignLetter + ").)*(?<=[" + ToLeft + "])")]
    private static partial Regex PartToLeft();

    /// <summary>
    /// Numbers with their separators and signs, and foreign words with what stands between them; the same characters
    /// belong together when they are read backwards.
    /// </summary>
    [GeneratedRegex(
        @"(?:(?<![\p{L}\p{M}\p{Nd}])[-+−](?=\p{Nd})|[%٪#$€£](?=\p{Nd}))?"
        + Foreign + @"+(?:(?:[^\s\p{L}\p{M}\p{Nd}()\[\]{}<>«»]+|(?<=" + ForeignLetter + ") +(?=" + ForeignLetter + "))" + Foreign + "+)*"
        + @"(?:(?<=\p{Nd})(?:[-+−](?![\p{L}\p{M}\p{Nd}])|[%٪#$€£]))?")]
    private static partial Regex ForeignRun();
}
