namespace Calyra.Solitaire;

/// <param name="IsCurrentGame">It lies on the table.</param>
public sealed record ZivodazUraChallengeData(bool IsSolved, bool IsCurrentGame);

/// <param name="LevelId">Counted from 0; the player counts from 1.</param>
/// <param name="LevelDifficultyPercent">From 0, where everybody wins, to 1.</param>
/// <param name="IsBonusLevel">Listed one at a time: until it is solved, the ladder ends with it.</param>
public sealed record ZivodazUraLevelData(SolitaireType SolitaireType, int LevelId, float LevelDifficultyPercent, bool IsBonusLevel, bool IsLastLevel,
    IReadOnlyList<ZivodazUraChallengeData> AllChallenges)
{
    public bool IsSolved => AllChallenges.Count(challenge => challenge.IsSolved) >= Constants.NUMBER_OF_SOLVES_TO_UNLOCK_NEXT_ZIVODAZ_URA_LEVEL;
}

/// <summary>What the ladder shows, and on which level the player stands.</summary>
public sealed class ZivodazUraUiData(SolitaireType displayedSolitaireType, bool showHelp, ZivodazUraLevelData displayedLevel, IReadOnlyList<ZivodazUraLevelData> allLevels)
{
    public SolitaireType DisplayedSolitaireType { get; } = displayedSolitaireType;
    public bool ShowHelpWhenScreenOpens { get; set; } = showHelp;

    /// <summary>The player is to see first what the help is about.</summary>
    public bool ShowHelpWithDelay { get; set; } = showHelp;
    public ZivodazUraLevelData DisplayedLevel { get; set; } = displayedLevel;

    /// <summary>Without gaps from the first one on.</summary>
    public IReadOnlyList<ZivodazUraLevelData> AllLevels { get; } = allLevels;
}

/// <summary>How a level stands after a win in it.</summary>
public sealed record ZivodazUraEndGameUiData(EndGameNotificationType EndGameNotificationType, int LevelId, int CurrentChallengeId,
    IReadOnlyList<bool> SolvedChallengesIds, int NumberOfChallengesLeftToUnlockLevel);
