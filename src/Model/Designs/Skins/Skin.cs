using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Skins;

/// <summary>Another look for a room, ship, item, missile, craft or sticker.</summary>
public sealed partial class Skin : OvObject
{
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
}
