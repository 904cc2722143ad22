/*
 * Handles the end of games in the two challenge modes. While a win is recorded, the mode's manager
 * counts it and its answer fills the EndGameUiData. A daily win that may enter the leaderboard is
 * also kept in resultForLeaderboard until ShowWin calls SubmitToLeaderboard, after any question
 * for a name. Later ContinueInMode uses the two continue methods to choose the next screen.
 */
namespace Calyra.Solitaire;

// Daily challenges and Zivodaz Ura.
public sealed partial class EndGameManager
{
    // Waits for the name under which it is to be known.
    private (EndGameUiData Win, LeaderboardResult Result)? resultForLeaderboard;

    private static void RecordZivodazUra(EndGameUiData win, GameStartupData won)
    {
        win.ZivodazUraEndGameUiData = GameManager.ZivodazUraManager.GameWon(won);
        win.IsRoundComplete = win.ZivodazUraEndGameUiData.NumberOfChallengesLeftToUnlockLevel == 0;
    }

    /// <summary>
    /// DescribeWin must have set the request status already. While a reply is awaited, no solved
    /// notification is added here; otherwise it is added at once.
    /// </summary>
    private void RecordDailyChallenge(EndGameUiData win, GameStartupData won, EndGameStatsData result)
    {
        var challenges = GameManager.DailyChallengeManager;
        win.DailyChallengesEndGameUiData = challenges.GameWon(won, result, Singletons.Instance.Game!.InGameStats);
        win.IsRoundComplete = win.DailyChallengesEndGameUiData.AllThreeChallengesSolved;
        if (win.StatusForEnteringLeaderboardRequest == StatusForEnteringLeaderboardRequest.WAITING_FOR_REPLY)
            resultForLeaderboard = (win, new LeaderboardResult(challenges.GetDailyChallengeDataForGame(won)!, win.TotalScore, win.Moves, win.Time));
        else
            win.Notifications.Add(new EndGameNotificationData(EndGameNotificationType.DAILY_CHALLENGE_SOLVED,
                challenges.MapEndGameDailyChallengeMessageType(won.SolitaireType, won.DailyChallengeDate), null));
    }

    private void SubmitToLeaderboard()
    {
        // Null fails this pattern, so wins without a waiting result end here.
        if (resultForLeaderboard is not var (win, result)) return;
        // Cleared before sending, so showing the same win again doesn't submit it twice; the
        // callback works with the local copies.
        resultForLeaderboard = null;
        Singletons.Instance.ServerCommunication.CheckIfHighscore(result, (wasSuccessful, isUpgradeRequired, answer) =>
            GameManager.NotifyPlayerAboutDailyChallengeHighscores(win, result.Challenge, wasSuccessful, isUpgradeRequired, answer));
    }

    /// <summary>From the last challenge of a day back to the calendar, else on to the next one.</summary>
    private static bool ContinueDailyChallenges(GameStartupData ended)
    {
        var challenges = GameManager.DailyChallengeManager;
        // Sequence ids start at 0: with 3 challenges, id 2 is the last, while 0 and 1 lead on.
        if (ended.DailyChallengeSequenceId == Constants.NUMBER_OF_DAILY_CHALLENGES_PER_DAY - 1) challenges.DisplayDailyChallenges(null, ended.SolitaireType);
        else challenges.StartNextDailyChallengeFromEndGame();
        return true;
    }

    private static bool ContinueZivodazUra(GameStartupData ended)
    {
        GameManager.ZivodazUraManager.DisplayZivodazUraScreen(ended.SolitaireType);
        // True tells the caller of ContinueInMode not to begin a new game.
        return true;
    }
}
