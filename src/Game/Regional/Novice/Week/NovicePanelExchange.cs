/*
 * Shows the coins and the wares they buy, each followed separately, so a change of coins alone
 * rewrites only the number. Buy compares the price with the coins before it sends a request.
 */
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Week.Tables;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The shop for the coins that tasks of the first seven days bring.</summary>
public sealed class NovicePanelExchange : NoviceActivityBasePanel
{
    private ScrollList gridContainer = null!;
    private Text fiatCurrencyText = null!;

    /// <summary>
    /// Without user info the player counts as having 0 coins.
    /// </summary>
    internal static int Coins => Week.GetNoviceUserInfo?.Coin ?? 0;

    protected override void Start()
    {
        Follow(static () => Coins, coins => fiatCurrencyText.Value = $"{coins}");
        Follow(static () => Week.GetNoviceExchangeInfo,
            _ => gridContainer.Show(Week.GetNoviceExchangeData.Rows(), Buy));
    }

    private static void Buy(NoviceExchangeDesign ware)
    {
        // A price equal to the coins passes: with 50 coins, a ware for 50 is requested and one for
        // 51 brings the alert.
        if (ware.CoinPrice.ToNumber() > Coins)
            AlertController.ShowAlert("兑换失败".Translate(), "星耀之石不足".Translate());
        else Week.NoviceExchangeReceive(ware.Reg7ShopDesignID);
    }
}
