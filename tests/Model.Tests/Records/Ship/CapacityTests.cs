using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Records.Ship;

public sealed class CapacityTests
{
    private const int Minerals = 1, Lockers = 2, Magazine = 3, Bunks = 4, Council = 5, Armor = 6, Reactor = 7;

    private readonly TestWorld world = new();
    private readonly OvMainShip ship = new() { ShipId = 1, ShipDesignId = 1, UserId = 8 };

    public CapacityTests()
    {
        world.With(1,
            new ShipDesign
            {
                MineralCapacity = 100,
                GasCapacity = 50,
                EquipmentCapacity = 10,
                ServerHp = 20,
                RepairTime = 60,
                ShipLevel = 1,
            })
            .With(Minerals,
                new RoomDesign { RoomType = RoomType.Storage, ManufactureType = ItemType.Mineral, Capacity = 1000, ConstructionTime = 60 })
            .With(Lockers, new RoomDesign { RoomType = RoomType.Storage, ManufactureType = ItemType.Equipment, Capacity = 15 })
            .With(Magazine,
                new RoomDesign
                {
                    RoomType = RoomType.Missile,
                    ManufactureType = ItemType.Missile,
                    ItemRank = 2,
                    Capacity = 10,
                    ManufactureCapacity = 10,
                })
            .With(Bunks, new RoomDesign { RoomType = RoomType.Bedroom, Capacity = 3 })
            .With(Council, new RoomDesign { RoomType = RoomType.Council, Capacity = 40 })
            .With(Armor, new RoomDesign { RoomType = RoomType.Hull, Capacity = 5 })
            .With(Reactor,
                new RoomDesign
                {
                    RoomType = RoomType.Reactor,
                    ServerMaxPowerGenerated = 4,
                    ServerMaxSystemPower = 1,
                    ConstructionTime = 60,
                });
        world.User = new() { Id = 8 };
        world.Ship = ship;
    }

    [Theory]
    [InlineData(RoomStatus.Normal, 1100)]
    [InlineData(RoomStatus.Upgrading, 1100)]
    [InlineData(RoomStatus.Building, 100)]
    [InlineData(RoomStatus.Inventory, 100)]
    public void A_store_counts_from_the_day_it_is_built(RoomStatus status, int capacity)
    {
        Add(Minerals, status);
        Assert.Equal(capacity, ship.MineralCapacity);
        Assert.Equal(50, ship.GasCapacity);
    }

    [Theory]
    [InlineData(0, 0, 25)]
    [InlineData(50, 2, 34)] // 10 + 2 + 15 × 150 %
    public void Research_makes_lockers_larger(int percent, int more, int capacity)
    {
        Add(Lockers);
        if (percent > 0) Research(1, ResearchDesignType.StorageModifier, percent);
        if (more > 0) Research(2, ResearchDesignType.StorageIncrease, more);
        Assert.Equal(capacity, ship.ItemCapacity);
    }

    [Theory]
    [InlineData(ShipType.Player, UserType.Verified, 3)]
    [InlineData(ShipType.Alliance, UserType.Verified, 40)]
    [InlineData(ShipType.Alliance, UserType.Mission, 3)]
    public void A_starbase_houses_its_crew_in_the_council(ShipType type, UserType player, int capacity)
    {
        ship.ShipDesign!.ShipType = type;
        world.User!.UserType = player;
        Add(Bunks);
        Add(Council);
        Assert.Equal(capacity, ship.CrewCapacity);
    }

    [Theory]
    [InlineData("item:5x2", true)]
    [InlineData("item:5x2|item:5x1", false)]
    [InlineData("gas:500|item:5x2|xp:3", true)] // only items take room
    [InlineData("item:77x9", true)] // nobody knows how large that is
    public void A_reward_must_fit(string reward, bool fits)
    {
        world.With(5, new ItemDesign { ItemType = ItemType.Equipment, ItemSpace = 5 });
        Assert.Equal(fits, ship.CheckRewardSpace(reward));
    }

    [Fact]
    public void Some_of_a_reward_is_lost_where_its_store_has_place_for_the_rest()
    {
        world.With(5, new ItemDesign { ItemType = ItemType.Equipment, ItemSpace = 5 });
        ship.AddItemToShip(new OvMainItem { ItemId = 1, ItemDesignId = 5, ShipId = 1, Quantity = 1 });
        Assert.Equal((0, 2), (StoreRooms.Lost(ship, new(CurrencyType.Item, 1, 5)), StoreRooms.Lost(ship, new(CurrencyType.Item, 3, 5))));
    }

    [Fact]
    public void Gas_fits_though_the_lockers_overflow()
    {
        world.With(5, new ItemDesign { ItemType = ItemType.Equipment, ItemSpace = 5 });
        ship.AddItemToShip(new OvMainItem { ItemId = 1, ItemDesignId = 5, ShipId = 1, Quantity = 3 });
        Assert.True(ship.CheckRewardSpace("gas:500"));
        Assert.False(ship.CheckRewardSpace("item:5x1"));
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(90, 6.5)]
    [InlineData(100_000, 25)] // whole, stored armor included
    public void The_hull_mends_itself(int seconds, double points)
    {
        Add(Armor, RoomStatus.Inventory);
        ship.Hp = 5;
        ship.UpdateDate = new(2030, 1, 1);
        world.Now = new DateTime(2030, 1, 1).AddSeconds(seconds);
        Assert.Equal(points, ship.ShipCurrentHP, 9);
    }

    [Theory]
    [InlineData(RoomStatus.Building, 30, RoomStatus.Building, 30, 0)]
    [InlineData(RoomStatus.Building, 60, RoomStatus.Normal, 0, 5)]
    [InlineData(RoomStatus.Upgrading, 30, RoomStatus.Upgrading, 30, 5)]
    public void A_room_works_as_soon_as_its_time_is_up(RoomStatus stored, int seconds, RoomStatus status, float left, int power)
    {
        OvRoom room = Add(Reactor, stored);
        room.ConstructionStartDate = new(2030, 1, 1);
        world.Now = new DateTime(2030, 1, 1).AddSeconds(seconds);
        Assert.Equal((status, left, power), (room.RoomStatus, room.ConstructionTimeRemaining, ship.MaxPower));
    }

    [Fact]
    public void A_replay_goes_by_the_time_of_its_battle()
    {
        OvRoom room = Add(Reactor, RoomStatus.Building);
        room.ConstructionStartDate = new(2030, 1, 1);
        world.Now = new(2031, 1, 1);
        world.Battle = new() { isReplay = true, BattleDate = new(2030, 1, 1, 0, 0, 30) };
        Assert.Equal(RoomStatus.Building, room.RoomStatus);
        world.Battle.isReplay = false;
        Assert.Equal(RoomStatus.Normal, room.RoomStatus);
    }

    private OvMainRoom Add(int design, RoomStatus status = RoomStatus.Normal)
    {
        OvMainRoom room = new()
        {
            RoomId = 1 + ship.Rooms.Length,
            ShipId = 1,
            RoomDesignId = design,
            UpgradeRoomDesignId = design,
            ServerRoomStatus = status,
            ConstructionStartDate = world.Now,
        };
        ship.AddRoom(room);
        return room;
    }

    private void Research(int id, ResearchDesignType type, int argument) => world
        .With(id, new ResearchDesign { ResearchDesignId = id, RootResearchDesignId = id, ResearchDesignType = type, Argument = argument })
        .With(id, new OvResearch { ResearchDesignId = id, ResearchState = ResearchState.Completed });
}
