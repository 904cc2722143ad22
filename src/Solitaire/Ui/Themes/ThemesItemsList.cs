/*
 * Lays out one cell for each given item in a grid under the scroll view, and finds a cell again by
 * its item's id. The area starts inactive, so whoever owns the list has to activate it.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>All theme items of one type.</summary>
public sealed class ThemesItemsList
{
    private const float Top = 20, Bottom = 60;

    private readonly List<ThemesItemUIConnector> cells;

    public ThemesItemsList(ScrollView scroll, ThemesGrid grid, IEnumerable<ThemesItemUiData> items,
        Action<ThemesItemUiData> tapped, Action<ThemesItemUiData> claimed)
    {
        Grid = grid;
        Area = new Node("Items", scroll.Node) { IsActive = false };
        Area.Add<GridGroup>(group =>
        {
            (group.Columns, group.CellSize, group.Spacing) = (grid.Columns, grid.CellSize, new(grid.Spacing));
            (group.Alignment, group.Padding) = (Side.Top, new Padding(0, Top, 0, Bottom));
        });
        // The height follows the rows of the grid, so it needs no change when items are added.
        Area.Add<ContentFitter>(fit => fit.Vertical = true);
        // ToList builds the cells now and once; a lazy Select would build new ones whenever Find
        // ran.
        cells = items.Select(item => ThemesItemUIConnector.On(Area, item, grid, tapped, claimed)).ToList();
    }

    public Node Area { get; }
    public ThemesGrid Grid { get; }

    /// <summary>A locked item is only a place in the list.</summary>
    public ThemesItemUIConnector? Find(int itemId) =>
        cells.Find(cell => cell.Item.ThemesItemSetup.ItemId == itemId && cell.Item.State != ThemesRewardState.LOCKED);
}
