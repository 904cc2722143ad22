using System.Globalization;

namespace Calyra.Solitaire;

/// <summary>A player's place on a board.</summary>
/// <param name="Place">Equal results share it, so that it stands for more than one line.</param>
/// <param name="IsShared">With the line before.</param>
/// <param name="Rank">The player's reward level.</param>
public sealed record LeaderboardLine(int Place, bool IsShared, string Name, int Rank, int? Result)
{
    public const int MostLines = 100, LastPlaceOnPodium = 3;

    /// <summary>Nobody can choose one that is nearly as long.</summary>
    public const int LongestName = 100;

    private const int PartsOfLine = 3, MinRank = 1;

    /// <summary>A board comes as names, results and ranks in turn. What isn't a number counts as 0, or as the lowest rank.</summary>
    public static List<LeaderboardLine> Read(string board, int maxRank)
    {
        var lines = new List<LeaderboardLine>();
        int place = 0, before = int.MinValue;
        foreach (var parts in board.Split(Constants.WEB_STRING_ELEMENTS_SEPERATOR).Chunk(PartsOfLine).Take(MostLines))
        {
            if (parts.Length < PartsOfLine) break;
            int? result = int.TryParse(parts[1], CultureInfo.InvariantCulture, out var number) ? number : null;
            var isShared = number == before;
            if (!isShared) place = place < LastPlaceOnPodium ? place + 1 : lines.Count + 1;
            before = number;
            _ = int.TryParse(parts[2], CultureInfo.InvariantCulture, out var rank);
            lines.Add(new LeaderboardLine(place, isShared, CalyraCommon.Beginning(parts[0], LongestName), Math.Clamp(rank, MinRank, maxRank), result));
        }
        return lines;
    }
}
