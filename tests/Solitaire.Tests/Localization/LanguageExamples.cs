/*
 * Turns stored example lines into calls on a language, so that what it says can be compared with
 * the stored text. Read makes one object per line. Result splits the line by the pattern in Parts
 * and reads a property, calls an operation by reflection, or builds a journey objective and passes
 * it to Explain. With puts an answer back into the form of the line, so that whole lines can be
 * compared.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Calyra.Solitaire.Tests;

/// <summary>
/// One line of a language's examples: what an operation gives for some arguments, as the language stores it.
/// <code>
/// WinsLeftToLevelUp(3, false): "3 more wins to get reward"
/// LeftToUnlockText(SPIDER_SUIT1 2, CLASSIC_YUKON 1): "…"
/// JourneyLevelObjectiveExplanation(true) LIFT_2_SPECIFIC_TO_FOUNDATION THREE HEART SPADE moves 12: "…"
/// EnterNumberedGame: "…"
/// </code>
/// </summary>
public sealed partial class LanguageExamples(string line)
{
    private readonly Match parts = Parts().Match(line);

    public string Line => line;

    public static LanguageExamples[] Read(string language) =>
        [.. File.ReadLines($"Localization/Examples/{language}.txt").Where(line => line.Length > 0).Select(line => new LanguageExamples(line))];

    /// <summary>The same line with another text.</summary>
    public string With(string text) => $"{line[..line.IndexOf(": \"", StringComparison.Ordinal)]}: \"{text.Replace("\n", "\\n")}\"";

    public string Result(BaseLocalization language)
    {
        Assert.True(parts.Success, line);
        var (name, arguments, level) = (parts.Groups[1].Value, parts.Groups[2], parts.Groups[3].Value);
        // Without parentheses the name is a property. Empty parentheses still match as a group and
        // mean an operation.
        if (!arguments.Success) return (string)typeof(BaseLocalization).GetProperty(name)!.GetValue(language)!;
        if (level.Length > 0) return Explain(language, ReadObjective(level.Split(' ')), name.Contains("InDepth"), bool.Parse(arguments.Value));
        var operation = typeof(BaseLocalization).GetMethod(name) ?? throw new MissingMethodException(line);
        return (string)operation.Invoke(language, ReadArguments(operation.GetParameters(), arguments.Value))!;
    }

    private static object[] ReadArguments(ParameterInfo[] parameters, string values)
    {
        var words = values.Length == 0 ? [] : values.Split(", ");
        // A sole parameter that is a sequence takes all words as one list: "SPIDER_SUIT1 2,
        // CLASSIC_YUKON 1" becomes two pairs, and empty parentheses an empty list. Otherwise words
        // and parameters are paired by position.
        return parameters is [{ ParameterType: var type }] && type.IsAssignableTo(typeof(IEnumerable)) && type != typeof(string)
            ? [words.Select(word => word.Split(' ')).Select(game => (Enum.Parse<SolitaireType>(game[0]), int.Parse(game[1]))).ToList()]
            : [.. parameters.Zip(words, (parameter, word) => ReadArgument(parameter.ParameterType, word))];
    }

    private static object ReadArgument(Type type, string word) =>
        type.IsEnum ? Enum.Parse(type, word) : Convert.ChangeType(word, type, CultureInfo.InvariantCulture);

    private static JourneyLevelObjective ReadObjective(string[] words)
    {
        var objective = new JourneyLevelObjective { ObjectiveType = Enum.Parse<JourneyLevelObjectiveType>(words[0]) };
        for (var index = 1; index < words.Length; index++)
        {
            // A limit takes the number after it along by moving the index, as a bare number would
            // itself be parsed as a rank in the next round.
            if (Enum.TryParse<Rank>(words[index], out var rank)) objective.RelevantRank = rank;
            else if (Enum.TryParse<Suit>(words[index], out var suit)) objective.RelevantSuits.Add(suit);
            else if (words[index] == "moves") (objective.RestrictingMoves, objective.MaxMovesAllowed) = (true, int.Parse(words[++index]));
            else if (words[index] == "seconds") (objective.RestrictingTime, objective.MaxTimeAllowed) = (true, int.Parse(words[++index]));
            else throw new FormatException(words[index]);
        }
        return objective;
    }

    public static string Explain(BaseLocalization language, JourneyLevelObjective objective, bool isInDepth, bool withRestriction)
    {
        // The language is not handed the objective but finds it through the manager made here, so
        // this has to come before the call.
        _ = new JourneysManager { CurrentJourneyLevel = new JourneyLevel { Objective = objective } };
        return isInDepth ? language.JourneyLevelObjectiveInDepthExplanation(withRestriction) : language.JourneyLevelObjectiveExplanation(withRestriction);
    }

    /// <summary>
    /// The groups are name, arguments, objective words and text. The objective words may hold no
    /// colon; the text runs to the last quote of the line and may contain quotes itself.
    /// </summary>
    [GeneratedRegex("""^(\w+)(?:\(([^)]*)\))?(?: ([^:]+))?: "(.*)"$""")]
    private static partial Regex Parts();
}
