using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

public sealed class ContinuePurchaseInfo : ActivityReply<ContinuePurchaseInfoMsg>;

public sealed class ContinuePurchaseInfoMsg
{
    public string? ServerTime { get; set; }
    public ContinuePurchaseChargeInfoDesign? PurchaseInfo { get; set; }
    public Dictionary<string, ContinuePurchaseTaskDesign> status { get; set; } = [];
}

public sealed class ContinuePurchaseChargeInfoDesign
{
    public int days { get; set; }
    public int TotalPurchase { get; set; }
    public int TodayPurchase { get; set; }
}

public sealed class ContinuePurchaseTaskDesign
{
    public string? DesignId { get; set; }

    /// <summary>0 when it is too late, 1 before, 2 when the reward waits, 3 when the player has it.</summary>
    public int state { get; set; }
}
