using System.Numerics;

namespace Calyra.Engine;

// Screens for languages that run from right to left are the others seen in a mirror.
public sealed partial class Node
{
    private bool? mirrors;

    /// <summary>
    /// Everything below the node has its place, and aligns its text, as seen in a mirror; pictures and letters stay as they are. Null: as the
    /// node itself.
    /// </summary>
    public bool? Mirrors
    {
        get => mirrors;
        set
        {
            if (mirrors == value) return;
            mirrors = value;
            foreach (var child in children) child.RefreshMirror();
            World?.Invalidate(this);
        }
    }

    /// <summary>The place of the node counts from the right.</summary>
    public bool IsMirrored { get; private set; }

    /// <summary>The node itself turns as well: a sign that points along the lines.</summary>
    public bool PointsAlongLines { get; set; }

    private void RefreshMirror()
    {
        var isMirrored = Parent is { } parent && (parent.mirrors ?? parent.IsMirrored);
        if (IsMirrored == isMirrored) return;
        IsMirrored = isMirrored;
        if (mirrors is null)
            foreach (var child in children) child.RefreshMirror();
    }

    /// <summary>Between a place and the one where a mirror in the middle of the parent shows it.</summary>
    private Vector2 Mirrored(Vector2 place)
    {
        if (!IsMirrored) return place;
        var middle = (0.5f - Parent!.pivot.X) * Parent.Size.X;
        return place with { X = 2 * middle - place.X - (1 - 2 * pivot.X) * Size.X * scale.X };
    }
}
