namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>
/// A list that opens beside a button. What it offers comes from the callbacks of its owner. It only tells what was chosen: what the choice
/// means, and whether the list closes, is up to them.
/// </summary>
public class DropdownMenu : PopOut
{
    public ScrollList dropdownList = null!;

    /// <summary>Hears the index of the chosen cell.</summary>
    public Action<int>? cellClickedDelegate;

    public Func<int, string>? titleAtIndexDelegate;
    public Func<int, SpriteDesign?>? spriteAtIndexDelegate;
    public Func<int>? numberOfCellsDelegate;

    public int currentSelectedIndex { get; private set; }

    /// <summary>Opens the list at the cell of a button, or closes it when it is open.</summary>
    public virtual void OpenPanel(Vector2 CellWorldSpacePos, Rect CellRect, int currentSelectedIndex, float verticalModifier = 0)
    {
        SetCurrentIndex(currentSelectedIndex);
        Toggle(() => ListAt(CellWorldSpacePos + new Vector2(0, verticalModifier)));
    }

    protected void ListAt(Vector2 place)
    {
        ReloadFilters();
        Box.WorldPosition = place;
    }

    /// <summary>Asks for all cells anew.</summary>
    public void ReloadFilters()
    {
        if (numberOfCellsDelegate == null) return;
        string left = "Creator".Translate();
        List<DropdownEntry> entries = [];
        // A callback may go while it is being asked.
        for (int i = 0; i < numberOfCellsDelegate?.Invoke(); i++)
        {
            string title = titleAtIndexDelegate?.Invoke(i) ?? "";
            if (title != left) entries.Add(new(i, title, spriteAtIndexDelegate?.Invoke(i)));
        }
        dropdownList.Show(entries, entry => cellClickedDelegate?.Invoke(entry.Index));
        int current = entries.FindIndex(entry => entry.Index == currentSelectedIndex);
        dropdownList.Chosen = current < 0 ? null : entries[current];
        if (current >= 0) dropdownList.JumpTo(current);
    }

    public void SetCurrentIndex(int index) => currentSelectedIndex = index;
}
