/*
 * Gives the Danish wording for the game by overriding the text members of BaseLocalization, to
 * which the constructor forwards the language id and font scales. Members fill fixed sentences
 * with their arguments and call inherited helpers for plurals, month names, countdowns and journey
 * limits. Danish needs at most two noun forms, and words such as "spil", "kort" and "træk" do not
 * change at all, so some counts skip Plural. Nothing is stored in the class, so results follow
 * from the arguments and the inherited texts.
 */
namespace Calyra.Solitaire;

public sealed class DanishLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.DANISH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Danish groups thousands with a dot, so 1234 is written 1.234. Counts placed in the sentences
    /// below are interpolated directly and do not use this separator.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Flere spil";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Træk {hintNumber} ud af {totalHintsNumber}";

    public override string YourStreakWillBeLost(int streak) =>
        $"Hvis du starter et nyt spil, brydes din winstreak på {streak} spil.<size=50>\n\n</size>Er du sikker?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Du forsøgte at flytte {numCards} kort sammen til en {(movingToEmptyPile ? "tom" : "optaget")} bunke.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Du forsøgte at flytte {numCards} kort sammen.";

    /// <summary>
    /// The adjective changes along with the noun, so whole phrases are passed: 1 tom celle, 2 tomme
    /// celler. The blank at the end separates this text from the one about piles.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Men lige nu er der {numEmptyCells} {Plural(numEmptyCells, "tom celle", "tomme celler")} ";

    /// <summary>
    /// Continues the sentence about cells, hence the lower-case "og". An empty target adds an
    /// asterisk to the count, so 2 piles read "2* tomme bunker".
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"og {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "tom bunke", "tomme bunker")} på bordet.";

    /// <summary>
    /// "Kort" is the same in singular and plural; the second form exists to add "sammen"
    /// (together), which would make no sense for one card. The target flag is not used, so the
    /// limit must arrive already worked out.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Det betyder at du kun kan flytte op til <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "kort", "kort sammen")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Klik kort til tom plads";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Når du klikker på et kort i spildebunken, kan det også flytte sig til en tom plads";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Kælenavnet er for langt,\n et maksimum på {maxNameLength} bogstaver er tilladt";
    public override string TheNameIsTooShortText(int minNameLength) => $"Kælenavnet er for kort,\n et minimum på {minNameLength} bogstaver er påkrævet";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Bogstavet '{notAllowedCharacter}' er ikke tilladt i kælenavnet";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"{highscorePosition}. plads for {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// Null is a permitted list and is passed through as it is. The blank after "Tilbage:" and the
    /// one before "og" are needed, since they separate the fixed words from what stands between
    /// them.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Tilbage: ", " og mere..");

    /// <summary>
    /// The line break is for the narrow button; with enough room the inherited ChangeGame label is
    /// used.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Skift\nspil" : ChangeGame;

    /// <summary>
    /// The unit follows the number left to win: 1 sejr, 2 sejre. The small-space flag leaves the
    /// text as it is.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"{numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "sejr", "sejre")} mere for at få gevinst";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} af {numberOfWinsToLevelUp} sejre";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} af 3 udfordringer";

    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "udfordring", "udfordringer")} mere i dag";

    /// <summary>
    /// The dot after the day is the Danish ordinal mark, so day 5 gives "5." and then the month
    /// name. The full date below builds on the same pattern and adds the year; keep the two in
    /// step.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day}. {MonthText(date, true)}";
    public override string ConvertDateTimeToDisplayableDate(DateTime dateTime) => $"{dateTime.Day}. {MonthText(dateTime, true)} {dateTime.Year}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"{numberOfChallengesLeft} spil mere for at slå dette level"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Level {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}% af alle spillere løste dette level</size>";
    public override string AlbumNumber(int albumNumber) => $"Historie {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Spil niveau {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Få tre {GetTokenSpritesText(journeyId)} for at vinde postkortet";
    /// <summary>
    /// The break keeps the heading on two short lines, and the colon leads into a time shown after
    /// it.
    /// </summary>
    public override string NextJourneyWillStartInCollectiblesScreen() => "Den næste rejse\nstarter om:";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Tid tilbage: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Units carry their own leading blank, as in 1 dag, 2 dage, 1 time, 2 timer. Clock gets "t:"
    /// as the hour mark alone, so its remaining labels stay at their defaults.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => Plural(days, " dag", " dage"), " og ", hours => Plural(hours, " time", " timer"), seconds => Clock(seconds, "t:"));

    /// <summary>
    /// "På mindre end" fits a limit on moves and other limits alike, so RestrictingMoves is not
    /// consulted. The longer opening needs both conditions: a finish-game goal in a short text
    /// still gets the plain one. "Træk" has the same form for one move and for many.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => Limit(objective,
        inDepth && objective.IsToFinishGame ? "\nStart autofuldførelse på mindre end " : "\npå mindre end ", " træk");
}
