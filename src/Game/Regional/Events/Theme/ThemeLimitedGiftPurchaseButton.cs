/*
 * Tells the shared cell what a pack costs, how many are left and how much ridudiv the player
 * holds, and adds the coins that come with it.
 */
using Orvane.Game.Regional.LiveOps.Windows;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>A pack that the theme activity sells for ridudiv.</summary>
public sealed class ThemeLimitedGiftPurchaseButton : LimitedCell<ThemeGiftItem>
{
    private Text coinsText = null!;

    protected override string? Left => Record.Remain;
    protected override string? Price => Record.RidudivPrice;
    protected override string Question => "星币购买";
    protected override string Currency => "Ridudiv";
    protected override int Held => My.Purse.Ridudiv;

    protected override void Fill(ThemeGiftItem ware)
    {
        base.Fill(ware);
        // A RewardCoin of "20" reads "+20".
        coinsText.Value = $"+{ware.RewardCoin}";
    }
}
