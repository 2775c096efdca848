namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// Lists for a walk or a choice, used again and again: a frame must not allocate. Walks are nested, since whoever is hurt may
/// answer at once, so each has a list of its own until it gives it back: <c>using var crew = Battle.CrewLists.Lend(room.crew)</c>.
/// </summary>
[NoSync]
public sealed class ListStack<T>
{
    /// <summary>More lists, and longer ones, are seldom needed.</summary>
    private readonly List<List<T>> lists = [new(128), new(128), new(128), new(128)];

    private int lent;

    public Loan Lend()
    {
        if (lent == lists.Count) lists.Add(new(128));
        return new(this, lists[lent++]);
    }

    /// <summary>What is in a list now, whatever happens to it during the walk.</summary>
    public Loan Lend(List<T> source)
    {
        Loan copy = Lend();
        copy.List.AddRange(source);
        return copy;
    }

    public readonly ref struct Loan(ListStack<T> owner, List<T> list)
    {
        public List<T> List => list;
        public int Count => list.Count;
        public T this[int index] => list[index];

        public List<T>.Enumerator GetEnumerator() => list.GetEnumerator();

        public void Dispose()
        {
            list.Clear();
            owner.lent--;
        }
    }
}
