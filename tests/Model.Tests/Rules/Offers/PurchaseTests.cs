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
        OvUser buyer = new() { UserType = UserType.UserTypePaying };
        Assert.Equal(bonus, Purchases.Bonus("1200ridudiv", buyer, new OvPromotionDesign { RidudivBonusPercentage = own }, sale, now));
        Assert.Equal(1200 * own / 100,
            Purchases.Bonus("1200ridudiv", buyer, new OvPromotionDesign { RidudivBonusPercentage = own }, sale, now.AddDays(2)));
    }

    [Theory]
    [InlineData(0, 30)]
    [InlineData(3, 10)]
    public void A_first_pack_brings_as_much_as_its_buyer_was_told(int daysLater, int percent)
    {
        LiveOps sale = SaleOf(20, 0);
        DateTime then = now.AddDays(daysLater);
        OvUser newcomer = new() { CreationDate = now.AddDays(-60) };
        Assert.Equal(percent, Purchases.WelcomeWith(sale, newcomer, then));
        Assert.Equal(1200 * percent / 100, Purchases.Bonus("1200ridudiv", newcomer, null, sale, then));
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
