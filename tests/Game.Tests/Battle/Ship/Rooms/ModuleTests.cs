using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Tests.Battle.Ship.Rooms;

/// <summary>What modules do to crew who come into their room, and what they hold.</summary>
public sealed class ModuleTests
{
    private readonly BattleFrameController fight = Exhibition.Begin();
    private readonly RoomBattleEntity room;

    public ModuleTests() => room = Defender.roomEntities.OfType<RoomBattleEntity>().First(static room =>
        room is { RoomDesign.Columns: >= 2, friendlyCharactersInRoom.Count: 1, IsInService: true });

    private ShipBattleEntity Defender => fight.defendingShipEntity!;

    [Fact]
    public void A_barrier_holds_its_points_and_passes_on_the_rest()
    {
        ModuleBattleEntity plain = Add(ModuleType.Armor), mattress = Add(ModuleType.Sandbag);
        Assert.Equal(249, plain.AbsorbDamage(250));
        Assert.False(plain.IsAlive);
        Assert.Equal(0, mattress.AbsorbDamage(150));
        Assert.Equal(100, mattress.AbsorbDamage(150));
        Assert.False(mattress.IsAlive);
        mattress.Repair(300);
        Assert.False(mattress.IsAlive);
    }

    [Theory]
    [InlineData(0, 40)]
    [InlineData(120, 160)]
    public void A_trap_hurts_everybody_a_second_after_the_first_intruder_and_a_pulse_stops_its_clock(int pulse, int frames)
    {
        fight.RunTo(5);
        ModuleBattleEntity trap = Add(ModuleType.Trap);
        CharacterBattleEntity guest = Board(0), host = room.friendlyCharactersInRoom[0];
        int start = fight.currentFrame;
        fight.RunTo(start + 10);
        if (pulse > 0) trap.ApplyEMP(pulse);
        // They would fight, and nobody else shall have hurt them.
        guest.PauseCount = host.PauseCount = 400;
        fight.RunTo(start + frames);
        Assert.True(trap.IsAlive);
        (double, double) before = (guest.Hp, host.Hp);
        fight.RunTo(start + frames + 1);
        Assert.Equal(before, (guest.Hp + 200, host.Hp + 200));
        Assert.DoesNotContain(trap, room.modules);
    }

    [Fact]
    public void A_trampoline_throws_the_first_intruder_each_time_they_are_back_until_it_is_torn()
    {
        fight.RunTo(5);
        room.friendlyCharactersInRoom[0].PauseCount = 1000;
        ModuleBattleEntity trampoline = Add(ModuleType.Bouncer);
        CharacterBattleEntity first = Board(0);
        int start = fight.currentFrame;
        fight.RunTo(start + 10);
        CharacterBattleEntity second = Board(1);
        first.PauseCount = second.PauseCount = 1000;
        fight.RunTo(start + 60);
        Assert.Equal(room, first.CurrentRoom);
        fight.RunTo(start + 61);
        Assert.NotEqual(room, first.CurrentRoom);
        fight.TeleportCharacterToTargetRoom(first, room, stunOnTeleport: false);
        fight.RunTo(fight.currentFrame + 1);
        Assert.NotEqual(room, first.CurrentRoom);
        Assert.False(trampoline.IsAlive);
        fight.RunTo(fight.currentFrame + 100);
        Assert.Equal(room, second.CurrentRoom);
    }

    [Fact]
    public void A_turret_shoots_all_intruders_once_a_second_and_its_first_shot_waits_for_nobody()
    {
        fight.RunTo(5);
        room.friendlyCharactersInRoom[0].PauseCount = 1000;
        Add(ModuleType.Turret);
        fight.RunTo(105);
        CharacterBattleEntity[] guests = [Board(0), Board(1)];
        foreach (CharacterBattleEntity guest in guests) guest.PauseCount = 1000;
        double[] before = [.. guests.Select(static guest => guest.Hp)];
        fight.RunTo(106);
        foreach ((int frame, int shots) in new[] { (106, 1), (145, 1), (146, 2) })
        {
            fight.RunTo(frame);
            Assert.Equal(before, guests.Select(guest => guest.Hp + shots * 60));
        }
    }

    [Fact]
    public void Slippers_bring_the_ships_own_crew_home_as_often_as_they_can()
    {
        fight.RunTo(5);
        ModuleBattleEntity slippers = Add(ModuleType.Recall);
        CharacterBattleEntity far = (CharacterBattleEntity)Defender.characterEntities.First(member =>
            member is CharacterBattleEntity { CurrentRoom: { } place } && place != room);
        RoomBattleEntity post = far.CurrentRoom!;
        Assert.Null(room.BeaconFor((CharacterBattleEntity)fight.attackingShipEntity!.characterEntities[0]));
        for (int left = 2; left > 0; left--)
        {
            Assert.True(slippers.IsAlive);
            Assert.Equal(left == 1, slippers.Trigger(far));
            Assert.Equal(room, far.CurrentRoom);
            fight.TeleportCharacterToTargetRoom(far, post, stunOnTeleport: false);
        }
        Assert.False(slippers.Trigger(far));
        Assert.Equal(post, far.CurrentRoom);
    }

    private ModuleBattleEntity Add(ModuleType type)
    {
        ItemDesign design = Exhibition.Tables.All<ItemDesign>().First(item => item.ModuleType == type);
        OvBattleItem item = new() { ItemDesignId = design.ItemDesignId, Quantity = 1 };
        ModuleBattleEntity module = (ModuleBattleEntity)room.CreateModule(item);
        module.InitializeModule(item, room, room.modules.Count);
        room.modules.Add(module);
        return module;
    }

    private CharacterBattleEntity Board(int member)
    {
        CharacterBattleEntity guest = (CharacterBattleEntity)fight.attackingShipEntity!.characterEntities[member];
        fight.attackingShipEntity.CharacterChangeTargetRoom(room, guest);
        guest.TargetRoom = room;
        Assert.True(fight.TeleportToShip(fight.attackingShipEntity, guest, null));
        return guest;
    }
}
