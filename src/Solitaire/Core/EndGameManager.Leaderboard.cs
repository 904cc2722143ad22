/*
 * Turns the server's reply to a daily result into one notification. Failures are sorted out first,
 * then the places are read, and only a place above 0 counts as an entry in the player's
 * statistics.
 */
namespace Calyra.Solitaire;

public sealed partial class EndGameManager
{
    /// <summary>The server's answer to a result: the places reached on the three boards, 0 for none.</summary>
    public static EndGameNotificationData ReadLeaderboardAnswer(bool wasServerRequestSuccessful, bool isAppUpgradeRequired,
        string? answer, SolitaireType solitaireType, EndGameDailyChallengeMessageType message)
    {
        if (isAppUpgradeRequired) return Notice(EndGameNotificationType.APP_UPGRADE_REQUIRE);
        if (!wasServerRequestSuccessful || answer is null) return Notice(EndGameNotificationType.LOADING_LEADERBOARD_NO_INTERNET);

        var places = answer.Split(Constants.WEB_STRING_ELEMENTS_SEPERATOR);
        var boards = Enum.GetValues<HighScoreType>();
        // One whole number for each board is required, which also keeps int.Parse below from
        // throwing.
        if (places.Length != boards.Length || !places.All(place => int.TryParse(place, out _)))
            return Notice(EndGameNotificationType.LOADING_LEADERBOARD_FAILED);

        // Places belong to boards by position, in the numeric order of HighScoreType: "0~12~3"
        // gives place 12 on the second board and 3 on the third. Renumbering that enum would mix
        // up the boards.
        var entries = boards.Zip(places, (board, place) => (Board: board, Place: int.Parse(place))).Where(entry => entry.Place > 0)
            .Select(entry => (entry.Board, entry.Place, Singletons.Instance.UIManager.Localization.LeaderboardEntry(entry.Board, entry.Place))).ToList();
        if (entries.Count == 0) return Notice(EndGameNotificationType.DAILY_CHALLENGE_SOLVED);
        Singletons.Instance.StatisticsManager.PlayerEnteredDailyChallengeLeaderboard(solitaireType);
        return new EndGameNotificationData(EndGameNotificationType.LEADERBOARD_ENTRY, message, entries);

        EndGameNotificationData Notice(EndGameNotificationType type) => new(type, message, []);
    }
}
