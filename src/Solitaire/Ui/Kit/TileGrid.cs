using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Nodes of one height in equal columns, as wide together as their parent.</summary>
public static class TileGrid
{
    /// <param name="span">How many columns the node covers.</param>
    public static Node InGrid(this Node tile, int place, int columns, float height, float gap, int span = 1)
    {
        var (row, column) = Math.DivRem(place, columns);
        var top = -row * (height + gap);
        tile.AnchorMin = new((float)column / columns, 1);
        tile.AnchorMax = new((float)(column + span) / columns, 1);
        // The gaps are shared out evenly, so that all tiles are equally wide.
        tile.OffsetMin = new(gap * column / columns, top - height);
        tile.OffsetMax = new(-gap * (columns - column - span) / columns, top);
        return tile;
    }

    public static float HeightOfGrid(int tiles, int columns, float height, float gap) =>
        (tiles + columns - 1) / columns * (height + gap) - gap;
}
