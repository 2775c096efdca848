namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>The filters of the inventory bar, which differ for crew, items and rooms.</summary>
public sealed class InventoryFilterDropdownMenu : DropdownMenu
{
    private const string TimeItems = "时间道具";

    public InventoryFilterType currentFilterType { get; set; }

    public void OpenPanel(InventoryFilterType filterType, Vector2 CellWorldSpacePos, Rect CellSize, int currentSelectedIndex,
        float verticalModifier = 0)
    {
        currentFilterType = filterType;
        OpenPanel(CellWorldSpacePos, CellSize, currentSelectedIndex, verticalModifier);
    }

    public int NumberOfFilterCells() => currentFilterType switch
    {
        InventoryFilterType.Character => Enum.GetValues<SortType>().Length,
        InventoryFilterType.Item => Enum.GetValues<ItemFilter>().Length,
        InventoryFilterType.Room => Enum.GetValues<RoomFilter>().Length,
        _ => 0,
    };

    public string TitleAtIndex(int index) => currentFilterType switch
    {
        InventoryFilterType.Character => ((SortType)index).ToString().Translate(),
        InventoryFilterType.Item => ((ItemFilter)index == ItemFilter.TIM ? TimeItems : ((ItemFilter)index).ToString()).Translate(),
        InventoryFilterType.Room => ((RoomFilter)index).ToString().Translate(),
        _ => "",
    };

    protected override void Start()
    {
        numberOfCellsDelegate += NumberOfFilterCells;
        titleAtIndexDelegate += TitleAtIndex;
        base.Start();
    }
}
