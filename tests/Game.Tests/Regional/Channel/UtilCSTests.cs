using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Tests.Regional.Channel;

public sealed class UtilCSTests
{
    [Theory]
    [InlineData("400.03:00:05", "1年1月5日3时5秒")]
    [InlineData("364.00:00:00", "12月4日")]
    [InlineData("00:00:59", "59秒")]
    [InlineData("-00:00:59", "")]
    public void Time_is_told_in_the_units_that_count(string span, string told) =>
        Assert.Equal(told, UtilCS.ConvertTimeToString(TimeSpan.Parse(span, null)));

    [Fact]
    public void Values_are_signed_in_the_order_of_their_keys() =>
        Assert.Equal("nonce=ab&pf=15", UtilCS.GetOrderString(new Dictionary<string, string> { ["pf"] = "15", ["nonce"] = "ab" }));
}
