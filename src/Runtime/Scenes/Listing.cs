using System.Collections;

namespace Orvane.Runtime;

/// <summary>A list that only its owner changes. Walking it is as quick as walking the list itself, and takes no memory.</summary>
public readonly struct Listing<T> : IReadOnlyList<T>
{
    private readonly List<T> all;

    internal Listing(List<T> all) => this.all = all;

    public int Count => all.Count;
    public T this[int index] => all[index];

    public List<T>.Enumerator GetEnumerator() => all.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => all.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => all.GetEnumerator();
}
