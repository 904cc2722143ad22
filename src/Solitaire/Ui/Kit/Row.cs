/*
 * Lays out a list row with texts at the left and a control or value at the right. On makes the
 * texts; methods such as Switch, Open or Sign then add parts and change left and right, the space
 * kept free at each end. The layout asks Preferred for the height and calls Arrange for each axis,
 * which reads these two fields to place the texts. A part added later therefore takes effect with
 * the next layout.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// A row of a list: its name, perhaps a second line, and one control at the right. It grows with its texts.
/// </summary>
public sealed class Row : Component, ILayoutSize, ILayoutArranger
{
    private const float OneLine = 124, TwoLines = 144, Above = 30, BetweenLines = 6, ToControl = 36, MostForValue = 0.45f;

    /// <summary>With short texts; longer ones make the row higher.</summary>
    public float LowestHeight { get; set; } = OneLine;

    private float left = Look.WindowEdge;
    private float right = Look.WindowEdge;
    private Text? value;
    private ProgressBar? progress;

    public Text Name { get; private set; } = null!;
    public Text? Note { get; private set; }

    internal static Row On(Node group, Func<string> name, Func<string>? note)
    {
        var node = new Node("Row", group).Across(0, OneLine);
        var row = node.Add<Row>();
        node.AddDivider();
        row.Name = node.AddText(Look.Row, Look.Ink, name, TextAlignment.Left, shrinks: false);
        if (note is not null) row.Note = node.AddText(Look.Note, Look.Ink2, note, TextAlignment.Left, shrinks: false);
        return row;
    }

    /// <summary>
    /// A name 50 high alone asks for 110, so LowestHeight, 124 unless changed, wins. With a note of
    /// 36 it is 50 + 6 + 36 + 60 = 152, above TwoLines. LowestHeight plays no part once there is a
    /// note.
    /// </summary>
    float ILayoutSize.Preferred(Axis axis) => axis == Axis.Horizontal ? -1 : Math.Max(Note is null ? LowestHeight : TwoLines, TextHeight + 2 * Above);

    private float TextHeight => Name.PreferredHeight + (Note is null ? 0 : BetweenLines + Note.PreferredHeight);

    void ILayoutArranger.Arrange(Axis axis)
    {
        var end = right;
        if (value is not null)
        {
            // A long value gets at most 45% of the row, so that the name keeps some room.
            var width = Math.Min(value.PreferredWidth + 2, Node.Width * MostForValue);
            value.Node.At(Side.Right, right, 0, width, 60);
            end += width + Look.Space2;
        }
        if (axis == Axis.Horizontal)
        {
            // This pass settles the widths, on which the heights of wrapped texts in the vertical
            // pass depend.
            Name.Node.Fill(left, 0, end, 0);
            Note?.Node.Fill(left, 0, end, 0);
            return;
        }
        var top = (Node.Height - TextHeight) / 2;
        Name.Node.Across(top, Name.PreferredHeight, left, end);
        if (Note is null) return;
        // Counted from below, with the same margin as above the name. In a row of 152 with texts
        // of 50 and 36, the name starts at 30 and the note at 86, 6 below its end.
        var noteTop = Node.Height - top - Note.PreferredHeight;
        Note.Node.Across(noteTop, Note.PreferredHeight, left, end);
        // The bar shares the line of the note, centred on its height, and ends before the figure,
        // which is aligned to the right.
        progress?.Node.Across(noteTop + (Note.PreferredHeight - ProgressBar.Height) / 2, ProgressBar.Height, left, end + Note.PreferredWidth + Look.Space1);
    }

    private T AtRight<T>(T control) where T : Component
    {
        // The control must have its width by now, as the room kept free for it is worked out here.
        // A later control would replace that figure.
        var width = control.Node.Width;
        control.Node.At(Side.Right, ToControl, 0, width, control.Node.Height);
        right = ToControl + width + Look.Space2;
        return control;
    }

    /// <summary>Dims the row and locks its control.</summary>
    public bool Interactable
    {
        set
        {
            foreach (var button in Node.FindAll<Button>()) button.Interactable = value;
            Name.Node.Get<Tint>()!.Tone = value ? Look.Ink : Look.DisabledInk;
        }
    }

    /// <summary>The whole row takes the tap.</summary>
    public void MakeTappable(Action tapped)
    {
        var ground = new Node("Ground", Node).Fill(8, 8, 8, 8);
        // It is added after the texts and would otherwise cover them.
        ground.MoveToBack();
        Node.AddTouchArea();
        // Inset by 8, the ground needs a radius smaller by 8 to run parallel to the group's
        // corners.
        Node.AddTap(ground.AddPlate(PlateStyle.Soft with { Radius = Look.GroupRadius - 8 }), tapped);
    }

    public Switch Switch(bool isOn, Action<bool> changed)
    {
        var control = AtRight(Calyra.Solitaire.Switch.On(Node, isOn, changed));
        // A tap on the row goes through the switch's own Tap, so both ways lead to the same
        // change.
        MakeTappable(control.Tap);
        return control;
    }

    public Segments Choose(int index, IReadOnlyList<Func<string>> choices, Action<int> chosen, float width = 430, IReadOnlyList<string?>? icons = null) =>
        AtRight(Segments.On(Node, index, choices, chosen, width, icons: icons));

    public PushButton Button(ButtonKind kind, Func<string> words, Action tapped, float width = 300)
    {
        var button = Node.AddButton(kind, words, tapped, height: Buttons.InRow);
        button.Node.Width = width;
        return AtRight(button);
    }

    /// <summary>Leads to another screen; a value before the arrow says what is chosen now.</summary>
    public Row Open(Action tapped, Func<string>? shown = null)
    {
        AtRight(Node.AddIcon("arrow", 40, Look.Ink2));
        MakeTappable(tapped);
        if (shown is null) return this;
        // Must follow AtRight, which sets right anew; it brings the value a little closer to the
        // arrow.
        right -= Look.Space1;
        value = Node.AddText(Look.Value, Look.Ink2, shown, TextAlignment.Right);
        return this;
    }

    /// <summary>A figure at the end of the row.</summary>
    public Text Value(Func<string> shown)
    {
        // No control stands here, so the figure itself begins where one would.
        right = ToControl;
        return value = Node.AddText(Look.BoldRow, Look.Ink, shown, TextAlignment.Right);
    }

    /// <summary>A sign before the name.</summary>
    public Row Icon(string icon)
    {
        Sign(56).AddIcon(icon, 56, Look.Brand);
        return this;
    }

    /// <summary>Room for a picture before the name.</summary>
    public Node Sign(float size)
    {
        left = Look.WindowEdge + size + Look.Space2;
        // The divider starts where the texts do, past the sign.
        Node.Find("Divider")?.Across(0, 2, left);
        return new Node("Sign", Node).At(Side.Left, Look.WindowEdge, 0, size, size);
    }

    /// <summary>A sign at the end that says how things stand.</summary>
    public void Mark(string icon, Tone tone) => AtRight(Node.AddIcon(icon, 52, tone));

    /// <summary>How far something has come, below the name.</summary>
    public void Progress(float part, Func<string> shown)
    {
        // The figure takes the place of the note, which makes the row two lines high and gives
        // Arrange the line for the bar.
        Note = Node.AddText(Look.Label, Look.Ink2, shown, TextAlignment.Right, shrinks: false);
        progress = ProgressBar.On(Node, part);
    }
}
