/*
 * Sets its children in two centred columns, their widths in the horizontal pass and their heights
 * in the vertical one. Both are capped, so on a very large page the columns keep to the middle.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Two columns of equal width that fill a wide page and end on one line.</summary>
public sealed class SideBySide : LayoutGroup
{
    private const float MostWidth = 1440, MostHeight = 1500;

    public SideBySide() => Padding = Columns.Around with { Bottom = 40 };

    public override float Preferred(Axis axis) => axis == Axis.Horizontal ? -1 : Node.Parent!.Height;

    public override void Arrange(Axis axis)
    {
        var columns = Placed;
        if (axis == Axis.Vertical)
        {
            var room = Node.Height - Padding.Top - Padding.Bottom;
            foreach (var column in columns)
            {
                column.Height = Math.Min(MostHeight, room);
                Place(column, axis, Padding.Top + (room - column.Height) / 2);
            }
            return;
        }
        var width = Math.Min(MostWidth, (Node.Width - Padding.Left - Padding.Right - Columns.Gap) / 2);
        foreach (var (place, column) in columns.Index())
        {
            column.Width = width;
            // The first column ends half a gap left of the middle. Any other begins half a gap
            // right of it, so a third child would land on the second.
            Place(column, axis, Node.Width / 2 + (place == 0 ? -width - Columns.Gap / 2 : Columns.Gap / 2));
        }
    }
}
