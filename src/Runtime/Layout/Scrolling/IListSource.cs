namespace Orvane.Runtime;

/// <summary>What a long list shows. Entries can have rows of their own kind and length, such as the headers of sections.</summary>
public interface IListSource
{
    int Count { get; }

    /// <summary>How long the entry's row is along the list; 0 when only the filled row can tell.</summary>
    float LengthOf(ScrollList list, int index);

    /// <summary>A row for the entry, taken from the list by its template and filled.</summary>
    SceneObject RowFor(ScrollList list, int index);

    /// <summary>How long the filled row turned out to be, for a source that wants to tell it itself from now on.</summary>
    void Measured(int index, float length) { }
}
