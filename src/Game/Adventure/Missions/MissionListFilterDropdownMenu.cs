namespace Orvane.Game.Adventure.Missions;

/// <summary>Chooses what the galaxy map's mission list shows, a cell for each <see cref="MissionListType"/>.</summary>
public sealed class MissionListFilterDropdownMenu : DropdownMenu
{
    private static readonly string[] titles = ["All", "Missions", "Operations", "Encounters", "Traders", "Known Systems"];

    /// <summary>Opens at the chosen cell, also when the list is open already.</summary>
    public override void OpenPanel(Vector2 CellWorldSpacePos, Rect CellRect, int currentSelectedIndex, float verticalModifier = 0)
    {
        SetCurrentIndex(currentSelectedIndex);
        if (Object.Alpha is <= 0 or >= 1) OpenAt(CellWorldSpacePos + new Vector2(0, verticalModifier));
    }

    protected override void Start()
    {
        numberOfCellsDelegate = static () => titles.Length;
        titleAtIndexDelegate = static index => titles[index].Translate();
        base.Start();
    }
}
