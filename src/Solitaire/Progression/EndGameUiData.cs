namespace Calyra.Solitaire;

public enum StatusForEnteringLeaderboardRequest { WAITING_FOR_REPLY = 0, WASNT_SENT_TO_SERVER = 1, REPLY_RECEIVED = 2 }

/// <summary>What the win screen shows of a game. Never stored.</summary>
public sealed partial class EndGameUiData
{
    public required SolitaireType SolitaireType { get; init; }
    public required PlayMode PlayMode { get; init; }

    /// <summary>Seconds.</summary>
    public required int Time { get; init; }
    public int TimeBonus { get; init; }
    public required int Moves { get; init; }
    public int MovesBonus { get; init; }

    /// <summary>Without bonuses.</summary>
    public int Score { get; init; }
    public required int TotalScore { get; init; }

    /// <summary>What the statistics keep of it. In Vegas the total has the earlier games in it.</summary>
    public int OwnScore => SolitaireType.IsVegas() ? Score : TotalScore;

    /// <summary>Games of this type won in a row, this one included.</summary>
    public int Streak { get; init; }

    // The figure beside time and streak, which not every type calls a score.
    public required string ScoreOrMovesSlotHeader { get; init; }
    public required int ScoreOrMovesSlotValue { get; init; }

    public List<EndGameNotificationData> Notifications { get; init; } = [];
    public PlayerPerformanceType FocusOnStatisticsTab { get; init; }
    public StatusForEnteringLeaderboardRequest StatusForEnteringLeaderboardRequest { get; set; } =
        StatusForEnteringLeaderboardRequest.WASNT_SENT_TO_SERVER;

    // What the modes have to say of the win.
    public ThemesRewardsEndGameUiData LevelsEndGameUiData { get; set; } = new();
    public JourneysEndGameUiData? JourneysEndGameUiData { get; set; }
    public DailyChallengesEndGameUiData? DailyChallengesEndGameUiData { get; set; }
    public ZivodazUraEndGameUiData? ZivodazUraEndGameUiData { get; set; }
    public KivStoriesEndGameUiData? KivStoriesEndGameUiData { get; set; }

    /// <summary>The last game of a day or of a level, which is worth confetti.</summary>
    public bool IsRoundComplete { get; set; }

    /// <summary>Until the player answers it.</summary>
    public bool DisplayRateUsWindow { get; set; }

    /// <summary>The results may be on the screen already, or gone: their strip tells of it at its next turn.</summary>
    public void GotLeaderboardResponse(EndGameNotificationData leaderboardNotification)
    {
        StatusForEnteringLeaderboardRequest = StatusForEnteringLeaderboardRequest.REPLY_RECEIVED;
        Notifications.Insert(0, leaderboardNotification);
    }
}
