namespace Calyra.Solitaire;

/// <summary>
/// Where the player stands between the journeys at one moment. All of it follows from the stored progress and the clock, and
/// the clock may be wrong: with the right date every journey is again what it was.
/// </summary>
/// <param name="Current">Can be played now, or is played already.</param>
/// <param name="Previous">The last one that has ended.</param>
/// <param name="Next">Comes after the current one.</param>
/// <param name="LeftCooldown">Seconds until there may be a new journey after the previous one.</param>
public sealed record JourneySchedule(JourneySetup? Current, JourneySetup? Previous, JourneySetup? Next, int LeftCooldown)
{
    /// <summary>An install that seems to be older was made while the clock was behind.</summary>
    private static readonly int FirstDay = CalyraCommon.ConvertDateTimeToEpoch(CalyraCommon.ConvertJulianDateToDateTime(CalyraCommon.BASE_JULIAN_DATE_FOR_EXCEPTIONS));

    /// <summary>Also puts down that a journey's time has run out.</summary>
    public static JourneySchedule Look()
    {
        var now = Singletons.Instance.GameManager.GetSecondsSinceInstall();
        var stored = Singletons.Instance.SaveLoadManager.LoadAllJourneysProgresses();
        var journeys = JourneySetup.All.Select(setup => (Setup: setup, Progress: stored.Of(setup.JourneyId))).ToList();
        JourneySetup? previous = null;
        var (previousEnd, cooldown) = (Math.Max(0, FirstDay - Singletons.Instance.GameManager.GameManagerData.InstallationEpochDate), 0);
        foreach (var (setup, progress) in journeys)
        {
            if (progress is { IsOver: false, MapOpened: true })
            {
                // None begins before the install, before there was any, or before the end of the one before it.
                if (progress.StartSeconds < previousEnd && previousEnd <= now) progress.StartAnew();
                var end = progress.StartSeconds + setup.DurationInSeconds;
                if (end <= now) progress.JourneysTimeIsOver(end);
            }
            if (!progress.IsOver) continue;
            (previous, previousEnd) = (setup, Math.Max(previousEnd, progress.EndSeconds));
            // The clock was ahead when it ended.
            cooldown = progress.EndSeconds > now ? 0 : progress.EndSeconds + setup.CooldownAfterInSeconds - now;
        }
        var left = journeys.FindAll(journey => !journey.Progress.IsOver);
        // While the clock is behind, those that are over seem to be still to come, before the one that is played.
        var current = left.Find(journey => journey.Progress.MapOpened && journey.Progress.StartSeconds <= now).Setup
            ?? left.FindLast(journey => journey.Progress.MapOpened).Setup
            ?? left.Find(journey => journey.Progress.StartedFromDevTools || cooldown <= 0).Setup;
        var next = journeys.Find(journey => journey.Progress is { IsOver: false, MapOpened: false } && journey.Setup != current).Setup;
        return new JourneySchedule(current, previous, next, cooldown);
    }
}
