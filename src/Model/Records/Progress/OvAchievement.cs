/*
 * Links a player to an achievement design by id, with the progress made and whether the reward was
 * collected. AchievementDesign passes the current id to the Link at each read, and callers must
 * expect null.
 */
using Orvane.Model.Designs.Missions;

namespace Orvane.Model.Records.Progress;

/// <summary>How far a player is with one achievement.</summary>
public sealed class OvAchievement : OvObject
{
    private Link<AchievementDesign> design;

    [Wire] public int AchievementId { get; set; }
    [Wire] public int AchievementDesignId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int ProgressValue { get; set; }
    [Wire] public int MaxTrophy { get; set; }

    /// <summary>The reward was collected.</summary>
    [Wire] public bool Collected { get; set; }

    public AchievementDesign? AchievementDesign => design.Get(AchievementDesignId);
}
