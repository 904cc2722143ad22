namespace Calyra.Solitaire;

// For developers, who can't play a week for every look at the end of a journey.
public sealed partial class JourneysManager
{
    /// <summary>Any level of the journey can be started.</summary>
    public void TurnOnDebugMode() => isDebugging = true;

    public void TurnOffDebugMode() => isDebugging = false;

    /// <summary>Despite its name: the time is over at once.</summary>
    public void CurrentJourneyOneMinuteLeft()
    {
        if (JourneySchedule.Look().Current is { } journey) ProgressOf(journey).JourneysTimeIsOver(GameManager.GetSecondsSinceInstall());
    }

    public void CurrentJourneyGetFirstBadge() => SolveUpToBadge(JourneyBadgeType.BRONZE);
    public void CurrentJourneyGetSecondBadge() => SolveUpToBadge(JourneyBadgeType.SILVER);
    public void FinishJourney() => SolveUpToBadge(JourneyBadgeType.GOLD);

    private void SolveUpToBadge(JourneyBadgeType badge)
    {
        if (JourneySchedule.Look().Current is { } journey) SolveUpTo(journey, journey.Keys.Levels.First(level => journey.Keys.BadgeOf(level) == badge), showProgress: true);
    }

    /// <param name="levelNum">Counted from 1: the next one to play.</param>
    public void SetCurrentJourneyLevel(int levelNum)
    {
        if (JourneySchedule.Look().Current is { } journey) SolveUpTo(journey, levelNum - 2, showProgress: false);
    }

    private void SolveUpTo(JourneySetup journey, int level, bool showProgress)
    {
        ProgressOf(journey).LevelSolved(level, journey.Levels.Count, journey.Keys.StageAfter(level + 1));
        ShowMap(new JourneyMapData(journey, level + 1, showProgress), shouldPlaySfx: false);
    }

    public void StartNextJourney()
    {
        var schedule = JourneySchedule.Look();
        if (schedule.Current is { } current) JourneyTimeIsOver(current.JourneyId, GameManager.GetSecondsSinceInstall());
        if (schedule.Next is { } next) ProgressOf(next).JourneyStartedFromDevTools();
        DisplayJourney(CurrentType);
    }

    /// <summary>Shows the map of the journey with the next id, if there is one.</summary>
    public void ChangeJourneySetup()
    {
        if (CurrentMapData is not { } map) return;
        var id = (map.JourneyId + 1) % JourneySetup.All.Count;
        if (JourneySetup.All.FirstOrDefault(journey => journey.JourneyId == id) is { } other) ShowMapOf(id, ProgressOf(other).LastSolvedLevel + 1, showProgress: false);
    }

    /// <summary>Only to look at: the player's progress stays as it is.</summary>
    public void ShowMapOf(int journeyId, int solvedLevels, bool showProgress) =>
        ShowMap(new JourneyMapData(JourneySetup.All.First(journey => journey.JourneyId == journeyId), solvedLevels, showProgress), shouldPlaySfx: false);
}
