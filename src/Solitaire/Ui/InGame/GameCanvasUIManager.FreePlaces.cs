/*
 * Finds room for a panel over the table. The callers collect taken areas, either whole piles or
 * just their last cards, and FindFreePlace tries places upwards from the usual one until none of
 * them overlaps. AreaOf brings the cards from board units into the units shared by all rectangles
 * here.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// Where something can lie over the table without hiding cards. Places are counted from the middle of the lower edge.
public sealed partial class GameCanvasUIManager
{
    private const float AroundFreePlace = 12, StepToFreePlace = 30;

    private static Rect AreaAround(Vector2 middle, Vector2 size) => new(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);

    private List<Rect> GetAreasOfContainers() => Game is { } game ? [.. game.AllContainers().Select(container => AreaOf(container, fromCard: 0))] : [];

    private List<Rect> GetAreasOfLastCards() =>
        Game is { } game ? [.. game.AllContainers().Where(container => container.CardsCount > 0).Select(container => AreaOf(container, container.CardsCount - 1))] : [];

    /// <returns>For its middle, as near above the usual place as the taken areas allow.</returns>
    private Vector2? FindFreePlace(Vector2 size, Vector2 usual, List<Rect> taken)
    {
        // The margin is part of the tested area: 12 on each side, so 400 x 72 is tested as 424 x
        // 96.
        size += new Vector2(2 * AroundFreePlace);
        var (side, top) = ((Node.Width - size.X) / 2, Node.Height - size.Y / 2);
        // Row by row upwards, and in each row from the middle outwards: 0, 30, -30, 60, -60. Lower
        // beats more central, and the result is null if no row has room.
        for (var y = usual.Y; y < top; y += StepToFreePlace)
            for (var x = 0f; x <= side; x += StepToFreePlace)
                foreach (var place in (ReadOnlySpan<Vector2>)[new(x, y), new(-x, y)])
                    if (IsFree(AreaAround(place, size))) return place;
        return null;

        bool IsFree(in Rect area)
        {
            foreach (var other in taken)
                if (other.Overlaps(area)) return false;
            return true;
        }
    }

    /// <summary>From a card to the last one.</summary>
    private Rect AreaOf(BaseSolitaireObject container, int fromCard)
    {
        var layout = Singletons.Instance.LayoutManager;
        var view = container.UIConnector;
        // An empty pile has a last index of -1; Math.Max makes it 0, so its empty place counts as
        // one card.
        var (first, last) = (view.GetAnchoredPositionForCard(fromCard), view.GetAnchoredPositionForCard(Math.Max(fromCard, container.CardsCount - 1)));
        // A card's position is the middle of its upper edge, hence half a width to each side but a
        // whole height down.
        var low = new Vector2(Math.Min(first.X, last.X) - layout.CardWidthWithScale / 2, Math.Min(first.Y, last.Y) - layout.CardHeightWithScale);
        var high = new Vector2(Math.Max(first.X, last.X) + layout.CardWidthWithScale / 2, Math.Max(first.Y, last.Y));
        (low, high) = (Data.boardAreaRT.PointIn(Node, low), Data.boardAreaRT.PointIn(Node, high));
        // PointIn counts from the middle of the node; half the height moves Y to the lower edge,
        // while X stays centred.
        return new Rect(low.X, low.Y + Node.Height / 2, high.X - low.X, high.Y - low.Y);
    }
}
