/*
 * Leads a request for a solution through its stages as a chain of routines, while the search
 * itself runs on another thread. StartSolvingCurrentGame starts Solve and, beside it,
 * GiveUpInTime; the first to end with a usable result hands it to SolverFinished. From there
 * ShowResult leads to the news of failure or, the first time by way of an advertisement, to
 * AfterRewardAdEarned and the player window. CloseAndStopSolver can end this at any stage, so
 * steps that come late check IsSolverWindowOpen. InitializeForGame has to come first, since it
 * sets the game to be solved.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>What the solver's windows show. The names are fixed.</summary>
public enum SolverUiState { INITALIZED, SOLVE_IN_PROGRESS, SOLUTION_FOUND, SHOWING_PLAYER, SOLUTION_NOT_FOUND, WATCH_WHOLE_AD, LOADING_AD }

public enum SolverWindowCloseReason { CLOSE_BUTTON_TAPPED, CARD_MANUALLY_MOVED, GAME_UNDO_TAPPED, END_GAME_WIN, END_GAME_LOSE, SOLVER_VALIDATION_ERROR }

/// <summary>
/// Finds out how the running game can be won and plays that on the table. Players have no button for it: only tests and
/// the workbench ask.
/// </summary>
public sealed partial class SolverManager : Component
{
    private const float SOLVER_START_DELAY = 0.15f;
    private const float SOLVER_TIME_HOLD_SOLUTION_FOUND_WINDOW_IN_SECONDS = 3f;

    private BaseGameController? game;
    private SolverSearch<SolverResult>? search;
    private SolverResult? solverResult;
    /// <summary>
    /// The routine of the present stage: Solve, then ShowResult, then perhaps the countdown to the
    /// advertisement. Stopping it does not stop the search's thread.
    /// </summary>
    private Routine? solving;
    private Routine? failSafe;

    /// <summary>Engine time of the player's request.</summary>
    public float StartTime { get; private set; }

    /// <summary>Engine time at which the player began to wait for an advertisement.</summary>
    public float AdLoadingCountdownStart { get; private set; }

    /// <summary>From the request on, also between two of the windows.</summary>
    public bool IsSolverWindowOpen { get; private set; }

    public SolverUiState SolverUiState { get; private set; }
    public int NumberOfTimesSolvedThisGame { get; private set; }

    /// <summary>Holds until the next game, so that the end of this one can ask.</summary>
    public bool UsedSolverInCurrentGame => NumberOfTimesSolvedThisGame > 0;

    public bool IsSearching => search is { HasEnded: false };

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static IUiManager Ui => Singletons.Instance.UIManager;
    private static FirebaseAnalyticsManager Analytics => Singletons.Instance.AnalyticsManager;

    protected override void OnCreated() => Singletons.Instance.SolverManager = this;

    protected override void OnDestroyed() => StopSolving();

    public void InitializeForGame(BaseGameController game)
    {
        // StopAllRoutines ends only what waits in the engine; the search has to be cancelled
        // separately, or it would go on computing for the old game.
        StopSolving();
        StopAllRoutines();
        this.game = game;
        (IsSolverWindowOpen, IsPlayingForwardMoves, NumberOfTimesSolvedThisGame, SolverUiState) = (false, false, 0, SolverUiState.INITALIZED);
    }

    private bool IsSolvingAllowed() =>
        game is { GameState: SolitaireGameState.DURING_GAME } && !Ui.IsDragInProcess && !Ui.IsMovementInProcess;

    public void StartSolvingCurrentGame()
    {
        if (!IsSolvingAllowed()) return;
        IsSolverWindowOpen = true;
        // Later waits count from here. Solve also tells the search how much time has gone since:
        // after the start delay its budget begins at about 0.15 seconds, not at 0.
        StartTime = World!.Time;
        Ui.ShowAutoComplete(false);
        SolverUiState = SolverUiState.SOLVE_IN_PROGRESS;
        Ui.OpenWindow(WindowType.SOLVER_LOADING, shouldPlaySfx: true);
        if (BaseSolver.For(game!) is not { } solver) return;
        Analytics.LogCrashlytics($"Solver started, type={game!.SolitaireType}, seed={GameManager.CurrentGameData?.SeedNumber ?? -1}");
        failSafe = Run(GiveUpInTime());
        solving = Run(Solve(solver));
    }

    private IEnumerator<Wait?> Solve(BaseSolver solver)
    {
        yield return Wait.Seconds(SOLVER_START_DELAY);
        search = new SolverSearch<SolverResult>(Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS, World!.Time - StartTime, solver.Solve);
        yield return Wait.Until(() => search.HasEnded);
        // A null result means that the search was cancelled, HasFailed that it planned a forbidden
        // move; both close the solver. Finding no solution is a valid result without moves and
        // goes on to SolverFinished.
        if (search.Result is not { HasFailed: false } result) CloseAndStopSolver(SolverWindowCloseReason.SOLVER_VALIDATION_ERROR);
        else SolverFinished(result);
    }

    private IEnumerator<Wait?> GiveUpInTime()
    {
        // Strikes for a search that has not returned when its whole time is over, for instance
        // because it is still inside one long step.
        yield return Wait.Seconds(Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS + SOLVER_START_DELAY);
        // Solve has to stop as well: it would take the null of the cancelled search for an error
        // and close the solver, whereas the empty result below shows that no solution was found.
        solving?.Stop();
        StopSolving();
        SolverFinished(new SolverResult([], -1));
    }

    private void SolverFinished(SolverResult result)
    {
        // Otherwise the time limit could still strike while a result is shown, and put a failure
        // in place of a solution.
        failSafe?.Stop();
        Analytics.LogCrashlytics("Solver finihsed");
        solverResult = result;
        solving = Run(ShowResult(result));
    }

    private IEnumerator<Wait?> ShowResult(SolverResult result)
    {
        yield return Wait.Until(() => World!.Time - StartTime >= Constants.SOLVER_TIME_TO_WAIT_BEFORE_SHOWING_RESULT_IN_SECONDS);
        SolverUiState = result.WasSolved ? SolverUiState.SOLUTION_FOUND : SolverUiState.SOLUTION_NOT_FOUND;
        Ui.SolverFinished();
        if (!result.WasSolved)
        {
            SendEvent(false);
            yield break;
        }
        yield return Wait.Seconds(SOLVER_TIME_HOLD_SOLUTION_FOUND_WINDOW_IN_SECONDS);
        Close(WindowType.SOLVER_LOADING);
        // AfterRewardAdEarned raises the count, so from the second solution of a game on this goes
        // straight to the player.
        if (UsedSolverInCurrentGame) AfterRewardAdEarned();
        else GameManager.ShowSolverRewardAd();
    }

    // The first solution of a game is the reward for watching an advertisement.

    public void OpenSolverLoadingRewardMessage()
    {
        AdLoadingCountdownStart = World!.Time;
        OpenAdWindow(SolverUiState.LOADING_AD);
    }

    public void OpenSolverWatchUntilTheEndMessage() => OpenAdWindow(SolverUiState.WATCH_WHOLE_AD);

    private void OpenAdWindow(SolverUiState state)
    {
        // A card that was touched behind the advertisement has ended it all.
        if (!IsSolverWindowOpen) return;
        SolverUiState = state;
        Ui.OpenWindow(WindowType.SOLVER_AD_MANAGEMENT, shouldPlaySfx: true);
    }

    public void SolverLoadingRewardAdCountdownEnded()
    {
        Close(WindowType.SOLVER_AD_MANAGEMENT);
        solving = Run(GameManager.SolverLoadingRewardAdCountdownEnded());
    }

    public void SolverShowRewardAdAgain()
    {
        Close(WindowType.SOLVER_AD_MANAGEMENT);
        GameManager.ShowSolverRewardAd();
    }

    public void AfterRewardAdEarned()
    {
        if (!IsSolverWindowOpen) return;
        Close(WindowType.SOLVER_LOADING);
        SolverUiState = SolverUiState.SHOWING_PLAYER;
        PlayerTaps = new SolverPlayerTaps();
        Ui.OpenWindow(WindowType.SOLVER_PLAYER, shouldPlaySfx: false);
        // Raised before SendEvent, which reports the number with this solution included.
        NumberOfTimesSolvedThisGame++;
        SendEvent(true);
    }

    // The end

    public void CloseAndStopSolver(SolverWindowCloseReason closeReason)
    {
        if (!IsSolverWindowOpen) return;
        Analytics.LogCrashlytics("CloseAndStopSolver called");
        StopSolving();
        StopAllRoutines();
        IsPlayingForwardMoves = false;
        // Has to come before the player window is closed, as it asks whether that is open: only
        // then are there taps to report.
        if (Ui.IsWindowOpen(WindowType.SOLVER_PLAYER)) RecordCloseSolverStatistics(closeReason);
        Close(WindowType.SOLVER_LOADING);
        Close(WindowType.SOLVER_PLAYER);
        Close(WindowType.SOLVER_AD_MANAGEMENT);
        IsSolverWindowOpen = false;
        Ui.SolverClosed();
    }

    /// <summary>
    /// This only asks: the thread ends when the search next checks the signal.
    /// </summary>
    private void StopSolving() => search?.Stop();

    private static void Close(WindowType window) => Ui.CloseWindow(window, shouldPlaySfx: false, mayResumeTime: true);
}
