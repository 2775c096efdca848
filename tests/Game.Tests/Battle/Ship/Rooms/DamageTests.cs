using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Battle.Ship.Rooms;

/// <summary>What hits, pulses, fire and repairs do to a ship and its rooms, in numbers that every stored battle counts on.</summary>
public sealed class DamageTests
{
    private static readonly Fights fights = new(DesignTables.Shipped);

    private readonly BattleFrameController fight = fights.Begin(fights.Draw(3, 10));

    private ShipBattleEntity Ship => fight.attackingShipEntity!;

    [Theory]
    [InlineData(0, 500, 0, 300, 0)]
    [InlineData(0, 100, 150, 50, 0)]
    [InlineData(100, 300, 0, 0, 50)]
    [InlineData(0, 0, 0, 0, 200)]
    public void A_room_takes_what_its_defence_leaves_and_passes_on_what_it_cannot_hold(int defence, int normal,
        int piercing, int passedOn, int left)
    {
        RoomBattleEntity room = Room(200);
        room.TempDefense = defence - room.TotalDefenceBonus;

        Assert.Equal(passedOn, room.TakeDamage(normal, piercing, ignoreModules: true));
        Assert.Equal(left, room.Hp);
        Assert.Equal(left > 0, room.IsAlive);
    }

    [Theory]
    [InlineData(30, 40, true, 55)]
    [InlineData(30, 20, true, 40)]
    [InlineData(30, 40, false, 40)]
    [InlineData(30, 20, false, 30)]
    public void A_second_pulse_lasts_longer_where_half_of_the_shorter_one_counts(int first, int second, bool checkCap, int frames)
    {
        RoomBattleEntity room = Room(200);
        room.PauseCount = first;
        room.AffectedByEMP(second, checkCap);
        Assert.Equal(frames, room.PauseCount);
    }

    [Fact]
    public void The_report_counts_the_frames_for_which_pulses_stopped_a_room()
    {
        RoomBattleEntity room = Room(200);
        fight.RunTo(5);
        room.AffectedByEMP(30, checkCap: false);
        fight.RunTo(15);
        room.AffectedByEMP(30, checkCap: false);
        fight.RunTo(25);
        room.EndPulse();
        fight.RunTo(50);
        Assert.Equal(20, room.Room.RoomReport!.empDuration);
    }

    [Fact]
    public void A_blast_spares_low_rooms_but_for_the_one_that_was_hit()
    {
        MissileDesign confetti = DesignTables.Shipped.All<MissileDesign>()
            .First(static design => design.ExplosionType == ExplosionType.Radius);
        RoomBattleEntity[] low = [.. fight.defendingShipEntity!.battleRooms
            .Where(static room => room is { RoomDesign.Rows: 1, MaxHp: > 0 })];
        Assert.True(low.Length > 1);
        foreach (RoomBattleEntity hit in low)
        {
            foreach (RoomBattleEntity room in low) room.RepairRoom((int)room.MaxHp);
            fight.MissileHit(new RocketMissileEntity { shipEntity = Ship, targetRoom = hit, missileDesign = confetti }, hitShield: false);
            Assert.Equal([hit], low.Where(static room => room.Hp < room.MaxHp));
        }
    }

    [Fact]
    public void A_breached_room_is_lost_for_the_rest_of_the_battle()
    {
        RoomBattleEntity room = Room(200);
        room.AffectedByBreach(50);
        room.RepairRoom(100);
        Assert.False(room.IsAlive);
        Assert.Equal(300, room.TakeDamage(300, 0, ignoreModules: true));
    }

    [Fact]
    public void A_room_without_power_is_whole_again_after_any_repair()
    {
        RoomBattleEntity room = Ship.roomEntities.OfType<RoomBattleEntity>().First(static room => room.MaxHp == 0);
        room.ReceiveDamage(100);
        Assert.False(room.IsAlive);
        room.RepairRoom(100);
        Assert.True(room.IsAlive);
    }

    [Fact]
    public void A_room_that_is_damaged_gives_back_the_power_that_it_can_no_longer_use()
    {
        RoomBattleEntity room = Room(300);
        Ship.TotalPowerGenerated = 10;
        Ship.TotalPowerAvailable = 7;
        room.AssignPower(3);
        room.ReceiveDamage(150);
        Assert.Equal((1, 9), (room.AssignedPower, Ship.TotalPowerAvailable));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void A_repaired_room_takes_back_its_power_whichever_room_the_player_has_given_some(bool isGiven, bool isHitBefore)
    {
        fight.RunTo(50);
        RoomBattleEntity[] rooms = [.. Ship.battleRooms.Where(static room => room.AssignedPower > 0)];
        RoomBattleEntity room = rooms[0], told = isGiven ? room : rooms[1];
        int had = room.AssignedPower;
        if (isHitBefore) room.ReceiveDamage((int)room.Hp);
        fight.AddCommand(told, null, BattleCommandType.SetPower, told.AssignedPower, manual: true, updateServer: false);
        fight.RunTo(fight.currentFrame + 2);
        room.ReceiveDamage((int)room.Hp);
        Assert.Equal(0, room.AssignedPower);
        room.RepairRoom((int)room.MaxHp);
        fight.RunTo(fight.currentFrame + had + 1);
        Assert.Equal(had, room.AssignedPower);
    }

    [Fact]
    public void A_repaired_room_takes_back_its_power_also_when_a_reactor_has_lost_what_the_player_had_taken()
    {
        fight.RunTo(50);
        RoomBattleEntity[] rooms = [.. Ship.battleRooms.Where(static room => room.AssignedPower > 0)];
        (RoomBattleEntity room, RoomBattleEntity told) = (rooms[0], rooms[1]);
        int had = room.AssignedPower;
        fight.AddCommand(told, null, BattleCommandType.SetPower, 0, manual: true, updateServer: false);
        fight.RunTo(fight.currentFrame + 2);
        Ship.ReadjustEnergyReactorAvailablePower(-Ship.TotalPowerAvailable);
        room.ReceiveDamage((int)room.Hp);
        room.RepairRoom((int)room.MaxHp);
        fight.RunTo(fight.currentFrame + had + 1);
        Assert.Equal(had, room.AssignedPower);
    }

    [Fact]
    public void What_a_shield_holds_beyond_its_capacity_goes_first_and_is_never_added_up()
    {
        double capacity = Ship.OvShip!.AvailableShield;
        Ship.Shield = capacity - 100;
        Ship.RegenerateShields(500, 300);
        Assert.Equal(capacity + 300, Ship.AvailableShield);
        Ship.ShieldDamage(350);
        Assert.Equal((0, capacity - 50), (Ship.overchargedShields, Ship.Shield));
        Ship.RegenerateShields(20, 300);
        Assert.Equal(capacity - 30, Ship.AvailableShield);
    }

    [Fact]
    public void No_luck_lasts_for_ever()
    {
        int evaded = 0;
        int hit = 0;
        int mostEvaded = 0;
        int mostHit = 0;
        for (int i = 0; i < 2000; i++)
        {
            Ship.AvailableEvasion = 35;
            bool evades = Ship.RunEvasion(0);
            evaded = evades ? evaded + 1 : 0;
            hit = evades ? 0 : hit + 1;
            mostEvaded = Math.Max(mostEvaded, evaded);
            mostHit = Math.Max(mostHit, hit);
        }
        Assert.InRange(mostEvaded, 2, 5);
        Assert.InRange(mostHit, 2, 8);
        Ship.AvailableEvasion = 0;
        Assert.False(Ship.RunEvasion(0));
    }

    [Fact]
    public void Power_that_a_reactor_loses_is_taken_from_the_richest_rooms()
    {
        RoomBattleEntity[] rooms = [.. Ship.battleRooms.Take(3)];
        foreach (RoomBattleEntity room in Ship.battleRooms) room.AssignPower(0);
        foreach ((RoomBattleEntity room, int power) in rooms.Zip([2, 3, 3])) room.AssignPower(power);
        Ship.TotalPowerGenerated = 8;
        Ship.TotalPowerAvailable = 0;

        Ship.ReadjustEnergyReactorAvailablePower(-2);

        Assert.Equal([2, 2, 2], rooms.Select(static room => room.AssignedPower));
        Assert.Equal((0, 6), (Ship.TotalPowerAvailable, Ship.TotalPowerGenerated));
    }

    /// <summary>A room with so many hit points, all for its own power.</summary>
    private RoomBattleEntity Room(int points)
    {
        RoomBattleEntity room = Ship.battleRooms.First(static room => room.RoomDesign is { RoomType: RoomType.Laser or RoomType.Missile });
        room.modules.Clear();
        room.Room!.SystemPower = points;
        room.Room.PowerGenerated = 0;
        room.Hp = points;
        return room;
    }
}
