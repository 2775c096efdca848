using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Shop;

/// <summary>The shop of the day, which takes ridudiv.</summary>
public sealed class RiduDivStoreData : ActivityTable<RiduDivStoreItem>;

public sealed class RiduDivStoreItem : ActivityWare
{
    public string? DailyShopDesignID { get; set; }
    public string? Price { get; set; }

    /// <summary>What the player's ship must be like.</summary>
    public string? RequirementString { get; set; }

    public string? FromDate { get; set; }
    public string? ToDate { get; set; }

    /// <summary>How many the player can still buy today.</summary>
    public string? Remain { get; set; }
}
