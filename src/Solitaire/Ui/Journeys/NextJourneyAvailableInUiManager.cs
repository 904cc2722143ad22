/*
 * Shows a countdown in the colours of the next journey. Build makes the timer and Initialize runs
 * the shared countdown on it; when no time is left, the window closes and the map opens.
 */
namespace Calyra.Solitaire;

/// <summary>Counts the time to the next journey, then shows it.</summary>
public sealed class NextJourneyAvailableInUiManager : AbstractUiWindow
{
    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;

    private Wording timer = null!;

    public override bool HasWholeUnit => true;

    protected override void Build()
    {
        var design = JourneyDesign.Of(Journeys.GetNextJourneyId());
        var popup = Popup.On(Node, mascot: null);
        popup.AddJourneyHead(design, () => Localization.HangTight);
        popup.Message(() => Localization.NextJourneyWillStartIn);
        timer = popup.Content.AddTimer(new Tone(design.Overlay, design.LockIconOverlay));
        popup.Answer(() => Localization.Close, CloseSelf);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        // If the time is already up when the window opens, the countdown says nothing and goes
        // straight to closing and the map.
        Run(JourneyPanels.CountDown(timer, () =>
        {
            CloseSelf();
            UiManager.DisplayJourneyMap();
        }));
    }
}
