namespace Calyra.Solitaire;

// The solver's requests. Its button isn't shown yet.
public sealed partial class UiManager
{
    private static SolverManager Solver => Singletons.Instance.SolverManager!;

    public SolitaireType PlayedType => game?.SolitaireType ?? default;

    public void SolverClicked()
    {
        if (!CanPlayerAct) return;
        ShowAutoComplete(false);
        game!.MoveWasAttempted();
        if (!IsBoardAtRest) return;
        var install = Singletons.Instance.GameManager;
        var usage = install.GameManagerSnapshotData;
        if (usage.SolverTimesUsed++ == 0) usage.SolverFirstClick = install.GameManagerData.TotalDealsSinceInstall;
        Solver.StartSolvingCurrentGame();
    }

    public void OpenSolverLoadingRewardMessage() => Solver.OpenSolverLoadingRewardMessage();
    public void OpenSolverWatchUntilTheEndMessage() => Solver.OpenSolverWatchUntilTheEndMessage();
}
