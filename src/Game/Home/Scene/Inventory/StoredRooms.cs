using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>The stored rooms of one design and skin. They share a card.</summary>
public sealed record StoredRooms(RoomDesign Design, int SkinId)
{
    public int Count => My.Ship.GetNumberOfRoomsOfSameDesignInInventory(Design.RoomDesignId, SkinId);

    /// <summary>The card is as wide as the room with the others behind it.</summary>
    public Vector2 CardSize => new(Design.Columns * ShipGeometry.CellSize + RoomUIEntity.StackDepth(Design, Count), 0);

    public static IEnumerable<StoredRooms> Of(OvShip ship) =>
        ship.Rooms.Where(static room => room is { RoomStatus: RoomStatus.Inventory, RoomDesign: not null })
        .Select(static room => new StoredRooms(room.RoomDesign!, room.CurrentSkinId)).Distinct();
}
