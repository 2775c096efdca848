using System.Collections.Concurrent;
using System.Reflection;

namespace Orvane.Runtime;

/// <summary>What scenes want to know of a type of components. It says nothing about a game, so all games of a process share it.</summary>
internal sealed class ComponentType
{
    private const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private static readonly ConcurrentDictionary<Type, ComponentType> known = new();
    private static readonly ConcurrentDictionary<Type, int> ids = new();

    // The runtime asks for its own types thousands of times a frame, so these don't share bits among themselves.
    static ComponentType()
    {
        foreach (Type type in typeof(Component).Assembly.GetTypes())
            if (type.IsInterface || type.IsSubclassOf(typeof(Component))) IdOf(type);
    }

    private ComponentType(Type type)
    {
        List<int> line = [];
        for (Type? level = type; level != null && level != typeof(object); level = level.BaseType) line.Add(IdOf(level));
        Line = [.. line, .. type.GetInterfaces().Select(IdOf)];
        Marks = Line.Aggregate(0UL, static (marks, id) => marks | MarkOf(id));
        WantsFrames = IsOverridden(type, nameof(Component.Update)) || IsOverridden(type, nameof(Component.LateUpdate));
    }

    /// <summary>The type's own number and those of its bases and contracts.</summary>
    public int[] Line { get; }

    /// <summary>A bit for each of them. Types share bits: where one is missing, there is no such component for certain.</summary>
    public ulong Marks { get; }

    /// <summary>The others cost nothing per frame.</summary>
    public bool WantsFrames { get; }

    public static ComponentType Of(Type type) => known.GetOrAdd(type, static type => new(type));

    private static int IdOf(Type type)
    {
        lock (ids) return ids.GetOrAdd(type, static _ => ids.Count);
    }

    private static ulong MarkOf(int id) => 1UL << id % 64;

    private static bool IsOverridden(Type type, string method) =>
        type.GetMethod(method, AnyInstance, Type.EmptyTypes)!.DeclaringType != typeof(Component);

    public static class Asked<T>
    {
        public static readonly int Id = IdOf(typeof(T));
        public static readonly ulong Mark = MarkOf(Id);
    }
}
