namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>
/// A list that opens beside a button. What it offers comes from those who add their callbacks before it starts.
/// </summary>
public class DropdownMenu : Component
{
    public SceneObject dropdownListContainer = null!;
    public Template dropdownCellTemplate = null!;

    /// <summary>Hears the index of the chosen cell.</summary>
    public Action<int>? cellClickedDelegate;

    public Func<int, string>? titleAtIndexDelegate;
    public Func<int, SpriteDesign?>? spriteAtIndexDelegate;
    public Func<int>? numberOfCellsDelegate;

    protected bool isDragging;

    public int currentSelectedIndex { get; private set; }

    /// <summary>Opens the list at the cell of a button, or closes it when it is open.</summary>
    public virtual void OpenPanel(Vector2 CellWorldSpacePos, Rect CellRect, int currentSelectedIndex, float verticalModifier = 0)
    {
        Pending.Note();
        SetCurrentIndex(currentSelectedIndex);
    }

    public void HideControlPanel() => Pending.Note();

    /// <summary>Asks for all cells anew.</summary>
    public void ReloadFilters() => Pending.Note();

    public void CreateCell(string cellText, SpriteDesign? sprite, int index) => Pending.Note();
    public void SetCurrentIndex(int index) => currentSelectedIndex = index;

    protected override void Start()
    {
        Object.Alpha = 0;
        Object.Active = false;
    }
}
