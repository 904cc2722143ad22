using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Groups in as many columns as the page has room for. They keep their order, down the first column and then the next;
/// each stays whole, and the columns end about level.
/// </summary>
public sealed class GroupColumns : LayoutGroup
{
    private const float Gap = Columns.Gap;

    public GroupColumns() => Padding = Columns.Around;

    /// <summary>A column that would be narrower isn't made.</summary>
    public float LeastWidth { get; set; } = 760;

    public float MostWidth { get; set; } = 1000;
    public int MostColumns { get; set; } = 4;

    private float WidthOfEach(int count) => Math.Min(MostWidth, (Node.Width - Padding.Left - Padding.Right - Gap * (count - 1)) / count);

    private float Left(int count) => (Node.Width - WidthOfEach(count) * count - Gap * (count - 1)) / 2;

    /// <summary>When there are groups enough for all of them.</summary>
    public int Count => Math.Clamp((int)((Node.Width - Padding.Left - Padding.Right + Gap) / (LeastWidth + Gap)), 1, MostColumns);

    /// <summary>Between the edge of the page and its columns.</summary>
    public float FreeAtSides => Left(Count);

    /// <summary>As wide as it is made.</summary>
    public override float Preferred(Axis axis)
    {
        if (axis == Axis.Horizontal) return -1;
        float[] heights = [.. Placed.Select(group => group.PreferredSize(axis))];
        return Padding.Top + Share(heights, Count).Select(column => HeightOf(heights[column])).DefaultIfEmpty().Max() + Padding.Bottom;
    }

    public override void Arrange(Axis axis)
    {
        var groups = Placed;
        var count = Math.Min(Count, groups.Count);
        if (axis == Axis.Horizontal)
        {
            foreach (var group in groups) group.Width = WidthOfEach(count);
            return;
        }

        // Only now it is known how high they are, and with that in which column.
        var left = Left(count);
        foreach (var column in Share([.. groups.Select(group => group.PreferredSize(axis))], count))
        {
            var top = Padding.Top;
            foreach (var group in groups[column])
            {
                group.Height = group.PreferredSize(axis);
                Place(group, Axis.Horizontal, left);
                Place(group, axis, top);
                top += group.Height + Look.BetweenGroups;
            }
            left += WidthOfEach(count) + Gap;
        }
    }

    private static float HeightOf(ReadOnlySpan<float> heights)
    {
        var height = -Look.BetweenGroups;
        foreach (var next in heights) height += next + Look.BetweenGroups;
        return height;
    }

    /// <summary>Which groups each column gets: the more even the columns, the smaller the sum of their squares.</summary>
    private static IReadOnlyList<Range> Share(float[] heights, int columns)
    {
        return heights.Length == 0 ? [] : Rest(0, Math.Min(columns, heights.Length)).Columns;

        (double Squares, List<Range> Columns) Rest(int from, int columns)
        {
            (double Squares, List<Range> Columns) best = (double.PositiveInfinity, []);
            for (var to = columns == 1 ? heights.Length : from + 1; to <= heights.Length - columns + 1; to++)
            {
                var height = HeightOf(heights.AsSpan(from..to));
                var rest = columns == 1 ? (Squares: 0, Columns: []) : Rest(to, columns - 1);
                if (height * height + rest.Squares < best.Squares) best = (height * height + rest.Squares, [from..to, .. rest.Columns]);
            }
            return best;
        }
    }
}
