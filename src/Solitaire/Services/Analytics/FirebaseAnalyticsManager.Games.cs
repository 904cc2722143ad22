/*
 * Turns what happens in games, onboarding and the solver into named events with parameters, and
 * hands each to Send. The methods keep no state: what isn't passed in, such as the orientation or
 * the total of solver uses, is read at the moment of sending. Parameter names shared between
 * events are constants, while those of a single event are written out in place. Changing a name or
 * a value's type changes what the reports receive.
 */
namespace Calyra.Solitaire;

// Events of games, lessons and the solver.
public sealed partial class FirebaseAnalyticsManager
{
    // 0 phone upright, 1 phone lying, 2 and 3 the same for larger screens.
    private static int OrientationCode => (CalyraCommon.IsTablet() ? 2 : 0) + (Ui.IsPortraitOrientation ? 0 : 1);

    // Integers, unlike most numbers.
    private static long TimesSolverWasUsed => GameManager.GameManagerSnapshotData.SolverTimesUsed;

    // Of the mode, counted from 1; 0 where there is none.
    private static int ChallengeOf(GameStartupData game) => 1 + game.PlayMode switch
    {
        PlayMode.DAILY_CHALLENGE => game.DailyChallengeSequenceId,
        PlayMode.JOURNEY => game.JourneyId,
        PlayMode.ZIVODAZ_URA => game.ZivodazUraLevelId,
        _ => -1,
    };

    /// <summary>
    /// ChallengeOf adds 1 to the id of the mode: a daily challenge with sequence id 4 is sent as 5.
    /// Modes without challenges start from -1 and so give 0.
    /// </summary>
    public void SendGameEndedEvent(GameStartupData game, InGameStatistics played, bool wasGameWon) =>
        Send("game_ended", (SOLITAIRE_TYPE, game.SolitaireType), (PLAY_MODE, game.PlayMode), ("game_won", wasGameWon), (SEED_NUMBER, game.SeedNumber),
            (GAME_TIME, played.Timer), (CHALLENGE_ID, ChallengeOf(game)), (GAME_HINTS, played.Hints), (GAME_UNDOS, played.Undos),
            (GAME_ORIENTATION, OrientationCode));

    /// <summary>
    /// The event and its parameter take their names from LocalAnalytics, not from the constants
    /// used elsewhere here.
    /// </summary>
    public void SendAchievementEvent(AchievementType achievementsType) =>
        Send(LocalAnalytics.UnlockAchievementEvent, (LocalAnalytics.AchievementIdParameter, achievementsType));

    /// <param name="zivodazUraLevelId">Counted from 1.</param>
    public void SendZivodazUraLevelCompletedEvent(SolitaireType solitaireType, int zivodazUraLevelId) =>
        Send("zu_level_complete", (SOLITAIRE_TYPE, solitaireType), ("zu_level_id", zivodazUraLevelId));

    public void SendOnboardingDismissed(SolitaireType solitaireType) => Send("onboarding_dismissed", (SOLITAIRE_TYPE, solitaireType));

    /// <summary>
    /// The time belongs to the chapter before the one named by chapterNumber. It is cast to long so
    /// that it goes out as an integer, like TimesSolverWasUsed.
    /// </summary>
    public void SendOnboardingChapterStarted(SolitaireType solitaireType, int chapterNumber, int previousChapterTime) =>
        Send("onboarding_chapter_started", (SOLITAIRE_TYPE, solitaireType), ("onboarding_chapter", chapterNumber),
            ("onboarding_prev_time", (long)previousChapterTime));

    /// <summary>
    /// Has the time of the last chapter, for which no further start event follows.
    /// </summary>
    public void SendOnboardingCompleted(SolitaireType solitaireType, int previousChapterTime) =>
        Send("onboarding_completed", (SOLITAIRE_TYPE, solitaireType), ("onboarding_prev_time", (long)previousChapterTime));

    /// <summary>
    /// The outcome picks the event's name instead of being a parameter. Two values differ from
    /// game_ended: a journey is reported with challenge 0, not its number, and the orientation goes
    /// as text, so a large screen lying (2 + 1) is "3".
    /// </summary>
    public void SolverSolved(GameStartupData game, InGameStatistics played, bool wasSolved, int numberOfTimesSolvedThisGame) =>
        Send(wasSolved ? "solver_solved" : "solver_not_solved", (SOLITAIRE_TYPE, game.SolitaireType), (PLAY_MODE, game.PlayMode),
            (SEED_NUMBER, game.SeedNumber), (GAME_TIME, played.Timer), (CHALLENGE_ID, game.PlayMode == PlayMode.JOURNEY ? 0 : ChallengeOf(game)),
            (GAME_HINTS, played.Hints), (GAME_UNDOS, played.Undos),
            (GAME_ORIENTATION, $"{OrientationCode}"), ("solver_times_used_in_game", numberOfTimesSolvedThisGame),
            ("solver_times_used_total", TimesSolverWasUsed));

    /// <summary>
    /// The reason is sent as its number, so reordering the members of SolverWindowCloseReason would
    /// change the meaning of the reports.
    /// </summary>
    public void SolverPlayerUsageEvent(SolitaireType solitaireType, int numberOfTimesSolvedThisGame, SolverWindowCloseReason closeReason,
        int forwardTaps, int backwardTaps, int autoplayTaps, int pauseTaps) =>
        Send("solver_player_used", (SOLITAIRE_TYPE, solitaireType), ("solver_times_used_in_game", numberOfTimesSolvedThisGame),
            ("solver_close_reason", (int)closeReason), ("solver_forward_taps", forwardTaps), ("solver_backward_taps", backwardTaps),
            ("solver_autoplay_taps", autoplayTaps), ("solver_pause_taps", pauseTaps), ("solver_times_used_total", TimesSolverWasUsed));

    public void SendSolverLoadingSolutionClosedEvent(SolitaireType solitaireType, float timeWaited) =>
        SendSolverWait("solver_loading_solution_closed", solitaireType, timeWaited);

    public void SendSolverLoadingAdClosedEvent(SolitaireType solitaireType, float timeWaited) =>
        SendSolverWait("solver_loading_ad_closed", solitaireType, timeWaited);

    /// <summary>
    /// Waiting is rounded up to whole seconds: 2.1 becomes 3, and 0 stays 0. It shares the
    /// parameter of the game time, so the event's name has to tell the two apart.
    /// </summary>
    private void SendSolverWait(string name, SolitaireType solitaireType, float timeWaited) =>
        Send(name, (SOLITAIRE_TYPE, solitaireType), (GAME_TIME, (int)MathF.Ceiling(timeWaited)), ("solver_times_used_total", TimesSolverWasUsed));
}
