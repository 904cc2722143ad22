namespace Calyra.Solitaire;

/// <summary>
/// Where the player stands between the journeys at one moment. All of it follows from the stored progress and the clock.
/// </summary>
/// <param name="Current">Can be played now, or is played already.</param>
/// <param name="Previous">The last one that has ended.</param>
/// <param name="Next">Comes after the current one.</param>
/// <param name="LeftCooldown">Seconds until there may be a new journey after the previous one.</param>
public sealed record JourneySchedule(JourneySetup? Current, JourneySetup? Previous, JourneySetup? Next, int LeftCooldown)
{
    /// <summary>Also puts down that a journey's time has run out.</summary>
    public static JourneySchedule Look()
    {
        var now = Singletons.Instance.GameManager.GetSecondsSinceInstall();
        var stored = Singletons.Instance.SaveLoadManager.LoadAllJourneysProgresses();
        var journeys = JourneySetup.All.Select(setup => (Setup: setup, Progress: stored.Of(setup.JourneyId))).ToList();
        JourneySetup? previous = null;
        var cooldown = 0;
        foreach (var (setup, progress) in journeys)
        {
            var end = progress.StartSeconds + setup.DurationInSeconds;
            if (progress is { IsOver: false, MapOpened: true } && end <= now) progress.JourneysTimeIsOver(end);
            if (!progress.IsOver) continue;
            previous = setup;
            // The clock was ahead when it ended.
            cooldown = progress.EndSeconds > now ? 0 : progress.EndSeconds + setup.CooldownAfterInSeconds - now;
        }
        var current = journeys.Find(journey => !journey.Progress.IsOver
            && (journey.Progress.MapOpened || journey.Progress.StartedFromDevTools || cooldown <= 0)).Setup;
        var next = journeys.Find(journey => journey.Progress is { IsOver: false, MapOpened: false } && journey.Setup != current).Setup;
        return new JourneySchedule(current, previous, next, cooldown);
    }
}
