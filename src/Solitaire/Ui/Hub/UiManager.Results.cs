using Calyra.Engine;

namespace Calyra.Solitaire;

// What the road of a game asks of the screen, up to the results of a win.
public sealed partial class UiManager
{
    private Routine? endGameDisplay;

    /// <summary>Of the last won game.</summary>
    public EndGameUiData? EndGameUiData { get; private set; }

    public bool OpenWindow(WindowType windowType, bool shouldPlaySfx = true)
    {
        Windows.OpenWindow(windowType, shouldPlaySfx);
        return true;
    }

    public void CloseWindow(WindowType windowType, bool shouldPlaySfx, bool mayResumeTime = false)
    {
        if (Windows.IsWindowOpen(windowType)) Windows.CloseWindow(windowType, mayResumeTime, shouldPlaySfx);
    }

    public void CloseTopWindow() => Windows.CloseTopWindow();

    public bool IsWindowOpen(WindowType windowType) => Windows.IsWindowOpen(windowType);

    public WindowType? GetTopWindow() => Windows.GetTopWindow();

    public void CloseAllWindows()
    {
        Windows.CloseAll();
        InGameScreen.ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.MENU_CLOSED);
    }

    public void ShowGameSaved() => ShowNotification(NotificationType.GAME_SAVED);

    public void DisplayEndGame(EndGameUiData endGameUiData)
    {
        TerminateHintsAndNotifications();
        Singletons.Instance.GameManager.DestroyBannerAd();
        EndGameUiData = endGameUiData;

        // Read while the last cards still move.
        _ = Task.Run(static () => Drawings.Sheet("progress/win"));
        _ = Task.Run(static () => Dictionaries.EndGameAnimations);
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
        if (this.game != game || game is not { GameState: SolitaireGameState.GAME_FINISHED }) yield break;

        // Whatever was opened meanwhile would lie under the results, and come back after them.
        Windows.CloseAll();
        Windows.OpenWindow(WindowType.END_GAME, shouldPlaySfx: false);
    }

    // The flight of the cards

    /// <summary>The pictures of the last wins.</summary>
    public Queue<EndGameAnimationName> ShownEndGameAnimations { get; } = new();

    /// <summary>Until the next game the layout has no places for them.</summary>
    private bool haveCardsTakenOff;

    /// <summary>From the lowest to the highest, turned up, with copies of the first one where the flight needs more.</summary>
    public List<CardUIConnector> TakeCardsOffBoard(int atLeast)
    {
        haveCardsTakenOff = true;
        var cards = Data.boardAreaRT.FindAll<CardUIConnector>(includeInactive: false);
        if (cards.Count == 0) return cards;
        foreach (var card in cards)
            if (!card.Card.IsFacingFront) card.Card.Flip(isFacingFront: true, shouldChangeImage: true);
        var first = CardsUIConnectors.Find(cards.Contains)!;
        while (cards.Count < atLeast)
        {
            var copy = (CardUIConnector)CreateUICard(first.Card);
            copy.AdjustToLayout();
            copy.Node.AnchoredPosition = first.Node.AnchoredPosition;
            copy.IsCovered = true;
            copy.Node.MoveToBack();
            cards.Add(copy);
        }
        return cards;
    }
}
