/*
 * Supplies the Spanish texts of the game by overriding members of BaseLocalization. Public methods
 * return finished sentences or labels, with Plural choosing between singular and plural where the
 * noun follows a count. The protected overrides give grammar to the inherited code instead: the
 * digit separator, the gender of a rank, the words between two cards and the wording of a limit.
 * BetweenCards builds on TakesOtherForms, so a change to the gender rule also changes the article
 * it picks. Nothing is stored here, and no call depends on an earlier one.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Spanish needs two forms per noun, singular first, and adjectives must agree with it. That is why
/// the calls to Plural hold whole phrases such as "casilla vacía" and "casillas vacías".
/// </summary>
public sealed class SpanishLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.SPANISH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Spanish parts thousands with a point, as in 12.345. Only the separator is replaced, and
    /// NumbersFormat stays inherited.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Más juegos";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Movimiento {hintNumber} de {totalHintsNumber}";

    /// <summary>
    /// The size tag wraps just the two line breaks, which sets the height of the gap between the
    /// statement and the question.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"La nueva partida acabará con una racha de {streak} victorias<size=50>\n\n</size>¿Estás seguro?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Has intentado mover {numCards} cartas juntas a una columna {(movingToEmptyPile ? "vacía" : "ocupada")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Has intentado mover {numCards} cartas juntas.";

    /// <summary>
    /// Ends in a blank because the sentence is continued by
    /// FreecellExplanationAndMultipleEmptyPiles, which starts with a lower-case "y".
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Sin embargo, ahora hay {numEmptyCells} {Plural(numEmptyCells, "casilla vacía", "casillas vacías")} ";

    /// <summary>
    /// With an empty column as the target, the number gets a star directly behind it, as in "y 2*
    /// columnas vacías".
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"y {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "columna vacía", "columnas vacías")} en el tablero.";

    /// <summary>
    /// The word "juntas" (together) belongs to the plural form only, since a single card can't be
    /// moved together with others. The colour tag encloses the number alone.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Por lo que solo puedes mover <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "carta", "cartas juntas")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Mover a una columna vacía";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Al tocar una carta del mazo de descarte, esta puede moverse a una columna vacía";

    public override string TheNameIsTooLongText(int maxNameLength) =>
        $"El nombre es demasiado largo,\ndebe contener un máximo de {maxNameLength} caracteres";

    public override string TheNameIsTooShortText(int minNameLength) =>
        $"El nombre es demasiado corto,\ndebe contener al menos {minNameLength} caracteres";

    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) =>
        $"El carácter '{notAllowedCharacter}' no está permitido en el nombre";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"pos. {highscorePosition} por {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// A null list is not checked here but goes straight to GamesLeftToUnlock, along with the words
    /// to put before and after the games.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Pendientes: ", " y otros..");

    /// <summary>
    /// The sentence names no noun after the number, so it reads the same for 1 and for 5 and needs
    /// no Plural.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"{numberOfWinsToLevelUp} más para conseguir la recompensa";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} de {numberOfWinsToLevelUp} victorias";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} de 3 retos";

    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "desafío", "desafíos")} más para hoy";

    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day}-{MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? ZivodazUra : "Zivodaz\nUra";

    /// <summary>
    /// Counts of 1 and 2 are spelled out. Any other value, 0 included, falls back to the general
    /// StartNextGame text.
    /// </summary>
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"{numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "partida", "partidas")} más para superar este nivel"
        : StartNextGame;

    public override string ZivodazUraGameNumber(int gameNumber) => $"Partida {gameNumber}";
    public override string ZivodazUraLevelName(int levelNumber) => $"Nivel {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"Un {winRate}% de los jugadores resolvió este nivel";
    public override string AlbumNumber(int albumNumber) => $"Historia {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Jugar nivel {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Consigue tres {GetTokenSpritesText(journeyId)} para obtener la postal";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Tiempo restante: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// The unit words bring their own leading blank. PlainClock is passed as the last argument, so
    /// the clock part has no Spanish unit words.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, days => Plural(days, " día", " días"), " y ", hours => Plural(hours, " hora", " horas"), PlainClock);

    /// <summary>
    /// The queen is the one feminine rank in Spanish (la reina), while the others take "el".
    /// </summary>
    protected override bool TakesOtherForms(Rank rank) => rank == Rank.QUEEN;

    /// <summary>
    /// The joining words include the article of the card that follows, so they can't be one
    /// constant.
    /// </summary>
    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth)
    {
        // These rows speak of the card (la carta) and not of its rank.
        var namesCards = objective.ObjectiveType == (inDepth ? JourneyLevelObjectiveType.MOVE_2_SPECIFIC_TO_PILES : JourneyLevelObjectiveType.REVEAL_2_SPECIFIC);
        // A row that names the card itself takes "la" whatever the rank. With inDepth set,
        // MOVE_2_SPECIFIC_TO_PILES gives " y la " even for a king; with inDepth unset, the same
        // type falls back to the rank, so a king gives " y el " and a queen " y la ".
        return namesCards || TakesOtherForms(objective.RelevantRank) ? " y la " : " y el ";
    }

    /// <summary>
    /// "en menos de" suits both moves and time, so the kind of limit isn't asked for here. The
    /// autocomplete wording needs both conditions; otherwise the short one is used. Either way the
    /// text starts on a new line.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => Limit(objective,
        inDepth && objective.IsToFinishGame ? "\nIniciar autocompletar en menos de " : "\nen menos de ", " movimientos");
}
