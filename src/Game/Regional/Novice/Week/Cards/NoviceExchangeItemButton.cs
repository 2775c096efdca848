using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Regional.Novice.Week.Tables;

namespace Orvane.Game.Regional.Novice.Week.Cards;

/// <summary>Something that is sold for the coins of the first seven days.</summary>
public sealed class NoviceExchangeItemButton : LimitedCell<NoviceExchangeDesign>
{
    protected override string? Left => Record.LimitNum;
    protected override string? Price => Record.CoinPrice;
    protected override string Question => "星耀之石兑换";
    protected override string Currency => "星耀之石";
    protected override int Held => NovicePanelExchange.Coins;
}
