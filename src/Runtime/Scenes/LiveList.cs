namespace Orvane.Runtime;

/// <summary>
/// The live components of one type, oldest first. One that goes leaves a gap, and all gaps are closed at once before anybody
/// looks: a scene takes thousands of components along.
/// </summary>
internal sealed class LiveList
{
    private readonly List<Component> all = [];
    private bool hasGaps;

    public int Count => Closed.Count;
    public Component this[int index] => Closed[index];

    public void Add(Component component) => Closed.Add(component);

    public void OpenGap() => hasGaps = true;

    public void CloseGaps()
    {
        if (hasGaps) all.RemoveAll(static component => !component.IsLive);
        hasGaps = false;
    }

    private List<Component> Closed
    {
        get
        {
            CloseGaps();
            return all;
        }
    }
}
