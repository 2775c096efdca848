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

public sealed class NoviceExchangeInfo : ActivityReply<NoviceExchangeInfoMsg>;

public sealed class NoviceExchangeInfoMsg
{
    public string? ServerTime { get; set; }
    public NoviceUserInfo? Info { get; set; }
    public Dictionary<string, NoviceExchangeInfoDesign> rewarded { get; set; } = [];
}

public sealed class NoviceExchangeInfoDesign
{
    public string? Reg7ShopDesignID { get; set; }
    public string? LimitNum { get; set; }
}
