/*
 * Places foundations above the piles of an upright board and in a column to their left in
 * landscape. Upright, both rows share one line grid; in landscape, the piles are measured from the
 * first foundation, so moving that moves the whole board.
 */
using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>Foundations above the piles, or in a column beside them.</summary>
public sealed class YukonLayoutManager : BaseLayoutManager
{
    protected override (float Min, float Max) PilesSpan => (IsPortrait, Hub.AspectRatioType) switch
    {
        (true, _) => (0, 1),
        (_, AspectRatioType.WIDE) => (0.1f, 0.9f),
        _ => (0.2f, 0.8f),
    };

    protected override BoardMargins GetMargins() => base.GetMargins() with
    {
        BetweenColumns = 0.1f,
        Edge = IsPortrait ? 0 : Hub.AspectRatioType == AspectRatioType.WIDE ? 0.04f : 0.02f,
    };

    protected override float HeightInCards => 4.8f;

    protected override float CalculateScale() =>
        CalculateScaleInHorizontalLine(Rules.PilesAmount + (IsPortrait ? 0 : 1.5f), PilesSpan.Min, PilesSpan.Max);

    protected override Vector2 GetFoundationPosition(int containerId) => IsPortrait
        ? GetHorizontalLinePosition(IsRightHanded ? containerId : Rules.PilesAmount - 1 - containerId, Rules.PilesAmount, PilesSpan.Min, PilesSpan.Max, BoardAreaTopYAfterMargin)
        : GetHorizontalLinePosition(0, 9.5f, PilesSpan.Min, PilesSpan.Max, BoardAreaTopYAfterMargin - (Margins.BetweenRows + CardHeightWithScale) * containerId);

    /// <summary>
    /// In landscape, with gaps of 0.1, pile 0 stands 1.6 card widths right of the foundations and
    /// pile 1 stands 2.7. GetFoundationPosition must not be derived from the piles there, or the
    /// two would call each other endlessly.
    /// </summary>
    protected override Vector2 GetPilePosition(int containerId) => IsPortrait
        ? GetHorizontalLinePosition(containerId, Rules.PilesAmount, 0, 1, SecondLineYPosition)
        : GetFoundationPosition(0) + new Vector2(
            CardWidthWithScale * (1.5f + containerId + (containerId + 1) * Margins.BetweenColumns), 0);
}
