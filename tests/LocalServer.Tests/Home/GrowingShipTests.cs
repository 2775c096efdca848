using Orvane.LocalServer;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Home;

/// <summary>Somebody builds all that the shop has, in any order, where the game suggests it, on hulls that can't hold all of it.</summary>
public sealed class GrowingShipTests
{
    private const int Lift = 2, LastLevel = 10;

    /// <summary>What nobody wants to miss for lack of room.</summary>
    private static readonly RoomType[] vital =
    [
        RoomType.Reactor, RoomType.Shield, RoomType.Engine, RoomType.Command, RoomType.Research, RoomType.Council, RoomType.Carrier,
        RoomType.SuperWeapon,
    ];

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    public void Whoever_builds_where_the_game_suggests_lacks_nothing_vital(int readyShip, int seed) => Player.Aboard(readyShip).Do(own =>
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
                if (!Build(own, next)) refused.Add(next.RoomDesignId);
            }
            Assert.DoesNotContain(refused, design => vital.Contains(own.World.Get<RoomDesign>(design).RoomType));
            Assert.DoesNotContain(own.Ship.PlacedRooms, room =>
                room.RoomType != RoomType.Lift && !RoomPlan.LeadsTo(own.Ship, room.RoomDesign!, room.Cells, room));
        }
    });

    private static void Grow(LocalServer.Player own)
    {
        OvShip ship = own.Get<OvShip>();
        ship.UpgradeShipDesignId = own.World.Tables.All<ShipDesign>()
            .First(hull => hull.RequiredShipDesignId == ship.ShipDesignId && hull.ShipLevel == ship.ShipDesign!.ShipLevel + 1).ShipDesignId;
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
        if (RoomPlan.For(own.Ship, design) is not { } plan) return false;
        foreach ((OvRoom room, CellBlock? place) in plan.Moves)
        {
            if (place is not { } goal) Works.Store(own, (OvMainRoom)room);
            else
            {
                (room.Column, room.Row) = (goal.Column, goal.Row);
                own.Save((OvMainRoom)room);
            }
        }
        Assert.False(RoomPlacement.Test(own.Ship, design, plan.Place.Column, plan.Place.Row, null).IsInvalid);
        own.Save(new OvMainRoom
        {
            RoomDesignId = design.RoomDesignId, ShipId = own.Ship.ShipId, Column = plan.Place.Column, Row = plan.Place.Row,
            ServerRoomStatus = RoomStatus.Normal, ConstructionStartDate = own.Now, ManufactureStartDate = own.Now,
        });
        return true;
    }
}
