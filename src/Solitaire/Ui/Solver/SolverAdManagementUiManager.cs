/*
 * Asks the player to watch again if the solver's state is WATCH_WHOLE_AD, and otherwise counts
 * down while the advertisement loads. Initialize makes that choice, so the state has to be set
 * before the window is initialized. When the countdown runs out, the solver is told and decides
 * what follows.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The player waits for the advertisement before the first solution, or has left it too early.</summary>
public sealed class SolverAdManagementUiManager : AbstractUiWindow
{
    private const float SecondsPerStep = 0.1f;

    private static SolverManager Solver => Singletons.Instance.SolverManager!;

    // Everything depends on the state.
    protected override void Build() { }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        if (Solver.SolverUiState == SolverUiState.WATCH_WHOLE_AD) AskToWatchAgain();
        else ShowLoading();
    }

    private void AskToWatchAgain()
    {
        var popup = Popup.On(Node, Kiv.Sorry);
        popup.Question(() => Localization.PleaseWatchTheEntireAdToUseTheSolver);
        popup.Answers(() => Localization.Cancel, CloseSelf, () => Localization.WatchAdAgain, Solver.SolverShowRewardAdAgain);
    }

    private void ShowLoading()
    {
        var popup = Popup.On(Node, Kiv.Thinking);
        var circle = SuitsCircle.On(new Node("Signs", popup.Content).Wants(-1, SuitsCircle.Size));
        var seconds = circle.Node.AddText(Look.BigNumber, Look.Ink, isNumber: true);
        popup.Title(() => Localization.LoadingAdWithDots(3));
        popup.Answer(() => Localization.Cancel, CloseSelf).Kind = ButtonKind.Soft;
        Run(ChangeLoadingText(circle, seconds.Node.Get<Wording>()!));
    }

    private IEnumerator<Wait?> ChangeLoadingText(SuitsCircle circle, Wording seconds)
    {
        // Whole seconds left, cut and not rounded: with 4.3 left it says 4, and during the last
        // second 0.
        seconds.Say(() => $"{(int)(Constants.SOLVER_TIME_LIMIT_TO_LOAD_AD_IN_SECONDS - SecondsPassed)}");
        // The text is refreshed after the wait, so it is worked out anew at every step of 0.1
        // seconds.
        for (; SecondsPassed < Constants.SOLVER_TIME_LIMIT_TO_LOAD_AD_IN_SECONDS; seconds.Refresh())
        {
            circle.Turn(SecondsPassed);
            yield return Wait.Seconds(SecondsPerStep);
        }
        Solver.SolverLoadingRewardAdCountdownEnded();
    }

    /// <summary>
    /// Counted from the solver's own start of loading, not from the opening of this window.
    /// </summary>
    private float SecondsPassed => World!.Time - Solver.AdLoadingCountdownStart;

    public override void CloseSelf()
    {
        // Sent before the solver is closed, as the seconds are read from it.
        Singletons.Instance.AnalyticsManager.SendSolverLoadingAdClosedEvent(UiManager.PlayedType, SecondsPassed);
        Solver.CloseAndStopSolver(SolverWindowCloseReason.CLOSE_BUTTON_TAPPED);
    }
}
