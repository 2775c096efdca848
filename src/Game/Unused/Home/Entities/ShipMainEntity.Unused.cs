using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Entities;

public sealed partial class ShipMainEntity
{
    /// <summary>The player's own crew that is lent to the fleet.</summary>
    public List<OvCharacter> CrewDonatedToAlliance => OvMainShip?.DonatedOwnedCrew ?? [];

    /// <summary>How much ammunition is lost without the room, queued units included.</summary>
    public int CountAmmoRemoved(RoomEntity removingRoom) =>
        OvMainShip is { } ship && removingRoom.Room is OvMainRoom room ? AmmoStores.CountLost(ship, room) : 0;

    public void RemoveExcessAmmo(RoomEntity removingRoom)
    {
        if (OvMainShip is { } ship && removingRoom.Room is OvMainRoom room) AmmoStores.Drop(ship, room);
    }
}
