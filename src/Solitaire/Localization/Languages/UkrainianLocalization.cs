/*
 * Supplies the Ukrainian texts of the game by overriding members of BaseLocalization. Public
 * methods fill their arguments into sentences, and the noun after a count comes from Plural, from
 * PluralByLastDigit in the countdown, or from the local Cards. The cell and pile explanations are
 * two halves of one sentence, and CurrentJourneyCountdown colours the text made by
 * JourneyCountdown. Limit is a hook that selects the opening words and lets the inherited overload
 * build the text. No state is kept between calls.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Ukrainian nouns need three forms: for 1, for 2 to 4, and for 0 and 5 upwards. They are listed in
/// that order, with the adjective repeated in each, because it changes too.
/// </summary>
public sealed class UkrainianLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.UKRAINIAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Overrides the complete number format through WithBlanks, so a GroupSeparator set here need
    /// not have any effect on it.
    /// </summary>
    public override string NumbersFormat(int inputNumber) => WithBlanks(inputNumber);

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Ще ігри";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Хід {hintNumber} із {totalHintsNumber}";

    /// <summary>
    /// The tags are nested: 58 applies to the whole text and 50 only to the line breaks. The first
    /// closing tag ends the 50 and the last one ends the 58, so both are needed.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"<size=58>Початок нової гри перерве вашу переможну серію в {streak} іграх<size=50>\n\n</size>Ви впевнені?</size>";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Ви намагалися перемістити {numCards} {Cards(numCards)} разом у {(movingToEmptyPile ? "порожній" : "заповнений")} ряд.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        $"Ви намагалися перемістити {numCards} {Cards(numCards)} одночасно.";

    /// <summary>
    /// Ends in a blank, since the sentence continues with "і ..." from the method for empty piles.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Проте зараз є {numEmptyCells} {Plural(numEmptyCells, "порожня комірка", "порожні комірки", "порожніх комірок")} ";

    /// <summary>
    /// The star belongs to the number, not the noun: 2 piles with an empty target give "і 2*
    /// порожні ряди".
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"і {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "порожній ряд", "порожні ряди", "порожніх рядів")} на дошці.";

    /// <summary>
    /// For one card the noun is the singular "карту". For more, "до" (up to) calls for "карт"
    /// whatever the number, even for 3, so Cards would give the wrong form here.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) => numMovableCards == 1
        ? "Це означає, що ви можете перемістити лише <color=#FFE505>1</color> карту."
        : $"Це означає, що ви можете перемістити лише до <color=#FFE505>{numMovableCards}</color> карт одночасно.";

    /// <summary>
    /// Serves the two sentences about the cards a player tried to move: 4 gives "карти", 5 gives
    /// "карт". It has no singular form.
    /// </summary>
    private static string Cards(int count) => count < 5 ? "карти" : "карт";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Покласти у вільний ряд дотиком";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Торкання карти відбою перемістить її у вільний ряд";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Прізвисько задовге,\nмаксимальна кількість літер - {maxNameLength}";
    public override string TheNameIsTooShortText(int minNameLength) => $"Прізвисько закоротке,\nмінімальна кількість літер - {minNameLength}";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"У прізвиську не повинно бути літери '{notAllowedCharacter}'";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"{highscorePosition} місце за {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// No null check is made here; GamesLeftToUnlock receives the list as it is, with the opening
    /// and closing words.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Залишилося: ", " та інші..");

    /// <summary>
    /// The narrow version is a literal with a line break, while the wide one uses the shared
    /// ChangeGame text. If the wording changes, both have to be updated.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Змінити\nгру" : ChangeGame;

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Ще {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "перемога", "перемоги", "перемог")} для отримання винагороди";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} з {numberOfWinsToLevelUp} перемог";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} із 3 завдань";
    /// <summary>
    /// Leaves out the noun, so the sentence fits any number without choosing a form.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) => $"Ще {numberOfChallengesLeft} на сьогодні";
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Ще {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "гра", "гри")} й рівень пройдено!"
        : StartNextGame;

    /// <summary>
    /// Uses the shared GameModes label in front of the number, so this text changes along with that
    /// label.
    /// </summary>
    public override string ZivodazUraGameNumber(int gameNumber) => $"{GameModes} {gameNumber}";
    public override string ZivodazUraLevelName(int levelNumber) => $"Рівень {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=50>Цей рівень подолало {winRate}% всіх гравців</size>";
    public override string AlbumNumber(int albumNumber) => $"Історія № {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Рівень гри {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Зберіть 3 {GetTokenSpritesText(journeyId)}, щоб отримати листівку";
    /// <summary>
    /// The colour tag is added only here, so JourneyCountdown can also be shown without it.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => $"Залишок часу: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// In Ukrainian the last digit decides the form beyond 20: 21 goes with "година" like 1, and 22
    /// with "години" like 2. Hours and days can reach such numbers, so the countdown uses
    /// PluralByLastDigit. The clock gets its own short unit marks.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => PluralByLastDigit(days, " день", " дні", " днів"), " та ", hours => PluralByLastDigit(hours, " година", " години", " годин"),
        seconds => Clock(seconds, "г:", "хв:", "с"));

    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The opening words depend on what is limited, fewer moves or less time. Each starts with
        // a line break to put the limit on its own line.
        var within = objective.RestrictingMoves ? "\nЗа менше ніж " : "\nшвидше ніж за ";
        // An in-depth goal of finishing the game replaces those words with the autocomplete text,
        // which reads the same for moves and time. With inDepth unset, the same goal keeps the
        // short wording.
        return Limit(objective, inDepth && objective.IsToFinishGame ? "\nЗапуск автозавершення менш ніж за " : within, " ходів");
    }
}
