using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Tests.Shared.Helper;

public sealed partial class SharedRulesTests
{
    [Theory]
    [InlineData("com.maker.2500ridudiv", 4, 2000, "$0.00", 0)]
    [InlineData("Sale3", 128, 1000, "$9.99", 10)]
    [InlineData("sale00", 4096, 20, "$0.20", 1)]
    [InlineData("seasonpass", 0, 0, "$0.00", 0)]
    public void A_store_may_put_words_around_a_product_but_its_price_is_only_known_by_name(string id, int bit, int ridudiv,
        string price, int dollars) =>
        Assert.Equal((bit, ridudiv, price, dollars),
            (PurchaseMaskHelper.ConvertProductIdToInt(id), PurchaseMaskHelper.GetRidudivValueForProductId(id),
                PurchaseMaskHelper.GetCostStringForProductId(id), PurchaseMaskHelper.GetRoundedCostForProductId(id)));
}
