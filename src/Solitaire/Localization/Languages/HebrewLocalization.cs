/*
 * Supplies the Hebrew wording of the solitaire game, adapting text for right-to-left reading.
 * Stored passes a text through TextTags.ChangeWords with ReadingOrder.FromRight, and
 * GetRankRepresentation applies it to the ranks from the base class. Sentences with a number
 * filled in go through the inherited Compose, while fixed sentences are returned as plain
 * literals. Small counts are often spelled out in words, so several methods switch on the count
 * instead of calling Plural. Countdown and Limit hand Hebrew fragments to inherited helpers.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The previous language's scales are relayed to the base constructor and not kept here.
/// </summary>
public sealed class HebrewLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.HEBREW, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Masculine ordinals that agree with "סיפור" (story), held in album order: entry 0 is album 1
    /// and entry 10 is album 11.
    /// </summary>
    private static readonly string[] FirstAlbums =
        ["ראשון", "שני", "שלישי", "רביעי", "חמישי", "שישי", "שביעי", "שמיני", "תשיעי", "עשירי", "אחד עשרה"];

    /// <summary>
    /// The one place in this class that names the reading order; the other methods depend on it
    /// through helpers or a call to Stored.
    /// </summary>
    protected override string Stored(string text) => TextTags.ChangeWords(text, ReadingOrder.FromRight);

    /// <summary>
    /// The explicit base call is needed: it fetches the rank text to convert, and without "base"
    /// the method would call itself without end.
    /// </summary>
    public override string GetRankRepresentation(Rank rank) => Stored(base.GetRankRepresentation(rank));

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => makeLongTextInTwoLines ? "משחקים\nנוספים" : "משחקים נוספים";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => Compose($"אפשרות {hintNumber} מתוך {totalHintsNumber}");

    public override string YourStreakWillBeLost(int streak) =>
        Compose($"התחלת משחק חדש תאפס את רצף {streak} הניצחונות שלכם.<size=50>\n\n</size>האם להמשיך?");

    /// <summary>
    /// The number and the game name are separate entries so that each line is ordered by itself. An
    /// id of 0 or below leaves the first entry empty, so no number is shown.
    /// </summary>
    public override string NumberedGameStarted(SolitaireType solitaireType, int gameId) =>
        Lines([gameId > 0 ? Compose($"{GameNumber}{gameId}") : "", LongGameNameText(solitaireType, false)]);

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        Compose($"ניסיתם להזיז {numCards} קלפים ביחד לעמודה {(movingToEmptyPile ? "" : "לא ")}ריקה.");

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => Compose($"ניסיתם להזיז {numCards} קלפים ביחד.");

    /// <summary>
    /// Hebrew has its own phrasing for none and for one, with no digit in either, so just the
    /// general arm needs Compose. All arms end in a blank because the text on piles follows.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) => numEmptyCells switch
    {
        0 => "אבל, אין כרגע בלוח תאים ריקים ",
        1 => "אבל, ישנו כרגע רק תא ריק אחד ",
        _ => Compose($"אבל, כרגע בלוח ישנם {numEmptyCells} תאים ריקים "),
    };

    /// <summary>
    /// Completes the sentence on empty cells; each arm begins with the Hebrew "and", which is
    /// written attached to the next word or, by a hyphen, to a number.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile)
    {
        var mark = movingToEmptyPile ? "*" : "";
        // The place of the star depends on the wording: after "ואין" for zero, after the adjective
        // for one, and straight after the digits otherwise, as in "ו-3*".
        return numEmptyPiles switch
        {
            0 => Compose($"ואין{mark} עמודות ריקות."),
            1 => Compose($"ועמודה ריקה{mark} אחת."),
            _ => Compose($"ו-{numEmptyPiles}{mark} עמודות ריקות."),
        };
    }

    /// <summary>
    /// For a single card the word "אחד" takes the place of the digit, including its colour tag, and
    /// the text says "only" instead of "up to".
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) => numMovableCards == 1
        ? "לכן ניתן להזיז קלף <color=yellow>אחד</color> בלבד."
        : Compose($"לכן ניתן להזיז עד <color=yellow>{numMovableCards}</color> קלפים ביחד.");

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "העברה לעמודה ריקה";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "לחיצה על קלף בערימת הקלפים ההפוכים תשקול להעביר אותו לעמודה ריקה פנויה";
    public override string TheNameIsTooLongText(int maxNameLength) => Compose($"השם ארוך מדי,\n ניתן להכניס עד {maxNameLength} תווים");
    public override string TheNameIsTooShortText(int minNameLength) => Compose($"השם קצר מדי,\n יש להכניס לפחות {minNameLength} תווים");
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => Compose($"'{notAllowedCharacter}' אינו תו חוקי");

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        Compose($"מקום {highscorePosition} עבור {GotHighscoreTypeText(highScoreType)}");

    /// <summary>
    /// The opening and ending are passed as plain literals, and a null list goes along unchecked,
    /// so ordering and empty cases are left to the helper.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "נותר: ", " ועוד..");

    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "החלפת\nמשחק" : ChangeGame;

    /// <summary>
    /// One win is expressed in words after the noun, so a digit appears only for other counts, such
    /// as "עוד 3 ניצחונות".
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) => numberOfWinsToLevelUp == 1
        ? "עוד ניצחון אחד עד הפרס הבא"
        : Compose($"עוד {numberOfWinsToLevelUp} ניצחונות עד הפרס הבא");

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        Compose($"{currentNumberOfWinsForTheLevel} מתוך {numberOfWinsToLevelUp} ניצחונות");

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => Compose($"{challengeNumber} מתוך 3 אתגרים");

    /// <summary>
    /// Both sentences spell out their count, one or two, and show no digit. They fit the three
    /// daily challenges, where one or two can remain after the first is done.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        numberOfChallengesLeft == 1 ? "נשאר עוד אתגר אחד להיום" : "נשארו עוד שני אתגרים להיום";

    /// <summary>
    /// The preposition "ל" is written directly against the month name, so no blank may be put
    /// before MonthText. This call passes false where the German and Greek ones pass true.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => Compose($"{date.Day} ל{MonthText(date, false)}");

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft switch
    {
        1 => "עוד משחק אחד כדי לנצח שלב זה",
        2 => "עוד שני משחקים כדי לנצח שלב זה",
        _ => StartNextGame,
    };

    /// <summary>
    /// Portrait shows the game name alone; in landscape ZivodazUra goes above it as a separate
    /// entry for Lines.
    /// </summary>
    public override string ZivodazUraGameStarted(SolitaireType solitaireType, bool isPortrait) =>
        isPortrait ? LongGameNameText(solitaireType, false) : Lines([ZivodazUra, LongGameNameText(solitaireType, false)]);

    /// <summary>
    /// Joins the shared GameModes text with a plain number, so it needs no table of ordinals like
    /// the French version.
    /// </summary>
    public override string ZivodazUraGameNumber(int gameNumber) => Compose($"{GameModes} {gameNumber}");
    public override string ZivodazUraLevelName(int levelNumber) => Compose($"שלב {levelNumber}");
    public override string ZivodazUraWinRate(int winRate) => Compose($"<size=\"52\">{winRate}% מכלל השחקנים פתרו שלב זה</size>");

    /// <summary>
    /// The range check protects the table lookup: 1 to 11 map to entries 0 to 10, and other numbers
    /// are shown as digits. Only the digit form goes through Compose. Keep the bound in step with
    /// the table's length.
    /// </summary>
    public override string AlbumNumber(int albumNumber) =>
        albumNumber is >= 1 and <= 11 ? $"סיפור {FirstAlbums[albumNumber - 1]}" : Compose($"סיפור {albumNumber}");

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => Compose($"התחילו שלב {levelNumber}");
    public override string JourneyTokenExplanation(int journeyId) => Compose($"אספו 3 {GetTokenSpritesText(journeyId)} כדי לקבל את הגלויה");
    public override string NextJourneyWillStartInCollectiblesScreen() => "המסע הבא\nיתחיל בעוד:";
    /// <summary>
    /// JourneyCountdown delivers a finished text, which is then set into this sentence as one value
    /// inside the colour tag.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => Compose($"הזמן שנותר: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>");

    /// <summary>
    /// The joiner ends in a hyphen without a blank because the Hebrew "and" attaches to the number
    /// of hours after it.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, days => Plural(days, " יום", " ימים"), " ו-", hours => Plural(hours, " שעה", " שעות"), PlainClock);

    /// <summary>
    /// The joining words depend on the objective type, because the second card has to repeat the
    /// preposition or object marker of the first. Text length matters for REVEAL_2_SPECIFIC alone;
    /// types without an arm of their own get a comma.
    /// </summary>
    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth) => objective.ObjectiveType switch
    {
        JourneyLevelObjectiveType.REVEAL_2_SPECIFIC => inDepth ? "ו- " : "ו ל- ",
        JourneyLevelObjectiveType.MOVE_2_SPECIFIC_TO_PILES => " ואת ",
        _ => ", ",
    };

    /// <summary>
    /// "בפחות מ-" suits moves and times alike, so RestrictingMoves is not consulted. Its final
    /// hyphen connects to the value, which must follow without a blank. The autocompletion wording
    /// appears only in the in-depth text.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) =>
        Limit(objective, inDepth && objective.IsToFinishGame ? "\nהפעילו את הסיום האוטומטי בפחות מ-" : "\nבפחות מ-", " צעדים");
}
