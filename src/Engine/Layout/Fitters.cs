using System.Numerics;

namespace Calyra.Engine;

/// <summary>Makes its node as large as its content asks.</summary>
public sealed class ContentFitter : Component, ILayoutArranger
{
    public bool Horizontal { get; set { field = value; Node?.LayoutChanged(); } }
    public bool Vertical { get; set { field = value; Node?.LayoutChanged(); } }

    protected internal override void OnEnabled() => Node.LayoutChanged();

    internal bool Fits(Axis axis) => IsEnabled && (axis == Axis.Horizontal ? Horizontal : Vertical);

    public void Arrange(Axis axis)
    {
        if (Fits(axis)) Node.SetSize(axis, Node.PreferredSize(axis));
    }
}

public enum AspectFit { HeightFromWidth, WidthFromHeight, InsideParent, AroundParent }

/// <summary>Keeps the proportions of its node.</summary>
public sealed class AspectFitter : Component, ILayoutArranger
{
    public AspectFit Fit { get; set { field = value; Node?.LayoutChanged(); } }
    public float Ratio { get; set { field = value; Node?.LayoutChanged(); } } = 1;

    protected internal override void OnEnabled() => Node.LayoutChanged();

    public void Arrange(Axis axis)
    {
        switch (Fit)
        {
            case AspectFit.HeightFromWidth when axis == Axis.Vertical: Node.Height = Node.Width / Ratio; break;
            case AspectFit.WidthFromHeight when axis == Axis.Horizontal: Node.Width = Node.Height * Ratio; break;
            case AspectFit.InsideParent or AspectFit.AroundParent when Node.Parent is { } parent:
                var byWidth = parent.Width / Ratio <= parent.Height == (Fit == AspectFit.InsideParent);
                Node.Size = byWidth ? new Vector2(parent.Width, parent.Width / Ratio) : new Vector2(parent.Height * Ratio, parent.Height);
                break;
        }
    }
}
