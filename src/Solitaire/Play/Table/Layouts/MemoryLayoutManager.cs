/*
 * Fills a grid row by row from the cell id and centres it across the board. The scale is the
 * smaller of what the lines need in height and the cards need in width. Subclasses change only the
 * grid's numbers, which must go on matching the number of cards dealt.
 */
using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>A grid of cards. Pairs that were found leave the board.</summary>
public class MemoryLayoutManager : BaseLayoutManager
{
    protected virtual int NumberOfLines => IsPortrait ? 8 : 4;
    protected virtual int NumberOfCardsInLine => IsPortrait ? 7 : 13;

    /// <summary>Empty columns before the short last line of an upright board.</summary>
    protected virtual int LastLineOffset => 2;

    protected override BoardMargins GetMargins() => new(0.05f, 0.05f, IsPortrait ? 0 : 0.05f, LandscapeTopMarginMode.IRRELEVANT);

    protected override float CalculateScale() => Math.Min(
        CalculateScaleInVerticalLine(Margins.BetweenRows * (NumberOfLines - 1) + NumberOfLines, Margins.Edge, 1 - Margins.Edge),
        CalculateScaleInHorizontalLine(NumberOfCardsInLine, 0, 1));

    protected override Vector2 GetCellPosition(int containerId)
    {
        var (row, column) = Math.DivRem(containerId, NumberOfCardsInLine);
        // With 52 cards upright, seven full lines leave ids 49 to 51 for the last one; the offset
        // moves them from columns 0 to 2 to columns 2 to 4, the middle of seven.
        if (IsPortrait && row == NumberOfLines - 1) column += LastLineOffset;
        var step = new Vector2(CardWidthWithScale * (Margins.BetweenColumns + 1), CardHeightWithScale * (Margins.BetweenRows + 1));
        return new Vector2(
            BoardAreaLeftmostX + (BoardAreaWidth - step.X * NumberOfCardsInLine + CardWidthWithScale) / 2 + column * step.X,
            (IsPortrait ? BoardAreaTopYAfterMargin : -(BoardAreaHeight - step.Y * NumberOfLines) / 2) - row * step.Y);
    }

    /// <summary>
    /// One fixed point for all foundations; it follows neither the scale nor the board's size.
    /// </summary>
    protected override Vector2 GetFoundationPosition(int containerId) => new(-500, -500);
}

public sealed class EasyMemoryLayoutManager : MemoryLayoutManager
{
    protected override int NumberOfLines => IsPortrait ? 7 : 4;
    protected override int NumberOfCardsInLine => IsPortrait ? 6 : 10;
    protected override int LastLineOffset => 1;
}
