using System.Collections;

namespace Orvane.Runtime;

/// <summary>A view of the live components of one type; it changes with the game.</summary>
public readonly struct Found<T> : IReadOnlyList<T> where T : class
{
    private readonly LiveList all;

    internal Found(LiveList all) => this.all = all;

    public int Count => all.Count;
    public T this[int index] => (T)(object)all[index];

    /// <summary>Lets loops run over the components without allocating anything.</summary>
    public Walk GetEnumerator() => new(all);

    IEnumerator<T> IEnumerable<T>.GetEnumerator()
    {
        foreach (T component in this) yield return component;
    }

    IEnumerator IEnumerable.GetEnumerator() => ((IEnumerable<T>)this).GetEnumerator();

    public struct Walk
    {
        private readonly LiveList all;
        private int next;

        internal Walk(LiveList all) => this.all = all;

        public readonly T Current => (T)(object)all[next - 1];

        public bool MoveNext() => next++ < all.Count;
    }
}
