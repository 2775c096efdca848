using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

/// <summary>One step of a mission: a battle, an adventure, a page of story or a vote.</summary>
public sealed partial class OvMissionEvent : OvObject
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Parsed<List<OvResourceGroup>> reward = new(""), cost = new("");
    private Link<OvBackground> background;
    private Link<SpriteDesign> page;
    private Link<OvAnimation> end;
    private Link<SituationDesign> situation;

    [Wire] public int MissionEventId { get; set; }
    [Wire] public int MissionDesignId { get; set; }
    [Wire] public int ParentMissionEventId { get; set; } // the event that it follows; 0: none
    [Wire] public MissionEventType MissionEventType { get; set; }
    [Wire] public string Title { get; set; } = ""; // caption of its choice
    [Wire] public string StartDescription
    {
        get => StoryPages.Join(StartDescriptionTexts);
        set => StartDescriptionTexts = StoryPages.Split(value);
    }
    public List<string> StartDescriptionTexts { get; set; } = [];
    [Wire] public string EndDescription
    {
        get => StoryPages.Join(EndDescriptionTexts);
        set => EndDescriptionTexts = StoryPages.Split(value);
    }
    public List<string> EndDescriptionTexts { get; set; } = [];
    [Wire] public string EventXmlString { get; set; } = ""; // free text by type; of Votes "situation:3"
    [Wire] public int ShipId { get; set; }
    [Wire] public int TimeLimit { get; set; }
    [Wire] public int PercentWeight { get; set; } // among its siblings
    [Wire] public string RewardString { get; set => reward.SetUnlessEmpty(field = value); } = "";
    [Wire] public string CostString { get; set => cost.SetUnlessEmpty(field = value); } = "";
    [Wire] public string RequirementString { get => requirements.Text ?? ""; set => requirements.Text = value; }
    [Wire] public bool IsSinglePlay { get; set; } // can be completed only once
    [Wire] public int Flags { get; set; } // bits of MissionEventFlag
    [Wire("BackgroundId")] public int BackgroundDesignId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public int StartAnimationId { get; set; }
    [Wire] public int EndAnimationId { get; set; }

    // Carried, never read.
    [Wire] public int RewardItemDesignId1 { get; set; }
    [Wire] public int RewardItemDesignId2 { get; set; }
    [Wire] public int RewardItemQuantity1 { get; set; }
    [Wire] public int RewardItemQuantity2 { get; set; }
    [Wire] public int CharacterDesignId { get; set; }
    [Wire] public int RoomDesignId { get; set; }
    [Wire] public RequirementType RequirementType { get; set; }
    [Wire] public int RequirementArgument { get; set; }
    public OvBackground? BackgroundDesign => background.Get(BackgroundDesignId);

    /// <summary>The picture behind the story.</summary>
    public SpriteDesign? BackgroundSprite => page.Get(BackgroundSpriteId);
    public OvAnimation? EndAnimation => end.Get(EndAnimationId);

    /// <summary>What a vote for it would bring.</summary>
    public SituationDesign? SituationDesign =>
        EventXmlString.Split(':') is ["situation", var id, ..] ? situation.Get(id.ToNumber()) : null;

    public List<OvResourceGroup> RewardItems { get => reward.Get(OvResourceGroup.ParseList); set => reward.Set(value); }
    public List<OvResourceGroup> CostItems { get => cost.Get(OvResourceGroup.ParseList); set => cost.Set(value); }
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>The option is offered in any case, to show what is missing.</summary>
    public bool ShowIfRequirementNotMet => (Flags & (int)MissionEventFlag.ShowOptionIfRequirementNotMet) != 0;
}
