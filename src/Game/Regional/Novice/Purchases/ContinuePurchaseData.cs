/*
 * Describes the reward tiers by number of purchase days, with the rewards inherited from
 * RewardRecord. The dates are kept as text for JSON, and _fromDate and _toDate parse them anew at
 * each read.
 */
using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>What players get who buy something on so many days.</summary>
public sealed class ContinuePurchaseData : ActivityTable<ContinuePurchaseDesign>;

public sealed class ContinuePurchaseDesign : RewardRecord
{
    public string? ContinuePurchaseDesignId { get; set; }
    public string? PurchaseFrom { get; set; }
    public string? PurchaseTo { get; set; }
    public int days { get; set; }
    public int round { get; set; }

    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(PurchaseFrom);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(PurchaseTo);
}
