using Orvane.LocalServer;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Home;

/// <summary>Somebody builds all that the shop has, in any order, where the game suggests it, on hulls that can't hold all of it.</summary>
public sealed class GrowingShipTests
{
    private const int Lift = 2, MiningLaser = 6, MineralHold = 10, GasTank = 11, BunkRoom = 13, CommandCenter = 82, Wreath = 401;
    private const int LastLevel = 10;

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    public void The_game_suggests_a_place_as_long_as_one_is_free(int readyShip, int seed) => Player.Aboard(readyShip).Do(own =>
    {
        using LocalServer.Player.Scope rules = own.Rules();
        Random random = new(seed);
        for (int level = 1; level <= LastLevel; level++)
        {
            if (level > 1) Grow(own);
            HashSet<int> refused = [];
            while (Offered(own, refused) is { Length: > 0 } offered)
            {
                RoomDesign next = Array.Find(offered, static design => design.RoomDesignId == Lift) ?? offered[random.Next(offered.Length)];
                if (Build(own, next)) continue;
                refused.Add(next.RoomDesignId);
                Assert.True(next.RoomDesignId == Lift || !FitsAnywhere(own.Ship, next), next.RoomName);
            }
        }
    });

    [Fact]
    public void A_gate_is_offered_where_intruders_pass_and_a_pump_beside_what_reloads() => Player.Aboard(3).Do(static own =>
    {
        const int ShieldProjector = 5, Laboratory = 15, SecurityGate = 23, CoolantPump = 30;
        using LocalServer.Player.Scope rules = own.Rules();
        ShipDesign hull = own.Ship.ShipDesign!;
        RoomDesign shield = own.World.Get<RoomDesign>(ShieldProjector), gate = own.World.Get<RoomDesign>(SecurityGate);
        OvRoom[] rooms = [.. own.Ship.PlacedRooms.Where(static room => room.RoomType == RoomType.Lift)];
        CellBlock beside = RoomSites.BestFor(hull, rooms, shield)!.Value;
        int step = rooms.Any(room => room.Cells.Contains(beside.Column - 1, beside.FloorRow)) ? 1 : -1;
        CellBlock gap = new(step > 0 ? beside.Column : beside.Column + beside.Columns - 1, beside.FloorRow, 1, 1);
        Assert.Equal(gap, RoomSites.BestFor(hull, [.. rooms, At(beside.Column + step)], gate));
        Assert.False(RoomSites.IsOfUse([.. rooms, At(beside.Column + step, Laboratory)], gate, gap));
        CellBlock? pumped = RoomSites.BestFor(hull, [.. rooms, At(beside.Column)], own.World.Get<RoomDesign>(CoolantPump));
        Assert.True(pumped?.Touches(beside));

        OvRoom At(int column, int design = ShieldProjector) => new() { RoomDesignId = design, Column = column, Row = beside.Row };
    });

    /// <summary>The guide says so with its last words.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_first_larger_ship_has_a_place_for_all_that_it_brings_and_a_letter_pays_a_drill(int ship) =>
        Player.Aboard(ship).Do(static own =>
    {
        using LocalServer.Player.Scope rules = own.Rules();
        Assert.True(Build(own, own.World.Get<RoomDesign>(MiningLaser)));
        Assert.True(Build(own, own.World.Get<RoomDesign>(CommandCenter)));
        Grow(own);
        RoomDesign drill = Assert.Single(Offered(own, []), static design => design.RoomType == RoomType.Mineral);
        string gift = Assert.Single(own.All<OvMessage>(), static letter => letter.ActivityType == ActivityType.Reward).ActivityArgument;
        Assert.All(drill.Price, price => Assert.Contains(OvResourceGroup.ParseAll(gift),
            given => given.resourceType == price.resourceType && given.quantity >= price.quantity));
        // Armor can stand anywhere.
        RoomDesign[] brought = [.. Offered(own, []).Where(static design => design.RoomType is not (RoomType.Lift or RoomType.Wall))];
        new Random(own.Ship.ShipDesignId).Shuffle(brought);
        Assert.All(brought, design => Assert.True(Build(own, design), design.RoomName));
    });

    /// <summary>Fleets to join are what a captain is promised with it, and nobody joins one without an Embassy.</summary>
    [Theory]
    [InlineData(1, 0, MineralHold, BunkRoom)]
    [InlineData(2, 1, MineralHold, BunkRoom)]
    [InlineData(3, 2, GasTank)]
    public void A_new_hull_moves_nothing_that_fits_and_on_the_third_one_small_rooms_make_way_for_the_embassy(int ship, int seed,
        params int[] small) => Player.Aboard(ship).Do(own =>
    {
        using LocalServer.Player.Scope rules = own.Rules();
        Random random = new(seed);
        for (int level = 1; level < 3; level++)
        {
            HashSet<int> refused = [];
            while (Offered(own, refused) is { Length: > 0 } offered)
                if (offered[random.Next(offered.Length)] is var next && !Build(own, next)) refused.Add(next.RoomDesignId);
            (int Id, RoomDesign Design, CellBlock Cells)[] before =
                [.. own.Ship.PlacedRooms.Select(static room => (room.RoomId, room.RoomDesign!, room.Cells))];
            Grow(own);
            ShipDesign hull = own.Ship.ShipDesign!;
            foreach ((int id, RoomDesign design, CellBlock cells) in before)
            {
                CellBlock same = cells with { Column = cells.Column + hull.UpgradeOffsetColumns, Row = cells.Row + hull.UpgradeOffsetRows };
                if (RoomPlacement.Fits(hull, design, same)) Assert.Equal(same, own.Get<OvMainRoom>(id).Cells);
            }
        }
        Assert.DoesNotContain(own.All<OvMainRoom>(),
            static room => room is { ServerRoomStatus: RoomStatus.Inventory, RoomType: not RoomType.Lift });

        foreach (OvMainRoom room in own.All<OvMainRoom>().Where(room => small.Contains(room.RoomDesignId))) own.Delete(room);
        RoomDesign embassy = Assert.Single(Offered(own, []), static design => design.RoomType == RoomType.Council);
        // Whatever is built first takes that place only where there is no other.
        CellBlock kept = RoomSites.BestFor(own.Ship, embassy)!.Value;
        OvRoom[] rooms = [.. own.Ship.PlacedRooms, new() { RoomDesignId = embassy.RoomDesignId, Column = kept.Column, Row = kept.Row }];
        Assert.All(Offered(own, []).Where(design => design != embassy && RoomSites.BestFor(own.Ship.ShipDesign!, rooms, design) != null),
            design => Assert.DoesNotContain(RoomSites.BestFor(own.Ship, design)!.Value.Cells,
                cell => kept.Contains(cell.Column, cell.Row)));
        Assert.True(Build(own, embassy));
        Assert.All(small, design => Assert.True(Build(own, own.World.Get<RoomDesign>(design))));
    });

    /// <summary>Between both halves that ring has a hole, and on the way back the bridge finds no place.</summary>
    [Theory]
    [InlineData(61)]
    [InlineData(63)]
    public void Whoever_comes_back_from_the_wreath_has_a_whole_shaft_again_and_all_ore(int ship) => Player.Aboard(ship).Do(static own =>
    {
        using LocalServer.Player.Scope rules = own.Rules();
        int old = own.Ship.ShipDesignId;
        OvMainRoom drill = own.All<OvMainRoom>().FindLast(static room => room.RoomType == RoomType.Mineral)!;
        drill.ManufactureStartDate = own.Now.AddDays(-1);
        own.Receive(new(CurrencyType.Mineral, own.Ship.MineralCapacity), Rest.Comes);
        int ore = own.Ship.TotalMinerals + Production.Waiting(own.Save(drill), own.Now);
        foreach (int hull in new[] { Wreath, old }) MoveTo(own, hull);
        Assert.Equal(ore, own.Ship.TotalMinerals);
        Assert.Equal(old, own.Ship.ShipDesignId);
        Assert.Single(LiftShafts.Of(own.Ship.PlacedRooms.Where(static room => room.RoomType == RoomType.Lift),
            static lift => (lift.Column, lift.Row)));
    });

    private static bool FitsAnywhere(OvShip ship, RoomDesign design) =>
        Enumerable.Range(0, ship.ShipDesign!.Columns).Any(column => Enumerable.Range(0, ship.ShipDesign.Rows)
            .Any(row => !RoomPlacement.Test(ship, design, column, row, null).IsInvalid));

    private static void Grow(LocalServer.Player own) => MoveTo(own, own.World.Tables.All<ShipDesign>().First(hull =>
        hull.RequiredShipDesignId == own.Ship.ShipDesignId && hull.ShipLevel == own.Ship.ShipDesign!.ShipLevel + 1).ShipDesignId);

    private static void MoveTo(LocalServer.Player own, int hull)
    {
        OvShip ship = own.Get<OvShip>();
        ship.UpgradeShipDesignId = hull;
        NewHull.Finish(own, ship);
    }

    private static RoomDesign[] Offered(LocalServer.Player own, HashSet<int> refused) =>
    [
        .. own.World.Tables.All<RoomDesign>().Where(design => design is { UpgradeFromRoomDesignId: 0, RoomType: not RoomType.Corridor }
            && !refused.Contains(design.RoomDesignId) && PurchaseLimits.AllowRoom(own.Ship, design, PurchaseLimits.OfRooms(
                own.World.Tables.All<OvRoomDesignPurchase>(), design.RoomDesignId, own.Ship.ShipDesign!.ShipLevel,
                own.Get<OvUser>().UserType))),
    ];

    private static bool Build(LocalServer.Player own, RoomDesign design)
    {
        if (RoomSites.BestFor(own.Ship, design) is not { } place) return false;
        Assert.False(RoomPlacement.Test(own.Ship, design, place.Column, place.Row, null).IsInvalid);
        own.Save(new OvMainRoom
        {
            RoomDesignId = design.RoomDesignId, ShipId = own.Ship.ShipId, Column = place.Column, Row = place.Row,
            ServerRoomStatus = RoomStatus.Normal, ConstructionStartDate = own.Now, ManufactureStartDate = own.Now,
        });
        return true;
    }
}
