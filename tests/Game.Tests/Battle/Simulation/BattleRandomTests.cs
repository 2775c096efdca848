using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Tests.Battle.Simulation;

public sealed partial class BattleRandomTests
{
    [Theory]
    [InlineData(123456, 100, 100, 0, 0, 95)]
    [InlineData(123456, 100, 100, 7, 3, 13)]
    [InlineData(123456, 101, 100, 0, 0, 32)]
    [InlineData(123456, 100, 0, 0, 0, 49_209_195)]
    [InlineData(123456, 100, -1, 0, 0, 0)]
    [InlineData(2_000_000_000, 1, 100, 0, 0, -49)]
    [InlineData(-50, 10, 100, 0, 0, -50)]
    [InlineData(0, 0, 100, 5, 0, 5)]
    public void A_seed_and_a_frame_always_give_the_same_number(int seed, int frame, int mod, int id, int index, int expected) =>
        Assert.Equal(expected, BattleRandom.Power(seed, frame, mod, id, index));

    [Fact]
    public void Counted_draws_differ_from_each_other() =>
        Assert.Equal([-92, -36, -80], Enumerable.Range(0, 3).Select(count => BattleRandom.Product(123456, 100, 100, count)));

    [Fact]
    public void A_negative_number_still_names_a_place_in_a_list() => Assert.Equal(1, BattleRandom.Place(-92, 3));
}
