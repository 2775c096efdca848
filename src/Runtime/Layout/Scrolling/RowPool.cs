namespace Orvane.Runtime;

/// <summary>The objects that serve a list as rows, by the template they were made from and the record they have shown last.</summary>
internal sealed class RowPool
{
    private readonly Dictionary<SceneObject, Origin> made = [];
    private readonly List<SceneObject> spare = [];

    /// <summary>Rows that were taken for the entry that is being filled.</summary>
    private readonly List<SceneObject> taken = [];

    private object? record;

    /// <summary>What the next rows will show.</summary>
    public void Begin(object? recordOfEntry)
    {
        record = recordOfEntry;
        taken.Clear();
    }

    public SceneObject Take(Template template, SceneObject parent) =>
        TakeRow(template.Name, parent) ?? Add(template.Create(parent), template.Name);

    /// <summary>An empty row in place of one that could not be filled.</summary>
    public SceneObject TakeGap(SceneObject parent)
    {
        spare.AddRange(taken);
        record = null;
        return TakeRow("", parent) ?? Add(parent.Stage.Create("gap", parent), "");
    }

    public void Return(SceneObject row) => spare.Add(row);

    /// <summary>Call it when nobody wants any more rows: one that serves again at once is never hidden.</summary>
    public void HideSpare()
    {
        foreach (SceneObject row in spare)
            if (row.Exists() && row.Active) row.Active = false;
    }

    private SceneObject? TakeRow(string template, SceneObject parent)
    {
        // Somebody may have cleared the list's content by hand.
        spare.RemoveAll(row => !row.Exists() && made.Remove(row));
        int found = record == null ? -1 : spare.FindIndex(row => made[row].Fits(template, record));
        // A row that somebody holds, to drag it elsewhere, stands for its record until they let go.
        if (found < 0) found = spare.FindLastIndex(row => made[row].Template == template && !parent.Stage.Pointer.Holds(row));
        if (found < 0) return null;
        SceneObject row = spare[found];
        spare.RemoveAt(found);
        row.Active = true;
        return Add(row, template);
    }

    private SceneObject Add(SceneObject row, string template)
    {
        made[row] = new(template, record);
        taken.Add(row);
        return row;
    }

    private readonly record struct Origin(string Template, object? Record)
    {
        public bool Fits(string template, object record) => Template == template && record.Equals(Record);
    }
}
