/*
 * Turns a cell id into a row and a place of a triangle and hangs the other containers below it.
 * The foundation is measured from a card of the last row, the stock from the foundation and the
 * waste from the stock, so a change to one moves those after it.
 */
using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>Seven rows, each a card longer than the one above it.</summary>
public sealed class PyramidLayoutManager : BaseLayoutManager
{
    private const float HORIZONTAL_MARGIN_BETWEEN_STOCK_AND_WASTE = 1.15f;
    private const float HORIZONTAL_MARGIN_BETWEEN_STOCK_AND_FOUNDATION = 3.2f;
    private const float LeastGapAboveStock = 0.1f;
    private const int Rows = 7;

    protected override BoardMargins GetMargins() =>
        base.GetMargins() with { Edge = IsPortrait ? 0.01f : 0.03f, LandscapeTop = LandscapeTopMarginMode.IRRELEVANT };

    protected override float CalculateScale()
    {
        var byWidth = CalculateScaleInHorizontalLine(Rows, 0, 1);
        // Seven overlap steps and two cards: six steps reach the last row, and the foundation
        // stands one step and a card below that.
        return IsPortrait ? byWidth : Math.Min(byWidth,
            CalculateScaleInVerticalLine(Rows * Hub.MarginInPiramidBetweenCardsRows + 2, Margins.Edge, 1 - Margins.Edge));
    }

    protected override float UprightHeightInCards => ((Rows - 1) * Hub.MarginInPiramidBetweenCardsRows + 2 + LeastGapAboveStock) / (1 - 2 * Margins.Edge);

    protected override Vector2 GetCellPosition(int containerId)
    {
        // Row r starts at id r * (r + 1) / 2. For id 4 the loop passes 1 and 3 and stops at 6,
        // giving row 2 and place 1, the middle of three cards.
        var row = 0;
        while ((row + 1) * (row + 2) / 2 <= containerId) row++;
        var place = containerId - row * (row + 1) / 2;

        return new Vector2(
            BoardAreaLeftmostX + BoardAreaWidth / 2 + (place - row / 2f) * CardWidthWithScale * (1 + Margins.BetweenColumns),
            BoardAreaTopYAfterMargin - Margins.Edge * BoardAreaHeight - CardHeightWithScale * row * Hub.MarginInPiramidBetweenCardsRows);
    }

    protected override Vector2 GetFoundationPosition(int containerId)
    {
        // The last row holds ids 21 to 27, so 22 and 26, like 23 and 25, are mirror images for the
        // two hands.
        var above = GetCellPosition(IsRightHanded ? IsPortrait ? 22 : 23 : IsPortrait ? 26 : 25);
        return above with { Y = NotBelowBoard(above.Y - CardHeightWithScale * (Hub.MarginInPiramidBetweenCardsRows + 1)) };
    }

    protected override Vector2 GetStockPosition() =>
        GetFoundationPosition(0) + new Vector2(Outward(HORIZONTAL_MARGIN_BETWEEN_STOCK_AND_FOUNDATION * CardWidthWithScale), 0);

    protected override Vector2 GetWastePosition() =>
        GetStockPosition() - new Vector2(Outward(HORIZONTAL_MARGIN_BETWEEN_STOCK_AND_WASTE * CardWidthWithScale), 0);
}
