namespace Orvane.Runtime;

/// <summary>Entries that all have a row of the same kind.</summary>
internal sealed class PlainRows(int count, Action<SceneObject, int> fill) : IListSource
{
    public int Count => count;

    public SceneObject RowFor(ScrollList list, int index)
    {
        SceneObject row = list.Take();
        fill(row, index);
        return row;
    }
}
