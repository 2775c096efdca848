/*
 * Describes a mission: when and to whom it's offered, its story, and the events that make up its
 * tree. The tree is a flat list in which each event names its parent; the first events carry this
 * mission's id and parent 0, and later ones are found by the id of the event before them.
 * Availability is worked out at each read from the current user and ship in Lookups, with
 * MissionOffers and ExpressionHelper judging the rules. Without a ship whose design gives a level,
 * the mission is locked.
 */
using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

/// <summary>A mission with its tree of events.</summary>
public sealed partial class MissionDesign : OvObject
{
    private Parsed<MissionDesignMetadata?> metadata = new("");

    private Link<SpriteDesign> background;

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
    /// <summary>
    /// The pages are kept only in StoryTexts; this text is joined from them and split into them.
    /// "a|b" becomes two pages and an empty text none.
    /// </summary>
    [Wire("StoryDescription")] public string StoryTextString
    {
        get => StoryPages.Join(StoryTexts);
        set => StoryTexts = StoryPages.Split(value);
    }
    public List<string> StoryTexts { get; set; } = [];
    [Wire] public int StoryAnimationId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public int Flags { get; set; } // bits of MissionDesignFlag
    /// <summary>
    /// Has no setter, so events are added to this one list. FindEvents searches it anew on each
    /// call and sees what was added since.
    /// </summary>
    [WireList("InstantMissionEvents", "MissionEvent")] public List<OvMissionEvent> MissionEvents { get; } = [];
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }
    /// <summary>
    /// Null when the text can't be read as JSON, so callers have to allow for that; an empty text
    /// gives an object with its defaults.
    /// </summary>
    public MissionDesignMetadata? Metadata => metadata.Get(OvJsonObject.Create<MissionDesignMetadata>);

    // Carried, never read.
    [Wire] public int AuthorUserId { get; set; }

    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);

    /// <summary>
    /// Compares bits, so several flags can be set at once: Flags 5 contains 1 and 4, but not 2.
    /// </summary>
    public bool HasFlag(MissionDesignFlag flag) => (Flags & (int)flag) != 0;
    public bool IsVotingMission => HasFlag(MissionDesignFlag.Votes);
    public bool RequireHPCheck => !HasFlag(MissionDesignFlag.DisableHPCheck);
    /// <summary>
    /// The flag counts only for a mission that belongs to a star system; with id 0 the answer is
    /// false whatever the flags say.
    /// </summary>
    public bool ShowWhenUnexplored => StarSystemId != 0 && HasFlag(MissionDesignFlag.ShownWhenUnexplored);
    /// <summary>
    /// Looks for this exact text in the expression without evaluating it, so it tells about the
    /// mission and not about the current player.
    /// </summary>
    public bool IsForMembers => Condition.Contains("isVip=1", StringComparison.Ordinal);

    /// <summary>How often the player has tried the mission today.</summary>
    public int Attempts => Lookups.Current.CurrentUser?.DailyMissionsAttempted.GetValueOrDefault(MissionDesignId) ?? 0;

    /// <summary>The player may not play it now.</summary>
    public bool IsLocked =>
        !(Lookups.Current.PlayerShip?.ShipDesign?.ShipLevel is { } level && MissionOffers.Fits(this, level)
        && ExpressionHelper.EvaluateForPlayer(Condition) && MissionOffers.IsExplored(this));

    /// <summary>
    /// Without a user there are no attempts to count, and the answer is true.
    /// </summary>
    public bool HasValidAttempts() => Lookups.Current.CurrentUser is not { } user || MissionOffers.HasAttempt(this, user);

    /// <summary>The events with which the mission begins.</summary>
    public List<OvMissionEvent> GetChildMissionEvents(bool checkRequirements) =>
        FindEvents(checkRequirements, step => step.MissionDesignId == MissionDesignId && step.ParentMissionEventId == 0);

    /// <summary>What may follow an event.</summary>
    public List<OvMissionEvent> GetChildMissionEventsOfMissionEvent(int parentEventId, bool checkRequirements) =>
        FindEvents(checkRequirements, step => step.ParentMissionEventId == parentEventId);

    /// <summary>
    /// Tests the place in the tree first, so requirements are evaluated only for events that match.
    /// Without checkRequirements, events that the player can't choose yet are returned too.
    /// Repeated ids are dropped last, which leaves one event for each id.
    /// </summary>
    private List<OvMissionEvent> FindEvents(bool checkRequirements, Func<OvMissionEvent, bool> follows) =>
    [
        .. MissionEvents.Where(step => follows(step) && (!checkRequirements || ExpressionHelper.EvaluateForPlayer(step.RequirementString)))
            .DistinctBy(step => step.MissionEventId),
    ];
}
