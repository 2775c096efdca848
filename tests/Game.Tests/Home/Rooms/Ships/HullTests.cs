using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tests.Home.Rooms.Ships;

public sealed class HullTests
{
    private const int MiningLaser = 6, BetterLaser = 602, OldHull = 102, NewHull = 103;

    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 3)]
    [InlineData(3, 6)]
    public void A_starter_ship_grows_level_by_level_and_keeps_its_rooms_and_guns(int readyShip, int mount)
    {
        Player player = Player.Aboard(readyShip);
        Build(player, MiningLaser, mount, 0);
        Build(player, MiningLaser, mount, 5);
        HomeShip ship = new(player);
        int rooms = player.All<OvMainRoom>().Count(static room => room.RoomType != RoomType.Lift);
        for (int level = 2; level <= 3; level++)
        {
            HomeShip.Give(player, 7000);
            HomeShip.GiveGas(player, 7000);
            ShipDesign goal = ship.Do(() => ShipManager.Instance.GetUpgradeShipDesignFromShipDesignId(player.Get<OvShip>().ShipDesignId))!;
            ship.Do(() => ShipManager.Instance.UpgradeShip(goal.ShipDesignId, ship.Hear));
            Assert.Equal(7000 - goal.UpgradeCost[0].quantity, ship.StoredMinerals);
            ship.Wait(TimeSpan.FromSeconds(goal.UpgradeTime / 2));
            Assert.NotEqual(goal.ShipDesignId, player.Get<OvShip>().ShipDesignId);
            ship.Wait(TimeSpan.FromSeconds(goal.UpgradeTime / 2));
            Assert.Equal(goal.ShipDesignId, player.Get<OvShip>().ShipDesignId);
            Assert.All(player.See(owner => Misplaced(owner.Ship)), Assert.Null);
        }
        Assert.All(ship.Heard, Assert.Null);
        Assert.Equal(rooms,
            player.All<OvMainRoom>().Count(room => room is { ServerRoomStatus: RoomStatus.Normal, RoomType: not RoomType.Lift }));
        ShipMainEntity home = new HomeVisit(player).Home.playerShipEntity!;
        Grid bridge = FloorOf(home.roomEntities.First(static room => room.Room!.RoomType == RoomType.Bridge));
        // Nobody works in a hold.
        Assert.DoesNotContain(home.roomEntities, room => room.RoomDesign is { IsSingleGrid: false, RoomType: not RoomType.Storage }
            && home.gridMap!.FindPathFromStart(bridge, FloorOf(room)).IsEmpty);

        Grid FloorOf(RoomEntity room) => home.gridMap!.grid[room.Room!.Column, room.Room.Cells.FloorRow];
    }

    [Fact]
    public void A_gun_whose_mount_is_gone_waits_in_the_store_and_what_its_upgrade_cost_comes_back()
    {
        Player player = Player.Aboard(1);
        OvMainRoom fifth = UpgradeFifthGun(player);
        int minerals = player.See(static own => own.Ship.TotalMinerals);
        LetGrow(player);

        HomeShip home = new(player);
        fifth = player.Get<OvMainRoom>(fifth.RoomId);
        Assert.Equal(NewHull, home.Record.ShipDesignId);
        Assert.Equal((RoomStatus.Inventory, MiningLaser, 0), (fifth.ServerRoomStatus, fifth.RoomDesignId, fifth.UpgradeRoomDesignId));
        Assert.Equal(4,
            player.All<OvMainRoom>().Count(room => room.RoomDesignId == MiningLaser && room.ServerRoomStatus == RoomStatus.Normal));
        Assert.Equal(minerals + player.See(static own => own.World.Get<RoomDesign>(BetterLaser).MineralCost),
            player.See(static own => own.Ship.TotalMinerals));
        Assert.Contains(player.All<OvMessage>(), static letter => letter.MessageString.EndsWith("called off: Mining Laser Lv.2."));
    }

    [Fact]
    public void Work_that_a_starbase_has_no_place_for_brings_back_supplies_and_the_letter_names_them()
    {
        Player player = Player.Aboard(1);
        player.Change<OvUser>(static user => user.UserType = UserType.UserTypeAlliance);
        UpgradeFifthGun(player);
        LetGrow(player);
        int supplies = player.Get<OvUser>().Credits;
        Assert.Equal(NewHull, player.See(static own => own.Ship.ShipDesignId));
        Assert.Contains(player.All<OvMessage>(), letter => letter.MessageString.EndsWith("called off: Mining Laser Lv.2.")
            && letter.Argument == $"supply:{player.Get<OvUser>().Credits - supplies}");
    }

    [Fact]
    public void A_damaged_hull_is_whole_once_a_day_for_nothing_and_then_only_for_who_agrees_to_pay()
    {
        Player player = Player.AtHome();
        HomeShip ship = new(player);
        int ridudiv = player.Get<OvUser>().Credits;
        foreach ((bool isPaid, int price) in new[] { (false, 0), (true, 10) })
        {
            OvShip hull = player.Get<OvShip>();
            hull.Hp -= 10;
            hull.UpdateDate = player.Now;
            player.Save(hull);
            ship.Do(() => ShipManager.Instance.RushShipRepair(ship.Hear, isPaid));
            Assert.Equal(ridudiv -= price, player.Get<OvUser>().Credits);
            Assert.Equal(player.See(owner => owner.Ship.MaxHp / 100), player.Get<OvShip>().Hp);
        }
        Assert.Equal(ridudiv, ship.Do(() => Game.Net.Account.UserManager.Instance.user.Credits));

        player.Change<OvShip>(static hull => hull.Hp -= 10);
        Assert.Equal("You have had this today.", player.Ask("/ShipService/SpeedUpShipHp").Refusal());
        Assert.Equal(ridudiv, player.Get<OvUser>().Credits);
    }

    /// <summary>Half a second before, it lacked a point more.</summary>
    [Fact]
    public void A_hull_that_mends_itself_costs_what_is_missing_at_the_click()
    {
        Player player = Player.AtHome();
        (double whole, int secondsForPoint) = player.See(static own => (own.Ship.MaxHp / 100, own.Ship.ShipDesign!.RepairTime));
        player.Change<OvShip>(hull => (hull.Hp, hull.UpdateDate) = (whole - 10 - (0.5 / secondsForPoint), player.Now));
        player.Clock.Move(TimeSpan.FromSeconds(0.9));
        int ridudiv = player.Get<OvUser>().Credits;
        player.Ask("/ShipService/SpeedUpShipHp", ("isPaid", true));
        Assert.Equal(ridudiv - 10, player.Get<OvUser>().Credits);
    }

    [Fact]
    public void The_yard_hands_a_hull_over_whole_with_what_its_rooms_add()
    {
        const int Bulkhead = 24;
        Player player = Player.Aboard(1);
        Build(player, Bulkhead, 3, 0);
        LetGrow(player);
        OvShip ship = new HomeShip(player).Record;
        Assert.Equal((NewHull, ship.ShipDesign!.ServerHp + 1), (ship.ShipDesignId, player.Get<OvShip>().Hp));
    }

    /// <summary>The next hull has mounts for four.</summary>
    private static OvMainRoom UpgradeFifthGun(Player player)
    {
        foreach (int column in new[] { 3, 6 }) foreach (int row in new[] { 0, 5 }) Build(player, MiningLaser, column, row);
        OvMainRoom fifth = Build(player, MiningLaser, 3, 0);
        fifth.ServerRoomStatus = RoomStatus.Upgrading;
        fifth.UpgradeRoomDesignId = BetterLaser;
        player.Save(fifth);
        return fifth;
    }

    /// <summary>The next hull has been finished while the player was away.</summary>
    private static void LetGrow(Player player)
    {
        OvShip ship = player.Get<OvShip>();
        ship.ShipDesignId = OldHull;
        ship.UpgradeShipDesignId = NewHull;
        ship.UpgradeStartDate = player.Now.AddDays(-1);
        player.Save(ship);
    }

    private static OvMainRoom Build(Player player, int design, int column, int row)
    {
        OvMainRoom room = new()
        {
            RoomDesignId = design,
            ShipId = player.Get<OvShip>().ShipId,
            Column = column,
            Row = row,
            ServerRoomStatus = RoomStatus.Normal,
            ConstructionStartDate = player.Now,
            ManufactureStartDate = player.Now,
        };
        player.Save(room);
        return room;
    }

    /// <summary>What the rule for placing rooms says about each that stands on the ship.</summary>
    private static List<string?> Misplaced(OvMainShip ship) => [.. ship.Rooms.Where(room => room.RoomStatus != RoomStatus.Inventory)
        .Select(room => RoomPlacement.Test(ship, room.RoomDesign!, room.Column, room.Row, room).IsInvalid ? room.RoomName : null)];
}
