namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>The ways to sort the crew.</summary>
public sealed class CrewSortTypeFilterDropdownMenu : DropdownMenu
{
    protected override void Start()
    {
        numberOfCellsDelegate += static () => Enum.GetValues<SortType>().Length;
        titleAtIndexDelegate += static index => ((SortType)index).ToString().Translate();
        base.Start();
    }
}
