/*
 * Finds a class by its exact name in this assembly and namespace, and looks it up anew at each
 * use.
 */
using System.Reflection;

namespace Calyra.Solitaire;

/// <summary>A class that the registry names, created when a game needs it.</summary>
public readonly record struct ClassName(string Name)
{
    public bool Exists => Type is not null;

    private Type? Type => typeof(ClassName).Assembly.GetType($"{typeof(ClassName).Namespace}.{Name}");

    public T Create<T>(params object[] arguments) where T : class
    {
        var type = Type
            ?? throw new InvalidOperationException($"The registry names the class {Name}, which this program doesn't have");
        // Without this flag an exception from the constructor would arrive wrapped in a
        // TargetInvocationException.
        return (T)Activator.CreateInstance(type, BindingFlags.DoNotWrapExceptions, null, arguments, null)!;
    }
}
