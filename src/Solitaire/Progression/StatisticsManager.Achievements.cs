/*
 * Decides which achievements a finished game earns. RecordWinAchievements tests a win against the
 * rules for all types, those of the type played and the wins of each type;
 * RecordTotalScoreAchievements compares the summed score with its limits. Both hand every hit to
 * Give, which marks it once, reports it and adds it to the result of the game. The rules read
 * counters that must already include this game: FIRST_WIN, for one, expects a total of 1 and not
 * 0.
 */
using static Calyra.Solitaire.AchievementType;
using static Calyra.Solitaire.SolitaireType;

namespace Calyra.Solitaire;

// Which achievements the end of a game gives.
public sealed partial class StatisticsManager
{
    /// <summary>
    /// What a rule may look at: the game just won, how it was started, its score, the record of its
    /// type and the totals over all types. OfType and OfAll are the live objects, not copies.
    /// </summary>
    private sealed record Win(
        InGameStatistics Game, GameStartupData Data, int TotalScore, GameStatisticsAfter1_0_9 OfType, Achievements OfAll);

    /// <summary>
    /// The limit itself is not enough: a total of 25,000 gives nothing, 25,001 does.
    /// </summary>
    private static readonly (AchievementType Achievement, int Above)[] TotalScoreRules =
    [
        (POINTS_25000, 25_000), (POINTS_100000, 100_000), (POINTS_MILLION, 1_000_000),
        (POINTS_TWO_MILLIONS, 2_000_000), (POINTS_FIVE_MILLIONS, 5_000_000),
    ];

    // In the order in which they are announced.
    private static readonly (AchievementType Achievement, Predicate<Win> IsEarned)[] RulesForAllTypes =
    [
        (DAILY_CHALLENGE_WINS_365, win => IsDailyChallengeNumber(win, 365)),
        (DAILY_CHALLENGE_WINS_100, win => IsDailyChallengeNumber(win, 100)),
        (DAILY_CHALLENGE_WINS_10, win => IsDailyChallengeNumber(win, 10)),
        (FIRST_WIN, win => win.OfAll.TotalWins == 1),
        (WINS_10, win => win.OfAll.TotalWins == 10),
        (WINS_100, win => win.OfAll.TotalWins == 100),
        (WINS_500, win => win.OfAll.TotalWins == 500),
        (WINS_STREAK_3, win => win.OfAll.WinningStreak == 3),
        (WINS_STREAK_10, win => win.OfAll.WinningStreak == 10),
        (WINS_STREAK_25, win => win.OfAll.WinningStreak == 25),
        (WINS_STREAK_50, win => win.OfAll.WinningStreak == 50),
        (WINS_WITHOUT_UNDO_100, win => win.OfAll.WinsWithoutUndo == 100),
        (WINS_WITHOUT_UNDO_10, win => win.OfAll.WinsWithoutUndo == 10),
    ];

    /// <summary>
    /// One type may have several rules, and one achievement may stand under two types, as the golf
    /// one does; Give sees to it that it is given once. Limits on moves and time are exclusive: a
    /// Freecell win at 179 seconds earns the one for 3 minutes, at 180 it doesn't. Streaks use "at
    /// least", so a streak that is already past its limit still earns them, unlike the exact
    /// matches in the table for all types.
    /// </summary>
    private static readonly (SolitaireType Type, AchievementType Achievement, Predicate<Win> IsEarned)[] RulesOfTypes =
    [
        (KLONDIKE_1_CARD, KLONDIKE_1_DECK_WIN_WITHOUT_REDEALS, win => win.Game.StockRedeals == 0 && !GameManager.IsFirstGameSinceInstall),
        (SPIDER_SUIT1, SPIDER_1_SUIT_UNDER_110_MOVES, win => win.Game.Moves < 110),
        (SPIDER_SUIT2, SPIDER_2_SUIT_UNDER_5_MINUTES, win => win.Game.Timer < 300),
        (SPIDER_SUIT4, SPIDER_4_SUITS_WIN, _ => true),
        (CLASSIC_FREECELL, FREECELL_UNDER_3_MINUTES, win => win.Game.Timer < 180),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_169_WON, win => IsNumberedGame(win, 169)),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_178_WON, win => IsNumberedGame(win, 178)),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_285_WON, win => IsNumberedGame(win, 285)),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_454_WON, win => IsNumberedGame(win, 454)),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_617_WON, win => IsNumberedGame(win, 617)),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_718_WON, win => IsNumberedGame(win, 718)),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_1941_WON, win => IsNumberedGame(win, 1941)),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_2081_WON, win => IsNumberedGame(win, 2081)),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_2240_WON, win => IsNumberedGame(win, 2240)),
        (CLASSIC_FREECELL, FREECELL_GAME_NUMBER_31465_WON, win => IsNumberedGame(win, 31465)),
        (CLASSIC_FREECELL, CLASSIC_FREECELL_20_WINS_STREAK, win => win.OfType.CurrentWinningStreak >= 20),
        (CLASSIC_FREECELL, WIN_10_FREECELL_WITHOUT_UNDO, win => win.OfType.TotalWinsWithoutUndo >= 10),
        (CLASSIC_YUKON, SCORE_OVER_3000_POINTS_IN_YUKON, win => win.TotalScore > 3000),
        (ALASKA_SOLITAIRE, SCORE_OVER_3100_POINTS_IN_ALASKA, win => win.TotalScore > 3100),
        (RUSSIAN_SOLITAIRE, SCORE_OVER_3100_POINTS_IN_RUSSIAN, win => win.TotalScore > 3100),
        (VEGAS_3_CARDS, VEGAS_2_WINS_STREAK, win => win.OfType.CurrentWinningStreak >= 2),
        (VEGAS_3_CARDS, REACH_500_CUMULATIVE_VEGAS_POINTS, win => win.OfType.VegasCurrentCumulativeScore >= 500),
        (VEGAS_3_CARDS, REACH_1500_CUMULATIVE_VEGAS_POINTS, win => win.OfType.VegasCurrentCumulativeScore >= 1500),
        (VEGAS_3_CARDS, REACH_3000_CUMULATIVE_VEGAS_POINTS, win => win.OfType.VegasCurrentCumulativeScore >= 3000),
        // Only pairs that didn't match count as moves, so the limits are lower than the names say.
        (MEMORY, MEMORY_WON_UNDER_55_MOVES, win => win.Game.Moves < 32),
        (MEMORY, MEMORY_WON_UNDER_70_MOVES, win => win.Game.Moves < 45),
        (SPIDER_SUIT2, SPIDER_2_SUITS_10_WINS_STREAK, win => win.OfType.CurrentWinningStreak >= 10),
        (SPIDER_SUIT4, SPIDER_4_SUITS_5_WINS_STREAK, win => win.OfType.CurrentWinningStreak >= 5),
        (FORTY_THIEVES, FORTY_THIEVES_3_WINS_STREAK, win => win.OfType.CurrentWinningStreak >= 3),
        (FORTY_THIEVES, WIN_10_FORTY_THIEVES_WITHOUT_UNDO, win => win.OfType.TotalWinsWithoutUndo >= 10),
        (CLASSIC_GOLF, GOLF_WIN_WITH_MORE_THAN_5_CARDS_IN_THE_STOCK, _ => AreCardsLeftInStock()),
        (EASY_GOLF, GOLF_WIN_WITH_MORE_THAN_5_CARDS_IN_THE_STOCK, _ => AreCardsLeftInStock()),
        (CLASSIC_YUKON, WIN_10_YUKON_WITHOUT_UNDO, win => win.OfType.TotalWinsWithoutUndo >= 10),
    ];

    // A newer program may have left records of games that nobody can play here.
    private IEnumerable<GameStatisticsAfter1_0_9> StatisticsOfOfferedTypes =>
        gamesStatistics.Where(record => AllSolitaireTypesWithStatistics.Contains(record.SolitaireType));

    /// <summary>
    /// Looks only at records that exist, so each offered type needs one, even with 0 wins, for the
    /// answer to hold. With no records at all it is true.
    /// </summary>
    public bool WereAllGameTypesWon(int numberOfWinsForEachGameType) =>
        StatisticsOfOfferedTypes.All(record => record.TotalWins >= numberOfWinsForEachGameType);

    /// <summary>The types that are still short of the wins, with how many they lack.</summary>
    public List<(SolitaireType Type, int Wins)> GamesLeftForAllGamesTypeAchievement(int numberOfWinsForEachGameType) =>
        [.. StatisticsOfOfferedTypes
            .Where(record => record.TotalWins < numberOfWinsForEachGameType)
            .Select(record => (record.SolitaireType, numberOfWinsForEachGameType - record.TotalWins))];

    /// <summary>
    /// Goes through both tables to the end, as one win can earn several achievements. The order of
    /// the checks is the order in which they reach the result.
    /// </summary>
    private void RecordWinAchievements(EndGameStatsData result, InGameStatistics game, GameStartupData data, int totalScore,
        GameStatisticsAfter1_0_9 record)
    {
        var win = new Win(game, data, totalScore, record, achievements);
        foreach (var (achievement, isEarned) in RulesForAllTypes)
            if (isEarned(win)) Give(result, achievement);
        // The type is compared first, so a rule runs only for its own game; the golf rule, for
        // example, looks at the stock on the table only after a golf game.
        foreach (var (type, achievement, isEarned) in RulesOfTypes)
            if (type == data.SolitaireType && isEarned(win)) Give(result, achievement);
        // Both checks come after the win has been added to the record; otherwise the last missing
        // type would be noticed one win late.
        if (WereAllGameTypesWon(1)) Give(result, ONE_WIN_OF_EACH_GAME_TYPE);
        if (WereAllGameTypesWon(3)) Give(result, THREE_WINS_OF_EACH_GAME_TYPE);
    }

    /// <summary>
    /// Needs no win, only the sum in achievements, to which the score of this game must have been
    /// added before.
    /// </summary>
    private void RecordTotalScoreAchievements(EndGameStatsData result)
    {
        // Doesn't stop at the first hit: a total that jumps from 20,000 to 120,000 gives two
        // achievements at once.
        foreach (var (achievement, above) in TotalScoreRules)
            if (achievements.TotalScore > above) Give(result, achievement);
    }

    // Achievements that the edition doesn't have are marked all the same, but nobody hears of them.
    private void Give(EndGameStatsData result, AchievementType achievement)
    {
        // Makes repeated hits harmless: a Freecell streak of 20, 21 and 22 fulfils its rule three
        // times but is announced once.
        if (achievements.WasGiven(achievement)) return;
        achievements.MarkAsGiven(achievement);
        // Covers both an achievement without an entry in the dictionary and one whose entry lacks
        // the present edition.
        if (!Dictionaries.AchievementsDictionary.TryGetValue(achievement, out var editions) || !editions.Contains(Settings.Current.Edition)) return;
        Singletons.Instance.AnalyticsManager.SendAchievementEvent(achievement);
        // The first win is marked and sent to analytics like the others, but left out of the
        // result.
        if (achievement != FIRST_WIN) result.AddAchievement(achievement);
    }

    /// <summary>
    /// The count alone would also match an ordinary win made while it stands at the number, hence
    /// the check of the mode.
    /// </summary>
    private static bool IsDailyChallengeNumber(Win win, int number) =>
        win.Data.PlayMode == PlayMode.DAILY_CHALLENGE && win.OfAll.TotalDailyChallengeWins == number;

    /// <summary>
    /// The number counts only if the deal was chosen as a numbered game; an id in the data of
    /// another mode is ignored.
    /// </summary>
    private static bool IsNumberedGame(Win win, int number) =>
        win.Data.PlayMode == PlayMode.NUMBERED && win.Data.NumberedGameId == number;

    /// <summary>
    /// Reads the stock on the table, so the won game must still be there. Without a game or a stock
    /// the answer is no; 5 cards are too few, 6 are enough.
    /// </summary>
    private static bool AreCardsLeftInStock() => Singletons.Instance.Game?.Stock is { CardsCount: > 5 };
}
