/*
 * Supplies the Italian texts of the game by overriding members of BaseLocalization. Italian nouns
 * change with the count, so many sentences take their noun from Plural, and those in which other
 * words change too branch into separate wordings. Unlock lists, countdowns and objective limits
 * are assembled by base helpers from the fragments passed here. The class keeps no data of its
 * own; each result depends on the arguments and on inherited members.
 */
namespace Calyra.Solitaire;

public sealed class ItalianLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.ITALIAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// A dot separates digit groups in Italian, so 12500 is written 12.500.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Altri giochi";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Mossa {hintNumber} di {totalHintsNumber}";

    /// <summary>
    /// The outer size of 64 covers the whole message and the inner 50 covers just the line breaks,
    /// so the question after them is back at 64.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"<size=64>Avviare una nuova partita interromperà la tua striscia vincente di {streak} partite.<size=50>\n\n</size>Vuoi continuare?</size>";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Hai provato a muovere {numCards} carte insieme su una pila {(movingToEmptyPile ? "vuota" : "non vuota")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Hai provato a muovere {numCards} carte insieme.";

    /// <summary>
    /// The verb changes along with the noun, so choosing a noun form alone would not be enough: 1
    /// gives "c’è 1 cella vuota", while 0 and 3 take "ci sono" with "celle vuote". The final space
    /// leads into the text that starts with "e".
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Tuttavia, ora {(numEmptyCells == 1 ? "c’è 1 cella vuota" : $"ci sono {numEmptyCells} celle vuote")} ";

    /// <summary>
    /// Plural receives the singular first and the plural second, with the adjective included
    /// because it must agree. The asterisk for an empty target pile follows the number directly, as
    /// in "2* pile vuote".
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"e {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "pila vuota", "pile vuote")} sul tavolo.";

    /// <summary>
    /// One card gets its own sentence because "fino a" (up to) and "insieme" (together) do not suit
    /// it and "carte" becomes "carta". Any other count, zero included, uses the plural sentence.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) => numMovableCards == 1
        ? "Ciò significa che puoi muovere solo <color=#FFE505>1</color> carta."
        : $"Ciò significa che puoi muovere solo fino a <color=#FFE505>{numMovableCards}</color> carte insieme.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Tocca per una pila vuota";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Toccare una carta degli scarti significa spostarla a una pila vuota";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Il nickname è troppo lungo, sono permesse max {maxNameLength} lettere";
    public override string TheNameIsTooShortText(int minNameLength) => $"Il nickname è troppo corto, sono richieste almeno {minNameLength} lettere";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Nel nickname non è permesso il carattere {notAllowedCharacter}";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"posizione {highscorePosition} per {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// A null list is accepted by the signature and left for GamesLeftToUnlock to deal with.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Rimanenti: ", " e altri..");

    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Cambia\ngioco" : ChangeGame;

    /// <summary>
    /// "Ancora" fits both numbers, so only the noun needs choosing: "1 vittoria" or "4 vittorie".
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Ancora {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "vittoria", "vittorie")} per ottenere la ricompensa";

    /// <summary>
    /// The noun stays plural because it belongs to the target and not to the current count, as in
    /// "1 di 5 vittorie".
    /// </summary>
    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} di {numberOfWinsToLevelUp} vittorie";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} di 3 sfide";

    /// <summary>
    /// The same pattern as the wins text: an invariable "Ancora", the number, then the noun form
    /// for it.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"Ancora {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "sfida", "sfide")} per oggi";

    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? ZivodazUra : "Zivodaz\nUra";

    /// <summary>
    /// The opening word differs as well as the noun, "Ancora 1 partita" against "Altre 2 partite",
    /// so 1 and 2 are written out in full. The discard arm covers zero, negative and larger numbers
    /// with StartNextGame.
    /// </summary>
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft switch
    {
        1 => "Ancora 1 partita per superare questo livello",
        2 => "Altre 2 partite per superare questo livello",
        _ => StartNextGame,
    };

    public override string ZivodazUraLevelName(int levelNumber) => $"Livello {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"{winRate}% dei giocatori ha risolto questo livello";
    public override string AlbumNumber(int albumNumber) => $"Storia {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Gioca al\nlivello {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Ottieni tre {GetTokenSpritesText(journeyId)} per collezionare la cartolina";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Tempo rimasto: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Each unit form carries its own leading space, so a new form must keep it or it would touch
    /// the number. No clock formatter is passed, which leaves that part to the default of
    /// Countdown.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, days => Plural(days, " giorno", " giorni"), " e ", hours => Plural(hours, " ora", " ore"));

    /// <summary>
    /// Italian has a feminine word for the queen, while asso, fante and re are masculine, so this
    /// is the one rank that answers true.
    /// </summary>
    protected override bool TakesOtherForms(Rank rank) => rank == Rank.QUEEN;

    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The line break is added outside the helper, so the short text starts on a new line
        // whatever the helper returns. Returning here also keeps the auto-finish wording out of
        // short texts.
        if (!inDepth) return "\n" + Limit(objective, " in meno di ", " mosse");
        // Here the line break is part of the opening text, and the kind of objective decides just
        // that opening; the ending " mosse" is common to both.
        return Limit(objective, objective.IsToFinishGame ? "\nInizia autocompletamento in meno di " : "\nin meno di ", " mosse");
    }
}
