using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// How far the player is in one journey. Times are in seconds since install. Every operation stores the record at once;
/// whoever read it before has an old copy.
/// </summary>
[StoresProperties]
public sealed class JourneyProgress
{
    private static readonly int FarAhead = CalyraCommon.ConvertDaysToSeconds(30);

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

    /// <summary>An end that is still to come was put down while the clock was ahead.</summary>
    public bool IsOver => Completed || (TimeOver && EndSeconds <= Now);

    private static int Now => Singletons.Instance.GameManager.GetSecondsSinceInstall();

    private void Save() => Singletons.Instance.SaveLoadManager.SaveJourneyProgress(this);

    public void JourneyMapOpened()
    {
        // Begun while the clock was far ahead, it would hardly ever end. The clock may as well be behind now, so what was won isn't risked.
        if (!MapOpened || (StartSeconds > Now + FarAhead && LastSolvedLevel < 0)) (MapOpened, StartSeconds) = (true, Now);
        PlayerKnowsTimeOver = false;
        Save();
    }

    /// <summary>It was begun while the clock was behind.</summary>
    public void StartAnew()
    {
        StartSeconds = Now;
        Save();
    }

    public void JourneyFirstLevelStarted()
    {
        FirstLevelStarted = true;
        Save();
    }

    public void LastPlayedDayIncrease(int day)
    {
        LastPlayedDay = day;
        Save();
    }

    public void LevelSolved(int level, int numberOfLevels, int badges)
    {
        (LastSolvedLevel, NumOfBadgesReceived) = (level, badges);
        Completed = level >= numberOfLevels - 1;
        if (Completed) (EndSeconds, PlayerKnowsTimeOver) = (Now, true);
        Save();
    }

    public void JourneysTimeIsOver(int endSeconds)
    {
        if (IsOver) return;
        (EndSeconds, TimeOver) = (endSeconds, true);
        Save();
    }

    public void PlayerSawThatJourneyIsOver()
    {
        PlayerKnowsTimeOver = true;
        Save();
    }

    public void JourneyStartedFromDevTools()
    {
        StartedFromDevTools = true;
        Save();
    }
}

public sealed class AllJourneysProgresses
{
    public List<JourneyProgress> JourneysProgresses = [];

    public JourneyProgress Of(int journeyId) =>
        JourneysProgresses.Find(progress => progress.JourneyId == journeyId) ?? new JourneyProgress { JourneyId = journeyId };

    /// <summary>Replaces what was known of that journey.</summary>
    public void AddJourneyProgress(JourneyProgress progress)
    {
        JourneysProgresses.RemoveAll(other => other.JourneyId == progress.JourneyId);
        JourneysProgresses.Add(progress);
    }
}
