using System.Diagnostics.CodeAnalysis;

namespace Calyra.Engine;

/// <summary>A component that wants to run in each frame while it is enabled.</summary>
public interface IEachFrame
{
    void EachFrame();
}

/// <summary>A component that runs after all <see cref="IEachFrame"/> ones, before the layout.</summary>
public interface ILateInFrame
{
    void LateInFrame();
}

/// <summary>
/// A behaviour of a node. Register in <see cref="OnCreated"/>, look others up in <see cref="OnFirstRun"/>:
/// all components of a scene are created before any of them runs.
/// </summary>
public abstract class Component
{
    private bool isEnabled = true;
    internal bool WasCreated;
    internal bool HasRun;
    internal bool WasEnded;

    /// <summary>Its builder or one of its callbacks works on it; its next callback waits for that.</summary>
    internal bool IsBusy;

    /// <summary>Set and used by the world.</summary>
    internal int PlaceAmongRunning;

    internal List<Routine>? Routines;

    public Node Node { get; internal set; } = null!;

    public World? World => Node?.World;

    public bool IsDestroyed => Node is null || Node.IsDestroyed;

    /// <summary>Enabled itself, on a node that is active with all its parents.</summary>
    public bool IsRunning { get; internal set; }

    /// <summary>Running, or about to: while a scene starts, all components are created before the first is enabled.</summary>
    internal bool MayRunSteps => IsRunning || (IsEnabled && !IsDestroyed && Node.IsActiveInTree);

    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            if (Node is null) return;
            if (this is ILayoutSize) Node.LayoutChanged();
            NodeActivity.Refresh(this);
            World?.Invalidate(Node);
        }
    }

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnFirstRun() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnFocusChanged(bool hasFocus) { }
    protected internal virtual void OnQuit() { }

    /// <summary>Starts a timed step owned by this component. It runs at once up to its first wait.</summary>
    public Routine Run(IEnumerator<Wait?> steps) => Routine.Start(this, steps);

    public void Stop(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (Routines is null) return;
        foreach (var routine in Routines.ToArray()) routine.Stop();
    }

    public T? Get<T>() where T : class => Node.Get<T>();
}

public static class Existence
{
    /// <summary>False for what is absent and for what was destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this Component? component) =>
        component is { IsDestroyed: false };

    /// <inheritdoc cref="Exists(Component?)"/>
    public static bool Exists([NotNullWhen(true)] this Node? node) =>
        node is { IsDestroyed: false };
}
