/*
 * Asks RoomManager how many rooms of a line can still be bought and how its upgrade tree branches.
 * The constructor loads the designs, the purchase rows and one hull, then gives the player a ship
 * of that hull; both tests read this set-up through the managers' shared instances. Room and Row
 * build the entries.
 */
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Tests.Home.Rooms;

/// <summary>A line of lasers that parts at its third step, aboard a ship of level 6.</summary>
public sealed partial class RoomQueryTests
{
    private const int Laser = 10;

    private readonly Bench game = Benches.With();

    public RoomQueryTests() => game.Do(() =>
    {
        RoomDesignsContainer rooms = new();
        // The tree runs 10, 11, 12, 13, with a second branch 11, 23, 24, 25. Both branches have
        // levels 3 and 4, so a level alone does not single out a design.
        rooms.roomDesigns.AddRange([Room(10, 0, 1, "Laser Lv.1"), Room(11, 10, 2, "Laser Lv.2"), Room(12, 11, 3, "Laser Lv.3"),
            Room(13, 12, 4, "Laser Lv.4"),
            Room(23, 11, 3, "Laser Ion Lv.3"), Room(24, 23, 4, "Laser Ion Lv.4"), Room(25, 24, 5, "Laser Ion Lv.5")]);
        RoomDesignPurchaseContainer rows = new();
        // At ship level 6 the rows for levels 1 and 5 count, 2 + 1 = 3 rooms; level 8 is out of
        // reach and the row for alliance users is left out.
        rows.roomDesignPurchases.AddRange([Row(1, 2), Row(5, 1), Row(8, 1), Row(6, 3, AvailabilityUserType.AllianceUser)]);
        RoomManager.Instance.OnParsingDesignFromUnionContainer(new() { RoomDesignsContainer = rooms, RoomDesignPurchaseContainer = rows });
        ShipDesignContainer hulls = new();
        hulls.shipDesigns.Add(new() { ShipDesignId = 1, ShipLevel = 6 });
        ShipManager.Instance.OnParsingDesignFromUnionContainer(new() { ShipDesignContainer = hulls });
        ShipManager.Instance.ResetPlayerShip(new() { ShipDesignId = 1 });
    });

    [Fact]
    public void The_ships_level_and_the_rooms_aboard_decide_how_many_more_can_be_bought() => game.Do(() =>
    {
        RoomManager manager = RoomManager.Instance;
        OvMainShip ship = My.Ship;
        Assert.Equal(5, manager.GetValidRoomDesignPurchaseByRootRoomDesignIdForShipLevel(Laser, ship)!.Level);
        Assert.Equal(1, manager.GetRootRoomDesignPurchaseForRoomDesign(Laser)!.Level);
        // Each owned room takes one from the 3, and a fourth gives 0, not -1. They are of design
        // 12, which belongs to the line through its root.
        Assert.Equal([3, 2, 1, 0, 0], Enumerable.Range(0, 5).Select(owned =>
        {
            ship.OvMainRooms.Replace(Enumerable.Range(1, owned).Select(id => new OvMainRoom { RoomId = id, RoomDesignId = 12 }));
            return manager.GetNumberOfRoomsAvailableToPurchase((int)CategoryType.Weapon, ship);
        }));
    });

    [Fact]
    public void Branches_of_a_line_are_told_apart_by_their_names() => game.Do(() =>
    {
        RoomManager manager = RoomManager.Instance;
        RoomDesign second = manager.GetRoomDesignById(11)!;
        RoomDesign ion = manager.GetRoomDesignById(24)!;
        Assert.Equal((4, 5),
            (manager.GetHighestLevelForRoomInCurrentTechtree(second), manager.GetHighestLevelForRoomInCurrentTechtree(ion)));
        // Level 3 is 12 here and not 23. For level 9, which does not exist, the design asked about
        // comes back.
        Assert.Equal((12, 11),
            (manager.GetRoomDesignOfLevelInSameTechtree(second, 3).RoomDesignId,
                manager.GetRoomDesignOfLevelInSameTechtree(second, 9).RoomDesignId));
        Assert.Equal((13, 25),
            (manager.GetMaxLevelRoomDesignRecursively(second).RoomDesignId, manager.GetMaxLevelRoomDesign(Laser)!.RoomDesignId));
        // 24 goes back through 23 and 11 to 10, while 11 does not descend from 24.
        Assert.True(manager.CheckIfRoomDesignIsAParent(Laser, ion));
        Assert.False(manager.CheckIfRoomDesignIsAParent(24, second));
        Assert.False(manager.IsRoomUpgradableToLevel(second, 3));
        Assert.True(manager.IsRoomUpgradableToLevel(manager.GetRoomDesignById(Laser)!, 3));
    });

    private static RoomDesign Room(int id, int from, int level, string name) => new()
    {
        RoomDesignId = id,
        RootRoomDesignId = Laser,
        UpgradeFromRoomDesignId = from,
        Level = level,
        RoomName = name,
        RoomType = RoomType.Laser,
        CategoryType = CategoryType.Weapon,
    };

    private static OvRoomDesignPurchase Row(int level, int quantity, AvailabilityUserType users = AvailabilityUserType.NormalUser) =>
        new() { RoomDesignPurchaseId = level, RoomDesignId = Laser, Level = level, Quantity = quantity, AvailabilityMask = (int)users };
}
