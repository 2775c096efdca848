using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>The tasks of the day that feed the sphere.</summary>
public sealed class DysonSphereTaskData : ActivityTable<DysonSphereTaskDesign>;

public sealed class DysonSphereTaskDesign : ActivityTask
{
    public string? DysonSphereTaskDesignID { get; set; }
    public override int Number => DysonSphereTaskDesignID.ToNumber();
    public override IReadOnlyList<OvResourceGroup> PlayersRewards => SphereElement.RewardsFor(Rewards, SphereElement.Chosen);

    public string? TaskType { get; set; }
    public string? RewardExp { get; set; }
}

/// <summary>What comes on top for so many tasks.</summary>
public sealed class DysonSphereTaskStageData : ActivityTable<DysonSphereTaskStageDesign>;

public sealed class DysonSphereTaskStageDesign : ActivityEntry
{
    public string? TaskCompleted { get; set; }
    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }
}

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

public sealed class DysonSphereTaskStageInfo
{
    public int curTaskCompleted { get; set; }
    public int TaskTotal { get; set; }

    /// <summary>The stages whose rewards the player has got.</summary>
    public string[] rewardedStage { get; set; } = [];
}
