/*
 * Checks which PvP battles a date range picks out.
 */
namespace Orvane.Game.Tests.Battle.Service;

public sealed partial class BattleServiceTests
{
    [Fact]
    public void Battles_of_some_hours_can_be_asked_for() => game.Do(() =>
    {
        Battles.pvpBattles = [.. Enumerable.Range(1, 3)
            .Select(id => new OvBattle { BattleId = id, BattleDate = player.Now.AddHours(-id) })];
        // Battles 3 and 1 lie exactly on the start and end, so both bounds are exclusive.
        Assert.Equal([2],
            Battles.GetPvPBattlesByStartAndEndDate(player.Now.AddHours(-3), player.Now.AddHours(-1)).Select(battle => battle.BattleId));
    });
}
