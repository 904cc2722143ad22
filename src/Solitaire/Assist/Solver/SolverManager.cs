namespace Calyra.Solitaire;

public enum SolverWindowCloseReason { CLOSE_BUTTON_TAPPED, CARD_MANUALLY_MOVED, GAME_UNDO_TAPPED, END_GAME_WIN, END_GAME_LOSE, SOLVER_VALIDATION_ERROR }

/// <summary>Solves nothing yet.</summary>
public sealed class SolverManager
{
    public bool IsSolverWindowOpen => false;
    public void InitializeForGame(BaseGameController game) { }
    public void CloseAndStopSolver(SolverWindowCloseReason closeReason) { }
    public void AfterRewardAdEarned() { }
}
