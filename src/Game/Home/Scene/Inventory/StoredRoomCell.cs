using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>Stored rooms look like the room itself, and tell how many they are.</summary>
public sealed class StoredRoomCell : ListRow<StoredRooms>
{
    private StoredRooms? shown;
    private RoomUIEntity room = null!;

    protected override void Awake() =>
        CardEvents.Bind(Object, (moment, data) => InventoryBar.Instance?.RoomCardInputEvent(room, moment, data));

    protected override void Fill(StoredRooms record)
    {
        if (record != shown)
        {
            SharedManager.Instance.DestroyAllChildObjects(Object);
            room = RoomManager.Instance.CreateRoomInInventory(MainSceneController.Instance!.playerShipEntity!,
                record.Design, record.SkinId, Object);
            Box picture = room.Object!.Box;
            picture.AnchorMin = picture.AnchorMax = new(0, 0.5f);
            picture.Offset = new(picture.Size.X / 2, 0);
            shown = record;
        }
        room.ShowQuantity(record.Count);
    }
}
