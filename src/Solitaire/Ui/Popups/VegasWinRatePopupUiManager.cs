using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Explains that Vegas is played for points. It comes softly, over a game that has just been dealt.</summary>
public sealed class VegasWinRatePopupUiManager : AbstractUiWindow
{
    private const float FadeSeconds = 1, SecondsBeforeFade = 1;

    private CanvasGroup canvasGroup = null!;

    protected override void Build()
    {
        canvasGroup = Node.Add<CanvasGroup>(fade => fade.LocksUnseen = true);
        var popup = Popup.On(Node, Kiv.Happy, IsPortrait ? 890 : 1100);
        popup.Question(() => Localization.VegasIsAboutGettingPoints);
        popup.Explanation(() => Localization.VegasGoalToGetAsManyPointsAsPossible);
        popup.Answer(() => Localization.Close, CloseSelf);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        canvasGroup.Alpha = 0;
        Run(CalyraCommon.FadeCanvasGroup(canvasGroup, FadeSeconds, 0, 1, SecondsBeforeFade));
    }
}
