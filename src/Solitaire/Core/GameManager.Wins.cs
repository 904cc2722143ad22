namespace Calyra.Solitaire;

// From the last card to the next game.
public sealed partial class GameManager
{
    private const int LastOnboardingChapter = 4;

    /// <summary>The running game is won. A chapter of the guided first game doesn't count.</summary>
    public void GameWon()
    {
        // No win is lost here: only a bare table, on which tests and tools play, has nobody who counts.
        if (EndGameManager is null) return;
        if (!OnboardingActive)
        {
            EndGameManager.StartEndGameSequence(true, CurrentGameData!, null);
            return;
        }
        Ui.OnboardingChapterWon();
        if (GameManagerSnapshotData.OnboardingChapterFinished == LastOnboardingChapter)
        {
            Pellix.IncrementDailyWins();
            GameManagerSnapshotData.OnboardingWon = true;
        }
    }

    /// <summary>The window that asks for a name calls it when it closes.</summary>
    public void StartGameWonSequence() => EndGameManager!.ShowWin();

    public void JourneyGameLost() => EndGameManager?.StartEndGameSequence(false, CurrentGameData!, null);

    // Whoever is about to enter the leaderboard may want a name there.
    public bool SuggestToChangePlayerName(int totalScore, GameStartupData won)
    {
        if (won.PlayMode != PlayMode.DAILY_CHALLENGE || !IsPerformanceHasChanceEnteringLeaderboard(totalScore, won.SolitaireType)) return false;
        if (GameManagerData.WasChangeNameSuggested
            && (GameManagerData.PlayerName != Ui.Localization.DefaultPlayerNameInCurrentLanguage()
                || !Constants.NUMBER_OF_CHALLENGE_WINS_FOR_CHANGE_NAME_SUGGESTION.Contains(Statistics.TotalDailyChallengeWins + 1)))
            return false;
        return GameManagerData.WasChangeNameSuggested = true;
    }

    /// <summary>Without a server there are no boards to enter.</summary>
    public bool IsPerformanceHasChanceEnteringLeaderboard(int totalScore, SolitaireType solitaireType)
    {
        if (!ServerCommunication.HasServer) return false;
        var limits = Dictionaries.GamesDictionary[solitaireType];
        return totalScore > limits.MinScoreForLeaderboard
            || Game!.InGameStats.Moves < limits.MaxMovesForLeaderboard
            || Game.InGameStats.Timer < limits.MaxTimeForLeaderboard;
    }

    /// <summary>The results' way on to the next game.</summary>
    public void StartNextGameFromEndGameContinueClicked(bool isFromAlbum)
    {
        var ended = CurrentGameData!;
        if (EndGameManager.ContinueInMode(ended)) return;
        if (isFromAlbum) GameManagerSnapshotData.TimesGameStartedFromEndGameStories++;
        else GameManagerSnapshotData.TimesGameStartedFromContinue++;
        StartGameRequested(GameStartupData.SetNewGame(ended.SolitaireType));
    }
}
