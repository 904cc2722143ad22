namespace Calyra.Solitaire;

public sealed record ScoreWithBonusesData(int TotalScore, int TimeBonus, int MovesBonus);

/// <summary>What the records say of a game that has just ended.</summary>
public sealed class EndGameStatsData
{
    /// <summary>With bonuses; for Vegas games the cumulative score.</summary>
    public int TotalScore { get; set; }
    public int Streak { get; set; }
    public int TimeBonus { get; set; }
    public int MovesBonus { get; set; }
    public List<EndGameNotificationData> Achievements { get; } = [];

    /// <summary>The statistics view in which this game stands out most.</summary>
    public PlayerPerformanceType FocusOnStatisticsTab { get; set; }

    /// <summary>At most one each for score, moves and time.</summary>
    public List<EndGameNotificationData> HighestScoreMovesAndTimeNotifications { get; } = [];

    public void AddAchievement(AchievementType achievementType) =>
        Achievements.Add(new EndGameNotificationData(achievementType, EndGameNotificationType.ACHIEVEMENT));
}
