/*
 * Supplies the Finnish wording of the solitaire game by overriding text members of
 * BaseLocalization. The overrides set their arguments into Finnish sentences, while inherited
 * helpers such as Plural, Countdown and GamesLeftToUnlock receive the Finnish word forms and
 * choose or join them. Some texts build on others: CurrentJourneyCountdown wraps JourneyCountdown,
 * and DailyChallengeDateEndGame hands over to DateWithDayAndMonth. The class declares no state of
 * its own, so its methods need no order of calls.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The four scales are only handed on to the base constructor together with the language, so the
/// class captures none of them.
/// </summary>
public sealed class FinnishLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.FINNISH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Counts inside the sentences below are interpolated directly and skip this grouping, so a
    /// streak of 1200 reads "1200" there.
    /// </summary>
    public override string NumbersFormat(int inputNumber) => WithBlanks(inputNumber);

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Lisää pelejä";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Siirto {hintNumber}/{totalHintsNumber}";

    /// <summary>
    /// The inner size tag encloses just the two line breaks, which sets the height of the gap
    /// without changing the size of the question after it.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Uuden pelin aloittaminen katkaisee {streak} pelin voittoputkesi<size=50>\n\n</size>Oletko varma?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Yritit siirtää {numCards} korttia yhdessä {(movingToEmptyPile ? "" : "ei-")}tyhjään pinoon.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Yritit siirtää {numCards} korttia yhdessä.";

    /// <summary>
    /// Ends in a blank and without a full stop because the sentence runs on with the "ja ..." text
    /// of FreecellExplanationAndMultipleEmptyPiles.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Tällä hetkellä on kuitenkin {numEmptyCells} {Plural(numEmptyCells, "tyhjä solu", "tyhjää solua")} ";

    /// <summary>
    /// The star follows the number directly when the target pile is empty: 2 piles then give "ja 2*
    /// tyhjää pinoa pelilaudalla."
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"ja {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "tyhjä pino", "tyhjää pinoa")} pelilaudalla.";

    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile)
    {
        const string upTo = "Tämä tarkoittaa, että voit siirtää enintään ";
        // One card is written as the word "yhden" and drops "yhdessä" (together), so the two forms
        // differ in more than the noun. Each therefore carries its own colour tag and full stop.
        return upTo + Plural(numMovableCards, "<color=#FFE505>yhden</color> kortin.", $"<color=#FFE505>{numMovableCards}</color> korttia yhdessä.");
    }

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Napauttamalla tyhjään pinoon";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Poistopinon kortin napauttaminen voi siirtää sen tyhjään pinoon";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Nimimerkki on liian pitkä,\nsallitaan enintään {maxNameLength} kirjainta";
    public override string TheNameIsTooShortText(int minNameLength) => $"Nimimerkki on liian lyhyt,\nvaaditaan vähintään {minNameLength} kirjainta";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Kirjainta '{notAllowedCharacter}' ei sallita nimimerkissä";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"sija {highscorePosition} {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// A null list is passed on as it is; the helper has to deal with it. The two strings are the
    /// opening words and the ending for games that are not listed.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Jäljellä: ", " ja muita..");

    /// <summary>
    /// The narrow form breaks the line by hand; otherwise the shared ChangeGame text is used.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Vaihda\npeliä" : ChangeGame;

    /// <summary>
    /// The sentence is the same for both values of smallSpaceInd; only the count changes it, as in
    /// "1 voitto" and "3 voittoa".
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Vielä {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "voitto", "voittoa")} saadaksesi palkinnon";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel}/{numberOfWinsToLevelUp} voittoa";

    // Dates and daily challenges
    public override string DateWithDayAndMonth(DateTime dateTime) => $"{dateTime.Day}. {MonthText(dateTime, true)}";
    public override string DailyChallengeDateEndGame(DateTime date) => DateWithDayAndMonth(date);
    /// <summary>
    /// The total of 3 is part of the text, here and in the other languages, so a different number
    /// of daily challenges means editing each of them.
    /// </summary>
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber}/3 haasteesta";

    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"Vielä {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "haaste", "haastetta")} tälle päivälle";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Zivodaz\nUra" : ZivodazUra;

    /// <summary>
    /// Only 1 and 2 get a countdown sentence. Any other count, 0 and 3 included, falls back to
    /// StartNextGame.
    /// </summary>
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Vielä {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "peli", "peliä")} tämän tason voittamiseksi"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Taso {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}% kaikista pelaajista ratkaisi tämän tason</size>";
    public override string AlbumNumber(int albumNumber) => $"Tarina {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Pelaa taso {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Kerää kolme {GetTokenSpritesText(journeyId)} kerätäksesi postikortin";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Aikaa jäljellä: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// The day and hour words bring their own leading blank, so they can stand right behind a
    /// number. The lambdas let each word follow its own count.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, days => Plural(days, " päivä", " päivää"), " ja ", hours => Plural(hours, " tunti", " tuntia"), PlainClock);

    /// <summary>
    /// The calls inside pass strings, so they bind to the inherited overload and do not recurse.
    /// The autocompletion wording needs both inDepth and IsToFinishGame; a short text for such an
    /// objective uses the plain wording. There "ajassa" stands before a time limit, so only the
    /// move form needs a suffix, as in "alle 40 siirrolla".
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => inDepth && objective.IsToFinishGame
        ? Limit(objective, "\nAloittaa automaattinen suoritus alle ", " siirrolla", " ajassa")
        : Limit(objective, objective.RestrictingMoves ? "\nalle " : "\najassa alle ", " siirrolla");
}
