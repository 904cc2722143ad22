/*
 * Asks in a mail popup whether to add diagnostic data, and counts clicks on that same box. The
 * box's callback runs CountQuickClicks; a long enough run of clicks ends in TurnOnDeveloperMode,
 * which stores the mode and opens the options anew.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Takes suggestions by mail. Ten quick clicks on its box add the developers' window to the options.</summary>
public sealed class FeedbackUiManager : MailUiWindow
{
    private const int ClicksForDevelopers = 10;
    private const float SecondsBetweenClicks = 0.4f;

    private CheckBox box = null!;
    private double debug_lastToggleTime = double.NegativeInfinity;
    private int debug_toggleTimes;

    protected override string Subject => Localization.SendFeedback;
    protected override string Contact => Localization.ContactForFeedBack;
    protected override bool ShouldSendDiagnosticData => box.IsOn;

    protected override void Explain(Popup popup)
    {
        popup.Title(() => Localization.SendFeedback);
        popup.Explanation(() => Localization.SendFeedbackHeader);
        box = popup.Choice(() => Localization.AddDiagnosticData, isOn: true, _ => CountQuickClicks());
    }

    public override void ContinueFrom(AbstractUiWindow before)
    {
        // Keeps the tick of the window before, which has to be a FeedbackUiManager too.
        box.SetQuietly(((FeedbackUiManager)before).box.IsOn);
        base.ContinueFrom(before);
    }

    private void CountQuickClicks()
    {
        var now = World!.PreciseTime;
        // The first click comes infinitely long after the start value, so it counts 1. A pause of
        // 0.4 seconds or more also starts again at 1.
        debug_toggleTimes = now - debug_lastToggleTime < SecondsBetweenClicks ? debug_toggleTimes + 1 : 1;
        debug_lastToggleTime = now;
        // Equality, so that an eleventh quick click does not do it again.
        if (debug_toggleTimes == ClicksForDevelopers) TurnOnDeveloperMode();
    }

    /// <summary>Who clicked by chance keeps the game that he saved.</summary>
    private void TurnOnDeveloperMode()
    {
        var storage = Singletons.Instance.SaveLoadManager;
        if (!storage.IsManuallySavedGameExists()) storage.Debug_SaveGame();
        storage.SaveDevModeData(1);
        CloseSelf();
        WindowManager.ReplaceWindow(WindowType.OPTIONS, WindowType.OPTIONS, shouldPlaySfx: false);
    }
}
