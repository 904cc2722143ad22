/*
 * Supplies the Swedish texts of the game by overriding members of BaseLocalization. The public
 * methods fill counts, names and dates into fixed sentences, and the countdown label reuses
 * JourneyCountdown inside a colour tag. The protected overrides serve the inherited code that
 * builds numbers and journey goals, giving it a separator, a joining word and the wording of
 * limits. There is no state and no required order of calls; each result follows from the arguments
 * and inherited members.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Many Swedish nouns used here, such as kort, spel and drag, are the same in singular and plural,
/// so their sentences take the number without Plural. Nouns that do change, such as hög and högar,
/// must go through it.
/// </summary>
public sealed class SwedishLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.SWEDISH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Swedish writes a blank between thousands, as in 12 345, so only the separator differs from
    /// the inherited format.
    /// </summary>
    protected override string GroupSeparator => " ";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Fler Spel";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Drag {hintNumber} av {totalHintsNumber}";

    /// <summary>
    /// The line breaks have a size tag to themselves, so the gap before the question can be changed
    /// without touching the text size.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Att starta ett nytt spel kommer att bryta din {streak} spel långa vinst-streak<size=50>\n\n</size>Är du säker?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Du försökte flytta {numCards} kort tillsammans till en {(movingToEmptyPile ? "tom hög" : "hög som inte var tom")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Du försökte flytta {numCards} kort tillsammans.";

    /// <summary>
    /// The closing blank joins this to "och ..." from FreecellExplanationAndMultipleEmptyPiles.
    /// Without it the two words would run together.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Just nu finns det dock {numEmptyCells} {Plural(numEmptyCells, "tom cell", "tomma celler")} ";

    /// <summary>
    /// The star is attached to the number when the move goes to an empty pile, as in "och 2* tomma
    /// högar". The adjective changes with the noun, so both are in the forms given to Plural.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"och {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "tom hög", "tomma högar")} på brädet.";

    /// <summary>
    /// The noun is "kort" in both forms; Plural is used only to add "tillsammans" (together) when
    /// more than one card can move.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Det innebär att du bara kan flytta upp till <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "kort", "kort tillsammans")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Tryck flyttar till en tom hög";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Att trycka på ett kort i avfallet kan flytta det till en tom hög";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Smeknamnet är för långt, \n max {maxNameLength} bokstäver tillåts";
    public override string TheNameIsTooShortText(int minNameLength) => $"Smeknamnet är för kort, \n minst {minNameLength} bokstäver krävs";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Bokstaven '{notAllowedCharacter}' är inte tillåten i ett smeknamn";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"position {highscorePosition} för {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// gamesLeft may be null, and handling that is left to GamesLeftToUnlock.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Kvar: ", " och fler..");

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"{numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "vinst", "vinster")} till för att få belöningen";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} av {numberOfWinsToLevelUp} vinster";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} av 3 utmaningar";

    /// <summary>
    /// The word for "more" changes with the noun, "mer" for one and "fler" for several, so it is
    /// part of each form and not of the sentence around it.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "mer utmaning", "fler utmaningar")} för idag";

    /// <summary>
    /// The day is written without a dot or leading zero, so the 5th gives "5" followed by the
    /// month.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"{numberOfChallengesLeft} spel till för att klara den här nivån"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Nivå {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}% av alla spelare löste denna nivå</size>";
    public override string AlbumNumber(int albumNumber) => $"Berättelse {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Spela nivå {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Samla tre {GetTokenSpritesText(journeyId)} för att hämta vykortet";
    /// <summary>
    /// Calls JourneyCountdown for the time itself, so a change of units there shows up here too.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => $"Återstående tid: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// The number and its unit are joined without a gap of their own, so each form starts with a
    /// blank and " och " has one on both sides.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, days => Plural(days, " dag", " dagar"), " och ", hours => Plural(hours, " timme", " timmar"));

    /// <summary>
    /// Swedish needs no separate article before the second card, so neither the goal nor inDepth
    /// changes the joining word.
    /// </summary>
    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth) => " och ";

    /// <summary>
    /// Picks the words around the limit and passes them to the inherited overload that takes
    /// strings. The string argument is what keeps this from calling itself.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The short form covers every goal when inDepth is unset, and goals other than finishing
        // the game when it is set. One wording serves both moves and time.
        if (!inDepth || !objective.IsToFinishGame) return Limit(objective, "\npå mindre än ", " drag");
        // Moves can be counted and take "färre", time takes "mindre". This line is reached only
        // for an in-depth goal of finishing the game.
        return Limit(objective, $"\nStarta autokomplettering på {(objective.RestrictingMoves ? "färre" : "mindre")} än ", " drag");
    }
}
