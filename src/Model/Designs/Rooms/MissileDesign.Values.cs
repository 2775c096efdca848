/*
 * Turns a missile's raw values into what other code asks for: linked pictures and animations, a
 * type name for menus and a number chosen by parameter. GetProperty widens whole numbers to double
 * so that all parameters compare alike; its 0 for an unlisted parameter can't be told from a real
 * value of 0.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class MissileDesign
{
    private Link<SpriteDesign> sprite;
    /// <summary>
    /// One link for each animation id; sharing one would mix up lookups for different ids.
    /// </summary>
    private Link<OvAnimation> flight, launch, hit;

    public SpriteDesign? Sprite => sprite.Get(SpriteId);
    public OvAnimation? OvAnimation => flight.Get(AnimationId);
    public OvAnimation? LaunchOvAnimation => launch.Get(LaunchAnimationId);
    public OvAnimation? HitOvAnimation => hit.Get(HitAnimationId);

    /// <summary>The type as menus show it.</summary>
    public string ExplosionTypeName => ExplosionType switch
    {
        ExplosionType.RandomUnique => "Unique Random",
        ExplosionType.RandomOnce => "Random Once",
        _ => ExplosionType.ToString(),
    };

    /// <summary>The value by which an AI line compares ammunition; 0 for what a missile doesn't have.</summary>
    public double GetProperty(ConditionTypeParameter key) => key switch
    {
        ConditionTypeParameter.SystemDamage => SystemDamage,
        ConditionTypeParameter.HullDamage => HullDamage,
        ConditionTypeParameter.StunLength => StunLength,
        ConditionTypeParameter.EMPLength => EMPLength,
        ConditionTypeParameter.CharacterDamage => CharacterDamage,
        ConditionTypeParameter.FireLength => FireLength,
        ConditionTypeParameter.BreachChance => BreachChance,
        ConditionTypeParameter.Speed => Speed,
        ConditionTypeParameter.DirectSystemDamage => DirectSystemDamage,
        ConditionTypeParameter.ShieldDamage => ShieldDamage,
        _ => 0,
    };
}
