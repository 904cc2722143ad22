/*
 * Keeps running totals of wins, points and streaks beside one flag for each achievement that can
 * be given. The flags are ordinary public fields tied to their achievement by a FlagOf attribute.
 * A static table, built once by reflection, leads from achievement to field, and WasGiven and
 * MarkAsGiven go through it. A new flag therefore needs a field with its attribute and no further
 * code here.
 */
using System.Reflection;
using Calyra.Engine;
using static Calyra.Solitaire.AchievementType;

namespace Calyra.Solitaire;

/// <summary>Counters over all game types, and which achievements were given. Some stored fields never came into use.</summary>
[StoresProperties]
public sealed class Achievements
{
    /// <summary>
    /// Counters and flags aren't linked: raising TotalWins to 10 leaves _10Wins false until someone
    /// calls MarkAsGiven(WINS_10).
    /// </summary>
    public int TotalWins { get; set; }
    public int TotalScore { get; set; }
    public int WinningStreak { get; set; }
    public int TotalDailyChallengeWins { get; set; }
    public int DailyChallengeWinningStreak { get; set; }
    public int WinsWithoutUndo { get; set; }
    [FlagOf(FIRST_WIN)] public bool _firstWin;
    [FlagOf(WINS_10)] public bool _10Wins;
    [FlagOf(WINS_100)] public bool _100Wins;
    [FlagOf(WINS_500)] public bool _500Wins;
    /// <summary>
    /// MarkAsGiven(WINS_STREAK_3) finds this field through its attribute and sets it, after which
    /// WasGiven(WINS_STREAK_3) is true.
    /// </summary>
    [FlagOf(WINS_STREAK_3)] public bool _3WinsStreak;
    [FlagOf(WINS_STREAK_10)] public bool _10WinsStreak;
    [FlagOf(DAILY_CHALLENGE_WINS_10)] public bool _10DailyChallengeWins;
    [FlagOf(DAILY_CHALLENGE_WINS_100)] public bool _100DailyChallengeWins;
    [FlagOf(DAILY_CHALLENGE_WINS_365)] public bool _365DailyChallengeWins;
    /// <summary>
    /// This and the next field have no FlagOf, so they aren't in the table and WasGiven can't be
    /// asked about them.
    /// </summary>
    public bool _oneWeekDailyChallengeWinsStreak;
    public bool _twoWeeksDailyChallengeWinsStreak;
    [FlagOf(WINS_WITHOUT_UNDO_10)] public bool _10WinsWithoutUndo;
    [FlagOf(WINS_WITHOUT_UNDO_100)] public bool _100WinsWithoutUndo;
    /// <summary>
    /// Thresholds are separate flags: marking POINTS_100000 doesn't set this one.
    /// </summary>
    [FlagOf(POINTS_25000)] public bool _25000Points;
    [FlagOf(POINTS_100000)] public bool _100000Points;
    [FlagOf(POINTS_MILLION)] public bool _1MillionPoints;
    [FlagOf(POINTS_TWO_MILLIONS)] public bool _2MillionPoints;
    [FlagOf(POINTS_FIVE_MILLIONS)] public bool _5MillionPoints;
    [FlagOf(ONE_WIN_OF_EACH_GAME_TYPE)] public bool _1WinOfEachGameType;
    [FlagOf(THREE_WINS_OF_EACH_GAME_TYPE)] public bool _3WinsOfEachGameType;
    [FlagOf(FREECELL_UNDER_3_MINUTES)] public bool _freecellUnder3Minutes;
    [FlagOf(KLONDIKE_1_DECK_WIN_WITHOUT_REDEALS)] public bool _klondike1DeckWinWithoutRedeals;
    [FlagOf(SPIDER_4_SUITS_WIN)] public bool _spider4SuitsWin;
    [FlagOf(SPIDER_1_SUIT_UNDER_110_MOVES)] public bool _spider1SuitUnder110Moves;
    [FlagOf(SPIDER_2_SUIT_UNDER_5_MINUTES)] public bool _spider2SuitUnder5Minutes;
    [FlagOf(CLASSIC_FREECELL_20_WINS_STREAK)] public bool _classicFreecell20WinsStreak;
    [FlagOf(SPIDER_2_SUITS_10_WINS_STREAK)] public bool _spider2Suits10WinsStreak;
    [FlagOf(SPIDER_4_SUITS_5_WINS_STREAK)] public bool _spider4Suits5WinsStreak;
    [FlagOf(FORTY_THIEVES_3_WINS_STREAK)] public bool _fortyThieves3WinsStreak;
    [FlagOf(FREECELL_GAME_NUMBER_169_WON)] public bool _freecellGameNumber169Won;
    [FlagOf(FREECELL_GAME_NUMBER_178_WON)] public bool _freecellGameNumber178Won;
    /// <summary>
    /// Looked up as FREECELL_GAME_NUMBER_285_WON; the field's name plays no part in the lookup.
    /// </summary>
    [FlagOf(FREECELL_GAME_NUMBER_285_WON)] public bool _freecellGameNumber258Won;
    [FlagOf(FREECELL_GAME_NUMBER_454_WON)] public bool _freecellGameNumber454Won;
    [FlagOf(FREECELL_GAME_NUMBER_617_WON)] public bool _freecellGameNumber617Won;
    [FlagOf(FREECELL_GAME_NUMBER_718_WON)] public bool _freecellGameNumber718Won;
    [FlagOf(FREECELL_GAME_NUMBER_31465_WON)] public bool _freecellGameNumber31465Won;
    [FlagOf(WIN_10_FORTY_THIEVES_WITHOUT_UNDO)] public bool _win10FortyThievesWithoutUndo;
    [FlagOf(WIN_10_YUKON_WITHOUT_UNDO)] public bool _win10YukonWithoutUndo;
    [FlagOf(WIN_10_FREECELL_WITHOUT_UNDO)] public bool _win10FreecellWithoutUndo;
    [FlagOf(GOLF_WIN_WITH_MORE_THAN_5_CARDS_IN_THE_STOCK)] public bool _golfWinWithMoreThan5CardsInTheStock;
    [FlagOf(SCORE_OVER_3000_POINTS_IN_YUKON)] public bool _scoreOver3000PointsInYukon;
    [FlagOf(SCORE_OVER_3100_POINTS_IN_RUSSIAN)] public bool _scoreOver3100PointsInRussian;
    [FlagOf(SCORE_OVER_3100_POINTS_IN_ALASKA)] public bool _scoreOver3100PointsInAlaska;
    [FlagOf(MEMORY_WON_UNDER_55_MOVES)] public bool _memoryWonUnder55Moves;
    [FlagOf(MEMORY_WON_UNDER_70_MOVES)] public bool _memoryWonUnder70Moves;
    [FlagOf(VEGAS_2_WINS_STREAK)] public bool _vegas2WinsStreak;
    [FlagOf(REACH_500_CUMULATIVE_VEGAS_POINTS)] public bool _reach500CumulativeVegasPoints;
    [FlagOf(REACH_1500_CUMULATIVE_VEGAS_POINTS)] public bool _reach1500CumulativeVegasPoints;
    [FlagOf(REACH_3000_CUMULATIVE_VEGAS_POINTS)] public bool _reach3000CumulativeVegasPoints;
    /// <summary>
    /// A property, so GetFields doesn't return it and it stays out of the flag table, like the
    /// other counters.
    /// </summary>
    public int TotalWinsForDailyChallengesLevelsProgress { get; set; }
    public int TotalTripleChallengesSolved { get; set; }
    [FlagOf(WINS_STREAK_25)] public bool _25WinsStreak;
    [FlagOf(WINS_STREAK_50)] public bool _50WinsStreak;
    [FlagOf(FREECELL_GAME_NUMBER_1941_WON)] public bool _freecellGameNumber1941Won;
    [FlagOf(FREECELL_GAME_NUMBER_2081_WON)] public bool _freecellGameNumber2081Won;
    [FlagOf(FREECELL_GAME_NUMBER_2240_WON)] public bool _freecellGameNumber2240Won;

    /// <summary>
    /// GetFields returns public fields, so a private flag would be left out without an error. Two
    /// fields with the same achievement would make ToDictionary throw, and the class could not be
    /// used at all.
    /// </summary>
    private static readonly Dictionary<AchievementType, FieldInfo> Flags = typeof(Achievements).GetFields()
        .Where(field => field.IsDefined(typeof(FlagOfAttribute)))
        .ToDictionary(field => field.GetCustomAttribute<FlagOfAttribute>()!.Achievement);

    /// <summary>
    /// Throws KeyNotFoundException for an achievement without a flag field. The cast unboxes the
    /// value, so flag fields must be bool.
    /// </summary>
    public bool WasGiven(AchievementType achievement) => (bool)Flags[achievement].GetValue(this)!;

    /// <summary>
    /// Works on this very object because Achievements is a class; in a struct, SetValue would
    /// change a boxed copy. It doesn't tell whether the flag was set before, so ask WasGiven first.
    /// </summary>
    public void MarkAsGiven(AchievementType achievement) => Flags[achievement].SetValue(this, true);

    /// <summary>
    /// Limited to fields because the table is built from fields; on a property the attribute would
    /// be overlooked.
    /// </summary>
    [AttributeUsage(AttributeTargets.Field)]
    private sealed class FlagOfAttribute(AchievementType achievement) : Attribute
    {
        public AchievementType Achievement => achievement;
    }
}
