/*
 * Turns achievements into the texts that players read: what to do for one, how far it has come and
 * which games still lack wins. The description is a plain lookup by achievement type, while the
 * progress texts are put together from two numbers, with line breaks and sizes that keep them
 * narrow. Each language writes its own LeftToUnlockText and can leave the joining to
 * GamesLeftToUnlock, which takes the words as parameters and returns the finished sentence in
 * stored form.
 */
namespace Calyra.Solitaire;

public abstract partial class BaseLocalization
{
    /// <summary>
    /// A type without an arm of its own gives an empty text instead of an exception. A new
    /// achievement therefore needs its arm here as well as its text, or its description stays blank
    /// with nothing to point at the cause.
    /// </summary>
    public string AchievementDescription(AchievementType achievementsType) => achievementsType switch
    {
        AchievementType.FIRST_WIN => FirstWin,
        AchievementType.WINS_10 => TenWins,
        AchievementType.WINS_100 => HundredWins,
        AchievementType.WINS_500 => FiveHundredsWins,
        AchievementType.WINS_STREAK_3 => ThreeWinsStreak,
        AchievementType.WINS_STREAK_10 => TenWinsStreak,
        AchievementType.DAILY_CHALLENGE_WINS_10 => TenDailyChallengeWins,
        AchievementType.DAILY_CHALLENGE_WINS_100 => HundredDailyChallengeWins,
        AchievementType.DAILY_CHALLENGE_WINS_365 => YearOfDailyChallengeWins,
        AchievementType.WINS_WITHOUT_UNDO_10 => TenWinsWithoutUndo,
        AchievementType.WINS_WITHOUT_UNDO_100 => HundredWinsWithoutUndo,
        AchievementType.POINTS_25000 => TwentyFiveThousandPoints,
        AchievementType.POINTS_100000 => HundredThousandPoints,
        AchievementType.POINTS_MILLION => OneMillionPoints,
        AchievementType.POINTS_TWO_MILLIONS => TwoMillionPoints,
        AchievementType.POINTS_FIVE_MILLIONS => FiveMillionPoints,
        AchievementType.ONE_WIN_OF_EACH_GAME_TYPE => OneWinOfEachGameType,
        AchievementType.THREE_WINS_OF_EACH_GAME_TYPE => ThreeWinsOfEachGameType,
        AchievementType.FREECELL_UNDER_3_MINUTES => FreecellUnder3Minutes,
        AchievementType.KLONDIKE_1_DECK_WIN_WITHOUT_REDEALS => Klondike1DeckWinWithoutRedeals,
        AchievementType.SPIDER_4_SUITS_WIN => Spider4SuitsWin,
        AchievementType.SPIDER_1_SUIT_UNDER_110_MOVES => Spider1SuitUnder110Moves,
        AchievementType.SPIDER_2_SUIT_UNDER_5_MINUTES => Spider2SuitUnder5Minutes,
        AchievementType.SPIDER_2_SUITS_10_WINS_STREAK => Spider2Suits10WinsStreak,
        AchievementType.SPIDER_4_SUITS_5_WINS_STREAK => Spider4Suits5WinsStreak,
        AchievementType.CLASSIC_FREECELL_20_WINS_STREAK => ClassicFreecell20WinsStreak,
        AchievementType.FREECELL_GAME_NUMBER_169_WON => FreecellGameNumber169Won,
        AchievementType.FREECELL_GAME_NUMBER_178_WON => FreecellGameNumber178Won,
        AchievementType.FREECELL_GAME_NUMBER_285_WON => FreecellGameNumber285Won,
        AchievementType.FREECELL_GAME_NUMBER_454_WON => FreecellGameNumber454Won,
        AchievementType.FREECELL_GAME_NUMBER_617_WON => FreecellGameNumber617Won,
        AchievementType.FREECELL_GAME_NUMBER_718_WON => FreecellGameNumber718Won,
        AchievementType.FREECELL_GAME_NUMBER_31465_WON => FreecellGameNumber31465Won,
        AchievementType.WIN_10_FORTY_THIEVES_WITHOUT_UNDO => TenFortyThievesWinsWithoutUndo,
        AchievementType.GOLF_WIN_WITH_MORE_THAN_5_CARDS_IN_THE_STOCK => GolfWinWithMoreThan5CardsInTheStock,
        AchievementType.SCORE_OVER_3000_POINTS_IN_YUKON => ScoreOver3000PointsInYukon,
        AchievementType.SCORE_OVER_3100_POINTS_IN_RUSSIAN => ScoreOver3100PointsInRussian,
        AchievementType.SCORE_OVER_3100_POINTS_IN_ALASKA => ScoreOver3100PointsInAlaska,
        AchievementType.MEMORY_WON_UNDER_55_MOVES => MemoryWonUnder55Moves,
        AchievementType.MEMORY_WON_UNDER_70_MOVES => MemoryWonUnder70Moves,
        AchievementType.VEGAS_2_WINS_STREAK => Vegas2WinsStreak,
        AchievementType.REACH_500_CUMULATIVE_VEGAS_POINTS => Reach500CumulativeVegasPoints,
        AchievementType.REACH_1500_CUMULATIVE_VEGAS_POINTS => Reach1500CumulativeVegasPoints,
        AchievementType.REACH_3000_CUMULATIVE_VEGAS_POINTS => Reach3000CumulativeVegasPoints,
        AchievementType.FORTY_THIEVES_3_WINS_STREAK => FortyThieves3WinsStreak,
        AchievementType.WIN_10_YUKON_WITHOUT_UNDO => TenYukonWinsWithoutUndo,
        AchievementType.WIN_10_FREECELL_WITHOUT_UNDO => TenFreecellWinsWithoutUndo,
        AchievementType.WINS_STREAK_25 => TwentyFiveWinsStreak,
        AchievementType.WINS_STREAK_50 => FiftyWinsStreak,
        AchievementType.FREECELL_GAME_NUMBER_1941_WON => FreecellGameNumber1941Won,
        AchievementType.FREECELL_GAME_NUMBER_2081_WON => FreecellGameNumber2081Won,
        AchievementType.FREECELL_GAME_NUMBER_2240_WON => FreecellGameNumber2240Won,
        _ => "",
    };

    /// <summary>How far an achievement is; long numbers take two lines.</summary>
    public string AchievementLeftToUnlockText(int firstNumber, int secondNumber) => secondNumber switch
    {
        < 1_000 => Compose($"{firstNumber:N}/{secondNumber:N}"),
        < 1_000_000 => Compose($"{firstNumber:N}/\n{secondNumber:N}"),
        _ => Compose($"<size=52>{firstNumber:N}/\n{secondNumber:N}</size>"),
    };

    /// <summary>
    /// Stays on one line however long the numbers are, unlike AchievementLeftToUnlockText, which
    /// breaks after the slash from a second number of 1,000 on.
    /// </summary>
    public virtual string AchievementDifficultyLevelHeader(int firstNumber, int secondNumber) =>
        Compose($"{firstNumber:N}/{secondNumber:N}");

    /// <summary>
    /// The first line break ends the header. The second stands inside the size 10 tags, so it makes
    /// a thin empty line between header and info instead of a full one. The header has no size of
    /// its own and keeps that of the label.
    /// </summary>
    public virtual string AchievementTextWithInfo(string header, string info) =>
        Compose($"{header}\n<SIZE=\"10\">\n</SIZE><SIZE=\"50\">{info}</SIZE>");

    /// <summary>Names the first two of the games that still lack wins.</summary>
    public abstract string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft);

    /// <param name="times">Stands after the wins when a game lacks several.</param>
    protected string GamesLeftToUnlock(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft, string opening, string andMore,
        string between = ", ", string times = "<size=\"40\">x</size>")
    {
        // Null and an empty list are the same here: nothing is left to name, so the opening isn't
        // shown without games after it.
        if (gamesLeft is null or []) return "";
        // The count is written from two wins on, so a game that lacks one shows its name alone.
        // The name goes through Stored here because LongGameNameText gives it in stored form, and
        // the whole sentence goes through Stored once more below; without this step the name would
        // be turned once too often. Nothing is put between count, times and name, so a language
        // that wants a blank there has to pass it in times.
        var named = gamesLeft.Take(2).Select(game => (game.Wins < 2 ? "" : game.Wins + times) + Stored(LongGameNameText(game.Type, false)));
        // With games A, B and C that lack 1, 3 and 2 wins, the sentence is the opening, A, the
        // separator, 3x and B, then andMore, since a count of 3 means that Take(2) left one out.
        // The opening and andMore are joined on as they are and must bring their own blanks.
        return Stored(opening + string.Join(between, named) + (gamesLeft.Count > 2 ? andMore : ""));
    }
}
