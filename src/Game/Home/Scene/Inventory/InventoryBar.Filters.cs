using Orvane.Game.Entities;
using Orvane.Game.Visuals.Widgets;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>What the lists of the inventory bar show, and in which order. What the player picks is kept for the next time.</summary>
public sealed partial class InventoryBar
{
    private const string NoItems = "There are no available items matching the current filter.", NoRooms = "There are no available rooms matching the current filter.";

    /// <summary>One list of choices, which opens at the button of the list that it is for.</summary>
    public InventoryFilterDropdownMenu inventoryFilterPanel = null!;

    public SceneObject characterSortButton = null!, itemFilterButton = null!, roomFilterButton = null!;
    public Text characterSortTypeText = null!, itemFilterTypeText = null!, roomFilterTypeText = null!;
    public Text characterSortOrderText = null!, itemSortOrderText = null!, roomSortOrderText = null!;

    public bool crewSortByDescending, itemSortByDescending, roomSortByDescending;

    private List<OvMainItem> activeInventoryItems = [];
    private List<StoredRooms> activeInventoryRooms = [];

    /// <summary>How the lists are sorted and what they show. What the lists don't know counts as the first choice.</summary>
    public SortType CrewSort { get; set => field = Enum.IsDefined(value) ? value : SortType.ORD; }

    public ItemFilter ItemFilter { get; set => field = Enum.IsDefined(value) ? value : ItemFilter.ALL; }
    public RoomFilter RoomFilter { get; set => field = Enum.IsDefined(value) ? value : RoomFilter.ALL; }

    public void ShowFilterPanel(int filterType)
    {
        SoundManager.Click();
        (SceneObject button, int chosen) = (InventoryFilterType)filterType switch
        {
            InventoryFilterType.Character => (characterSortButton, (int)CrewSort),
            InventoryFilterType.Item => (itemFilterButton, (int)ItemFilter),
            _ => (roomFilterButton, (int)RoomFilter),
        };
        inventoryFilterPanel.OpenPanel((InventoryFilterType)filterType, button.Box.WorldPosition, button.Box.Rect, chosen, button.Box.Size.Y / 2 + 2);
    }

    public void NextSortCrew() => Pick(InventoryFilterType.Character, (int)CrewSort + 1);

    public void NextItemFilter() => Pick(InventoryFilterType.Item, (int)ItemFilter + 1);

    public void NextRoomFilter() => Pick(InventoryFilterType.Room, (int)RoomFilter + 1);

    public void ToggleCrewSortOrder() => Turn(InventoryFilterType.Character, crewSortByDescending = !crewSortByDescending, "LastCrewSortOrder");

    public void ToggleItemSortOrder() => Turn(InventoryFilterType.Item, itemSortByDescending = !itemSortByDescending, "LastItemSortOrder");

    public void ToggleRoomSortOrder() => Turn(InventoryFilterType.Room, roomSortByDescending = !roomSortByDescending, "LastRoomSortOrder");

    public void FilterInventoryItems()
    {
        activeInventoryItems = InventoryOrder.SortInventoryItems(StoredItems.Where(item => InventoryOrder.Shows(ItemFilter, item.ItemDesign)), itemSortByDescending);
        inventoryEquipmentScroller.Show(activeInventoryItems);
        if (inventoryEquipmentOpened) DisplayInventoryNotice(activeInventoryItems.Count == 0 ? NoItems : "");
        FullInventoryController.instance?.UpdateFullScreenInventory(activeInventoryItems);
    }

    public void FilterInventoryRooms()
    {
        activeInventoryRooms = InventoryOrder.SortInventoryRooms(StoredRooms.Of(PlayerShip).Where(rooms => InventoryOrder.Shows(RoomFilter, rooms.Design)), roomSortByDescending);
        inventoryRoomScroller.Show(activeInventoryRooms, sizeOf: static rooms => rooms.CardSize);
        if (inventoryRoomOpened) DisplayInventoryNotice(activeInventoryRooms.Count == 0 ? NoRooms : "");
    }

    public void SortCrewList() => inventoryCharacterScroller.Show(StoredCrew.Order(InventoryOrder.OfCrew(CrewSort, crewSortByDescending)));

    protected override void Awake()
    {
        CrewSort = (SortType)Prefs.GetInt("LastCrewSortType");
        ItemFilter = (ItemFilter)Prefs.GetInt("LastItemFilter");
        RoomFilter = (RoomFilter)Prefs.GetInt("LastRoomFilter");
        crewSortByDescending = Prefs.GetInt("LastCrewSortOrder") == 1;
        itemSortByDescending = Prefs.GetInt("LastItemSortOrder") == 1;
        roomSortByDescending = Prefs.GetInt("LastRoomSortOrder") == 1;
        inventoryFilterPanel.cellClickedDelegate = InventoryFilterButtonPressed;
        WriteInventoryChoices();
    }

    private void InventoryFilterButtonPressed(int index)
    {
        InventoryFilterType list = inventoryFilterPanel.currentFilterType;
        Pick(list, index);
        Keep(list switch { InventoryFilterType.Character => "LastCrewSortType", InventoryFilterType.Item => "LastItemFilter", _ => "LastRoomFilter" }, index);
        inventoryFilterPanel.HideControlPanel();
    }

    /// <summary>After the last choice comes the first one again.</summary>
    private void Pick(InventoryFilterType list, int choice)
    {
        SoundManager.Click();
        switch (list)
        {
            case InventoryFilterType.Character: CrewSort = (SortType)choice; break;
            case InventoryFilterType.Item: ItemFilter = (ItemFilter)choice; break;
            default: RoomFilter = (RoomFilter)choice; break;
        }
        Apply(list);
    }

    private void Turn(InventoryFilterType list, bool isDescending, string key)
    {
        SoundManager.Click();
        Keep(key, isDescending ? 1 : 0);
        Apply(list);
    }

    private void Apply(InventoryFilterType list)
    {
        WriteInventoryChoices();
        switch (list)
        {
            case InventoryFilterType.Character: SortCrewList(); break;
            case InventoryFilterType.Item: FilterInventoryItems(); break;
            default: FilterInventoryRooms(); break;
        }
    }

    private void Keep(string key, int value)
    {
        Prefs.Set(key, value);
        PlayerPrefsHelper.Save();
    }

    private void WriteInventoryChoices()
    {
        characterSortTypeText.Value = InventoryFilterDropdownMenu.TitleOf(InventoryFilterType.Character, (int)CrewSort);
        itemFilterTypeText.Value = InventoryFilterDropdownMenu.TitleOf(InventoryFilterType.Item, (int)ItemFilter);
        roomFilterTypeText.Value = InventoryFilterDropdownMenu.TitleOf(InventoryFilterType.Room, (int)RoomFilter);
        foreach ((Text text, bool isDescending) in ((Text, bool)[])[(characterSortOrderText, crewSortByDescending), (itemSortOrderText, itemSortByDescending), (roomSortOrderText, roomSortByDescending)])
            text.Value = (isDescending ? "DSC" : "ASC").Translate();
    }
}
