namespace Calyra.Solitaire;

/// <summary>The challenges won in one level; levels without a win have no record.</summary>
public sealed class SolvedZivodazUraLevelData
{
    public int levelId;

    /// <summary>By the challenge's place in its level.</summary>
    public List<bool> solvedChallenges = [];
}

public sealed class SolvedZivodazUraForSolitaireType
{
    public SolitaireType solitaireType;
    public List<SolvedZivodazUraLevelData> solvedLevels = [];
}

public sealed class SolvedZivodazUraData
{
    public List<SolvedZivodazUraForSolitaireType> solvedLevelsForSolitaireTypes = [];
}

public sealed class ZivodazUraTechData
{
    public bool showHelpWhenScreenOpens = true;
}
