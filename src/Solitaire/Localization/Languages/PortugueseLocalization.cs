/*
 * Builds the Portuguese display strings of the solitaire game from counts, flags, dates and ids
 * passed in by the caller. Most count-dependent wording needs just a singular and a plural, which
 * are handed to the inherited Plural. The FreeCell cell and pile texts form one sentence when
 * placed in that order. The journey texts rest on inherited Countdown and Limit helpers, to which
 * this class supplies the words and the blanks around them. Nothing is stored between calls.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Fixes the language to Language.PORTUGUESE and passes the four scales straight to the base
/// constructor.
/// </summary>
public sealed class PortugueseLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.PORTUGUESE, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Only the separator changes; NumbersFormat itself stays inherited, unlike in the Polish and
    /// Russian classes.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Mais Jogos";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Jogada {hintNumber} de {totalHintsNumber}";

    /// <summary>
    /// The two line breaks sit inside the size tag, so changing 50 alters the gap above "Tem
    /// certeza?" and not the text.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Iniciar um novo jogo interromperá sua série de vitórias em {streak} jogos<size=50>\n\n</size>Tem certeza?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Você tentou mover {numCards} cartas juntas para uma pilha {(movingToEmptyPile ? "vazia" : "não vazia")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Você tentou mover {numCards} cartas juntas.";

    /// <summary>
    /// Ends in a blank without a full stop so that the pile text can follow: 2 cells and 1 pile
    /// read "No entanto, agora há 2 células vazias e 1 pilha vazia no tabuleiro."
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"No entanto, agora há {numEmptyCells} {Plural(numEmptyCells, "célula vazia", "células vazias")} ";

    /// <summary>
    /// Starts in lower case and closes the sentence begun by the cell text. The asterisk is added
    /// to the number only for a move to an empty pile, as in "e 2* pilhas vazias".
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"e {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "pilha vazia", "pilhas vazias")} no tabuleiro.";

    /// <summary>
    /// "juntas" belongs to the plural form alone, since one card cannot move together with others:
    /// 1 gives "1 carta", 4 gives "4 cartas juntas". The target pile is not mentioned.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Isso significa que você só pode mover até <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "carta", "cartas juntas")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Mova a uma pilha";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Tocar uma carta no descarte considerará movê-la a uma pilha vazia";
    public override string TheNameIsTooLongText(int maxNameLength) => $"O apelido é muito longo\nsão permitidas no máximo {maxNameLength} letras";
    public override string TheNameIsTooShortText(int minNameLength) => $"O apelido é muito curto\nsão necessárias no mínimo {minNameLength} letras";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"O sinal {notAllowedCharacter} não é permitido no nome";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"posição {highscorePosition} para {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// A null list is allowed by the signature and goes to GamesLeftToUnlock as it is, along with
    /// the opening and closing words.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Sobrou: ", " e mais..");

    /// <summary>
    /// The narrow version is broken over two lines by hand; the wide one reuses the inherited
    /// ChangeGame text.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Alterar\nJogo" : ChangeGame;

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Mais {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "vitória", "vitórias")} para obter recompensa";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} de {numberOfWinsToLevelUp} vitórias";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} de 3 desafios";

    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "desafio", "desafios")} a mais para hoje";

    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}";
    /// <summary>
    /// Overridden to put "de" between month and year. The color tag covers the year alone, and
    /// MonthText gets false here but true in the day-and-month text, so the two calls should not be
    /// merged blindly.
    /// </summary>
    public override string DailyChallengeMonthAndYear(DateTime date) => $"{MonthText(date, false)} de <color=#FFE500>{date.Year}</color>";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Mais {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "jogo", "jogos")}"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Nível {levelNumber}";
    /// <summary>
    /// Expects a whole percentage, as the number is printed unchanged before the percent sign.
    /// </summary>
    public override string ZivodazUraWinRate(int winRate) => $"<size=52>{winRate}% de todos os jogadores resolveram este nível</size>";

    /// <summary>
    /// Ordinals are written out for 1 to 6 and come before the noun, in the feminine to agree with
    /// "história". Any other number follows the noun instead, so 7 gives "História 7".
    /// </summary>
    public override string AlbumNumber(int albumNumber) => albumNumber switch
    {
        1 => "Primeira história",
        2 => "Segunda história",
        3 => "Terceira história",
        4 => "Quarta história",
        5 => "Quinta história",
        6 => "Sexta história",
        _ => $"História {albumNumber}",
    };

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Jogar Nível {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Obtenha três {GetTokenSpritesText(journeyId)} para coletar o cartão-postal";
    /// <summary>
    /// The value is handed on as seconds, and the color tag covers only the time, not the label.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => $"Tempo Restante: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    public override string JourneyCountdown(int remainingSeconds)
    {
        // Whole days keep the blank that the hours would follow.
        var end = remainingSeconds / 3600 % 24 == 0 ? " " : "";
        // Division drops the started hour: 173700 seconds are 48 hours, 48 % 24 is 0, and the day
        // word becomes " dias ". At 180000 seconds, 50 % 24 is 2, so nothing is added and the
        // blank comes from " e ". The lambda captures the value, so it must be set before this
        // call.
        return Countdown(remainingSeconds, days => Plural(days, " dia", " dias") + end, " e ", hours => Plural(hours, " hora", " horas"));
    }

    /// <summary>
    /// Has a blank only after the conjunction, where the Polish text has one on each side.
    /// </summary>
    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth) => "e ";

    /// <summary>
    /// Chooses the lead-in and passes it to the overload with two text arguments. An in-depth text
    /// for a finish-the-game objective speaks of starting autocomplete; the other combinations just
    /// say "em menos de". Each lead-in begins with a line break.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => Limit(objective,
        inDepth && objective.IsToFinishGame ? "\nInicie o auto completar em menos de " : "\nem menos de ", " movimentos");
}
