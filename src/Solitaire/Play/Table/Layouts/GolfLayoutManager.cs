/*
 * Places a row of piles with the stock and the played cards beneath it. The stock is measured from
 * the second pile on the draw side, the foundation stands 1.2 card widths further in, and its
 * cards fan away from the stock. In landscape the scale is the smaller of what width and height
 * allow.
 */
using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>Stock and the row of played cards stand below the piles.</summary>
public sealed class GolfLayoutManager : BaseLayoutManager
{
    private const float X_OFFSET_BETWEEN_VISIBLE_CARDS_IN_FOUNDATION = 0.077f;

    // How many steps of a pile the stock stands below its pile's first card
    private const float StepsAboveStock = 7, FewestStepsAboveStock = 4.7f;

    /// <summary>
    /// The 2 covers the pile's first card and the stock itself; the 4.7 steps between them are the
    /// distance that GetStockPosition uses in landscape.
    /// </summary>
    private static float LeastHeightInCards => FewestStepsAboveStock * Hub.MarginInPileBetweenRevealedCard + 2;

    protected override BoardMargins GetMargins() =>
        IsPortrait ? new(0.03f, 0.15f, 0.05f, LandscapeTopMarginMode.IRRELEVANT) : new(0.03f, 0.02f, 0.02f, LandscapeTopMarginMode.IRRELEVANT);

    protected override float CalculateScale() => IsPortrait
        ? CalculateScaleInHorizontalLine(Rules.PilesAmount, 0, 1)
        : Math.Min(
            CalculateScaleInHorizontalLine(Rules.PilesAmount, 0.1f, 0.9f),
            CalculateScaleInVerticalLine(LeastHeightInCards, 0, 1 - Margins.Edge));

    protected override float UprightHeightInCards => LeastHeightInCards / (1 - Margins.Edge);

    /// <summary>
    /// In landscape the row is built outwards from pile 3 in the middle of the board, which centres
    /// it for seven piles. Its steps follow the card width, because the height may have limited the
    /// scale.
    /// </summary>
    protected override Vector2 GetPilePosition(int containerId) => IsPortrait
        ? GetHorizontalLinePosition(containerId, Rules.PilesAmount, 0, 1, BoardAreaTopYAfterMargin)
        : new Vector2(
            BoardAreaLeftmostX + BoardAreaWidth / 2 + (containerId - 3) * CardWidthWithScale * (Margins.BetweenColumns + 1),
            BoardAreaTopYAfterMargin);

    protected override Vector2 GetStockPosition()
    {
        var pile = GetPilePosition(IsRightHanded ? Rules.PilesAmount - 2 : 1);
        var steps = IsPortrait ? StepsAboveStock : FewestStepsAboveStock;
        return pile with { Y = NotBelowBoard(pile.Y - CardHeightWithScale * (Hub.MarginInPileBetweenRevealedCard * steps + 1)) };
    }

    protected override Vector2 GetFoundationPosition(int containerId) =>
        GetStockPosition() - new Vector2(Outward(1.2f * CardWidthWithScale), 0);

    protected override Vector2 GetCardPositionInFoundation(int index) =>
        new(-Outward(X_OFFSET_BETWEEN_VISIBLE_CARDS_IN_FOUNDATION * CardWidthWithScale * index), 0);
}
