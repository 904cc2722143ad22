namespace Calyra.Solitaire;

/// <summary>What a journey's level shows on the table: nothing yet.</summary>
public sealed partial class GameCanvasUIManager
{
    public void ShowJourneyBanner() { }
    public void ShowJourneyCountdown(string text) { }
}
