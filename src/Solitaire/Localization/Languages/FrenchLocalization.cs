/*
 * Supplies the French wording of the solitaire game through overrides of BaseLocalization. Where
 * French needs more than a singular and a plural, the code branches itself: zero cells or piles
 * become "aucune", and game numbers become ordinals. Other word choices go through the inherited
 * Plural, and the countdown and limit texts pass French fragments to inherited helpers that
 * assemble them. The FreeCell explanation is spread over several methods whose texts are worded to
 * be read one after another.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Forwards the previous language's scales to the base class, which is the one place they are used.
/// </summary>
public sealed class FrenchLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.FRENCH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    public override string NumbersFormat(int inputNumber) => WithBlanks(inputNumber);

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Plus de jeux";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Déplacement {hintNumber} sur {totalHintsNumber}";

    /// <summary>
    /// The outer size tag spans the whole message and the inner one just the gap. The closing tags
    /// must stay in this order, so that the question returns to size 64 and not to the default.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"<size=64>Commencer une nouvelle partie interrompra votre série de {streak} victoires<size=50>\n\n</size>Souhaitez-vous vraiment continuer ?</size>";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Vous avez essayé de déplacer {numCards} cartes en même temps vers une pile {(movingToEmptyPile ? "vide" : "non vide")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        $"Vous avez essayé de déplacer {numCards} cartes en même temps.";

    /// <summary>
    /// Zero needs its own sentence, since "aucune" replaces the number and changes the verb phrase.
    /// Both forms keep the trailing blank that separates them from the "et ..." part on piles.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) => numEmptyCells == 0
        ? "Il n’y a actuellement aucune cellule vide "
        : $"Il y a actuellement {numEmptyCells} {Plural(numEmptyCells, "cellule vide", "cellules vides")} ";

    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile)
    {
        // Worked out once because both sentences carry it: "et aucune* pile vide" for zero piles,
        // "et 2* piles vides" for two.
        var mark = movingToEmptyPile ? "*" : "";
        return numEmptyPiles == 0
            ? $"et aucune{mark} pile vide sur le tableau."
            : $"et {numEmptyPiles}{mark} {Plural(numEmptyPiles, "pile vide", "piles vides")} sur le tableau.";
    }

    /// <summary>
    /// The plural form also holds "en même temps", which makes no sense for a single card. The
    /// target pile does not alter this text, so movingToEmptyPile has no effect.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Cela signifie que vous ne pouvez déplacer que <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "carte", "cartes en même temps")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Dép. vers 1 pile vide en clic";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "En cliquant sur une carte dans la défausse elle sera déplacée vers une pile vide";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Le pseudonyme est trop long,\n{maxNameLength} caractères maximum";
    public override string TheNameIsTooShortText(int minNameLength) => $"Le pseudonyme est trop court,\n{minNameLength} caractères minimum";

    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) =>
        $"Le caractère '{notAllowedCharacter}' n’est pas autorisé dans le pseudonyme";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"pos. {highscorePosition} pour {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// gamesLeft may be null and is not checked before it goes to the helper, which also receives
    /// the French opening and ending.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Reste: ", " et d’autres..");

    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Changer\nde jeu" : ChangeGame;

    /// <summary>
    /// The word alone follows the count: "Encore 1 victoire", "Encore 3 victoires". Small spaces
    /// get the same sentence.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Encore {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "victoire", "victoires")} pour obtenir une récompense";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel}/{numberOfWinsToLevelUp} victoires";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber}/3 défis";

    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "défi", "défis")} de plus pour aujourd’hui";

    /// <summary>
    /// Uses the bare day and month numbers without padding or year, so 5 March gives "5/3" whatever
    /// the culture of the device.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day}/{date.Month}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"{numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "partie", "parties")} de plus pour passer ce niveau"
        : StartNextGame;

    /// <summary>
    /// Written as a table because the French ordinals are irregular: "1re", "2de", then "3e". Game
    /// numbers are expected to run from 1 to 4, with the last arm standing for 4.
    /// </summary>
    public override string ZivodazUraGameNumber(int gameNumber) => gameNumber switch
    {
        1 => "1re partie",
        2 => "2de partie",
        3 => "3e partie",
        _ => "4e partie",
    };

    public override string ZivodazUraLevelName(int levelNumber) => $"Niveau {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"{winRate}% de tous les joueurs ont résolu ce niveau.";
    /// <summary>
    /// Plural picks an ordinal ending here, not a plural: album 1 gives "1re histoire" and album 2
    /// gives "2e histoire". No blank may come between the number and the ending.
    /// </summary>
    public override string AlbumNumber(int albumNumber) => $"{albumNumber}{Plural(albumNumber, "re", "e")} histoire";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Lancer le\nniveau {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Obtenez trois {GetTokenSpritesText(journeyId)} pour collecter la carte postale";
    /// <summary>
    /// The colour tag encloses only the remaining time, so the label keeps the normal text colour.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => $"Temps restant : <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Clock receives "h " and "m " as its separators, so the time of day part follows French style
    /// instead of the clock the helper would use when none is given.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => Plural(days, " jour", " jours"), " et ", hours => Plural(hours, " heure", " heures"), seconds => Clock(seconds, "h ", "m "));

    /// <summary>
    /// One joiner serves all objective types and both text lengths in French, so neither parameter
    /// is read.
    /// </summary>
    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth) => " et ";

    /// <summary>
    /// Chooses the words around the limit and leaves the value to the inherited overload that takes
    /// strings. IsToFinishGame matters only for the in-depth text.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The line break is added outside the inner call, so it stays whatever that call returns.
        // The in-depth form carries the break inside its prefix instead.
        if (!inDepth) return "\n" + Limit(objective, " en moins de ", " coups");
        return Limit(objective, objective.IsToFinishGame ? "\nLancer l’autocomplétion en moins de " : "\nen moins de ", " coups");
    }
}
