using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Battle.Ship;

public sealed class StationTests
{
    private const int Flight = 79;

    [Fact]
    public void Each_battery_of_a_starbase_fires_by_the_clock_and_each_shot_arrives()
    {
        Fights fights = new(DesignTables.Shipped);
        OvBattle battle = fights.Draw(seed: 6, level: 7);
        // One of them reloads in 1200 frames, the others in 1000.
        (battle.StationShipDesignId, battle.StationRoomDesignIds) = (77, "38,3802,3802");
        BattleFrameController fight = fights.Begin(battle);
        Watcher watcher = new();
        fight.View = watcher;
        fight.RunTo(2300);

        Assert.Equal([1000, 1000, 1200, 2000, 2000], watcher.Shots);
        Assert.Equal(watcher.Shots.Select(static frame => frame + Flight), watcher.Arrived);
    }

    private sealed class Watcher : BattleView
    {
        public List<int> Shots { get; } = [];
        public List<int> Arrived { get; } = [];

        public override void Fired(StationMissileEntity missile) => Shots.Add(missile.Battle.currentFrame);
        public override void Hit(StationMissileEntity missile) => Arrived.Add(missile.Battle.currentFrame);
        public override void Missed(StationMissileEntity missile) => Arrived.Add(missile.Battle.currentFrame);
    }
}
