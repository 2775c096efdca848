using System.Collections.ObjectModel;

namespace Orvane.Game.Engine.Core.Collections;

/// <summary>An ordered list whose items are also found by a key that they carry.</summary>
public sealed class GenericKeyedCollection<TKey, TValue> : KeyedCollection<TKey, TValue> where TKey : notnull
{
    private readonly Func<TValue, TKey> _itemKey;

    /// <summary>From so many items on, the keys have a table of their own.</summary>
    public GenericKeyedCollection(Func<TValue, TKey> itemKey, IEqualityComparer<TKey>? comparer = null, int dictionaryCreationThreshold = 0)
        : base(comparer, dictionaryCreationThreshold)
    {
        ArgumentNullException.ThrowIfNull(itemKey);
        _itemKey = itemKey;
    }

    protected override TKey GetKeyForItem(TValue item) => _itemKey(item);
}
