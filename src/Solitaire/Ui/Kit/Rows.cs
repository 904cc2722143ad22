using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Rows under one another with lines between them.</summary>
public sealed class RowGroup() : LineGroup(Axis.Vertical)
{
    public override void Arrange(Axis axis)
    {
        base.Arrange(axis);
        if (axis == Axis.Horizontal) return;
        var isFirst = true;
        foreach (var row in Placed)
        {
            if (row.Find("Divider") is { } line) line.IsActive = !isFirst;
            isFirst = false;
        }
    }
}

public static class Groups
{
    /// <summary>Children under one another, as wide as the column.</summary>
    public static Node AddColumn(this Node parent, float spacing = Look.BetweenGroups, Padding padding = default)
    {
        var column = new Node("Column", parent);
        column.Add<VerticalGroup>(group => (group.Spacing, group.Padding, group.FillsAcross, group.SizesChildren) = (spacing, padding, true, true));
        return column;
    }

    /// <summary>A list of rows, with a name above it when there is one.</summary>
    /// <param name="value">At the other end of the name's line.</param>
    public static Node AddRows(this Node column, Func<string>? name = null, Func<string>? value = null)
    {
        if (name is not null) column = column.AddNamed(name, value);
        var rows = new Node("Rows", column);
        rows.AddPlate(PlateStyle.Group).Touchable = false;
        rows.Add<RowGroup>(group => (group.FillsAcross, group.SizesChildren) = (true, true));
        return rows;
    }

    /// <summary>A place for groups, with their name above it.</summary>
    /// <param name="value">At the other end of the name's line.</param>
    public static Node AddNamed(this Node column, Func<string> name, Func<string>? value = null)
    {
        column = column.AddColumn(14);
        var heading = column.AddText(Look.Section, Look.Brand, name, TextAlignment.Left);
        heading.Margins = new Padding(14, 0, 14, 0);
        heading.Node.Wants(-1, 48);
        if (value is not null) heading.Node.AddText(Look.Note, Look.Ink2, value, TextAlignment.Right).Margins = heading.Margins;
        return column;
    }

    public static Row AddRow(this Node rows, Func<string> name, Func<string>? note = null) => Row.On(rows, name, note);

    /// <summary>A paragraph as high as it needs to be.</summary>
    public static Text AddParagraph(this Node column, TextStyle style, Tone tone, Func<string> words, int alignment = TextAlignment.Left)
    {
        var text = column.AddText(style, tone, words, alignment, shrinks: false);
        text.VerticalAlignment = TextAlignment.Top;
        return text;
    }
}
