using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine;

// Where the next picture differs from the last one.
public sealed partial class SceneDrawer
{
    /// <summary>In pixels: smooth edges, and pictures that are moved to whole pixels, reach beyond their bounds.</summary>
    private const float Edge = 1;

    private readonly HashSet<Node> unsettled = [];
    private Action? invalidateUnsettled;
    private bool drawsAgain;

    /// <summary>The present node was drawn quickly while it moves; the next frame draws it exactly if it rests by then.</summary>
    public void DrawAgain()
    {
        drawsAgain = true;
        if (unsettled.Count == 0) world.Post(invalidateUnsettled ??= InvalidateUnsettled);
        unsettled.Add(present);
    }

    private void InvalidateUnsettled()
    {
        foreach (var node in unsettled) world.Invalidate(node);
        unsettled.Clear();
    }

    private SKRect FindChanges(SKRect screen)
    {
        var changed = world.Changed;
        var area = changed.Before;
        for (var index = 0; index < changed.Nodes.Count; index++)
            if (changed.Nodes[index] is { IsActiveInTree: true } node) area = Both(area, BoundsOf(node, node.Parent?.ToScreen ?? Matrix3x2.Identity, screen.Height));
        if (changed.IsEverywhere) return screen;
        return area.IsEmpty ? area : SKRect.Intersect(screen, SKRectI.Ceiling(SKRect.Inflate(area, Edge, Edge), outwards: true));
    }
}
