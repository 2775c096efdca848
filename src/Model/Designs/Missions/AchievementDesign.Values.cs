/*
 * Works out an achievement's sprite, its parsed reward and its place in the line from the stored
 * ids and reward text.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;

namespace Orvane.Model.Designs.Missions;

public sealed partial class AchievementDesign
{
    private Parsed<OvResourceGroup[]> reward = new("");
    private Link<AchievementDesign> parent;
    private Link<SpriteDesign> sprite;
    /// <summary>
    /// 0 means not counted yet; the first read of Level counts the chain of parents and keeps the
    /// result.
    /// </summary>
    private int level;

    public SpriteDesign? Sprite => sprite.Get(SpriteId);
    public OvResourceGroup[] RewardStringParsed => reward.Get(OvResourceGroup.ParseAll);

    /// <summary>The step along its line, from 1.</summary>
    public int Level => level == 0 ? level = Chains.From(this, step => step.parent.Get(step.ParentAchievementDesignId)).Count() : level;
}
