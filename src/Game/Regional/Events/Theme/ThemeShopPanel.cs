/*
 * Shows the player's theme coins and the wares whose time has come and not yet passed, and buys
 * them for those coins. The list follows both the table and the last reply, and the item buttons
 * read the same coin count as this panel.
 */
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>The shop for the coins of the theme activity.</summary>
public sealed class ThemeShopPanel : Component
{
    private ScrollList gridContainer = null!;
    private Text fiatCurrencyText = null!;

    private static ActivityManager Activities => ActivityManager.Instance;

    /// <summary>
    /// Counts as 0 until the player's info is there.
    /// </summary>
    internal static int Coins => Activities.themeInfo?.Coin ?? 0;

    protected override void Start()
    {
        Follow(static () => Coins, coins => fiatCurrencyText.Value = $"{coins}");
        Follow(static () => (Activities.themeShopData, Activities.themeShopInfo), _ =>
            gridContainer.Show(Activities.themeShopData.Rows()
                .Where(static ware => ware is { HasStarted: true, HasExpired: false }), Buy));
    }

    private static void Buy(ThemeShopDesign ware)
    {
        // Having just enough will do: with 30 coins a ware for 30 is requested, while one for 31
        // brings the alert and no request.
        if (ware.CoinPrice.ToNumber() > Coins) AlertController.ShowAlert("兑换失败".Translate(), "邮票不足".Translate());
        else ActivityManager.Take<ThemeShopInfo>(ended =>
            ActivityService.Instance.PurchaseThemeShopForChina(ware.ThemeShopDesignID.ToNumber(), ended),
            Activities.UpdateThemeShopInfoData);
    }
}
