/*
 * Supplies the Indonesian texts of the game on top of BaseLocalization, which is given the
 * language and the previous language's scales at construction. Overrides either return a finished
 * sentence or pass Indonesian fragments to base helpers for unlock lists, countdowns and objective
 * limits. Nouns keep one form whatever the count, so numbers are inserted directly and no plural
 * helper is called. Nothing is stored here, so the texts can be requested in any order, and
 * members that are not overridden keep their base behaviour.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The constructor only forwards its arguments; their order must match the base constructor, since
/// the compiler cannot tell one float scale from another.
/// </summary>
public sealed class IndonesianLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.INDONESIAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Indonesian groups digits with a dot, as in 12.500, so the inherited separator is replaced.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => makeLongTextInTwoLines ? "Permainan\nLainnya" : "Permainan Lainnya";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Gerakan {hintNumber} dari {totalHintsNumber}";

    /// <summary>
    /// Two size tags are nested here: the first closing tag ends the 50 around the line breaks, and
    /// the text after it returns to 58 until the last tag closes. Removing either closing tag would
    /// upset that pairing.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"<size=58>Memulai permainan baru akan menghentikan streak menang Anda sebanyak {streak} permainan<size=50>\n\n</size>Apakah Anda yakin?</size>";

    public override string NumberedGameStarted(SolitaireType solitaireType, int gameId) =>
        $"{LongGameNameText(solitaireType, false)}\n Permainan {gameId} Nomor";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Anda mencoba memindahkan {numCards} kartu bersamaan ke tumpukan {(movingToEmptyPile ? "kosong" : "berkartu")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Anda mencoba memindahkan {numCards} kartu bersamaan.";
    /// <summary>
    /// The closing space joins this text to the empty-pile text, which begins with "dan" and
    /// completes the sentence.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) => $"Namun, sekarang ada {numEmptyCells} sel kosong ";

    /// <summary>
    /// A move onto an empty pile adds an asterisk right after the count, so 2 piles read "dan 2*
    /// tumpukan kosong di papan."
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"dan {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} tumpukan kosong di papan.";

    /// <summary>
    /// "bersamaan" (together) is left out for one card and kept for any other count, so 1 ends in
    /// "kartu." and 3 ends in "kartu bersamaan."
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Jadi, Anda hanya dapat memindahkan hingga <color=#FFE505>{numMovableCards}</color> kartu{(numMovableCards == 1 ? "" : " bersamaan")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Ketuk ke tumpukan kosong";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Mengetuk kartu dalam buangan dapat memindahkannya ke tumpukan kosong";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Nama panggilan terlalu panjang,\ndiperbolehkan maksimal {maxNameLength} karakter";
    public override string TheNameIsTooShortText(int minNameLength) => $"Nama panggilan terlalu pendek,\ndiperlukan minimal {minNameLength} karakter";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Karakter '{notAllowedCharacter}' tidak diperbolehkan untuk nama panggilan";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"Perin. {highscorePosition} untuk {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// Unlike a call that leaves the times argument out, this one passes its own sign, an "x" set
    /// at size 34. The nullable list goes to the helper without a check.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Yang Tersisa: ", " dan lainnya..", times: "<size=\"34\">x</size>");

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"{numberOfWinsToLevelUp} kemenangan lagi untuk mendapatkan hadiah";

    /// <summary>
    /// The current count comes before the target: 3 wins of 10 read "3 dari 10 kemenangan".
    /// </summary>
    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} dari {numberOfWinsToLevelUp} kemenangan";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} dari 3 tantangan";
    /// <summary>
    /// The number is used as given, so zero would read "0 tantangan lagi untuk hari ini"; there is
    /// no special text for it.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) => $"{numberOfChallengesLeft} tantangan lagi untuk hari ini";
    /// <summary>
    /// Day comes before month, following Indonesian date order.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"{numberOfChallengesLeft} permainan lagi untuk memenangkan level ini"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Level {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"{winRate}% pemain telah menyelesaikan level ini";
    public override string AlbumNumber(int albumNumber) => $"Cerita {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Mulai Level {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Kumpulkan tiga {GetTokenSpritesText(journeyId)} untuk mendapat kartu pos";
    /// <summary>
    /// The countdown is built by JourneyCountdown and only coloured here, so both texts change
    /// together when its format does.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => $"Sisa Waktu: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// The day and hour callbacks discard their number because the words do not vary. The clock
    /// part gets its own markers, "j:", "m:" and "d", after the initials of jam, menit and detik.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, _ => " hari", " dan ", _ => " jam", seconds => Clock(seconds, "j:", "m:", "d"));

    /// <summary>
    /// Only the opening differs between the two cases, so the condition sits inside the argument
    /// and " gerakan" is shared. The auto-finish opening requires both inDepth and IsToFinishGame;
    /// a short text for the same objective uses the plain one.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => Limit(objective,
        inDepth && objective.IsToFinishGame ? "\nMulai penyelesaian otomatis dalam kurang dari " : "\ndalam kurang dari ", " gerakan");
}
