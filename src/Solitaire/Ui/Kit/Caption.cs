using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// A sign and a text side by side in the middle of their node; the text gives way when there isn't room. Without a sign, or
/// with one that is switched off, it stands alone.
/// </summary>
public sealed class Caption : Component, ILayoutArranger
{
    public const float UsualEnds = 0.6f;

    private const float Gap = 0.38f;

    public Node? Icon { get; set; }
    public Text Label { get; set; } = null!;

    /// <summary>The room at both ends together, as a part of the height.</summary>
    public float Ends { get; set; } = UsualEnds;

    /// <summary>Room for everything but the text.</summary>
    public float BesideText => Node.Height * Ends + (Icon is { IsActive: true } ? Label.MaxSize * Gap + Icon.Width : 0);

    internal static float WidthFor(Node icon, Text label, float height) => label.PreferredWidth + 2 + label.MaxSize * Gap + icon.Width + height * UsualEnds;

    void ILayoutArranger.Arrange(Axis axis)
    {
        if (axis != Axis.Horizontal) return;
        if (Icon is not { IsActive: true })
        {
            Label.Node.Fill(left: Node.Height * Ends / 2, right: Node.Height * Ends / 2);
            return;
        }
        var gap = Label.MaxSize * Gap;
        var room = Node.Width - Node.Height * Ends - Icon.Width - gap;
        var width = Math.Min(Label.PreferredWidth + 2, room);
        var start = (Node.Width - Icon.Width - gap - width) / 2;
        Icon.AnchoredPosition = new Vector2(start + Icon.Width / 2 - Node.Width / 2, 0);
        Label.Node.Fill(left: start + Icon.Width + gap, right: Node.Width - start - Icon.Width - gap - width);
    }
}
