namespace Calyra.Solitaire;

/// <summary>For every slot of a shaped board the slots whose cards lie on it; a slot's number is its cell's id.</summary>
public sealed class PyramidStructure(IReadOnlyList<(int Slot, int[] CoveringSlots)> slots)
{
    public IReadOnlyList<(int Slot, int[] CoveringSlots)> Slots { get; } = slots;
    public int SlotsCount => Slots.Count;

    public IReadOnlyList<int> OverlappingCells(int slotPosition) =>
        Slots.First(entry => entry.Slot == slotPosition).CoveringSlots;

    public List<int> OverlappedCells(int slotId) =>
        [.. Slots.Where(entry => entry.CoveringSlots.Contains(slotId)).Select(entry => entry.Slot)];
}
