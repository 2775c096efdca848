namespace Orvane.Game.Engine.Menus;

/// <summary>What is open, from the bottom to the top, each under a key. The topmost has the focus; what has gone with its scene drops out.</summary>
internal sealed class PanelStack
{
    private readonly List<(string Key, HierarchyableInterface Panel)> entries = [];

    public int Count => Living().Count;

    public (string? Key, HierarchyableInterface? Panel) Top => Living().LastOrDefault();

    public bool Has(string key) => Living().Exists(entry => entry.Key == key);

    /// <summary>A list of its own: callers may close panels while they walk it.</summary>
    public List<T> All<T>() where T : class => [.. Living().Select(entry => entry.Panel).OfType<T>()];

    /// <summary>For questions that screens ask in every frame.</summary>
    public bool Any<T>(Func<T, bool> wanted) where T : class
    {
        foreach ((_, HierarchyableInterface panel) in Living())
            if (panel is T element && wanted(element)) return true;
        return false;
    }

    /// <summary>Without a key it goes by the name that its object has now.</summary>
    public void Add(HierarchyableInterface panel, string? key = null)
    {
        if (panel is not Component component)
        {
            GameRun.Current.Log.Error($"{panel.GetType().Name} cannot lie among the open menus: it is no component of the scene.");
            return;
        }
        panel.isFocused = true;
        // By a copy: whoever loses the focus may close something.
        foreach ((_, HierarchyableInterface below) in Living().ToArray())
            if (below.isFocused) below.isFocused = false;
        entries.Add((key ?? component.Object.Name, panel));
    }

    public void Remove(HierarchyableInterface panel)
    {
        Living();
        panel.isFocused = false;
        int place = entries.FindIndex(entry => entry.Panel == panel);
        if (place >= 0)
        {
            entries.RemoveAt(place);
            panel.RemovedFromHierarchy();
        }
        if (entries.Count > 0) entries[^1].Panel.isFocused = true;
    }

    public void RemoveTop()
    {
        if (Top.Panel is { } top) Remove(top);
    }

    private List<(string Key, HierarchyableInterface Panel)> Living()
    {
        entries.RemoveAll(static entry => !entry.Panel.IsValid());
        return entries;
    }
}
