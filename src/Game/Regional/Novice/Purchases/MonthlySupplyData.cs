using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>The monthly card, which brings something every day.</summary>
public sealed class MonthlySupplyData : ActivityTable<SupplyItemDesign>;

public sealed class SupplyItemDesign
{
    public string? MonthlySupplyDesignID { get; set; }
    public string? PromotionDesignId { get; set; }
    public string? PurchaseFrom { get; set; }
    public string? PurchaseTo { get; set; }
    public string? Title { get; set; }
    public string? RewardStringNow { get; set; }
    public string? RewardStringDaily { get; set; }
}

/// <summary>The player's card.</summary>
public sealed class MonthCardInfo : ActivityReply<MonthCardInfoMsg>
{
    [JsonIgnore] public DateTime _lastRequestTime { get; set; }
}

public sealed class MonthCardInfoMsg
{
    public string? ServerTime { get; set; }
    public MonthCardInfoDesign? Info { get; set; }
    public bool[] rewarded { get; set; } = [];
}

public sealed class MonthCardInfoDesign
{
    public string? UserId { get; set; }
    public bool isPurchase { get; set; }
    public int remainDay { get; set; }

    /// <summary>2 when today's reward waits, 3 when the player has it; less without a card.</summary>
    public int state { get; set; }
}
