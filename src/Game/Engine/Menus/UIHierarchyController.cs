namespace Orvane.Game.Engine.Menus;

/// <summary>The stack of open menus. The last one added is on top and has the focus.</summary>
public static class UIHierarchyController
{
    public static int NumberOfElementsInHierarchy() => Pending.Noted(0);
    public static bool HierarchyContainsKey(string key) => Pending.Noted(false);
    public static void AddToHierarchy(HierarchyableInterface panel) => Pending.Note();
    public static void RemoveFromHierarchy(HierarchyableInterface panel) => Pending.Note();
    public static HierarchyableInterface? GetTopHierarchyElement() => Pending.Noted<HierarchyableInterface?>(null);
    public static void RemoveTopHierarchyElement() => Pending.Note();

    /// <summary>A list of its own, the lowest first: callers may close panels while they walk it.</summary>
    public static List<T> GetHierarchyElements<T>() where T : class => Pending.Noted<List<T>>([]);
}
