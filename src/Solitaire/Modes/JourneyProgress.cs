using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>How far the player is in one journey. Times are in seconds since install.</summary>
[StoresProperties]
public sealed class JourneyProgress
{
    public int JourneyId { get; set; }

    /// <summary>The journey's time runs from the first look at its map.</summary>
    public bool MapOpened { get; set; }
    public int StartSeconds { get; set; } = -1;
    public bool FirstLevelStarted { get; set; }
    public int LastSolvedLevel { get; set; } = -1;

    /// <summary>In days since install.</summary>
    public int LastPlayedDay { get; set; } = -1;
    [StoredAs("_numOfBadgesReceieved")] public int NumOfBadgesReceived { get; set; }
    public bool Completed { get; set; }
    public int EndSeconds { get; set; } = -1;
    public bool TimeOver { get; set; }
    public bool StartedFromDevTools { get; set; }
    public bool PlayerKnowsTimeOver { get; set; }
}

public sealed class AllJourneysProgresses
{
    public List<JourneyProgress> JourneysProgresses = [];

    /// <summary>Replaces what was known of that journey.</summary>
    public void AddJourneyProgress(JourneyProgress progress)
    {
        JourneysProgresses.RemoveAll(other => other.JourneyId == progress.JourneyId);
        JourneysProgresses.Add(progress);
    }
}

/// <summary>What the player has seen and failed, across all journeys.</summary>
public sealed class JourneysObjectivesAndLevelsData
{
    public List<JourneyLevelObjectiveType> SeenObjectiveTypes = [];

    // Levels are known by their generator ids.
    public List<string> FailedLevelsIds = [];
    public int numberOfConsecutiveLossesForCurrentDeal;
    public bool secondChanceForCurrentLevel;
    public bool secondChanceEasierForCurrentLevel;
    public JourneyLevel? secondChanceLevel;
    public List<string> usedDifferentDealLevelsIds = [];
}
