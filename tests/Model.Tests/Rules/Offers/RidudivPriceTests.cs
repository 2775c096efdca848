using Orvane.Model.Rules.Offers;

namespace Orvane.Model.Tests.Rules.Offers;

public sealed class RidudivPriceTests
{
    [Theory]
    [InlineData(0, 1, 8)]
    [InlineData(100, 2, 16)]
    [InlineData(10_000, 29, 232)]
    public void Resources_cost_less_the_more_one_buys(int amount, int price, int atStarbase)
    {
        Assert.Equal(price, RidudivPrices.OfResources(amount, isAtStarbase: false, 0));
        Assert.Equal(atStarbase, RidudivPrices.OfResources(amount, isAtStarbase: true, 50));
    }

    [Fact]
    public void A_membership_makes_things_cheaper_but_never_free()
    {
        Assert.Equal(21, RidudivPrices.OfResources(10_000, isAtStarbase: false, 25));
        Assert.Equal(1, RidudivPrices.OfResources(10_000, isAtStarbase: false, 100));
        Assert.Equal(15, RidudivPrices.OfTime(3600, isAtStarbase: false, 25));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(29, 10_000)]
    [InlineData(int.MaxValue, int.MaxValue)]
    public void Ridudiv_is_worth_resources(int ridudiv, int resources) =>
        Assert.Equal(resources, RidudivPrices.ResourcesFor(ridudiv));

    [Theory]
    [InlineData(29, false, 7_500)]
    [InlineData(232, true, 10_000)]
    public void A_membership_changes_what_ridudiv_are_worth_except_at_the_starbase(int ridudiv, bool isAtStarbase, int resources) =>
        Assert.Equal(resources, RidudivPrices.ResourcesFor(ridudiv, isAtStarbase, discount: 25));

    [Theory]
    [InlineData(10, 50, 3, 36)]
    [InlineData(0, 10, 3, 36)]
    [InlineData(50_000, 0, 100_000, int.MaxValue)]
    public void An_item_costs_a_fifth_more_than_on_the_market(int market, int ours, int quantity, int price) =>
        Assert.Equal(price, RidudivPrices.OfItem(market, ours, quantity));
}
