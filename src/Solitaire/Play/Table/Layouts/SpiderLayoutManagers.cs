using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>
/// Upright, stock and foundations stand above the piles; in landscape the piles use the whole height and the rest
/// stands in a column beside them.
/// </summary>
public class SpiderLayoutManager : BaseLayoutManager
{
    private const float MARGIN_BETWEEN_CARDS_IN_STOCK = -0.1f;
    private const float HORISONTAL_MARGIN_FROM_GAME_AREA_EDGE = 0.012f;
    private const int CardsInDeal = 10;

    /// <summary>The part of the width that the piles take in landscape.</summary>
    protected virtual float PilesSpanInLandscape => 0.86f;

    /// <summary>From the first row to the piles of an upright board.</summary>
    protected virtual float PilesDepth => 1.5f * CardHeightWithScale;

    /// <summary>The pile below a foundation of an upright board.</summary>
    protected virtual int GetPileBelowFoundation(int id) => IsRightHanded ? id : id + 2;

    /// <summary>In landscape only their cards show.</summary>
    public override bool AreFoundationsVisible() => IsPortrait;

    protected override float HeightInCards => 5;

    protected override float CalculateScale() =>
        CalculateScaleInHorizontalLine(Rules.PilesAmount, 0, IsPortrait ? 1 : PilesSpanInLandscape);

    protected override Vector2 GetPilePosition(int containerId)
    {
        if (IsPortrait) return GetHorizontalLinePosition(containerId, Rules.PilesAmount, 0, 1, BoardAreaTopYAfterMargin - PilesDepth);
        var start = IsRightHanded ? HORISONTAL_MARGIN_FROM_GAME_AREA_EDGE : 1 - PilesSpanInLandscape - HORISONTAL_MARGIN_FROM_GAME_AREA_EDGE;
        var end = IsRightHanded ? PilesSpanInLandscape - HORISONTAL_MARGIN_FROM_GAME_AREA_EDGE : 1 - HORISONTAL_MARGIN_FROM_GAME_AREA_EDGE;
        return GetHorizontalLinePosition(containerId, Rules.PilesAmount, start, end, BoardAreaTopYAfterMargin);
    }

    protected override Vector2 GetFoundationPosition(int containerId)
    {
        if (IsPortrait) return new Vector2(GetPilePosition(GetPileBelowFoundation(containerId)).X, BoardAreaTopYAfterMargin);
        var x = IsRightHanded
            ? BoardAreaRightmostX - HORISONTAL_MARGIN_FROM_GAME_AREA_EDGE * BoardAreaWidth - CardWidthWithScale
            : BoardAreaLeftmostX + CardWidthWithScale;
        return new Vector2(x, BoardAreaTopYAfterMargin - 0.1f * CardHeightWithScale * containerId);
    }

    protected override Vector2 GetStockPosition() => IsPortrait
        ? new Vector2(GetPilePosition(IsRightHanded ? Rules.PilesAmount - 1 : 0).X, BoardAreaTopYAfterMargin)
        : new Vector2(GetFoundationPosition(0).X, BoardAreaBottomYAfterMargin + CardHeightWithScale);

    /// <summary>A step for every deal that is left.</summary>
    protected override Vector2 GetCardPositionInStock(int index) =>
        new(0, CardHeightWithScale * (IsPortrait ? MARGIN_BETWEEN_CARDS_IN_STOCK : -MARGIN_BETWEEN_CARDS_IN_STOCK) * (index / CardsInDeal));
}

public sealed class ScorpionLayoutManager : SpiderLayoutManager
{
    protected override float HeightInCards => 5.3f;
    protected override float PilesSpanInLandscape => 0.8f;
    protected override float PilesDepth => BoardAreaTopYAfterMargin - SecondLineYPosition;
    protected override int GetPileBelowFoundation(int id) => IsRightHanded ? id : 6 - id;
}

public sealed class SimpleSimonLayoutManager : SpiderLayoutManager
{
    protected override float PilesDepth => 1.1f * CardHeightWithScale;
    protected override int GetPileBelowFoundation(int id) => id;
}

public sealed class SpideretteLayoutManager : SpiderLayoutManager
{
    protected override float PilesSpanInLandscape => 0.82f;
    protected override int GetPileBelowFoundation(int id) => IsRightHanded ? id : id + 4;
}
