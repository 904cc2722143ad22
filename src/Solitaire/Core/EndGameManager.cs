using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>What happens at the end of every game, won or not.</summary>
public sealed class EndGameManager
{
    public EndGameManager() => Singletons.Instance.EndGameManager = this;

    /// <summary>The last won game, from its end on.</summary>
    public EndGameUiData? LatestWin { get; private set; }

    private static GameManager GameManager => Singletons.Instance.GameManager;

    /// <summary>
    /// Call it once a game. Everything that lasts is on its way to the disk when it returns; what there is to see comes later.
    /// </summary>
    public void StartEndGameSequence(bool isWon, GameStartupData endedGameData, GameStartupData? nextGameData)
    {
        var game = Singletons.Instance.Game!;
        if (!isWon) game.GameLost();
        Singletons.Instance.Timer.StopTimer();
        Singletons.Instance.GameHelper.GameEnded();
        if (Singletons.Instance.SolverManager is { IsSolverWindowOpen: true } solver)
            solver.CloseAndStopSolver(isWon ? SolverWindowCloseReason.END_GAME_WIN : SolverWindowCloseReason.END_GAME_LOSE);

        // A game that has been counted must not come back.
        Singletons.Instance.SaveLoadManager.DeleteAutoSavedGameData();
        var statistics = Singletons.Instance.StatisticsManager;
        if (endedGameData.PlayMode == PlayMode.DAILY_CHALLENGE && endedGameData.DailyChallengeDate != CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow))
            statistics.RecordDailyChallengeFromPreviousDay(endedGameData.SolitaireType);
        if (endedGameData.PlayMode == PlayMode.ZIVODAZ_URA)
            statistics.RecordFirstZivodazUraLevel(endedGameData.SolitaireType, endedGameData.ZivodazUraLevelId);
        var result = statistics.RecordEndGameStatistics(endedGameData, nextGameData, game.InGameStats, isWon, wasSolverUsed: false);
        if (isWon) LatestWin = Describe(endedGameData, game.InGameStats, result ?? new EndGameStatsData());
    }

    private static EndGameUiData Describe(GameStartupData won, InGameStatistics game, EndGameStatsData result)
    {
        var texts = Singletons.Instance.UIManager.Localization;
        var (header, value) = won.SolitaireType switch
        {
            SolitaireType.VEGAS_1_CARD or SolitaireType.VEGAS_3_CARDS => (texts.VegasHeaderForEndGame(), result.TotalScore),
            SolitaireType.MEMORY or SolitaireType.EASY_MEMORY => (texts.MovesHeaderForEndGame(), game.Moves),
            _ => (texts.ScoreHeaderForEndGame(), result.TotalScore),
        };
        return new EndGameUiData
        {
            SolitaireType = won.SolitaireType,
            PlayMode = won.PlayMode,
            Time = game.Timer,
            TimeBonus = result.TimeBonus,
            Moves = game.Moves,
            MovesBonus = result.MovesBonus,
            Score = game.Score,
            TotalScore = result.TotalScore,
            Streak = result.Streak,
            ScoreOrMovesSlotHeader = header,
            ScoreOrMovesSlotValue = value,
            Notifications = [.. result.Achievements, .. result.HighestScoreMovesAndTimeNotifications],
            FocusOnStatisticsTab = result.FocusOnStatisticsTab,
            DisplayRateUsWindow = GameManager.ShouldShowRateUsSuggestion(),
            StatusForEnteringLeaderboardRequest = GameManager.IsPerformanceHasChanceEnteringLeaderboard(result.TotalScore, won.SolitaireType)
                ? StatusForEnteringLeaderboardRequest.WAITING_FOR_REPLY
                : StatusForEnteringLeaderboardRequest.WASNT_SENT_TO_SERVER,
        };
    }

    /// <summary>The server's answer to a result: the places reached on the three boards, 0 for none.</summary>
    public static EndGameNotificationData ReadLeaderboardAnswer(bool wasServerRequestSuccessful, bool isAppUpgradeRequired,
        string? answer, SolitaireType solitaireType, EndGameDailyChallengeMessageType message)
    {
        if (isAppUpgradeRequired) return Notice(EndGameNotificationType.APP_UPGRADE_REQUIRE);
        if (!wasServerRequestSuccessful || string.IsNullOrEmpty(answer)) return Notice(EndGameNotificationType.LOADING_LEADERBOARD_NO_INTERNET);

        var places = answer.Split(Constants.WEB_STRING_ELEMENTS_SEPERATOR);
        var boards = Enum.GetValues<HighScoreType>();
        if (places.Length != boards.Length || !places.All(place => int.TryParse(place, out _)))
            return Notice(EndGameNotificationType.LOADING_LEADERBOARD_FAILED);

        var entries = boards.Zip(places, (board, place) => (Board: board, Place: int.Parse(place))).Where(entry => entry.Place > 0)
            .Select(entry => (entry.Board, Singletons.Instance.UIManager.Localization.LeaderboardEntry(entry.Board, entry.Place))).ToList();
        if (entries.Count == 0) return Notice(EndGameNotificationType.DAILY_CHALLENGE_SOLVED);
        Singletons.Instance.StatisticsManager.PlayerEnteredDailyChallengeLeaderboard(solitaireType);
        return new EndGameNotificationData(EndGameNotificationType.LEADERBOARD_ENTRY, message, entries);

        EndGameNotificationData Notice(EndGameNotificationType type) => new(type, message, []);
    }
}
