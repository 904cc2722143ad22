using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// An object of the scene: a rectangle with components and children. The order of the children is the order in
/// which they are drawn and laid out. A node without a parent is a template in the making: nothing of it runs
/// until it is attached, so that builders can set everything first.
/// </summary>
public sealed partial class Node
{
    private readonly List<Node> children = [];
    private readonly List<Component> components = [];
    private bool isActive = true;

    public Node(string name, Node? parent = null)
    {
        Name = name;
        Activity = new NodeActivity(this);
        if (parent is not null) SetParent(parent, keepPlaceOnScreen: false);
    }

    internal Node(string name, World world) : this(name)
    {
        World = world;
        IsActiveInTree = true;
    }

    public string Name { get; set; }
    public World? World { get; private set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;
    public bool IsDestroyed { get; private set; }
    public bool IsActiveInTree { get; internal set; }

    internal NodeActivity Activity { get; }
    internal List<Node> ChildList => children;
    internal List<Component> ComponentList => components;

    /// <summary>Where this node and those below it were drawn last, in pixels of the window.</summary>
    internal SKRect SeenIn { get; set; }

    /// <summary>Set and used by the <see cref="ChangedArea"/>.</summary>
    internal bool HasChanged { get; set; }

    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value || IsDestroyed) return;
            isActive = value;
            Parent?.LayoutChanged();
            Activity.Refresh();
            World?.Invalidate(this);
        }
    }

    public T Add<T>(Action<T>? configure = null) where T : Component, new()
    {
        var component = Attach(new T());
        component.IsBusy = true;
        configure?.Invoke(component);
        component.IsBusy = false;
        NodeActivity.Refresh(component);
        return component;
    }

    /// <summary>Adds one that was made elsewhere.</summary>
    public void Add(Component component)
    {
        Attach(component);
        NodeActivity.Refresh(component);
    }

    private T Attach<T>(T component) where T : Component
    {
        component.Node = this;
        components.Add(component);
        if (component is ILayoutArranger arranger) Arranger = arranger;
        if (component is ILayoutSize size) LayoutSizes = [.. LayoutSizes ?? [], size];
        LayoutChanged();
        World?.Invalidate(this);
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted) return wanted;
        return null;
    }

    public T? GetInParents<T>() where T : class
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    public bool IsWithin(Node ancestor)
    {
        for (var node = this; node is not null; node = node.Parent)
            if (ReferenceEquals(node, ancestor)) return true;
        return false;
    }

    /// <summary>
    /// Every component of the type on this node and below it, in drawing order. The caller may destroy what it finds.
    /// </summary>
    public List<T> FindAll<T>(bool includeInactive = true) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    private void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !IsActiveInTree) return;
        foreach (var component in components)
            if (component is T wanted) found.Add(wanted);
        foreach (var child in children) child.Collect(found, includeInactive);
    }

    /// <summary>The node at a path of names such as "Panel/Buttons/Ok".</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/'))
        {
            node = node.children.Find(child => child.Name == name);
            if (node is null) return null;
        }
        return node;
    }

    public void SetParent(Node? parent, bool keepPlaceOnScreen = true)
    {
        if (IsDestroyed || ReferenceEquals(parent, Parent)) return;
        if (parent?.IsWithin(this) == true) throw new ArgumentException($"{Name} can't lie within itself");

        var place = keepPlaceOnScreen && Parent is not null && parent is not null ? PlaceOnScreen.Of(this) : null;
        Parent?.children.Remove(this);
        Parent?.LayoutChanged();
        World?.Invalidate(this);
        Parent = parent;
        parent?.children.Add(this);
        RefreshMirror();
        if (parent?.World is { } world) SetWorld(world);
        place?.Restore(this);
        parent?.LayoutChanged();
        Activity.Refresh();
        World?.Invalidate(this);
    }

    private void SetWorld(World world)
    {
        if (ReferenceEquals(World, world)) return;
        World = world;
        if (Arranger is not null) LayoutChanged();
        foreach (var child in children) child.SetWorld(world);
    }

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null || IsDestroyed) return;
            var siblings = Parent.children;
            var place = Math.Clamp(value, 0, siblings.Count - 1);
            var present = siblings.IndexOf(this);
            if (place == present) return;
            siblings.RemoveAt(present);
            siblings.Insert(place, this);
            Parent.LayoutChanged();
            World?.Invalidate(this);
        }
    }

    /// <summary>Draws this node after, so above, all its siblings.</summary>
    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>
    /// Ends the node with everything below it at once. Whoever still holds it finds that it no longer
    /// <see cref="Existence.Exists(Node?)"/>; using it all the same is harmless. It still knows its world and its last
    /// parent, so that a handler of it that is running now can go on.
    /// </summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        Parent?.children.Remove(this);
        Parent?.LayoutChanged();
        World?.Invalidate(this);
        MarkDestroyed();
        EndComponents();
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToArray()) child.Destroy();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        IsActiveInTree = false;
        foreach (var child in children) child.MarkDestroyed();
    }

    private void EndComponents()
    {
        foreach (var child in children.ToArray()) child.EndComponents();
        foreach (var component in components.ToArray()) NodeActivity.Refresh(component);
    }

    public override string ToString() => Name;
}
