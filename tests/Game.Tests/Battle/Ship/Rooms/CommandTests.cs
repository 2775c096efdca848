using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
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
        chosen.DisableCount = 1;
        Command(fight, gun, null, BattleCommandType.SetTarget);
        // The game does that for the player, who has given one command.
        Assert.Equal(1, gun.ShipBattleEntity!.OvBattleShip!.ShipReport!.manualCommandCount);
        Assert.NotNull(gun.TargetRoom);
        Assert.NotEqual(chosen, gun.TargetRoom);
    }

    [Fact]
    public void A_gun_that_was_stopped_between_two_shots_fires_again_also_when_its_target_is_torn_open()
    {
        (BattleFrameController fight, WeaponRoomEntity gun) = BattleWith<WeaponRoomEntity>(static room =>
            room is { MissileDesign: { Volley: > 1, VolleyDelay: > 0 }, AssignedPower: > 0 }
                && room.RoomDesign.HasFlag(RoomFlags.RequireTarget));
        while (gun.CurrentAttackedRoom == null) fight.UpdateNextFrame();
        RoomBattleEntity begun = gun.CurrentAttackedRoom;
        int power = gun.AssignedPower;
        gun.AssignPower(0);
        Assert.Equal((0, begun), (gun.volley, gun.CurrentAttackedRoom));
        begun.AffectedByBreach(0);
        gun.AssignPower(power);
        while (gun.CurrentAttackedRoom is null or { IsDisabled: true })
        {
            Assert.True(fight.battleRunning, "It stays silent.");
            fight.UpdateNextFrame();
        }
    }

    [Fact]
    public void A_rack_fires_its_own_rockets_once_those_that_were_loaded_are_gone_or_taken_out()
    {
        (BattleFrameController fight, MissileRoomEntity rack) = BattleWith<MissileRoomEntity>(static room => RocketsFor(room).Length > 1);
        OvBattleItem[] rockets = RocketsFor(rack);
        foreach (OvBattleItem stack in rockets) stack.Quantity = 1;
        Command(fight, rack, rack, BattleCommandType.SetItem, rockets[1].ItemDesignId);
        rockets[1].Quantity = 0;
        fight.RunTo(fight.currentFrame + 3);
        Assert.Equal((null, rack.RoomDesign.MissileDesign, false), (rack.AmmoItem, rack.MissileDesign, rack.IsEmpty));
        Command(fight, rack, rack, BattleCommandType.SetItem, rockets[0].ItemDesignId);
        Assert.Equal((rockets[0], false), (rack.AmmoItem, rack.IsEmpty));
        Command(fight, rack, rack, BattleCommandType.SetItem);
        Assert.Equal((null, rack.RoomDesign.MissileDesign, false), (rack.AmmoItem, rack.MissileDesign, rack.IsEmpty));
    }

    [Theory]
    [InlineData(61)]
    [InlineData(67)]
    public void Without_rockets_a_rack_shoots_its_own_whatever_its_orders_look_for(int load)
    {
        (BattleFrameController fight, MissileRoomEntity rack) = BattleWith<MissileRoomEntity>(static room => RocketsFor(room).Length > 0);
        fight = fights.Begin(fights.Between(Named(rack), Named(rack), 1));
        rack = fight.attackingShipEntity!.battleRooms.OfType<MissileRoomEntity>().First();
        foreach (OvBattleItem stack in RocketsFor(rack)) stack.Quantity = 0;
        Exhibition.Order(rack, load);
        fight.RunTo(3);
        Assert.Equal((null, false), (rack.AmmoItem, rack.IsEmpty));
    }

    [Fact]
    public void What_the_player_takes_from_a_room_waits_until_they_give_it_to_another()
    {
        (BattleFrameController fight, WeaponRoomEntity gun) =
            BattleWith<WeaponRoomEntity>(static room => room.AvailableSystemPower > 1 && SystemsOf(room.ShipBattleEntity!).Length > 1);
        ShipBattleEntity ship = gun.ShipBattleEntity!;
        RoomBattleEntity[] others = SystemsOf(ship)[..2];
        foreach (RoomBattleEntity room in ship.battleRooms)
            room.AssignPower(room == gun || others.Contains(room) ? 1 : room.AvailableSystemPower);
        ship.TotalPowerAvailable = 0;

        Command(fight, others[0], others[0], BattleCommandType.SetPower);
        Assert.Equal((0, 1, 1, 1), (others[0].AssignedPower, gun.AssignedPower, others[1].AssignedPower, ship.TotalPowerAvailable));
        // And nobody gets more than there is.
        Command(fight, gun, gun, BattleCommandType.SetPower, 99);
        Assert.Equal((2, 1, 0), (gun.AssignedPower, others[1].AssignedPower, ship.TotalPowerAvailable));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Once_the_player_moves_power_orders_still_wake_rooms_that_had_none_with_what_is_idle(bool hadSomeByHand)
    {
        const int FullPower = 1, NoPower = 2;
        BattleFrameController fight = Exhibition.Begin();
        ShipBattleEntity ship = fight.attackingShipEntity!;
        RoomBattleEntity engine = ship.RoomsOfType(RoomType.Engine)[0], turret = ship.RoomsOfType(RoomType.AntiCraft)[0];
        Exhibition.Order(engine, FullPower);
        fight.RunTo(5);
        ship.TotalPowerAvailable = 0;
        Command(fight, engine, engine, BattleCommandType.SetPower, engine.AssignedPower - 1);
        if (hadSomeByHand)
        {
            Exhibition.Order(turret, NoPower);
            Command(fight, turret, turret, BattleCommandType.SetPower, 1);
            Assert.Equal(1, turret.AssignedPower);
            Command(fight, turret, turret, BattleCommandType.SetPower);
        }
        Exhibition.Order(turret, FullPower);
        fight.RunTo(fight.currentFrame + 3);
        // The player may be about to give it to another.
        Assert.Equal((0, 1), (turret.AssignedPower, ship.TotalPowerAvailable));
        ship.ReleasePower(2);
        fight.RunTo(fight.currentFrame + 3);
        Assert.Equal((2, 1), (turret.AssignedPower, ship.TotalPowerAvailable));

        // From now on it is like all others: orders rest, what was repaired takes back its own, and what was switched off stays so.
        Exhibition.Order(turret, NoPower);
        turret.ReceiveDamage((int)turret.Hp);
        turret.RepairRoom((int)turret.MaxHp);
        fight.RunTo(fight.currentFrame + 3);
        Assert.Equal(2, turret.AssignedPower);
        Exhibition.Order(turret, FullPower);
        Command(fight, turret, turret, BattleCommandType.SetPower);
        ship.ReleasePower(2);
        fight.RunTo(fight.currentFrame + 3);
        Assert.Equal(0, turret.AssignedPower);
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
    public void A_new_aim_that_a_gun_has_yet_to_obey_is_not_in_vain()
    {
        (BattleFrameController fight, WeaponRoomEntity gun) = BattleWith<WeaponRoomEntity>();
        List<RoomBattleEntity> enemy = fight.defendingShipEntity!.RoomEntitiesWithHp;
        Command(fight, gun, enemy[0], BattleCommandType.SetTarget);
        gun.AffectedByEMP(20, checkCap: false);
        enemy[0].AffectedByBreach(0);
        Assert.True(gun.IsAimedInVain);
        Command(fight, gun, enemy[1], BattleCommandType.SetTarget);
        Assert.False(gun.IsAimedInVain);
        fight.RunTo(fight.currentFrame + 20);
        Assert.Equal((enemy[1], false), (gun.TargetRoom, gun.IsAimedInVain));
    }

    [Fact]
    public void A_heckler_heckles_only_with_power()
    {
        const int RandomWeapon = 12;
        BattleFrameController fight = Exhibition.Begin();
        RoomBattleEntity heckler = fight.attackingShipEntity!.RoomsOfType(RoomType.Hacker)[0];
        Exhibition.Order(heckler, RandomWeapon);
        fight.RunTo(200);
        Assert.Equal((0, 0), (heckler.AssignedPower, heckler.Room.RoomReport!.activations));
        heckler.AssignPower(1);
        fight.RunTo(210);
        Assert.Equal(1, heckler.Room.RoomReport.activations);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pump_helps_its_neighbors_again_when_a_pulse_is_over(bool isMended)
    {
        (BattleFrameController fight, BoosterRoomEntity pump) = BattleWith<BoosterRoomEntity>();
        pump.AssignPower(1);
        fight.RunTo(10);
        RoomBattleEntity[] helped = [.. pump.ShipBattleEntity!.battleRooms.Where(static room => room.Room!.ReloadModifier > 1)];
        Assert.NotEmpty(helped);
        pump.AffectedByEMP(isMended ? 1000 : 10, checkCap: false);
        fight.RunTo(15);
        Assert.All(helped, static room => Assert.Equal(1, room.Room!.ReloadModifier));
        if (isMended)
        {
            CharacterBattleEntity mender = (CharacterBattleEntity)pump.ShipBattleEntity.characterEntities[0];
            mender.CurrentRoom = pump;
            Assert.True(fight.CharacterCastSuperPower(mender, SpecialAbilityType.HealRoomHp, 1));
        }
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

    private static ReadyShip Named(RoomBattleEntity room) =>
        fights.Opponents().First(ship => ship.ShipName == room.ShipBattleEntity!.OvShip!.ShipName);

    private static OvBattleItem[] RocketsFor(RoomBattleEntity rack) => [.. rack.ShipBattleEntity!.OvShip!
        .GetItemsByTypeAndRank(ItemType.Missile, rack.RoomDesign!.ItemRank, getAvailableOnly: false).OfType<OvBattleItem>()];

    private static void Command(BattleFrameController fight, RoomBattleEntity room, RoomBattleEntity? target, BattleCommandType type,
        int parameter = 0)
    {
        fight.AddCommand(room, target, type, parameter, manual: true, updateServer: false);
        fight.RunTo(fight.currentFrame + 3);
    }
}
