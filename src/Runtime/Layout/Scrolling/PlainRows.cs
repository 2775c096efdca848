namespace Orvane.Runtime;

/// <summary>Entries that all have a row of the same kind.</summary>
internal sealed class PlainRows(int count, Action<SceneObject, int> fill) : IListSource
{
    public int Count => count;

    public float LengthOf(ScrollList list, int index) => list.RowHeight;

    public SceneObject RowFor(ScrollList list, int index)
    {
        SceneObject row = list.Take(list.Row ?? throw new InvalidOperationException($"'{list.Object}' has no template for its rows."));
        try
        {
            fill(row, index);
        }
        catch (Exception error) when (list.Stage.Handles(error)) { }
        return row;
    }
}
