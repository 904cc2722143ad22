using Calyra.Engine;

namespace Calyra.Solitaire;

// A plain start: the services, then one game after another.
public sealed partial class GameManager
{
    public bool IsGameInProgress => Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME or SolitaireGameState.AUTO_COMPLETE };
    public bool OnboardingActive => CurrentGameData?.PlayMode == PlayMode.ONBOARDING;
    public bool ShouldLeaveSpaceForTopBanner => false;
    public bool ShouldLeaveSpaceForBottomBanner => false;

    protected override void OnCreated()
    {
        _ = new SaveLoadManager();
        _ = new OptionsManager();
        _ = new StatisticsManager();
        Singletons.Instance.JourneysManager = new JourneysManager();
        Singletons.Instance.SolverManager = new SolverManager();
    }

    protected override void OnFirstRun() => Singletons.Instance.UiHub.InitializeApp(isFirstAppRun: false);

    public void UIReady() => StartGameRequested(CurrentGameData ?? GameStartupData.SetNewGame(SolitaireType.KLONDIKE_1_CARD));

    public void StartGameRequested(GameStartupData game)
    {
        Singletons.Instance.UiHub.DestroyCurrentGame();
        Singletons.Instance.Timer.StopTimer();
        Singletons.Instance.WindowManager.StartGameRequested();
        CurrentGameData = game;
        var controller = Dictionaries.GamesDictionary[game.SolitaireType].GameController.Create<BaseGameController>(game.SolitaireType);
        if (game.SavedGame is { } saved) controller.Load(saved);
        else controller.New(game);
    }

    public void PauseGameIfOneBeingPlayed()
    {
        if (Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME } && !Singletons.Instance.UIManager.IsMovementInProcess)
            Singletons.Instance.WindowManager.OpenWindow(WindowType.IN_GAME_MENU, shouldPlaySfx: true);
    }

    public void WindowOpened(WindowType windowType) { }
}
