/*
 * Describes the server's reply about the wheel's odds: a list of rewards, each with its design id
 * and its chance as text.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>How likely each prize is.</summary>
public sealed class StarrySkyTreasureLotteryProbability : ActivityReply<StarrySkyTreasureList<StarrySkyTreasureLotteryProbabilityDesign>>;

public sealed class StarrySkyTreasureLotteryProbabilityDesign : RewardRecord
{
    public string? PrizeWheelRewardDesignID { get; set; }

    /// <summary>Shown as it is.</summary>
    public string? Probability { get; set; }
}
