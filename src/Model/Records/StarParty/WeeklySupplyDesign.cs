using System.Text.Json.Serialization;
using Orvane.Model.Records.Regional;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Records.StarParty;

/// <summary>The party's weekly card: what it brings at once, and then each day.</summary>
public sealed class WeeklySupplyDesign
{
    private Parsed<OvResourceGroup[]> now = new(""), daily = new("");

    public int WeeklySupplyDesignID { get; set; }
    public int PromotionDesignId { get; set; }
    public string? Title { get; set; }
    public string? PurchaseFrom { get; set; }
    public string? PurchaseTo { get; set; }
    public string? RewardStringNow { get => now.Text; set => now.Text = value; }
    public string? RewardStringDaily { get => daily.Text; set => daily.Text = value; }

    /// <summary>What is shown of the daily reward.</summary>
    public int RewardCoinItemDesignId { get; set; }

    public int RewardCoinsDaily { get; set; }

    [JsonIgnore] public OvResourceGroup[] NowRewards => now.Get(OvResourceGroup.ParseAll);
    [JsonIgnore] public OvResourceGroup[] DailyRewards => daily.Get(OvResourceGroup.ParseAll);
    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(PurchaseFrom);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(PurchaseTo);
}
