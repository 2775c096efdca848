using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;

namespace Orvane.LocalServer;

/// <summary>
/// The ships of made-up captains. Each month they fly another one of their level, so that nobody is fought twice in the same way for long.
/// </summary>
internal static class NeighborShips
{
    /// <summary>Nobody stays among smaller ones for more than a few days.</summary>
    private const int LeastLevel = 5;

    private const int MonthsOfYear = 12;

    public static ReadyShip Of(World world, Captain captain)
    {
        ReadyShip own = world.Tables.Find<ReadyShip>(captain.ShipId)!;
        int level = LevelOf(world, own);
        if (level < LeastLevel) return own;
        // Neighbors of a level go through the same ships, each from their own on: in no month does everybody fly the same.
        ReadyShip[] ships =
        [
            own, .. world.Tables.All<ReadyShip>().Where(ship => ship.ShipUse == "Opponent" && ship != own && LevelOf(world, ship) == level)
                .OrderBy(ship => ship.ShipId < own.ShipId),
        ];
        int months = MonthsOfYear * (world.CurrentTime.Year - Turn.Origin.Year) + world.CurrentTime.Month - Turn.Origin.Month;
        return ships[months % ships.Length];
    }

    /// <summary>Rooms and crew get so many levels further than in the tables, as far as the hull allows.</summary>
    public static void Train(Player owner, Captain captain, int levels)
    {
        int shipLevel = owner.Ship.ShipDesign!.ShipLevel;
        for (int i = 0; i < levels; i++)
            foreach (OvMainRoom room in owner.All<OvMainRoom>())
            {
                if (room.RoomDesign!.UpgradedRoomDesigns.Find(next => next.MinShipLevel <= shipLevel) is not { } next) continue;
                room.RoomDesignId = next.RoomDesignId;
                owner.Save(room);
            }
        foreach (OvMainCharacter member in owner.All<OvMainCharacter>())
        {
            int level = Math.Max(member.Level, captain.CrewLevel) + CrewLevels.ForShipLevel * levels;
            member.Level = Math.Max(member.Level, Math.Min(level, CrewLevels.ForShipLevel * shipLevel));
            owner.Save(member);
        }
    }

    private static int LevelOf(World world, ReadyShip ship) => world.Get<ShipDesign>(ship.ShipDesignId).ShipLevel;
}
