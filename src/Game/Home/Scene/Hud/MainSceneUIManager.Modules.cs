using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The module that the player has chosen.</summary>
public partial class MainSceneUIManager
{
    public void ShowModuleInfo()
    {
        if (EntityPicture.Of<ModuleEntity>(selectedObject) is { Item: { } item } && GetEquipmentInventoryItemById(item.ItemId) is { } cell) OpenItemOptionsMenu(cell);
        PutEverythingDown();
    }

    /// <summary>Out of its room and into the inventory.</summary>
    public void StoreModuleToInventory()
    {
        if (EntityPicture.Of<ModuleEntity>(selectedObject) is not { Item: OvMainItem item, roomEntity: { Room: { } room } home, Object: { } picture }) return;
        if (!FleetRights.Allow(static rights => rights.canDeployItem)) return;
        SoundManager.Instance.PlaySound("Rooms_removed.ogg");
        Deselect(selectedObject);
        List<OvItem> left = [.. room.ModuleItems];
        left.Remove(item);
        room.ModuleItems = left;
        RoomManager.Instance.UpdateItemsForRoom(room.RoomId, room.ModuleItemIdsString);
        FlyToInventory(picture, equipmentInventoryIcon, () =>
        {
            picture.Destroy();
            RefreshEquipmentInInventory(item);
        });
        home.ArrangeModules();
        CheckRearm();
    }
}
