/*
 * Holds each value of Language to the same rules: its data file has the keys and rows of the
 * English one, what it says can be drawn, and its stored examples come out unchanged. Each test
 * first calls Use, which makes the language and puts it into the shared Singletons; Dispose clears
 * them after each case. TextsOf, SentencesOf and ObjectivesOf collect what a language says as
 * pairs of source and words, and AssertNone reports the entries that break a rule.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Calyra.Engine;
using Calyra.Players;
using SkiaSharp;

namespace Calyra.Solitaire.Tests;

/// <summary>What every language must get right, whoever wrote it.</summary>
public sealed partial class LanguageTests : IDisposable
{
    private static readonly LanguageFile English = LanguageFile.Read(nameof(EnglishLocalization));

    /// <summary>
    /// Names that may stand in braces in a text although the English file need not have a text
    /// under them.
    /// </summary>
    private static readonly HashSet<string> OtherPlaceholders =
    [
        "AppTitle", "HighestGameNumber", "ShareLink", "AutoMoveFromWasteToEmptyPileText",
        "PrivacyPage", "WebSite", "ContactAddress", "SupportAddress", "PrivacyAddress",
    ];

    public static TheoryData<Language> Languages => new(Enum.GetValues<Language>());

    /// <summary>The language is the one in use, as some of its letters ask for that.</summary>
    private static BaseLocalization Use(Language id)
    {
        Singletons.Reset();
        var language = BaseLocalization.Create(id, predecessor: null);
        // Create falls back to English for a language it does not know, which would let the tests
        // pass for the wrong one.
        Assert.Equal(id, language.Language);
        Singletons.Instance.UIManager = new HeadlessUiManager { Localization = language };
        return language;
    }

    public void Dispose() => Singletons.Reset();

    [Theory, MemberData(nameof(Languages))]
    public void TheDataFileHasWhatTheEnglishOneHas(Language id)
    {
        var file = LanguageFile.Read(Use(id).GetType().Name);
        Assert.Equal(English.Texts.Keys.Order(), file.Texts.Keys.Order());
        Assert.Equal(English.NamedRows.Order(), file.NamedRows.Order());
        // The first argument is the larger set: a layout name must be a property of
        // BaseLocalization, but a property needs no layout entry.
        Assert.Subset(typeof(BaseLocalization).GetProperties().Select(property => property.Name).ToHashSet(), file.LayoutNames.ToHashSet());

        // Group 1 is the name without its braces, so {AppTitle} is looked up as AppTitle. A
        // misspelt key is found in neither of the two lists.
        var placeholders = file.Texts.Values.SelectMany(text => Placeholder().Matches(text)).Select(place => place.Groups[1].Value);
        AssertNone(placeholders.Where(place => !English.Texts.ContainsKey(place) && !OtherPlaceholders.Contains(place)));
        // The texts of objectives are filled from the cards of a level and so have their own four
        // names, which the texts above may not use.
        var parts = Enum.GetValues<JourneyLevelObjectiveType>().SelectMany(type => file.Names(nameof(JourneyLevelObjectiveType), type.ToString()))
            .SelectMany(text => Placeholder().Matches(text)).Select(place => place.Groups[1].Value);
        AssertNone(parts.Except(["rank", "card", "cards", "highest"]));
    }

    private static void AssertNone<T>(IEnumerable<T> wrong)
    {
        // The sequence is read once into a list and joined into the message, so that a failure
        // shows each wrong entry and not just that there is one.
        var all = wrong.ToList();
        Assert.True(all.Count == 0, string.Join('\n', all));
    }

    [Theory, MemberData(nameof(Languages))]
    public void EverythingThatItSaysCanBeShown(Language id)
    {
        var language = Use(id);
        // The queries run only when they are read, so they are read into a list here, while this
        // language is in use, and not again for each check below.
        var said = TextsOf(language).Concat(SentencesOf(language)).Concat(ObjectivesOf(language)).ToList();

        AssertNone(said.Where(text => string.IsNullOrWhiteSpace(text.Words)).Select(text => text.Source));
        // Known tags are taken out, so a bracket or brace that is left means a tag of unknown form
        // or a placeholder that was not filled. For example <size=120%> goes, while <size=1.2em>
        // stays and is reported.
        var shown = said.Select(text => (text.Source, Words: KnownTag().Replace(CalyraCommon.CorrectLetters(text.Words, true), ""))).ToList();
        AssertNone(shown.Where(text => text.Words.AsSpan().ContainsAny("<>{}")));

        // With Noto Sans installed, each letter must come from a family whose name starts so.
        // Without it the empty name fits each family, and only a missing glyph, with id 0, is
        // reported.
        var families = SKFontManager.Default.FontFamilies.Contains("Noto Sans") ? "Noto Sans" : "";
        AssertNone(string.Concat(shown.Select(text => text.Words)).EnumerateRunes().Distinct().Where(rune => rune.Value != '\n').Where(rune =>
            Font.Regular.FaceFor(rune.Value, false, language.LanguageSetup.ScriptFamilies) is var face
            && (face[rune.Value].Id == 0 || !face.Typeface.FamilyName.StartsWith(families))));
    }

    private static IEnumerable<(string Source, string Words)> TextsOf(BaseLocalization language) => typeof(BaseLocalization)
        .GetProperties(BindingFlags.Public | BindingFlags.Instance)
        // Empty until the settings name one.
        .Where(property => property.PropertyType == typeof(string) && property.Name != nameof(BaseLocalization.PrivacyPolicyURL))
        .Select(property => (property.Name, (string)property.GetValue(language)!));

    /// <summary>Every operation that puts a sentence together, with all values that its arguments can have.</summary>
    private static IEnumerable<(string Source, string Words)> SentencesOf(BaseLocalization language) =>
        from operation in typeof(BaseLocalization).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        where operation is { IsSpecialName: false } && operation.ReturnType == typeof(string)
            && operation.Name is not (nameof(BaseLocalization.ShareLink) or nameof(BaseLocalization.Compose))
            && !operation.Name.StartsWith("JourneyLevelObjective")
        from arguments in ArgumentsOf(operation.GetParameters())
        select ($"{operation.Name}({string.Join(", ", arguments)})", (string)operation.Invoke(language, arguments)!);

    /// <summary>
    /// Starts with one empty list and extends each list by each value of the next parameter. An int
    /// with 14 values and a bool give 28 calls; an operation without parameters gets one call.
    /// </summary>
    private static IEnumerable<object[]> ArgumentsOf(ParameterInfo[] parameters) => parameters.Aggregate<ParameterInfo, IEnumerable<object[]>>(
        [[]], (lists, parameter) => lists.SelectMany(list => ValuesOf(parameter).Select(value => (object[])[.. list, value])));

    /// <summary>
    /// The order counts, as the first case that fits wins: the named ints come before the general
    /// ones. The dates are 2 January, 4 February and so on to 24 December, so each month occurs.
    /// The last case is meant for lists of games with numbers; a parameter of a new type would land
    /// there too, and the call would fail on it.
    /// </summary>
    private static IEnumerable<object> ValuesOf(ParameterInfo parameter) => parameter.ParameterType switch
    {
        { IsEnum: true } type => Enum.GetValues(type).Cast<object>(),
        var type when type == typeof(bool) => [false, true],
        var type when type == typeof(int) && parameter.Name is "journeyId" or "numberOfDots" => Enumerable.Range(0, 8).Cast<object>(),
        var type when type == typeof(int) => [0, 1, 2, 3, 4, 5, 7, 11, 21, 22, 25, 3_725, 97_200, 1_814_400],
        var type when type == typeof(char) => ['~'],
        var type when type == typeof(string) => ["12"],
        var type when type == typeof(DateTime) => Enumerable.Range(1, 12).Select(month => (object)new DateTime(2026, month, 2 * month)),
        var type when type == typeof(IEnumerable<string>) => [new[] { "1", "2" }],
        _ => [new[] { (SolitaireType.SPIDER_SUIT1, 2), (SolitaireType.MEMORY, 1), (SolitaireType.CLASSIC_GOLF, 3) }],
    };

    private static IEnumerable<(string Source, string Words)> ObjectivesOf(BaseLocalization language) =>
        from type in Enum.GetValues<JourneyLevelObjectiveType>()
        where type != JourneyLevelObjectiveType.NO_TYPE
        from rank in Enum.GetValues<Rank>()
        from isInDepth in (bool[])[false, true]
        let objective = new JourneyLevelObjective
        {
            // The limit grows with the rank, so the sentences are also tried with different
            // numbers.
            ObjectiveType = type, RelevantRank = rank, RelevantSuits = [Suit.HEART, Suit.SPADE], RestrictingMoves = true, MaxMovesAllowed = (int)rank + 1,
        }
        select ($"{type} {rank}", LanguageExamples.Explain(language, objective, isInDepth, withRestriction: true));

    [Theory, MemberData(nameof(Languages))]
    public void ItsExamplesComeOutToTheLetter(Language id)
    {
        var language = Use(id);
        var examples = LanguageExamples.Read(language.GetType().Name);
        // Without this an empty file would pass, as the comparison below would have nothing to
        // compare.
        Assert.NotEmpty(examples);
        AssertNone(examples.Select(example => (Wanted: example.Line, Given: example.With(example.Result(language)))).Where(pair => pair.Wanted != pair.Given));
    }

    [GeneratedRegex(@"\{([^}]*)\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex("""</?(size|color|u|b|sup|voffset|indent)>|<(size|voffset|indent)="?-?\d+%?"?>|<color="?(#[0-9A-F]{6}|yellow|white)"?>|<sprite="\w+" (name="\w+"|index=\d+)>""", RegexOptions.IgnoreCase)]
    private static partial Regex KnownTag();
}
