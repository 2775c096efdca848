namespace Orvane.Runtime;

/// <summary>A part of a list below a header of its own.</summary>
public readonly record struct ListSection(string Title, int Count);

/// <summary>Entries in sections: before the first entry of each stands a header with its title.</summary>
public sealed class SectionedRows(Template header, Template row, IReadOnlyList<ListSection> sections,
    Action<SceneObject, int, int> fillRow) : IListSource
{
    public int Count => sections.Sum(section => section.Count + 1);

    public float LengthOf(ScrollList list, int index) => 0;

    public SceneObject RowFor(ScrollList list, int index)
    {
        int section = 0;
        for (; index > sections[section].Count; section++) index -= sections[section].Count + 1;
        SceneObject item = list.Take(index == 0 ? header : row);
        if (index > 0) fillRow(item, section, index - 1);
        else if (item.GetBelow<Text>() is { } title) title.Value = sections[section].Title;
        return item;
    }
}
