namespace Calyra.Solitaire;

/// <summary>For every slot of a shaped board the slots whose cards lie on it; a slot's number is its cell's id.</summary>
public sealed class PyramidStructure(int[][] slots)
{
    public IReadOnlyList<int[]> Slots { get; } = slots;

    /// <summary>A board in whose rows a card lies under two neighbours, of which the first is given; the last slots lie free.</summary>
    public static PyramidStructure OfNeighbours(int slotsCount, int[] firstCoveringSlots) =>
        new([.. firstCoveringSlots.Select(first => new[] { first, first + 1 }), .. Free(slotsCount - firstCoveringSlots.Length)]);

    public static PyramidStructure WithoutOverlaps(int slotsCount) => new([.. Free(slotsCount)]);

    public int[] OverlappingCells(int slotPosition) => Slots[slotPosition];

    public List<int> OverlappedCells(int slotId) =>
        [.. Enumerable.Range(0, Slots.Count).Where(slot => Slots[slot].Contains(slotId))];

    private static IEnumerable<int[]> Free(int slotsCount) => Enumerable.Repeat(Array.Empty<int>(), slotsCount);
}
