using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Ships;

/// <summary>Racks with room for twenty units each. A rocket takes two of them, a mine one.</summary>
public sealed class ShoppingListTests
{
    private const int Rocket = 100, Mine = 110;

    private readonly TestWorld world = new();
    private readonly OvMainShip ship = new() { ShipId = 1, ShipDesignId = 1 };
    private readonly OvMainRoom rack = new() { RoomId = 1, ShipId = 1, RoomDesignId = 1, ServerRoomStatus = RoomStatus.Normal };
    private readonly ItemDesign rocket = Design(Rocket, 2), mine = Design(Mine, 1);

    public ShoppingListTests()
    {
        world.With(1, new ShipDesign())
            .With(1, new RoomDesign
            {
                RoomType = RoomType.Missile,
                ManufactureType = ItemType.Missile,
                Capacity = 20,
                ManufactureCapacity = 20,
                Level = 2,
            })
            .With(Rocket, rocket).With(Mine, mine);
        world.Ship = ship;
        ship.AddRoom(rack);
    }

    [Theory]
    [InlineData(0, "", "", 3, "100x3")]
    [InlineData(2, "", "100x8", 3, "100x8")] // was wanted before
    [InlineData(2, "100x4", "100x8", 3, "100x9")]
    [InlineData(8, "", "100x2", 3, "100x5")]
    [InlineData(0, "", "110x16", 5, "110x16|100x2")] // the rest is dropped
    [InlineData(0, "", "100x2|110x16", 3, "100x2|110x16")]
    [InlineData(0, "", "100x12", 1, "100x10")] // had been too much: 24 units
    [InlineData(0, "", "110x24", 1, "110x20", true)]
    public void Making_more_is_wanting_more(int inStock, string queue, string targets, int quantity, string expected, bool isCut = false)
    {
        Prepare(inStock, queue, targets);
        Assert.Equal((isCut, expected), (new ShoppingList(ship, rack).Raise(rocket, quantity), rack.TargetManufactureString));
    }

    [Theory]
    [InlineData(8, "100x10", 5, "100x5")]
    [InlineData(8, "100x6", 5, "100x3")]
    [InlineData(8, "100x2", 5, "100x2")]
    [InlineData(8, "110x2", 5, "110x2")]
    [InlineData(8, "100x8", 8, "")]
    public void What_is_thrown_away_is_not_made_anew(int inStock, string targets, int quantity, string expected)
    {
        Prepare(inStock, "", targets);
        new ShoppingList(ship, rack).Discard(rocket, quantity);
        Assert.Equal(expected, rack.TargetManufactureString);
    }

    [Theory]
    [InlineData(2, "", "100x8", 20, "100:6")]
    [InlineData(2, "", "100x8", 5, "100:2")]
    [InlineData(0, "100x8", "100x8|110x3", 4, "110:3")] // a full queue stays as it is
    [InlineData(4, "100x8", "100x6", 4, "100:-6")]
    [InlineData(4, "100x8", "100x6|110x3", 1, "100:-6 110:1")]
    [InlineData(9, "100x1", "100x6", 4, "")]
    [InlineData(0, "", "100x8", 0, "")]
    public void A_room_makes_what_is_missing(int inStock, string queue, string targets, int free, string expected)
    {
        Prepare(inStock, queue, targets);
        Assert.Equal(expected,
            string.Join(' ', new ShoppingList(ship, rack).Plan(free).Select(entry => $"{entry.Design.ItemDesignId}:{entry.Change}")));
    }

    /// <summary>The third rack is too simple for rockets.</summary>
    [Fact]
    public void Each_rack_keeps_its_own_part_of_the_list()
    {
        rocket.MinRoomLevel = 2;
        Prepare(0, "", "");
        OvMainRoom[] racks = [rack, AddRack(2, level: 2), AddRack(3, level: 1)];
        foreach (OvMainRoom maker in new[] { rack, rack, racks[1] })
        {
            new ShoppingList(ship, maker).Raise(rocket, 10);
            ship.GetItemByItemDesignId(Rocket)!.Quantity += 10;
        }
        Assert.Equal(["100x10", "100x10", ""], Lists());

        // After a battle all of them come back, each rack making what it can.
        ship.GetItemByItemDesignId(Rocket)!.Quantity = 0;
        racks[2].TargetManufactureString = "110x20";
        Assert.Equal([(1, Rocket, 10), (2, Rocket, 10), (3, Mine, 20)],
            new Rearmament(ship).Orders.Select(static batch => (batch.Room.RoomId, batch.Design.ItemDesignId, batch.Quantity)));

        new ShoppingList(ship, racks[2]).Discard(rocket, 12);
        Assert.Equal(["", "100x8", "110x20"], Lists());

        string[] Lists() => [.. racks.Select(static rack => rack.TargetManufactureString)];
    }

    [Theory]
    [InlineData(2, "", "", "100x18")] // more of what there is
    [InlineData(2, "110x5", "110x8", "110x36")]
    [InlineData(20, "", "", "")]
    public void Racks_can_be_filled_to_the_brim(int inStock, string queue, string targets, string expected)
    {
        Prepare(inStock, queue, targets);
        AddRack(2, level: 2);
        Assert.Equal(expected, string.Join(',', new Rearmament(ship).Refill()
            .Select(static goods => $"{goods.Key.ItemDesignId}x{goods.Value}").Order()));
        Assert.Equal(expected != "", ship.IsFullRearmAvailable());
    }

    /// <summary>The game knows of each click at once, the server of several together.</summary>
    [Fact]
    public void The_bill_is_the_same_whether_orders_come_one_by_one_or_together()
    {
        Assert.Equal("100x2|110x1", BillFor((rocket, 1), (mine, 1), (rocket, 1)));
        Assert.Equal("100x2|110x1", BillFor((mine, 1), (rocket, 2)));
    }

    private string BillFor(params (ItemDesign Design, int Quantity)[] orders)
    {
        Prepare(0, "", "");
        rack.ManufactureBill = "";
        foreach ((ItemDesign design, int quantity) in orders)
        {
            ManufactureQueue.Make(rack, design, quantity);
        }
        return rack.ManufactureBill;
    }

    private OvMainRoom AddRack(int id, int level)
    {
        world.With(id, new RoomDesign
        {
            RoomType = RoomType.Missile,
            ManufactureType = ItemType.Missile,
            Capacity = 20,
            ManufactureCapacity = 20,
            Level = level,
        });
        OvMainRoom added = new() { RoomId = id, ShipId = 1, RoomDesignId = id, ServerRoomStatus = RoomStatus.Normal };
        ship.AddRoom(added);
        return added;
    }

    private static ItemDesign Design(int id, int space) => new()
    {
        ItemDesignId = id,
        RootItemDesignId = id,
        ItemType = ItemType.Missile,
        ItemSpace = space,
        BuildTime = 60,
        ManufactureCostString = "gas:5",
    };

    private void Prepare(int inStock, string queue, string targets)
    {
        ship.AddItemToShip(new OvMainItem { ItemId = 1, ItemDesignId = Rocket, ShipId = 1, Quantity = inStock });
        ship.AddItemToShip(new OvMainItem { ItemId = 2, ItemDesignId = Mine, ShipId = 1 });
        rack.ManufactureStartDate = world.Now;
        rack.ManufactureString = queue;
        rack.TargetManufactureString = targets;
    }
}
