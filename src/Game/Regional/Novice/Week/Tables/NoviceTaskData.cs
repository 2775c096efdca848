/*
 * Declares the task table and its rows, which keep their values as text.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>The tasks of each of the seven days.</summary>
public sealed class NoviceTaskData : ActivityTable<NoviceTaskDesign>;

public sealed class NoviceTaskDesign : ActivityTask
{
    public string? Reg7TaskDesignID { get; set; }
    /// <summary>
    /// Parsed from the text id on each read, so it follows a change of the id.
    /// </summary>
    public override int Number => Reg7TaskDesignID.ToNumber();
    public string? day { get; set; }
    public string? RewardExp { get; set; }
    public string? RewardCoins { get; set; }
    public string? Name { get; set; }
}
