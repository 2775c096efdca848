/*
 * Tests the pages of reward cards, which turn by themselves, by swipe, by call and by dot. The
 * constructor opens the panel on a new bench for each test.
 */
using Orvane.Game.Regional.League.Entrance;

namespace Orvane.Game.Tests.Regional.League.Entrance;

public sealed class PlaceRewardsTests
{
    private readonly Bench bench = Benches.Shipped();
    private readonly ChinaLeagueRankRewardPagePanel pages;

    public PlaceRewardsTests() => pages = bench.Open("PlaceRewards").Get<ChinaLeagueRankRewardPagePanel>()!;

    [Fact]
    public void Cards_slide_on_every_three_seconds_and_the_dots_follow()
    {
        foreach (int card in new[] { 1, 2, 0 })
        {
            // Slightly more than three seconds, so one turn falls into each step; after card 2 the
            // order wraps to 0.
            bench.Run(3.05f);
            Assert.Equal(card, pages.Current);
        }
        bench.Run(0.5f);
        Assert.True(bench.Named("firstDot").Get<Toggle>()!.IsOn);
    }

    /// <summary>
    /// From card 0, a drag of 110 is too short, 150 goes back and wraps to 2, and -150 goes on to
    /// 1.
    /// </summary>
    [Theory]
    [InlineData(110, 0)]
    [InlineData(150, 2)]
    [InlineData(-150, 1)]
    public void A_swipe_of_a_third_turns_the_page(float way, int card)
    {
        bench.Drag(pages.Object.Name, new(way, 0));
        Assert.Equal(card, pages.Current);
    }

    [Fact]
    public void Whoever_turns_two_pages_quickly_sees_one_card_alone()
    {
        for (int i = 0; i < 2; i++)
        {
            bench.Do(() => pages.ScrollPage(true));
            bench.Run(0.1f);
        }
        bench.Run(1);
        Assert.Single(pages.Object.GetAllBelow<ChinaLeagueRankRewardCardItem>(),
            card => Math.Abs(card.Object.Box.Offset.X) < pages.Object.Box.Size.X);
    }

    [Fact]
    public void A_dot_shows_its_card_at_once_and_the_rest_begins_anew()
    {
        bench.Run(2);
        bench.Click("thirdDot");
        Assert.Equal(2, pages.Current);
        // Together 4.5 seconds have passed, so without the new count the page would have turned.
        bench.Run(2.5f);
        Assert.Equal(2, pages.Current);
    }
}
