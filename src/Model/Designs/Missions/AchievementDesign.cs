/*
 * Describes one step of an achievement line: the fields that travel on the wire, and the values
 * worked out from them. The sprite is looked up by its id and the reward is parsed from its text.
 * Level follows the parent ids from this step and counts the steps on the way.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

/// <summary>One step of a long-term goal.</summary>
public sealed class AchievementDesign : OvObject
{
    private Parsed<OvResourceGroup[]> reward = new("");
    private Link<AchievementDesign> parent;
    private Link<SpriteDesign> sprite;
    /// <summary>
    /// 0 until Level is first read. The count is kept from then on, so a later change of parent
    /// doesn't show. A step without a parent gives 1, the one that follows it 2.
    /// </summary>
    private int level;

    [Wire] public int AchievementDesignId { get; set; }
    [Wire] public string AchievementTitle { get; set; } = "";
    [Wire] public string AchievementDescription { get; set; } = "";
    [Wire] public string AchievementKey { get; set; } = "";
    [Wire] public AchievementType AchievementType { get; set; }
    [Wire] public int AchievementGoal { get; set; }
    /// <summary>
    /// Stored in the parser itself, so RewardStringParsed works on the same text.
    /// </summary>
    [Wire] public string? RewardString { get => reward.Text; set => reward.Text = value; }
    [Wire] public int RootAchievementDesignId { get; set; }
    [Wire] public int ParentAchievementDesignId { get; set; }
    [Wire] public GuideType GuideType { get; set; }
    [Wire] public int GuideArgument { get; set; } // a room or a crew design, by type
    [Wire] public bool IsHidden { get; set; }
    [Wire] public int OrderIndex { get; set; }
    [Wire] public int SpriteId { get; set; }

    // Carried, never read.
    [Wire] public string AchievementOriginalTitle { get; set; } = "";
    [Wire] public bool IsTemporary { get; set; }

    public SpriteDesign? Sprite => sprite.Get(SpriteId);
    public OvResourceGroup[] RewardStringParsed => reward.Get(OvResourceGroup.ParseAll);

    /// <summary>The step along its line, from 1.</summary>
    public int Level => level == 0 ? level = Chains.From(this, step => step.parent.Get(step.ParentAchievementDesignId)).Count() : level;
}
