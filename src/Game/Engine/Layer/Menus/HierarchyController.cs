/*
 * Passes each call on to one PanelStack that is held per run. MenuPanelController adds a panel as
 * soon as it is made, and the panel takes itself out when it closes, so the stack can hold panels
 * that are not shown yet. Keys are template names without the folder that MenuPanelController puts
 * before them.
 */
namespace Orvane.Game.Engine.Layer.Menus;

/// <summary>The engine layer's own stack of what is open, each under the name of its template.</summary>
public static class HierarchyController
{
    private static readonly PerRun<PanelStack> hierarchy = new(static () => new());

    /// <summary>The lowest first.</summary>
    public static List<T> GetHierarchyElements<T>() where T : class => hierarchy.Value.All<T>();

    public static int NumberOfElementsInHierarchy() => hierarchy.Value.Count;
    public static bool HierarchyContainsKey(string key) => hierarchy.Value.Has(key);
    public static HierarchyableInterface? GetTopHierarchyElement() => hierarchy.Value.Top.Panel;
    public static string? GetTopHierarchyName() => hierarchy.Value.Top.Key;
    public static void AddToHierarchy(string key, HierarchyableInterface panel) => hierarchy.Value.Add(panel, key);
    public static void RemoveFromHierarchy(HierarchyableInterface panel) => hierarchy.Value.Remove(panel);
    public static void RemoveTopHierarchyElement() => hierarchy.Value.RemoveTop();
}
