using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Calyra.Engine;

/// <summary>
/// Copies a node with everything below it in its present state. References to copied nodes and components lead to
/// their copies, also in lists and in handlers; all others are kept.
/// </summary>
internal sealed class NodeCopy
{
    [ThreadStatic] private static Dictionary<Type, FieldInfo[]>? fieldsOfTypes;

    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<Component> components = [];

    public static Node Of(Node original)
    {
        var copy = new NodeCopy();
        var node = copy.Clone(original);
        foreach (var component in copy.components) copy.RelinkFields(component);
        foreach (var component in copy.components) component.OnCopied();
        return node;
    }

    private Node Clone(Node original)
    {
        var node = original.CopyShape();
        copies[original] = node;
        foreach (var component in original.Components)
        {
            var clone = component.CloneFor(node);
            copies[component] = clone;
            components.Add(clone);
        }
        foreach (var child in original.Children) Clone(child).SetParent(node, keepPlaceOnScreen: false);
        return node;
    }

    /// <returns>The same object.</returns>
    private object RelinkFields(object copy)
    {
        foreach (var field in FieldsOf(copy.GetType()))
            if (field.GetValue(copy) is { } value && CopyOf(value) is { } changed && !ReferenceEquals(changed, value))
                field.SetValue(copy, changed);
        return copy;
    }

    private object CopyOf(object value) => value switch
    {
        _ when copies.TryGetValue(value, out var copy) => copy,
        Delegate handlers => Delegate.Combine(handlers.GetInvocationList().Select(Relink).ToArray())!,
        Array { Rank: 1 } array => Fill((Array)array.Clone()),
        IList list when IsList(value) => Fill((IList)Activator.CreateInstance(value.GetType(), list)!),
        // Such as [first, second] in a field for a read-only list.
        IList when IsMadeByCompiler(value) => RelinkFields(Clone(value)),
        _ => value,
    };

    private static bool IsList(object value) => value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(List<>);

    private static bool IsMadeByCompiler(object value) => value.GetType().IsDefined(typeof(CompilerGeneratedAttribute));

    private IList Fill(IList list)
    {
        for (var index = 0; index < list.Count; index++)
            if (list[index] is { } item && CopyOf(item) is var copy && !ReferenceEquals(copy, item)) list[index] = copy;
        return list;
    }

    private Delegate Relink(Delegate handler) =>
        handler.Target is { } target && CopyOfTarget(target) is { } copy
            ? Delegate.CreateDelegate(handler.GetType(), copy, handler.Method)
            : handler;

    /// <summary>What a lambda captured lives in an object made by the compiler, which the copies must not share.</summary>
    private object? CopyOfTarget(object target)
    {
        if (copies.TryGetValue(target, out var known)) return known;
        if (!IsMadeByCompiler(target)) return null;
        var captured = copies[target] = Clone(target);
        foreach (var field in FieldsOf(target.GetType()))
            if (field.GetValue(target) is { } value && CopyOfTarget(value) is { } copy) field.SetValue(captured, copy);
        return captured;
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "MemberwiseClone")]
    private static extern object Clone(object original);

    /// <summary>Fields that may refer to nodes or hold state of their own; the engine's own bookkeeping excepted.</summary>
    private static FieldInfo[] FieldsOf(Type type)
    {
        fieldsOfTypes ??= [];
        if (fieldsOfTypes.TryGetValue(type, out var known)) return known;
        var fields = new List<FieldInfo>();
        for (var level = type; level != typeof(Component) && level is not null; level = level.BaseType)
            fields.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => !field.FieldType.IsValueType && field.FieldType != typeof(string)));
        return fieldsOfTypes[type] = [.. fields];
    }
}

public sealed partial class Node
{
    /// <summary>A copy of this node in its present state, as the last child of a parent.</summary>
    public Node CopyTo(Node parent)
    {
        var copy = NodeCopy.Of(this);
        copy.SetParent(parent, keepPlaceOnScreen: false);
        return copy;
    }

    internal Node CopyShape() => new(Name)
    {
        isActive = isActive,
        anchorMin = anchorMin,
        anchorMax = anchorMax,
        pivot = pivot,
        anchoredPosition = anchoredPosition,
        sizeDelta = sizeDelta,
        scale = scale,
        rotation = rotation,
        mirrors = mirrors,
        PointsAlongLines = PointsAlongLines,
    };

    internal void Adopt(Component component) => Attach(component);
}
