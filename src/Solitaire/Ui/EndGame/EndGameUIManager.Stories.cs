using Calyra.Engine;

namespace Calyra.Solitaire;

// The mascot's button, which leads to his album.
public sealed partial class EndGameUIManager
{
    private const float DiscInRow = 62, DiscInColumn = 56, DiscBesideButton = 76, DiscInPanel = 96;

    private KivIconEndGameUiConnector? kivIcon;

    private void ShowKivIcon(EndGameButtons buttons)
    {
        kivIcon = KivIconEndGameUiConnector.On(buttons.KivSlot,
            buttons.HasModeArea ? (IsPortrait ? DiscBesideButton : DiscInPanel) : IsPortrait ? DiscInRow : DiscInColumn,
            isTextBeside: !IsPortrait && !buttons.HasModeArea);
        if (!buttons.HasModeArea) buttons.KivSlot.Parent!.ShareTextSize();
        kivIcon.ShowKivIcon();
    }

    public void DisableKivButton() => kivIcon?.DisableKivButton();
    public void EnableKivButton() => kivIcon?.EnableKivButton();
    public void ShowFirstPieceProgress() => kivIcon?.ShowFirstPieceProgress();

    /// <summary>The album hides all of the results, which then needn't be drawn.</summary>
    public bool IsCovered
    {
        set => (Node.Get<CanvasGroup>() ?? Node.Add<CanvasGroup>()).Alpha = value ? 0 : 1;
    }

    /// <summary>The record of the win is already about the next picture.</summary>
    public void ShowAddKivCardToAlbumAnimation()
    {
        ShowFirstPieceProgress();
        if (WindowManager.IsWindowOpen(WindowType.KIV_STORIES_END_GAME)) Singletons.Instance.KivStoriesEndGameUiManager!.ShowAddCardToAlbumAnimation();
    }
}
