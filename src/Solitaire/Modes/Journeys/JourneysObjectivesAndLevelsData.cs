namespace Calyra.Solitaire;

/// <summary>What the player has seen and failed, across all journeys. Every operation stores it at once.</summary>
public sealed class JourneysObjectivesAndLevelsData
{
    public List<JourneyLevelObjectiveType> SeenObjectiveTypes = [];

    // Levels are known by their generator ids.
    public List<string> FailedLevelsIds = [];
    public int numberOfConsecutiveLossesForCurrentDeal;

    /// <summary>The level that comes next has another deal than its own until it is won.</summary>
    public bool secondChanceForCurrentLevel;
    public bool secondChanceEasierForCurrentLevel;
    public JourneyLevel? secondChanceLevel;
    public List<string> usedDifferentDealLevelsIds = [];

    private void Save() => Singletons.Instance.SaveLoadManager.SaveJourneysObjectivesAndLevelsData(this);

    public void ObjectiveTypeWasSeen(JourneyLevelObjectiveType objectiveType)
    {
        if (SeenObjectiveTypes.Contains(objectiveType)) return;
        SeenObjectiveTypes.Add(objectiveType);
        Save();
    }

    public void LevelWasLost()
    {
        numberOfConsecutiveLossesForCurrentDeal++;
        Save();
    }

    public void LevelWasLostFirstTime(string levelId)
    {
        FailedLevelsIds.Add(levelId);
        Save();
    }

    public void PlayerTryingDifferentDeal(JourneyLevel level)
    {
        secondChanceLevel = level;
        numberOfConsecutiveLossesForCurrentDeal = 0;
        secondChanceEasierForCurrentLevel = secondChanceForCurrentLevel;
        secondChanceForCurrentLevel = true;
        usedDifferentDealLevelsIds.Add(level.JourneyGeneratorId);
        Save();
    }

    public void LevelWasWon()
    {
        numberOfConsecutiveLossesForCurrentDeal = 0;
        ClearSecondChanceData();
    }

    /// <summary>The level stays stored: it isn't offered again before all others were.</summary>
    public void ClearSecondChanceData()
    {
        secondChanceForCurrentLevel = secondChanceEasierForCurrentLevel = false;
        Save();
    }
}
