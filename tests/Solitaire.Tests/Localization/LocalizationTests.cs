using System.Reflection;
using System.Text.RegularExpressions;
using Calyra.Engine;
using Calyra.Players;
using SkiaSharp;

namespace Calyra.Solitaire.Tests;

public sealed partial class LocalizationTests
{
    private const string TextFont = "Noto Sans";

    private static readonly EnglishLocalization English = new(0, 0, 0, 0);

    public static TheoryData<string> Languages => new(Dictionaries.LanguageDictionary.Values.Select(language => language.Name).Distinct());

    [Theory, MemberData(nameof(Languages))]
    public void EveryTextIsThereAndWellFormed(string language)
    {
        var texts = Texts(Create(language));

        Assert.Empty(texts.Where(text => text.Value.Length == 0 && !IsAddress(text.Key)).Select(text => text.Key));
        Assert.DoesNotContain(texts, text => KnownTag().Replace(text.Value, "").AsSpan().ContainsAny("<>{}"));
    }

    [Fact]
    public void AStoredLanguageThatNobodyKnowsIsEnglish() => Assert.IsType<EnglishLocalization>(BaseLocalization.Create((Language)23, null));

    [Theory, MemberData(nameof(Languages))]
    public void TheDataFileNamesOnlyWhatExists(string language)
    {
        var file = LanguageFile.Read(language);
        var properties = typeof(BaseLocalization).GetProperties().Select(property => property.Name).ToHashSet();

        Assert.Subset(properties, file.Texts.Keys.Concat(file.LayoutNames).ToHashSet());
    }

    [Theory, MemberData(nameof(Languages))]
    public void EveryGameGroupAndTitleHasAName(string language)
    {
        var localization = Create(language);
        string[] names =
        [
            .. Enum.GetValues<SolitaireType>().SelectMany(type => new[] { localization.LongGameNameText(type, false), localization.ShortGameNameText(type) }),
            .. Enum.GetValues<SolitaireGroupType>().Select(group => localization.ShortGameTypeText(group, true)),
            .. Enum.GetValues<JourneyTitleEnum>().Select(localization.JourneyTitle),
            .. Enum.GetValues<KivStoriesAlbumTitle>().Select(localization.KivStoriesAlbumTitleText),
            .. Enum.GetValues<ThemesItemType>().Select(type => localization.LevelRewardUnlocked(type, false)),
            .. Enumerable.Range(1, 12).Select(month => localization.MonthText(new DateTime(2026, month, 1), true)),
        ];

        Assert.DoesNotContain("", names);
    }

    [NotoTheory, MemberData(nameof(Languages))]
    public void TheSystemsFontsHaveEveryCharacter(string language)
    {
        using var typeface = SKTypeface.FromFamilyName(TextFont);
        using var font = new SKFont(typeface);
        var characters = Texts(Create(language)).Values
            .SelectMany(text => KnownTag().Replace(text, "").EnumerateRunes())
            .Distinct();

        Assert.DoesNotContain(characters, rune => rune.Value != '\n'
            && !font.ContainsGlyph(rune.Value) && SKFontManager.Default.MatchCharacter(rune.Value) is null);
    }

    [Fact]
    public void EnglishTextsArePutTogether()
    {
        (string Expected, string Actual)[] cases =
        [
            ("Left: 2<size=\"40\">x</size>Spider 1 Suit, Yukon and more..", English.LeftToUnlockText(
                [(SolitaireType.SPIDER_SUIT1, 2), (SolitaireType.CLASSIC_YUKON, 1), (SolitaireType.CLASSIC_GOLF, 3)])),
            ("Left: Yukon", English.LeftToUnlockText([(SolitaireType.CLASSIC_YUKON, 1)])),
            ("", English.LeftToUnlockText([])),

            ("0s", English.JourneyCountdown(0)),
            ("1m:05s", English.JourneyCountdown(65)),
            ("01h:02m:05s", English.JourneyCountdown(3_725)),
            ("23h:59m:59s", English.JourneyCountdown(86_399)),
            ("1 day", English.JourneyCountdown(86_400)),
            ("2 days and 1 hour", English.JourneyCountdown(180_000 - 3_600)),
            ("999 days", English.JourneyCountdown(86_400_000)),

            ("March 22<sup>nd</sup>", English.DailyChallengeDateEndGame(new DateTime(2026, 3, 22))),
            ("May 13<sup>th</sup>", English.DailyChallengeDateEndGame(new DateTime(2026, 5, 13))),
            ("2 Jan 1970", English.ConvertEpochToDisplayableDate(86_400)),
            (English.NoStatisticsData, English.ConvertEpochToDisplayableDate(0)),

            ("<color=#FFE500>(60%)  </color>3", English.TotalWinsPerentage(5, 3)),
            ("<color=#FFE500>(34%)  </color>1", English.TotalWinsPerentage(3, 1)),
            ("0", English.TotalWinsPerentage(0, 0)),
            ("5/999", English.AchievementLeftToUnlockText(5, 999)),
            ("5/\n1,000", English.AchievementLeftToUnlockText(5, 1_000)),
            ("<size=52>5/\n1,000,000</size>", English.AchievementLeftToUnlockText(5, 1_000_000)),

            ("However, right now there is 1 empty cell ", English.FreecellExplanationThereAreMultipleEmptyCells(1)),
            ("and 1* empty pile on the board.", English.FreecellExplanationAndMultipleEmptyPiles(1, true)),
            ("and 5 empty piles on the board.", English.FreecellExplanationAndMultipleEmptyPiles(5, false)),
            (English.StartNextGame, English.ZivodazUraChallengesLeftForLevelBody(3)),

            ("Please enter a game number\nbetween 1 and 10,000,000", English.EnterNumberedGame),
            ("Solitaire", English.ShortGameTypeText((SolitaireGroupType)3, false)),
            ("", English.JourneyTitle((JourneyTitleEnum)8)),
            ("Anonymous", English.IfNameIsDefaultConvertItToTheAppLanguage("Anonyme")),
            ("anonymous", English.IfNameIsDefaultConvertItToTheAppLanguage("anonymous")),
            ("תירבע", English.LanguageNativeText(Language.HEBREW)),
        ];

        Assert.Equal(cases.Select(row => row.Expected), cases.Select(row => row.Actual));
    }

    [Fact]
    public void AnObjectiveNamesItsCardsAndItsLimit()
    {
        Singletons.Reset();
        Assert.Equal("", English.JourneyLevelObjectiveExplanation(true));

        var objective = new JourneyLevelObjective
        {
            ObjectiveType = JourneyLevelObjectiveType.LIFT_2_SPECIFIC_TO_FOUNDATION,
            RelevantRank = Rank.THREE, RelevantSuits = [Suit.HEART, Suit.SPADE],
            RestrictingTime = true, MaxTimeAllowed = 90,
        };
        Singletons.Instance.JourneysManager = new JourneysManager { CurrentJourneyLevel = new JourneyLevel { Objective = objective } };
        const string three = "<sprite=\"journeyExplanationSpecificCards\" index=";
        Assert.Equal($"<color=#FDE500>Move {three}2>, {three}41> to the foundations</color>\nin less than 1:30",
            English.JourneyLevelObjectiveExplanation(true));

        objective.ObjectiveType = JourneyLevelObjectiveType.FINISH_GAME;
        (objective.RestrictingMoves, objective.MaxMovesAllowed) = (true, 80);
        Assert.Equal("<color=#FDE500>Solve the game</color>\nStart autocomplete in less than 80 moves",
            English.JourneyLevelObjectiveInDepthExplanation(true));
        Singletons.Reset();
    }

    [Fact]
    public void FieldsKeepTheirProportionsThroughALanguageChange()
    {
        Singletons.Reset();
        Singletons.Instance.UIManager = new HeadlessUiManager { Localization = new EnglishLocalization(0.94f, 1, 0.94f, 0.9f) };
        var field = new Node("field").Add<Text>();

        // The field was shown in a language that makes letters 0.94 and lines 0.9 times as big.
        (field.Size, field.LineSpacing) = (94, -9);
        CalyraCommon.SetTextField(field, new LocalizationText("Hint", FontType.PRIMARY), true);

        Assert.Equal(("Hint", 100f, -10f, TextAlignment.Left + TextAlignment.Geometry),
            (field.Content, MathF.Round(field.Size, 3), MathF.Round(field.LineSpacing, 3), field.Alignment));
        Assert.Equal(1, new LocalizationText("", FontType.PRIMARY_INSTANTIATED).Scale);
        Assert.Equal(1.06f, new LocalizationText("", FontType.TUTORIAL).Scale);
        Singletons.Reset();
    }

    private static BaseLocalization Create(string language) => new ClassName(language).Create<BaseLocalization>(0f, 0f, 0f, 0f);

    private static Dictionary<string, string> Texts(BaseLocalization localization) => typeof(BaseLocalization)
        .GetProperties(BindingFlags.Public | BindingFlags.Instance)
        .Where(property => property.PropertyType == typeof(string))
        .ToDictionary(property => property.Name, property => (string)property.GetValue(localization)!);

    // Empty until the settings name one.
    private static bool IsAddress(string name) => name == nameof(BaseLocalization.PrivacyPolicyURL);

    [GeneratedRegex("""</?(size|color|u|b|sup|voffset|indent)>|<(size|voffset|indent)="?-?\d+%?"?>|<color="?(#[0-9A-F]{6}|yellow|white)"?>|<sprite="\w+" (name="\w+"|index=\d+)>""", RegexOptions.IgnoreCase)]
    private static partial Regex KnownTag();

    private sealed class NotoTheoryAttribute : TheoryAttribute
    {
        public NotoTheoryAttribute()
        {
            if (!SKFontManager.Default.FontFamilies.Contains(TextFont)) Skip = $"The font {TextFont} isn't installed (Debian: fonts-noto-core, fonts-noto-cjk)";
        }
    }
}
