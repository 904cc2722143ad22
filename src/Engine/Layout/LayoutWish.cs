using System.Numerics;

namespace Calyra.Engine;

/// <summary>What a node asks of the groups around it.</summary>
public sealed class LayoutWish : Component, ILayoutSize
{
    public Vector2 PreferredSize { get; set { field = value; Node?.LayoutChanged(); } } = new(-1, -1);

    /// <summary>The groups leave the node alone.</summary>
    public bool Ignored { get; set { field = value; Node?.Parent?.LayoutChanged(); } }

    public float Preferred(Axis axis) => axis == Axis.Horizontal ? PreferredSize.X : PreferredSize.Y;
}
