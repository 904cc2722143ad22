namespace Calyra.Engine;

/// <summary>Dims or locks everything below its node at once.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>Fainter than this, nobody knows what he presses.</summary>
    private const float LeastSeen = 0.3f;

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

    /// <summary>For what fades in by itself, under a hand that clicks on something else: until it is seen, it isn't interactable.</summary>
    public bool LocksUnseen { get; set; }

    /// <summary>Off: the pointer falls through to what lies behind.</summary>
    public bool TakesTouches { get; set; } = true;

    public bool IgnoresParents { get; set; }

    /// <summary>
    /// While the group is half faded, by itself or with what is around it, its parts still hide each other. Takes more time
    /// to draw: for what fades now and then.
    /// </summary>
    public bool FadesAsOne { get; set; }

    /// <summary>What is left of it under all groups around it.</summary>
    public float AlphaOnScreen
    {
        get
        {
            var seen = 1f;
            for (var above = Node; above is not null; above = above.Parent)
            {
                if (above.Get<CanvasGroup>() is not { IsEnabled: true } group) continue;
                seen *= group.alpha;
                if (group.IgnoresParents) break;
            }
            return seen;
        }
    }

    /// <summary>Whether a group around the node keeps its controls from doing anything.</summary>
    public static bool Locks(Node node)
    {
        for (var above = node; above is not null; above = above.Parent)
        {
            if (above.Get<CanvasGroup>() is not { IsEnabled: true } group) continue;
            if (!group.Interactable || (group.LocksUnseen && group.alpha < LeastSeen)) return true;
            if (group.IgnoresParents) return false;
        }
        return false;
    }
}
