using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Offers;

namespace Orvane.Model.Tests.Rules.Offers;

public sealed class WaitTests
{
    private const int Minute = 60;

    /// <summary>It pays until the last five minutes, which are free.</summary>
    [Theory]
    [InlineData(5 * Minute, 9.6 * Minute, true, 576)]
    [InlineData(31, 331, true, 331)]
    [InlineData(30, 331, false, 30)]
    [InlineData(5 * Minute, 60 * Minute, true, 300)]
    [InlineData(5 * Minute - 1, 60 * Minute, false, 299)]
    public void The_gauge_pays_no_more_of_a_wait_than_has_a_price(int held, double left, bool isOfUse, int shorter) =>
        Assert.Equal((isOfUse, shorter), (BoostGauge.IsOfUse(held, left), BoostGauge.GainOn(held, left)));

    [Fact]
    public void Members_find_a_card_each_day_although_they_open_the_box_earlier_each_time()
    {
        DateTime now = new(2030, 1, 1, 23, 0, 0);
        OvUser member = new() { VipExpiryDate = now.AddDays(30), LastVipClaimDate = now };
        for (int day = 0; day < 20; day++)
        {
            now = now.AddDays(1).AddMinutes(-30);
            Assert.Equal(1, MemberCards.InBox(member, now)?.quantity);
            member.LastVipClaimDate = now;
            Assert.Null(MemberCards.InBox(member, now.AddMinutes(10)));
        }
    }
}
