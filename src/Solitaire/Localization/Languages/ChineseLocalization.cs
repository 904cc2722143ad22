/*
 * Gives the Chinese wording for the game's screens, dates and journeys by overriding the text
 * members of BaseLocalization. The constructor hands the language id and four scales straight to
 * the base, and the class keeps no fields of its own, so the members can be called in whatever
 * order suits a screen. A typical member sets its arguments into a fixed sentence, leaning on
 * inherited helpers such as MonthText, Countdown and GamesLeftToUnlock for the variable parts.
 * Journey goals are worded through two protected overrides, BetweenCards and Limit, which choose
 * punctuation and phrases.
 */
namespace Calyra.Solitaire;

public sealed class ChineseLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.CHINESE, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "更多遊戲";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"第{hintNumber}步提示，共{totalHintsNumber}步";

    /// <summary>
    /// The size tag encloses just the two line breaks, so the gap gets its own height and the text
    /// around it keeps its size. Keep the closing tag after the breaks.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"開始新遊戲將破壞你{streak}場遊戲連勝紀錄<size=50>\n\n</size>你確定嗎？";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"你試圖將 {numCards} 張卡片一起移動到{(movingToEmptyPile ? "空" : "非空的")}牌疊。";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"你試圖將{numCards}張卡片一起移動。";

    /// <summary>
    /// A blank follows the number up to 2 and disappears above it: 2 gives "有 2 個空的欄位", 3 gives "有
    /// 3個空的欄位".
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"然而，現在有 {numEmptyCells}{(numEmptyCells > 2 ? "" : " ")}個空的欄位";

    /// <summary>
    /// Opens with "而且" so that it reads on from the empty-cell sentence. An asterisk is joined to
    /// the count when the target is an empty pile, as in "2*".
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"而且牌桌上有 {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} 個空的牌疊。";

    /// <summary>
    /// The flag does not alter this sentence, so any effect an empty target has on the limit must
    /// already be in numMovableCards.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"這代表你最多只能同時移動<color=#FFE505>{numMovableCards}</color>張卡片。";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "點選移動至空牌疊";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "從棄牌中點選卡牌會先考慮移動至空的牌疊";
    public override string TheNameIsTooLongText(int maxNameLength) => $"暱稱太長，\n最多為{maxNameLength}個字母";
    public override string TheNameIsTooShortText(int minNameLength) => $"暱稱太短，\n請輸入至少{minNameLength}個字母";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"暱稱不能包含'{notAllowedCharacter}'字母";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"{GotHighscoreTypeText(highScoreType)}排名{highscorePosition}";

    /// <summary>
    /// A null list is allowed by the signature and goes to the helper unchecked. The blank in front
    /// of the closing text is part of the wording.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "尚有：", " 及更多");

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) => $"贏得{numberOfWinsToLevelUp}場遊戲來升級";

    /// <summary>
    /// Chinese names the total first, so the arguments appear in reverse: 3 wins out of 10 gives
    /// "10場中已贏3場".
    /// </summary>
    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{numberOfWinsToLevelUp}場中已贏{currentNumberOfWinsForTheLevel}場";

    /// <summary>
    /// The clamp matters because the string constructor throws on a negative count. With -1 the
    /// plain LoadingAd text is returned, with 3 it gains three full-width stops.
    /// </summary>
    public override string LoadingAdWithDots(int numberOfDots) => LoadingAd + new string('。', Math.Max(0, numberOfDots));

    // Dates and daily challenges
    public override string DateWithDayAndMonth(DateTime dateTime) => $"{MonthText(dateTime, true)}{dateTime.Day}號";
    /// <summary>
    /// No month character is written here, so MonthText must deliver the complete month name,
    /// unlike DailyChallengeDateEndGame, which builds "3月5日" from bare numbers.
    /// </summary>
    public override string ConvertDateTimeToDisplayableDate(DateTime dateTime) => $"{dateTime.Year}年{MonthText(dateTime, true)}{dateTime.Day}日";
    public override string DailyChallengeMonthAndYear(DateTime date) => $"<color=#FFE500>{date.Year}</color>年{MonthText(date, false)}";
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Month}月{date.Day}日";
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"3個挑戰中的第{challengeNumber}個";

    /// <summary>
    /// The counts are spelled out in words, so this expects 1 or 2; the text for two serves every
    /// value except 1.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        numberOfChallengesLeft == 1 ? "今天再來一個挑戰" : "今天再來兩個挑戰";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"此等級破關還要贏得 {numberOfChallengesLeft} 場遊戲"
        : "開始下一局";

    public override string ZivodazUraLevelName(int levelNumber) => $"等級{levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}%的玩家破解此關。</size>";
    public override string AlbumNumber(int albumNumber) => $"故事 {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"關卡{levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"收集三個{GetTokenSpritesText(journeyId)}來領取獎勵卡";
    public override string CurrentJourneyCountdown(int timeLeft) => $"剩餘時間 <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Chinese units do not change with the number, so the day and hour functions ignore their
    /// argument. The joining text is empty because no "and" is needed, and Clock receives Chinese
    /// labels for hours, minutes and seconds.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, _ => "天", "", _ => "小時", seconds => Clock(seconds, "小時:", "分鐘:", "秒"));

    // The wide comma stands in the short texts, but for cards that move to the piles.
    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth)
    {
        var toPiles = objective.ObjectiveType is JourneyLevelObjectiveType.MOVE_1_SPECIFIC_TO_PILES or JourneyLevelObjectiveType.MOVE_2_SPECIFIC_TO_PILES;
        // Comparing the two flags covers four cases: the wide comma appears when both are true
        // (cards to piles, in depth) or both are false (another goal, short text). A mix gives the
        // narrow comma with a blank.
        return toPiles == inDepth ? "，" : ", ";
    }

    /// <summary>
    /// RestrictingMoves picks the opening because Chinese mentions moves before the number. Both
    /// endings are passed along every time, first the one with the move counter "次", then the one
    /// without. The autocomplete wording needs an in-depth text and a finish-game goal together;
    /// the call has four arguments, so it reaches the inherited overload and not this method again.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => inDepth && objective.IsToFinishGame
        ? Limit(objective, objective.RestrictingMoves ? "\n在移動次數少於" : "\n在", "次前自動完成", "前自動完成")
        : Limit(objective, objective.RestrictingMoves ? "\n在少於" : "\n在", "次的移動次數中", "前");
}
