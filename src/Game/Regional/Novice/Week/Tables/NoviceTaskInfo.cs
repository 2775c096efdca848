/*
 * Describes the reply about the tasks: the player's info and, by key, how far each task has come.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

public sealed class NoviceTaskInfo : ActivityReply<NoviceTaskInfoMsg>;

public sealed class NoviceTaskInfoMsg
{
    public string? ServerTime { get; set; }
    public NoviceUserInfo? Info { get; set; }
    public Dictionary<string, NoviceTaskInfoDesign> status { get; set; } = [];
}

/// <summary>
/// Progress and state are both text here, unlike the numeric state in the reply about charge
/// totals.
/// </summary>
public sealed class NoviceTaskInfoDesign
{
    public string? ThemeTaskDesignID { get; set; }
    public string? ProgressValue { get; set; }

    /// <summary>1 when the reward waits, 2 before, 3 when the player has it.</summary>
    public string? state { get; set; }
}
