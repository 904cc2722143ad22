/*
 * Supplies the German wording of the solitaire game through overrides of BaseLocalization.
 * Singular and plural are chosen in place by comparing the count with 1, so zero takes the plural
 * form, and the inherited Plural helper is not called. Word order shapes several texts, since a
 * German verb may have to follow the number and its noun. Countdowns, limits and the list of games
 * left are assembled by inherited helpers from the fragments passed here.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The scales come from the language shown before and are only relayed to the base constructor.
/// </summary>
public sealed class GermanLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.GERMAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Replaces just the separator, as in 12.345; unlike the Finnish and French classes, this one
    /// leaves NumbersFormat itself to the base.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Mehr Spiele";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Zug {hintNumber} von {totalHintsNumber}";

    /// <summary>
    /// The message as a whole is set at 60 and the blank lines at 50. Both size tags have to be
    /// closed, the inner one first.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"<size=60>Wenn du ein neues Spiel beginnst, wird deine Siegesserie von {streak} Spielen unterbrochen.<size=50>\n\n</size>Bist du sicher?</size>";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Du hast versucht, {numCards} Karten zusammen auf einen {(movingToEmptyPile ? "leeren" : "nicht leeren")} Stapel zu legen.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        $"Du hast versucht, {numCards} Karten zusammen zu bewegen.";

    /// <summary>
    /// The sentence is left open with a trailing blank, to be completed by the text on empty piles
    /// that begins with "und".
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Im Moment gibt es jedoch {numEmptyCells} {(numEmptyCells == 1 ? "leeres Feld" : "leere Felder")} ";

    /// <summary>
    /// "Stapel" is the same in singular and plural, so the adjective alone shows the number: "1
    /// leeren Stapel", "2 leere Stapel". The star marks the pile count when the move goes to an
    /// empty pile.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"und {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {(numEmptyPiles == 1 ? "leeren" : "leere")} Stapel auf dem Spielfeld.";

    /// <summary>
    /// The verb closes the sentence, so the counted noun sits in the middle. "zusammen" belongs to
    /// the plural branch because one card cannot move together with others.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Das bedeutet, dass du nur bis zu <color=#FFE505>{numMovableCards}</color> {(numMovableCards == 1 ? "Karte" : "Karten zusammen")} bewegen kannst.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Tippen legt auf leeren Stapel";

    public override string AutoMoveFromWasteToEmptyPileDescText() =>
        "Das Antippen einer Karte im Wegwerfstapel berücksichtigt auch das Verschieben auf leere Stapel";

    public override string TheNameIsTooLongText(int maxNameLength) =>
        $"Der Spitzname ist zu lang.\nEs sind maximal {maxNameLength} Buchstaben erlaubt";

    public override string TheNameIsTooShortText(int minNameLength) =>
        $"Der Spitzname ist zu kurz\nEs sind mindestens {minNameLength} Buchstaben erforderlich";

    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) =>
        $"Der Buchstabe {notAllowedCharacter} ist nicht erlaubt im Spitznamen";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"Position {highscorePosition} für {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// Passes a possibly null list through unchecked, with the German words to put before the games
    /// and after a shortened list.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Noch übrig: ", " und weitere..");

    /// <summary>
    /// The "-mal" ending fits any count, as in "1-mal" and "3-mal", so this text needs no plural
    /// branch.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Gewinne noch {numberOfWinsToLevelUp}-mal für eine Belohnung";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} von {numberOfWinsToLevelUp} gewonnen";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} von 3 Challenges";

    /// <summary>
    /// Just the noun varies, because "weitere" suits both numbers: "1 weitere Challenge", "2
    /// weitere Challenges".
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} weitere {(numberOfChallengesLeft == 1 ? "Challenge" : "Challenges")} für heute";

    /// <summary>
    /// The dot after the day makes it an ordinal in German, so it belongs to the date format and
    /// does not end a sentence.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day}. {MonthText(date, true)}";
    /// <summary>
    /// Same day and month pattern as DailyChallengeDateEndGame with the year added; change both
    /// together to keep the dates alike.
    /// </summary>
    public override string ConvertDateTimeToDisplayableDate(DateTime dateTime) => $"{dateTime.Day}. {MonthText(dateTime, true)} {dateTime.Year}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Noch {numberOfChallengesLeft} {(numberOfChallengesLeft == 1 ? "Spiel" : "Spiele")}, um dieses Level abzuschließen"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Level {levelNumber}";
    /// <summary>
    /// German puts a blank between the number and the percent sign, unlike the other languages
    /// here.
    /// </summary>
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate} % aller Spieler haben dieses Level gelöst</size>";
    public override string AlbumNumber(int albumNumber) => $"Geschichte {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Level {levelNumber} spielen";
    public override string JourneyTokenExplanation(int journeyId) => $"Hol dir drei {GetTokenSpritesText(journeyId)}, um die Postkarte zu erhalten";
    public override string NextJourneyWillStartInCollectiblesScreen() => "Die nächste Reise\nbeginnt in:";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Verbleibende Zeit: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// No clock argument is passed, so the helper falls back on its own default for it. The day and
    /// hour words start with a blank to keep them apart from their numbers.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, days => days == 1 ? " Tag" : " Tage", " und ", hours => hours == 1 ? " Stunde" : " Stunden");

    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth) => " und ";

    /// <summary>
    /// The first string goes before the limit, the second after a number of moves and the third
    /// after a time. The inner calls pass strings and so reach the inherited overload, not this
    /// method.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The short text always leaves the next line to the limit.
        if (!inDepth) return "\n" + Limit(objective, " in unter ", " Zügen", " Min.");
        // The autocompletion sentence ends in the verb, so "starten" must be part of both
        // suffixes: "in weniger als 40 Zügen starten" for moves, and "starten" alone after a time.
        // The other objectives need no verb and name the unit only.
        return objective.IsToFinishGame
            ? Limit(objective, "\nAutovervollständigung in weniger als ", " Zügen starten", " starten")
            : Limit(objective, "\nin unter ", " Zügen", " Min.");
    }
}
