/*
 * Holds a crew design's own weapon picture, melee hit animation and attack type. The JSON gives
 * ids; WeaponSprite and MeleeHitAnimation pass the current id to their link at each read and can
 * be null.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Metadata;

/// <summary>What a crew design may change about its looks.</summary>
public sealed class CharacterDesignMetadata : OvJsonObject
{
    private Link<SpriteDesign> weapon;
    private Link<OvAnimation> meleeHit;

    public int WeaponSpriteId { get; set; }
    public SpriteDesign? WeaponSprite => weapon.Get(WeaponSpriteId);
    public int MeleeHitAnimationId { get; set; }
    public OvAnimation? MeleeHitAnimation => meleeHit.Get(MeleeHitAnimationId);
    public CharacterAttackType CharacterAttackType { get; set; }
}
