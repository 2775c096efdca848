using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Offers;

public sealed class PromotionRulesTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(PromotionDesignFlag.SinglePurchase, 0, true)]
    [InlineData(PromotionDesignFlag.SinglePurchase, 1, true)]
    [InlineData(PromotionDesignFlag.SinglePurchasePerDay, 0, true)]
    [InlineData(PromotionDesignFlag.SinglePurchasePerDay, 1, false)]
    public void What_can_be_had_once_a_day_is_there_again_the_next_day(PromotionDesignFlag flag, int daysLater, bool wasHad)
    {
        OvUser buyer = new() { ActivatedPromotionsString = "7", UpdateDate = world.Now };
        world.Now = world.Now.AddDays(daysLater);
        Assert.Equal(wasHad, new OvPromotionDesign { PromotionDesignId = 7, Flags = (int)flag }.WasHadBy(buyer));
    }

    /// <summary>A captain sees it before, as something to grow for.</summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void A_gift_for_a_ships_level_is_open_to_all_and_sold_to_those_who_have_it(int shipLevel, bool isSold)
    {
        OvPromotionDesign gift = new() { PromotionType = PromotionType.LevelGift, RequirementString = "shiplevel>=5" };
        Assert.Equal((true, isSold), (gift.IsOpen(world.Now), gift.IsFor(new(), asked => asked == "shiplevel>=5" && shipLevel >= 5)));
    }
}
