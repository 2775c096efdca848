namespace Orvane.Runtime;

/// <summary>What a long list shows. Entries can have rows of their own kind and size, such as the headings of parts.</summary>
public interface IListSource
{
    int Count { get; }

    /// <summary>How long the entry's row is along the list; 0 when only the filled row can tell.</summary>
    float LengthOf(ScrollList list, int index) => list.LengthOfRows;

    /// <summary>How far it reaches across the list; with 0 it has a line of its own.</summary>
    float BreadthOf(ScrollList list, int index) => list.BreadthOfRows;

    /// <summary>A row for the entry, taken from the list by its template and filled.</summary>
    SceneObject RowFor(ScrollList list, int index);

    /// <summary>What the entry shows: while the list shows it, it does so with the same object, whatever else comes and goes.</summary>
    object? RecordOf(int index) => null;

    /// <summary>How long the filled row turned out to be, for a source that wants to tell it itself from now on.</summary>
    void Measured(int index, float length) { }
}
