using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>The prizes of the wheel, by their places, and how many turns the player has left.</summary>
public sealed class StarrySkyTreasureRewardInfo : ActivityReply<StarrySkyTreasureRewardMsg>;

public sealed class StarrySkyTreasureRewardMsg
{
    public string? ServerTime { get; set; }
    public StarrySkyTreasureDrawInfoDesign? DrawInfo { get; set; }
    public StarrySkyTreasureRewardRefreshDesign? RefreshInfo { get; set; }
    public OrderedDictionary<string, StarrySkyTreasureRewardDesign> Data { get; set; } = [];
}

public sealed class StarrySkyTreasureDrawInfoDesign
{
    public string? MaxDrawNum { get; set; }
    public string? DrawNum { get; set; }
}

/// <summary>The player may ask for other prizes.</summary>
public sealed class StarrySkyTreasureRewardRefreshDesign
{
    public string? FreeNum { get; set; }
    public string? RidudivPrice { get; set; }
}

public sealed class StarrySkyTreasureRewardDesign : RewardRecord
{
    /// <summary>The prize's id, which is also its place on the wheel.</summary>
    public string? PrizeWheelRewardDesignID { get; set; }

    public string? RewardID { get; set; }

    /// <summary>How often it can be won, and how often it was.</summary>
    public string? LimitRewardNum { get; set; }

    public string? RewardedNum { get; set; }

    /// <summary>So many had no place aboard, and wait in the left luggage.</summary>
    public int WaitingNum { get; set; }

    /// <summary>"1" and "2" for great prizes.</summary>
    public string? Background { get; set; }
}
