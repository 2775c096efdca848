using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>What the coins of the seven days buy.</summary>
public sealed class NoviceExchangeData : ActivityTable<NoviceExchangeDesign>;

public sealed class NoviceExchangeDesign : ActivityWare
{
    public string? Reg7ShopDesignID { get; set; }

    /// <summary>How many the player can still buy.</summary>
    public string? LimitNum { get; set; }

    public string? CoinPrice { get; set; }
}
