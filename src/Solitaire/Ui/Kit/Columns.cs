using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Columns side by side in the middle of the screen, no wider than is good to read.</summary>
public sealed class Columns : LayoutGroup
{
    public const float Gap = 44;

    public static readonly Padding Around = new(Look.WindowEdge, 44, Look.WindowEdge, 60);

    public Columns() => Padding = Around;

    /// <summary>Texts are hard to read across a wide screen; tables aren't.</summary>
    public float MostForEach { get; set; } = 1180;

    public override float Preferred(Axis axis) =>
        Placed.Select(column => column.PreferredSize(axis)).DefaultIfEmpty().Max() + (axis == Axis.Horizontal ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom);

    public override void Arrange(Axis axis)
    {
        var columns = Placed;
        if (axis == Axis.Vertical)
        {
            foreach (var column in columns)
            {
                column.Height = column.PreferredSize(axis);
                Place(column, axis, Padding.Top);
            }
            return;
        }
        var room = (Node.Width - Padding.Left - Padding.Right - Gap * (columns.Count - 1)) / columns.Count;
        var width = Math.Min(room, MostForEach);
        var start = (Node.Width - width * columns.Count - Gap * (columns.Count - 1)) / 2;
        for (var index = 0; index < columns.Count; index++)
        {
            columns[index].Width = width;
            Place(columns[index], axis, start + index * (width + Gap));
        }
    }
}
