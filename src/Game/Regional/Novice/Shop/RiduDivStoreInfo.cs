using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Shop;

/// <summary>What is left of it for the player, by the items' ids.</summary>
public sealed class RiduDivStoreInfo : ActivityReply<Dictionary<string, RiduDivStoreInfoItem>>;

public sealed class RiduDivStoreInfoItem
{
    public string? DailyShopDesignID { get; set; }
    public string? Remain { get; set; }
}
