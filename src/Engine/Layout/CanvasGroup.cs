namespace Calyra.Engine;

/// <summary>Dims or locks everything below its node at once.</summary>
public sealed class CanvasGroup : Component
{
    private float alpha = 1;

    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha == value) return;
            alpha = value;
            World?.Invalidate(Node);
        }
    }

    /// <summary>Off: what can be tapped neither does anything nor lets the pointer through.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: the pointer falls through to what lies behind.</summary>
    public bool TakesTouches { get; set; } = true;

    public bool IgnoresParents { get; set; }

    /// <summary>
    /// While the group itself is half faded, its parts still hide each other. Takes more time to draw: for what fades now and
    /// then.
    /// </summary>
    public bool FadesAsOne { get; set; }

    /// <summary>Whether a group around the node keeps its controls from doing anything.</summary>
    public static bool Locks(Node node)
    {
        for (var above = node; above is not null; above = above.Parent)
        {
            if (above.Get<CanvasGroup>() is not { IsEnabled: true } group) continue;
            if (!group.Interactable) return true;
            if (group.IgnoresParents) return false;
        }
        return false;
    }
}
