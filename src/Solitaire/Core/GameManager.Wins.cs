namespace Calyra.Solitaire;

// From the last card to the next game.
public sealed partial class GameManager
{
    private const int LastOnboardingChapter = 4;

    /// <summary>
    /// The running game is won. It counts at once: the player may close the program while the results, or the question for
    /// a name, still show.
    /// </summary>
    public void GameWon()
    {
        if (endGameManager is null) return;
        var (game, won) = (Game!, CurrentGameData!);
        if (won.PlayMode == PlayMode.ONBOARDING)
        {
            if (GameManagerSnapshotData.OnboardingChapterFinished == LastOnboardingChapter) GameManagerSnapshotData.OnboardingWon = true;
            return;
        }
        if (IsFirstGameSinceInstall) Statistics.SkipEasyGames(AppParams.DefaultGame);
        if (won.PlayMode == PlayMode.NUMBERED) GameManagerData.NumberedGameIdWon();
        GameManagerData.NumberOfTotalWinsFromInstall++;
        var offersName = SuggestToChangePlayerName(Statistics.CalculateTotalScoreAndBonuses(game.InGameStats, won.SolitaireType).TotalScore, won);
        SaveGameManagerAndSnapshotData(false);
        endGameManager.StartEndGameSequence(true, won, null);
        if (!offersName || !Ui.OpenWindow(WindowType.CHANGE_PLAYER_NAME_AFTER_END_GAME)) StartGameWonSequence();
    }

    /// <summary>Shows the results; the window that asks for a name calls it when it closes.</summary>
    public void StartGameWonSequence() => Ui.DisplayEndGame(endGameManager!.LatestWin!);

    public void JourneyGameLost() => endGameManager?.StartEndGameSequence(false, CurrentGameData!, null);

    // Whoever is about to enter the leaderboard may want a name there.
    private bool SuggestToChangePlayerName(int totalScore, GameStartupData won)
    {
        if (won.PlayMode != PlayMode.DAILY_CHALLENGE || !IsPerformanceHasChanceEnteringLeaderboard(totalScore, won.SolitaireType)) return false;
        if (GameManagerData.WasChangeNameSuggested
            && (GameManagerData.PlayerName != Ui.Localization.DefaultPlayerNameInCurrentLanguage()
                || !Constants.NUMBER_OF_CHALLENGE_WINS_FOR_CHANGE_NAME_SUGGESTION.Contains(Statistics.TotalDailyChallengeWins + 1)))
            return false;
        return GameManagerData.WasChangeNameSuggested = true;
    }

    public void PlayerNameChangedFromEndGameSuggestion(string playerName)
    {
        GameManagerData.WasChangeNameSuggested = true;
        GameManagerData.PlayerName = playerName;
        SaveGameManagerAndSnapshotData(true);
    }

    public bool IsPerformanceHasChanceEnteringLeaderboard(int totalScore, SolitaireType solitaireType)
    {
        var limits = Dictionaries.GamesDictionary[solitaireType];
        return totalScore > limits.MinScoreForLeaderboard
            || Game!.InGameStats.Moves < limits.MaxMovesForLeaderboard
            || Game.InGameStats.Timer < limits.MaxTimeForLeaderboard;
    }

    public bool ShouldShowRateUsSuggestion() =>
        !GameManagerData.WasApplicationRated
        && Engine.World.Current.Device.IsNetworkReachable
        && Statistics.TotalWins >= Constants.MINIMUM_WINS_BEFORE_RATE_US
        && CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow) >= GameManagerData.JulianDateToSuggestToRateTheApp;

    public void NotifyPlayerAboutDailyChallengeHighscores(bool wasServerRequestSuccessful, bool serverReturnedThatAppUpgradeRequired,
        string? answerStringFromServer, EndGameDailyChallengeMessageType message)
    {
        if (endGameManager?.LatestWin is not { } win) return;
        win.StatusForEnteringLeaderboardRequest = StatusForEnteringLeaderboardRequest.REPLY_RECEIVED;
        win.Notifications.Insert(0, EndGameManager.ReadLeaderboardAnswer(
            wasServerRequestSuccessful, serverReturnedThatAppUpgradeRequired, answerStringFromServer, win.SolitaireType, message));
    }

    /// <summary>The results' way on to the next game.</summary>
    public void StartNextGameFromEndGameContinueClicked(bool isFromAlbum)
    {
        var ended = CurrentGameData!;
        if (ended.PlayMode == PlayMode.NUMBERED && Ui.OpenWindow(WindowType.NUMBERED_GAME_FROM_END_GAME)) return;
        if (isFromAlbum) GameManagerSnapshotData.TimesGameStartedFromEndGameStories++;
        else GameManagerSnapshotData.TimesGameStartedFromContinue++;
        StartGameRequested(GameStartupData.SetNewGame(ended.SolitaireType));
    }
}
