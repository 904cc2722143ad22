using Calyra.Engine;

namespace Calyra.Solitaire;

// What the road of a game asks of the screen, up to the results of a win.
public sealed partial class UiManager
{
    private Routine? endGameDisplay;

    /// <summary>Of the last won game.</summary>
    public EndGameUiData? EndGameUiData { get; private set; }

    public bool OpenWindow(WindowType windowType)
    {
        Windows.OpenWindow(windowType, shouldPlaySfx: true);
        return Windows.IsWindowOpen(windowType);
    }

    public bool IsWindowOpen(WindowType windowType) => Windows.IsWindowOpen(windowType);

    public void CloseAllWindows()
    {
        Windows.StartGameRequested();
        InGameScreen?.ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.MENU_CLOSED);
    }

    public void ShowGameSaved() => ShowNotification(NotificationType.GAME_SAVED);

    /// <summary>How much of the board and of the in-game screen is seen, from 0 to 1.</summary>
    public void ShowBoard(float part)
    {
        foreach (var layer in (ReadOnlySpan<Node>)[Data.boardAreaRT, Windows.GameLayer])
        {
            var group = layer.Get<CanvasGroup>() ?? layer.Add<CanvasGroup>();
            group.Alpha = part;
        }
    }

    public void DisplayEndGame(EndGameUiData endGameUiData)
    {
        TerminateHintsAndNotifications();
        Singletons.Instance.GameManager.DestroyBannerAd();
        EndGameUiData = endGameUiData;
        endGameDisplay?.Stop();
        endGameDisplay = Run(ShowResultsWhenCardsLieStill());
    }

    private IEnumerator<Wait?> ShowResultsWhenCardsLieStill()
    {
        var game = this.game;
        yield return Wait.Until(() => !IsMovementInProcess || this.game != game);
        if (this.game != game) yield break;
        GameEnded();
        PlaySFX(SoundableActions.AUTOCOMPLETE_ENDED);
        yield return Wait.Seconds(Constants.END_GAME_SCREEN_DELAY);
        if (this.game == game && game is { GameState: SolitaireGameState.GAME_FINISHED }) Windows.OpenWindow(WindowType.END_GAME, shouldPlaySfx: false);
    }
}
