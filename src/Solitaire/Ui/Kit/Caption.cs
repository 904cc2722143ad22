using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A sign and a text side by side in the middle of their node; the text gives way when there isn't room.</summary>
public sealed class Caption : Component, ILayoutArranger
{
    private const float Gap = 0.38f, Ends = 0.6f;

    public Node Icon { get; set; } = null!;
    public Text Label { get; set; } = null!;

    internal static float WidthFor(Node icon, Text label, float height) => label.PreferredWidth + 2 + label.MaxSize * Gap + icon.Width + height * Ends;

    void ILayoutArranger.Arrange(Axis axis)
    {
        if (axis != Axis.Horizontal) return;
        var gap = Label.MaxSize * Gap;
        var room = Node.Width - Node.Height * Ends - Icon.Width - gap;
        var width = Math.Min(Label.PreferredWidth + 2, room);
        var start = (Node.Width - Icon.Width - gap - width) / 2;
        Icon.AnchoredPosition = new Vector2(start + Icon.Width / 2 - Node.Width / 2, 0);
        Label.Node.Fill(left: start + Icon.Width + gap, right: Node.Width - start - Icon.Width - gap - width);
    }
}
