/*
 * Supplies the Korean texts of the game as overrides of BaseLocalization, with the language and
 * font scales passed on at construction. Nouns stay the same for any count, but counters such as 장
 * and 개 follow the numbers, and totals are often named before the current value. Unlock lists,
 * countdowns and objective limits are put together by base helpers from fragments given here, with
 * the verb placed in the ending. No fields are declared, so results do not depend on earlier
 * calls.
 */
namespace Calyra.Solitaire;

public sealed class KoreanLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.KOREAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "더 많은 게임";
    /// <summary>
    /// Total first, then the step: hint 2 of 5 reads "5개 중 2번째 수".
    /// </summary>
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"{totalHintsNumber}개 중 {hintNumber}번째 수";
    /// <summary>
    /// A single size tag spans both sentences and the gap between them, so the spacing scales with
    /// the text.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) => $"<size=50>새 게임을 시작하면 {streak}게임 연승이 깨집니다\n\n확실하세요?</size>";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"귀하는 {numCards}장의 카드를 {(movingToEmptyPile ? "빈" : "비어 있지 않은")} 더미로 함께 옮기려고 했습니다.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"귀하는 {numCards}장의 카드를 함께 옮기려고 했습니다.";
    /// <summary>
    /// The space at the end separates this text from the one that opens with "그리고" (and) and
    /// carries on from it.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) => $"하지만, 지금은 빈 칸이 {numEmptyCells}개 있습니다 ";

    /// <summary>
    /// The asterisk for an empty target pile has to stand between the number and its counter, as in
    /// "2*개".
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"그리고 보드에 빈 더미가 {numEmptyPiles}{(movingToEmptyPile ? "*" : "")}개 있습니다.";

    /// <summary>
    /// One card is written with the native word 한, which needs a space before 장, while digits are
    /// joined to the counter directly. The single-card sentence also omits "함께" (together). Zero
    /// takes the second branch.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) => numMovableCards == 1
        ? "즉, 최대 <color=#FFE505>한</color> 장의 카드만 이동할 수 있습니다."
        : $"즉, 최대 <color=#FFE505>{numMovableCards}</color>장의 카드만 함께 이동할 수 있습니다.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "눌러서 빈 더미로 보내기";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "웨이스트에 있는 카드를 탭하시면 빈 더미로 움직입니다";
    public override string TheNameIsTooLongText(int maxNameLength) => $"닉네임이 너무 깁니다,\n최대 {maxNameLength} 글자까지 허용됩니다";
    public override string TheNameIsTooShortText(int minNameLength) => $"닉네임이 너무 짧습니다,\n 최소 {minNameLength}글자가 필요합니다";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"'{notAllowedCharacter}'는 닉네임으로 사용할 수 없습니다";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"{GotHighscoreTypeText(highScoreType)} 순위 {highscorePosition}";

    /// <summary>
    /// The times sign is passed as a plain "x" in place of the helper's default, and the list is
    /// forwarded even when it is null.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "남은: ", " 그리고 더 많이", times: "x");

    /// <summary>
    /// The short label breaks between object and verb; the other case returns the shared ChangeGame
    /// text.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "게임\n바꾸기" : ChangeGame;
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) => $"{numberOfWinsToLevelUp}승 추가시 리워드 수령";

    /// <summary>
    /// The target is named before the current count, so 3 of 10 reads "10개의 승리 중 3번째".
    /// </summary>
    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{numberOfWinsToLevelUp}개의 승리 중 {currentNumberOfWinsForTheLevel}번째";

    // Dates and daily challenges
    public override string DateWithDayAndMonth(DateTime dateTime) => $"{MonthText(dateTime, true)}{dateTime.Day}일";
    /// <summary>
    /// The year is put in front of the month-and-day text, which remains the one place that formats
    /// those two.
    /// </summary>
    public override string ConvertDateTimeToDisplayableDate(DateTime dateTime) => $"{dateTime.Year}년{DateWithDayAndMonth(dateTime)}";
    /// <summary>
    /// This date has a space between month and day that DateWithDayAndMonth lacks, so it builds its
    /// own text and must be changed separately.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{MonthText(date, true)} {date.Day}일";
    /// <summary>
    /// The total of 3 is written into the sentence, so a different number of daily challenges would
    /// need a new text.
    /// </summary>
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"챌린지 3개 중 {challengeNumber}";
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) => $"오늘의 챌린지 {numberOfChallengesLeft}개 더";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"이 레벨을 마치기까지 {numberOfChallengesLeft}개의 게임"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"레벨 {levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"50\">플레이어 중 {winRate}%가 이 레벨을 풀었습니다.</size>";
    public override string AlbumNumber(int albumNumber) => $"스토리 {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"레벨 {levelNumber} 플레이";
    public override string JourneyTokenExplanation(int journeyId) => $"{GetTokenSpritesText(journeyId)} 3개를 획득하여 엽서를 수집하세요";
    /// <summary>
    /// The line break and colon are fixed in the text because the remaining time is not an argument
    /// here.
    /// </summary>
    public override string NextJourneyWillStartInCollectiblesScreen() => "다음 여정까지\n남은 시간:";
    public override string CurrentJourneyCountdown(int timeLeft) => $"남은 시간: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Portrait layout receives a title already broken into two lines, since the break has to fall
    /// between words that belong apart.
    /// </summary>
    public override string JourneyTutorialTitleWithAppropriateLineBreaks(bool isPortrait) =>
        isPortrait ? "여정에 오신 걸\n환영합니다!" : WelcomeToTheJourney;

    /// <summary>
    /// Days and hours follow each other with no joining word, so the separator is empty; the space
    /// before 시간 belongs to the unit itself. PlainClock is handed over as the formatter for the
    /// clock part.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds, _ => "일", "", _ => " 시간", PlainClock);

    /// <summary>
    /// The particle is attached to the card before it and followed by a space, so the order of
    /// those two characters matters.
    /// </summary>
    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth) => "와 ";

    /// <summary>
    /// In-depth texts for finishing objectives put the whole auto-complete request into the
    /// endings. Otherwise the opening depends on the limit: "최대" (at most) is added when
    /// RestrictingMoves is true, and a time limit starts with just the line break because its
    /// ending already says "within".
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => inDepth && objective.IsToFinishGame
        ? Limit(objective, "\n", "번 미만의 이동으로 자동 완성을 시작하세요", "초 안에 자동 완성을 시작하세요")
        : Limit(objective, objective.RestrictingMoves ? "\n최대 " : "\n", " 이동안에", "초 안에");
}
