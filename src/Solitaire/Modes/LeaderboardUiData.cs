namespace Calyra.Solitaire;

public enum LeaderboardFailureReason { GENERAL_ERROR = 0, NO_INTERNET = 1, APP_UPGRADE_NEEDED = 2 }

/// <summary>The boards of a daily challenge as the player sees them.</summary>
public sealed class LeaderboardUiData
{
    /// <summary>As the boards know it.</summary>
    public required string PlayerName { get; init; }
    public required DailyChallengeData DailyChallengeData { get; init; }

    /// <summary>The player's own best results; null before the first win.</summary>
    public SolvedDailyChallenge? DailyChallengeSolvedStats { get; init; }

    /// <summary>Follows the player from board to board.</summary>
    public required HighScoreType Category { get; set; }

    /// <summary>The lines of each board, by <see cref="HighScoreType"/>; null until the server has answered.</summary>
    public IReadOnlyList<string>? AllHighscores { get; set; }
    public LeaderboardFailureReason? FailureReason { get; set; }
}
