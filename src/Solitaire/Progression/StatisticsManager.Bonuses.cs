/*
 * Works out what a finished game is worth: its score, a bonus for time and one for moves left
 * under the limits. CalculateTotalScoreAndBonuses reads the limits from the game type's row, and
 * TimeBonus spreads the time left over TimeBonusSteps. RecordWin enters through
 * CalculateTotalScoreAndBonusesForEndGameData, which also fills the result.
 */
namespace Calyra.Solitaire;

public sealed partial class StatisticsManager
{
    public const int MOVES_BONUS_FACTOR = 3;

    // The time that is left under the limit is worth more the more there is of it: shares of the limit, and points a second.
    private static readonly (float Share, int Weight)[] TimeBonusSteps = [(0.5f, 1), (0.25f, 3), (0.15f, 6), (0.1f, 10)];

    public ScoreWithBonusesData CalculateTotalScoreAndBonuses(InGameStatistics inGameStats, SolitaireType solitaireType)
    {
        if (Constants.SOLITAIRE_TYPES_WITH_ALWAYS_RANDOM_GAMES.Contains(solitaireType))
            return new ScoreWithBonusesData(inGameStats.Score, 0, 0);

        var row = Dictionaries.GamesDictionary[solitaireType];
        var timeBonus = TimeBonus(row.MinimumTimeThatAwardsBonus, inGameStats.Timer);
        var movesBonus = MOVES_BONUS_FACTOR * Math.Max(0, row.MinimumMovesThatAwardsBonus - inGameStats.Moves);
        return new ScoreWithBonusesData(inGameStats.Score + timeBonus + movesBonus, timeBonus, movesBonus);
    }

    public static int TimeBonus(int limit, int time)
    {
        // With limit 600 and time 100, 500 seconds are left: 300 at 1, 150 at 3 and the last 50 at
        // 6 make 1050.
        var remaining = Math.Max(0, limit - time);
        var bonus = 0;
        foreach (var (share, weight) in TimeBonusSteps)
        {
            var step = Math.Min(remaining, (int)(share * limit));
            bonus += weight * step;
            remaining -= step;
        }
        return bonus;
    }

    private int CalculateTotalScoreAndBonusesForEndGameData(EndGameStatsData result, InGameStatistics inGameStats, SolitaireType solitaireType)
    {
        var (total, timeBonus, movesBonus) = CalculateTotalScoreAndBonuses(inGameStats, solitaireType);
        var isAddedUp = solitaireType.IsVegas() && Singletons.Instance.OptionsManager.IsVegasCumulative;
        // The result may show the cumulative score, but the caller still gets this game's own
        // total.
        result.TotalScore = isAddedUp ? GetCurrentCumulativeScore(solitaireType) : total;
        result.TimeBonus = timeBonus;
        result.MovesBonus = movesBonus;
        return total;
    }
}
