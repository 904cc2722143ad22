/*
 * Places three overlapping peaks from a table of lines, with stock and played cards below them.
 * The cell id picks a slot, the slot gives a line and a place, and the place becomes an X within
 * the centred lowest line. The stock hangs from a card of that line and the foundation from the
 * stock. In landscape the height may limit the scale.
 */
using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>Three peaks that share their lowest line of ten cards.</summary>
public sealed class TripeaksLayoutManager : BaseLayoutManager
{
    private const float X_OFFSET_BETWEEN_VISIBLE_CARDS_IN_FOUNDATION = 0.11f;
    private const float TOP_LINE_Y_POSITION_ANCHOR_PORTRAIT = 0.42f;
    private const float TOP_LINE_Y_POSITION_ANCHOR_LANDSCAPE = 0.5f;
    private const int CardsInLowestLine = 10;

    /// <summary>Places in card widths, top line first.</summary>
    private static readonly float[][] Lines =
    [
        [1.5f, 4.5f, 7.5f],
        [1, 2, 4, 5, 7, 8],
        [0.5f, 1.5f, 2.5f, 3.5f, 4.5f, 5.5f, 6.5f, 7.5f, 8.5f],
        [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
    ];

    /// <summary>
    /// Flattens the table so that a cell id is an index: 0 to 2 are the peaks, 3 to 8 the second
    /// line, 9 to 17 the third and 18 to 27 the lowest. Other ids throw. It must stay below Lines,
    /// because static initializers run in textual order.
    /// </summary>
    private static readonly (int Line, float Place)[] Slots = [.. Lines.SelectMany((places, line) => places.Select(place => (line, place)))];

    protected override BoardMargins GetMargins() =>
        new(0.03f, IsPortrait ? 0.15f : 0.02f, 0.02f, LandscapeTopMarginMode.IRRELEVANT);

    protected override float CalculateScale()
    {
        var byWidth = CalculateScaleInHorizontalLine(CardsInLowestLine, 0, 1);
        return IsPortrait ? byWidth : Math.Min(byWidth,
            CalculateScaleInVerticalLine(3 * Hub.MarginInTripeaksBetweenCardsRows + 2.5f, Margins.Edge, 1 - Margins.Edge));
    }

    protected override Vector2 GetCellPosition(int containerId)
    {
        var (line, place) = Slots[containerId];
        var gap = CardWidthWithScale * Margins.BetweenColumns;
        // Ten cards with a gap before, between and after them. Gaps grow with the place too, so
        // place 0.5 falls exactly midway between places 0 and 1.
        var lowestLineWidth = CardsInLowestLine * CardWidthWithScale + (CardsInLowestLine + 1) * gap;
        var left = BoardAreaLeftmostX + (BoardAreaWidth - lowestLineWidth + CardWidthWithScale) / 2;
        var top = 1.5f * CardHeightWithScale
            - BoardAreaHeight * (IsPortrait ? TOP_LINE_Y_POSITION_ANCHOR_PORTRAIT : TOP_LINE_Y_POSITION_ANCHOR_LANDSCAPE);
        return new Vector2(
            left + place * CardWidthWithScale + (place + 1) * gap,
            top - CardHeightWithScale * line * Hub.MarginInTripeaksBetweenCardsRows);
    }

    protected override Vector2 GetStockPosition()
    {
        // Ids 25 and 20 are places 7 and 2 of the lowest line, each the third from its edge.
        var above = GetCellPosition(IsRightHanded ? 25 : 20);
        return above with { Y = NotBelowBoard(above.Y - CardHeightWithScale * (IsPortrait ? 2 : 1.2f)) };
    }

    protected override Vector2 GetFoundationPosition(int containerId) =>
        GetStockPosition() - new Vector2(Outward(1.2f * CardWidthWithScale), 0);

    protected override Vector2 GetCardPositionInFoundation(int index) =>
        new(-Outward(X_OFFSET_BETWEEN_VISIBLE_CARDS_IN_FOUNDATION * CardWidthWithScale * index), 0);

    protected override Vector2 GetPilePosition(int containerId) =>
        GetHorizontalLinePosition(containerId, Rules.PilesAmount, 0, 1, BoardAreaTopYAfterMargin);
}
