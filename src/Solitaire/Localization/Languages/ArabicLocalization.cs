/*
 * Supplies the Arabic sentences that need a number, a choice of word or another text inside them,
 * and the change between reading order and stored order. Sentences are written here as one reads
 * them; Compose fills in the pieces and passes the whole through Stored, which hands over to
 * ArabicShaping. The parts of a journey objective are the exception: they stay in reading order,
 * because Objective in the base class joins them and stores the result once.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The class name is also the name of the data file that the base constructor reads, so the two
/// have to be renamed together.
/// </summary>
public sealed class ArabicLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.ARABIC, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Ordinals for albums 1 to 6. AlbumNumber has the 6 written into its range, so a longer or
    /// shorter list needs a change there too.
    /// </summary>
    private static readonly string[] FirstAlbums = ["الأولى", "الثانية", "الثالثة", "الرابعة", "الخامسة", "السادسة"];

    /// <summary>
    /// Has to undo itself when applied twice: FirstLine, AfterFirstLine, Lines and Compose call it
    /// once to get back to reading order and again to store.
    /// </summary>
    protected override string Stored(string text) => ArabicShaping.Stored(text);

    /// <summary>
    /// Text that is already shaped passes through untouched, so a second call does no harm. Other
    /// text is shaped first and then reversed for a field that places characters from the right, as
    /// such a field would otherwise turn the order round.
    /// </summary>
    public override string CorrectLetters(string text, bool fromRight)
    {
        if (ArabicShaping.IsShaped(text)) return text;
        var shaped = ArabicShaping.Shape(text);
        return fromRight ? CalyraCommon.ReverseString(shaped) : shaped;
    }

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => Compose($"المزيد{(makeLongTextInTwoLines ? '\n' : ' ')}من الألعاب");
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => Compose($"حركة {hintNumber} من {totalHintsNumber}");

    public override string YourStreakWillBeLost(int streak) =>
        Compose($"سيؤدي بدء لعبة جديدة إلى كسر سلسلة انتصارات {streak} مباريات\nهل أنت متأكد؟");

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        Compose($"لقد حاولت نقل {numCards} بطاقات معًا إلى كومة {(movingToEmptyPile ? "فارغة" : "غير فارغة")}.");

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        Compose($"لقد حاولت تحريك {numCards} بطاقات معًا.");

    /// <summary>
    /// Arabic has a dual, so 2 is written as a word of its own without a digit, as is 1. The text
    /// ends in a blank because the one about piles begins with "and".
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) => numEmptyCells switch
    {
        0 => Compose($"ومع ذلك، يوجد الآن 0 خلية فارغة "),
        1 => Compose($"ومع ذلك، يوجد الآن خلية واحدة فارغة "),
        2 => Compose($"ومع ذلك، يوجد الآن خليتان فارغتان "),
        _ => Compose($"ومع ذلك، يوجد الآن {numEmptyCells} خلايا فارغة "),
    };

    /// <summary>
    /// The asterisk stands directly behind the number and appears only for a move to an empty pile.
    /// Counts of 0 and 1 take the singular and 2 or more the plural, so 2 with an empty target
    /// reads "2*" and then the plural.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        Compose($"و {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {(numEmptyPiles < 2 ? "كومة" : "أكوام")} فارغة على اللوحة.");

    /// <summary>
    /// One to three cards are spelled out. Above that the noun follows the Arabic rule for counted
    /// things: 4 to 10 take the plural and 11 onwards the singular, so 10 and 11 get different
    /// words.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile)
    {
        const string lead = "هذا يعني أنه لا يمكنك نقل أكثر من ";
        return numMovableCards switch
        {
            1 => Compose($"{lead}بطاقة واحدة."),
            2 => Compose($"{lead}بطاقتين."),
            3 => Compose($"{lead}ثلاث بطاقات."),
            _ => Compose($"{lead}{numMovableCards} {(numMovableCards < 11 ? "بطاقات" : "بطاقة")}."),
        };
    }

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "انقر للنقل إلى كومة خالية";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "نقر بطاقة في كومة النفايات سيحاول نقلها لكومة فارغة";
    public override string TheNameIsTooLongText(int maxNameLength) => Compose($"الاسم المستعار طويل جدًا،\nويسمح بحد أقصى {maxNameLength} حرفًا");
    public override string TheNameIsTooShortText(int minNameLength) => Compose($"الاسم المستعار قصير جدًا،\nمطلوب {minNameLength} أحرف على الأقل");
    /// <summary>
    /// The character goes in as a char, which Compose leaves as it is; a string would be taken for
    /// stored text and turned round.
    /// </summary>
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => Compose($"لا يسمح باستخدام الحرف '{notAllowedCharacter}' في الاسم المستعار");

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        Compose($"الترتيب {highscorePosition} من {GotHighscoreTypeText(highScoreType)}");

    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "المتبقي: ", " ، وأكثر", between: "، و ");

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) => numberOfWinsToLevelUp == 1
        ? "فوز واحد آخر للحصول على المكافأة"
        : Compose($"المتبقي للحصول على المكافأة: {numberOfWinsToLevelUp} فوز");

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        Compose($"{currentNumberOfWinsForTheLevel} من {numberOfWinsToLevelUp} انتصارات");

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => Compose($"{challengeNumber} من 3 تحديات");

    /// <summary>
    /// Worded for 1 and 2: any count but 1 gets the dual sentence, which names no number.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        numberOfChallengesLeft == 1 ? "تبقى تحدٍ واحد اليوم" : "تبقى تحديان لهذا اليوم";

    /// <summary>
    /// Day and month go in as separate ints to fix their order. A whole DateTime would be written
    /// in the invariant format, month first. The fifth of March gives 5/3, without leading zeros.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => Compose($"{date.Day}/{date.Month}");
    public override string ConvertDateTimeToDisplayableDate(DateTime dateTime) => Compose($"{dateTime.Day}/{dateTime.Month}/{dateTime.Year}");

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft switch
    {
        1 => Compose($"<size=\"44\">تحتاج إلى لعبة أخرى لتخطي هذا المستوى</size>"),
        2 => Compose($"<size=\"44\">تحتاج إلى لعبتين أخريين لتخطي هذا المستوى</size>"),
        _ => Compose($"<size=\"54\">ابدأ الجولة التالية</size>"),
    };

    public override string ZivodazUraLevelName(int levelNumber) => Compose($"المستوى {levelNumber}");
    public override string ZivodazUraWinRate(int winRate) => Compose($"{winRate}٪ من جميع اللاعبين حلوا هذا المستوى.");

    /// <summary>
    /// Album 3 takes index 2, the third ordinal. Numbers outside 1 to 6 have no ordinal and are
    /// shown as digits.
    /// </summary>
    public override string AlbumNumber(int albumNumber) =>
        albumNumber is >= 1 and <= 6 ? $"القصة {FirstAlbums[albumNumber - 1]}" : Compose($"القصة {albumNumber}");

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => Compose($"العب المستوى {levelNumber}");
    public override string JourneyTokenExplanation(int journeyId) => Compose($"احصل على ثلاثة {GetTokenSpritesText(journeyId)} لاستلام البطاقة البريدية");
    /// <summary>
    /// The countdown is a string piece, so Compose runs it through Stored before storing the whole
    /// sentence. It therefore has to arrive in stored order, as do the token pictures and the
    /// highscore type in the sentences above.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => Compose($"الوقت المتبقي: {JourneyCountdown(timeLeft)}");

    /// <summary>
    /// Each unit brings its own leading blank. Only exactly 1 takes the singular.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, days => days == 1 ? " يوم" : " أيام", " و", hours => hours == 1 ? " ساعة" : " ساعات", PlainClock);

    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth) => " و ";

    /// <summary>
    /// The line break stands at the end here, since Arrange puts the limit in front of the
    /// sentence. A limit of 50 moves gives the lead, 50, the word for moves and a break; a time has
    /// just the break after it. With neither limit the text is empty and no blank line appears.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => inDepth && objective.IsToFinishGame
        ? Limit(objective, "ابدأ الإكمال التلقائي في أقل من ", " حركات\n", "\n")
        : Limit(objective, "في أقل من ", " نقلة\n", "\n");

    /// <summary>
    /// Goes with the trailing breaks in Limit: changing the order here means moving them too.
    /// Unlike the base version it adds no colour.
    /// </summary>
    protected override string Arrange(string sentence, string limit) => limit + sentence;
}
