namespace Calyra.Solitaire;

// The screens of daily challenges and Zivodaz Ura. What they show is kept here: a window that is made anew goes on with it.
public sealed partial class UiManager
{
    public DailyChallengesUiData? DailyChallengesUiData { get; set; }
    public ZivodazUraUiData? ZivodazUraUiData { get; set; }
    public LeaderboardUiData? LeaderboardUiData { get; private set; }

    public void DisplayDailyChallenges(DailyChallengesUiData dailyChallengesUiData)
    {
        DailyChallengesUiData = dailyChallengesUiData;
        OpenAnew(WindowType.DAILY_CHALLENGE);
    }

    public void DisplayZivodazUra(ZivodazUraUiData zivodazUraUiData)
    {
        ZivodazUraUiData = zivodazUraUiData;
        OpenAnew(WindowType.ZIVODAZ_URA);
    }

    /// <summary>The window may still be open below another one, or about to close.</summary>
    private void OpenAnew(WindowType window)
    {
        CloseWindow(window, shouldPlaySfx: false);
        Open(window);
    }

    public void ZivodazUraHelpClosed()
    {
        if (ZivodazUraUiData is { } ladder) ladder.ShowHelpWhenScreenOpens = false;
    }

    public void DisplayLeaderboard(LeaderboardUiData leaderboardUiData)
    {
        LeaderboardUiData = leaderboardUiData;
        Open(WindowType.LEADERBOARD, sound: false);
    }

    public void DisplayLeaderboard(IReadOnlyList<string> highscores)
    {
        if (!Windows.IsWindowOpen(WindowType.LEADERBOARD)) return;
        LeaderboardUiData!.AllHighscores = highscores;
        Singletons.Instance.LeaderboardUIManager!.CreateOutputOfHighscoresData();
    }

    public void DisplayLeaderboardLoadFailed(LeaderboardFailureReason reason)
    {
        if (!Windows.IsWindowOpen(WindowType.LEADERBOARD)) return;
        LeaderboardUiData!.FailureReason = reason;
        Singletons.Instance.LeaderboardUIManager!.DisplayLeaderboardLoadFailed();
    }
}
