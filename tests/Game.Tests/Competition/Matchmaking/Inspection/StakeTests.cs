using Orvane.Game.Competition.Matchmaking.Inspection;

namespace Orvane.Game.Tests.Competition.Matchmaking.Inspection;

public sealed class StakeTests
{
    [Theory]
    [InlineData(5, 5, 100, "POOR")]
    [InlineData(3, 3, 100, "BARREN")]
    [InlineData(9, 9, 100, "WEALTHY")] // in single precision, 9 of 100 is a little more
    [InlineData(21, 21, 100, "JACKPOT")]
    [InlineData(7, 0, 0, "BARREN")]
    [InlineData(101, 100, 10_000, "BARREN (<color=lime>+1%</color>)")]
    [InlineData(0, 0, 100, null)]
    public void Loot_is_told_by_how_much_of_the_stores_it_fills(int win, int usual, int capacity, string? told) =>
        Benches.Shipped().Do(() => Assert.Equal(told, StakeTexts.Guess(win, usual, capacity)));

    [Theory]
    [InlineData(16_000, 16_000, "16,000")]
    [InlineData(17_600, 16_000, "16,000 (<color=lime>+1,600</color>)")]
    public void A_scan_tells_loot_as_the_victory_will(int win, int usual, string told) =>
        Benches.Shipped().Do(() => Assert.Equal(told, StakeTexts.Exact(win, usual)));

    [Theory]
    [InlineData(10, 13, PotentialTrophyReward.LOWER)]
    [InlineData(10, 12, PotentialTrophyReward.EVEN)]
    [InlineData(7, 9, PotentialTrophyReward.EVEN)]
    [InlineData(13, 10, PotentialTrophyReward.HIGHER)]
    public void Trophies_are_weighed_against_those_at_risk(int win, int loss, PotentialTrophyReward told) =>
        Assert.Equal(told, StakeTexts.TrophiesOf(win, loss));

    [Fact]
    public void Two_fingers_bring_a_ship_nearer()
    {
        Assert.Equal(0.81f, ShipCamera.Pinched(1, 100f / 2000, 0.2f, 4), 0.001f);
        Assert.Equal(0.2f, ShipCamera.Pinched(1, 1, 0.2f, 4));
        Assert.Equal(2, ShipCamera.Pinched(1, 0, 2, 1));
    }
}
