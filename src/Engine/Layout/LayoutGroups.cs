/*
 * Arranges child nodes in a line or a grid, one axis per call. Changed settings and enabling
 * report to the node through LayoutChanged; later Preferred answers how much room the content
 * wants, padding included, and Arrange sizes and places the children within the node's present
 * size. A grid that counts its own columns derives them from the node's width, so the width must
 * be settled before its height is asked or arranged.
 */
using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// Places the active children of its node. Alignment is a fraction of the free room: (0, 1) is the upper left,
/// (0.5, 0.5) the middle. Switched off, it leaves the children where they are.
/// </summary>
public abstract class LayoutGroup : Component, ILayoutSize, ILayoutArranger
{
    /// <summary>
    /// One list used again and again: each read of Placed clears and refills it, so Placed must not
    /// be read inside a loop over it.
    /// </summary>
    private readonly List<Node> placed = [];

    public Padding Padding { get; set { field = value; Node?.LayoutChanged(); } }
    public Vector2 Alignment { get; set { field = value; Node?.LayoutChanged(); } } = new(0, 1);
    public bool Reversed { get; set { field = value; Node?.LayoutChanged(); } }

    /// <summary>The children to place, in order.</summary>
    protected List<Node> Placed
    {
        get
        {
            placed.Clear();
            foreach (var child in Node.ChildList)
                if (child.IsActive && child.Get<LayoutWish>() is not { Ignored: true }) placed.Add(child);
            if (Reversed) placed.Reverse();
            return placed;
        }
    }

    public abstract float Preferred(Axis axis);
    public abstract void Arrange(Axis axis);

    protected internal override void OnEnabled() => Node.LayoutChanged();

    /// <summary>Counts from the left, or from the top down, and gives the node its place.</summary>
    protected void Place(Node child, Axis axis, float fromStart)
    {
        // Reads the child's present size, so SetSize has to come first. Upright places are turned
        // over: in a node 300 high, a child of 50 at 20 from the top goes to 230.
        var size = axis == Axis.Horizontal ? child.Width : child.Height;
        child.PlaceAlong(axis, axis == Axis.Horizontal ? fromStart : Node.Height - fromStart - size);
    }

    /// <summary>
    /// The part of the spare room that lies before the content: 500 wide, padding 20, content 280
    /// and alignment 0.5 give 100. It is negative when the content is too large. Upright, alignment
    /// counts from below but places from the top, hence 1 - Y.
    /// </summary>
    protected float Free(Axis axis, float content) =>
        ((axis == Axis.Horizontal ? Node.Width : Node.Height) - Padding.Both(axis) - content)
        * (axis == Axis.Horizontal ? Alignment.X : 1 - Alignment.Y);
}

/// <summary>Children one after another.</summary>
public abstract class LineGroup(Axis direction) : LayoutGroup
{
    public float Spacing { get; set { field = value; Node?.LayoutChanged(); } }

    /// <summary>Children become as wide as a column, or as high as a row.</summary>
    public bool FillsAcross { get; set { field = value; Node?.LayoutChanged(); } }

    /// <summary>Children get the size they ask for; otherwise they keep the one they have.</summary>
    public bool SizesChildren { get; set { field = value; Node?.LayoutChanged(); } }

    /// <summary>Children get the size they ask for and equal parts of the room that is left.</summary>
    public bool SharesRoom { get; set { field = value; Node?.LayoutChanged(); } }

    /// <summary>
    /// A child with a fitter for this axis gets its preferred size even when SizesChildren is off.
    /// </summary>
    private float Wanted(Node child, Axis axis) =>
        SizesChildren || child.Get<ContentFitter>()?.Fits(axis) == true ? child.PreferredSize(axis)
        : axis == Axis.Horizontal ? child.Width : child.Height;

    public override float Preferred(Axis axis)
    {
        var children = Placed;
        var total = 0f;
        // Sizes add up along the line; across it the largest counts.
        foreach (var child in children)
            total = axis == direction ? total + Wanted(child, axis) : Math.Max(total, Wanted(child, axis));
        // Gaps lie only between children: three of 40 with spacing 10 want 140. Without the check,
        // an empty group would want less than its padding.
        if (axis == direction && children.Count > 1) total += Spacing * (children.Count - 1);
        return total + Padding.Both(axis);
    }

    public override void Arrange(Axis axis)
    {
        var room = (axis == Axis.Horizontal ? Node.Width : Node.Height) - Padding.Both(axis);
        if (axis != direction)
        {
            foreach (var child in Placed)
            {
                // Sized before it is placed, because Free and Place read the new size. Each child
                // is aligned across the line by itself; one that fills the room leaves nothing to
                // align.
                child.SetSize(axis, FillsAcross ? room : Wanted(child, axis));
                Place(child, axis, Padding.Before(axis) + Free(axis, axis == Axis.Horizontal ? child.Width : child.Height));
            }
            return;
        }
        // Preferred includes the padding and Free subtracts it again, so it is taken out here lest
        // it count twice.
        if (SharesRoom) ArrangeSharing(room);
        else PlaceInLine(Padding.Before(axis) + Free(axis, Preferred(axis) - Padding.Both(axis)));
    }

    private void PlaceInLine(float at)
    {
        foreach (var child in Placed)
        {
            var size = Wanted(child, direction);
            child.SetSize(direction, size);
            Place(child, direction, at);
            at += size + Spacing;
        }
    }

    private void ArrangeSharing(float room)
    {
        var children = Placed;
        var free = room - Spacing * (children.Count - 1);
        // A negative wish counts as zero, here and below, so that both sums agree.
        foreach (var child in children) free -= Math.Max(0, child.AskedSize(direction));
        var at = Padding.Before(direction);
        foreach (var child in children)
        {
            // Room 320, spacing 10 and wishes of 50, 100 and 0 leave 150, so the sizes become 100,
            // 150 and 50. When room is short, the rest is negative and all give up equal parts,
            // but none falls below zero; the line may then still be too long. Without children the
            // division isn't reached.
            var size = Math.Max(0, Math.Max(0, child.AskedSize(direction)) + free / children.Count);
            child.SetSize(direction, size);
            Place(child, direction, at);
            at += size + Spacing;
        }
    }
}

public sealed class VerticalGroup() : LineGroup(Axis.Vertical);

public sealed class HorizontalGroup() : LineGroup(Axis.Horizontal);

/// <summary>Children of one size in rows.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 CellSize { get; set { field = value; Node?.LayoutChanged(); } } = new(100, 100);
    public Vector2 Spacing { get; set { field = value; Node?.LayoutChanged(); } }

    /// <summary>0: as many as the width allows.</summary>
    public int Columns { get; set { field = value; Node?.LayoutChanged(); } }

    private int ColumnCount(int children)
    {
        // A fixed number holds even with fewer children: the empty columns still count in the
        // preferred width.
        if (Columns > 0) return Columns;
        // The last column needs no gap, so one spacing is added first: width 430, cells of 100 and
        // gaps of 10 give 440 / 110 = 4. The 0.01 keeps a rounding error from losing a column that
        // just fits.
        var fit = (int)((Node.Width - Padding.Both(Axis.Horizontal) + Spacing.X + 0.01f) / Math.Max(1, CellSize.X + Spacing.X));
        // At least one, since rows are found by dividing by it; at most one per child, so that
        // alignment sees the true width of a single short row.
        return Math.Clamp(fit, 1, Math.Max(1, children));
    }

    public override float Preferred(Axis axis)
    {
        var count = Placed.Count;
        if (count == 0) return Padding.Both(axis);
        var columns = ColumnCount(count);
        // Rows are rounded up: 7 children in 3 columns make (7 + 2) / 3 = 3 rows. The gap after
        // the last cell is taken off.
        return axis == Axis.Horizontal
            ? columns * (CellSize.X + Spacing.X) - Spacing.X + Padding.Both(axis)
            : (count + columns - 1) / columns * (CellSize.Y + Spacing.Y) - Spacing.Y + Padding.Both(axis);
    }

    public override void Arrange(Axis axis)
    {
        var children = Placed;
        var columns = ColumnCount(children.Count);
        var start = Padding.Before(axis) + Free(axis, Preferred(axis) - Padding.Both(axis));
        for (var index = 0; index < children.Count; index++)
        {
            var cell = axis == Axis.Horizontal ? CellSize.X : CellSize.Y;
            var step = cell + (axis == Axis.Horizontal ? Spacing.X : Spacing.Y);
            children[index].SetSize(axis, cell);
            // Fills row by row: in 3 columns, index 5 lands in column 2 of row 1, both counted
            // from 0.
            Place(children[index], axis, start + step * (axis == Axis.Horizontal ? index % columns : index / columns));
        }
    }
}
