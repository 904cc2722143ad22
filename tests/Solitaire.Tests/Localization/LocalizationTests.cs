/*
 * Checks English texts where the input is unusual or the result is put together: unknown enum
 * values, an empty list, default player names, the explanation of a journey objective and the
 * resizing of a text field. The tests of the objective and the field work through the shared
 * Singletons, so they reset them before they start and when they are done.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class LocalizationTests
{
    private static readonly EnglishLocalization English = new(0, 0, 0, 0);

    [Fact]
    public void AStoredLanguageThatNobodyKnowsIsEnglish() => Assert.IsType<EnglishLocalization>(BaseLocalization.Create((Language)99, null));

    /// <summary>
    /// Default names are matched by their exact letters: "Anonyme" becomes "Anonymous", while
    /// "anonymous" in small letters stays as it is. The Hebrew name is expected with its letters in
    /// reverse order, the last one first.
    /// </summary>
    [Fact]
    public void UnknownValuesAndNamesHaveTheirFallback()
    {
        (string Expected, string Actual)[] cases =
        [
            ("", English.LeftToUnlockText([])),
            (English.NoStatisticsData, English.ConvertEpochToDisplayableDate(0)),
            ("Solitaire", English.ShortGameTypeText((SolitaireGroupType)3, false)),
            ("", English.JourneyTitle((JourneyTitleEnum)99)),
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
        // This manager has no current level, and the explanation is then empty.
        _ = new JourneysManager();
        Assert.Equal("", English.JourneyLevelObjectiveExplanation(true));

        var objective = new JourneyLevelObjective
        {
            ObjectiveType = JourneyLevelObjectiveType.LIFT_2_SPECIFIC_TO_FOUNDATION,
            RelevantRank = Rank.THREE, RelevantSuits = [Suit.HEART, Suit.SPADE],
            RestrictingTime = true, MaxTimeAllowed = 90,
        };
        _ = new JourneysManager { CurrentJourneyLevel = new JourneyLevel { Objective = objective } };
        const string three = "<sprite=\"journeyExplanationSpecificCards\" index=";
        Assert.Equal($"<color=#FDE500>Move {three}2>, {three}41> to the foundations</color>\nin less than 1:30",
            English.JourneyLevelObjectiveExplanation(true));

        // The manager holds this same object, so the change shows without a new one. The time
        // limit of 90 is still set, but with both limits the expected text names only the moves.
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

        // The old factors are divided out: 94 / 0.94 = 100 and -9 / 0.9 = -10. Both are rounded,
        // as the result in floats may be slightly off.
        Assert.Equal(("Hint", 100f, -10f, TextAlignment.Left + TextAlignment.Geometry),
            (field.Content, MathF.Round(field.Size, 3), MathF.Round(field.LineSpacing, 3), field.Alignment));
        Assert.Equal(1, new LocalizationText("", FontType.PRIMARY_INSTANTIATED).Scale);
        Assert.Equal(1.06f, new LocalizationText("", FontType.TUTORIAL).Scale);
        Singletons.Reset();
    }
}
