/*
 * Declares the task table and the row it holds, as plain data.
 */
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The tasks of each of the seven days.</summary>
public sealed class NoviceTaskData : ActivityTable<NoviceTaskDesign>;

/// <summary>
/// Ids, day and amounts are text, so they must be parsed before they are compared as numbers.
/// </summary>
public sealed class NoviceTaskDesign : ActivityTask
{
    public string? Reg7TaskDesignID { get; set; }
    public string? day { get; set; }
    public string? RewardExp { get; set; }
    public string? RewardCoins { get; set; }
    public string? Name { get; set; }
}
