namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>The filters of the inventory bar, which differ for crew, items and rooms.</summary>
public sealed class InventoryFilterDropdownMenu : DropdownMenu
{
    /// <summary>Counted once, since each frame asks.</summary>
    private static readonly int crewOrders = Enum.GetValues<SortType>().Length, itemFilters = Enum.GetValues<ItemFilter>().Length,
        roomFilters = Enum.GetValues<RoomFilter>().Length;

    public InventoryFilterType currentFilterType { get; set; }

    public void OpenPanel(InventoryFilterType filterType, Vector2 CellWorldSpacePos, Rect CellSize, int currentSelectedIndex,
        float verticalModifier = 0)
    {
        currentFilterType = filterType;
        OpenPanel(CellWorldSpacePos, CellSize, currentSelectedIndex, verticalModifier);
    }

    public int NumberOfFilterCells() => CountOf(currentFilterType);

    public static int CountOf(InventoryFilterType filterType) => filterType switch
    {
        InventoryFilterType.Character => crewOrders,
        InventoryFilterType.Item => itemFilters,
        InventoryFilterType.Room => roomFilters,
        _ => 0,
    };

    public string TitleAtIndex(int index) => TitleOf(currentFilterType, index);

    public static string TitleOf(InventoryFilterType filterType, int index) => (filterType switch
    {
        InventoryFilterType.Character => ((SortType)index).ToString(),
        InventoryFilterType.Item => (ItemFilter)index == ItemFilter.TIM ? "时间道具" : ((ItemFilter)index).ToString(),
        InventoryFilterType.Room => ((RoomFilter)index).ToString(),
        _ => "",
    }).Translate();

    protected override void Awake()
    {
        numberOfCellsDelegate += NumberOfFilterCells;
        titleAtIndexDelegate += TitleAtIndex;
        base.Awake();
    }
}
