using System.Numerics;

namespace Calyra.Engine;

public enum Axis { Horizontal, Vertical }

/// <summary>Something that knows how much room its node needs: a text, a group of children, a fixed wish.</summary>
public interface ILayoutSize
{
    float Preferred(Axis axis);
}

/// <summary>Something that places the children of its node or fits the node itself.</summary>
public interface ILayoutArranger
{
    void Arrange(Axis axis);
}

/// <summary>Lays out what changed, once a frame: first all widths, then the heights that follow from them.</summary>
public sealed class LayoutPass
{
    private readonly List<Node> changed = [];
    private readonly List<Node> pass = [];
    private bool isArranging;

    internal void Add(Node node)
    {
        if (!isArranging && !changed.Contains(node)) changed.Add(node);
    }

    /// <summary>Everything that changed since the last frame, immediately.</summary>
    public void UpdateNow()
    {
        if (changed.Count == 0 || isArranging) return;
        pass.Clear();
        pass.AddRange(changed);
        changed.Clear();
        foreach (var node in pass)
        {
            if (node.IsDestroyed) continue;
            try { RebuildNow(node); }
            catch (Exception exception) { node.World?.Fail(node, exception); }
        }
        pass.Clear();
    }

    /// <summary>The node and everything below it, immediately.</summary>
    public void RebuildNow(Node node)
    {
        var wasArranging = isArranging;
        isArranging = true;
        try
        {
            Arrange(node, Axis.Horizontal);
            Arrange(node, Axis.Vertical);
        }
        finally { isArranging = wasArranging; }
    }

    private static void Arrange(Node node, Axis axis)
    {
        if (node.Arranger is not null)
        {
            foreach (var component in node.ComponentList)
                if (component is ILayoutArranger fitter and not LayoutGroup && component.IsEnabled) fitter.Arrange(axis);
            foreach (var component in node.ComponentList)
                if (component is LayoutGroup { IsEnabled: true } group) group.Arrange(axis);
        }
        foreach (var child in node.ChildList)
            if (child.IsActive) Arrange(child, axis);
    }
}

public sealed partial class Node
{
    internal ILayoutArranger? Arranger { get; private set; }
    internal ILayoutSize[]? LayoutSizes { get; private set; }

    /// <summary>Tells the groups around this node that its size, children or order changed.</summary>
    public void LayoutChanged()
    {
        if (World is not { } world) return;
        var top = Arranger is null ? null : this;
        for (var above = Parent; above?.Arranger is not null; above = above.Parent) top = above;
        if (top is not null) world.Layout.Add(top);
    }

    /// <summary>What the node asks for; a node that asks for nothing keeps the size it has.</summary>
    public float PreferredSize(Axis axis) =>
        AskedSize(axis) is var asked and >= 0 ? asked : axis == Axis.Horizontal ? Size.X : Size.Y;

    /// <returns>Below 0 when nothing of the node asks for a size.</returns>
    internal float AskedSize(Axis axis)
    {
        var most = -1f;
        if (LayoutSizes is not null)
            foreach (var size in LayoutSizes)
                if (((Component)size).IsEnabled) most = Math.Max(most, Math.Max(0, size.Preferred(axis)));
        return most;
    }

    internal void SetSize(Axis axis, float value)
    {
        if (axis == Axis.Horizontal) Width = value;
        else Height = value;
    }

    /// <summary>Places the node by its lower left corner, counted from the parent's.</summary>
    internal void PlaceAlong(Axis axis, float start)
    {
        var size = Size;
        var anchored = AnchoredPosition;
        if (axis == Axis.Horizontal)
        {
            AnchorMin = new Vector2(0, AnchorMin.Y);
            AnchorMax = new Vector2(0, AnchorMax.Y);
            SizeDelta = new Vector2(size.X, SizeDelta.Y);
            AnchoredPosition = new Vector2(start + Pivot.X * size.X, anchored.Y);
        }
        else
        {
            AnchorMin = new Vector2(AnchorMin.X, 0);
            AnchorMax = new Vector2(AnchorMax.X, 0);
            SizeDelta = new Vector2(SizeDelta.X, size.Y);
            AnchoredPosition = new Vector2(anchored.X, start + Pivot.Y * size.Y);
        }
    }
}
