/*
 * Lays out two boards whose cells and foundations take their X from the piles. The base class puts
 * both groups in one row, pushes them apart and lets handedness decide which stands on the left.
 * EightOffLayoutManager overrides GetPilePosition, so the inherited helpers follow its own piles.
 * Upright it reuses the inherited foundation row; in landscape it reserves 1.5 extra places in the
 * line for a foundation column.
 */
using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>Cells and foundations stand above the piles, the two groups drawn apart from the middle.</summary>
public class BaseFreecellLayoutManager : BaseLayoutManager
{
    private const float TOP_LINE_ELEMENTS_MARGIN_REDUCTION_IN_PORTRAIT = 0.02f;

    protected override (float Min, float Max) PilesSpan => (IsPortrait, Hub.AspectRatioType) switch
    {
        (true, _) => (0, 1),
        (_, AspectRatioType.WIDE) => (0.1f, 0.9f),
        _ => (0.2f, 0.8f),
    };

    protected override BoardMargins GetMargins() => new(0.03f, 0.075f, IsPortrait ? 0 : 0.02f);

    protected override float HeightInCards => 4.2f;

    /// <summary>
    /// Upright, each place shifts left by 0.02 card widths times its number: place 0 stays above
    /// its pile and place 3 moves 0.06. The right section mirrors this, so the gap in the middle
    /// grows by 0.12 card widths. In landscape each group moves half a card outwards.
    /// </summary>
    private Vector2 GetLeftSectionPosition(int place) => GetTopLinePosition(place, -(IsPortrait ? TOP_LINE_ELEMENTS_MARGIN_REDUCTION_IN_PORTRAIT * place : 0.5f));

    private Vector2 GetRightSectionPosition(int place) => GetTopLinePosition(place + 4, IsPortrait ? TOP_LINE_ELEMENTS_MARGIN_REDUCTION_IN_PORTRAIT * (3 - place) : 0.5f);

    private Vector2 GetTopLinePosition(int pile, float cardWidthsAside) =>
        new(GetPilePosition(pile).X + cardWidthsAside * CardWidthWithScale, BoardAreaTopYAfterMargin);

    protected override Vector2 GetFoundationPosition(int containerId) =>
        IsRightHanded ? GetLeftSectionPosition(containerId) : GetRightSectionPosition(containerId);

    protected override Vector2 GetCellPosition(int containerId) =>
        IsRightHanded ? GetRightSectionPosition(containerId) : GetLeftSectionPosition(containerId);
}

/// <summary>As many cells as piles, each above its pile; in landscape the foundations stand in a column beside them.</summary>
public sealed class EightOffLayoutManager : BaseFreecellLayoutManager
{
    private const float RoomForFoundations = 1.5f;

    protected override (float Min, float Max) PilesSpan => (IsPortrait, Hub.AspectRatioType) switch
    {
        (true, _) => (0, 1),
        (_, AspectRatioType.NARROW) => (0.2f, 0.8f),
        (_, AspectRatioType.WIDE) => (0.05f, 0.95f),
        _ => (0.15f, 0.85f),
    };

    private float ElementsInLine => Rules.PilesAmount + (IsPortrait ? 0 : RoomForFoundations);

    protected override float CalculateScale() => CalculateScaleInHorizontalLine(ElementsInLine, PilesSpan.Min, PilesSpan.Max);

    private Vector2 GetLinePosition(float place, float y) => GetHorizontalLinePosition(place, ElementsInLine, PilesSpan.Min, PilesSpan.Max, y);

    /// <summary>
    /// Upright, the cells already hold SecondLineYPosition, so the piles go one card height and one
    /// row gap lower. In landscape, right-handed play shifts the piles by 1.5 places, which leaves
    /// place 0 to the foundations.
    /// </summary>
    protected override Vector2 GetPilePosition(int containerId) => IsPortrait
        ? GetLinePosition(containerId, SecondLineYPosition - CardHeightWithScale * (Margins.BetweenRows + 1))
        : GetLinePosition(containerId + (IsRightHanded ? RoomForFoundations : 0), SecondLineYPosition);

    protected override Vector2 GetCellPosition(int containerId) =>
        new(GetPilePosition(containerId).X, IsPortrait ? SecondLineYPosition : BoardAreaTopYAfterMargin);

    protected override Vector2 GetFoundationPosition(int containerId) => IsPortrait
        ? base.GetFoundationPosition(containerId)
        : GetLinePosition(IsRightHanded ? 0 : ElementsInLine - 1, BoardAreaTopYAfterMargin - CardHeightWithScale * containerId);
}
