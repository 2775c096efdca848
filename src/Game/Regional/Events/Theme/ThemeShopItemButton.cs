using Orvane.Game.Regional.LiveOps.Windows;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>Something that the theme activity sells for its own coins.</summary>
public sealed class ThemeShopItemButton : LimitedCell<ThemeShopDesign>
{
    protected override string? Left => Record.Remain;
    protected override string? Price => Record.CoinPrice;
    protected override string Question => "邮票兑换";
    protected override string Currency => "邮票";
    protected override int Held => ThemeShopPanel.Coins;
}
