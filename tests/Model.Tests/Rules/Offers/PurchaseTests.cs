using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Offers;

public sealed class PurchaseTests
{
    private static readonly DateTime now = new(2026, 3, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Where nobody gets a share, the sale's ridudiv are the same for each pack.</summary>
    [Theory]
    [InlineData(20, 0, 10, 360)]
    [InlineData(20, 30, 0, 240)]
    [InlineData(0, 30, 10, 120)]
    [InlineData(0, 30, 0, 30)]
    public void A_sale_adds_its_share_to_that_of_regular_guests(int share, int amount, int own, int bonus)
    {
        LiveOps sale = SaleOf(share, amount);
        OvUser buyer = new() { UserType = UserType.UserTypePaying, TutorialStatus = (int)TutorialStep.ExpGoodLuck };
        Assert.Equal(bonus, Bonus(now));
        Assert.Equal(1200 * own / 100, Bonus(now.AddDays(2)));
        buyer.TutorialStatus = (int)TutorialStep.ExpMoreRoom;
        Assert.Equal(1200 * own / 100, Bonus(now));

        int Bonus(DateTime moment) =>
            Purchases.Bonus("1200ridudiv", buyer, new OvPromotionDesign { RidudivBonusPercentage = own }, sale, moment);
    }

    [Theory]
    [InlineData(47, UserType.Verified, 50)]
    [InlineData(48, UserType.Verified, 0)]
    [InlineData(47, UserType.UserTypePaying, 0)]
    public void The_till_holds_a_first_pack_which_brings_newcomers_more_for_two_days(int hours, UserType type, int bonus)
    {
        OvUser buyer = new() { CreationDate = now.AddHours(-hours), UserType = type };
        Assert.True(TillHours.HasEnough(buyer, 500) <= now);
        Assert.True(TillHours.HasEnough(buyer, 1200) > now.AddDays(30));
        Assert.Equal(bonus, Purchases.Bonus("500ridudiv", buyer, null, new(), now));
    }

    [Theory]
    [InlineData(AllianceMembership.Candidate, false)]
    [InlineData(AllianceMembership.Ensign, true)]
    public void A_sale_that_brings_the_fleet_something_is_for_its_members(AllianceMembership rank, bool isForThem)
    {
        LiveOps sale = SaleOf(0, 10);
        sale.SaleType = SaleType.FleetGift;
        OvUser buyer = new() { AllianceId = 4, AllianceMembership = rank, TutorialStatus = (int)TutorialStep.ExpGoodLuck };
        Assert.Equal(isForThem, sale.IsFor(buyer, now));
    }

    private static LiveOps SaleOf(int share, int amount) => new()
    {
        SaleType = SaleType.Bonus,
        SaleArgument = share,
        SaleQuantity = amount,
        SaleItemMask = 31,
        SaleStartDate = now.AddDays(-1),
        SaleEndDate = now.AddDays(1),
    };
}
