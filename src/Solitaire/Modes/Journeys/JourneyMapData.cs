namespace Calyra.Solitaire;

public enum JourneyMapOpenWindow { TUTORIAL_FIRST_PART = 0, TUTORIAL_SECOND_PART = 1, COMPLETED = 2, NONE = 3 }

/// <summary>What the map shows.</summary>
/// <param name="CurrentLevelIndex">The level to play next, and so the number of those solved.</param>
/// <param name="ShowProgress">A level was just won, and the map tells what that brought.</param>
/// <param name="IsFirstDisplay">False for a map that is made anew because the window changed its shape.</param>
/// <param name="CurrentMapOpenWindow">What lies over the map, to come back with it.</param>
public sealed record JourneyMapData(JourneySetup Journey, int CurrentLevelIndex, bool ShowProgress = false, bool IsFirstDisplay = true,
    JourneyMapOpenWindow CurrentMapOpenWindow = JourneyMapOpenWindow.NONE)
{
    public int JourneyId => Journey.JourneyId;
    public JourneyKeys Keys => Journey.Keys;
    public int NumberOfLevels => Journey.Levels.Count;
    public bool CanContinueJourney => CurrentLevelIndex < NumberOfLevels;

    /// <summary>After the last badge it is the number of stages.</summary>
    public int Stage => Keys.StageAfter(CurrentLevelIndex);
    public int KeysInStage => Keys.CollectedAfter(CurrentLevelIndex);
}
