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
    [InlineData(47, UserType.Verified, 500, 50)]
    [InlineData(47, UserType.Verified, 0, 0)]
    [InlineData(48, UserType.Verified, 500, 0)]
    [InlineData(47, UserType.UserTypePaying, 500, 0)]
    public void A_first_pack_brings_newcomers_more_for_two_days_if_the_till_can_pay_for_it(int hours, UserType type, int held, int bonus)
    {
        OvUser buyer = new() { CreationDate = now.AddHours(-hours), UserType = type, RidudivFromTill = -held };
        Assert.Equal(bonus, Purchases.Bonus("500ridudiv", buyer, null, new(), now));
    }

    [Theory]
    [InlineData("500ridudiv", 20, 500, 50)]
    [InlineData("sale1", 20)]
    public void An_offer_comes_with_a_pack_of_ridudiv_and_not_in_its_place(string product, params int[] ridudiv)
    {
        OvUser buyer = new() { UserType = UserType.UserTypePaying };
        Assert.Equal(ridudiv, Purchases.Contents(product, new() { RewardString = "ridudiv:20" }, buyer,
            new() { RidudivBonusPercentage = 10 }, new(), 0, now).Select(static part => part.quantity));
    }

    [Theory]
    [InlineData(1, 20)]
    [InlineData(25, 500)]
    [InlineData(200, 500)]
    public void Whoever_comes_back_finds_at_most_the_smallest_pack_more_than_before(int days, int held)
    {
        OvUser captain = new() { CreationDate = now.AddDays(-days - 10), RidudivFromTill = 200 };
        captain.RidudivFromTill += TillHours.Missed(captain, now.AddDays(-days), now);
        Assert.Equal(held, TillHours.Held(captain, now));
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
