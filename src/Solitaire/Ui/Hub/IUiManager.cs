namespace Calyra.Solitaire;

/// <summary>The UI hub as the model and the controllers see it, so that a game also runs without a screen.</summary>
public interface IUiManager
{
    /// <summary>Replaced whole when the player changes the language.</summary>
    BaseLocalization Localization { get; }
    bool IsPortraitOrientation { get; }

    ICardView CreateUICard(Card card);
    IStockView CreateUIStock(Stock stock);
    IContainerView CreateUIWaste(Waste waste);
    IContainerView CreateUIFoundation(Foundation foundation);
    IContainerView CreateUIPile(Pile pile);
    IContainerView CreateUICell(Cell cell);

    /// <summary>Prepares board layout and animations for a game whose containers don't exist yet.</summary>
    void InitializeForGame(BaseGameController game, ClassName layoutManager);

    /// <summary>Takes every card and container of the present game off the board.</summary>
    void DestroyCurrentGame();

    /// <summary>All containers exist, the cards don't yet.</summary>
    void ShowBoardBeforeDeal() { }
    void GameReadyForLayout(bool isLoadedGame);
    void UpdateAfterGameStarted(bool isFromLoad);
    void UpdateAfterMoveCompleted(bool isDeckDealMove);

    /// <summary>Cards are animated after one another by sequence and together within one.</summary>
    void AddMove(Move move);
    void FlushMovement();
    bool IsMovementInProcess { get; }

    /// <summary>Cards are about to leave: shakes end in the container, else in the waste or in all piles.</summary>
    void UpdateBeforeFlushMovement(BaseSolitaireObject? container, bool isDealToPiles, bool isReturnFromWasteToStock);

    /// <summary>Shows two cards for a while. A new call replaces the one still running.</summary>
    void RevealCards(ICardView firstCardConnector, ICardView secondCardConnector, float delayInSeconds, Action callbackFunction);
    void CancelRevealCards();
    void RedrawPlayAreaWithDelay(float delayInSeconds, Action callbackFunction);

    void PlaySFX(SoundableActions action);
    void NonDraggableCardClicked(ICardView cardUIConnector);
    void ShowFreecellImpossibleMoveExplanation(IReadOnlyList<BaseSolitaireObject> potentialDropZones, int numCardsTriedToMove);
    void SetStockImageAndNumberOfStockRedeals(bool markNoRedeals);
    void ShowAutoComplete(bool isToShowAutoComplete);
    /// <summary>Flies in the card's place when a hint shows where it could go.</summary>
    ICardView CreateCardCopyForHint(ICardView card);
    void ShowNotification(NotificationType notificationType);
    void TerminateHintsAndNotifications();
    void TimerChanged(int timer);
    void RefreshMovesAndScore();

    /// <summary>Takes up the player's look and language, then calls <see cref="GameManager.UIReady"/>.</summary>
    void InitializeApp(bool isFirstAppRun) => Singletons.Instance.GameManager.UIReady();

    /// <summary>The language option has changed.</summary>
    void SetLanguage() { }

    // Without a screen there are no windows.

    /// <returns>False when nobody will see it: whoever asks goes on without an answer.</returns>
    bool OpenWindow(WindowType windowType, bool shouldPlaySfx = true) => false;
    void CloseWindow(WindowType windowType, bool shouldPlaySfx) { }
    bool IsWindowOpen(WindowType windowType) => false;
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
    bool IsStatisticsOpen => false;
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
}
