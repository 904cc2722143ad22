namespace Calyra.Solitaire;

// What only exists on a screen. The slot of a window is null until it has opened for the first time.
public sealed partial class Singletons
{
    public EndGameThemesLevelUnlockedPopupUiManager? EndGameLevelUnlockedPopupUiManager { get; set; }
    public EndGameUIManager? EndGameUIManager { get; set; }

    /// <summary>Null until the program has started.</summary>
    public GameCanvasUIManager? GameCanvasUIManager { get; set; }
    public AllElementsForUIFromInspector InspectorData { get; set; } = null!;
    public KivStoriesEndGameUiManager? KivStoriesEndGameUiManager { get; set; }
    public LeaderboardUIManager? LeaderboardUIManager { get; set; }
    public LoadingUiManager LoadingUiManager { get; set; } = null!;
    public OnboardingUiManager? OnboardingUiManager { get; set; }
    public SolverLoadingUiManager? SolverLoadingUiManager { get; set; }
    public SolverPlayerUiManager? SolverPlayerUiManager { get; set; }
    public StatisticsUIManager? StatisticsUIManager { get; set; }
    public ThemesRewardErrorUiManager? ThemesRewardAdErrorUiManager { get; set; }
    public ThemesUiManager? ThemesUiManager { get; set; }

    /// <summary><see cref="OutsidePanels"/> for those who know that there is a screen.</summary>
    public TopSheet? TopSheet => (TopSheet?)OutsidePanels;

    /// <summary><see cref="UIManager"/> for those who know that there is a screen.</summary>
    public UiManager UiHub => (UiManager)UIManager;
    public WindowManager WindowManager { get; set; } = null!;
}
