/*
 * Sets its node to the preferred size along the axes switched on; a line group asks Fits too, and
 * then gives such a child its preferred size.
 */
namespace Calyra.Engine;

/// <summary>Makes its node as large as its content asks.</summary>
public sealed class ContentFitter : Component, ILayoutArranger
{
    public bool Horizontal { get; set { field = value; Node?.LayoutChanged(); } }
    public bool Vertical { get; set { field = value; Node?.LayoutChanged(); } }

    /// <summary>
    /// Layout must run again, as Fits was false while disabled.
    /// </summary>
    protected internal override void OnEnabled() => Node.LayoutChanged();

    internal bool Fits(Axis axis) => IsEnabled && (axis == Axis.Horizontal ? Horizontal : Vertical);

    public void Arrange(Axis axis)
    {
        if (Fits(axis)) Node.SetSize(axis, Node.PreferredSize(axis));
    }
}
