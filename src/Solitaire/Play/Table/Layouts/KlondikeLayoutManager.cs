/*
 * Places Klondike boards and their relatives. The base class aligns the first row with the piles
 * and, in landscape, pushes stock and waste outwards beside them. EasthavenLayoutManager adjusts
 * those offsets and steps its stock. DoubleKlondike1CardLayoutManager takes its scale from the
 * foundations instead and replaces the position methods: stock, waste and piles are counted from
 * the draw side's edge, foundations from the opposite one, while the waste fan is inherited.
 */
using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>Stock, waste and foundations stand above the piles.</summary>
public class KlondikeLayoutManager : BaseLayoutManager
{
    private const float X_OFFSET_BETWEEN_VISIBLE_CARDS_IN_WASTE = 0.4f;

    /// <summary>
    /// On wide screens the span leaves 0.16 of the width free on the draw side and 0.06 on the
    /// other, because stock and waste move out beside the piles.
    /// </summary>
    protected override (float Min, float Max) PilesSpan => (IsPortrait, Hub.AspectRatioType) switch
    {
        (true, _) => (0, 1),
        (_, AspectRatioType.WIDE) => IsRightHanded ? (0.06f, 0.84f) : (0.16f, 0.94f),
        _ => (0.2f, 0.8f),
    };

    private float XOfPile(int id) => GetPilePosition(id).X;

    /// <summary>In landscape the draw side stands beside the piles, not above them.</summary>
    private float DrawSideOffset(float cardWidths) => IsPortrait ? 0 : Outward(cardWidths * CardWidthWithScale);

    protected virtual float StockOffsetInLandscape => 1;

    protected override float HeightInCards => 4.2f;

    protected override Vector2 GetStockPosition() =>
        new(XOfPile(IsRightHanded ? Rules.PilesAmount - 1 : 0) + DrawSideOffset(StockOffsetInLandscape), BoardAreaTopYAfterMargin);

    protected override Vector2 GetWastePosition() =>
        new(XOfPile(IsRightHanded ? Rules.PilesAmount - 2 : 1) + DrawSideOffset(1), BoardAreaTopYAfterMargin);

    protected override Vector2 GetFoundationPosition(int containerId) =>
        new(XOfPile(IsRightHanded ? containerId : containerId + 3), BoardAreaTopYAfterMargin);

    /// <summary>After a deal of several cards the top three fan out; the top card is always the rightmost.</summary>
    public override Vector2 GetCardPositionInWaste(int index, int numberOfCards)
    {
        if (Rules.StockCardsAmountToDeal == 1) return Vector2.Zero;
        var step = X_OFFSET_BETWEEN_VISIBLE_CARDS_IN_WASTE * CardWidthWithScale;
        // Of five cards, index 4 has 0 above it, index 3 has 1, and indexes 0 to 2 are all clamped
        // to 2 and share the deepest place. Right-handed offsets are then 0, -0.4 and -0.8 card
        // widths, left-handed ones 0.8, 0.4 and 0. The top card therefore keeps its place however
        // few cards remain.
        var cardsAbove = Math.Clamp(numberOfCards - index - 1, 0, 2);
        return new Vector2(IsRightHanded ? -step * cardsAbove : step * (2 - cardsAbove), 0);
    }
}

/// <summary>The stock shows how many deals it still holds.</summary>
public sealed class EasthavenLayoutManager : KlondikeLayoutManager
{
    private const float MARGIN_BETWEEN_CARDS_IN_STOCK = -0.1f;

    protected override float HeightInCards => 4.5f;
    protected override float StockOffsetInLandscape => 1.25f;

    protected override BoardMargins GetMargins() => base.GetMargins() with { BetweenRows = IsPortrait ? 0.5f : 0.02f };

    /// <summary>
    /// Upright, the piles sink a little because the steps of the stock hang down towards them.
    /// </summary>
    protected override Vector2 GetPilePosition(int containerId) =>
        base.GetPilePosition(containerId) - new Vector2(0, IsPortrait ? 0.15f * CardHeightWithScale : 0);

    /// <summary>
    /// Integer division gives the cards of one deal the same step: with seven piles, indexes 0 to 6
    /// stay at 0 and 7 to 13 hang 0.1 card heights lower. Math.Max avoids a division by zero when
    /// there are no piles.
    /// </summary>
    protected override Vector2 GetCardPositionInStock(int index) =>
        new(0, MARGIN_BETWEEN_CARDS_IN_STOCK * CardHeightWithScale * (index / Math.Max(1, Rules.PilesAmount)));
}

/// <summary>Eight foundations, so that the first row decides how large the cards are.</summary>
public class DoubleKlondike1CardLayoutManager : KlondikeLayoutManager
{
    private const float MarginBetweenPiles = 0.1f;

    private float Edge => IsPortrait ? 0 : Hub.AspectRatioType == AspectRatioType.WIDE ? 0.15f : 0.1f;

    /// <summary>Beside the foundations, in card widths.</summary>
    protected virtual float RoomForStockAndWaste => 2.5f;

    protected override float CalculateScale() =>
        CalculateScaleInHorizontalLine(Rules.FoundationsAmount + RoomForStockAndWaste, Edge, 1 - Edge);

    /// <summary>Counted from the draw side's edge towards the other hand.</summary>
    private float XFromDrawSide(float distance) => IsRightHanded
        ? BoardAreaRightmostX - BoardAreaWidth * Edge - distance
        : BoardAreaLeftmostX + BoardAreaWidth * Edge + distance;

    private float XOfColumn(int column) =>
        XFromDrawSide(CardWidthWithScale * (0.5f + Margins.BetweenColumns + column * (1 + MarginBetweenPiles)));

    protected override Vector2 GetStockPosition() => new(XOfColumn(0), BoardAreaTopYAfterMargin);

    protected override Vector2 GetWastePosition() => new(XOfColumn(1), BoardAreaTopYAfterMargin);

    /// <summary>
    /// The last pile stands under the stock and pile 0 farthest from it, so the order of the piles
    /// on screen is reversed for left-handed players.
    /// </summary>
    protected override Vector2 GetPilePosition(int containerId) => new(XOfColumn(Rules.PilesAmount - 1 - containerId), SecondLineYPosition);

    protected override Vector2 GetFoundationPosition(int containerId)
    {
        // Each foundation adds a card and a gap: the centre of number 0 lies half a card and one
        // gap from the edge, that of number 1 one and a half cards and two gaps.
        var distance = CardWidthWithScale * (containerId + 0.5f + Margins.BetweenColumns * (containerId + 1)) + BoardAreaWidth * Edge;
        return new Vector2(IsRightHanded ? BoardAreaLeftmostX + distance : BoardAreaRightmostX - distance, BoardAreaTopYAfterMargin);
    }
}

/// <summary>The waste fans out and needs more room.</summary>
public sealed class DoubleKlondike3CardsLayoutManager : DoubleKlondike1CardLayoutManager
{
    protected override float RoomForStockAndWaste => 3;
}
