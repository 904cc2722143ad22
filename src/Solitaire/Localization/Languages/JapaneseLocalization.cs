/*
 * Supplies the Japanese texts of the game through overrides of BaseLocalization. Word order is the
 * main difference to keep in mind: totals often come before the current number, and verbs close
 * the sentence, so text passed to the base helpers sits mostly in the endings. Counters such as 枚,
 * 手 and 勝 are attached to numbers without spaces and do not vary between singular and plural. Full
 * dates build on the month-and-day text, and the coloured time-left text builds on the countdown.
 * The class holds no state.
 */
namespace Calyra.Solitaire;

public sealed class JapaneseLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.JAPANESE, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "他のゲーム";
    /// <summary>
    /// The total precedes the step, the reverse of the parameter order: hint 2 of 5 reads
    /// "5手中の2手目".
    /// </summary>
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"{totalHintsNumber}手中の{hintNumber}手目";

    public override string YourStreakWillBeLost(int streak) =>
        $"新しいゲームを始めると、{streak}ゲームの連勝が途切れます<size=50>\n\n</size>よろしいですか？";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"あなたは{numCards}枚のカードを{(movingToEmptyPile ? "一緒に空の" : "まとめて空でない")}パイルに移動させようとしました。";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        $"あなたは{numCards}枚のカードを一緒に移動させようとしました。";

    /// <summary>
    /// The counter つ cannot follow zero, so zero ends in "0です" and other counts in a form such as
    /// "3つあります". The text closes with its own full stop because the empty-pile text is a sentence
    /// by itself.
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"しかし、今現在、空のセルは{numEmptyCells}{(numEmptyCells == 0 ? "です" : "つあります")}。";

    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile)
    {
        // Adding a string to the number turns it into text, so count already includes the asterisk
        // and both sentences below can use it.
        var count = numEmptyPiles + (movingToEmptyPile ? "*" : "");
        // Zero moves in front of the noun, again because つ does not fit it: 0 gives "0の空のパイル", and
        // 2 with an empty target gives "空のパイルが2*つあります".
        return numEmptyPiles == 0 ? $"また、ボードには{count}の空のパイルがあります。" : $"また、ボードには空のパイルが{count}つあります。";
    }

    /// <summary>
    /// The counter 枚 is repeated in both branches because the words after it differ; "一緒に"
    /// (together) is left out for a single card.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"つまり、<color=#FFE505>{numMovableCards}</color>{(numMovableCards == 1 ? "枚のカードまでしか" : "枚までしか一緒に")}動かせません。";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "タップして空札置き場へ";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "捨て場のカードをタップすると、空のパイルに移動します。";
    public override string TheNameIsTooLongText(int maxNameLength) => $"ニックネームが長過ぎます。\n最長で{maxNameLength}文字使用できます";
    public override string TheNameIsTooShortText(int minNameLength) => $"ニックネームが短すぎます。\n最低でも{minNameLength}文字必要です";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"'{notAllowedCharacter}'はニックネームに使用できません。";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"ポジション {highscorePosition} {GotHighscoreTypeText(highScoreType)}";

    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "残り:", " 他");

    /// <summary>
    /// The line break splits the label between its two words; with enough space the inherited
    /// ChangeGame is used instead.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "ゲーム\n変更" : ChangeGame;
    public override string DailyChallengeButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "デイリー\nチャレンジ" : DailyChallenge;
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) => $"報酬獲得まであと{numberOfWinsToLevelUp}勝";

    /// <summary>
    /// Target first, then current wins, so the arguments appear in swapped order: 3 of 10 reads
    /// "10勝中3勝".
    /// </summary>
    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{numberOfWinsToLevelUp}勝中{currentNumberOfWinsForTheLevel}勝";

    /// <summary>
    /// The string constructor throws on a negative length, so Math.Max turns such input into zero
    /// dots and leaves LoadingAd alone. The dots are the Japanese full stop 。 and not the Latin
    /// one.
    /// </summary>
    public override string LoadingAdWithDots(int numberOfDots) => LoadingAd + new string('。', Math.Max(0, numberOfDots));

    // Dates and daily challenges
    public override string DateWithDayAndMonth(DateTime dateTime) => $"{MonthText(dateTime, true)}{dateTime.Day}日";
    /// <summary>
    /// Prefixes the year to DateWithDayAndMonth, so a change to the month and day format also
    /// reaches full dates.
    /// </summary>
    public override string ConvertDateTimeToDisplayableDate(DateTime dateTime) => $"{dateTime.Year}年{DateWithDayAndMonth(dateTime)}";
    public override string DailyChallengeMonthAndYear(DateTime date) => $"<color=#FFE500>{date.Year}年</color>{MonthText(date, false)}";
    /// <summary>
    /// Reuses the general date text, which keeps the end-of-game date in the same format.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => DateWithDayAndMonth(date);
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"3チャレンジの内{challengeNumber}";
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) => $"今日のチャレンジはあと{numberOfChallengesLeft}回";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"このレベルを達成するまであと{numberOfChallengesLeft}ゲームです"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"レベル{levelNumber}";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}%のクリア率です。</size>";
    public override string AlbumNumber(int albumNumber) => $"ストーリー{albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"レベル{levelNumber}をプレイ";
    public override string JourneyTokenExplanation(int journeyId) => $"{GetTokenSpritesText(journeyId)}を3つゲットしてポストカードを集める";
    public override string CurrentJourneyCountdown(int timeLeft) => $"残り時間： <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Portrait layout gets a fixed break after the first word; other layouts use
    /// WelcomeToTheJourney unbroken.
    /// </summary>
    public override string JourneyTutorialTitleWithAppropriateLineBreaks(bool isPortrait) =>
        isPortrait ? "アドベンチャー\nへようこそ！" : WelcomeToTheJourney;

    /// <summary>
    /// Japanese needs no word or space between days and hours, hence the empty joining text. Hours,
    /// minutes and seconds each get their own marker in the clock part.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, _ => "日", "", _ => "時間", seconds => Clock(seconds, "時間:", "分:", "秒"));

    /// <summary>
    /// The Japanese comma joins cards in short and in-depth texts alike, so neither argument is
    /// consulted.
    /// </summary>
    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth) => "、";

    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The short text always leaves the next line to the limit.
        if (!inDepth) return "\n" + Limit(objective, "", "手以内で", "以内で");
        // The verb comes last, so the request to start auto-complete has to go into the two
        // endings, one for moves and one for time, while the opening is just a line break. Other
        // objectives use the same endings as the short text.
        return objective.IsToFinishGame
            ? Limit(objective, "\n", "手以内でオートコンプリートを開始する。", " 以内でオートコンプリートを開始する。")
            : Limit(objective, "\n", "手以内で", "以内で");
    }
}
