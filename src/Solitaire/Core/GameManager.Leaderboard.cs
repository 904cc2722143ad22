/*
 * Shows the leaderboard of a daily challenge and fills it when the answer arrives.
 * DisplayLeaderboard opens the screen with local data and then sends the request.
 * LeaderboardHighscoresReady takes the answer and either hands the boards to the screen or goes on
 * to LeaderboardRequestFromServerFailed. The answer to a won game takes another path: it is read
 * into a message and given to the data of that win, not to the leaderboard.
 */
namespace Calyra.Solitaire;

// What players see of each other's results.
public sealed partial class GameManager
{
    /// <summary>Of the game whose results are on the screen.</summary>
    public void DisplayLeaderboardForCurrentlyEndedGame(HighScoreType startingCategory)
    {
        // A game that belongs to no daily challenge opens nothing. CurrentGameData must be set.
        if (DailyChallengeManager.GetDailyChallengeDataForGame(CurrentGameData!) is { } challenge) DisplayLeaderboard(startingCategory, challenge);
    }

    public void DisplayLeaderboard(HighScoreType startingCategory, DailyChallengeData challenge)
    {
        // Null stands for no server from here on: it gives the screen an empty list instead of
        // null and skips the request.
        var server = ServerCommunication.HasServer ? Singletons.Instance.ServerCommunication : null;
        Ui.DisplayLeaderboard(new LeaderboardUiData
        {
            PlayerName = GameManagerData.PlayerName,
            DailyChallengeData = challenge,
            DailyChallengeSolvedStats = DailyChallengeManager.GetSolvedChallengeStats(challenge.SolitaireType, challenge.ChallengeDate, challenge.ChallengeId),
            Category = startingCategory,
            // Nobody else plays where there is no server.
            AllHighscores = server is null ? [] : null,
        });
        // Sent after the screen was opened, so that the answer finds it there.
        server?.GetHighscoreFromServer(challenge);
    }

    public void LeaderboardHighscoresReady(bool serverReturnedThatAppUpgradeRequired, string highscores)
    {
        // The upgrade flag outranks the text, which isn't looked at then. Otherwise the separator
        // decides: a text without it is logged and shown as a general error.
        if (serverReturnedThatAppUpgradeRequired) LeaderboardRequestFromServerFailed(LeaderboardFailureReason.APP_UPGRADE_NEEDED);
        else if (highscores.Contains(Constants.WEB_STRING_ELEMENT_GROUPS_SEPERATOR)) Ui.DisplayLeaderboard(highscores.Split(Constants.WEB_STRING_ELEMENT_GROUPS_SEPERATOR));
        else
        {
            CalyraCommon.LogError(ErrorSource.GET_LEADERBOARD_FROM_SERVER, "The answer holds no boards");
            LeaderboardRequestFromServerFailed(LeaderboardFailureReason.GENERAL_ERROR);
        }
    }

    public void LeaderboardRequestFromServerFailed(LeaderboardFailureReason reason) => Ui.DisplayLeaderboardLoadFailed(reason);

    /// <summary>The server's answer to the result of a won game, which may be long over.</summary>
    public void NotifyPlayerAboutDailyChallengeHighscores(EndGameUiData win, DailyChallengeData challenge,
        bool wasServerRequestSuccessful, bool serverReturnedThatAppUpgradeRequired, string? answerStringFromServer) =>
        win.GotLeaderboardResponse(EndGameManager.ReadLeaderboardAnswer(wasServerRequestSuccessful, serverReturnedThatAppUpgradeRequired, answerStringFromServer,
            win.SolitaireType, DailyChallengeManager.MapEndGameDailyChallengeMessageType(win.SolitaireType, challenge.ChallengeDate)));
}
