using System.Collections.Concurrent;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The packaged levels, each file read when it is first needed. Nobody changes them.</summary>
public static class JourneyLevelFiles
{
    private static readonly ConcurrentDictionary<int, IReadOnlyList<JourneyLevel>> Sets = new();
    private static readonly Lazy<IReadOnlyList<JourneyLevel>> Pool = new(() => Read("SecondChanceLevels"));

    /// <summary>In the order in which they are played.</summary>
    public static IReadOnlyList<JourneyLevel> Set(int number) => Sets.GetOrAdd(number, static number =>
    {
        var levels = Read($"JourneySet{number}");
        for (var place = 0; place < levels.Count; place++) levels[place].LevelNumber = place;
        return levels;
    });

    /// <summary>Other deals for those who keep losing.</summary>
    public static IReadOnlyList<JourneyLevel> SecondChances => Pool.Value;

    private static List<JourneyLevel> Read(string name) =>
        RecordJson.Read<JourneyLevelsList>(PackagedText.Read($"JourneyLevels/{name}"))?.JourneyLevels
        ?? throw new FileNotFoundException($"No journey levels named {name}");
}
