/*
 * Supplies the Slovak texts for screens, notices, daily challenges and journeys by overriding
 * members of BaseLocalization. Most methods put their arguments into a fixed sentence; where the
 * noun depends on a count, Plural or the local Cards picks its form. Some texts are pieces: the
 * FreeCell sentence about cells runs on into the one about piles, and CurrentJourneyCountdown
 * wraps what JourneyCountdown returns. The protected Limit only chooses wording and leaves
 * building the text to the inherited overload. The class has no state of its own, so its methods
 * can be called in any order.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Slovak nouns have one form for 1, another for 2 to 4 and a third for 0 and from 5 up. Calls to
/// Plural list the forms in that order, so keep it when adding a text.
/// </summary>
public sealed class SlovakLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.SLOVAK, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Replaces the whole number format with WithBlanks, not just the GroupSeparator.
    /// </summary>
    public override string NumbersFormat(int inputNumber) => WithBlanks(inputNumber);

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Viac hier";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Ťah {hintNumber} z {totalHintsNumber}";

    /// <summary>
    /// The two line breaks sit inside a size tag, so the gap before the question has its own
    /// height. Keep the opening and closing tags paired.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Začatím novej hry stratíte víťaznú sériu {streak} hier<size=50>\n\n</size>Ste si istý?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Pokúsili ste sa presunúť spolu {numCards} {Cards(numCards)} na {(movingToEmptyPile ? "prázdnu" : "obsadenú")} kôpku.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        $"Pokúsili ste sa presunúť spolu {numCards} {Cards(numCards)}.";

    /// <summary>
    /// The verb is chosen here, apart from the noun: 0 and 1 take "je", 2 and more take "sú". The
    /// closing blank is needed because the sentence goes on with "a ..." from
    /// FreecellExplanationAndMultipleEmptyPiles.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Teraz {(numEmptyCells < 2 ? "je" : "sú")} tam však {numEmptyCells} {Plural(numEmptyCells, "prázdna bunka", "prázdne bunky", "prázdnych buniek")} ";

    /// <summary>
    /// The star goes straight after the number and before the blank, so 2 piles with an empty
    /// target start as "a 2* ".
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"a {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "prázdna kôpka", "prázdne kôpky", "prázdnych kôpok")} na hracej ploche.";

    /// <summary>
    /// One card needs a sentence of its own, because "kartu" is a form that Cards doesn't offer.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) => numMovableCards == 1
        ? "To znamená, že môžete presunúť najviac <color=#FFE505>1</color> kartu."
        : $"To znamená, že spolu môžete presunúť maximálne <color=#FFE505>{numMovableCards}</color> {Cards(numMovableCards)}.";

    /// <summary>
    /// Covers just the plural forms: 4 gives "karty", 5 gives "kariet". A text that can speak of a
    /// single card has to handle 1 before calling this.
    /// </summary>
    private static string Cards(int count) => count < 5 ? "karty" : "kariet";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Klepnúť na prázdnu kôpku";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Klepnutie na kartu v talóne ju presunie na prázdnu kôpku";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Prezývka je príliš dlhá,\nmôže obsahovať najviac {maxNameLength} písmen";
    /// <summary>
    /// "písmená" is the form used after 2 to 4, so a minimum of 5 or more would need "písmen", as
    /// in the text above.
    /// </summary>
    public override string TheNameIsTooShortText(int minNameLength) => $"Prezývka je príliš krátka,\nmusí obsahovať aspoň {minNameLength} písmená";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Písmeno '{notAllowedCharacter}' nie je v prezývke povolené";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"miesto {highscorePosition} za {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// The list may be null and is passed on unchecked, so GamesLeftToUnlock has to deal with that
    /// case.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Ostáva: ", " a viac..");

    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Zmeniť\nhru" : ChangeGame;

    /// <summary>
    /// Up to four wins the text opens with "Len" (only), otherwise with "Ešte" (still): 4 gives
    /// "Len 4", 5 gives "Ešte 5". The range is the one in which Slovak nouns keep the same plural.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"{(numberOfWinsToLevelUp is >= 1 and <= 4 ? "Len" : "Ešte")} {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "výhra", "výhry", "výhier")} a získaš odmenu";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} z {numberOfWinsToLevelUp} výhier";

    // Daily challenges
    public override string DailyChallengeButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Denné\nvýzvy" : "Denné výzvy";
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} z 3 výziev";

    /// <summary>
    /// Two forms are enough here: a day has 3 challenges, as the text above says, and 2 and 3 share
    /// a form.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"Ešte {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "výzva", "výzvy")} pre dnešok";

    public override string DailyChallengeDateEndGame(DateTime date) => DateWithDayAndMonth(date);
    public override string DateWithDayAndMonth(DateTime dateTime) => $"{dateTime.Day}. {MonthText(dateTime, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Ešte {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "hra", "hry")} a zdoláte tento level"
        : StartNextGame;

    public override string ZivodazUraGameNumber(int gameNumber) => $"{GameModes} {gameNumber}";
    public override string ZivodazUraLevelName(int levelNumber) => $"Level {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}% všetkých hráčov vyriešilo tento level</size>";
    public override string AlbumNumber(int albumNumber) => $"Príbeh {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Hraj Úroveň {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Získaj tri {GetTokenSpritesText(journeyId)} a vezmi si pohľadnicu";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Zostávajúci čas: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Each unit starts with a blank of its own, which keeps it apart from the number before it.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => Plural(days, " deň", " dni", " dní"), " a ", hours => Plural(hours, " hodina", " hodiny", " hodín"));

    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // Outside the in-depth text, or for a goal other than finishing the game, the limit is a
        // short addition on a new line. Moves are counted with "menej ako", time with "za kratšie
        // ako".
        if (!inDepth || !objective.IsToFinishGame)
            return Limit(objective, objective.RestrictingMoves ? "\nmenej ako " : "\nza kratšie ako ", " ťahov");
        // The preposition depends on the kind of limit, "pri" for moves and "za" for time. After
        // "pri" the noun changes case, hence "ťahoch" here and "ťahov" above.
        return Limit(objective, $"\nZačni automatické dokončenie {(objective.RestrictingMoves ? "pri" : "za")} menej ako ", " ťahoch");
    }
}
