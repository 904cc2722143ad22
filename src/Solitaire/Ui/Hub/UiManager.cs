using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The screen's proportions, long side to short side.</summary>
public enum AspectRatioType { MEDIUM = 0, WIDE = 1, NARROW = 2 }

/// <summary>
/// The hub between the running game, the board's views, the windows and everybody who wants to show something.
/// Each of its files is about one of them.
/// </summary>
public sealed partial class UiManager : Component, IUiManager, IEachFrame
{
    private BaseGameController? game;

    private static OptionsManager OptionsManager => Singletons.Instance.OptionsManager;
    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static GameCanvasUIManager InGameScreen => Singletons.Instance.GameCanvasUIManager!;
    private AllElementsForUIFromInspector Data => Singletons.Instance.InspectorData;

    /// <summary>The present language, replaced as a whole by every change of it.</summary>
    public BaseLocalization Localization { get; private set; } = null!;

    public GameCanvasUiData GameCanvasUiData { get; } = new();

    protected override void OnCreated()
    {
        Singletons.Instance.UIManager = this;

        // The window isn't seen yet: its first picture already has the player's colours and shape.
        World!.IsDark = OptionsManager.DarkMode;
        SetStatusBar(OptionsManager.IsToShowStatusBar);
        RecordScreen();
    }

    public void EachFrame()
    {
        FollowScreen();
        ReadKeys();
    }

    public void PauseGame() => Singletons.Instance.Game?.PauseGame();

    public void ResumeGame()
    {
        if (Singletons.Instance.GameManager is not { IsGameInProgress: true }) return;
        Singletons.Instance.Game!.ResumeGame();
        Singletons.Instance.GameManager.ShowOrHideAdsBanner();
    }

    public void PlaySFX(SoundableActions action) => PlaySFX(action, secondsToLanding: 0);

    private void PlaySFX(SoundableActions action, float secondsToLanding)
    {
        if (Windows.IsRebuilding) return;
        Singletons.Instance.AudioManager!.PlaySFX(action, game?.GameState ?? SolitaireGameState.INITIALIZING, secondsToLanding);
    }
}
