using Orvane.Model.Designs.Enums;

namespace Orvane.Model.Designs.Metadata;

/// <summary>What a crew design may change about its looks.</summary>
public sealed partial class CharacterDesignMetadata : OvJsonObject
{
    public int WeaponSpriteId { get; set; }
    public int MeleeHitAnimationId { get; set; }
    public CharacterAttackType CharacterAttackType { get; set; }
}
