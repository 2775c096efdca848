using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>What a turn of the prize wheel costs, and ten of them.</summary>
public sealed class StarrySkyTreasureLotteryConsumptionData : ActivityTable<StarrySkyTreasureLotteryConsumptionDesign>;

public sealed class StarrySkyTreasureLotteryConsumptionDesign : RewardRecord
{
    public string? PrizeWheelConsumeDesignID { get; set; }
    public string? RidudivPrice { get; set; }
    public string? Rounds { get; set; }
    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }
}
