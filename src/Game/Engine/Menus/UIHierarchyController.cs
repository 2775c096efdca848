namespace Orvane.Game.Engine.Menus;

/// <summary>The stack of open menus. The last one added is on top and has the focus.</summary>
public static class UIHierarchyController
{
    private static readonly PerRun<List<Entry>> hierarchy = new(() => []);

    public static int NumberOfElementsInHierarchy() => Living().Count;

    /// <summary>An element's key is the name that its object had when it was added.</summary>
    public static bool HierarchyContainsKey(string key) => Living().Exists(entry => entry.Key == key);

    public static void AddToHierarchy(HierarchyableInterface panel)
    {
        List<Entry> entries = Living();
        if (panel is not Component component)
        {
            GameRun.Current.Log.Error($"{panel.GetType().Name} cannot lie among the open menus: it is no component of the scene.");
            return;
        }
        panel.isFocused = true;
        // By a copy: whoever loses the focus may close something.
        foreach (Entry entry in entries.ToArray())
            if (entry.Panel.isFocused) entry.Panel.isFocused = false;
        entries.Add(new(component.Object.Name, panel));
    }

    public static void RemoveFromHierarchy(HierarchyableInterface panel)
    {
        List<Entry> entries = Living();
        panel.isFocused = false;
        int place = entries.FindIndex(entry => entry.Panel == panel);
        if (place >= 0)
        {
            entries.RemoveAt(place);
            panel.RemovedFromHierarchy();
        }
        if (entries.Count > 0) entries[^1].Panel.isFocused = true;
    }

    public static HierarchyableInterface? GetTopHierarchyElement() => Living() is { Count: > 0 } entries ? entries[^1].Panel : null;

    public static void RemoveTopHierarchyElement()
    {
        if (GetTopHierarchyElement() is { } top) RemoveFromHierarchy(top);
    }

    /// <summary>A list of its own, the lowest first: callers may close panels while they walk it.</summary>
    public static List<T> GetHierarchyElements<T>() where T : class => [.. Living().Select(entry => entry.Panel).OfType<T>()];

    /// <summary>For questions that screens ask in every frame.</summary>
    internal static bool Any<T>(Func<T, bool> wanted) where T : class
    {
        foreach (Entry entry in Living())
            if (entry.Panel is T element && wanted(element)) return true;
        return false;
    }

    /// <summary>What went with its scene drops out here.</summary>
    private static List<Entry> Living()
    {
        List<Entry> entries = hierarchy.Value;
        entries.RemoveAll(static entry => !entry.Panel.IsValid());
        return entries;
    }

    private readonly record struct Entry(string Key, HierarchyableInterface Panel);
}
