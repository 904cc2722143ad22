/*
 * Supplies the Turkish texts of the game by overriding members of BaseLocalization. Public methods
 * build whole sentences around their arguments, with separate sentences where a count of zero
 * needs another verb. Journey goals need more work, because in Turkish a limit usually comes
 * before the sentence it belongs to. Limit therefore marks the place with line breaks, and Arrange
 * reads the first break to decide what goes in front. These two must be changed together; the rest
 * is independent and keeps no state.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Turkish nouns stay singular after a number ("1 kart", "5 kart"), so the texts insert counts
/// directly and don't use Plural.
/// </summary>
public sealed class TurkishLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.TURKISH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Thousands are parted with a point in Turkish, as in 12.345.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => makeLongTextInTwoLines ? "Daha Fazla\nOyun" : "Daha Fazla Oyun";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Hamle {hintNumber} / {totalHintsNumber}";

    public override string YourStreakWillBeLost(int streak) =>
        $"Yeni bir oyuna başlarsanız, {streak} oyunluk galibiyet serinizi kaybedeceksiniz<SIZE=50>\n\n</SIZE>Emin misiniz?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"{numCards} kartı birlikte boş {(movingToEmptyPile ? "" : "olmayan ")}bir kümeye taşımayı denediniz.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"{numCards} kartı birlikte taşımayı denediniz.";

    /// <summary>
    /// Turkish says that something exists with "var" and that it doesn't with "yok", so zero gets
    /// its own sentence without a number. Both versions end in a blank, as "ve masada ..." follows.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        numEmptyCells == 0 ? "Ancak şu an boş hücre yok " : $"Ancak şu an {numEmptyCells} tane boş hücre var ";

    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile)
    {
        // Worked out once because the two sentences put the star in different places.
        var mark = movingToEmptyPile ? "*" : "";
        // With no number to hang on, the star follows "boş": 0 gives "boş* küme yok", while 2
        // gives "2* boş küme var".
        return numEmptyPiles == 0 ? $"ve masada boş{mark} küme yok." : $"ve masada {numEmptyPiles}{mark} boş küme var.";
    }

    /// <summary>
    /// "birlikte" (together) is dropped for a single card. Its blank is inside the literal, so no
    /// double blank is left behind.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Yani, yalnızca <color=#FFE505>{numMovableCards}</color> kartı {(numMovableCards == 1 ? "" : "birlikte ")}taşıyabilirsiniz.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Dokununca boş kümeye taşı";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Açılan kağıtlardaki bir karta dokunulduğunda, boş kümeye taşır";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Kullanıcı ismi çok uzun\nmaksimum {maxNameLength} harf girilebilir";
    public override string TheNameIsTooShortText(int minNameLength) => $"Kullanıcı ismi çok kısa\nen az {minNameLength} harf gerekli";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Kullanıcı adında '{notAllowedCharacter}' harfine izin verilmiyor";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"{GotHighscoreTypeText(highScoreType)} {highscorePosition}. pozisyon";

    /// <summary>
    /// Passes the list on even when it is null; only the words around the games are decided here.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Kalan: ", " ve daha fazlası..");

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) => $"Ödül için {numberOfWinsToLevelUp} galibiyet daha";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel}/{numberOfWinsToLevelUp} Galibiyet";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber}/3 Mücadele";
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) => $"Bugün için {numberOfChallengesLeft} mücadele daha";
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Zivodaz\nUra" : ZivodazUra;

    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Bu seviyeyi geçmek için {numberOfChallengesLeft} oyun daha"
        : StartNextGame;

    /// <summary>
    /// A number followed by a dot is an ordinal in Turkish, so 5 reads as "5th level". The album
    /// and journey labels follow the same pattern.
    /// </summary>
    public override string ZivodazUraLevelName(int levelNumber) => $"{levelNumber}. Seviye";
    /// <summary>
    /// Turkish puts the percent sign before the number, as in %45.
    /// </summary>
    public override string ZivodazUraWinRate(int winRate) => $"<SIZE=\"52\">Bu seviye %{winRate} oyuncu tarafından geçildi</SIZE>";
    public override string AlbumNumber(int albumNumber) => $"{albumNumber}. Hikaye";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"{levelNumber}. Seviyeyi Oyna";
    public override string JourneyTokenExplanation(int journeyId) => $"Kartpostalı toplamak için üç {GetTokenSpritesText(journeyId)} kazan";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Kalan Süre: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// The unit words ignore the count, as they have no plural after a number. Days and hours are
    /// parted by a blank alone, and the clock gets Turkish abbreviations for hours, minutes and
    /// seconds.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, _ => " gün", " ", _ => " saat", seconds => Clock(seconds, "sa:", "dk:", "sn"));

    /// <summary>
    /// Words that follow the limit differ for moves ("varmadan") and time ("dolmadan"), so both are
    /// passed, moves first.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The line break at the end, with nothing before the limit, tells Arrange to put this text
        // ahead of the sentence.
        if (!inDepth) return Limit(objective, "", " hamleye varmadan\n", " dolmadan\n");
        // Finishing the game starts with a line break and so stays behind the sentence. Other
        // in-depth goals end in two breaks: the first closes the leading line, the second is left
        // over for base.Arrange.
        return objective.IsToFinishGame
            ? Limit(objective, "\n", " hamleye varmadan otomatik tamamlamayı başlat", " dolmadan otomatik tamamlamayı başlat")
            : Limit(objective, "", " hamleye varmadan\n\n", " dolmadan\n\n");
    }

    /// <summary>The limit's first line comes before the sentence, unless it is empty.</summary>
    protected override string Arrange(string sentence, string limit)
    {
        // The result is the length of the part to move, break included. For "20 hamleye
        // varmadan\n" the break is at index 19, so first is 20 and the whole text moves. Without
        // any break IndexOf gives -1, so first is 0 and nothing moves.
        var first = limit.StartsWith('\n') ? 0 : limit.IndexOf('\n') + 1;
        // Whatever follows the first break is still arranged by the base class. With two breaks at
        // the end, that remainder is a single "\n".
        return limit[..first] + base.Arrange(sentence, limit[first..]);
    }
}
