/*
 * Checks two text helpers of UtilCS: how a time span is put into words and how pairs are joined.
 */
using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Tests.Regional.Channel;

public sealed class UtilCSTests
{
    public UtilCSTests() => _ = Benches.Shipped();

    /// <summary>
    /// 400 days are 365 + 30 + 5, so a year, a month and five days; 364 days are twelve months of
    /// 30 and four more. Units of zero are left out.
    /// </summary>
    [Theory]
    [InlineData("400.03:00:05", "1y 1mo 5d 3h 5s")]
    [InlineData("364.00:00:00", "12mo 4d")]
    [InlineData("00:00:59", "59s")]
    [InlineData("-00:00:59", "")]
    public void Time_is_told_in_the_units_that_count(string span, string told) =>
        Assert.Equal(told, UtilCS.ConvertTimeToString(TimeSpan.Parse(span, null)));

    [Fact]
    public void Values_are_signed_in_the_order_of_their_keys() =>
        Assert.Equal("nonce=ab&pf=15", UtilCS.GetOrderString(new Dictionary<string, string> { ["pf"] = "15", ["nonce"] = "ab" }));
}
