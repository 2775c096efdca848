namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>Makes the headers of a list's sections.</summary>
public abstract class ListHeaderControllerBase : Component
{
    /// <summary>The action wants to see each header that is made, with the number of its section.</summary>
    public virtual void AddHeader(int index, int sectionIndex, string title, string? secondTitle, HeaderType type,
        Action<ListHeader, int> cellAction) { }

    public virtual void ClearHeaders() { }
}
