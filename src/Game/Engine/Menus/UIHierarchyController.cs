namespace Orvane.Game.Engine.Menus;

/// <summary>The stack of open menus. The last one added is on top and has the focus.</summary>
public static class UIHierarchyController
{
    private static readonly PerRun<PanelStack> hierarchy = new(static () => new());

    public static int NumberOfElementsInHierarchy() => hierarchy.Value.Count;

    /// <summary>An element's key is the name that its object had when it was added.</summary>
    public static bool HierarchyContainsKey(string key) => hierarchy.Value.Has(key);

    public static void AddToHierarchy(HierarchyableInterface panel) => hierarchy.Value.Add(panel);
    public static void RemoveFromHierarchy(HierarchyableInterface panel) => hierarchy.Value.Remove(panel);
    public static HierarchyableInterface? GetTopHierarchyElement() => hierarchy.Value.Top.Panel;
    public static void RemoveTopHierarchyElement() => hierarchy.Value.RemoveTop();

    /// <summary>The lowest first.</summary>
    public static List<T> GetHierarchyElements<T>() where T : class => hierarchy.Value.All<T>();

    /// <summary>For questions that screens ask in every frame.</summary>
    internal static bool Any<T>(Func<T, bool> wanted) where T : class => hierarchy.Value.Any(wanted);
}
