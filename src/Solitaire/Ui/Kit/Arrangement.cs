using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>For pictures that grow with their place: whenever that has another size, they are placed anew.</summary>
public sealed class Arrangement : Component, ILayoutArranger
{
    public Action<Vector2> Place { get; set; } = null!;

    void ILayoutArranger.Arrange(Axis axis)
    {
        if (axis != Axis.Vertical) return;
        Place(Node.Size);

        // Widths that follow from the height come too late for what has arranged itself in them.
        foreach (var child in Node.Children) World!.Layout.RebuildNow(child);
    }
}
