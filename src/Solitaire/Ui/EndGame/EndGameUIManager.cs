using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The win: the cards fly along a picture while a bar shows the way to the next reward, then come the results. The window
/// is opened anew whenever it changes its shape; <see cref="EndGameUiData"/> remembers how far it was.
/// </summary>
public sealed partial class EndGameUIManager : AbstractUiWindow
{
    private const float BACKGROUND_PANEL_FADE_IN_DURATION = 0.3f, GroundFadeSeconds = 0.5f, GroundStrength = 0.5f;

    private Routine? cardAnimation;
    private bool duringEndCardAnimation;
    private bool endGameScreenShown;

    private static EndGameUiData Results => UiManager.EndGameUiData!;
    private static ThemesRewardsEndGameUiData Levels => Results.LevelsEndGameUiData;
    private static GameCanvasUIManager InGameScreen => Singletons.Instance.GameCanvasUIManager!;
    private static GameManager GameManager => Singletons.Instance.GameManager;

    /// <summary>Between the table and the cards. Light texts need it on all but the darkest tables.</summary>
    private static Image Ground => Singletons.Instance.InspectorData.endGameGround;

    private static float GroundAlpha => Singletons.Instance.OptionsManager.BackgroundId
        is Constants.DEFAULT_BACKGROUND_ID or Constants.DEFAULT_BACKGROUND_ID_DARK_MODE ? 0 : GroundStrength;

    public override bool HasWholeUnit => true;

    protected override void Build()
    {
        Node.AddTouchArea();
        // The results, which stay, have a layer of their own.
        Node.Add<KeyboardPath>(flight => flight.PassesByItself = true);
    }

    // All texts are made with the window's parts, at every opening.
    public override void ChangeLanguage() { }

    protected override void OnEnabled()
    {
        OptionsManager.BackgroundChangedEvent += AdjustToBackground;
        OptionsManager.DarkModeChangedEvent += AdjustToDarkMode;
    }

    protected override void OnDisabled()
    {
        OptionsManager.BackgroundChangedEvent -= AdjustToBackground;
        OptionsManager.DarkModeChangedEvent -= AdjustToDarkMode;
    }

    private static void AdjustToBackground(int background) => Ground.Alpha = GroundAlpha;
    private static void AdjustToDarkMode(bool isOn) => Ground.Alpha = GroundAlpha;

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Singletons.Instance.EndGameUIManager = this;
        Node.DestroyChildren();
        (cardAnimation, duringEndCardAnimation, endGameScreenShown, kivIcon) = (null, false, false, null);
        Ground.StopAllRoutines();
        BuildFlight();
        Run(ShowWin());
    }

    private IEnumerator<Wait?> ShowWin()
    {
        if (Results is { IsFirstDisplay: true, WasAnnounced: false, PlayMode: PlayMode.JOURNEY })
        {
            Movement.StopAllJourneyRelevantCardsJumping();
            Ground.Run(CalyraCommon.FadeImage(Ground, GroundFadeSeconds, 0, GroundStrength));
            yield return Run(ObjectiveCompletedBanner.On(Node).Show());
        }
        yield return Run(ClearTable());
        cardAnimation = Run(FlyCards());
        yield return cardAnimation;
        if (!Levels.NewRewardUnlocked) levelBar.FadeOut();
        yield return Run(LetCardsLeave());
    }

    private static MovementManager Movement => Singletons.Instance.MovementManager;

    /// <summary>Only the cards stay. A window that was turned shows its bars again, which then go without a farewell.</summary>
    private IEnumerator<Wait?> ClearTable()
    {
        var places = UiManager.GetAllSolitaireUiConnectors().ToList();
        if (Results.WasAnnounced)
        {
            InGameScreen.ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.END_GAME_DARK_MODE_TURNED_ON);
            InGameScreen.HideStatsAndMenuBarBeforeEndGameAnimation();
            foreach (var place in places) place.ChangeOpacity(0);
            Ground.Alpha = GroundAlpha;
            yield break;
        }
        InGameScreen.ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.END_GAME_STARTED);
        yield return Run(CalyraCommon.Animate(BACKGROUND_PANEL_FADE_IN_DURATION, t =>
        {
            foreach (var place in places) place.ChangeOpacity(1 - t);
        }));
        InGameScreen.HideStatsAndMenuBarBeforeEndGameAnimation();
        Results.WasAnnounced = true;
        UiManager.PlaySFX(SoundableActions.GAME_WON_FROM_END_GAME);
        if (Results.PlayMode != PlayMode.JOURNEY) Ground.Run(CalyraCommon.FadeImage(Ground, GroundFadeSeconds, 0, GroundAlpha));
    }

    /// <summary>Shrinks the cards away, then come the results, unless a reward still waits for its answer.</summary>
    private IEnumerator<Wait?> LetCardsLeave()
    {
        if (duringEndCardAnimation) yield break;
        duringEndCardAnimation = true;
        if (Results is { AnimManager: { } flight, DidAllCardsDisappeared: false }) yield return Run(Vanish(flight));
        else
        {
            // The reward's popup may be closing, or open again with this window.
            yield return Wait.EndOfFrame;
            yield return Wait.EndOfFrame;
        }
        Results.DidAllCardsDisappeared = true;
        duringEndCardAnimation = false;
        if (!WindowManager.IsWindowOpen(WindowType.THEMES_REWARD_UNLOCKED_FROM_END_GAME)) ShowEndGameScreen();
    }

    /// <summary>The flight begins again, with the offer of a reward after it.</summary>
    public override void FinishMovements() { }

    public override void ContinueFrom(AbstractUiWindow before)
    {
        if (Results.DidAllCardsDisappeared && !WindowManager.IsWindowOpen(WindowType.THEMES_REWARD_UNLOCKED_FROM_END_GAME)) ShowEndGameScreen();
    }

    /// <summary>Another table comes, or another shape of the window.</summary>
    public override void OnClosing()
    {
        StopAllRoutines();
        Ground.Run(CalyraCommon.FadeImage(Ground, BACKGROUND_PANEL_FADE_IN_DURATION, Ground.Alpha, 0));
    }
}
