/*
 * Turns the ids and texts of a mission event into designs and lists. Each id has a link of its
 * own, and requirements, reward and cost each have their own parser. ShowIfRequirementNotMet reads
 * one bit of Flags.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

public sealed partial class OvMissionEvent
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Parsed<List<OvResourceGroup>> reward = new(""), cost = new("");
    private Link<MissionDesign> mission;
    private Link<OvBackground> background;
    /// <summary>
    /// Serves BackgroundSpriteId, while background serves BackgroundDesignId; the two ids are
    /// independent.
    /// </summary>
    private Link<SpriteDesign> page;
    private Link<OvAnimation> start, end;

    public MissionDesign? MissionDesign => mission.Get(MissionDesignId);
    public OvBackground? BackgroundDesign => background.Get(BackgroundDesignId);

    /// <summary>The picture behind the story.</summary>
    public SpriteDesign? BackgroundSprite => page.Get(BackgroundSpriteId);

    public OvAnimation? StartAnimation => start.Get(StartAnimationId);
    public OvAnimation? EndAnimation => end.Get(EndAnimationId);

    /// <summary>
    /// Setting the list leaves RewardString as it was, because that property keeps its text in a
    /// field of its own. The same goes for CostItems and CostString.
    /// </summary>
    public List<OvResourceGroup> RewardItems { get => reward.Get(OvResourceGroup.ParseList); set => reward.Set(value); }
    public List<OvResourceGroup> CostItems { get => cost.Get(OvResourceGroup.ParseList); set => cost.Set(value); }
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>The option is offered in any case, to show what is missing.</summary>
    public bool ShowIfRequirementNotMet => (Flags & (int)MissionEventFlag.ShowOptionIfRequirementNotMet) != 0;
}
