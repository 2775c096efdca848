/*
 * Describes the stages that reward a number of completed tasks.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>What comes on top for so many tasks.</summary>
public sealed class DysonSphereTaskStageData : ActivityTable<DysonSphereTaskStageDesign>;

public sealed class DysonSphereTaskStageDesign : ActivityEntry
{
    /// <summary>
    /// Parsed for the bar, but matched as text against rewardedStage.
    /// </summary>
    public string? TaskCompleted { get; set; }
    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }
}
