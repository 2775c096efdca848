using System.Globalization;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Net.Account;
using Orvane.Game.Store.Payments;
using Orvane.Game.Visuals.Widgets;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The bar with stored crew, rooms and items: what is in it.</summary>
public sealed partial class InventoryBar
{
    /// <summary>The tabs that open the lists.</summary>
    public SceneObject inventoryButtonsFrame = null!;

    public SceneObject characterInventoryButton = null!, roomInventoryButton = null!, equipmentInventoryButton = null!;

    /// <summary>Where things fly that come into the inventory.</summary>
    public SceneObject characterInventoryIcon = null!, roomInventoryIcon = null!, equipmentInventoryIcon = null!;

    /// <summary>Hold the cards of the crew, of the rooms and of the items, in the order in which they are seen.</summary>
    public SceneObject inventoryCharacterList = null!, inventoryRoomList = null!, inventoryEquipmentList = null!;

    public Text characterInventoryCrewLimitText = null!;

    /// <summary>At the fleet's starbase: crew that its members have lent.</summary>
    public readonly List<CharacterEntity> unborrowedCharacters = [];

    /// <summary>The cell of each stack, by its item's id.</summary>
    public Dictionary<int, EquipmentInventoryItem> dictEquipmentInventory { get; } = [];

    public Dictionary<int, CharacterUIEntity> dictCharacterInventory { get; } = [];

    /// <summary>One card for all rooms of a design and a skin, whose ids with a hyphen between them are the key.</summary>
    public Dictionary<string, RoomUIEntity> dictRoomInventory { get; } = [];

    public EquipmentInventoryItem? GetEquipmentInventoryItemById(int itemId) => dictEquipmentInventory.GetValueOrDefault(itemId) is { } cell && cell.Exists() ? cell : null;

    /// <summary>Shows the items in the full-screen grid as they are now.</summary>
    public void UpdateOrRefreshFullInventory(List<EquipmentInventoryItem>? sortedItems = null) => FullInventoryController.instance?.UpdateFullScreenInventory(
        [.. (sortedItems ?? [.. inventoryEquipmentList.Children.Select(static cell => cell.Get<EquipmentInventoryItem>()).OfType<EquipmentInventoryItem>()])
            .Where(static cell => cell.Exists() && cell.Object.Active).Select(static cell => cell.item).OfType<OvMainItem>().Where(static item => item.Quantity > 0)]);

    protected override void Start()
    {
        FollowStore(MarkOfItems, UpdateItems);
        FollowStore(MarkOfCrew, UpdateCrew);
        FollowStore(MarkOfRooms, UpdateRooms);
    }

    /// <summary>What flies into the bar isn't there yet.</summary>
    private void FollowStore(Func<int> mark, Action update)
    {
        int shown = 0;
        Follow(() => blockRaycastLayerForInventory.Active ? shown : shown = mark(), _ =>
        {
            update();
            ShowTabs();
        });
    }

    /// <summary>The lists are long and looked at in each frame, so all that their cards tell is one number.</summary>
    private static int MarkOfItems()
    {
        HashCode mark = new();
        foreach (OvItem item in PlayerShip.Items) mark.Add((item.ItemId, item.Quantity));
        foreach (OvRoom room in PlayerShip.Rooms)
            foreach (OvItem module in room.ModuleItems) mark.Add(module.ItemId);
        foreach (OvCharacter member in PlayerShip.Characters)
            foreach (OvItem worn in member.EquippedItems) mark.Add(worn.ItemId);
        foreach (OvSticker sticker in PlayerShip.UsedStickers) mark.Add(sticker.itemDesignId);
        mark.Add(PlayerShip.SkinItemDesignId);
        return mark.ToHashCode();
    }

    private static int MarkOfCrew()
    {
        HashCode mark = new();
        foreach (OvCharacter member in PlayerShip.Characters) mark.Add((member.CharacterId, member.RoomId == 0));
        return mark.ToHashCode();
    }

    private static int MarkOfRooms()
    {
        HashCode mark = new();
        foreach (OvRoom room in PlayerShip.Rooms)
            if (room.RoomStatus == RoomStatus.Inventory) mark.Add((room.RoomId, room.RoomDesignId, room.CurrentSkinId));
        return mark.ToHashCode();
    }

    private void ShowTabs()
    {
        characterInventoryCrewLimitText.Value = string.Create(CultureInfo.InvariantCulture, $"{PlayerShip.Characters.Length}/{Configuration.Instance.MaxNumberOfCharactersOwned}");
        Offer(roomInventoryButton, PlayerShip.Rooms.Any(static room => room.RoomStatus == RoomStatus.Inventory));
        Offer(characterInventoryButton, UserManager.stationLogin || inventoryCharacterList.Children.Count > 0);
        Offer(equipmentInventoryButton, inventoryEquipmentList.Children.Count > 0);
        inventoryButtonsFrame.Active = inventoryButtonsFrame.Children.Any(static tab => tab.Interactable);
        if (!inventoryButtonsFrame.Active && IsInventoryOpen) HideInventory();
    }

    private void UpdateItems()
    {
        foreach (OvMainItem item in PlayerShip.ItemsBelongingToShip.OfType<OvMainItem>().Where(static item => item.ItemDesign?.ItemType == ItemType.Equipment))
        {
            if (GetEquipmentInventoryItemById(item.ItemId) is { } cell)
            {
                cell.item = item;
                ShowStack(cell);
            }
            else if (item.Quantity > 0) Home?.CreateEquipment(item);
        }
        FilterInventoryItems();
    }

    private void ShowStack(EquipmentInventoryItem cell)
    {
        if (cell.item is not { } item) return;
        if (item.Quantity > 0)
        {
            cell.ShowQuantity();
            return;
        }
        dictEquipmentInventory.Remove(item.ItemId);
        cell.Object.Active = false;
        cell.Object.Destroy();
    }

    private void UpdateCrew()
    {
        if (!UserManager.stationLogin) RewardHelper.ProcessRewards(PlayerShip.CharactersInInventory.FindAll(member =>
            dictCharacterInventory.GetValueOrDefault(member.CharacterId)?.Object == null));
        SortCrewList();
    }

    private void UpdateRooms()
    {
        List<OvRoom> newcomers = [];
        foreach (OvRoom room in PlayerShip.Rooms.Where(static room => room.RoomStatus == RoomStatus.Inventory))
        {
            if (dictRoomInventory.Values.FirstOrDefault(card => card._roomId == room.RoomDesignId && card.skinId == room.CurrentSkinId) is { } known) known.CheckNotifications();
            else newcomers.Add(room);
        }
        RewardHelper.ProcessRewards(newcomers);
        FilterInventoryRooms();
    }

    /// <summary>A tab with nothing behind it takes no room.</summary>
    private static void Offer(SceneObject tab, bool hasContent)
    {
        if (hasContent) SharedManager.Instance.ShowPanel(tab);
        else SharedManager.Instance.HidePanel(tab);
        tab.GetOrAdd<LayoutElement>().IgnoresLayout = !hasContent;
    }
}
