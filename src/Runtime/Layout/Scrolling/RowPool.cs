namespace Orvane.Runtime;

/// <summary>The objects that serve a list as rows, by the template they were made from.</summary>
internal sealed class RowPool
{
    private readonly Dictionary<SceneObject, string> made = [];
    private readonly List<SceneObject> spare = [];

    public SceneObject Take(Template template, SceneObject parent)
    {
        SceneObject? row = null;
        for (int i = spare.Count - 1; i >= 0 && row == null; i--)
        {
            if (made[spare[i]] != template.Name) continue;
            // Somebody may have cleared the list's content by hand.
            if (spare[i].Exists()) row = spare[i];
            spare.RemoveAt(i);
        }
        row ??= template.Create(parent);
        made[row] = template.Name;
        row.Active = true;
        return row;
    }

    public void Return(SceneObject row) => spare.Add(row);

    /// <summary>To be called when nobody wants any more rows: one that serves again at once is never hidden.</summary>
    public void HideSpare()
    {
        foreach (SceneObject row in spare)
            if (row.Exists() && row.Active) row.Active = false;
    }
}
