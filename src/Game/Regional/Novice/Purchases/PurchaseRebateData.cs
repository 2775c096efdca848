using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>What players get back, day by day, for what they have bought. The more, the higher the row.</summary>
public sealed class PurchaseRebateData : ActivityTable<PurchaseRebateDesign>;

public sealed partial class PurchaseRebateDesign
{
    public string? PurchaseRebateDesignID { get; set; }
    public string? PurchaseGear { get; set; }
    public string? PurchaseFrom { get; set; }
    public string? PurchaseTo { get; set; }
    public string? Title { get; set; }

    /// <summary>The rewards of each day.</summary>
    public string[] days { get; set; } = [];

    /// <summary>The pictures of each day.</summary>
    public string[] IconSpriteIDs { get; set; } = [];

    public string? GearType { get; set; }

    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(PurchaseFrom);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(PurchaseTo);

    public OvResourceGroup[]? GetRewardByDay(int day) =>
        days.ElementAtOrDefault(day) is { } rewards ? OvResourceGroup.ParseRewardStrings(rewards) : null;
}
