namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>
/// A list that opens beside a button. What it offers comes from those who add their callbacks before it starts. It only tells what was
/// chosen: what the choice means, and whether the list closes, is up to them.
/// </summary>
public class DropdownMenu : Component
{
    private const float FadeSeconds = 0.1f;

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
        if (Object.Alpha is > 0 and < 1) return;
        if (Object.Alpha >= 1)
        {
            HideControlPanel();
            return;
        }
        OpenAt(CellWorldSpacePos + new Vector2(0, verticalModifier));
    }

    protected void OpenAt(Vector2 place)
    {
        Object.Active = true;
        ReloadFilters();
        Box.WorldPosition = place;
        SharedManager.Instance.DoFadePanel(Object, 1, FadeSeconds);
    }

    public void HideControlPanel()
    {
        if (Object.Active) SharedManager.Instance.DoFadePanel(Object, 0, FadeSeconds);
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

    /// <summary>The key that cancels is for the list, not for the menu around it.</summary>
    protected override void Awake() => Object.GetOrAdd<BackKey>();

    protected override void Start()
    {
        Object.Alpha = 0;
        Object.Active = false;
    }

    /// <summary>A click beside the list closes it: when it ends, or one on the list's own button would open it again.</summary>
    protected override void Update()
    {
        if (Object.Alpha >= 1 && Stage.Pointer.WasReleased() && !Stage.Pointer.Holds(Object)) HideControlPanel();
    }

    protected override void OnDisable() => Object.Alpha = 0;
}
