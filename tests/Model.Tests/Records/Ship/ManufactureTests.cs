using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Records.Ship;

/// <summary>A rack that makes rockets of two lines. The first line can be researched further.</summary>
public sealed class ManufactureTests
{
    private const int Rocket = 100, BetterRocket = 101, Mine = 110, Module = 120;

    private readonly TestWorld world = new();
    private readonly OvMainShip ship = new() { ShipId = 1, ShipDesignId = 1 };
    private readonly OvMainRoom rack = new() { RoomId = 1, ShipId = 1, RoomDesignId = 1, ServerRoomStatus = RoomStatus.Normal };

    public ManufactureTests()
    {
        world.With(1, new ShipDesign())
            .With(1, new RoomDesign
            {
                RoomType = RoomType.Missile,
                ManufactureType = ItemType.Missile,
                Capacity = 10,
                ManufactureCapacity = 10,
            })
            .With(2, new RoomDesign { RoomType = RoomType.Laser, Capacity = 5, RefillCostString = "gas:3" });
        Item(Rocket, Rocket, 2, "gas:5");
        Item(BetterRocket, Rocket, 2, "gas:9", parent: Rocket, research: 7);
        Item(Mine, Mine, 1, "mineral:4");
        world.Ship = ship;
        ship.AddRoom(rack);
        Stack(Rocket, 0);
        Stack(Mine, 0);
    }

    [Theory]
    [InlineData("100x3|110x1", 59, "100x3|110x1", 0, 0)]
    [InlineData("100x3|110x1", 60, "100x2|110x1", 1, 0)]
    [InlineData("100x3|110x1", 200, "110x1", 3, 0)]
    [InlineData("100x3|110x1", 240, "", 3, 1)]
    [InlineData("100x1|110x1|100x2", 60, "110x1|100x2", 1, 0)] // what is paid for a second time isn't lost
    [InlineData("101x1|100x1", 500, "101x1|100x1", 0, 0)] // without a stack to put it on, the queue waits
    public void Whatever_had_its_time_is_done_the_first_first(string queue, int seconds, string left, int rockets, int mines)
    {
        rack.ManufactureString = queue;
        rack.ManufactureStartDate = world.Now;
        world.Now = world.Now.AddSeconds(seconds);
        rack.UpdateManufactureQueue();
        Assert.Equal((left, rockets, mines),
            (rack.ManufactureString, ship.GetItemCountByItemDesignId(Rocket), ship.GetItemCountByItemDesignId(Mine)));
        Assert.Equal(seconds - ((rockets + mines) * 60), (world.Now - rack.ManufactureStartDate).TotalSeconds);
    }

    [Fact]
    public void Targets_follow_the_research()
    {
        rack.TargetManufactureString = "100x4|110x2|999x1";
        Assert.True(rack.VerifyTargetManufactureQueue());
        Assert.Equal("100x4|110x2", rack.TargetManufactureString);
        Assert.False(rack.VerifyTargetManufactureQueue());
        Assert.True(rack.AreManufactureItemsInStep);

        world.With(7, new OvResearch { ResearchDesignId = 7, ResearchState = ResearchState.Completed });
        Assert.False(rack.AreManufactureItemsInStep); // the ship still has a stack of the old ones
        Assert.True(rack.VerifyTargetManufactureQueue());
        Assert.Equal("101x4|110x2", rack.TargetManufactureString);
    }

    [Theory]
    [InlineData("100x2", "100x6", 0, 5, 2, 15)] // 10 units hold 5 rockets: 2 are under way, 3 more fit
    [InlineData("", "100x4", 0, 4, 0, 20)]
    [InlineData("", "100x4", 4, 4, 4, 0)]
    [InlineData("", "", 0, 10, 0, 0)]
    [InlineData("110x3", "100x2", 0, 2, 3, 10)] // mines under way count, though nobody wants more of them
    public void Ammunition_costs_what_is_missing(string queue, string target, int inStock, int maximum, int current, int gas)
    {
        rack.ManufactureString = queue;
        rack.TargetManufactureString = target;
        ship.GetItemByItemDesignId(Rocket)!.Quantity = inStock;
        Assert.Equal(gas > 0, ship.GetRearmCosts(out Dictionary<AmmoCategory, RearmObject>? categories, out _, out int totalGas, out _));
        Assert.Equal((maximum, current, gas, gas),
            (categories[AmmoCategory.Ammo].maximumAvailableItems, categories[AmmoCategory.Ammo].currentAvailableItems,
                categories[AmmoCategory.Ammo].rearmCost, totalGas));
    }

    [Fact]
    public void A_rack_that_is_rebuilt_waits_for_no_choice()
    {
        Assert.Same(rack, Ammo().Unlisted);
        rack.ServerRoomStatus = RoomStatus.Upgrading;
        rack.UpgradeRoomDesignId = 3;
        rack.ConstructionStartDate = world.Now;
        world.With(3, new RoomDesign { ConstructionTime = 60 });
        Assert.Null(Ammo().Unlisted);

        RearmObject Ammo() => new Rearmament(ship).Categories[AmmoCategory.Ammo];
    }

    [Theory]
    [InlineData(false, false, 5, 9, 0)]
    [InlineData(true, false, 0, 0, 14)] // a starbase pays everything with supplies
    [InlineData(false, true, 0, 0, 0)] // it is being filled up already
    public void Charges_and_worn_modules_cost_too(bool isAtStarbase, bool isRearming, int minerals, int gas, int supplies)
    {
        Item(Module, Module, 1, "mineral:5", flags: ItemDesignFlagType.UsedItem);
        ship.AddRoom(new()
        {
            RoomId = 2,
            RoomDesignId = 2,
            ServerRoomStatus = RoomStatus.Normal,
            CapacityUsed = 2,
            rearming = isRearming,
            ModuleItems = [new OvItem { ItemDesignId = Module }],
        });
        world.AtStarbase = isAtStarbase;
        ship.GetRearmCosts(out _, out int totalMinerals, out int totalGas, out int totalSupplies);
        Assert.Equal((minerals, gas, supplies), (totalMinerals, totalGas, totalSupplies));
    }

    [Fact]
    public void Crew_in_a_recycling_room_is_no_ammunition()
    {
        world.With(3, new RoomDesign { RoomType = RoomType.Recycling });
        OvMainRoom blender = new() { RoomId = 3, RoomDesignId = 3, BlendedCrews = [12, 15] };
        Assert.Equal(("12,15", 0), (blender.ManufactureString, blender.ManufactureItemQueue.Count));
        Assert.Equal([12, 15], blender.BlendedCrews);
    }

    private void Item(int id, int root, int space, string cost, int parent = 0, int research = 0, ItemDesignFlagType flags = 0) =>
        world.With(id, new ItemDesign
        {
            ItemDesignId = id, RootItemDesignId = root, ParentItemDesignId = parent,
            RequiredResearchDesignId = research, ItemType = ItemType.Missile,
            ItemSpace = space, ManufactureCostString = cost, BuildTime = 60, Flags = (int)flags,
        });

    private void Stack(int design, int quantity) =>
        ship.OvMainItems.Add(new() { ItemId = design, ItemDesignId = design, ShipId = 1, Quantity = quantity });
}
