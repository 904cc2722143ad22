/*
 * Gives the player a bar with undo, autoplay, forward and a closing cross, which pass every tap on
 * to the solver; the moves themselves are played there. Build makes the bar and a short
 * explanation over it, Initialize places and hides them, and ShowPanel brings them in after a
 * pause. ShowPlayback copies the solver's state to the buttons, so it has to run after that state
 * has changed. CloseTutorial may be called at any time after Build, whether the explanation shows
 * or not.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Plays the solution on the table behind it. Nothing but its own panel is covered.</summary>
public sealed class SolverPlayerUiManager : AbstractUiWindow
{
    /// <summary>
    /// From the left the three buttons begin at 16, 294 and 632 and end at 894. That leaves 116 of
    /// the 1010 units for the cross.
    /// </summary>
    private const float Width = 1010, Height = 116, Inset = 16, StepWidth = 262, PlayWidth = 322;
    private const float AboveMenuBar = 12;
    private const float SecondsBeforePanel = 0.2f, tutorialFadeDuration = 0.3f, tutorialDuration = 4;

    private Node panel = null!;
    private PushButton rewind = null!;
    private PushButton play = null!;
    private CanvasGroup close = null!;
    private CanvasGroup tutorial = null!;
    private Routine? explaining;
    private bool isExplaining;

    private static SolverManager Solver => Singletons.Instance.SolverManager!;

    protected override void Build()
    {
        Singletons.Instance.SolverPlayerUiManager = this;
        Node.Add<KeyboardPath>();
        panel = new Node("Panel", Node) { Mirrors = false }.At(Side.Bottom, 0, 0, Width, Height);
        panel.Add<PointerLayer>();
        panel.AddPlate(PlateStyle.Glass with { Ground = Look.GlassBar });
        rewind = AddButton(Inset, StepWidth, ButtonKind.OnHead, "undo", () => Localization.Undo, RewindButtonClicked);
        play = AddButton(2 * Inset + StepWidth, PlayWidth, ButtonKind.Primary, "play", () => Localization.Autoplay, AutoPlayForwardButtonClicked);
        AddButton(3 * Inset + StepWidth + PlayWidth, StepWidth, ButtonKind.OnHead, "redo", () => Localization.Forward, ForwardButtonClicked);
        panel.ShareTextSize();
        var closeButton = panel.AddCross(ButtonKind.OnHead, CloseSelf, Buttons.InRow / 2);
        closeButton.Node.At(Side.Right, Inset, 0, Buttons.InRow, Buttons.InRow);
        close = closeButton.Node.Add<CanvasGroup>();
        BuildTutorial();
    }

    private PushButton AddButton(float x, float width, ButtonKind kind, string icon, Func<string> words, Action tapped)
    {
        var button = panel.AddButton(kind, words, Press, icon, Buttons.InRow);
        button.Node.At(Side.Left, x, 0, width, Buttons.InRow);
        button.Label!.Wrap = false;
        return button;

        void Press()
        {
            // Whoever presses a button has no more need of the explanation, so it goes before the
            // move is played.
            CloseTutorial();
            tapped();
        }
    }

    private void BuildTutorial()
    {
        // Hangs on the panel, with its lower edge 16 units above the panel's top: it moves and is
        // hidden together with it.
        var plate = new Node("Tutorial", panel) { Pivot = Side.Bottom, Anchor = Side.Top, AnchoredPosition = new(0, Inset), SizeDelta = new(Width, 256) };
        plate.AddPlate(PlateStyle.GlassNotice with { Radius = Look.LargeGroupRadius }).Touchable = false;
        plate.AddText(Look.Value, SKColors.White, () => Localization.SolverExplanation).Node.Fill(Look.Space3, Look.Space1, Look.Space3, Look.Space1);
        tutorial = plate.Add<CanvasGroup>(fade => fade.FadesAsOne = true);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        SetPlayerWindowPlace();
        CloseTutorial();
        ShowPlayback();
        // Hidden after everything on it is set, so that it appears in its final state.
        panel.IsActive = false;
        Run(ShowPanel());
    }

    /// <summary>The table is seen by itself for a moment.</summary>
    private IEnumerator<Wait?> ShowPanel()
    {
        yield return Run(CalyraCommon.Pause(SecondsBeforePanel));
        panel.IsActive = true;
        if (SolverManager.ShouldShowTutorial()) explaining = Run(ShowTutorial());
    }

    public override void ContinueFrom(AbstractUiWindow before)
    {
        // The window before has to be of this class too, or the cast throws. If it wasn't
        // explaining, this one is told to stop as well.
        if (!((SolverPlayerUiManager)before).isExplaining) CloseTutorial();
    }

    public void SetPlayerWindowPlace()
    {
        var bar = Singletons.Instance.GameCanvasUIManager!.menuBarRT;
        // The panel's height above the bottom is taken from the menu bar: with a bar at 0 that is
        // 150 high, it would be 162. Call this again when the bar has moved.
        panel.At(Side.Bottom, 0, bar.AnchoredPosition.Y + bar.Height + AboveMenuBar, Width, Height);
    }

    private IEnumerator<Wait?> ShowTutorial()
    {
        tutorial.Node.IsActive = isExplaining = true;
        // The cross comes in together with the explanation, but stays when that fades out. In all
        // this takes 0.3 + 4 + 0.3 seconds.
        yield return Run(CalyraCommon.FadeCanvasGroup([tutorial, close], tutorialFadeDuration, 0, 1));
        yield return Wait.Seconds(tutorialDuration);
        yield return Run(CalyraCommon.FadeCanvasGroup(tutorial, tutorialFadeDuration, 1, 0));
        CloseTutorial();
    }

    public void CloseTutorial()
    {
        explaining?.Stop();
        tutorial.Node.IsActive = isExplaining = false;
        // If the routine was stopped while fading in, the cross would else stay half transparent.
        close.Alpha = 1;
    }

    public void ForwardButtonClicked()
    {
        Solver.PlayerTaps.Forward++;
        Solver.PlaySolvingMove(SolverMovesPlayingDirection.FORWARD);
    }

    public void RewindButtonClicked()
    {
        Solver.PlayerTaps.Backward++;
        Solver.PlaySolvingMove(SolverMovesPlayingDirection.REWIND);
    }

    public void AutoPlayForwardButtonClicked()
    {
        // One button for two things: while forward moves are running a tap pauses them, otherwise
        // it starts them. The taps are counted apart.
        if (Solver.IsPlayingForwardMoves)
        {
            Solver.PlayerTaps.Pause++;
            Solver.PauseCurrentlyPlayingMoves();
            return;
        }
        Solver.PlayerTaps.Autoplay++;
        Solver.AutoPlaySolvingMoves(SolverMovesPlayingDirection.FORWARD);
        // Has to follow the start, or the button would still show the sign for play.
        ShowPlayback();
    }

    public void ShowPlayback()
    {
        play.ChangeIcon(Solver.IsPlayingForwardMoves ? "pause" : "play");
        // At the first move there is nothing to take back.
        rewind.Interactable = Solver.AreTherePreviousSolverMoves();
    }

    public override void CloseSelf() => Solver.CloseAndStopSolver(SolverWindowCloseReason.CLOSE_BUTTON_TAPPED);
}
