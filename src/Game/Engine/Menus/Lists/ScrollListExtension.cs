namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>Shows records in lists and grids whose rows are a <see cref="ListRow{T}"/>.</summary>
public static class ScrollListExtension
{
    private const string HeadingTemplate = "ListHeading";

    /// <summary>The action hears of a click on a row.</summary>
    public static void Show<T>(this ScrollList list, IEnumerable<T> records, Action<T>? picked = null, Func<T, Vector2>? sizeOf = null)
    {
        RecordRows<T> rows = new(picked) { SizeOf = sizeOf };
        foreach (T record in records) rows.Add(record);
        list.Show(rows);
    }

    /// <summary>A part without records has no heading either.</summary>
    public static void Show<T>(this ScrollList list, IEnumerable<ListPart<T>> parts, Action<T>? picked = null,
        Func<T, Vector2>? sizeOf = null)
    {
        RecordRows<T> rows = new(picked) { SizeOf = sizeOf };
        foreach ((string heading, IReadOnlyList<T> records) in parts)
        {
            if (records.Count == 0) continue;
            rows.AddLine(list.Stage.Templates.Get(HeadingTemplate), line => line.GetBelow<Text>()!.Value = heading);
            foreach (T record in records) rows.Add(record);
        }
        list.Show(rows);
    }
}
