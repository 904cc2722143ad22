using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>How theme items of one type stand in their list.</summary>
/// <param name="Corner">The radius of a cell's corners.</param>
public sealed record ThemesGrid(int Columns, Vector2 CellSize, float Spacing, float Corner)
{
    /// <param name="screen">The whole window, which has the proportions of the table.</param>
    public static ThemesGrid For(ThemesItemType type, Vector2 screen, bool isPortrait) => type switch
    {
        ThemesItemType.BACKGROUND => ForTables(screen / (isPortrait ? 3.5f : 5.6f), isPortrait ? 3 : 5),
        ThemesItemType.CARD_FRONT => ForCards(screen.X, isPortrait ? 2 : 4, aspect: 0.54f, corner: Look.GroupRadius),
        _ => ForCards(screen.X, isPortrait ? 4 : 7, CardBody.Aspect, corner: Look.SwatchRadius / 2),
    };

    private static ThemesGrid ForTables(Vector2 cell, int columns) => new(columns, cell, cell.X * 0.08f, Look.SwatchRadius);

    private static ThemesGrid ForCards(float screenWidth, int columns, float aspect, float corner)
    {
        var width = (screenWidth - 2 * Look.WindowEdge - (columns - 1) * Look.Space2) / columns;
        return new ThemesGrid(columns, new Vector2(width, width * aspect), Look.Space2, corner);
    }
}
