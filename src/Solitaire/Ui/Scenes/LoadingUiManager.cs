using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Covers the table while the program starts, and falls as a curtain between the chapters of the guided game.</summary>
public sealed class LoadingUiManager : Component
{
    private const float CurtainSeconds = 0.83f;

    /// <summary>Shorter: the player waits for the table.</summary>
    private const float StartSeconds = 0.3f;
    private const float TurnPerSecond = 240;

    /// <summary>Fainter than this, the player sees what he clicks on.</summary>
    private const float LeastCover = 0.7f;

    private Routine? turning;

    public CanvasGroup CanvasGroup { get; set; } = null!;
    public CanvasGroup Pictures { get; set; } = null!;
    public Node TurningImage { get; set; } = null!;

    protected override void OnCreated() => Singletons.Instance.LoadingUiManager = this;

    protected override void OnEnabled() => turning ??= Run(Turn());

    private IEnumerator<Wait?> Turn()
    {
        while (true)
        {
            TurningImage.Rotation -= new Vector3(0, 0, TurnPerSecond * World!.DeltaTime);
            yield return null;
        }
    }

    public void FadeoutAndClose() => Run(FadeOut(StartSeconds));

    private IEnumerator<Wait?> FadeOut(float seconds)
    {
        yield return Run(FadeTo(0, seconds));
        turning?.Stop();
        Log.Information("The table is in sight");
        Node.IsActive = false;
    }

    /// <summary>Nothing of the table is seen.</summary>
    public bool IsShut => Node.IsActive && CanvasGroup.Alpha >= 1;

    public void FadeInOutOnboarding()
    {
        TurningImage.IsActive = false;

        // At the start, who clicks waits for the table; here he had to do with the lesson before.
        Node.Get<PointerLayer>()!.Exit = LayerExit.Answer;
        Run(Curtain());
    }

    private IEnumerator<Wait?> Curtain()
    {
        CanvasGroup.Alpha = 0;
        CanvasGroup.TakesTouches = true;
        yield return Run(FadeTo(1, CurtainSeconds));
        yield return Wait.Seconds(0.8f);
        yield return Run(FadeOut(CurtainSeconds));
    }

    /// <summary>Steady in time, but the one long frame in which the game is dealt counts as a short one.</summary>
    private IEnumerator<Wait?> FadeTo(float target, float seconds)
    {
        for (var longestFrame = 1 / 30f; CanvasGroup.Alpha != target; longestFrame = World.LongestFrame)
        {
            yield return null;
            var step = Math.Min(World!.DeltaTime, longestFrame) / seconds;
            CanvasGroup.Alpha = Math.Clamp(target, CanvasGroup.Alpha - step, CanvasGroup.Alpha + step);
            CanvasGroup.TakesTouches = target > 0 || CanvasGroup.Alpha > LeastCover;

            // Gone before the cards behind them can be told apart.
            Pictures.Alpha = Math.Max(0, 3 * CanvasGroup.Alpha - 2);
        }
    }
}
