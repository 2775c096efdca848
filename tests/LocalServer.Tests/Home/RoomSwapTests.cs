using Orvane.Headless;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.ServerTests.Home;

/// <summary>Rooms with something in them leave the ship, or another one takes their place.</summary>
public sealed class RoomSwapTests
{
    private const int Minerals = 3, Laser = 6, Boots = 3711, CarryTheAnchor = 1;

    private readonly Player player = Player.AtHome(shipLevel: 5);

    [Theory]
    [InlineData(RoomType.Storage, ItemType.Mineral)]
    [InlineData(RoomType.Storage, ItemType.Equipment)]
    [InlineData(RoomType.Bedroom, ItemType.None)]
    public void A_better_room_of_the_same_kind_takes_over_all_that_was_in_the_old_one(RoomType type, ItemType goods)
    {
        (int old, int better, int filled) = player.See(own =>
        {
            (OvMainRoom placed, RoomDesign next) = own.Ship.OvMainRooms.Where(static room => room.IsPlaced).SelectMany(
                _ => own.World.Tables.All<RoomDesign>(), static (room, design) => (room, design)).First(pair =>
                (pair.design.RoomType, pair.design.ManufactureType) == (type, goods)
                && (pair.room.RoomType, pair.room.RoomDesign!.ManufactureType) == (type, goods)
                && pair.design.Capacity > pair.room.RoomDesign.Capacity
                && (pair.design.Columns, pair.design.Rows) == (pair.room.RoomDesign.Columns, pair.room.RoomDesign.Rows)
                && own.Meets(pair.design.RequirementString));
            OvMainRoom stored = own.Save(new OvMainRoom
                { RoomDesignId = next.RoomDesignId, ShipId = placed.ShipId, ServerRoomStatus = RoomStatus.Inventory });
            own.Receive(new(CurrencyType.Mineral, own.Ship.MineralCapacity), Rest.Lost);
            own.Receive(new(CurrencyType.Item, own.Ship.ItemSpaceRemaining, Boots), Rest.Comes);
            while (own.Ship.TotalOwnedCrewOnShip < own.Ship.CrewCapacity)
                own.Receive(new(CurrencyType.Character, 1, own.Ship.OvMainCharacters[^1].CharacterDesignId), Rest.Comes);
            return (placed.RoomId, stored.RoomId, own.Ship.TotalMinerals);
        });
        player.Expect(null, "/RoomService/SwapRoom", ("roomId", better), ("newRoomId", old));
        Assert.Equal(filled, player.All<OvMainItem>().Find(static item => item.ItemDesignId == Minerals)!.Quantity);
    }

    /// <summary>What research adds to it counts only for whoever stores it.</summary>
    [Theory]
    [InlineData("/RoomService/RemoveRoom", true)]
    [InlineData("/RoomService/SwapRoom", false)]
    public void A_locker_can_go_when_its_things_find_another_place(string way, bool isRefused)
    {
        const int TallShelves = 13;
        (int shipId, int locker, int stored) = player.See(static own =>
        {
            own.Save(new OvResearch { ResearchDesignId = TallShelves, ResearchState = ResearchState.Completed });
            OvMainRoom placed = own.Ship.OvMainRooms.First(static room =>
                room is { IsPlaced: true, RoomDesign: { RoomType: RoomType.Storage, ManufactureType: ItemType.Equipment } });
            RoomDesign other = own.World.Tables.All<RoomDesign>().First(design =>
                design is { RoomType: RoomType.Storage, ManufactureType: ItemType.Gas }
                && (design.Columns, design.Rows) == (placed.RoomDesign!.Columns, placed.RoomDesign.Rows)
                && own.Meets(design.RequirementString));
            OvMainRoom tank = own.Save(new OvMainRoom
                { RoomDesignId = other.RoomDesignId, ShipId = placed.ShipId, ServerRoomStatus = RoomStatus.Inventory });
            own.Receive(new(CurrencyType.Item, own.Ship.ItemSpaceRemaining - placed.RoomDesign!.Capacity, Boots), Rest.Comes);
            return (placed.ShipId, placed.RoomId, tank.RoomId);
        });
        string? refusal = player.Ask(way, ("shipId", shipId), ("roomId", way.EndsWith("SwapRoom") ? stored : locker), ("newRoomId", locker))
            .Refusal();
        Assert.Equal(isRefused, refusal?.Contains("item Storage capacity by 10") == true);
    }

    [Fact]
    public void What_was_built_can_be_put_back_without_what_it_once_took()
    {
        const int CoatCheck = 2921;
        OvMainRoom stored = player.Do(static own => own.Save(new OvMainRoom
            { RoomDesignId = CoatCheck, ShipId = own.Ship.ShipId, ServerRoomStatus = RoomStatus.Inventory }));
        OvMainRoom like = player.See(static own => own.Ship.OvMainRooms.First(static room => room is
            { IsPlaced: true, RoomDesign: { Rows: 1, Columns: 2, RoomType: RoomType.Storage, ManufactureType: ItemType.Gas } }));
        Assert.False(player.See(own => own.Meets(stored.RoomDesign!.RequirementString)));
        player.Expect(null, "/RoomService/SwapRoom", ("roomId", stored.RoomId), ("newRoomId", like.RoomId));
    }

    [Fact]
    public void Nobody_goes_with_a_room_whose_construction_is_called_off()
    {
        OvMainCharacter member = Somebody();
        OvMainRoom site = player.Save(new OvMainRoom
        {
            RoomDesignId = Laser,
            ShipId = member.ShipId,
            ServerRoomStatus = RoomStatus.Building,
            ConstructionStartDate = player.Now,
        });
        player.Change<OvMainCharacter>(led => led.RoomId = site.RoomId, member.CharacterId);
        player.Expect(null, "/RoomService/CancelRoomUpgrade", ("roomId", site.RoomId));
        Assert.Equal(0, player.Get<OvMainCharacter>(member.CharacterId).RoomId);
        // Those who were lost that way before are found again.
        player.Change<OvMainCharacter>(lost => lost.RoomId = site.RoomId, member.CharacterId);
        player.Ask("/RoomService/ListRoomsViaAccessToken");
        Assert.Equal(0, player.Get<OvMainCharacter>(member.CharacterId).RoomId);
    }

    [Fact]
    public void A_finished_training_counts_wherever_its_pupil_is()
    {
        OvMainCharacter member = Somebody();
        player.Change<OvMainCharacter>(pupil =>
        {
            pupil.RoomId = 0;
            pupil.TrainingDesignId = CarryTheAnchor;
            pupil.TrainingEndDate = player.Now.AddMinutes(10);
            pupil.TrainingData = [new(TrainingStat.Hp, 1)];
        }, member.CharacterId);
        player.Ask("/RoomService/ListRoomsViaAccessToken");
        Assert.Equal(0, player.Get<OvMainCharacter>(member.CharacterId).HpImprovement);
        player.Clock.Move(TimeSpan.FromMinutes(11));
        player.Ask("/RoomService/ListRoomsViaAccessToken");
        OvMainCharacter taught = player.Get<OvMainCharacter>(member.CharacterId);
        Assert.Equal((1, 0), (taught.HpImprovement, taught.TrainingDesignId));
    }

    private OvMainCharacter Somebody() => player.See(static own => own.All<OvMainCharacter>().First(static member => !member.IsCaptain));
}
