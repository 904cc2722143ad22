/*
 * Provides the Romanian wording of the solitaire game, with each override returning a display
 * string made from its arguments and inherited texts. Singular and plural are handed to the
 * inherited Plural, while fixed endings are used where the sentence allows only one form.
 * Tight-space flags matter for the more-games and journey buttons, which then get a version split
 * over two lines. The FreeCell cell text must be followed directly by the pile text, and the
 * journey countdown also passes its own clock mark to the base helpers.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The scales go unchanged to the base constructor together with Language.ROMANIAN; no member here
/// reads them.
/// </summary>
public sealed class RomanianLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.ROMANIAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Feeds the inherited number format, which this class does not override.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => makeLongTextInTwoLines ? "Mai Multe\nJocuri" : "Mai Multe Jocuri";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Mută {hintNumber} din {totalHintsNumber}";

    /// <summary>
    /// The size tag surrounds the line breaks only, which makes 50 the control for the gap before
    /// the question.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Începerea unui nou joc va întrerupe seria de câștiguri de {streak}<size=50>\n\n</size>Ești sigur?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Ai încercat să muți {numCards} cărți împreună pe o coloană {(movingToEmptyPile ? "goală" : "ocupată")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Ai încercat să muți {numCards} cărți împreună.";

    /// <summary>
    /// Left open with a trailing blank because the pile text completes it: 1 cell and 2 piles read
    /// "Însă, acum sunt doar 1 căsuță liberă și 2 coloane libere pe masa de joc."
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Însă, acum sunt doar {numEmptyCells} {Plural(numEmptyCells, "căsuță liberă", "căsuțe libere")} ";

    /// <summary>
    /// The asterisk follows the number directly, before the blank, and appears only when the cards
    /// were headed for an empty pile.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"și {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "coloană liberă", "coloane libere")} pe masa de joc.";

    /// <summary>
    /// Phrased as "not more than", so the same sentence serves 1 and larger counts. Only the plural
    /// carries "împreună" (together), since it makes no sense for a single card.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Deci nu poți muta mai mult de <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "carte", "cărți împreună")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Mută în Spațiu Gol";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Apăsarea unei cărți trase dă șansa mutării ei într-o coloană goală";
    /// <summary>
    /// "de" is fixed before "litere". Romanian wants it from 20 upward, so the sentence fits limits
    /// such as 20 or 25.
    /// </summary>
    public override string TheNameIsTooLongText(int maxNameLength) => $"Numele e prea lung,\n sunt permise maximum {maxNameLength} de litere";
    /// <summary>
    /// Has no "de", unlike the upper limit, which fits small minimums such as 3.
    /// </summary>
    public override string TheNameIsTooShortText(int minNameLength) => $"Numele e prea scurt,\n sunt necesare minimum {minNameLength} litere";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Litera '{notAllowedCharacter}' nu e permisă într-un nume";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"poziția {highscorePosition} pentru {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// The nullable list is not checked here; GamesLeftToUnlock receives it as it is, with the
    /// words to put around the games.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Rămase: ", " și altele..");

    /// <summary>
    /// The small-space flag is ignored, so the same one-line text is returned for narrow and wide
    /// layouts.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Încă {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "victorie", "victorii")} pentru recompensă";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} din {numberOfWinsToLevelUp} victorii";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} din 3 provocări";

    /// <summary>
    /// Two forms are enough because "provocări" serves both 2 and 3, the day's total being 3.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"Încă {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "provocare", "provocări")} pentru azi";

    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Încă {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "joc", "jocuri")} pentru a trece nivelul"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Nivelul {levelNumber}";
    /// <summary>
    /// Carries no size tag, unlike the Polish, Portuguese, Russian and Serbian versions, so it
    /// shows at the size of its surroundings.
    /// </summary>
    public override string ZivodazUraWinRate(int winRate) => $"{winRate}% dintre toți jucătorii au finalizat acest nivel";
    public override string AlbumNumber(int albumNumber) => $"Povestea {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Începe nivel {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Obține trei {GetTokenSpritesText(journeyId)} pentru a colecta imaginea";
    /// <summary>
    /// Both versions have the same words; only the blank becomes a line break when space is short,
    /// so a change of wording must be made twice.
    /// </summary>
    public override string JourneyButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Joc\nAventură" : "Joc Aventură";
    /// <summary>
    /// Relies on JourneyCountdown below for the time itself, so a change to the units shows up here
    /// too.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => $"Timp rămas: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// The unit words start with a blank because they follow a number. The last argument replaces
    /// the clock text with one that uses "o:" as its mark, leaving the remaining marks to Clock,
    /// whereas the Russian class passes three.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => Plural(days, " zi", " zile"), " și ", hours => Plural(hours, " oră", " ore"), seconds => Clock(seconds, "o:"));

    /// <summary>
    /// Both conditions must hold for the autocomplete lead-in: an in-depth text and an objective to
    /// finish the game. The result comes from the overload with lead-in and unit, and each lead-in
    /// opens with a line break and ends in a blank before the number.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => Limit(objective,
        inDepth && objective.IsToFinishGame ? "\nPornește autocompletarea în mai puțin de " : "\nîn mai puțin de ", " mișcări");
}
