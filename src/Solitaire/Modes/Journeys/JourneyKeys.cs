namespace Calyra.Solitaire;

public enum JourneyBadgeType { NONE = -1, BRONZE = 0, SILVER = 1, GOLD = 2 }

/// <summary>The levels that award a key, counted from 0. Every third key is a badge: it closes a stage and awards its postcard.</summary>
public sealed record JourneyKeys(IReadOnlyList<int> Levels)
{
    public const int InStage = 3;

    public int Stages => Levels.Count / InStage;

    /// <returns>-1 for a level without a key.</returns>
    public int PlaceOf(int level)
    {
        for (var place = 0; place < Levels.Count; place++)
            if (Levels[place] == level) return place;
        return -1;
    }

    public bool IsKey(int level) => PlaceOf(level) >= 0;

    public JourneyBadgeType BadgeOf(int level) =>
        PlaceOf(level) is >= 0 and var place && place % InStage == InStage - 1 ? (JourneyBadgeType)(place / InStage) : JourneyBadgeType.NONE;

    /// <summary>With that many levels solved. Without an open badge it is the number of stages.</summary>
    public int StageAfter(int solvedLevels) => Levels.Where((level, place) => place % InStage == InStage - 1 && level < solvedLevels).Count();

    /// <summary>Of the present stage.</summary>
    public int CollectedAfter(int solvedLevels) => Levels.Count(level => level < solvedLevels) - InStage * StageAfter(solvedLevels);
}
