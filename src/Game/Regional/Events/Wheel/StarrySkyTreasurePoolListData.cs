using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>All that the wheel may ever hold.</summary>
public sealed class StarrySkyTreasurePoolListData : ActivityTable<StarrySkyTreasurePoolListDesign>;

public sealed class StarrySkyTreasurePoolListDesign : RewardRecord
{
    public string? PrizeWheelConsumeDesignID { get; set; }
}
