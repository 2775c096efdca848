/*
 * Holds the player's card as the server reports it. _lastRequestTime stays out of the JSON;
 * PurchaseActivityPanel compares it with nowDay, and until someone sets it, it is the earliest
 * DateTime and counts as outdated.
 */
using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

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

    public MonthCardState state { get; set; }
}
