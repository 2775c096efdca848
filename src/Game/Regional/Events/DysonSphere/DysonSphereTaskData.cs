/*
 * Describes the daily tasks as table rows and adapts them to what ActivityTask asks for: a number,
 * rewards and coins. The numeric columns are kept as text and parsed on each read.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>The tasks of the day that feed the sphere.</summary>
public sealed class DysonSphereTaskData : ActivityTable<DysonSphereTaskDesign>;

public sealed class DysonSphereTaskDesign : ActivityTask
{
    public string? DysonSphereTaskDesignID { get; set; }
    public override int Number => DysonSphereTaskDesignID.ToNumber();
    /// <summary>
    /// Depends on the player's current element, so the result can change once they have chosen.
    /// </summary>
    public override IReadOnlyList<OvResourceGroup> PlayersRewards => SphereElement.RewardsFor(Rewards, SphereElement.Chosen);

    public string? TaskType { get; set; }
    public string? RewardExp { get; set; }
    public string? RewardCoins { get; set; }
    public override int Coins => RewardCoins.ToNumber();
    public override string CoinPicture => "item/module/gear/16";
}
