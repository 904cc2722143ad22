/*
 * Gives the English wording for the game by overriding the text members of BaseLocalization, which
 * receives the language id and font scales from the constructor. Counted nouns go through a
 * private Plural that adds "s" and then calls the inherited version taking both forms. Dates at
 * the end of a game get an ordinal suffix from NumberSuffix, and countdowns and journey limits
 * pass phrases to inherited helpers. The class stores nothing, so texts depend on the arguments
 * and on inherited members such as StartNextGame.
 */
namespace Calyra.Solitaire;

public sealed class EnglishLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.ENGLISH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "More Games";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Move {hintNumber} of {totalHintsNumber}";

    /// <summary>
    /// Two line breaks sit inside the size tag to make a gap of fixed size before the question; the
    /// sentences themselves are outside it and keep their size.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Starting a new game will break your {streak} {Plural(streak, "game")} winning streak.<size=50>\n\n</size>Are you sure?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"You tried to move {numCards} cards together to {(movingToEmptyPile ? "an empty" : "a non-empty")} pile.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        $"You tried to move {numCards} cards together.";

    /// <summary>
    /// Verb and noun both test for exactly 1, so they agree: "is 1 empty cell", "are 0 empty
    /// cells". The blank at the end joins this to the text about piles.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"However, right now there {(numEmptyCells == 1 ? "is" : "are")} {numEmptyCells} empty {Plural(numEmptyCells, "cell")} ";

    /// <summary>
    /// Carries on from the sentence about cells, so it begins in lower case. The asterisk follows
    /// the number directly when the target is an empty pile: "and 2* empty piles".
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"and {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} empty {Plural(numEmptyPiles, "pile")} on the board.";

    /// <summary>
    /// Chosen by hand because the plural adds a word as well as an "s": 1 gives "card", 4 gives
    /// "cards together". The color tag covers the number alone.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"That means you can only move up to <color=#FFE505>{numMovableCards}</color> {(numMovableCards == 1 ? "card" : "cards together")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Tap to an Empty Pile";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Tapping a card in the waste will consider moving it to an empty pile";
    public override string TheNameIsTooLongText(int maxNameLength) => $"The nickname is too long,\nmaximum {maxNameLength} letters are allowed";
    public override string TheNameIsTooShortText(int minNameLength) => $"The nickname is too short,\na minimum of {minNameLength} letters are required";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"'{notAllowedCharacter}' is not allowed in a nickname";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"Position {highscorePosition} for {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// Null is accepted in the signature and passed on as it is; the helper places the entries
    /// between the two fixed texts.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Left: ", " and more..");

    /// <summary>
    /// Both variants are written out here, so this label does not follow the inherited ChangeGame
    /// text and must be edited separately.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Change\nGame" : "Change Game";

    /// <summary>
    /// The noun agrees with the number left, "1 more win" or "2 more wins". The small-space flag
    /// does not shorten the text.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"{numberOfWinsToLevelUp} more {Plural(numberOfWinsToLevelUp, "win")} to get reward";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} of {numberOfWinsToLevelUp} wins";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} of 3 challenges";

    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} more {Plural(numberOfChallengesLeft, "challenge")} for today";

    /// <summary>
    /// The suffix is raised by the sup tag, so day 3 gives "3&lt;sup&gt;rd&lt;/sup&gt;" after the
    /// month name. The day is used twice, once as the number and once to pick the suffix.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) =>
        $"{MonthText(date, false)} {date.Day}<sup>{NumberSuffix(date.Day)}</sup>";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"{numberOfChallengesLeft} more {Plural(numberOfChallengesLeft, "game")} to beat this level"
        : StartNextGame;

    /// <summary>
    /// Takes its first word from the inherited GameModes, so this label changes whenever that text
    /// does.
    /// </summary>
    public override string ZivodazUraGameNumber(int gameNumber) => $"{GameModes} {gameNumber}";
    public override string ZivodazUraLevelName(int levelNumber) => $"Level {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"{winRate}% of all players solved this level";
    public override string AlbumNumber(int albumNumber) => $"Story {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Play level {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Get three {GetTokenSpritesText(journeyId)} to collect the postcard";
    public override string NextJourneyWillStartInCollectiblesScreen() => "The next journey\nwill start in:";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Time left: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// The blank is added outside Plural, because the unit is attached to a number: 1 gives " day",
    /// 2 gives " days". With no clock function passed, the helper's default applies to the seconds.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, days => " " + Plural(days, "day"), " and ", hours => " " + Plural(hours, "hour"));

    /// <summary>
    /// Autocomplete is mentioned when the text is in depth and the goal is to finish the game; if
    /// either is missing the plain phrase is used. "In less than" suits every kind of limit, so
    /// RestrictingMoves plays no part.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) =>
        Limit(objective, inDepth && objective.IsToFinishGame ? "\nStart autocomplete in less than " : "\nin less than ", " moves");

    /// <summary>
    /// Works for nouns that simply take an "s", such as game, cell or win; an irregular noun needs
    /// the inherited version with both forms. The inner call has three arguments, so it binds to
    /// that version and does not recurse.
    /// </summary>
    private static string Plural(int count, string noun) => Plural(count, noun, noun + "s");

    /// <summary>
    /// The range 11 to 13 is tested before the last digit, since 11 % 10 is 1 and would otherwise
    /// give "11st". So 11, 12 and 13 take "th", while 21, 22 and 23 take "st", "nd" and "rd". The
    /// caller passes a day of the month, 1 to 31.
    /// </summary>
    private static string NumberSuffix(int number) => number is >= 11 and <= 13 ? "th" : (number % 10) switch
    {
        1 => "st",
        2 => "nd",
        3 => "rd",
        _ => "th",
    };
}
