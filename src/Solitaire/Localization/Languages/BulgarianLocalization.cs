/*
 * Supplies the Bulgarian sentences whose wording depends on a number or on another text. Stored
 * isn't overridden, so reading order and stored order are the same and plain interpolated strings
 * do without Compose. Nouns after a count mostly come from Plural, which gets the singular and the
 * plural form. For journey objectives only Limit is supplied, and the base class colours the
 * sentence and puts the limit behind it.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The four scales go straight to the base constructor, which divides this language's scales by
/// them. A 0 stands for no language before, and then the own scale is used unchanged.
/// </summary>
public sealed class BulgarianLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.BULGARIAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Numbers grouped by blanks also begin with one. Compose trims it for {count:N}, but the
    /// strings in this class don't go through Compose, so a grouped number added here would bring
    /// that blank along.
    /// </summary>
    protected override string GroupSeparator => " ";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Още игри";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Ход {hintNumber} от {totalHintsNumber}";

    /// <summary>
    /// The size tag encloses only the two line breaks, so it sets the gap between statement and
    /// question and leaves the letters alone.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Започването на нова игра ще прекъсне серията ти от победи от {streak} игри.<size=50>\n\n</size>Сигурен ли си?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Опита да преместиш {numCards} карти наведнъж в {(movingToEmptyPile ? "празна" : "непразна")} купчина.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Опита да преместиш {numCards} карти наведнъж.";

    /// <summary>
    /// Ends in a blank because the text about piles begins with "and". Adjective and noun change
    /// together, so Plural gets both as one phrase.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"В момента обаче има {numEmptyCells} {Plural(numEmptyCells, "празна клетка", "празни клетки")} ";

    /// <summary>
    /// The asterisk marks a move to an empty pile and has to stay next to the number, before the
    /// blank.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"и {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "празна купчина", "празни купчини")} на масата.";

    /// <summary>
    /// Below 3 the sentence gains the word for "only". The word for "at once" is part of the plural
    /// form, since it makes no sense for a single card: 1 reads "only up to 1 card", while 5 reads
    /// "up to 5 cards at once".
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Това означава, че можеш да местиш {(numMovableCards < 3 ? "само " : "")}до <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "карта", "карти наведнъж")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Цъкане мести в празна купчина";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Цъкане на карта в излишъка ще я премести в празна купчина";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Името е твърде дълго,\n позволени са максимум {maxNameLength} букви";
    public override string TheNameIsTooShortText(int minNameLength) => $"Името е твърде кратко,\n нужни са минимум {minNameLength} букви";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Знакът '{notAllowedCharacter}' не е позволен в името";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"Позиция {highscorePosition} по {GotHighscoreTypeText(highScoreType)}";

    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Остава: ", " и още..");

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Още {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "победа", "победи")} до наградата";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} от {numberOfWinsToLevelUp} победи";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"<size=36>{challengeNumber} от 3 предизвикателства</size>";

    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"Още {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "игра", "игри")} за днес";

    /// <summary>
    /// The ending of the ordinal is raised behind the day, so the 21st shows 21 with a small "ви"
    /// and then the month.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day}<sup>{NumberSuffix(date.Day)}</sup> {MonthText(date, false)}";

    /// <summary>
    /// The teens are tested first because their last digit would mislead: 12 takes "ти" although 2
    /// takes "ри", and 17 takes "ти" although 27 takes "ми". Otherwise the last digit decides, so
    /// 21 gets "ви" and 30 falls to the default.
    /// </summary>
    private static string NumberSuffix(int number) => number is >= 11 and <= 19 ? "ти" : (number % 10) switch
    {
        1 => "ви",
        2 => "ри",
        7 or 8 => "ми",
        _ => "ти",
    };

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Още {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "игра", "игри")}, за да минеш това ниво"
        : StartNextGame;

    public override string ZivodazUraGameNumber(int gameNumber) => $"{GameModes} {gameNumber}";
    public override string ZivodazUraLevelName(int levelNumber) => $"Ниво {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=44>{winRate}% от всички играчи преминаха това ниво</size>";
    public override string AlbumNumber(int albumNumber) => $"История {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Играй ниво {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Вземи три {GetTokenSpritesText(journeyId)}, за да спечелиш картичката";
    /// <summary>
    /// The colour covers the countdown alone; JourneyCountdown itself returns no such tag, so it
    /// can be used in other places without it.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => $"Оставащо време: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// The unit words carry their leading blank, and hours have a counted form of their own after
    /// numbers, "часа".
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => Plural(days, " ден", " дни"), " и ", hours => Plural(hours, " час", " часа"), PlainClock);

    /// <summary>
    /// Each lead begins with the line break, since the base Arrange puts the limit behind the
    /// sentence. With 40 moves the line ends in "40 хода"; a time limit ends with the time itself,
    /// as the word for moves belongs only to the first case. The longer lead about auto-completion
    /// needs both the in-depth text and a goal of finishing the game.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => Limit(objective,
        inDepth && objective.IsToFinishGame ? "\nЗапочни автоматично попълване след по-малко от " : "\nза по-малко от ", " хода");
}
