namespace Orvane.Runtime;

/// <summary>All components on active objects by type, base types and contracts included, so that finding one costs an index.</summary>
internal sealed class LiveComponents
{
    private LiveList?[] byType = new LiveList?[256];
    private bool hasGaps;

    public LiveList Of<T>() => Of(ComponentType.Asked<T>.Id);

    public void Add(Component component)
    {
        foreach (int type in component.Type.Line) Of(type).Add(component);
    }

    public void Remove(Component component)
    {
        foreach (int type in component.Type.Line) Of(type).OpenGap();
        hasGaps = true;
    }

    /// <summary>Called once a frame, so that nothing holds on to a scene that has gone.</summary>
    public void CloseGaps()
    {
        if (!hasGaps) return;
        hasGaps = false;
        foreach (LiveList? list in byType) list?.CloseGaps();
    }

    private LiveList Of(int type)
    {
        if (type >= byType.Length) Array.Resize(ref byType, Math.Max(type + 1, byType.Length * 2));
        return byType[type] ??= new();
    }
}
