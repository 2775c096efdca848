using System.Collections;
using System.Collections.Concurrent;

namespace Orvane.Runtime;

/// <summary>All components on active objects by type, base types and contracts included, so that finding one costs an index.</summary>
internal sealed class LiveComponents
{
    private List<Component>?[] byType = new List<Component>?[256];

    public List<Component> Of<T>() => Of(LiveTypes.Id<T>.Value);

    public void Add(Component component)
    {
        foreach (int type in LiveTypes.IdsOf(component.GetType())) Of(type).Add(component);
    }

    public void Remove(Component component)
    {
        foreach (int type in LiveTypes.IdsOf(component.GetType()))
        {
            // What goes is mostly what came last.
            List<Component> all = Of(type);
            all.RemoveAt(all.LastIndexOf(component));
        }
    }

    private List<Component> Of(int type)
    {
        if (type >= byType.Length) Array.Resize(ref byType, Math.Max(type + 1, byType.Length * 2));
        return byType[type] ??= [];
    }
}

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

/// <summary>A view of the live components of one type; it changes with the game.</summary>
public readonly struct Found<T> : IReadOnlyList<T> where T : class
{
    private readonly List<Component> all;

    internal Found(List<Component> all) => this.all = all;

    public int Count => all.Count;
    public T this[int index] => (T)(object)all[index];

    public IEnumerator<T> GetEnumerator()
    {
        for (int i = 0; i < all.Count; i++) yield return this[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
