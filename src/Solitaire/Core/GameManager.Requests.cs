/*
 * Carries out what the player asks for in menus and windows: saving and loading by hand, pausing,
 * statistics, the name and the resets. Loading takes two steps: UserRequestedToLoadGame opens a
 * question or a refusal, and UserApprovedToLoadGame checks the saved game before it starts. Saving
 * ends in a routine that waits for the storage before it tells the player. The resets change
 * Statistics and then report to Analytics.
 */
using System.Globalization;
using Calyra.Engine;

namespace Calyra.Solitaire;

// What screens ask for.
public sealed partial class GameManager
{
    private static readonly SolitaireType[] VegasTypes = [SolitaireType.VEGAS_1_CARD, SolitaireType.VEGAS_3_CARDS];

    public void UserRequestedToSaveGame()
    {
        if (Game is null || CurrentGameData is not { } game) return;
        // The order picks the message. Lessons and daily challenges are refused by their mode even
        // when finished. A finished journey game is refused as finished, a running one as a
        // journey. Null lets the save go on.
        WindowType? refusal = game.PlayMode switch
        {
            PlayMode.ONBOARDING => WindowType.CANT_SAVE_DURING_THIS_GAME,
            PlayMode.DAILY_CHALLENGE => WindowType.CANT_SAVE_DAILY_CHALLENGE_GAME,
            _ when !IsGameInProgress => WindowType.CANT_SAVE_FINISHED_GAME,
            PlayMode.JOURNEY => WindowType.CANT_SAVE_DURING_JOURNEY,
            _ => null,
        };
        if (refusal is { } window)
        {
            Ui.OpenWindow(window);
            return;
        }
        // The game isn't on the table yet, so the request is dropped without a message.
        if (IsDealPending) return;
        GameManagerSnapshotData.TimesGameSaved++;
        SaveGameData(SaveSlotType.MANUAL_SAVE_SLOT_1);
        SaveGameManagerAndSnapshotData(true);
        // Success is told only once the storage has answered, not when the save was handed over.
        Run(TellWhetherGameIsSaved());
    }

    private IEnumerator<Wait?> TellWhetherGameIsSaved()
    {
        var saving = Storage.Secure();
        // Waiting over frames keeps the game running. Reading the result before completion would
        // block it.
        yield return Wait.Until(() => saving.IsCompleted);
        if (saving.Result) Ui.ShowGameSaved();
        else Ui.OpenWindow(WindowType.GENERAL_INTERNAL_ERROR);
    }

    public void UserRequestedToLoadGame() =>
        Ui.OpenWindow(Storage.IsManuallySavedGameExists() ? WindowType.LOAD_GAME_CONFIRMATION : WindowType.NO_GAME_TO_LOAD);

    /// <summary>Nothing ends for a game that can't be played.</summary>
    public void UserApprovedToLoadGame()
    {
        var next = GameStartupData.SetSavedGame(SaveSlotType.MANUAL_SAVE_SLOT_1);
        // Comparing with true sends a missing game and one without its full deck down the same
        // path.
        if (next.SavedGame?.HoldsItsDeck() != true)
        {
            CalyraCommon.LogError(ErrorSource.LOAD_GAME, "The game saved by hand is damaged");
            // Only a game that could be read but fails the check is set aside. With null there is
            // none to move.
            if (next.SavedGame is not null) Storage.SetGameDataAside(SaveSlotType.MANUAL_SAVE_SLOT_1);
            Ui.OpenWindow(WindowType.NO_GAME_TO_LOAD);
            return;
        }
        // Counted after the check, so refused loads don't raise the number.
        GameManagerSnapshotData.TimesGameLoaded++;
        StartGameRequested(next);
    }

    /// <summary>
    /// Outside the end of a game there is no result to show, hence the zeros and an origin other
    /// than END_GAME.
    /// </summary>
    public void DisplayPlayerStatisticsFromMenu() => DisplayPlayerStatistics(WindowType.NEW_GAME, PlayerPerformanceType.ALL_TIME_STATS, 0, 0, 0);

    public void DisplayPlayerStatistics(WindowType originWindowType, PlayerPerformanceType performanceType, int gameScore, int gameTime, int gameMoves) =>
        Ui.DisplayPlayerStatistics(new StatisticsUiData(
            performanceType, Game!.SolitaireType, originWindowType == WindowType.END_GAME, gameScore, gameTime, gameMoves));

    /// <returns>False when nothing can be paused now.</returns>
    public bool PauseGameIfOneBeingPlayed()
    {
        // Cards still moving refuse the pause as well, and a refused pause isn't counted.
        if (Game is not { GameState: SolitaireGameState.DURING_GAME } || Ui.IsMovementInProcess) return false;
        GameManagerSnapshotData.TimesGamePaused++;
        Ui.OpenWindow(WindowType.IN_GAME_MENU);
        return true;
    }

    public void SetPlayerName(string playerName)
    {
        // Set even if the player keeps the default name. From then on ChangeLanguage no longer
        // replaces the name with the default of the new language.
        GameManagerData.WasChangeNameSuggested = true;
        GameManagerData.PlayerName = playerName;
        SaveGameManagerAndSnapshotData(true);
    }

    /// <summary>Of the type on the table, or of both when it is no Vegas game.</summary>
    public void ResetVegasCumulativeScore()
    {
        foreach (var type in Game is { SolitaireType: var played } && played.IsVegas() ? [played] : VegasTypes) Statistics.ResetCumulativeScore(type);
        Analytics.SendResetVegasScoreEvent();
    }

    /// <summary>Who switches it off was asked and loses the sum. Switched on, it goes on from what is there.</summary>
    public void VegasScoringChanged()
    {
        // Switching on only works out the shown score again. Without a game there is nothing to
        // refresh.
        if (OptionsManager.IsVegasCumulative) Game?.InGameStats.RefreshMovesAndScore();
        else ResetVegasCumulativeScore();
    }

    public void ResetPlayerStatistics()
    {
        Statistics.ResetAllGamesStatistics();
        Analytics.SendResetAllGamesStatsEvent();
    }

    public void ResetStatisticsForSpecificGame(SolitaireType solitaireType)
    {
        Statistics.ResetSpesificGame(solitaireType);
        Analytics.SendResetGameStatsEvent(solitaireType);
    }

    public void UpdateStreakForSpecificGame(SolitaireType solitaireType, int newStreak)
    {
        Statistics.UpdateStreakForSpecificGame(solitaireType, newStreak);
        Analytics.SendStreakUpdatedManuallyEvent(solitaireType, newStreak);
    }

    public void ResetAchievements()
    {
        Statistics.ResetAchievements();
        Analytics.SendResetAchievementsEvent();
    }

    public void KivStoriesIntroductionWasShown()
    {
        GameManagerData.WasKivStoriesIntroShown = true;
        KivStoriesManager.IntroductionWasShown();
        SaveGameManagerAndSnapshotData(true);
    }

    /// <summary>What support wants to know first: game, deal, day, and whether and how often this player sees advertisements.</summary>
    public string GetOptionsVersionLine()
    {
        // CurrentGameData must be set. A JOURNEY game of type number 3 with seed 512, ten days
        // after the install, with reward advertisements possible and an interval of 90, gives
        // J-3-512-10-1-90.
        var game = CurrentGameData!;
        var interval = GetInterstitialAdInterval().ToString(CultureInfo.InvariantCulture);
        return $"{game.PlayMode.ToString()[0]}-{(int)game.SolitaireType}-{game.SeedNumber}-{GetDaysSinceInstall()}"
            + $"-{(PlayerNotCapableOfLoadingRewardAd ? 0 : 1)}-{interval}";
    }
}
