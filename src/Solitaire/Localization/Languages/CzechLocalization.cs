/*
 * Gives the Czech wording for the game by overriding the text members of BaseLocalization, with
 * the constructor passing the language id and font scales on to the base. Much of the work is
 * grammar: counted nouns go to the inherited Plural with their Czech forms, and the case of a noun
 * follows the sentence around it, so forms cannot be swapped between sentences. Some buttons and
 * fallbacks reuse inherited texts such as ChangeGame and StartNextGame. The class stores nothing
 * itself, so no call depends on an earlier one.
 */
namespace Calyra.Solitaire;

public sealed class CzechLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.CZECH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Replaces the whole formatting step instead of a separator. Sentences below insert their
    /// counts by plain interpolation and do not pass through here.
    /// </summary>
    public override string NumbersFormat(int inputNumber) => WithBlanks(inputNumber);

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Více her";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Tah {hintNumber} z {totalHintsNumber}";

    public override string YourStreakWillBeLost(int streak) =>
        $"Spuštění nové hry přeruší výherní řadu {streak} her<size=50>\n\n</size>Jste si jistí?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Pokus o přesunutí {numCards} karet najednou na {(movingToEmptyPile ? "prázdnou" : "zaplněnou")} hromádku.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Pokus o přesunutí {numCards} karet najednou.";

    /// <summary>
    /// Czech has one form for 1, another for 2 to 4 and a third for 0 and from 5 up, and the forms
    /// are listed in that order: 1 volnou buňku, 3 volné buňky, 5 volných buněk. The closing blank
    /// lets the sentence about piles follow directly.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Nicméně, nyní máte {numEmptyCells} {Plural(numEmptyCells, "volnou buňku", "volné buňky", "volných buněk")} ";

    /// <summary>
    /// Starts in lower case with "a" because it continues the sentence about cells. The asterisk
    /// sits right behind the count when the target is an empty pile, before the blank and the noun.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"a {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "volnou hromádku", "volné hromádky", "volných hromádek")} na hrací desce.";

    /// <summary>
    /// "Najednou" (together) belongs to the two plural forms and is left out of the singular, since
    /// a single card cannot move together with itself.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"To znamená, že je možné pouze přesunout až <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "kartu", "karty najednou", "karet najednou")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Klepnutím na volné místo";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Klepnutím na kartu v odpadní hromádce se ji pokusíte přesunout na prázdnou hromádku";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Přezdívka je příliš dlouhá,\n je povoleno maximálně {maxNameLength} písmen";
    public override string TheNameIsTooShortText(int minNameLength) => $"Přezdívka je příliš krátká,\n a jsou požadována alespoň {minNameLength} písmena";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Písmeno '{notAllowedCharacter}' není v přezdívce povoleno";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"pozice {highscorePosition} pro {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// The list may be null and is handed on without a check, so the helper has to deal with that
    /// case.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Zbývá: ", " a více..");

    /// <summary>
    /// The narrow version breaks the label into two lines; otherwise the inherited ChangeGame text
    /// is reused, so a change there shows up here too.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Změnit\nhru" : ChangeGame;

    /// <summary>
    /// These are the nominative forms, 1 výhra, 2 výhry, 5 výher, unlike the accusative ones in the
    /// FreeCell texts. The small-space flag has no effect on this text.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Ještě {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "výhra", "výhry", "výher")} a získáte odměnu";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} z {numberOfWinsToLevelUp} výher";

    // Daily challenges
    public override string DailyChallengeButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Denní\nvýzva" : DailyChallenge;
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} z 3 výzev";

    /// <summary>
    /// Two forms are enough for the few challenges of one day: 1 výzva, 2 výzvy. Counts from 5 up
    /// would call for a third form.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} další {Plural(numberOfChallengesLeft, "výzva", "výzvy")} pro dnešek";

    /// <summary>
    /// Purely numeric, day before month and without leading zeros: 5 March gives "5.3".
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day}.{date.Month}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Ještě {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "hra", "hry")} pro pokoření této úrovně"
        : StartNextGame;

    public override string ZivodazUraGameNumber(int gameNumber) => $"{GameModes} {gameNumber}";
    public override string ZivodazUraLevelName(int levelNumber) => $"Úroveň {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}% všech hráčů vyřešilo tuto úroveň</size>";

    /// <summary>
    /// Stories 1 to 6 have their ordinals written out, for example 3 gives "Třetí příběh". The last
    /// arm catches other numbers, so 7 gives "Příběh 7" and no value makes the switch throw.
    /// </summary>
    public override string AlbumNumber(int albumNumber) => albumNumber switch
    {
        1 => "První příběh",
        2 => "Druhý příběh",
        3 => "Třetí příběh",
        4 => "Čtvrtý příběh",
        5 => "Pátý příběh",
        6 => "Šestý příběh",
        _ => $"Příběh {albumNumber}",
    };

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Hrát Úroveň {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Získejte tři {GetTokenSpritesText(journeyId)} pro získání pohlednice";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Zbývající čas: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Each unit begins with a blank because it is attached to a number. No clock function is given
    /// here, so the seconds format is left to the helper's default.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => Plural(days, " den", " dny", " dní"), " a ", hours => Plural(hours, " hodina", " hodiny", " hodin"));

    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // One guard covers the short texts and those in-depth texts whose goal is not finishing
        // the game, leaving the autocomplete wording for what remains.
        if (!inDepth || !objective.IsToFinishGame) return Limit(objective, "\nza méně než ", " tahů");
        // The preposition depends on the restriction: "v" for moves, "za" otherwise. "V" governs
        // the locative, hence "tazích" here where the line above has the genitive "tahů"; change
        // preposition and noun together.
        return Limit(objective, $"\nSpustit automatické dokončení {(objective.RestrictingMoves ? "v" : "za")} méně než ", " tazích");
    }
}
