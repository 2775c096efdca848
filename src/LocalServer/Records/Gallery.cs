namespace Orvane.LocalServer;

/// <summary>
/// What everybody may see of records that are listed for all, such as accounts: read once, kept in memory, and renewed after each
/// answer. Read from the store, a ranking of some thousand players would hold up everybody else.
/// </summary>
internal sealed class Gallery
{
    private readonly Dictionary<Type, Wall> walls = [];

    /// <summary>
    /// In no order. They are everybody's: copy one before you change it. What shows a record must not hand out the record itself,
    /// which an answer may change and then refuse.
    /// </summary>
    public IEnumerable<T> All<T>(World world, Func<T, T?> show) where T : OvObject, new()
    {
        Wall wall = WallOf(world, show);
        long[] changed = world.Changed<T>();
        return wall.Shown.Where(shown => !changed.Contains(shown.Key)).Select(shown => (T)shown.Value)
            .Concat(changed.Select(id => world.Find<T>(id) is { } record ? show(record) : null).OfType<T>());
    }

    public T? Find<T>(World world, long id, Func<T, T?> show) where T : OvObject, new() => world.Changed<T>().Contains(id)
        ? world.Find<T>(id) is { } record ? show(record) : null
        : (T?)WallOf(world, show).Shown.GetValueOrDefault(id);

    /// <summary>Takes over what the answer has changed.</summary>
    public void Renew(World world)
    {
        foreach (Wall wall in walls.Values) wall.Update(world);
    }

    /// <summary>Forgets everything, since what was taken over has not been kept after all.</summary>
    public void Clear() => walls.Clear();

    private Wall WallOf<T>(World world, Func<T, T?> show) where T : OvObject, new()
    {
        if (walls.TryGetValue(typeof(T), out Wall? known)) return known;
        Dictionary<long, OvObject> shown = [];
        Kind kind = Kind.Of(typeof(T));
        foreach (T record in world.All<T>())
            if (show(record) is { } visible) shown[kind.IdOf(record)] = visible;
        Wall wall = new(shown, Update);
        // Should the answer fail, what it has changed was never so.
        return world.Changed<T>().Length > 0 ? wall : walls[typeof(T)] = wall;

        void Update(World world)
        {
            foreach (long id in world.Changed<T>())
                if (world.Find<T>(id) is { } record && show(record) is { } visible) shown[id] = visible;
                else shown.Remove(id);
        }
    }

    private sealed record Wall(Dictionary<long, OvObject> Shown, Action<World> Update);
}
