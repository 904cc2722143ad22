namespace Calyra.Solitaire;

public enum GameEndType { WON = 0, LOST = 1, RESTARTED = 2 }

/// <summary>The views of the statistics screen.</summary>
public enum PlayerPerformanceType
{
    BEST_SCORE = 0,
    BEST_TIME = 1,
    BEST_MOVES = 2,
    LATEST_GAMES = 3,
    ALL_TIME_STATS = 4,
    DAILY_STATS = 5,
    WEEKLY_STATS = 6,
}

/// <summary>One played game in a list of the latest or best ones.</summary>
public sealed class GamePerformance
{
    /// <summary>Day number.</summary>
    public int Date;
    public PlayMode Mode;

    /// <summary>With bonuses when the game was won.</summary>
    public int Score;
    public int Time;
    public int Moves;
    public GameEndType GameEndType;
}

public sealed class GamesPerformancesList
{
    public List<GamePerformance> savedGamePerformance = [];
}

public sealed class SavedPlayerStatistics
{
    public List<GameStatisticsAfter1_0_9> _gamesStatistics = [];
    public Achievements _achivements = new();
}
