/*
 * Checks three small rules of the star party without playing through its menus: how the time left
 * is told, which rewards a task shows, and that its numbers are kept.
 */
using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Tests.Regional.Events.StarParty;

public sealed class StarPartyRulesTests
{
    /// <summary>
    /// From a day on three units are told, below that two, and below a minute only the seconds. A
    /// zero in the smaller unit stays, as in "1m 0s"; no time at all reads "Over".
    /// </summary>
    [Fact]
    public void The_time_left_is_told_in_its_largest_units()
    {
        (TimeSpan Left, string Told)[] cases =
        [
            (new(2, 3, 4, 5), "2d 3h 4m"), (new(3, 4, 5), "3h 4m"), (new(0, 59, 59), "59m 59s"), (new(0, 1, 0), "1m 0s"),
            (new(0, 0, 59), "59s"), (TimeSpan.Zero, "Over"),
        ];
        Bench game = Benches.Shipped();
        foreach ((TimeSpan left, string told) in cases) Assert.Equal(told, game.Ask(() => StarPartyCountdown.Describe(left)));
    }

    /// <summary>
    /// Four rewards are shown whole. Of six, element 2 gets the second and the sixth, while element
    /// 0 has none of its own and gets just the sixth.
    /// </summary>
    [Theory]
    [InlineData(4, 2, "1 2 3 4")]
    [InlineData(6, 2, "2 6")]
    [InlineData(6, 0, "6")]
    public void Of_many_rewards_a_task_shows_the_one_for_the_players_element(int count, int element, string shown) =>
        Assert.Equal(shown,
            string.Join(' ',
                SphereElement.RewardsFor([.. Enumerable.Range(1, count)
                    .Select(static amount => new OvResourceGroup(CurrencyType.Ridudiv, amount))], element)
            .Select(static reward => reward.quantity)));

    [Fact]
    public void Large_goals_and_prices_of_a_task_arrive_whole()
    {
        StarPartyTaskItem task = Benches.Shipped()
            .Ask(static () => new StarPartyTaskItem(new() { ObjectiveAmount = 1500, GetbackNeedRidudiv = 1200 }));
        Assert.Equal((1500, 1200), (task.ObjectiveAmount.ToNumber(), task.GetbackNeedRidudiv.ToNumber()));
    }
}
