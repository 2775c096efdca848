using Orvane.Model.Designs.Metadata;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

/// <summary>A mission with its tree of events.</summary>
public sealed partial class MissionDesign : OvObject
{
    private Parsed<MissionDesignMetadata?> metadata = new("");

    [Wire] public int MissionDesignId { get; set; }
    [Wire] public string MissionTitle { get; set; } = "";
    [Wire] public string MissionDescription { get; set; } = "";
    [Wire("MissionDesignType")] public MissionDesignType MissionType { get; set; }
    [Wire] public MissionDesignStatus MissionDesignStatus { get; set; }
    [Wire] public int RequiredMissionDesignId { get; set; }
    [Wire] public int MinShipLevel { get; set; }
    [Wire] public int MaxShipLevel { get; set; }
    [Wire] public int MaxAttemptsPerDay { get; set; } // 0: no limit
    [Wire] public bool IsSinglePlay { get; set; } // can be completed only once
    [Wire(Date = DateForm.Origin)] public DateTime AvailableFrom { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime AvailableTo { get; set; }
    [Wire] public int AvailableEveryXDays { get; set; }
    [Wire] public int StarSystemId { get; set; }
    [Wire] public int ExplorationPercentage { get; set; } // of that system, needed
    [Wire] public string Condition { get; set; } = ""; // requirement expression
    [Wire] public int Chance { get; set; } // percent
    [Wire] public int Weight { get; set; }
    [Wire] public int MinDurationSinceLastEvent { get; set; } // seconds
    [Wire("StoryDescription")] public string StoryTextString { get => StoryPages.Join(StoryTexts); set =>
        StoryTexts = StoryPages.Split(value); }
    public List<string> StoryTexts { get; set; } = [];
    [Wire] public int StoryAnimationId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public int Flags { get; set; } // bits of MissionDesignFlag
    [WireList("InstantMissionEvents", "MissionEvent")] public List<OvMissionEvent> MissionEvents { get; } = [];
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }
    public MissionDesignMetadata? Metadata => metadata.Get(OvJsonObject.Create<MissionDesignMetadata>);

    // Carried, never read.
    [Wire] public int AuthorUserId { get; set; }
}
