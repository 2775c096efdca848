/*
 * Pins where a prize turns into a mystery: 248 points is not one, 249 is, and an amount that is no
 * number counts as none instead of throwing.
 */
using Orvane.Model.Designs.Offers;

namespace Orvane.Model.Tests.Designs;

public sealed partial class OfferTests
{
    [Theory]
    [InlineData("points:248", false)]
    [InlineData("points:249", true)]
    [InlineData("points:many", false)]
    public void Prizes_far_away_are_a_mystery(string price, bool isMystery) =>
        Assert.Equal(isMystery, new RewardDesign { PriceString = price }.IsMystery);
}
