using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>For the first places of a board.</summary>
internal static class Medals
{
    public static Picture? Of(int place) =>
        place <= LeaderboardLine.LastPlaceOnPodium ? Drawings.Shared("progress/statistics", "place-" + place, 48) : null;
}
