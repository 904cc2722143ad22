namespace Calyra.Engine;

/// <summary>Turns changes of active and enabled flags into the callbacks of the components, in their order.</summary>
internal sealed class NodeActivity(Node node)
{
    public void Refresh()
    {
        var isActive = node.IsActive && !node.IsDestroyed && node.World is not null
            && (node.Parent?.IsActiveInTree ?? ReferenceEquals(node, node.World.Root));
        if (isActive == node.IsActiveInTree) return;

        var affected = new List<Component>();
        Mark(node, isActive, affected);
        if (isActive) Awake(affected);
        else
        {
            foreach (var component in affected)
                if (!component.Node.IsActiveInTree) Disable(component);
        }
    }

    public void Refresh(Component component)
    {
        if (node.IsActiveInTree && component.IsEnabled) Awake([component]);
        else if (node.IsActiveInTree && !component.WasCreated) Create(component);
        else Disable(component);
    }

    private static void Mark(Node node, bool isActive, List<Component> affected)
    {
        node.IsActiveInTree = isActive;
        affected.AddRange(node.Components);
        foreach (var child in node.Children)
            if (child.IsActive && child.IsActiveInTree != isActive) Mark(child, isActive, affected);
    }

    private static void Awake(List<Component> components)
    {
        foreach (var component in components) Create(component);
        foreach (var component in components)
        {
            if (component.IsRunning || !component.IsEnabled || component.IsDestroyed || !component.Node.IsActiveInTree) continue;
            component.IsRunning = true;
            component.World!.Enabled(component);
            try { component.OnEnabled(); }
            catch (Exception exception) { component.World?.Fail(component, exception); }
        }
    }

    private static void Create(Component component)
    {
        if (component.WasCreated || component.IsDestroyed || !component.Node.IsActiveInTree) return;
        component.WasCreated = true;
        try { component.OnCreated(); }
        catch (Exception exception) { component.World?.Fail(component, exception); }
    }

    private static void Disable(Component component)
    {
        if (!component.IsRunning)
        {
            component.StopAllRoutines();
            return;
        }
        var world = component.World;
        component.IsRunning = false;
        world?.Disabled(component);
        component.StopAllRoutines();
        try { component.OnDisabled(); }
        catch (Exception exception) { world?.Fail(component, exception); }
    }

    public static void Destroy(Component component)
    {
        if (component.Removed) return;
        var world = component.World;
        component.Removed = true;
        Disable(component);
        if (!component.WasCreated) return;
        try { component.OnDestroyed(); }
        catch (Exception exception) { world?.Fail(component, exception); }
    }
}
