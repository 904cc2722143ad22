using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Controls side by side above the list of a wide page, each with its part of the width.</summary>
public sealed class ControlStrip : LayoutGroup
{
    public const float Height = Above + ControlHeight + Below;

    private const float Above = 30, ControlHeight = 116, Below = 26, Gap = 28;

    /// <summary>The parts by the width of the page, in small units.</summary>
    public Func<float, float[]> Parts { get; set; } = null!;

    public override float Preferred(Axis axis) => axis == Axis.Horizontal ? -1 : Height;

    public override void Arrange(Axis axis)
    {
        var parts = Parts(Node.Width);
        var room = Node.Width - 2 * Look.WindowEdge - Gap * (parts.Length - 1);
        var left = Look.WindowEdge;
        foreach (var (control, part) in Placed.Zip(parts))
        {
            if (axis == Axis.Horizontal) control.Width = room * part;
            else control.Height = control.Get<Segments>() is null ? ControlHeight : Segments.Height;
            Place(control, axis, axis == Axis.Horizontal ? left : Above + (ControlHeight - control.Height) / 2);
            left += room * part + Gap;
        }
    }
}
