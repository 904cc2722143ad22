/*
 * Shows a turning circle and a changing text while the solver works, then fades over to a check or
 * a cross. ShowState reads the solver's state and picks one of these; Initialize calls it first,
 * and it can be called again when the state has changed. The circle's routine is kept in a field,
 * so that the result can stop it. Button and back key share one rule: what is not interactable
 * doesn't close.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The player waits for the solver, and learns whether there is a solution.</summary>
public sealed class SolverLoadingUiManager : AbstractUiWindow
{
    private const float TIME_TO_WAIT_BEFORE_FIRST_STILL_SOLVING_MESSAGE = 7;
    private const float TIME_TO_WAIT_BEFORE_SECOND_STILL_SOLVING_MESSAGE = 15;
    private const float SecondsPerStep = 0.1f, FadeSeconds = 1;
    private const float SignSize = 190, TextHeight = 116;

    private Popup popup = null!;
    private SuitsCircle circle = null!;
    private CanvasGroup circleFade = null!;
    private Node signs = null!;
    private Wording text = null!;
    private PushButton button = null!;
    private Routine? turning;

    private static SolverManager Solver => Singletons.Instance.SolverManager!;

    protected override void Build()
    {
        Singletons.Instance.SolverLoadingUiManager = this;
        popup = Popup.On(Node, Kiv.Thinking);
        signs = new Node("Signs", popup.Content).Wants(-1, SuitsCircle.Size);
        circle = SuitsCircle.On(signs);
        // The circle has a fade of its own, because the result's disc lies beside it under the
        // same node and fades the other way.
        circleFade = circle.Node.Add<CanvasGroup>();
        text = new Node("Message", popup.Content).Wants(-1, TextHeight).AddText(Look.Heading, Look.Ink).Node.Get<Wording>()!;
        button = popup.Answer(() => Localization.Cancel, CloseSelf);
        button.Kind = ButtonKind.Soft;
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        ShowState();
    }

    public void ShowState()
    {
        switch (Solver.SolverUiState)
        {
            case SolverUiState.SOLUTION_FOUND: ChangeLoadingToSolutionFound(); break;
            case SolverUiState.SOLUTION_NOT_FOUND: ChangeLoadingToSolutionNotFound(); break;
            // Any state without a result counts as still solving.
            default: turning = Run(ChangeLoadingImageAndText()); break;
        }
    }

    private IEnumerator<Wait?> ChangeLoadingImageAndText()
    {
        // Asked again at every Refresh. The longer time has to be tested first, since 16 seconds
        // are also more than 7; at exactly 7 it still says Solving.
        text.Say(() => SecondsPassed switch
        {
            > TIME_TO_WAIT_BEFORE_SECOND_STILL_SOLVING_MESSAGE => Localization.AlmostDone,
            > TIME_TO_WAIT_BEFORE_FIRST_STILL_SOLVING_MESSAGE => Localization.INeedALittleBitMoreTime,
            _ => Localization.Solving,
        });
        // At the time limit the circle merely stops. This loop changes no state: the result comes
        // through ShowState.
        for (; SecondsPassed < Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS; text.Refresh())
        {
            circle.Turn(SecondsPassed);
            yield return Wait.Seconds(SecondsPerStep);
        }
    }

    private float SecondsPassed => World!.Time - Solver.StartTime;

    private void ChangeLoadingToSolutionFound()
    {
        // With a solution found there is nothing left to cancel; BackClicked looks at the same
        // flag.
        button.Interactable = false;
        ShowResult(Kiv.Joy, "check", Look.Good, () => Localization.SolutionFound);
    }

    private void ChangeLoadingToSolutionNotFound()
    {
        // The button stays usable here, and its label now says what it does.
        button.Label!.Node.Get<Wording>()!.Say(() => Localization.Close);
        ShowResult(Kiv.Sorry, "close", Look.Ink2, () => Localization.CouldntFindASolution);
    }

    private void ShowResult(Picture mascot, string icon, Tone tone, Func<string> words)
    {
        // Null if the result was already there when the window opened. Otherwise the circle stands
        // still while it fades.
        turning?.Stop();
        text.Say(words);
        popup.Mascot = mascot;
        var disc = new Node("Result", signs).AtMiddle(0, 0, SignSize, SignSize);
        disc.AddPlate(new PlateStyle(tone));
        disc.AddIcon(icon, SignSize * 0.6f, Look.BrandInk);
        var discFade = disc.Add<CanvasGroup>(fade => fade.FadesAsOne = true);
        // Both change places within a second: after a quarter of it the circle is at 0.75 and the
        // disc at 0.25.
        this.Animate(FadeSeconds, Curve.Steady, t => (circleFade.Alpha, discFade.Alpha) = (1 - t, t));
    }

    /// <summary>Also counts as cancelled when there was no solution.</summary>
    public override void CloseSelf()
    {
        // Type and seconds are read and all records made before the solver is closed, which comes
        // last.
        var (type, manager) = (UiManager.PlayedType, Singletons.Instance.GameManager);
        Singletons.Instance.StatisticsManager.RecordSolverUsed(type, wasCanceled: true, wasSolved: false);
        Singletons.Instance.AnalyticsManager.SendSolverLoadingSolutionClosedEvent(type, SecondsPassed);
        manager.GameManagerSnapshotData.SolverTimesCancel++;
        Solver.CloseAndStopSolver(SolverWindowCloseReason.CLOSE_BUTTON_TAPPED);
    }

    public override void BackClicked()
    {
        if (button.Interactable) CloseSelf();
    }
}
