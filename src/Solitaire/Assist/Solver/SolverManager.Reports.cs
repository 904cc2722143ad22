/*
 * Keeps the solver's counters in the snapshot data and passes the same facts to statistics and
 * analytics. SendEvent reports a failure when it is shown, but a solution only when its player
 * window opens. RecordCloseSolverStatistics runs while the solver is closing, and needs the
 * player's taps and the count of solutions as they were.
 */
namespace Calyra.Solitaire;

// What statistics and analytics hear.
public sealed partial class SolverManager
{
    private void SendEvent(bool wasSolved)
    {
        var (played, usage) = (game!, GameManager.GameManagerSnapshotData);
        Singletons.Instance.StatisticsManager.RecordSolverUsed(played.SolitaireType, wasCanceled: false, wasSolved);
        if (wasSolved) usage.SolverTimesSolved++;
        else usage.SolverTimesNotSolved++;
        if (GameManager.CurrentGameData is { } data) Analytics.SolverSolved(data, played.InGameStats, wasSolved, NumberOfTimesSolvedThisGame);
    }

    private void RecordCloseSolverStatistics(SolverWindowCloseReason closeReason)
    {
        var usage = GameManager.GameManagerSnapshotData;
        // A validation error matches no case: it raises no counter, but is still sent to analytics
        // below.
        switch (closeReason)
        {
            case SolverWindowCloseReason.CLOSE_BUTTON_TAPPED: usage.SolverPlayerClose++; break;
            case SolverWindowCloseReason.END_GAME_WIN: usage.SolverPlayerWin++; break;
            case SolverWindowCloseReason.END_GAME_LOSE: usage.SolverPlayerLose++; break;
            case SolverWindowCloseReason.CARD_MANUALLY_MOVED or SolverWindowCloseReason.GAME_UNDO_TAPPED: usage.SolverPlayerManual++; break;
        }
        Analytics.SolverPlayerUsageEvent(game!.SolitaireType, NumberOfTimesSolvedThisGame, closeReason,
            PlayerTaps.Forward, PlayerTaps.Backward, PlayerTaps.Autoplay, PlayerTaps.Pause);
    }
}
