using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Deeds;

/// <summary>The ship gets another hull, or one of its rooms is worked on.</summary>
public static class ShipTolls
{
    /// <summary>What has no place in the new hull goes to the store. Lifts are set anew where they are needed.</summary>
    public static Toll Rebuild(OvUser user, OvMainShip ship, ShipDesign goal)
    {
        Lookups game = Lookups.Current;
        ShipDesign hull = ship.ShipDesign!;
        string homeless = string.Join(", ", HullMove.Plan(ship.OvMainRooms, hull, goal)
            .Where(static entry => entry is { Place: null, Room.RoomType: not RoomType.Lift })
            .CountBy(static entry => entry.Room.RoomName)
            .Select(static entry => entry.Value > 1 ? $"{entry.Key} x{entry.Value}" : entry.Key));
        int stored = ship.OvMainRooms.Count(static room => room.ServerRoomStatus == RoomStatus.Inventory);
        string?[] rooms =
        [
            homeless.Length > 0 ? game.Translate("It has no place for these, and they go to your ship's store: {0}.", homeless) : null,
            stored > 0 ? game.Translate("{0:# room is|# rooms are} in the store already, until you put them up.", stored) : null,
        ];
        return new()
        {
            Goes = string.Join('\n', rooms.Where(static line => line != null)),
            Binds = game.Translate("The yard needs {0} for it, and nobody can call it off.",
                game.Duration(HullWorks.Duration(user, hull, goal))),
        };
    }
}
