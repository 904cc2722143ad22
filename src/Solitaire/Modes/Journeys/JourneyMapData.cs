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

/// <summary>What the win screen has to know of a level.</summary>
/// <param name="IsJourneyOver">The journey ended while the level was played: it counted for nothing.</param>
public sealed record JourneysEndGameUiData(bool IsJourneyOver);

/// <summary>What the window of a lost level shows.</summary>
/// <param name="DifferentDeal">Offered to who lost several times.</param>
/// <param name="CurrentLossAnimationIndex">Losses in a row alternate between two animations.</param>
public sealed record JourneyLevelLossData(JourneyLevel? DifferentDeal, int CurrentLossAnimationIndex)
{
    public bool ShouldSuggestToTryADifferentDeal => DifferentDeal is not null;
}
