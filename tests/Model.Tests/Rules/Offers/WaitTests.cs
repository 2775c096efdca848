using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Offers;

namespace Orvane.Model.Tests.Rules.Offers;

public sealed class WaitTests
{
    private const int Hour = 3600;

    [Theory]
    [InlineData(100, 199, Hour, 299, 0)]
    [InlineData(3000, 300, Hour, 3300, 0)]
    [InlineData(3000, 300, 0.5 * Hour, 1800, 1500)]
    [InlineData(7000, 300, 1.5 * Hour, 5400, 1800)] // it holds two hours
    public void The_gauge_saves_up_a_second_a_second_and_gives_a_wait_what_it_holds(int held, int ago, double left, int shorter, int rest)
    {
        _ = new TestWorld();
        DateTime now = new(2030, 1, 1);
        OvUser user = new() { BoostAmount = held, LastBoostDate = now.AddSeconds(-ago) };
        Assert.Equal((shorter, rest), (BoostGauge.Spend(user, now, 2 * Hour, left), user.BoostAmount));
    }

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
