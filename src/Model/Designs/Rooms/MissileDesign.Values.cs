using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class MissileDesign
{
    /// <summary>By what an AI line compares ammunition; 0 for what a missile doesn't have.</summary>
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
