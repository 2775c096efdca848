/*
 * Wraps a list without copying it, so changes made through either one show in both. Elements are
 * cast by To on the way out and by From on the way in.
 */
using System.Collections;

namespace Orvane.Game.Engine.Core.Collections;

/// <summary>A list seen as one of another element type. An element of no such type throws.</summary>
public sealed class CastedList<TTo, TFrom>(IList<TFrom> baseList) : IList<TTo>
{
    public int Count => baseList.Count;
    public bool IsReadOnly => baseList.IsReadOnly;

    public TTo this[int index] { get => To(baseList[index]); set => baseList[index] = From(value); }

    public void Add(TTo item) => baseList.Add(From(item));
    public void Insert(int index, TTo item) => baseList.Insert(index, From(item));
    public bool Remove(TTo item) => baseList.Remove(From(item));
    public void RemoveAt(int index) => baseList.RemoveAt(index);
    public void Clear() => baseList.Clear();
    /// <summary>
    /// An item that can't be cast throws here rather than giving false.
    /// </summary>
    public bool Contains(TTo item) => baseList.Contains(From(item));
    public int IndexOf(TTo item) => baseList.IndexOf(From(item));

    public void CopyTo(TTo[] array, int arrayIndex)
    {
        foreach (TFrom item in baseList) array[arrayIndex++] = To(item);
    }

    /// <summary>
    /// The casts happen one by one, so a wrong element throws only when it is reached.
    /// </summary>
    public IEnumerator<TTo> GetEnumerator() => baseList.Select(To).GetEnumerator();

    /// <summary>
    /// Gives the elements uncast.
    /// </summary>
    IEnumerator IEnumerable.GetEnumerator() => baseList.GetEnumerator();

    /// <summary>
    /// The step through object allows a cast between unrelated type parameters. Value types are
    /// boxed by it and must match, so an int can't come out as a long.
    /// </summary>
    private static TTo To(TFrom item) => (TTo)(object)item!;
    private static TFrom From(TTo item) => (TFrom)(object)item!;

    public IList<TFrom> BaseList => baseList;
}
