/*
 * Stores the selected module: the ship's own data changes first, then the room's remaining modules
 * are reported to the server, while the picture flies to the inventory icon with its destruction
 * passed along as the callback.
 */
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Home.Scene.Orders;

/// <summary>The module that the player has chosen.</summary>
public sealed partial class RoomStore
{
    /// <summary>Out of its room and into the inventory.</summary>
    public void StoreModuleToInventory()
    {
        if (EntityPicture.Of<ModuleEntity>(Display.selectedObject) is not { Item: OvMainItem item, roomEntity.Room: { } room,
            Object: { } picture }) return;
        if (!FleetRights.Allow(static rights => rights.canDeployItem)) return;
        SoundManager.Instance.PlaySound("Rooms_removed.ogg");
        Display.Deselect(Display.selectedObject);
        // Works on a copy and assigns it back before ModuleItemIdsString is read for the request
        // below, so keep that order.
        List<OvItem> left = [.. room.ModuleItems];
        left.Remove(item);
        room.ModuleItems = left;
        RoomManager.Instance.UpdateItemsForRoom(room.RoomId, room.ModuleItemIdsString);
        Flights.Instance?.FlyToInventory(picture, InventoryBar.Instance!.equipmentInventoryIcon, picture.Destroy);
    }
}
