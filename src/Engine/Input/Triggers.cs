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
    internal readonly List<TriggerBox> Touched = [];

    public bool IsProbe { get; set; }

    public IReadOnlyList<TriggerBox> Overlaps => Touched;

    internal Rect ScreenRect
    {
        get
        {
            var rect = Node.Rect;
            var matrix = Node.ToScreen;
            var a = System.Numerics.Vector2.Transform(new(rect.Left, rect.Bottom), matrix);
            var b = System.Numerics.Vector2.Transform(new(rect.Right, rect.Top), matrix);
            return new Rect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));
        }
    }

    protected internal override void OnEnabled() => World!.Triggers.Boxes.Add(this);

    protected internal override void OnDisabled()
    {
        World?.Triggers.Boxes.Remove(this);
        foreach (var other in Touched.ToArray()) Separate(this, other);
    }

    protected internal override void OnCopied() => Touched.Clear();

    internal static void Join(TriggerBox one, TriggerBox other)
    {
        one.Touched.Add(other);
        other.Touched.Add(one);
        Tell(one, handler => handler.OverlapBegan(other));
        Tell(other, handler => handler.OverlapBegan(one));
    }

    internal static void Separate(TriggerBox one, TriggerBox other)
    {
        if (!one.Touched.Remove(other)) return;
        other.Touched.Remove(one);
        Tell(one, handler => handler.OverlapEnded(other));
        Tell(other, handler => handler.OverlapEnded(one));
    }

    private static void Tell(TriggerBox box, Action<IOverlapHandler> tell)
    {
        foreach (var component in box.Node.Components.ToArray())
            if (component is IOverlapHandler handler && !component.IsDestroyed) tell(handler);
    }
}

/// <summary>Compares the boxes once a frame, after everything has moved.</summary>
public sealed class TriggerPass
{
    internal readonly List<TriggerBox> Boxes = [];

    internal void Run(World world)
    {
        if (!Boxes.Exists(static box => box.IsProbe)) return;
        foreach (var probe in Boxes.ToArray())
        {
            if (!probe.IsProbe || !probe.IsRunning) continue;
            var area = probe.ScreenRect;
            foreach (var other in Boxes.ToArray())
            {
                if (other.IsProbe || !other.IsRunning || !probe.IsRunning) continue;
                var overlaps = area.Overlaps(other.ScreenRect);
                if (overlaps == probe.Touched.Contains(other)) continue;
                try
                {
                    if (overlaps) TriggerBox.Join(probe, other);
                    else TriggerBox.Separate(probe, other);
                }
                catch (Exception exception) { world.Fail(probe, exception); }
            }
        }
    }
}
