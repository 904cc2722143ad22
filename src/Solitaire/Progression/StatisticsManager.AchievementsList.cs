/*
 * Lists the achievements for their screen and works out the player's progress in each. Goals fixes
 * groups and order; GetAchievementsDataForDisplay drops those that the edition lacks, groups the
 * rest and has Describe turn each into display data. The progress is read afresh from the totals
 * or from a type's record at each call, and nothing is given or marked here. Describe needs a
 * current game, whose type stands in where a goal names none.
 */
using static Calyra.Solitaire.AchievementDifficulty;
using static Calyra.Solitaire.AchievementType;
using static Calyra.Solitaire.SolitaireType;

namespace Calyra.Solitaire;

// The achievements in the order and groups of their screen, with how far the player is.
public sealed partial class StatisticsManager
{
    /// <param name="Game">Null: the one on the table.</param>
    /// <param name="Done">Null for a single deed.</param>
    /// <param name="OfEachGame">Wins that every game type needs.</param>
    private sealed record Goal(AchievementDifficulty Group, AchievementType Type, SolitaireType? Game = null,
        Func<StatisticsManager, int>? Done = null, int Needed = 1, int Deal = 0, int OfEachGame = 0);

    /// <summary>
    /// Groups appear in the order in which their first goal stands here, and goals keep their order
    /// within a group, so moving a line moves it on the screen. The numbers needed repeat those in
    /// the rules that give the achievements; change both together.
    /// </summary>
    private static readonly Goal[] Goals =
    [
        new(EASY, FIRST_WIN),
        Counted(EASY, WINS_10, 10, all => all.TotalWins),
        Counted(EASY, DAILY_CHALLENGE_WINS_10, 10, all => all.TotalDailyChallengeWins),
        Counted(EASY, WINS_WITHOUT_UNDO_10, 10, all => all.WinsWithoutUndo),
        Counted(EASY, WINS_STREAK_3, 3, all => all.WinningStreak),
        Counted(EASY, POINTS_25000, 25_000, all => all.TotalScore),

        Counted(MEDIUM, WINS_100, 100, all => all.TotalWins),
        Counted(MEDIUM, DAILY_CHALLENGE_WINS_100, 100, all => all.TotalDailyChallengeWins),
        Counted(MEDIUM, WINS_STREAK_10, 10, all => all.WinningStreak),
        Counted(MEDIUM, POINTS_100000, 100_000, all => all.TotalScore),
        new(MEDIUM, SPIDER_4_SUITS_WIN, SPIDER_SUIT4),
        new(MEDIUM, FREECELL_UNDER_3_MINUTES, CLASSIC_FREECELL),
        CountedIn(CLASSIC_FREECELL, MEDIUM, WIN_10_FREECELL_WITHOUT_UNDO, 10, game => game.TotalWinsWithoutUndo),
        CountedIn(CLASSIC_YUKON, MEDIUM, WIN_10_YUKON_WITHOUT_UNDO, 10, game => game.TotalWinsWithoutUndo),
        CountedIn(FORTY_THIEVES, MEDIUM, FORTY_THIEVES_3_WINS_STREAK, 3, game => game.CurrentWinningStreak),
        new(MEDIUM, GOLF_WIN_WITH_MORE_THAN_5_CARDS_IN_THE_STOCK, CLASSIC_GOLF),
        new(MEDIUM, REACH_500_CUMULATIVE_VEGAS_POINTS, VEGAS_3_CARDS),
        new(MEDIUM, SCORE_OVER_3000_POINTS_IN_YUKON, CLASSIC_YUKON),
        new(MEDIUM, SCORE_OVER_3100_POINTS_IN_RUSSIAN, RUSSIAN_SOLITAIRE),
        new(MEDIUM, SCORE_OVER_3100_POINTS_IN_ALASKA, ALASKA_SOLITAIRE),
        new(MEDIUM, MEMORY_WON_UNDER_70_MOVES, MEMORY),

        Counted(HARD, WINS_500, 500, all => all.TotalWins),
        Counted(HARD, WINS_STREAK_25, 25, all => all.WinningStreak),
        Counted(HARD, WINS_WITHOUT_UNDO_100, 100, all => all.WinsWithoutUndo),
        Counted(HARD, POINTS_MILLION, 1_000_000, all => all.TotalScore),
        new(HARD, ONE_WIN_OF_EACH_GAME_TYPE, OfEachGame: 1),
        new(HARD, KLONDIKE_1_DECK_WIN_WITHOUT_REDEALS, KLONDIKE_1_CARD),
        new(HARD, VEGAS_2_WINS_STREAK, VEGAS_3_CARDS),
        new(HARD, REACH_1500_CUMULATIVE_VEGAS_POINTS, VEGAS_3_CARDS),
        new(HARD, SPIDER_1_SUIT_UNDER_110_MOVES, SPIDER_SUIT1),
        new(HARD, SPIDER_2_SUIT_UNDER_5_MINUTES, SPIDER_SUIT2),
        CountedIn(SPIDER_SUIT2, HARD, SPIDER_2_SUITS_10_WINS_STREAK, 10, game => game.CurrentWinningStreak),
        CountedIn(CLASSIC_FREECELL, HARD, CLASSIC_FREECELL_20_WINS_STREAK, 20, game => game.CurrentWinningStreak),
        CountedIn(FORTY_THIEVES, HARD, WIN_10_FORTY_THIEVES_WITHOUT_UNDO, 10, game => game.TotalWinsWithoutUndo),
        new(HARD, MEMORY_WON_UNDER_55_MOVES, MEMORY),

        FreecellDeal(FREECELL_GAME_NUMBER_169_WON, 169), FreecellDeal(FREECELL_GAME_NUMBER_178_WON, 178),
        FreecellDeal(FREECELL_GAME_NUMBER_285_WON, 285), FreecellDeal(FREECELL_GAME_NUMBER_454_WON, 454),
        FreecellDeal(FREECELL_GAME_NUMBER_617_WON, 617), FreecellDeal(FREECELL_GAME_NUMBER_718_WON, 718),
        FreecellDeal(FREECELL_GAME_NUMBER_1941_WON, 1941), FreecellDeal(FREECELL_GAME_NUMBER_2081_WON, 2081),
        FreecellDeal(FREECELL_GAME_NUMBER_2240_WON, 2240), FreecellDeal(FREECELL_GAME_NUMBER_31465_WON, 31465),

        Counted(UNLIMATE, WINS_STREAK_50, 50, all => all.WinningStreak),
        Counted(UNLIMATE, DAILY_CHALLENGE_WINS_365, 365, all => all.TotalDailyChallengeWins),
        Counted(UNLIMATE, POINTS_TWO_MILLIONS, 2_000_000, all => all.TotalScore),
        Counted(UNLIMATE, POINTS_FIVE_MILLIONS, 5_000_000, all => all.TotalScore),
        new(UNLIMATE, THREE_WINS_OF_EACH_GAME_TYPE, OfEachGame: 3),
        new(UNLIMATE, REACH_3000_CUMULATIVE_VEGAS_POINTS, VEGAS_3_CARDS),
        CountedIn(SPIDER_SUIT4, UNLIMATE, SPIDER_4_SUITS_5_WINS_STREAK, 5, game => game.CurrentWinningStreak),
    ];

    /// <summary>
    /// For totals over all game types. Game stays null, so Describe takes the type of the current
    /// game and shows the goal as achieved only once it has been given.
    /// </summary>
    private static Goal Counted(AchievementDifficulty group, AchievementType type, int needed, Func<Achievements, int> done) =>
        new(group, type, null, statistics => done(statistics.achievements), needed);

    /// <summary>
    /// For counts within one game type. A type without a record yet counts as 0. Because Game and
    /// Done are both set, Describe also accepts the count itself as proof.
    /// </summary>
    private static Goal CountedIn(SolitaireType game, AchievementDifficulty group, AchievementType type, int needed, Func<GameStatisticsAfter1_0_9, int> done) =>
        new(group, type, game, statistics => statistics.GetGameStatistics(game) is { } record ? done(record) : 0, needed);

    /// <summary>
    /// A deal above 0 is what makes Describe offer a numbered game with just this deal.
    /// </summary>
    private static Goal FreecellDeal(AchievementType type, int deal) => new(FREECELL_GAMES, type, CLASSIC_FREECELL, Deal: deal);

    /// <summary>
    /// An achievement that isn't in the list falls into EASY.
    /// </summary>
    public static AchievementDifficulty GroupOf(AchievementType achievement) => Array.Find(Goals, goal => goal.Type == achievement)?.Group ?? EASY;

    /// <summary>The groups that the edition has, each with its achievements.</summary>
    public IReadOnlyList<(AchievementDifficulty Difficulty, IReadOnlyList<AchievementUiData> Achievements)> GetAchievementsDataForDisplay() =>
    [
        .. Goals.Where(goal => Dictionaries.AchievementsDictionary.TryGetValue(goal.Type, out var editions) && editions.Contains(Settings.Current.Edition))
            .GroupBy(goal => goal.Group)
            .Select(group => (group.Key, (IReadOnlyList<AchievementUiData>)[.. group.Select(Describe)])),
    ];

    /// <summary>
    /// Collects the progress, the hint and what a tap on the entry should start: which game, in
    /// which mode and with which deal.
    /// </summary>
    private AchievementUiData Describe(Goal goal)
    {
        var present = GameManager.CurrentGameData!.SolitaireType;
        // Starting values, which goals for each game type replace below. A single deed has no
        // counter and reports 0 of 1; whether it is done shows only in the action.
        var (done, needed, info, game) = (goal.Done?.Invoke(this) ?? 0, goal.Needed, "", goal.Game ?? present);
        // Given once means achieved for good: a Freecell streak that reached 20 and now stands at
        // 2 still counts. The second half covers a goal of one game type whose count is high
        // enough although it was never marked.
        var isAchieved = achievements.WasGiven(goal.Type) || (goal is { Game: not null, Done: not null } && done >= needed);
        // Progress is counted in game types, not wins: with 30 types of which 4 still lack wins,
        // it becomes 26 of 30. Once achieved, the recount and the hint are skipped.
        if (goal.OfEachGame > 0 && !isAchieved)
        {
            var left = GamesLeftForAllGamesTypeAchievement(goal.OfEachGame);
            (done, needed) = (AllSolitaireTypesWithStatistics.Count - left.Count, AllSolitaireTypesWithStatistics.Count);
            info = Ui.Localization.LeftToUnlockText(left);
            // Offers the first type that still lacks wins, so that the new game brings the goal
            // nearer. The check for an empty list is needed because the mark may be missing even
            // when nothing is left.
            game = left.Count > 0 ? left[0].Type : present;
        }
        // Wins outside the daily challenge don't count for these three, so a new game would not
        // help.
        var isDaily = goal.Type is DAILY_CHALLENGE_WINS_10 or DAILY_CHALLENGE_WINS_100 or DAILY_CHALLENGE_WINS_365;
        // Achieved is asked first, so a finished daily goal no longer leads to the challenges.
        var action = isAchieved ? AchievementAction.ACHIEVED : isDaily ? AchievementAction.OPEN_DAILY_CHALLENGES : AchievementAction.NEW_GAME;
        // Uses the game chosen above, which may differ from the one on the table. A fixed deal
        // comes first, as only a numbered game can fulfil it; otherwise a solvable deal is
        // preferred where the type has them.
        var mode = goal.Deal > 0 ? PlayMode.NUMBERED : Dictionaries.GamesDictionary[game].HasSolvableGames ? PlayMode.SOLVABLE : PlayMode.RANDOM;
        // Goals without a deal carry 0, which is passed on as 1; 169 stays 169.
        return new AchievementUiData(goal.Type, Ui.Localization.AchievementDescription(goal.Type), info, action, game, mode, Math.Max(1, goal.Deal), done, needed);
    }
}
