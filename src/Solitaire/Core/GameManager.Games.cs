/*
 * Takes a requested game from the question about the streak to the dealt board. StartGameRequested
 * may hold the request back; StartGameApproved ends the previous game, makes the new data current
 * and passes to DealAfterAd, which runs StartNextGameWithDelay at once or after an advertisement.
 * That creates the controller, waits, and lets PutCurrentGameOnTable load the saved game or deal a
 * new one. CurrentGameData is shared by all these steps and must be set before them, and
 * IsDealPending keeps a second request from cutting in.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// The one road by which every game starts.
public sealed partial class GameManager
{
    // Held back while the player is asked whether the streak may end.
    private GameStartupData? nextGameData;

    public int GetCurrentGameTypeWinningStreak() => CurrentGameData is { } game ? Statistics.GetCurrentWinningStreak(game.SolitaireType) : 0;

    /// <summary>Returns at once; the game is dealt a moment later.</summary>
    public void StartGameRequested(GameStartupData nextGameData)
    {
        // If the warning can't be opened the game starts anyway, so a request isn't lost.
        if (EndsStreak(nextGameData) && Ui.OpenWindow(WindowType.STREAK_WILL_BE_LOST_POPUP)) this.nextGameData = nextGameData;
        else StartGameApproved(nextGameData);
    }

    /// <summary>
    /// Restarting and loading the manual slot don't raise the warning, nor does leaving a game that
    /// was finished or never played.
    /// </summary>
    private bool EndsStreak(GameStartupData nextGameData) =>
        OptionsManager.ShowStreakWillBeLostWarning && nextGameData.SaveSlot is not (SaveSlotType.RESTART or SaveSlotType.MANUAL_SAVE_SLOT_1)
        && !JourneyActive
        && Game is { GameState: not SolitaireGameState.GAME_FINISHED, InGameStats.WasGamePlayed: true }
        && GetCurrentGameTypeWinningStreak() >= Constants.MIN_STREAK_TO_WARN_BEFORE_LOSING_IT;

    public void StartNewGameDespiteStreakLoseApproved()
    {
        if (nextGameData is { } next) StartGameApproved(next);
    }

    public void StartGameApproved(GameStartupData nextGameData)
    {
        // A request during an advertisement or before the deal is dropped, not queued.
        if (IsDealPending) return;
        // Empties the field, not the parameter of the same name, so a late approval can't start
        // the held game again.
        this.nextGameData = null;
        // This and the onboarding state are read now because CurrentGameData is replaced below,
        // while the end sequence and the choice of advertisement still need the old game.
        var ended = CurrentGameData;
        var wasOnboarding = OnboardingActive;
        var wasLeft = ended is not null && (IsGameInProgress || OnboardingActive);
        if (wasLeft) EndGameManager!.StartEndGameSequence(false, ended!, nextGameData);
        Statistics.CheckDailyRestart(!wasLeft, ended, nextGameData);

        CurrentGameData = nextGameData;
        Analytics.UpdateCrashlyticsGame(((int)nextGameData.SolitaireType).ToString());
        GameManagerData.NextGameType = nextGameData.SolitaireType;
        if (nextGameData.PlayMode == PlayMode.NUMBERED) GameManagerData.CurrentlyPlayedNumberedGameId = nextGameData.NumberedGameId;
        Ui.DestroyCurrentGame();
        Ui.CloseAllWindows();
        CheckAndCountDayPassed();
        SaveGameManagerAndSnapshotData(false);
        DealAfterAd(!wasLeft, wasOnboarding);
    }

    /// <summary>
    /// Covers both gaps in which a game is chosen but not dealt: the advertisement, and the pause
    /// after CreateController.
    /// </summary>
    private bool IsDealPending => isInterstitialDue || Game is { GameState: SolitaireGameState.INITIALIZING or SolitaireGameState.BEFORE_DEAL };

    private IEnumerator<Wait?> StartNextGameWithDelay(bool wasAdDisplayedBeforeThisGame)
    {
        // Resuming the autosave continues a deal that was already counted, so it neither counts
        // again nor changes these marks.
        if (CurrentGameData!.SaveSlot != SaveSlotType.ON_EXIT_AUTOSAVE)
        {
            if (!OnboardingActive) CountDeal();
            GameManagerData.OnlySolvableGamesToggleAtLastGameStart = OptionsManager.OnlySolvableGames;
            GameManagerData.LastPlayedGameIsAManuallySavedGame = false;
        }
        // Precedes the choice of the banner, which depends on the type of the game; the deal has
        // been counted by then as well.
        CreateController();
        CurrentBannerAdMode = GetCurrentBannerAdMode();
        yield return Wait.Seconds(wasAdDisplayedBeforeThisGame ? SecondsOfDelayAfterAd : Constants.SECONDS_OF_DELAY_BEFORE_NEW_GAME);
        PutCurrentGameOnTable();
        SaveGameData(SaveSlotType.ON_EXIT_AUTOSAVE);
        SaveGameManagerAndSnapshotData(true);
        if (OnboardingActive) Ui.OnboardingStartChapter(CurrentGameData.OnboardingChapterNumber);
        WatchFirstGame();
        PrepareRewardAdForNextWin();
        ShowOrHideAdsBanner();
        Analytics.LogCrashlytics("Game started, type=" + CurrentGameData.SolitaireType);
        Run(SavePellixEventsListSoon());
        if (!shouldShowWhatsNew126) yield break;
        shouldShowWhatsNew126 = false;
        Ui.OpenWindow(WindowType.WHATS_NEW_126);
    }

    private void CountDeal()
    {
        GameManagerData.TotalDealsSinceInstall++;
        Pellix.IncrementDailyDeals();
    }

    // The deal itself is busy enough.
    private static IEnumerator<Wait?> SavePellixEventsListSoon()
    {
        yield return Wait.Seconds(Constants.TIME_TO_WAIT_AFTER_GAME_START_TO_SAVE_PELLIX_EVENTS_LIST_IN_SECONDS);
        Pellix.SavePellixEventsList();
    }

    /// <summary>
    /// Only sets up the controller and the empty board; cards come later from Load or New.
    /// TryToLoad calls it again for the replacement game.
    /// </summary>
    private void CreateController()
    {
        Singletons.Instance.Timer.StopTimer();
        if (JourneyActive) Singletons.Instance.JourneysManager.SetCurrentJourneyLevel(CurrentGameData!);
        var type = CurrentGameData!.SolitaireType;
        Dictionaries.GamesDictionary[type].GameController(type);
        Ui.ShowBoardBeforeDeal();
    }

    private void PutCurrentGameOnTable()
    {
        if (CurrentGameData!.SavedGame is not { } saved || !TryToLoad(saved)) Deal();
        // Read after loading, since a saved game brings its own time: one saved at 300 seconds
        // adds only what is played beyond 300 to the daily record.
        GameManagerSnapshotData.GameTimerAtLastPellixDailyEventUpdate = Game!.InGameStats.Timer;
        if (CurrentGameData.SaveSlot != SaveSlotType.MANUAL_SAVE_SLOT_1) return;
        // Deal fills the restart slot itself, but a loaded game skips Deal, so the restart that
        // belongs to the manual save is put there instead.
        Storage.SaveManualRestartSlotIntoRestartSlot();
        GameManagerData.LastPlayedGameIsAManuallySavedGame = true;
        GameManagerData.GameTimerAtManuallySavedGameStart = Game.InGameStats.Timer;
        if (Game.InGameStats.WasGamePlayed) Pellix.IncrementDailyPlays();
    }

    /// <summary>A saved game that can't be rebuilt costs its slot: a new game of its type is dealt instead.</summary>
    private bool TryToLoad(SavedGame saved)
    {
        try
        {
            // Thrown to reach the same recovery as a failing Load. Games that come from no slot
            // aren't checked.
            if (CurrentGameData!.SaveSlot is not null && !saved.HoldsItsDeck()) throw new InvalidDataException("the saved cards aren't those of the game");
            Game!.Load(saved);
            return true;
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.LOAD_GAME, failure, $"{CurrentGameData!.SaveSlot}");
            // The slot has to be read before CurrentGameData is replaced below.
            if (CurrentGameData.SaveSlot is { } slot) Storage.SetGameDataAside(slot);
            GameManagerData.LastPlayedGameIsAManuallySavedGame = false;
            // Load may have failed halfway, so the game is destroyed and a fresh controller made
            // before the caller deals.
            Ui.DestroyCurrentGame();
            CurrentGameData = GameStartupData.SetNewGame(saved.gameType);
            CreateController();
            return false;
        }
    }

    private void Deal()
    {
        if (CurrentGameData!.DealEasyIntroductionGame) Statistics.RecordEasyGameDealt(CurrentGameData.SolitaireType);
        Game!.New(CurrentGameData);
        if (!IsFirstGameSinceInstall) DisplayGameExplanationIfNeeded();
        // Saved straight after the deal, before a move can be made, so a restart brings back this
        // same deal.
        SaveGameData(SaveSlotType.RESTART);
    }

    /// <summary>
    /// Needs both a game and its startup data, so it can't be called before CreateController.
    /// </summary>
    public void SaveGameData(SaveSlotType saveSlotType) =>
        Storage.SaveGameData(saveSlotType, SavedGame.Of(Game!, CurrentGameData!, GameManagerData.PlayerId, Version));
}
