using System.Collections.Concurrent;

namespace Orvane.Runtime;

/// <summary>Numbers for component types. They say nothing about a game, so all games of a process share them.</summary>
internal static class LiveTypes
{
    private static readonly ConcurrentDictionary<Type, int[]> lines = new();
    private static readonly ConcurrentDictionary<Type, int> ids = new();

    /// <summary>The type's own number and those of its bases and contracts.</summary>
    public static int[] IdsOf(Type type) => lines.GetOrAdd(type, static type =>
    {
        List<int> line = [];
        for (Type? level = type; level != null && level != typeof(object); level = level.BaseType) line.Add(IdOf(level));
        return [.. line, .. type.GetInterfaces().Select(IdOf)];
    });

    private static int IdOf(Type type)
    {
        lock (ids) return ids.GetOrAdd(type, static _ => ids.Count);
    }

    public static class Id<T>
    {
        public static readonly int Value = IdOf(typeof(T));
    }
}
