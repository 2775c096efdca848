using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Battle.Ship;

public sealed class SoundnessTests
{
    private static readonly Fights fights = new(DesignTables.Shipped);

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
            Assert.Null(Soundness.FaultOf(fight));
        }
    }

    /// <summary>Garbage would let pictures stutter, and the server fall behind.</summary>
    [Fact]
    public void Frames_of_a_long_battle_allocate_next_to_nothing()
    {
        // By then the last have boarded, and know their ways.
        const int Steady = 1800;
        // The first time also reads tables.
        fights.Begin(fights.Draw(91, 10)).RunTo(int.MaxValue);
        BattleFrameController fight = fights.Begin(fights.Draw(91, 10));
        fight.RunTo(Steady);
        long before = GC.GetAllocatedBytesForCurrentThread();
        fight.RunTo(int.MaxValue);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / (fight.currentFrame - Steady), 0, 4);
    }
}
