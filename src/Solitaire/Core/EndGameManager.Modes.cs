namespace Calyra.Solitaire;

// All that a mode has to do with the end of a game. Each has
// - a line in RecordWinInModes or RecordLossInModes: counts, saves (the disk gets it with the rest), says what there is to see;
// - a field for that in EndGameUiData;
// - what the player sees of it, an EndGameModeArea, named in that class, or a picture of its own in DisplayWinInMode;
// - its way on in ContinueInMode, unless that is just a new game.
public sealed partial class EndGameManager
{
    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;

    private void RecordWinInModes(EndGameUiData win, GameStartupData won, EndGameStatsData result)
    {
        if (won.PlayMode == PlayMode.ZIVODAZ_URA) RecordZivodazUra(win, won);
        win.KivStoriesEndGameUiData = GameManager.KivStoriesManager.GameWon();
        win.LevelsEndGameUiData = GameManager.ThemesRewardsManager.GameWon();
        if (won.PlayMode == PlayMode.JOURNEY) win.JourneysEndGameUiData = Journeys.JourneyLevelWon(won);
        if (won.PlayMode == PlayMode.DAILY_CHALLENGE) RecordDailyChallenge(win, won, result);
    }

    private static void RecordLossInModes(GameStartupData lost, GameStartupData? next)
    {
        if (lost.PlayMode == PlayMode.JOURNEY) Journeys.JourneyLevelLost(lost, next is { PlayMode: not PlayMode.JOURNEY });
    }

    /// <summary>Only when no next game begins: it would close every window at once.</summary>
    private static void ShowLossInMode(GameStartupData lost)
    {
        if (lost.PlayMode == PlayMode.JOURNEY) Journeys.DisplayJourneyLevelLost(lost);
    }

    /// <summary>For modes that show something else than the results when the cards have left.</summary>
    /// <returns>False when the results are to be seen.</returns>
    public static bool DisplayWinInMode(EndGameUiData win)
    {
        if (win.JourneysEndGameUiData is not { } level) return false;
        Journeys.DisplayJourneyLevelWon(GameManager.CurrentGameData!, level);
        return true;
    }

    /// <summary>Where the player goes after the results of a game of a mode.</summary>
    /// <returns>False when that is a new game of the same type.</returns>
    public static bool ContinueInMode(GameStartupData ended) => ended.PlayMode switch
    {
        PlayMode.NUMBERED => Ui.OpenWindow(WindowType.NUMBERED_GAME_FROM_END_GAME),
        PlayMode.DAILY_CHALLENGE => ContinueDailyChallenges(ended),
        PlayMode.ZIVODAZ_URA => ContinueZivodazUra(ended),
        _ => false,
    };
}
