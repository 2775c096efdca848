namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>A row for each record, and lines of another kind between them.</summary>
public sealed class RecordRows<T>(Action<T>? picked) : IListSource
{
    private readonly List<Entry> entries = [];

    public int Count => entries.Count;

    public void Add(T record) => entries.Add(new(record, null, null));

    /// <summary>A line made from a template of its own.</summary>
    public void AddLine(Template template, Action<SceneObject> fill) => entries.Add(new(default!, template, fill));

    float IListSource.LengthOf(ScrollList list, int index) => entries[index].Line == null ? list.LengthOfRows : 0;

    float IListSource.BreadthOf(ScrollList list, int index) => entries[index].Line == null ? list.BreadthOfRows : 0;

    object? IListSource.RecordOf(int index) => entries[index].Record;

    SceneObject IListSource.RowFor(ScrollList list, int index)
    {
        (T record, Template? line, Action<SceneObject>? fill) = entries[index];
        SceneObject row = list.Take(line);
        if (line != null) fill!(row);
        else (row.Get<ListRow<T>>() ?? throw new InvalidOperationException($"'{row.Name}' is no row for a {typeof(T).Name}.")).Show(record, picked);
        return row;
    }

    private readonly record struct Entry(T Record, Template? Line, Action<SceneObject>? Fill);
}
