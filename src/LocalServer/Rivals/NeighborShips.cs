using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;

namespace Orvane.LocalServer;

/// <summary>
/// The ships of made-up captains. Each month they fly another one of their level, so that nobody is fought twice in the same way for long.
/// They grow like players' ships: whoever beats the strongest captains makes all of them train.
/// </summary>
internal static class NeighborShips
{
    /// <summary>
    /// From this level on, captains change their ship each month and train. Smaller ones stay as they are: only beginners meet them, for a
    /// few days.
    /// </summary>
    private const int LeastLevel = 5;

    private const int MonthsOfYear = 12;

    /// <summary>
    /// After so many levels of training, a hull has seen the last levels of its rooms, and the captain gets a larger one.
    /// </summary>
    private const int TrainingForHull = 4;

    /// <summary>The trophies that a captain gains with a larger hull: as many as lie between captains of one level and the next.</summary>
    private const int TrophiesForHull = 600;

    /// <param name="training">How far they have grown in the asker's game.</param>
    public static ReadyShip Of(World world, Captain captain, int training)
    {
        ReadyShip own = world.Tables.Find<ReadyShip>(captain.ShipId)!;
        int level = LevelOf(world, own);
        if (level < LeastLevel) return own;
        ILookup<int, ReadyShip> opponents = world.Tables.Once(nameof(NeighborShips), () =>
        {
            HashSet<int> flown = [.. world.Tables.All<Captain>().Select(static captain => captain.ShipId)];
            return world.Tables.All<ReadyShip>().Where(ship => ship.ShipUse == "Opponent" || flown.Contains(ship.ShipId))
                .ToLookup(ship => LevelOf(world, ship));
        });
        int months = MonthsOfYear * (world.CurrentTime.Year - Turn.Origin.Year) + world.CurrentTime.Month - Turn.Origin.Month;
        int grown = Math.Min(level + training / TrainingForHull, opponents.Max(static ships => ships.Key));
        if (grown > level) return opponents[grown].ElementAt((months + captain.CaptainId) % opponents[grown].Count());
        // Neighbors of a level go through the same ships, each from their own on: no two fly the same in one month.
        ReadyShip[] ships = [.. opponents[level]];
        return ships[(Array.IndexOf(ships, own) + months) % ships.Length];
    }

    /// <summary>The trophies that a captain has gained by training.</summary>
    public static int TrophiesFor(World world, Captain captain, int training) =>
        FirstLevelOf(world, captain) < LeastLevel ? 0 : TrophiesForHull * training / TrainingForHull;

    /// <summary>Rooms and crew get further than in the tables: by a level each time, as far as the hull allows.</summary>
    public static void Train(Player owner, Captain captain, int training)
    {
        int shipLevel = owner.Ship.ShipDesign!.ShipLevel;
        int firstLevel = FirstLevelOf(owner.World, captain);
        if (firstLevel < LeastLevel) return;
        int sinceHull = training - TrainingForHull * (shipLevel - firstLevel);
        for (int i = 0; i < sinceHull; i++)
            foreach (OvMainRoom room in owner.All<OvMainRoom>())
            {
                if (room.RoomDesign!.UpgradedRoomDesigns.Find(next => next.MinShipLevel <= shipLevel) is not { } next) continue;
                room.RoomDesignId = next.RoomDesignId;
                owner.Save(room);
            }
        foreach (OvMainCharacter member in owner.All<OvMainCharacter>())
        {
            int level = Math.Max(member.Level, captain.CrewLevel) + CrewLevels.ForShipLevel * sinceHull;
            member.Level = Math.Max(member.Level, Math.Min(level, CrewLevels.ForShipLevel * shipLevel));
            owner.Save(member);
        }
    }

    /// <summary>The level of the ship that is theirs in the tables.</summary>
    public static int FirstLevelOf(World world, Captain captain) => LevelOf(world, world.Tables.Find<ReadyShip>(captain.ShipId)!);

    private static int LevelOf(World world, ReadyShip ship) => world.Get<ShipDesign>(ship.ShipDesignId).ShipLevel;
}
