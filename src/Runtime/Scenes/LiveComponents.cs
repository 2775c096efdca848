namespace Orvane.Runtime;

/// <summary>
/// All components on active objects, by the types that somebody has looked for, bases and contracts included: finding one costs an
/// index, and what nobody looks for costs nothing.
/// </summary>
internal sealed class LiveComponents
{
    private LiveList?[] byType = new LiveList?[256];
    private bool hasGaps;

    public LiveComponents() => byType[ComponentType.Asked<Component>.Id] = new();

    public LiveList Of<T>() where T : class
    {
        int type = ComponentType.Asked<T>.Id;
        if (type >= byType.Length) Array.Resize(ref byType, Math.Max(type + 1, byType.Length * 2));
        return byType[type] ??= Choose(type);
    }

    public void Add(Component component)
    {
        foreach (int type in component.Type.Line)
            if (type < byType.Length) byType[type]?.Add(component);
    }

    public void Remove(Component component)
    {
        foreach (int type in component.Type.Line)
            if (type < byType.Length) byType[type]?.OpenGap();
        hasGaps = true;
    }

    /// <summary>Called once a frame, so that nothing holds on to a scene that has gone.</summary>
    public void CloseGaps()
    {
        if (!hasGaps) return;
        hasGaps = false;
        foreach (LiveList? list in byType) list?.CloseGaps();
    }

    private LiveList Choose(int type)
    {
        LiveList all = Of<Component>(), chosen = new();
        for (int i = 0; i < all.Count; i++)
            if (all[i].Type.Line.Contains(type)) chosen.Add(all[i]);
        return chosen;
    }
}
