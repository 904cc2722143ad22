using Calyra.Engine;

namespace Calyra.Solitaire;

// The keyboard, and the ways back.
public sealed partial class UiManager
{
    private void ReadKeys()
    {
        // The program is still starting, or the player's hand is full.
        if (game is null || IsDragInProcess || TopSheet.IsInUse || shouldIgnoreClicksOnTopMenuButtons) return;
        var input = World!.Input;
        if (input.WasPressed(Key.Escape))
        {
            BackClicked();
            return;
        }
        if (Windows.AreAnyWindowsOpen()) return;
        if (input.WasPressed(Key.P)) Singletons.Instance.GameManager.PauseGameIfOneBeingPlayed();
        else if (input.WasPressed(Key.U) || input.WasPressed(Key.Backspace)) UndoClicked();
        else if (input.WasPressed(Key.H)) HintClicked();
        else if (input.WasPressed(Key.Space)) DealFromStockShortcutClicked();
        else return;
        Singletons.Instance.GameManager.GameManagerSnapshotData.WasKeyboardUsed = 1;
    }

    public void BackClicked()
    {
        if (Windows.CloseOpenList()) return;
        switch (Windows.GetTopWindowBackBehaviour())
        {
            case WindowBackBehaviour.WINDOW_SPECIFIC_BACK_BEHAVIOUR:
                Windows.BackClickedTopWindow();
                break;
            case WindowBackBehaviour.CLOSE_WINDOW:
                Windows.CloseTopWindow();
                break;
            default:
                // A desktop program that vanished at a stray key would lose the player's trust: ask first.
                Windows.ReplaceWindow(WindowType.IN_GAME_MENU, WindowType.SHOULD_QUIT_APP, shouldPlaySfx: true);
                break;
        }
    }
}
