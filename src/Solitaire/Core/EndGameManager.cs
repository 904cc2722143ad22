using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// What happens at the end of every game, won or not, with or without a screen. <see cref="StartEndGameSequence"/> names
/// the steps in their order; the steps of the modes are in EndGameManager.Modes.cs.
/// </summary>
public sealed partial class EndGameManager
{
    // Its results may have to wait for the player's name.
    private EndGameUiData? latestWin;

    public EndGameManager() => Singletons.Instance.EndGameManager = this;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static PellixManager Pellix => Singletons.Instance.PellixManager;
    private static StatisticsManager Statistics => Singletons.Instance.StatisticsManager;
    private static IUiManager Ui => Singletons.Instance.UIManager;

    /// <summary>Call it once a game. The next game is the one that ends this one, if any.</summary>
    public void StartEndGameSequence(bool isWon, GameStartupData endedGameData, GameStartupData? nextGameData)
    {
        ReportEnd(isWon, endedGameData);
        StopWhatRuns(isWon);

        // The disk gets the whole end of a game in one piece, whoever saves in between: the player may leave at any moment.
        var asksForName = false;
        World.Current.Store.WriteTogether(() =>
        {
            // Counted games don't come back.
            Singletons.Instance.SaveLoadManager.DeleteAutoSavedGameData();
            if (isWon) asksForName = RecordWinOfInstall(endedGameData);
            var result = RecordStatistics(isWon, endedGameData, nextGameData);
            if (isWon) RecordWinInModes(latestWin = DescribeWin(endedGameData, result), endedGameData, result);
            else RecordLossInModes(endedGameData, nextGameData);

            // Last, because everybody above counts in it.
            GameManager.SaveGameManagerAndSnapshotData(writeToDisk: false);
        });

        if (isWon) ReportWin();
        else if (nextGameData is null) ShowLossInMode(endedGameData);

        // Whoever is asked for a name sees the results afterwards.
        if (isWon && !(asksForName && Ui.OpenWindow(WindowType.CHANGE_PLAYER_NAME_AFTER_END_GAME))) ShowWin();
    }

    /// <summary>What needs the player's name, such as the leaderboard, also belongs here: it may just have been chosen.</summary>
    public void ShowWin()
    {
        Ui.DisplayEndGame(latestWin!);
        SubmitToLeaderboard();
    }

    public static void StopWhatRuns(bool isWon)
    {
        if (!isWon) Singletons.Instance.Game!.GameLost();
        Singletons.Instance.Timer.StopTimer();
        Singletons.Instance.GameHelper.GameEnded();
        if (Singletons.Instance.SolverManager is { IsSolverWindowOpen: true } solver)
            solver.CloseAndStopSolver(isWon ? SolverWindowCloseReason.END_GAME_WIN : SolverWindowCloseReason.END_GAME_LOSE);
    }

    /// <returns>True when the player is to be asked for a name, which is decided before the win counts.</returns>
    private static bool RecordWinOfInstall(GameStartupData won)
    {
        var asksForName = GameManager.SuggestToChangePlayerName(
            Statistics.CalculateTotalScoreAndBonuses(Singletons.Instance.Game!.InGameStats, won.SolitaireType).TotalScore, won);
        if (GameManager.IsFirstGameSinceInstall) Statistics.SkipEasyGames(GameManager.AppParams.DefaultGame);
        if (won.PlayMode == PlayMode.NUMBERED) GameManager.GameManagerData.NumberedGameIdWon();
        GameManager.GameManagerData.NumberOfTotalWinsFromInstall++;
        Pellix.IncrementDailyWins();
        return asksForName;
    }

    private static EndGameStatsData RecordStatistics(bool isWon, GameStartupData ended, GameStartupData? next)
    {
        if (ended.PlayMode == PlayMode.DAILY_CHALLENGE && ended.DailyChallengeDate != CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow))
            Statistics.RecordDailyChallengeFromPreviousDay(ended.SolitaireType);
        if (ended.PlayMode == PlayMode.ZIVODAZ_URA) Statistics.RecordFirstZivodazUraLevel(ended.SolitaireType, ended.ZivodazUraLevelId);
        return Statistics.RecordEndGameStatistics(ended, next, Singletons.Instance.Game!.InGameStats, isWon,
                wasSolverUsed: Singletons.Instance.SolverManager is { UsedSolverInCurrentGame: true })
            ?? new EndGameStatsData();
    }

    private static EndGameUiData DescribeWin(GameStartupData won, EndGameStatsData result)
    {
        var game = Singletons.Instance.Game!.InGameStats;
        var texts = Ui.Localization;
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
}
