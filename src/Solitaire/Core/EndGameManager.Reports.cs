namespace Calyra.Solitaire;

// What others hear about the end of a game.
public sealed partial class EndGameManager
{
    private static PellixManager? Pellix => Singletons.Instance.PellixManager;

    /// <summary>Before the statistics take the game over.</summary>
    private static void ReportEnd(bool isWon, GameStartupData ended)
    {
        Pellix?.IncrementDailyPlayTime();
        (GameManager.LatestEndedGameType, GameManager.LatestEndedGamePlayMode) = (ended.SolitaireType, ended.PlayMode);
        var game = Singletons.Instance.Game!.InGameStats;
        Singletons.Instance.AnalyticsManager?.SendGameEndedEvent(ended.SolitaireType, ended.PlayMode, isWon, ChallengeOf(ended), ended.SeedNumber,
            game.Timer, game.Hints, game.Undos);
    }

    // Counted from 1; 0 where there is none.
    public static int ChallengeOf(GameStartupData ended) => 1 + ended.PlayMode switch
    {
        PlayMode.DAILY_CHALLENGE => ended.DailyChallengeSequenceId,
        PlayMode.JOURNEY => ended.JourneyId,
        PlayMode.ZIVODAZ_URA => ended.ZivodazUraLevelId,
        _ => -1,
    };

    /// <summary>After everybody has counted the win.</summary>
    private static void ReportWin()
    {
        Singletons.Instance.TargetManager?.GameWon();
        var (goal, isForAll) = GameManager.GameManagerData.NumberOfTotalWinsFromInstall switch
        {
            1 => (Constants.FIRST_WIN_EVENT_NAME, true),
            2 => (Constants.SECOND_WIN_EVENT_NAME, false),
            5 => (Constants.WON_FIVE_GAMES_EVENT_NAME, true),
            _ => (null, false),
        };
        if (goal is not null) Singletons.Instance.TargetEventsSender?.QueueEvent(goal, true, isForAll, isForAll);
    }
}
