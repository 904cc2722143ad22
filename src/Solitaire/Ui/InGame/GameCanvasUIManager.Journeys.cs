using Calyra.Engine;

namespace Calyra.Solitaire;

// What a journey's level shows on the table.
public sealed partial class GameCanvasUIManager
{
    private JourneyBar journeyBar = null!;
    private JourneyBanner? journeyBanner;

    private void BuildJourneyBar() => journeyBar = JourneyBar.On(allStatsBarRT, IsPortrait);

    /// <summary>A screen that is made anew shows the banner again if it hasn't reached the bar yet.</summary>
    private void ShowJourney()
    {
        HideJourneyBanner();
        ShowJourneyLevelObjectiveOnStatsBar();
        UiManager.UpdateJourneyLevelTimeAndMovesLeft();
        if (UiManager.ShouldShowJourneyBanner()) ShowJourneyBanner();
    }

    /// <summary>Call it whenever the board has a new layout.</summary>
    public void ShowJourneyLevelObjectiveOnStatsBar()
    {
        journeyBar.Node.IsActive = IsJourney;
        if (IsJourney) journeyBar.ShowGoal();
    }

    public void ShowJourneyCountdown(string text) => journeyBar.ShowLeft(text);

    public void ShowJourneyBanner()
    {
        HideJourneyBanner();
        journeyBanner = JourneyBanner.On(Node, journeyBar, IsPortrait);
    }

    private void HideJourneyBanner()
    {
        if (journeyBanner.Exists()) journeyBanner.Node.Destroy();
        journeyBar.StopAllRoutines();
        journeyBar.Alpha = 1;
    }
}
