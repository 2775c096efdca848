namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>The ways to sort the crew.</summary>
public sealed class CrewSortTypeFilterDropdownMenu : DropdownMenu
{
    protected override void Awake()
    {
        numberOfCellsDelegate += static () => Enum.GetValues<SortType>().Length;
        titleAtIndexDelegate += static index => ((SortType)index).ToString().Translate();
        base.Awake();
    }
}
