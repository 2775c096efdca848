/*
 * Pins two BattleRandom.Linear results where only the count differs: 0 gives 57, 1 gives 58.
 */
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Tests.Battle.Simulation;

public sealed partial class BattleRandomTests
{
    [Fact]
    public void The_simplest_draws_follow_each_other() =>
        Assert.Equal([57, 58], Enumerable.Range(0, 2).Select(count => BattleRandom.Linear(123456, 100, 100, count)));
}
