using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases.Boosting;

/// <summary>Offers for ships of a certain size, in groups.</summary>
public sealed class BoostingGiftData : ActivityProfile
{
    public BoostingGiftDesign[] Data { get; set; } = [];
}

public sealed class BoostingGiftDesign
{
    public string? Title { get; set; }
    public string? RequirementString { get; set; }
    public int[] PromotionDesignIDs { get; set; } = [];
}
