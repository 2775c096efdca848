using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The bar with stored crew, rooms and items.</summary>
public partial class MainSceneUIManager
{
    /// <summary>The whole bar, and the tabs that open it.</summary>
    public SceneObject inventoryPanel = null!, inventoryButtonsFrame = null!;

    public SceneObject characterInventoryButton = null!, roomInventoryButton = null!, equipmentInventoryButton = null!;

    /// <summary>Where things fly that come into the inventory.</summary>
    public SceneObject characterInventoryIcon = null!, roomInventoryIcon = null!, equipmentInventoryIcon = null!;

    /// <summary>Hold the cards of the crew, of the rooms and of the items.</summary>
    public SceneObject inventoryCharacterList = null!, inventoryRoomList = null!, inventoryEquipmentList = null!;

    /// <summary>Keeps the player from touching the bar while something flies into it.</summary>
    public SceneObject blockRaycastLayerForInventory = null!;

    /// <summary>Which list is open; at most one is.</summary>
    public bool inventoryRoomOpened { get; private set; }
    public bool inventoryCharacterOpened { get; private set; }
    public bool inventoryEquipmentOpened { get; private set; }

    /// <summary>How the lists are sorted and what they show. What the lists don't know counts as the first choice.</summary>
    public SortType CrewSort { get; set => field = Enum.IsDefined(value) ? value : SortType.ORD; }

    public ItemFilter ItemFilter { get; set => field = Enum.IsDefined(value) ? value : ItemFilter.ALL; }
    public RoomFilter RoomFilter { get; set => field = Enum.IsDefined(value) ? value : RoomFilter.ALL; }

    public bool crewSortByDescending, itemSortByDescending, roomSortByDescending;

    /// <summary>The cell of each stack, by its item's id.</summary>
    public Dictionary<int, EquipmentInventoryItem> dictEquipmentInventory { get; } = [];

    public Dictionary<int, CharacterUIEntity> dictCharacterInventory { get; } = [];

    /// <summary>One card for all rooms of a design and a skin, whose ids with a hyphen between them are the key.</summary>
    public Dictionary<string, RoomUIEntity> dictRoomInventory { get; } = [];

    /// <summary>What has changed elsewhere: the list is built anew when it is opened next.</summary>
    public static bool itemInventoryUpdated { get => touch.Value.HasNewItems; set => touch.Value.HasNewItems = value; }

    public static bool roomInventoryUpdated { get => touch.Value.HasNewRooms; set => touch.Value.HasNewRooms = value; }
    public static bool characterInventoryUpdated { get => touch.Value.HasNewCharacters; set => touch.Value.HasNewCharacters = value; }

    /// <summary>Builds the lists anew that are asked for, and the grid that shows all items at once.</summary>
    public void UpdateInventories(bool refreshItems, bool refreshCrews, bool refreshRooms, bool fullScreenInven)
    {
        Pending.Note();
        Offer(roomInventoryButton, PlayerShip.Rooms.Any(static room => room.RoomStatus == RoomStatus.Inventory));
        Offer(characterInventoryButton, UserManager.stationLogin || inventoryCharacterList.Children.Count > 0);
        Offer(equipmentInventoryButton, inventoryEquipmentList.Children.Count > 0);
        inventoryButtonsFrame.Active = inventoryButtonsFrame.Children.Any(static tab => tab.Interactable);
    }

    public void ShowCharacterInventory() => Pending.Tell();
    public void ShowRoomInventory() => Pending.Tell();
    public void ShowEquipmentInventory() => Pending.Tell();
    public void HideInventory() => inventoryPanel.Get<Animator>()!["open"] = false;

    /// <summary>Shows the items in the full-screen grid as they are now.</summary>
    public void UpdateOrRefreshFullInventory(List<EquipmentInventoryItem>? sortedItems = null) => Pending.Note();

    public void SetInventoryEnable(bool enable) => blockRaycastLayerForInventory.Active = !enable;

    public void HideInventoryCompletely(bool hide)
    {
        if (hide) HideInventory();
        inventoryPanel.Get<Animator>()!["hide"] = hide;
    }

    public EquipmentInventoryItem? GetEquipmentInventoryItemById(int itemId) => Pending.Noted<EquipmentInventoryItem?>(null);

    /// <summary>Brings the cell of a stack up to date; a new stack gets one.</summary>
    public void RefreshEquipmentInInventory(OvMainItem item) => Pending.Note();

    /// <summary>Writes a cell's quantity, or takes away the cell of a stack that is used up.</summary>
    public void RefreshEquipmentInInventory(EquipmentInventoryItem cell) => Pending.Note();

    /// <summary>Unless another item's options are open.</summary>
    public void OpenItemOptionsMenu(EquipmentInventoryItem cell) => Pending.Note();

    /// <summary>The same for an entry of a reward, in the regional edition.</summary>
    public void OpenItemOptionsMenu(OvResourceGroup entry) => Pending.Note();

    /// <summary>Asks to whom the player gives the item.</summary>
    public void ShowGiftingUsersMenuForItem(ItemOptionsMenuPanel panel, OvMainItem item) => Pending.Note();

    /// <summary>Asks how many of a stack go out of the airlock.</summary>
    public void AskToEjectItem(OvMainItem item) => Pending.Note();

    public void AskToEjectEquipment(EquipmentInventoryItem cell) => Pending.Note();

    /// <summary>Lets a new item fly from an icon into the inventory.</summary>
    public void CreateUINotificationForCombineItemSuccessfully(ItemDesign itemDesign, SceneObject icon) => Pending.Note();

    private void ReadInventoryChoices()
    {
        (CrewSort, ItemFilter, RoomFilter) = ((SortType)Prefs.GetInt("LastCrewSortType"), (ItemFilter)Prefs.GetInt("LastItemFilter"), (RoomFilter)Prefs.GetInt("LastRoomFilter"));
        (crewSortByDescending, itemSortByDescending, roomSortByDescending) =
            (Prefs.GetInt("LastCrewSortOrder") == 1, Prefs.GetInt("LastItemSortOrder") == 1, Prefs.GetInt("LastRoomSortOrder") == 1);
    }

    /// <summary>A tab with nothing behind it takes no room.</summary>
    private static void Offer(SceneObject tab, bool hasContent)
    {
        if (hasContent) SharedManager.Instance.ShowPanel(tab);
        else SharedManager.Instance.HidePanel(tab);
        tab.GetOrAdd<LayoutElement>().IgnoresLayout = !hasContent;
    }
}
