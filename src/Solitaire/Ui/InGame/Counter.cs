/*
 * Builds one column of the game's bar, with a small name above a large figure and a thin line at
 * its left edge. On makes the nodes and returns the component; afterwards the owner sets the
 * figure, the visibility and the line through the properties.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A figure that changes during the game, under its name.</summary>
public sealed class Counter : Component
{
    /// <summary>
    /// Half the distance between the two texts, before small corrections: the name sits at -24, the
    /// figure at 18.
    /// </summary>
    private const float Middle = 22;

    private Text value = null!;
    private Node line = null!;

    /// <param name="nameSize">All counters have it.</param>
    public static Counter On(Node bar, Func<string> name, SharedTextSize nameSize)
    {
        var node = new Node("Counter", bar).Wants(0, -1);
        var made = node.Add<Counter>();
        made.line = new Node("Line", node).At(Side.Left, 0, 0, 2, 56);
        made.line.Add<Image>(line => (line.Color, line.Touchable) = ((SKColorF)SKColors.White.Faded(0.16f), false));
        var label = node.AddText(Look.Label with { Size = Look.SmallestText }, SKColors.White.Faded(0.82f), name);
        label.SharedSize = nameSize;
        label.Node.AtMiddle(0, -Middle - 2, 0, 40);
        made.value = node.AddText(Look.Score, SKColors.White, () => "", isNumber: true);
        made.value.Node.AtMiddle(0, Middle - 4, 0, 58);
        foreach (var text in node.FindAll<Text>())
        {
            (text.Node.AnchorMin, text.Node.AnchorMax) = (Side.Left, Side.Right);
            // With the anchors at both sides, the width follows the counter, less 12. Long words
            // may shrink to 60 percent, from 30 to 18 for example.
            text.Node.SizeDelta = text.Node.SizeDelta with { X = -12 };
            text.MinSize = text.Size * 0.6f;
        }
        return made;
    }

    /// <summary>
    /// In the setter, value is the incoming string, so the field of that name needs this.
    /// </summary>
    public string Value { get => value.Content; set => this.value.Content = value; }

    public bool IsShown { get => Node.IsActive; set => Node.IsActive = value; }

    /// <summary>A line separates it from the one before.</summary>
    public bool HasLine { set => line.IsActive = value; }
}
