using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>Stored rooms look like the room itself, and tell how many they are.</summary>
public sealed class StoredRoomCard : ListRow<StoredRooms>
{
    private StoredRooms? shown;
    private RoomUIEntity room = null!;

    protected override void Awake() => CardEvents.Bind(Object, (moment, data) => InventoryBar.Instance?.RoomCardInputEvent(room, moment, data));

    protected override void Fill(StoredRooms record)
    {
        if (record != shown)
        {
            SharedManager.Instance.DestroyAllChildObjects(Object);
            room = RoomManager.Instance.CreateRoomInInventory(MainSceneController.Instance!.playerShipEntity!, record.Design, record.SkinId, Object);
            shown = record;
        }
        room.ShowQuantity(ShipManager.Instance.PlayerShip.GetNumberOfRoomsOfSameDesignInInventory(record.Design.RoomDesignId, record.SkinId));
    }
}
