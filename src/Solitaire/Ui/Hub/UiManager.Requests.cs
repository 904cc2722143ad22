/*
 * Turns the player's clicks into calls on the running game, and holds them back while no game is
 * being played or a card is dragged. Hints also wait until moving cards have landed; undo does
 * not.
 */
namespace Calyra.Solitaire;

// What the player asks for while he plays.
public sealed partial class UiManager
{
    private bool IsBoardAtRest => !IsDragInProcess && !IsMovementInProcess;

    private bool CanPlayerAct => game is { GameState: SolitaireGameState.DURING_GAME };

    public void UndoClicked()
    {
        // CanPlayerAct matches a game that is not null, which is why game! holds below.
        if (!CanPlayerAct) return;
        if (!game!.Rules.IsUndoAllowed)
        {
            ShowNotification(NotificationType.UNDO_NOT_POSSIBLE);
            return;
        }
        TerminateHintsAndNotifications();

        // Cards on their way arrive first: nobody has to wait for them before he clicks again.
        if (IsDragInProcess) return;
        Singletons.Instance.SolverManager!.CloseAndStopSolver(SolverWindowCloseReason.GAME_UNDO_TAPPED);
        game.PerformUndo();
        // The move taken back may be the one that made completing possible, so the offer goes with
        // it.
        if (InGameScreen.IsAutoCompleteShown && !game.IsAutoCompletePossible()) ShowAutoComplete(false);
    }

    public void HintClicked()
    {
        if (!CanPlayerAct) return;
        game!.MoveWasAttempted();
        if (IsBoardAtRest) game.ShowHints();
    }

    public void AutoCompleteClicked()
    {
        if (IsDragInProcess || game is null) return;
        TerminateHintsAndNotifications();
        game.StartAutoComplete();
        ShowAutoComplete(false);
    }

    public void DealFromStockShortcutClicked()
    {
        if (stockUI is null || game?.Stock is not { } stock) return;
        TerminateHintsAndNotifications();
        // The checks come after the hints have ended: a click on a moving board still clears them,
        // but draws nothing.
        if (!IsBoardAtRest || !CanPlayerAct) return;
        if (stock.TopCard?.CardUIConnector is CardUIConnector top) top.CardClicked();
        else stockUI.StockClicked();
    }
}
