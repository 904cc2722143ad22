namespace Calyra.Solitaire;

/// <summary>A journey as it is scheduled.</summary>
/// <param name="JourneyId">Also that of its title, token and pictures.</param>
/// <param name="JourneyLevelsSet">The file of its levels.</param>
public sealed record JourneySetup(int JourneyId, int JourneyLevelsSet)
{
    /// <summary>In the order in which they come.</summary>
    public static readonly IReadOnlyList<JourneySetup> All = [new(0, 0), new(2, 1), new(3, 2), new(4, 3), new(5, 4), new(7, 5)];

    /// <summary>From the first look at the map on.</summary>
    public int DurationInSeconds { get; init; } = CalyraCommon.ConvertDaysToSeconds(7);

    /// <summary>From the end of this journey to the start of the next one.</summary>
    public int CooldownAfterInSeconds { get; init; } = 3600;

    public JourneyKeys Keys { get; init; } = new([4, 9, 14, 20, 27, 34, 42, 50, 59]);

    /// <summary>As those know it who count what players do.</summary>
    public string Name => $"{All.Index().First(journey => journey.Item.JourneyId == JourneyId).Index + 1}";

    public IReadOnlyList<JourneyLevel> Levels => JourneyLevelFiles.Set(JourneyLevelsSet);
}
