using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Headless;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Battle.Ship;

public sealed class SoundnessTests
{
    private static readonly Fights fights = new(DesignTables.Shipped);

    /// <summary>Whatever happens, power, hit points and crew add up after each frame.</summary>
    [Theory]
    [InlineData(11, 3)]
    [InlineData(12, 7)]
    [InlineData(13, 10)]
    [InlineData(14, 10)]
    public void Nothing_aboard_is_lost_or_counted_twice(int seed, int level)
    {
        BattleFrameController fight = fights.Begin(fights.Draw(seed, level));
        while (fight.battleRunning)
        {
            fight.UpdateNextFrame();
            Check(fight.attackingShipEntity!, fight);
            Check(fight.defendingShipEntity!, fight);
        }
    }

    /// <summary>Garbage would let pictures stutter, and the server fall behind.</summary>
    [Fact]
    public void Frames_of_a_long_battle_allocate_next_to_nothing()
    {
        const int Steady = 1000;
        // The first time also reads tables.
        fights.Begin(fights.Draw(92, 10)).RunTo(int.MaxValue);
        BattleFrameController fight = fights.Begin(fights.Draw(92, 10));
        fight.RunTo(Steady);
        long before = GC.GetAllocatedBytesForCurrentThread();
        fight.RunTo(int.MaxValue);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / (fight.currentFrame - Steady), 0, 4);
    }

    private static void Check(ShipBattleEntity ship, BattleFrameController fight)
    {
        Assert.InRange(ship.TotalPowerAvailable, 0, ship.TotalPowerGenerated);
        Assert.True(ship.battleRooms.Sum(static room => room.AssignedPower) + ship.TotalPowerAvailable <= ship.TotalPowerGenerated,
            $"More power than is made in frame {fight.currentFrame}.");
        foreach (RoomBattleEntity room in ship.roomEntities)
        {
            Assert.True(room.AssignedPower >= 0);
            Assert.Equal(room.Room!.SystemPower + room.Room.PowerGenerated, room.Hp);
        }
        foreach (CharacterBattleEntity member in ship.characterEntities)
        {
            RoomBattleEntity[] standsIn = [.. Rooms(fight)
                .Where(room => room.friendlyCharactersInRoom.Contains(member) || room.enemyCharactersInRoom.Contains(member))];
            if (member.IsAlive) Assert.Equal([member.CurrentRoom!], standsIn);
            else Assert.True(standsIn.Length <= 1);
        }
    }

    private static IEnumerable<RoomBattleEntity> Rooms(BattleFrameController fight) =>
        fight.attackingShipEntity!.roomEntities.Concat(fight.defendingShipEntity!.roomEntities).Cast<RoomBattleEntity>();
}
