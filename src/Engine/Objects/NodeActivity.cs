/*
 * Brings the components of a node, and of the active nodes below it, in line with their flags.
 * Refresh on a node marks the whole branch first, then creates its components, then settles them;
 * the static Refresh does the last two steps for one component. IsBusy guards both steps: a nested
 * call for a busy component does nothing, and the change is settled once its callback has
 * returned.
 */
namespace Calyra.Engine;

/// <summary>
/// Turns changes of active and enabled flags into the callbacks of the components, in their order. A handler may change
/// its own component again, or end it: what follows from that comes when the handler is done.
/// </summary>
internal sealed class NodeActivity(Node node)
{
    /// <summary>Two handlers that undo each other's work come to an end, too.</summary>
    private const int MostChanges = 10;

    public void Refresh()
    {
        // Without a parent, a node counts as active only when it is the root of its world.
        var isActive = node.IsActive && !node.IsDestroyed && node.World is not null
            && (node.Parent?.IsActiveInTree ?? ReferenceEquals(node, node.World.Root));
        if (isActive == node.IsActiveInTree) return;

        var affected = new List<Component>();
        Mark(node, isActive, affected);
        foreach (var component in affected) Create(component);
        foreach (var component in affected) Settle(component);
    }

    private static void Mark(Node node, bool isActive, List<Component> affected)
    {
        node.IsActiveInTree = isActive;
        affected.AddRange(node.Components);
        // A child that is switched off itself is skipped with everything below it.
        foreach (var child in node.Children)
            if (child.IsActive && child.IsActiveInTree != isActive) Mark(child, isActive, affected);
    }

    public static void Refresh(Component component)
    {
        Create(component);
        Settle(component);
    }

    private static void Create(Component component)
    {
        if (component.IsBusy || component.WasCreated || component.IsDestroyed || !component.Node.IsActiveInTree) return;
        // Set before the call, so OnCreated isn't repeated even when it throws.
        component.WasCreated = true;
        Call(component, static component => component.OnCreated());
    }

    private static void Settle(Component component)
    {
        // Each turn makes one change, then reads the flags anew, as the callback may have altered
        // them. A running component whose node is destroyed gets OnDisabled in one turn and
        // OnDestroyed in a later one.
        for (var changes = 0; changes < MostChanges && !component.IsBusy; changes++)
        {
            var runs = component.IsEnabled && !component.IsDestroyed && component.Node.IsActiveInTree;
            if (runs && !component.IsRunning)
            {
                component.IsRunning = true;
                component.World!.Enabled(component);
                Call(component, static component => component.OnEnabled());
            }
            else if (!runs && component.IsRunning)
            {
                component.IsRunning = false;
                component.World!.Disabled(component);
                Call(component, static component =>
                {
                    component.StopAllRoutines();
                    component.OnDisabled();
                });
            }
            else if (!runs && component.Routines is { Count: > 0 }) Call(component, static component => component.StopAllRoutines());
            else if (component is { IsDestroyed: true, WasCreated: true, WasEnded: false })
            {
                component.WasEnded = true;
                Call(component, static component => component.OnDestroyed());
            }
            else return;
        }
    }

    private static void Call(Component component, Action<Component> callback)
    {
        component.IsBusy = true;
        try { callback(component); }
        catch (Exception exception) { component.World?.Fail(component, exception); }
        component.IsBusy = false;
    }
}
