namespace Calyra.Solitaire;

// What others hear about the end of a game.
public sealed partial class EndGameManager
{
    /// <summary>Before the statistics take the game over.</summary>
    private static void ReportEnd(bool isWon, GameStartupData ended)
    {
        Pellix.IncrementDailyPlayTime();
        (GameManager.LatestEndedGameType, GameManager.LatestEndedGamePlayMode) = (ended.SolitaireType, ended.PlayMode);
        Singletons.Instance.AnalyticsManager.SendGameEndedEvent(ended, Singletons.Instance.Game!.InGameStats, isWon);
    }

    /// <summary>After everybody has counted the win.</summary>
    private static void ReportWin()
    {
        Singletons.Instance.TargetManager.GameWon();
        var (goal, isForAll) = GameManager.GameManagerData.NumberOfTotalWinsFromInstall switch
        {
            1 => (Constants.FIRST_WIN_EVENT_NAME, true),
            2 => (Constants.SECOND_WIN_EVENT_NAME, false),
            5 => (Constants.WON_FIVE_GAMES_EVENT_NAME, true),
            _ => (null, false),
        };
        if (goal is not null) Singletons.Instance.TargetEventsSender.QueueEvent(goal, true, isForAll, isForAll);
    }
}
