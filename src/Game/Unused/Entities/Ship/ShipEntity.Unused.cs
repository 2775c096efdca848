/*
 * Finds the first room of a type, or null.
 */
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Entities.Ship;

public partial class ShipEntity
{
    public RoomEntity? GetFirstRoomEntityOfType(RoomType type) => roomEntities.Find(room => room.Room?.RoomType == type);
}
