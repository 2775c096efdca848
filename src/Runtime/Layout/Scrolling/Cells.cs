namespace Orvane.Runtime;

/// <summary>On a container: the copies of one template with which it shows a few records, such as the parts of a price.</summary>
internal sealed class Cells : Component
{
    private readonly List<SceneObject> made = [];
    private readonly HashSet<(object? Record, Type Error)> reported = [];

    public required Template Template { get; init; }

    public List<TCell> Show<TCell, TRecord>(IEnumerable<TRecord> records, Action<TCell, TRecord> fill) where TCell : Component
    {
        made.RemoveAll(static cell => cell.IsDestroyed);
        List<TCell> filled = [];
        int count = 0;
        foreach (TRecord record in records)
        {
            if (count == made.Count) made.Add(Template.Create<TCell>(Object).Object);
            SceneObject cell = made[count++];
            cell.Active = true;
            try
            {
                TCell part = cell.Get<TCell>()!;
                fill(part, record);
                filled.Add(part);
            }
            catch (Exception error) when (!reported.Add((record, error.GetType())) || Stage.Handles(error))
            {
                cell.Active = false;
            }
        }
        for (; count < made.Count; count++) made[count].Active = false;
        return filled;
    }
}
