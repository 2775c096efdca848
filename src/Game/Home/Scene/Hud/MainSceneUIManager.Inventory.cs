namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The bar with stored crew, rooms and items.</summary>
public partial class MainSceneUIManager
{
    /// <summary>Hold the cards of the crew and of the rooms.</summary>
    public SceneObject inventoryCharacterList = null!, inventoryRoomList = null!;

    public Dictionary<int, CharacterUIEntity> dictCharacterInventory { get; } = [];

    /// <summary>One card for all rooms of a design and a skin, whose ids with a hyphen between them are the key.</summary>
    public Dictionary<string, RoomUIEntity> dictRoomInventory { get; } = [];

    /// <summary>What has changed elsewhere: the list is built anew when it is opened next.</summary>
    public static bool itemInventoryUpdated { get => touch.Value.HasNewItems; set => touch.Value.HasNewItems = value; }

    public static bool roomInventoryUpdated { get => touch.Value.HasNewRooms; set => touch.Value.HasNewRooms = value; }
    public static bool characterInventoryUpdated { get => touch.Value.HasNewCharacters; set => touch.Value.HasNewCharacters = value; }

    /// <summary>Builds the lists anew that are asked for, and the grid that shows all items at once.</summary>
    public void UpdateInventories(bool refreshItems, bool refreshCrews, bool refreshRooms, bool fullScreenInven) => Pending.Note();

    public void HideInventoryCompletely(bool hide) => Pending.Note();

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
}
