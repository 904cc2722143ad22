/*
 * Keeps the books when the focus goes and comes back: open time, autosave, exit reason and
 * sessions. On loss, OnQuitApplicationActions writes them down. On return the clocks start anew,
 * and CheckAndCountNewSession reads the epoch and the reason that the loss left in
 * GameManagerData. KeepGameSafe is a routine that saves the running game between these events.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// The player may go at any moment. What is saved here is what the next start finds.
public sealed partial class GameManager
{
    private const float SecondsBetweenLooks = 2;

    private int focusInTime = CalyraCommon.CurrentEpochForUtc();
    private int focusInTimeDayForPellix = CalyraCommon.CurrentEpochForUtc();

    public int GetCurrentOpenTime() => SecondsSince(focusInTime);

    /// <summary>Only what belongs to the player's present day.</summary>
    public int GetCurrentOpenTimeDay() => SecondsSince(focusInTimeDayForPellix);

    // Clocks are set back, too.
    private static int SecondsSince(int epoch) => Math.Max(0, CalyraCommon.CurrentEpochForUtc() - epoch);

    protected override void OnFocusChanged(bool hasFocus)
    {
        (AdsManager as IronsourceAdsManager)?.AppPaused(!hasFocus);
        if (!hasFocus)
        {
            Analytics.LogCrashlytics("Focus out");
            OnQuitApplicationActions();
            return;
        }
        // Both clocks start anew on return, so that the time away doesn't count as open time.
        focusInTime = focusInTimeDayForPellix = CalyraCommon.CurrentEpochForUtc();
        CheckAndCountNewSession();
        AdsManager?.AppRegainFocus();
        RetrieveRemoteConfigParametersIfOld();
        Analytics.LogCrashlytics("Focus in");
    }

    protected override void OnDisabled() => AdsManager?.Close();

    /// <summary>On the desktop there is no background to go to: the program ends, and loses the focus before it does.</summary>
    public void QuitApplication() => World!.Device.Close();

    public void InGameMenuQuitApplicationConfirmed()
    {
        // Counted before closing, because the loss of focus on the way out is what saves this
        // record.
        GameManagerSnapshotData.TimesInGameMenuQuitUsed++;
        QuitApplication();
    }

    private void OnQuitApplicationActions()
    {
        Singletons.Instance.AudioManager?.StopAllSounds();
        // Without a game nothing is recorded, neither open time nor epoch nor exit reason. The
        // values of the previous loss stay.
        if (Game is null) return;
        CountOpenTime();
        SaveForNextStart();
        // TakeLanguageFromDevice compares with this to notice that the device language has
        // changed.
        GameManagerData.PreviousOSLanguageCode = World.Current.Device.Language;
        GameManagerData.LastFocusLostEpoch = CalyraCommon.CurrentEpochForUtc();
        GameManagerData.LastExitReason = FindExitReason();
        Singletons.Instance.TargetEventsSender.SendQueuedEvents();
        Pellix.UpdateAndSendEvents(PellixOccasion.FOCUS_LOST);
        // Stands after the assignments above, so that open time, language code, epoch and exit
        // reason reach the disk together.
        SaveGameManagerAndSnapshotData(true);
        Statistics.Save();
    }

    // Each second counts once, however often this is called.
    private void CountOpenTime()
    {
        // After 90 seconds the first call adds 90 and moves the start to now. A second call one
        // second later adds 1, not 91.
        GameManagerSnapshotData.TotalOpenTime += GetCurrentOpenTime();
        GameManagerSnapshotData.DailyOpenTimeForPellix += GetCurrentOpenTimeDay();
        focusInTime = focusInTimeDayForPellix = CalyraCommon.CurrentEpochForUtc();
    }

    private void SaveForNextStart()
    {
        // A game being played or completing itself is saved as it lies. The cases below are for a
        // table that holds nothing to go on with.
        if (Game!.GameState is SolitaireGameState.DURING_GAME or SolitaireGameState.AUTO_COMPLETE)
        {
            Game.HideRevealedCards();
            SaveGameData(SaveSlotType.ON_EXIT_AUTOSAVE);
            return;
        }

        // An advertisement may keep it from the table for a minute.
        if (IsDealPending && CurrentGameData!.SavedGame is { } waiting)
        {
            // The waiting game isn't on the table yet, so its own data is written back. Falling
            // through to the deletion would lose it.
            Storage.SaveGameData(SaveSlotType.ON_EXIT_AUTOSAVE, waiting);
            return;
        }
        // The next start must not find an old game here. The deletion comes first, because a
        // restarted game then fills the same slot from the restart slot.
        Storage.DeleteAutoSavedGameData();
        if (CurrentGameData!.IsRestart) Storage.SaveRestartSlotIntoAutosaveSlot();
    }

    /// <summary>Against power cuts and crashes, which announce nothing: saves soon after each move.</summary>
    private IEnumerator<Wait?> KeepGameSafe()
    {
        (BaseGameController? Game, int Moves, int CardsDone) saved = default;
        // The default holds no game, so the first look at a running game differs and saves. The
        // loop has no end of its own.
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
            if (Game is not { GameState: SolitaireGameState.DURING_GAME } game) continue;

            // Not every pair that leaves counts as a move.
            var present = (game, game.InGameStats.Moves, game.HowManyCardsInFoundations());
            // Game, moves and foundation cards are compared together. With moves still at 12, a
            // change from 20 to 22 foundation cards saves, and so does another game with equal
            // numbers.
            if (saved == present) continue;
            saved = present;
            SaveGameData(SaveSlotType.ON_EXIT_AUTOSAVE);
            World!.Store.Flush();
        }
    }

    /// <summary>
    /// The first match wins. An advertisement over a finished game counts as the advertisement, and
    /// a timer above the limit is MID_GAME even right after one. The time since the previous
    /// advertisement therefore matters only early in a game, and a time of 0 means that none was
    /// shown.
    /// </summary>
    private ExitReason FindExitReason() => Game! switch
    {
        _ when AdsManager is { InterstitialAdIsShowing: true } => ExitReason.DURING_INTER_AD,
        _ when AdsManager is { RewardAdIsShowing: true } => ExitReason.DURING_REWARD_AD,
        { GameState: SolitaireGameState.AUTO_COMPLETE or SolitaireGameState.GAME_FINISHED } => ExitReason.WIN_SCREEN,
        { InGameStats.Timer: > Constants.TIME_IN_SECONDS_TO_CONSIDER_EARLY_GAME } => ExitReason.MID_GAME,
        _ when AdsManager is { TimeOfPreviousInterstitialAd: not 0 and var shown }
            && RunningTime - shown <= Constants.TIME_IN_SECONDS_TO_CONSIDER_EARLY_GAME => ExitReason.EARLY_GAME_AFTER_AD,
        _ => ExitReason.EARLY_GAME_NO_AD,
    };

    private void CheckAndCountNewSession()
    {
        // A clock set back while the player was away makes this negative, which counts as no new
        // session.
        var away = CalyraCommon.CurrentEpochForUtc() - GameManagerData.LastFocusLostEpoch;
        if (away <= Constants.TIME_IN_SECONDS_BETWEEN_FOCUS_EVENTS_FOR_NEW_SESSION) return;
        GameManagerData.NumberOfSessions++;
        var usage = GameManagerSnapshotData;
        // The reason comes from the last loss of focus. It is counted here and not there, so that
        // a short absence isn't taken for an exit.
        switch (GameManagerData.LastExitReason)
        {
            case ExitReason.DURING_INTER_AD: usage.ExitDuringInterAd++; break;
            case ExitReason.DURING_REWARD_AD: usage.ExitDuringRewardAd++; break;
            case ExitReason.EARLY_GAME_AFTER_AD: usage.ExitEarlyGameAfterAd++; break;
            case ExitReason.EARLY_GAME_NO_AD: usage.ExitEarlyGameNotAfterAd++; break;
            case ExitReason.MID_GAME: usage.ExitMidGame++; break;
            case ExitReason.WIN_SCREEN: usage.ExitWinScreen++; break;
        }
        // The order matters: hours 0 and 1 are taken by the first case, so the second holds 2 to
        // 5. Hour 22 goes to Tod2202, 6 to Tod0609 and 17 to the default.
        switch (CalyraCommon.LocalNow.Hour)
        {
            case < 2 or >= 22: usage.Tod2202++; break;
            case < 6: usage.Tod0206++; break;
            case < 9: usage.Tod0609++; break;
            case < 17: usage.Tod0917++; break;
            default: usage.Tod1722++; break;
        }
    }
}
