using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Headless;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;
using DesignTables = Orvane.LocalServer.DesignTables;
using ReadyShip = Orvane.LocalServer.ReadyShip;

namespace Orvane.Game.Tests.Battle.Ship.Rooms;

/// <summary>What rooms do when the player commands something, and by themselves afterwards.</summary>
public sealed class CommandTests
{
    private static readonly Fights fights = new(DesignTables.Shipped);

    [Fact]
    public void A_gun_whose_target_is_taken_away_chooses_by_itself_again()
    {
        (BattleFrameController fight, WeaponRoomEntity gun) = BattleWith<WeaponRoomEntity>();
        RoomBattleEntity chosen = fight.defendingShipEntity!.RoomEntitiesWithHp[^1];
        Command(fight, gun, chosen, BattleCommandType.SetTarget);
        Assert.Equal(chosen, gun.TargetRoom);
        fight.defendingShipEntity.RoomEntitiesWithHp[^1].DisableCount = 1;
        Command(fight, gun, null, BattleCommandType.SetTarget);
        Assert.NotNull(gun.TargetRoom);
        Assert.NotEqual(chosen, gun.TargetRoom);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_rack_that_has_fired_its_last_rocket_goes_on_with_what_there_is(bool hasOthers)
    {
        (BattleFrameController fight, MissileRoomEntity rack) =
            BattleWith<MissileRoomEntity>(static room =>
                room.Room!.setItemActionList.Count > 0 && RocketsFor(room).Length > 1);
        OvBattleItem[] rockets = RocketsFor(rack);
        foreach (OvBattleItem stack in rockets) stack.Quantity = 0;
        // Its orders are for the first kind.
        rockets[0].Quantity = hasOthers ? 5 : 0;
        rockets[1].Quantity = 1;
        Command(fight, rack, rack, BattleCommandType.SetItem, rockets[1].ItemDesignId);
        Assert.Equal(rockets[1], rack.AmmoItem);

        rockets[1].Quantity = 0;
        fight.RunTo(fight.currentFrame + 3);
        Assert.Equal(hasOthers ? rockets[0] : null, rack.AmmoItem);
        Assert.NotNull(rack.MissileDesign);
        Assert.False(rack.IsEmpty);
    }

    [Fact]
    public void What_the_player_takes_from_one_room_the_others_share_the_weapons_first()
    {
        (BattleFrameController fight, WeaponRoomEntity gun) =
            BattleWith<WeaponRoomEntity>(static room => room.AvailableSystemPower > 1 && SystemsOf(room.ShipBattleEntity!).Length > 1);
        ShipBattleEntity ship = gun.ShipBattleEntity!;
        RoomBattleEntity[] others = SystemsOf(ship)[..2];
        foreach (RoomBattleEntity room in ship.battleRooms)
            room.AssignPower(room == gun || others.Contains(room) ? 1 : room.AvailableSystemPower);
        ship.TotalPowerAvailable = 0;

        Command(fight, others[0], others[0], BattleCommandType.SetPower);
        Assert.Equal((0, 2, 1, 0), (others[0].AssignedPower, gun.AssignedPower, others[1].AssignedPower, ship.TotalPowerAvailable));

        // And back again: what is shared is there for whoever needs it, but silences nobody.
        gun.AssignPower(1);
        others[1].AssignPower(2);
        foreach (RoomBattleEntity room in ship.battleRooms.Except([gun, .. others])) room.AssignPower(1);
        Command(fight, gun, gun, BattleCommandType.SetPower, gun.AvailableSystemPower);
        Assert.Equal((2, 1), (gun.AssignedPower, others[1].AssignedPower));
    }

    [Fact]
    public void An_empty_gun_leaves_its_power_to_the_others()
    {
        (BattleFrameController fight, WeaponRoomEntity gun) = BattleWith<WeaponRoomEntity>(static room => room.UsesCharges);
        gun.Room!.CapacityUsed = 0;
        gun.ShipBattleEntity!.ReleasePower(gun.AssignedPower);
        gun.AssignPower(0);
        fight.RunTo(fight.currentFrame + 3);
        Assert.Equal(0, gun.AssignedPower);
        gun.Room.CapacityUsed = 1;
        fight.RunTo(fight.currentFrame + 3);
        Assert.NotEqual(0, gun.AssignedPower);
    }

    [Fact]
    public void What_a_gun_is_told_under_a_pulse_it_does_when_the_pulse_is_over()
    {
        (BattleFrameController fight, WeaponRoomEntity gun) = BattleWith<WeaponRoomEntity>();
        RoomBattleEntity target = fight.defendingShipEntity!.RoomEntitiesWithHp.First(room => room != gun.TargetRoom);
        gun.AffectedByEMP(20, checkCap: false);
        Command(fight, gun, target, BattleCommandType.SetTarget);
        Assert.NotEqual(target, gun.TargetRoom);
        fight.RunTo(fight.currentFrame + 20);
        Assert.Equal(target, gun.TargetRoom);
    }

    [Fact]
    public void A_pump_helps_its_neighbors_again_when_a_pulse_is_over()
    {
        (BattleFrameController fight, BoosterRoomEntity pump) = BattleWith<BoosterRoomEntity>();
        pump.AssignPower(1);
        fight.RunTo(10);
        RoomBattleEntity[] helped = [.. pump.ShipBattleEntity!.battleRooms.Where(static room => room.Room!.ReloadModifier > 1)];
        Assert.NotEmpty(helped);
        pump.AffectedByEMP(10, checkCap: false);
        fight.RunTo(15);
        Assert.All(helped, static room => Assert.Equal(1, room.Room!.ReloadModifier));
        fight.RunTo(25);
        Assert.All(helped, static room => Assert.True(room.Room!.ReloadModifier > 1));
    }

    /// <summary>A fight that has just begun, of an attacker who has such a room.</summary>
    private static (BattleFrameController Fight, T Room) BattleWith<T>(Func<T, bool>? isMeant = null) where T : RoomBattleEntity
    {
        foreach (ReadyShip ship in fights.Opponents())
        {
            BattleFrameController fight = fights.Begin(fights.Between(ship, ship, 1));
            fight.RunTo(5);
            if (fight.attackingShipEntity!.battleRooms.OfType<T>().FirstOrDefault(room => isMeant?.Invoke(room) != false) is { } room)
                return (fight, room);
        }
        throw new InvalidOperationException($"Nobody has a {typeof(T).Name}.");
    }

    private static RoomBattleEntity[] SystemsOf(ShipBattleEntity ship) =>
        [.. ship.battleRooms.Where(static room => room is not WeaponRoomEntity && room.AvailableSystemPower > 1)];

    private static OvBattleItem[] RocketsFor(RoomBattleEntity rack) => [.. rack.ShipBattleEntity!.OvShip!
        .GetItemsByTypeAndRank(ItemType.Missile, rack.RoomDesign!.ItemRank, getAvailableOnly: false).OfType<OvBattleItem>()];

    private static void Command(BattleFrameController fight, RoomBattleEntity room, RoomBattleEntity? target, BattleCommandType type,
        int parameter = 0)
    {
        fight.AddCommand(room, target, type, parameter, manual: true, updateServer: false);
        fight.RunTo(fight.currentFrame + 3);
    }
}
