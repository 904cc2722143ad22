/*
 * Gives the Dutch wording for the game by overriding the text members of BaseLocalization; the
 * constructor forwards the language id and font scales. Arguments are set into fixed sentences,
 * with inherited helpers for plurals, months, countdowns and limits. Where the verb changes with
 * the number, the whole sentence is chosen instead of one noun. Two layout flags matter here, as
 * the label for more games and the button for changing the game can each break into two lines. The
 * class has no state, so members may be called in any order.
 */
namespace Calyra.Solitaire;

public sealed class DutchLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.DUTCH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Dutch writes 1234 as 1.234, with a dot between groups. Numbers interpolated into the
    /// sentences below bypass this setting.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => makeLongTextInTwoLines ? "Meer\nSpellen" : "Meer Spellen";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Zet {hintNumber} van {totalHintsNumber}";

    public override string YourStreakWillBeLost(int streak) =>
        $"Het starten van een nieuw spel zal je zegereeks van {streak} games doorbreken<size=50>\n\n</size>Weet je het zeker?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Je hebt geprobeerd {numCards} kaarten samen naar een {(movingToEmptyPile ? "lege" : "niet-lege")} stapel te verplaatsen.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        $"Je hebt geprobeerd {numCards} kaarten tegelijk te verplaatsen.";

    /// <summary>
    /// Verb and noun change together (is, cel against zijn, cellen), so each number has a complete
    /// sentence. Zero takes the plural: "zijn er echter 0 lege cellen". Both variants must keep the
    /// closing blank, because the text about piles continues from there.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) => numEmptyCells == 1
        ? "Op dit moment is er echter 1 lege cel "
        : $"Op dit moment zijn er echter {numEmptyCells} lege cellen ";

    /// <summary>
    /// "Lege" stays outside Plural because it is the same for one stapel and for several stapels.
    /// The asterisk after the count appears when the move goes to an empty pile.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"en {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} lege {Plural(numEmptyPiles, "stapel", "stapels")} op het bord.";

    /// <summary>
    /// The infinitive closes the Dutch sentence, so "tegelijk" (at once) has to sit in front of it,
    /// inside the plural form: 1 gives "kaart kunt verplaatsen", 4 gives "kaarten tegelijk kunt
    /// verplaatsen".
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Dat betekent dat je maximaal <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "kaart", "kaarten tegelijk")} kunt verplaatsen.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Tik gaat naar een lege stapel";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Als je op een kaart op de aflegstapel tikt, kan die ook naar een lege stapel gaan";
    public override string TheNameIsTooLongText(int maxNameLength) => $"De bijnaam is te lang\nmaximaal {maxNameLength} letters zijn toegestaan";
    public override string TheNameIsTooShortText(int minNameLength) => $"De bijnaam is te kort,\n er zijn minimaal {minNameLength} letters nodig";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"De letter '{notAllowedCharacter}' is niet toegestaan in een bijnaam";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"positie {highscorePosition} voor {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// The list can be null and is not tested here, so that case is left to the helper along with
    /// the layout of the entries.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Nog: ", " en meer..");

    /// <summary>
    /// Narrow space gets the two-line label written here, while the wide one comes from the
    /// inherited ChangeGame.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Wijzig\nSpel" : ChangeGame;

    /// <summary>
    /// "Keer" does not change after a number, so 1 and 5 share the sentence and no plural is
    /// chosen. The small-space flag is not used.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Nog {numberOfWinsToLevelUp} keer winnen om beloning te krijgen";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} van {numberOfWinsToLevelUp} gewonnen";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} van 3 uitdagingen";

    /// <summary>
    /// "Resterende" fits both numbers, so the noun alone varies: 1 uitdaging, 2 uitdagingen.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} resterende {Plural(numberOfChallengesLeft, "uitdaging", "uitdagingen")} voor vandaag";

    /// <summary>
    /// Day first, then a dot and the month name: day 5 gives "5." before the month. This governs
    /// the end-of-game date alone, since the other date members are not overridden in this class.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day}. {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Nog {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "spel", "spelletjes")} om dit level te halen"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Niveau {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}% van alle spelers heeft dit level opgelost</size>";
    public override string AlbumNumber(int albumNumber) => $"Verhaal {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Speel Level {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Krijg drie {GetTokenSpritesText(journeyId)} om de ansichtkaart te ontvangen";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Resterende tijd: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// "Uur" stays the same after any number, so its function ignores the argument, while days
    /// vary: 1 dag, 2 dagen. The hour mark for Clock is "u:", and no further labels are supplied.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => Plural(days, " dag", " dagen"), " en ", _ => " uur", seconds => Clock(seconds, "u:"));

    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The short text has a colon before the limit and the in-depth texts do not, so it is
        // settled first. A finish-game goal makes no difference here.
        if (!inDepth) return Limit(objective, "\nin minder dan: ", " zetten");
        // In depth, the goal decides the opening: finishing the game mentions autocomplete, other
        // goals keep the plain phrase. The trailing blank separates the wording from the value
        // placed after it.
        return Limit(objective, objective.IsToFinishGame ? "\nStart automatisch aanvullen in minder dan " : "\nin minder dan ", " zetten");
    }
}
