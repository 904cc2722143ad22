/*
 * Shows the help text for the ladder, either at once or, when the shared ladder data asks for a
 * delay, through a routine that keeps the window invisible for 0.8 seconds and then fades it in
 * over 0.3.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Explains the ladder. It comes by itself when the player sees the ladder for the first time.</summary>
public sealed class ZivodazUraHelpUIManager : AbstractUiWindow
{
    private const float fadeDuration = 0.3f, durationToWaitBeforeAutoHelp = 0.8f;

    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Happy);
        popup.Title(() => Localization.ZivodazUra);
        popup.Explanation(() => Localization.ZivodazUraHelp()).HorizontalAlignment = TextAlignment.Left;
        popup.Answer(() => Localization.Close, CloseSelf);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        if (UiManager.ZivodazUraUiData is { ShowHelpWithDelay: true } ladder) Run(AppearLater(ladder, Node.Add<CanvasGroup>()));
    }

    /// <summary>What can't be seen yet can't be closed either.</summary>
    private IEnumerator<Wait?> AppearLater(ZivodazUraUiData ladder, CanvasGroup group)
    {
        (group.Alpha, group.Interactable) = (0, false);
        yield return Run(CalyraCommon.Pause(durationToWaitBeforeAutoHelp));
        // Cleared after the pause and not before it, so a routine stopped while still waiting
        // leaves the flag set, and the next opening is delayed again.
        ladder.ShowHelpWithDelay = false;
        group.Interactable = true;
        yield return Run(CalyraCommon.FadeCanvasGroup(group, fadeDuration, 0, 1));
    }

    public override void CloseSelf()
    {
        UiManager.ZivodazUraHelpClosed();
        base.CloseSelf();
    }
}
