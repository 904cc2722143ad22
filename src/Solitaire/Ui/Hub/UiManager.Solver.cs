/*
 * Passes requests between the solver, its player window and the running game. SolverClicked
 * withdraws the offer to complete the game and starts solving once the board is at rest;
 * SolverClosed brings the offer back if it still applies.
 */
namespace Calyra.Solitaire;

// The solver's requests. Players have no button for it: the workbench asks.
public sealed partial class UiManager
{
    private static SolverManager Solver => Singletons.Instance.SolverManager!;
    /// <summary>
    /// A destroyed player counts as none, so the calls through ?. below do nothing after its end.
    /// </summary>
    private static SolverPlayerUiManager? SolverPlayer => Singletons.Instance.SolverPlayerUiManager is { IsDestroyed: false } player ? player : null;

    public SolitaireType PlayedType => game?.SolitaireType ?? default;

    public void SolverClicked()
    {
        if (!CanPlayerAct) return;
        ShowAutoComplete(false);
        game!.MoveWasAttempted();
        if (!IsBoardAtRest) return;
        var install = Singletons.Instance.GameManager;
        var usage = install.GameManagerSnapshotData;
        // The count is compared before it is raised: at the first use it is 0, the number of deals
        // so far is stored, and the count becomes 1. Later uses leave SolverFirstClick alone.
        if (usage.SolverTimesUsed++ == 0) usage.SolverFirstClick = install.GameManagerData.TotalDealsSinceInstall;
        Solver.StartSolvingCurrentGame();
    }

    public void OpenSolverLoadingRewardMessage() => Solver.OpenSolverLoadingRewardMessage();
    public void OpenSolverWatchUntilTheEndMessage() => Solver.OpenSolverWatchUntilTheEndMessage();

    public void SolverFinished() => Singletons.Instance.SolverLoadingUiManager!.ShowState();
    public void SolverPlaybackChanged() => SolverPlayer?.ShowPlayback();
    private static void SetSolverPlayerWindowPlace() => SolverPlayer?.SetPlayerWindowPlace();

    public void SolverClosed()
    {
        // A game already completing itself needs no offer, and without a game the pattern fails.
        if (game is { GameState: not SolitaireGameState.AUTO_COMPLETE } && game.IsAutoCompletePossible()) ShowAutoComplete(true);
    }
}
