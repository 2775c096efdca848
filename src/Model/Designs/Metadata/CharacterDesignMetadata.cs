using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Metadata;

/// <summary>What a crew design may change about its looks, and its special ability on foot.</summary>
public sealed class CharacterDesignMetadata : OvJsonObject
{
    private Link<SpriteDesign> weapon;
    private Link<OvAnimation> meleeHit;

    public int WeaponSpriteId { get; set; }
    public SpriteDesign? WeaponSprite => weapon.Get(WeaponSpriteId);
    public int MeleeHitAnimationId { get; set; }
    public OvAnimation? MeleeHitAnimation => meleeHit.Get(MeleeHitAnimationId);
    public CharacterAttackType CharacterAttackType { get; set; }

    /// <summary>
    /// How many times as strong the special ability is on the ground, where it does something else than aboard or reaches all enemies.
    /// </summary>
    public double GroundFactor { get; set; } = 1;
}
