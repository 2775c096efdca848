namespace Orvane.Runtime;

/// <summary>
/// The rows of a long list that exist at the moment. A row stays with its entry while that is in the window; what left
/// the window is given back before new rows are taken, so the same objects serve again.
/// </summary>
public sealed class RowWindow<T>(Func<int, T> take, Action<T> giveBack)
{
    private readonly List<T> rows = [];

    /// <summary>The entry of the first row.</summary>
    public int First { get; private set; }

    public IReadOnlyList<T> Rows => rows;

    public void Show(int first, int count)
    {
        int end = first + count;
        while (rows.Count > 0 && First < first) GiveBack(0);
        while (rows.Count > 0 && First + rows.Count > end) GiveBack(rows.Count - 1);
        if (rows.Count == 0) First = first;
        while (First > first)
        {
            rows.Insert(0, take(First - 1));
            First--;
        }
        while (First + rows.Count < end) rows.Add(take(First + rows.Count));
    }

    public void Clear()
    {
        while (rows.Count > 0) GiveBack(rows.Count - 1);
    }

    private void GiveBack(int place)
    {
        T row = rows[place];
        rows.RemoveAt(place);
        if (place == 0) First++;
        giveBack(row);
    }
}
