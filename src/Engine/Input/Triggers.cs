/*
 * Finds which boxes overlap and tells the overlap handlers on both nodes when a pair begins or
 * ends. Enabled boxes enter themselves in the pass's list; its run measures them, compares probes
 * with the others and calls Join or Separate where the result differs from the remembered pairs.
 * Disabling a box or changing its role ends its pairs at once, without waiting for a run.
 */
using System.Numerics;

namespace Calyra.Engine;

public interface IOverlapHandler
{
    void OverlapBegan(TriggerBox other);
    void OverlapEnded(TriggerBox other);
}

/// <summary>
/// A box that notices others. Only probes look for overlaps, with boxes that aren't probes; both sides are told.
/// A box that is destroyed or hidden ends its overlaps.
/// </summary>
public sealed class TriggerBox : Component
{
    /// <summary>
    /// Kept on both sides: if one box lists another, that one lists it too, so either can end the
    /// pair.
    /// </summary>
    internal readonly List<TriggerBox> Touched = [];

    public bool IsProbe
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // A pair needs exactly one probe. After the change the run would skip the old pairs
            // and never end them; new ones are found in the next run.
            EndOverlaps();
        }
    }

    /// <summary>The upright rectangle around the node, in pixels, as it was when the boxes were last compared.</summary>
    internal Rect Area { get; private set; }

    internal void Measure()
    {
        var (rect, matrix) = (Node.Rect, Node.ToScreen);
        var middle = Vector2.Transform(rect.Center, matrix);
        // Absolute values give the full extent under turns and mirroring: 100 by 50 turned a
        // quarter becomes 50 wide and 100 high.
        var width = Math.Abs(matrix.M11) * rect.Width + Math.Abs(matrix.M21) * rect.Height;
        var height = Math.Abs(matrix.M12) * rect.Width + Math.Abs(matrix.M22) * rect.Height;
        Area = new Rect(middle.X - width / 2, middle.Y - height / 2, width, height);
    }

    protected internal override void OnEnabled() => World!.Triggers.Boxes.Add(this);

    protected internal override void OnDisabled()
    {
        World?.Triggers.Boxes.Remove(this);
        EndOverlaps();
    }

    private void EndOverlaps()
    {
        // Over a copy, because each Separate shortens the list.
        foreach (var other in Touched.ToArray()) Separate(this, other);
    }

    internal static void Join(TriggerBox one, TriggerBox other)
    {
        // Both lists are filled before anybody is told, so a handler that hides a box can already
        // end this pair.
        one.Touched.Add(other);
        other.Touched.Add(one);
        Tell(one, handler => handler.OverlapBegan(other));
        // The first handlers may have ended the pair; then the other side must not hear that it
        // began.
        if (one.Touched.Contains(other)) Tell(other, handler => handler.OverlapBegan(one));
    }

    internal static void Separate(TriggerBox one, TriggerBox other)
    {
        // A pair already ended stops here, so nested calls don't tell its end twice.
        if (!one.Touched.Remove(other)) return;
        other.Touched.Remove(one);
        Tell(one, handler => handler.OverlapEnded(other));
        Tell(other, handler => handler.OverlapEnded(one));
    }

    private static void Tell(TriggerBox box, Action<IOverlapHandler> tell)
    {
        // A copy, as handlers may change the components. One that throws is reported, and the rest
        // still hear.
        foreach (var component in box.Node.Components.ToArray())
        {
            if (component is not IOverlapHandler handler || component.IsDestroyed) continue;
            try { tell(handler); }
            catch (Exception exception) { box.World?.Fail(component, exception); }
        }
    }
}

/// <summary>Compares the boxes once a frame, after everything has moved.</summary>
public sealed class TriggerPass
{
    internal readonly List<TriggerBox> Boxes = [];
    private readonly List<TriggerBox> compared = [];

    internal void Run()
    {
        if (!Boxes.Exists(static box => box.IsProbe)) return;
        // Handlers may enable or disable boxes during the run; those that join wait for the next
        // one.
        compared.AddRange(Boxes);
        foreach (var box in compared) box.Measure();
        foreach (var probe in compared)
        {
            if (!probe.IsProbe) continue;
            foreach (var other in compared)
            {
                // Asked anew for each pair, since a handler told earlier in this run may have
                // stopped either box.
                if (other.IsProbe || !other.IsRunning || !probe.IsRunning) continue;
                var overlaps = probe.Area.Overlaps(other.Area);
                if (overlaps == probe.Touched.Contains(other)) continue;
                if (overlaps) TriggerBox.Join(probe, other);
                else TriggerBox.Separate(probe, other);
            }
        }
        compared.Clear();
    }
}
