using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>What the wheel has brought.</summary>
public sealed class StarrySkyTreasureLotteryDrawInfo : ActivityReply<StarrySkyTreasureLotteryDrawDesign>;

public sealed class StarrySkyTreasureLotteryDrawDesign
{
    public string? ServerTime { get; set; }
    public StarrySkyTreasureLotteryDrawDesignData? Data { get; set; }
}

public sealed class StarrySkyTreasureLotteryDrawDesignData
{
    public StarrySkyTreasureDrawInfoDesign? DrawInfo { get; set; }

    /// <summary>Nothing was won then: these prizes come in the place of those that are gone.</summary>
    public StarrySkyTreasureRewardDesign[] RefreshReward { get; set; } = [];

    /// <summary>The prizes one after the other.</summary>
    public StarrySkyTreasureRewardDesign[] RewardedLog { get; set; } = [];

    /// <summary>The prizes added up.</summary>
    public StarrySkyTreasureRewardDesign[] RewardedTotal { get; set; } = [];

    /// <summary>How often each prize of the wheel was won by now.</summary>
    public StarrySkyTreasureRewardDesign[] RewardDesigns { get; set; } = [];
}
