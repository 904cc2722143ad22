namespace Calyra.Solitaire;

/// <summary>
/// The whole screen as everybody outside <c>Ui</c> sees it: the table of the running game, windows and results. Where there
/// is no screen, nothing opens and nobody is shown anything.
/// </summary>
public interface IUiManager : IGameTable
{
    /// <summary>Replaced whole when the player changes the language.</summary>
    BaseLocalization Localization { get; }
    bool IsPortraitOrientation { get; }

    /// <summary>Takes up the player's look and language, then calls <see cref="GameManager.UIReady"/>.</summary>
    void InitializeApp(bool isFirstAppRun) => Singletons.Instance.GameManager.UIReady();

    /// <summary>The language option has changed.</summary>
    void SetLanguage() { }

    // Without a screen there are no windows.

    /// <returns>False when nobody will see it: whoever asks goes on without an answer.</returns>
    bool OpenWindow(WindowType windowType, bool shouldPlaySfx = true) => false;
    void CloseWindow(WindowType windowType, bool shouldPlaySfx, bool mayResumeTime = false) { }
    void CloseTopWindow() { }
    bool IsWindowOpen(WindowType windowType) => false;
    WindowType? GetTopWindow() => null;
    void CloseAllWindows() { }
    void DisplayTutorial() { }

    /// <returns>False when nobody can be asked whether to learn the game.</returns>
    bool OnboardingShowSuggestion() => false;
    void OnboardingSuggestionIgnored() { }
    void OnboardingStartChapter(int chapterNumber) { }
    void OnboardingChapterWon() { }
    void DisplayEndGame(EndGameUiData endGameUiData) { }
    void ShowGameSaved() { }
    void DisplayDailyChallenges(DailyChallengesUiData dailyChallengesUiData) { }
    void DisplayZivodazUra(ZivodazUraUiData zivodazUraUiData) { }
    void DisplayLeaderboard(LeaderboardUiData leaderboardUiData) { }
    void DisplayLeaderboard(IReadOnlyList<string> highscores) { }
    void DisplayLeaderboardLoadFailed(LeaderboardFailureReason reason) { }
    void DisplayCollectibles(CollectiblesTabToFocus tabToFocus) { }
    void DisplayKivStoriesInEndGameScreen() { }
    void DisplayAddCollectibleCardToAlbumAnimation(KivStoriesRewardType collectibleRewardType, KivStoriesPicture next) { }
    void ThemesRewardClaimed(ThemesRewardClaimOrigin origin, int rewardId) { }
    void ThemesRewardNeedsInternet(ThemesRewardClaimOrigin origin) { }

    // Without these screens there is nothing to bring up to date.
    void RefreshStatistics() { }
    void DisplayPlayerStatistics(StatisticsUiData statisticsUiData) { }
    void ResetAchievements() { }

    // Without a screen no advertisement covers anything.
    bool IsBoardCovered => false;
    float GetGameCanvasScale() => 1;
    bool ShouldSetAppDefaultToFullScreenOnFirstOpen() => false;
    void PrepareForAdPresentation() { }
    BannerAdMode CurrentGameLayoutBannerAdMode => BannerAdMode.NONE;
    int GetAdaptiveBannerHeightOffsetInPx() => 0;
    void MarkRebildLayoutForAdaptiveAd() { }
    void RewardAdClosed(RewardAdType rewardAdType) { }
    void IgnoreClicksOnInGameMenu(bool shouldIgnore) { }

    // What the screens of the three rewards say while an advertisement is loaded, and when it was left too early.
    void OpenKivStoriesLoadingRewardMessage() { }
    void OpenKivStorieWatchUntilTheEndMessage() { }
    void OpenSolverLoadingRewardMessage() { }
    void OpenSolverWatchUntilTheEndMessage() { }
    void OpenThemesRewardLoadingRewardMessage() { }
    void CloseThemesRewardLoadingRewardMessage() { }

    // The solver's windows look at it again.
    void SolverFinished() { }
    void SolverPlaybackChanged() { }
    void SolverClosed() { }
}
