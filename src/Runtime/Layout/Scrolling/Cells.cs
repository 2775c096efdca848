namespace Orvane.Runtime;

/// <summary>The copies of one template with which a container shows a few records, such as the parts of a price.</summary>
internal sealed class Cells : Component
{
    private readonly List<(SceneObject Cell, object? Record)> made = [];
    private readonly HashSet<(object? Record, Type Error)> reported = [];

    public required Template Template { get; init; }

    public List<TCell> Show<TCell, TRecord>(IEnumerable<TRecord> records, Action<TCell, TRecord> fill) where TCell : Component
    {
        made.RemoveAll(static entry => entry.Cell.IsDestroyed);
        List<TCell> filled = [];
        int count = 0;
        foreach (TRecord record in records)
        {
            SceneObject cell = Take<TCell>(count++, record);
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
        for (; count < made.Count; count++) made[count].Cell.Active = false;
        return filled;
    }

    private SceneObject Take<TCell>(int place, object? record) where TCell : Component
    {
        while (place < made.Count)
        {
            (SceneObject cell, object? before) = made[place];
            made[place] = (cell, record);
            if (Equals(before, record) || !Stage.Pointer.Holds(cell)) return cell;
            // Whoever presses means what stood there when they began.
            made.RemoveAt(place);
            cell.Active = false;
            cell.Destroy();
        }
        made.Add((Template.Create<TCell>(Object).Object, record));
        return made[place].Cell;
    }
}
