using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Skins;

/// <summary>Another look for a room, ship, item, missile, craft or sticker.</summary>
public sealed partial class Skin : OvObject
{
    private Parsed<List<OvRequirementSet>> requirements;
    private Parsed<SkinMetadata?> metadata;
    private Link<SpriteDesign> sprite;
    private Link<OvAnimation> animation;

    [Wire] public int SkinId { get; set; }
    [Wire] public int SkinSetId { get; set; }
    [Wire] public string? SkinName { get; set; }
    [Wire] public string? SkinDescription { get; set; }
    [Wire(Strict = true)] public SkinType SkinType { get; set; }

    /// <summary>The design that the skin is for; <see cref="SkinType"/> tells the kind.</summary>
    [Wire] public int ReferenceId { get; set; }

    [Wire] public int RootId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int? RaceId { get; set; }

    /// <summary>Which of the design's pictures is replaced.</summary>
    [Wire(Strict = true)] public SpriteType SpriteType { get; set; }

    [Wire] public int SpriteId { get; set; }
    [Wire] public int? OriginalSpriteId { get; set; }
    [Wire] public int? AnimationId { get; set; }
    [Wire] public int? OriginalAnimationId { get; set; }
    [Wire] public string? RequirementString { get => requirements.Text; set => requirements.Text = value; }
    [Wire] public int Flags { get; set; }

    /// <summary>JSON.</summary>
    [Wire] public string? Metadata { get => metadata.Text; set => metadata.Text = value; }

    [Wire(Strict = true)] public MissionDesignStatus ApprovalFlags { get; set; }
    [Wire(Date = DateForm.Sortable)] public DateTime DateUpdated { get; set; } = new(2000, 1, 1);

    public SpriteDesign? Sprite => sprite.Get(SpriteId);
    public OvAnimation? Animation => animation.Get(AnimationId ?? 0);
    public SkinMetadata? SkinDesignMetadata => metadata.Get(OvJsonObject.Create<SkinMetadata>);
    public SkinSet? SkinSet => Lookups.Current.Find<SkinSet>(SkinSetId);
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>The skin's requirements, with those of its set.</summary>
    public List<OvRequirementSet> CombinedRequirementSets => [.. RequirementSets, .. SkinSet?.RequirementSets ?? []];

    /// <summary>The design that it is for; which of the three counts goes by <see cref="SkinType"/>.</summary>
    public RoomDesign? RoomDesign => Lookups.Current.Find<RoomDesign>(ReferenceId);

    /// <summary>What the skin's set shows in place of another picture.</summary>
    public Skin? OfSameSet(int originalSpriteId, int referenceId) =>
        Lookups.Current.ListOf<Skin>().ForSprite(SpriteType.None, SkinSetId, originalSpriteId, referenceId, 0);

    public bool HideIfRequirementNotMet => (Flags & 1) != 0;
}
