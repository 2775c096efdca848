namespace Orvane.Game.Adventure.Missions;

/// <summary>Chooses what the galaxy map's mission list shows, a cell for each <see cref="MissionListType"/>.</summary>
public sealed class MissionListFilterDropdownMenu : DropdownMenu
{
    private static readonly string[] titles = ["All", "Missions", "Operations", "Encounters", "Traders", "Known Systems"];

    /// <summary>Opens at the chosen cell, also when the list is open already.</summary>
    public override void OpenPanel(Vector2 CellWorldSpacePos, Rect CellRect, int currentSelectedIndex, float verticalModifier = 0)
    {
        SetCurrentIndex(currentSelectedIndex);
        if (!IsFading) Open(() => ListAt(CellWorldSpacePos + new Vector2(0, verticalModifier)));
    }

    protected override void Awake()
    {
        numberOfCellsDelegate = static () => titles.Length;
        titleAtIndexDelegate = static index => titles[index].Translate();
        base.Awake();
    }
}
