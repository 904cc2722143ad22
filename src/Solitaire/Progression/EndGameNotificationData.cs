/*
 * Describes one notification after a game: a type, plus details that go with some types. Both
 * longer constructors pass through the primary one, which sets the type, and then add their
 * details. Nothing checks that type and details match, so callers must pair them.
 */
namespace Calyra.Solitaire;

public enum EndGameNotificationType
{
    ACHIEVEMENT = 0,
    NEW_RANK = 1,
    LEADERBOARD_ENTRY = 2,
    LOADING_LEADERBOARD_FAILED = 3,
    APP_UPGRADE_REQUIRE = 4,
    ZIVODAZ_URA_GAME_SOLVED = 5,
    ZIVODAZ_URA_LEVEL_COMPLETED = 6,
    ZIVODAZ_URA_FIRST_BONUS_LEVEL_UNLOCKED = 7,
    ZIVODAZ_URA_ALL_LEVELS_COMPLETED = 8,
    DAILY_CHALLENGE_SOLVED = 9,
    TRY_DAILY_CHALLENGE_MODE = 10,
    LOADING_LEADERBOARD_NO_INTERNET = 11,
    /// <summary>
    /// From here the types run in threes as score, time, moves, while HighScoreType has moves
    /// before time. Adding a board's number to 12 would turn MOVES (1) into 13, the fastest time.
    /// </summary>
    ALLTIME_HIGHEST_SCORE = 12,
    ALLTIME_FASTEST_TIME = 13,
    ALLTIME_FEWEST_MOVES = 14,
    WEEKLY_HIGHEST_SCORE = 15,
    WEEKLY_FASTEST_TIME = 16,
    WEEKLY_FEWEST_MOVES = 17,
    DAILY_HIGHEST_SCORE = 18,
    DAILY_FASTEST_TIME = 19,
    DAILY_FEWEST_MOVES = 20,
}

public enum EndGameDailyChallengeMessageType
{
    TRY_NEW_CHALLENGE = 0,
    ONE_MORE_CHALLENGE_FOR_TODAY = 1,
    TWO_MORE_CHALLENGES_FOR_TODAY = 2,
}

/// <summary>The boards of the leaderboard.</summary>
public enum HighScoreType { SCORE = 0, MOVES = 1, TIME = 2 }

/// <summary>One line of the win screen's notification strip.</summary>
public sealed class EndGameNotificationData(EndGameNotificationType notificationType)
{
    public EndGameNotificationData(EndGameNotificationType notificationType,
        EndGameDailyChallengeMessageType endGameDailyChallengeMessageType,
        List<(HighScoreType Board, int Place, string Text)>? leaderboardEntriesData) : this(notificationType)
    {
        EndGameDailyChallengeMessageType = endGameDailyChallengeMessageType;
        LeaderboardEntriesData = leaderboardEntriesData;
    }

    public EndGameNotificationData(AchievementType achievementType, EndGameNotificationType notificationType)
        : this(notificationType) => AchievementType = achievementType;

    public EndGameNotificationType NotificationType { get; set; } = notificationType;
    /// <summary>
    /// Null unless the achievement constructor or a later assignment sets it.
    /// </summary>
    public AchievementType? AchievementType { get; set; }
    public List<(HighScoreType Board, int Place, string Text)>? LeaderboardEntriesData { get; set; }
    /// <summary>
    /// Not nullable: left unset it reads as TRY_NEW_CHALLENGE (0), so look at NotificationType
    /// before using it.
    /// </summary>
    public EndGameDailyChallengeMessageType EndGameDailyChallengeMessageType { get; set; }
}
