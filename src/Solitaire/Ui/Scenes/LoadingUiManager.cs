using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Covers the table while the program starts, and falls as a curtain between the chapters of the guided game.</summary>
public sealed class LoadingUiManager : Component
{
    private const float OpacityPerSecond = 1.2f;
    private const float TurnPerSecond = 240;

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

    /// <summary>The game behind it can be played from now on.</summary>
    public void FadeoutAndClose() => Run(FadeOut());

    private IEnumerator<Wait?> FadeOut()
    {
        CanvasGroup.TakesTouches = false;
        yield return Run(FadeTo(0));
        turning?.Stop();
        Node.IsActive = false;
    }

    /// <summary>Nothing of the table is seen.</summary>
    public bool IsShut => Node.IsActive && CanvasGroup.Alpha >= 1;

    public void FadeInOutOnboarding()
    {
        TurningImage.IsActive = false;
        Run(Curtain());
    }

    private IEnumerator<Wait?> Curtain()
    {
        CanvasGroup.Alpha = 0;
        CanvasGroup.TakesTouches = true;
        yield return Run(FadeTo(1));
        yield return Wait.Seconds(0.8f);
        yield return Run(FadeOut());
    }

    /// <summary>Steady in time, but the one long frame in which the first game is dealt takes no more than a step.</summary>
    private IEnumerator<Wait?> FadeTo(float target)
    {
        while (CanvasGroup.Alpha != target)
        {
            yield return null;
            var step = OpacityPerSecond * Math.Min(World!.DeltaTime, 1 / 30f);
            CanvasGroup.Alpha = Math.Clamp(target, CanvasGroup.Alpha - step, CanvasGroup.Alpha + step);

            // Gone before the cards behind them can be told apart.
            Pictures.Alpha = Math.Max(0, 3 * CanvasGroup.Alpha - 2);
        }
    }
}
