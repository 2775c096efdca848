namespace Orvane.Game.Engine.Layer.Menus;

/// <summary>What is open, from the bottom to the top, each under the name of its template. The topmost has the focus.</summary>
public static class HierarchyController
{
    private static readonly PerRun<List<(string Key, HierarchyableInterface Panel)>> hierarchy = new(() => []);

    /// <summary>What has gone without a word no longer counts.</summary>
    private static List<(string Key, HierarchyableInterface Panel)> Hierarchy
    {
        get
        {
            hierarchy.Value.RemoveAll(static open => !open.Panel.IsValid());
            return hierarchy.Value;
        }
    }

    /// <summary>The lowest first.</summary>
    public static List<T> GetHierarchyElements<T>() => [.. Hierarchy.Select(open => open.Panel).OfType<T>()];

    public static int NumberOfElementsInHierarchy() => Hierarchy.Count;
    public static bool HierarchyContainsKey(string key) => Hierarchy.Exists(open => open.Key == key);
    public static HierarchyableInterface? GetTopHierarchyElement() => Hierarchy.LastOrDefault().Panel;
    public static string? GetTopHierarchyName() => Hierarchy.LastOrDefault().Key;

    public static void AddToHierarchy(string key, HierarchyableInterface panel)
    {
        if (panel is not Component)
        {
            GameRun.Current.Log.Error($"'{key}' is no scene component, so it cannot be part of the hierarchy.");
            return;
        }
        panel.IsFocused = true;
        foreach ((_, HierarchyableInterface below) in Hierarchy)
            if (below.IsFocused) below.IsFocused = false;
        Hierarchy.Add((key, panel));
    }

    public static void RemoveFromHierarchy(HierarchyableInterface panel)
    {
        panel.IsFocused = false;
        int index = Hierarchy.FindIndex(open => open.Panel == panel);
        if (index >= 0)
        {
            Hierarchy.RemoveAt(index);
            panel.RemovedFromHierarchy();
        }
        if (GetTopHierarchyElement() is { } top) top.IsFocused = true;
    }

    public static void RemoveTopHierarchyElement()
    {
        if (GetTopHierarchyElement() is { } top) RemoveFromHierarchy(top);
    }
}
