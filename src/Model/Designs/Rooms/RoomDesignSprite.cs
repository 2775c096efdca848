using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

/// <summary>What a room shows in one state.</summary>
public sealed partial class RoomDesignSprite : OvObject
{
    private Parsed<RoomDesignSpriteMetadata?> metadata = new("");

    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Link<SpriteDesign> sprite;

    [Wire] public int RoomDesignSpriteId { get; set; }
    [Wire] public int RoomDesignId { get; set; }
    [Wire(DropBlanks = true)] public RoomSpriteType RoomSpriteType { get; set; }
    [Wire] public int SpriteId { get; set; }
    [Wire] public int AnimationId { get; set; }
    [Wire] public int RaceId { get; set; } // faction of the ship; 0: any
    [Wire(DropBlanks = true)] public RoomEffectType RoomEffectType { get; set; }
    [Wire] public double RoomEffectParameter { get; set; }
    [Wire] public int SkinKey { get; set; } // 0: the room's own look
    [Wire] public string RequirementString { get => requirements.Text ?? ""; set => requirements.Text = value; }
    [Wire] public int Flags { get; set; } // bits of RoomDesignSpriteFlag
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }
    public RoomDesignSpriteMetadata? Metadata =>
        metadata.Get(text => text.Length == 0 ? null : OvJsonObject.Create<RoomDesignSpriteMetadata>(text));
    public SpriteDesign? Sprite => sprite.Get(SpriteId);
}
