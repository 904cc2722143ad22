/*
 * Measures how much of the top cards a player can see, and how tightly the piles are fanned.
 * OfLastCards turns nodes into window rectangles with Area, gathers for each card the rectangles
 * that lie over it, and lets PartInSight sample what is left. Positions come from the live scene
 * through Singletons and Stage, so movements should have ended before a call.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>What can be seen of the cards that the player needs, on a board at rest.</summary>
public static class Sight
{
    private const int Columns = 6, Rows = 16;

    /// <summary>The last card of every container, with the part of it that nothing hides.</summary>
    public static IEnumerable<(Card Card, float Part)> OfLastCards(BaseGameController game)
    {
        var screen = World.Current.ScreenSize;
        List<(Rect Area, int Order)> cards = [.. Singletons.Instance.UiHub.CardsUIConnectors
            .Where(view => view.Node.IsActiveInTree).Select(view => (Area(view.Node), view.Node.SiblingIndex))];
        List<Rect> controls = [.. Controls().Where(node => node.IsActiveInTree).Select(Area)];
        foreach (var container in game.AllContainers())
        {
            if (container.TopCard is not { } card || (game.Rules.IsPyramidShapedLayout && container is Cell && !game.IsDraggable(card))) continue;
            if (container is Foundation && !game.Rules.AreCardsInFoundationMoveable) continue;
            var node = Stage.NodeOf(card);
            var (area, order) = (Area(node), node.SiblingIndex);
            // Another card covers this one only with a higher sibling index, which also keeps a
            // card from covering itself. Controls count as above whatever their index.
            var above = controls.Concat(cards.Where(other => other.Order > order).Select(other => other.Area)).Where(other => other.Overlaps(area)).ToList();
            yield return (card, PartInSight(area, above, screen));
        }
    }

    /// <summary>The smallest step between two face-up cards of a pile, in card heights.</summary>
    public static float SmallestStep(BaseGameController game)
    {
        // One card height is the upper limit, and also the result when no face-up card has another
        // on it.
        var smallest = 1f;
        foreach (var pile in game.Piles)
            for (var i = 1; i < pile.CardsCount; i++)
                if (pile.Cards[i - 1].IsFacingFront)
                {
                    var (lower, upper) = (Stage.NodeOf(pile.Cards[i - 1]), Stage.NodeOf(pile.Cards[i]));
                    // With a height of 200 and positions of -100 and -150, the step is 50 / 200 =
                    // 0.25.
                    smallest = Math.Min(smallest, (lower.AnchoredPosition.Y - upper.AnchoredPosition.Y) / lower.Height);
                }
        return smallest;
    }

    private static IEnumerable<Node> Controls()
    {
        var screen = Singletons.Instance.GameCanvasUIManager!;
        return [screen.menuBarRT, .. screen.Node.FindAll<PushButton>(includeInactive: false).Select(button => button.Node), .. screen.Node.FindAll<Counter>(includeInactive: false).Select(counter => counter.Node.Parent!)];
    }

    /// <summary>In pixels of the window.</summary>
    public static Rect Area(Node node)
    {
        // Two corners describe the result only as long as the transform doesn't rotate the node.
        var (area, toScreen) = (node.Rect, node.ToScreen);
        var corner = Vector2.Transform(new Vector2(area.Left, area.Bottom), toScreen);
        var opposite = Vector2.Transform(new Vector2(area.Right, area.Top), toScreen);
        return new Rect(corner.X, corner.Y, opposite.X - corner.X, opposite.Y - corner.Y);
    }

    private static float PartInSight(in Rect area, List<Rect> above, Vector2 screen)
    {
        if (above.Count == 0 && area.Left >= 0 && area.Bottom >= 0 && area.Right <= screen.X && area.Top <= screen.Y) return 1;
        var seen = 0;
        for (var i = 0; i < Columns * Rows; i++)
        {
            // The points are the centres of 6 by 16 cells, taken row by row: index 7 is column 1,
            // row 1, at 1.5/6 of the width and 1.5/16 of the height.
            var x = area.Left + area.Width * (i % Columns + 0.5f) / Columns;
            var y = area.Bottom + area.Height * (i / Columns + 0.5f) / Rows;
            if (x < 0 || y < 0 || x > screen.X || y > screen.Y) continue;
            if (!above.Exists(other => x > other.Left && x < other.Right && y > other.Bottom && y < other.Top)) seen++;
        }
        // Points off the screen count as hidden, because the divisor stays 96. A card covered over
        // its lower three quarters keeps 24 points, which gives 0.25.
        return seen / (float)(Columns * Rows);
    }
}
