/*
 * Supplies the Norwegian texts of the game by overriding members of BaseLocalization. Counts that
 * affect wording go through Plural with a singular and a plural phrase, and those phrases include
 * any adjective or extra word that changes with the noun. Base helpers assemble unlock lists,
 * countdowns and objective limits from the Norwegian fragments supplied here. There is no state in
 * the class, and texts without an override come from the base.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Scales are handed to the base in the order received; they are plain floats, so a mix-up between
/// them would not be caught at compile time.
/// </summary>
public sealed class NorwegianLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.NORWEGIAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Replaces the inherited separator with a dot, so that digit groups read like 12.500.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Flere spill";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Trekk {hintNumber} av {totalHintsNumber}";

    /// <summary>
    /// The size tag holds nothing but the two line breaks, which sets the height of the gap without
    /// touching either sentence.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Å starte et nytt spill vil bryte din seiersrekke på {streak} spill.<size=50>\n\n</size>Er du sikker?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Du prøvde å flytte {numCards} kort sammen til en {(movingToEmptyPile ? "tom haug" : "haug med kort")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Du prøvde å flytte {numCards} kort sammen.";

    /// <summary>
    /// The adjective agrees with the noun, so both go into Plural as one phrase: "1 tom celle"
    /// against "3 tomme celler". The trailing space prepares for the text beginning with "og".
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Men akkurat nå er det {numEmptyCells} {Plural(numEmptyCells, "tom celle", "tomme celler")} ";

    /// <summary>
    /// The asterisk is tied to the target pile and the noun phrase to the count, so the two are
    /// chosen independently: 2 piles with an empty target read "og 2* tomme hauger på brettet."
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"og {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "tom haug", "tomme hauger")} på brettet.";

    /// <summary>
    /// "kort" is the same in singular and plural, so the separate sentence for one card exists to
    /// change "bare" to "kun" and to drop "sammen" (together).
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) => numMovableCards == 1
        ? "Det betyr at du kun kan flytte opptil <color=#FFE505>1</color> kort."
        : $"Det betyr at du bare kan flytte opptil <color=#FFE505>{numMovableCards}</color> kort sammen.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Trykk flytter til en tom haug";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Når du trykker på et kort i avfallet, kan det også flyttes til en tom haug";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Kallenavnet er for langt,\nmaksimum {maxNameLength} bokstaver er tillatt";
    public override string TheNameIsTooShortText(int minNameLength) => $"Kallenavnet er for kort,\nminst {minNameLength} bokstaver trengs";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Bokstaven '{notAllowedCharacter}' er ikke tillatt i et kallenavn";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"posisjon {highscorePosition} for {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// The nullable list is not inspected here; GamesLeftToUnlock decides what to show for null or
    /// an empty list.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Igjen: ", " og mer..");

    /// <summary>
    /// Limited space gets a label broken over two lines, independent of the wording of ChangeGame.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Bytt\nspill" : ChangeGame;

    /// <summary>
    /// The plural phrase adds "flere" (more) as well as the noun ending: 1 reads "1 seier for å få
    /// belønning" and 3 reads "3 flere seire for å få belønning".
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"{numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "seier", "flere seire")} for å få belønning";

    /// <summary>
    /// "seire" agrees with the target, not with the current count, so it is not passed through
    /// Plural: "1 av 5 seire".
    /// </summary>
    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} av {numberOfWinsToLevelUp} seire";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} av 3 utfordringer";

    /// <summary>
    /// The noun follows the remaining number, giving "1 utfordring til i dag" or "2 utfordringer
    /// til i dag".
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "utfordring", "utfordringer")} til i dag";

    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day}.{MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"{numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "spill til", "flere spill")} å vinne på dette nivået"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Nivå {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}% av alle spillere løste dette nivået</size>";
    public override string AlbumNumber(int albumNumber) => $"Historie {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Spill nivå {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Få tre {GetTokenSpritesText(journeyId)} for å samle postkortet";
    /// <summary>
    /// Ends in a colon with no time in it; a caller has to show the countdown separately.
    /// </summary>
    public override string NextJourneyWillStartInCollectiblesScreen() => "Den neste reisen\nstarter om:";
    /// <summary>
    /// Colours the result of JourneyCountdown and leaves the label outside the tag, so the format
    /// of the time is kept in one place.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => $"Tid igjen: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Both day and hour words vary with their number and bring their own leading space. Clock gets
    /// just the hour marker "t:", so the minute and second markers are its defaults.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => Plural(days, " dag", " dager"), " og ", hours => Plural(hours, " time", " timer"), seconds => Clock(seconds, "t:"));

    /// <summary>
    /// Chooses the wording and leaves the value of the limit to the overload that takes texts; "
    /// trekk" is passed in all cases as the ending for moves.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // Short texts leave early and ignore IsToFinishGame. The break is joined on outside the
        // helper, so it is present even if the helper returns nothing.
        if (!inDepth) return "\n" + Limit(objective, " på mindre enn ", " trekk");
        // In-depth texts name auto-complete for finishing objectives and use the neutral opening
        // for others; either opening supplies the line break itself.
        return Limit(objective, objective.IsToFinishGame ? "\nStart autofullfør på mindre enn " : "\npå mindre enn ", " trekk");
    }
}
