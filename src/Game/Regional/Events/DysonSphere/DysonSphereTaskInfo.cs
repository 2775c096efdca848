/*
 * Shapes the reply about the daily tasks: the sphere's state, the status of the tasks and the
 * progress through the stages. Msg and stageInfo can be null, so readers must allow for that.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.DysonSphere;

public sealed class DysonSphereTaskInfo : ActivityReply<DysonSphereTaskInfoMsg>;

public sealed class DysonSphereTaskInfoMsg
{
    public string? ServerTime { get; set; }
    public DysonSphereUserInfo? Info { get; set; }
    public Dictionary<string, DysonSphereTaskStatusDesign> status { get; set; } = [];
    public DysonSphereTaskStageInfo? stageInfo { get; set; }
}

public sealed class DysonSphereTaskStatusDesign
{
    public string? DysonSphereTaskDesignID { get; set; }
    public string? ProgressValue { get; set; }
    public string? state { get; set; }
}

/// <summary>
/// Completed tasks are matched against each stage's TaskCompleted; DysonSphereDailyTaskPanel turns
/// the two into marks on its bar.
/// </summary>
public sealed class DysonSphereTaskStageInfo
{
    public int curTaskCompleted { get; set; }
    public int TaskTotal { get; set; }

    /// <summary>The stages whose rewards the player has got.</summary>
    public string[] rewardedStage { get; set; } = [];
}
