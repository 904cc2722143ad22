/*
 * Supplies the Hungarian texts of the game by overriding members of BaseLocalization, which also
 * receives the language and the four scales from the constructor. Many overrides just set their
 * arguments into a sentence, while lists, countdowns and objective limits hand Hungarian fragments
 * to base helpers that assemble the result. The class declares no fields, so its methods need no
 * order of calls. Hungarian keeps a noun singular after a number, which is why counts are inserted
 * without choosing between two noun forms. Members without an override here behave as the base
 * defines them.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The four scales share one type and are forwarded by position, so swapping two of them would
/// still compile and would scale the wrong text.
/// </summary>
public sealed class HungarianLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.HUNGARIAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Number formatting is handed whole to WithBlanks, so this override bypasses whatever
    /// NumbersFormat does in the base.
    /// </summary>
    public override string NumbersFormat(int inputNumber) => WithBlanks(inputNumber);

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => makeLongTextInTwoLines ? "Még több\njáték" : "Még több játék";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"{hintNumber}. lépés (összesen {totalHintsNumber})";

    /// <summary>
    /// The article is written "a(z)" because Hungarian chooses "a" or "az" by the sound of the
    /// number that follows, which is known only at run time. The size tag encloses just the two
    /// line breaks, so it changes the gap and not the sentences.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Új játék kezdete megszakítja a(z) {streak} győzelemből álló szériád<size=50>\n\n</size>Biztos vagy benne?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"{numCards} lapot próbáltál egyszerre egy {(movingToEmptyPile ? "" : "nem ")}üres halomba mozgatni.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"{numCards} lapot próbáltál egyszerre mozgatni.";
    /// <summary>
    /// The text ends in a space and has no full stop because the empty-pile text, which starts with
    /// "és", reads as its continuation.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) => $"Jelenleg azonban {numEmptyCells} üres cella ";

    /// <summary>
    /// The asterisk marks the count when the target is itself an empty pile: 2 piles give "és 2*
    /// üres halom van." in that case and "és 2 üres halom van." otherwise.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"és {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} üres halom van.";

    /// <summary>
    /// "egyszerre" (at once) makes no sense for a single card, so a count of 1 drops it; 4 gives "4
    /// lapot mozgathatsz egyszerre." inside the colour markup.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Így maximum <color=#FFE505>{numMovableCards}</color> lapot mozgathatsz{(numMovableCards == 1 ? "" : " egyszerre")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Koppintás: üres halomba mozgatás";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Egy talonban lévő lap koppintásra egy üres halomba kerül";
    public override string TheNameIsTooLongText(int maxNameLength) => $"A becenév túl hosszú,\n legfeljebb {maxNameLength} betű megengedett";
    public override string TheNameIsTooShortText(int minNameLength) => $"A becenév túl rövid,\n minimum {minNameLength} betű szükséges";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Az '{notAllowedCharacter}' betű nem engedélyezett a becenévben";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"{highscorePosition}. pozíció {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// The list may be null and is passed on unchecked, so null handling rests with
    /// GamesLeftToUnlock.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Hátravan: ", " és még több..");

    /// <summary>
    /// The two-line label is a literal separate from ChangeGame, so rewording one does not change
    /// the other.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Játék\nváltása" : ChangeGame;
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) => $"Még {numberOfWinsToLevelUp} játék a jutalomhoz";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel}/{numberOfWinsToLevelUp} győzelem";

    // Daily challenges
    public override string DailyChallengeButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Napi\nkihívás" : DailyChallenge;
    /// <summary>
    /// The total of 3 is part of the text and not an argument; challenge 2 reads "3 kihívásból 2".
    /// </summary>
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"3 kihívásból {challengeNumber}";
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) => $"{numberOfChallengesLeft} kihívás van még mára";
    /// <summary>
    /// Hungarian dates run from year to day, so the year comes first, with its full stop inside the
    /// colour tag.
    /// </summary>
    public override string DailyChallengeMonthAndYear(DateTime date) => $"<color=#FFE500>{date.Year}. </color>{MonthText(date, false)}";
    public override string DailyChallengeDateEndGame(DateTime date) => $"{MonthText(date, true)} {date.Day}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Zivodaz\nUra" : ZivodazUra;

    /// <summary>
    /// Only 1 and 2 are announced as a count; any other number, zero included, falls back to
    /// StartNextGame.
    /// </summary>
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Még {numberOfChallengesLeft} játékra van szükség a szint befejezéséhez"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"{levelNumber}. szint";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"52\">Az összes játékos {winRate}%-a oldotta meg ezt a szintet</size>";
    public override string AlbumNumber(int albumNumber) => $"{albumNumber}. történet";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Játékszint: {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Gyűjts 3 {GetTokenSpritesText(journeyId)} ikont a képeslap megszerzéséhez";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Hátralévő idő: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";
    /// <summary>
    /// Both unit callbacks ignore their number because "nap" and "óra" do not change with it. Their
    /// leading spaces separate the unit from the number.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds, _ => " nap", " és ", _ => " óra", PlainClock);

    /// <summary>
    /// The auto-finish wording needs both an in-depth text and an objective that is to finish the
    /// game. Both branches call the overload that takes texts, not this method again, and give it
    /// separate endings for a move limit and a time limit.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => inDepth && objective.IsToFinishGame
        ? Limit(objective, "\nJuss el az automatikus befejezésig kevesebb mint ", " lépésből", " idő alatt")
        : Limit(objective, "\nkevesebb mint ", " lépésből", " alatt");
}
