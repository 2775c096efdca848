namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>A row for each record, and lines of another kind between them.</summary>
public sealed class RecordRows<T>(Action<T>? picked) : IListSource
{
    private readonly List<Entry> entries = [];

    /// <summary>The size of each record's cell, where they differ. Across the list, 0 stands for all of it.</summary>
    public Func<T, Vector2>? SizeOf { get; init; }

    public int Count => entries.Count;

    public void Add(T record) => entries.Add(new(record, null, null));

    /// <summary>A line made from a template of its own.</summary>
    public void AddLine(Template template, Action<SceneObject> fill) => entries.Add(new(default!, template, fill));

    float IListSource.LengthOf(ScrollList list, int index) =>
        entries[index].Line != null ? 0 : SizeOf?.Invoke(entries[index].Record)[list.Vertical ? 1 : 0] ?? list.LengthOfRows;

    float IListSource.BreadthOf(ScrollList list, int index) =>
        entries[index].Line != null ? 0 : SizeOf?.Invoke(entries[index].Record)[list.Vertical ? 0 : 1] ?? list.BreadthOfRows;

    object? IListSource.RecordOf(int index) => entries[index].Record;

    SceneObject IListSource.RowFor(ScrollList list, int index)
    {
        (T record, Template? line, Action<SceneObject>? fill) = entries[index];
        SceneObject row = list.Take(line);
        if (line != null) fill!(row);
        else (row.Get<ListRow<T>>() ?? throw new InvalidOperationException($"'{row.Name}' is no row for a {typeof(T).Name}."))
            .Show(record, picked);
        return row;
    }

    private readonly record struct Entry(T Record, Template? Line, Action<SceneObject>? Fill);
}
