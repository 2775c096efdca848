using System.Collections.ObjectModel;
using System.Collections.Specialized;

namespace Orvane.Model.Records.Ship;

/// <summary>
/// The rooms, crew or items of a ship. It also answers as an array,
/// in the order given, which is kept until the collection changes.
/// </summary>
public sealed class ShipCollection<T>(Func<IEnumerable<T>, IEnumerable<T>>? order = null) : ObservableCollection<T>
{
    [NoSync] private T[]? array;

    public T[] Array => array ??= [.. order is null ? this : order(this)];

    /// <summary>Puts these records in the place of all that were there.</summary>
    public void Replace(IEnumerable<T> records)
    {
        T[] incoming = [.. records];
        Items.Clear();
        foreach (T record in incoming) Items.Add(record);
        OnCollectionChanged(new NotifyCollectionChangedEventArgs(NotifyCollectionChangedAction.Reset));
    }

    protected override void OnCollectionChanged(NotifyCollectionChangedEventArgs e)
    {
        array = null;
        base.OnCollectionChanged(e);
    }
}
