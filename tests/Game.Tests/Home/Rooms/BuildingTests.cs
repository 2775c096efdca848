/*
 * Builds, moves, upgrades and calls off rooms, and checks that the game and the server end up with
 * the same ship. Build finds a place with FreePlace, takes the price off the game's own record and
 * sends the request; the tests then compare that record and ship.Entity with what the server has
 * stored. Stored rooms are deleted and minerals given before HomeShip is made, since its
 * constructor sets up the ship in the game. A failed request shows as a message in ship.Heard.
 */
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Store;

namespace Orvane.Game.Tests.Home.Rooms;

/// <summary>The game shows everything at once, and the server comes to the same.</summary>
public sealed class BuildingTests
{
    private const int Lift = 2, MiningLaser = 6, RocketRack = 7, Drill = 8, LaserTime = 36;

    [Fact]
    public void A_room_is_built_emptied_and_moved_and_a_restart_of_the_server_changes_nothing()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(server: server);
        HomeShip.Give(player, 4820);
        HomeShip ship = new(player, isShown: true);
        RoomMainEntity laser = Build(ship, MiningLaser);
        Assert.True(laser.Id > 0 && !laser.Room!.Locked);
        Assert.Equal(2, laser.Room!.RoomActions.Count);
        Agree();

        // Half of the 36 seconds leaves the room unfinished. The next wait makes 54 in all, with a
        // restart in between, so the building time has to outlive the running server.
        ship.Wait(TimeSpan.FromSeconds(LaserTime / 2));
        Assert.Equal(RoomStatus.Building, ship.Stored(laser).ServerRoomStatus);
        server.Restart();
        ship.Wait(TimeSpan.FromSeconds(LaserTime));
        Assert.Equal(RoomStatus.Normal, ship.Stored(laser).ServerRoomStatus);

        // It digs as soon as it stands.
        Assert.Equal(RoomStatus.Normal, laser.Room.RoomStatus);
        ship.Wait(TimeSpan.FromSeconds(100));
        int minerals = ship.StoredMinerals;
        ship.Do(() => laser.Pickup!.CollectResources());
        Assert.InRange(ship.StoredMinerals - minerals, 20, 60);
        Agree();

        // In a week it made more than the stores can take.
        ship.Wait(TimeSpan.FromDays(7));
        // Rooms without a pickup are passed over. What exceeds the capacity is not credited, so
        // the stock ends exactly at it.
        ship.Do(() => ship.Entity.roomEntities.OfType<RoomMainEntity>().ToList().ForEach(room => room.Pickup?.CollectResources()));
        Assert.Equal(ship.Record.MineralCapacity, ship.StoredMinerals);
        Agree();

        Grid goal = ship.Do(() => FreePlace(ship, laser.RoomDesign!, laser));
        ship.Do(() =>
        {
            // The room moves on the screen first and the server is asked afterwards, so the game
            // is ahead until the answer comes.
            RoomManager.Instance.MoveRoomToGrid(laser, goal, ship.Entity, playSmokeAnim: true, unassignGrids: true);
            RoomManager.Instance.MoveRoom(laser.Room, goal.row, goal.column, ship.Hear);
        });
        Assert.Equal((goal.column, goal.row), (ship.Stored(laser).Column, ship.Stored(laser).Row));
        server.Restart();
        Agree();

        void Agree()
        {
            // No request so far may have failed, and amounts and capacities must be equal on both
            // sides.
            Assert.All(ship.Heard, Assert.Null);
            Assert.Equal((ship.Record.TotalMinerals, ship.Record.TotalGas), (ship.StoredMinerals, ship.StoredGas));
            Assert.Equal(ship.Do(() => (ship.Record.MineralCapacity, ship.Record.GasCapacity, ship.Record.ItemCapacity)),
                ship.StoredCapacities);
        }
    }

    [Fact]
    public void The_crew_can_use_a_lift_as_soon_as_it_is_built()
    {
        HomeShip ship = new(Player.AtHome(shipLevel: 3));
        RoomMainEntity lift = Build(ship, Lift);
        Assert.Equal([null], ship.Heard);
        Assert.Contains(ship.Entity.lifts, car => car.tracks.Contains(lift));
        Assert.True(ship.Entity.gridMap!.IsFloor(lift.surroundingGrids[0]));
    }

    [Fact]
    public void A_new_rocket_rack_loads_and_fires_by_itself()
    {
        Player player = Player.AtHome(shipLevel: 3);
        HomeShip.Give(player, 100_000);
        player.See(static owner =>
        {
            owner.Delete(owner.All<OvMainRoom>().Find(static room => room.RoomDesign!.RoomType == RoomType.Missile)!);
            return true;
        });
        RoomMainEntity rack = Build(new(player), RocketRack);
        Assert.Equal(["Full Power", "Random Enemy Room", "Load the Cheapest"],
            rack.Room!.RoomActions.Select(static line => line.ActionTypeDesign!.ActionTypeName));
    }

    [Fact]
    public void The_players_goals_hear_of_a_new_room()
    {
        Player player = Player.AtHome(shipLevel: 3);
        HomeShip.Give(player, 100_000);
        player.Do(static owner => owner.Delete(owner.All<OvMainRoom>().Find(static room => room.RoomType == RoomType.Mineral)!));
        HomeShip ship = new(player);
        int told = 0;
        // Attached after the ship is set up, so that only what the building sets off is counted.
        ship.Do(() => AchievementManager.Instance.OnAchievementUpdate += () => told++);
        Build(ship, Drill);
        // Skips no time but still runs the bench, so that a waiting notice can go out.
        ship.Wait(TimeSpan.Zero);
        Assert.Equal(1, told);
    }

    [Fact]
    public void An_upgrade_can_be_called_off_for_half_its_price_or_ended_for_ridudiv()
    {
        Player player = Player.AtHome(shipLevel: 3);
        HomeShip.Give(player, 10_000);
        HomeShip ship = new(player);
        RoomMainEntity shield = ship.Room(RoomType.Shield);
        RoomDesign before = shield.RoomDesign!;
        RoomDesign goal = ship.Do(() => before.UpgradedRoomDesigns)[0];
        int minerals = ship.StoredMinerals;
        int ridudiv = ship.Player.Get<OvUser>().Credits;
        Upgrade();
        Assert.Equal(minerals - goal.MineralCost, ship.StoredMinerals);
        ship.Do(() => RoomManager.Instance.CancelRoomConstruction(shield.Id, ship.Hear));
        // Half the price is given back, rounded down: of 101, 50 come back and 51 are lost.
        Assert.Equal(minerals -= goal.MineralCost - (goal.MineralCost / 2), ship.StoredMinerals);
        Assert.Equal((before.RoomDesignId, RoomStatus.Normal), (ship.Stored(shield).RoomDesignId, ship.Stored(shield).ServerRoomStatus));

        Upgrade();
        // The test skips no time after the second upgrade begins, so the price is that of the
        // whole construction time.
        int price = ship.Do(() => Prices.GetSpeedUpCostWithConstructionTime(goal.ConstructionTime));
        Assert.True(price > 0);
        ship.Do(() => RoomManager.Instance.RushRoomConstruction(shield.Id, ship.Hear));
        Assert.Equal([null, null, null, null], ship.Heard);
        Assert.Equal(ridudiv - price, ship.Player.Get<OvUser>().Credits);
        Assert.Equal(goal.RoomDesignId, ship.Stored(shield).RoomDesignId);

        void Upgrade() => ship.Do(() => RoomManager.Instance.UpgradeRoom(shield.Id, goal.RoomDesignId, ship.Hear));
    }

    /// <summary>
    /// The price is taken off the game's record here, before the request, which lets Agree find the
    /// same amounts on both sides.
    /// </summary>
    private static RoomMainEntity Build(HomeShip ship, int roomDesignId) => ship.Do(() =>
    {
        RoomDesign design = RoomManager.Instance.GetRoomDesignById(roomDesignId)!;
        Grid cell = FreePlace(ship, design);
        ship.Record.TotalMinerals -= design.MineralCost;
        ship.Record.TotalGas -= design.GasCost;
        return RoomManager.Instance.BuildNewRoom(ship.Entity, roomDesignId, cell.row, cell.column, null, ship.Hear)!;
    });

    /// <summary>
    /// Takes the first cell where the design fits without swapping with another room; First throws
    /// if there is none. When a room is moved, its present cell is left out. Without one, the right
    /// side of the comparison is a pair of nulls, so no cell is excluded by it.
    /// </summary>
    private static Grid FreePlace(HomeShip ship, RoomDesign design, RoomMainEntity? moving = null) => ship.Entity.gridMap!.grid.Cast<Grid>()
        .First(cell =>
            (cell.column, cell.row) != (moving?.Room!.Column, moving?.Room!.Row)
            && !cell.IsAreaInvalid(moving, design, ship.Entity, out bool swaps, out _) && !swaps);
}
