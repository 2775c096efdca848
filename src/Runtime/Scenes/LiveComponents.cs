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
