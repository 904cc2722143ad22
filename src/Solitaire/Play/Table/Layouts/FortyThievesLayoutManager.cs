/*
 * Places a board whose first row follows the piles: stock, waste and foundations each borrow their
 * X from a pile and take the top of the board as Y.
 */
using System.Numerics;

namespace Calyra.Solitaire;

public sealed class FortyThievesLayoutManager : BaseLayoutManager
{
    protected override (float Min, float Max) PilesSpan => IsPortrait ? (0, 1) : (0.02f, 0.98f);

    protected override BoardMargins GetMargins() => IsPortrait ? new(0.03f, 0.4f, 0) : new(0.03f, 0.25f, 0.02f);

    protected override float HeightInCards => 4.4f;

    protected override bool ShouldPileStayUnshrinked(int amountOfCardsInPile) => amountOfCardsInPile < (IsPortrait ? 8 : 3);

    /// <summary>Above the pile that is so many columns away from the draw side's edge.</summary>
    private Vector2 Above(int column) =>
        GetPilePosition(IsRightHanded ? Rules.PilesAmount - 1 - column : column) with { Y = BoardAreaTopYAfterMargin };

    protected override Vector2 GetStockPosition() => Above(0);
    protected override Vector2 GetWastePosition() => Above(1);
    /// <summary>
    /// Counting back from the far side cancels the mirroring in Above: foundation 0 stands above
    /// pile 0 for right-handed players and above the last pile for left-handed ones.
    /// </summary>
    protected override Vector2 GetFoundationPosition(int containerId) => Above(Rules.PilesAmount - 1 - containerId);
}
