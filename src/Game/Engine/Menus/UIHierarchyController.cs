namespace Orvane.Game.Engine.Menus;

/// <summary>
/// The open menus, from the bottom to the top. The last one added is on top and has the focus; what has gone with its scene drops out.
/// </summary>
public static class UIHierarchyController
{
    private static readonly PerRun<List<(string Key, HierarchyableInterface Panel)>> hierarchy = new(static () => []);

    /// <summary>The panels that are still there.</summary>
    private static List<(string Key, HierarchyableInterface Panel)> Entries
    {
        get
        {
            hierarchy.Value.RemoveAll(static entry => !entry.Panel.IsValid());
            return hierarchy.Value;
        }
    }

    public static int NumberOfElementsInHierarchy() => Entries.Count;

    /// <summary>An element's key is the name that its object had when it was added.</summary>
    public static bool HierarchyContainsKey(string key) => Entries.Exists(entry => entry.Key == key);

    public static void AddToHierarchy(HierarchyableInterface panel)
    {
        if (panel is not Component component)
        {
            GameRun.Current.Log.Error($"{panel.GetType().Name} cannot lie among the open menus: it is no component of the scene.");
            return;
        }
        panel.isFocused = true;
        // By a copy: whoever loses the focus may close something.
        foreach ((_, HierarchyableInterface below) in Entries.ToArray())
            if (below.isFocused) below.isFocused = false;
        hierarchy.Value.Add((component.Object.Name, panel));
    }

    public static void RemoveFromHierarchy(HierarchyableInterface panel)
    {
        List<(string Key, HierarchyableInterface Panel)> entries = Entries;
        panel.isFocused = false;
        int place = entries.FindIndex(entry => entry.Panel == panel);
        if (place >= 0)
        {
            entries.RemoveAt(place);
            panel.RemovedFromHierarchy();
        }
        if (entries.Count > 0) entries[^1].Panel.isFocused = true;
    }

    public static HierarchyableInterface? GetTopHierarchyElement() => Entries.LastOrDefault().Panel;

    public static void RemoveTopHierarchyElement()
    {
        if (GetTopHierarchyElement() is { } top) RemoveFromHierarchy(top);
    }

    /// <summary>The lowest first. A list of its own: callers may close panels while they walk it.</summary>
    public static List<T> GetHierarchyElements<T>() where T : class => [.. Entries.Select(static entry => entry.Panel).OfType<T>()];

    /// <summary>For questions that screens ask in every frame.</summary>
    internal static bool Any<T>(Func<T, bool> wanted) where T : class
    {
        foreach ((_, HierarchyableInterface panel) in Entries)
            if (panel is T element && wanted(element)) return true;
        return false;
    }
}
