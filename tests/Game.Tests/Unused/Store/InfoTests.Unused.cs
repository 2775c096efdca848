using Orvane.Game.Net.Transport;
using Orvane.Game.Store;

namespace Orvane.Game.Tests.Store;

public sealed partial class InfoTests
{
    [Theory]
    [InlineData("mineral:[USD*100]|gas:5", "iconMineral")]
    [InlineData("mineral:0", "unknown_Item_icon")]
    public void A_sale_with_a_gift_for_the_fleet_shows_the_gift(string rewards, string picture)
    {
        LiveOps sale = SettingsManager.Instance.liveOps;
        sale.SaleType = SaleType.FleetGift;
        sale.SaleRewardString = rewards;
        Assert.Equal(picture, SalePictures.GetCurrentSaleSprite(productId: "sale1")?.SpriteKey);
    }

    [Theory]
    [InlineData(true, "FREE")]
    [InlineData(false, "N/A")]
    public void What_nobody_can_pay_for_is_free_or_not_to_be_had(bool isForTests, string price) => bench.Do(() =>
    {
        SettingsManager.Instance.settings.Flags = isForTests ? (long)SettingFlags.AllowTestPaymentInDevelopment : 0;
        StoreButtonGeneric button = bench.Stage.Create("button").Add<StoreButtonGeneric>();
        button.priceText = button.Object.Add<Text>();
        button.UpdateText();
        Assert.Equal(price, button.priceText.Value);
    });
}
