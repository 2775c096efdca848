namespace Orvane.Game.Entities.Crew;

/// <summary>The pictures of special abilities. Some have none.</summary>
internal static class AbilityIcons
{
    /// <summary>What hangs above somebody who can use theirs: nothing, for those without a picture.</summary>
    public static string SignOf(SpecialAbilityType ability) => KeyOf(ability) ?? "blankPixel";

    public static string? KeyOf(SpecialAbilityType ability) => ability switch
    {
        SpecialAbilityType.HealSelfHp => "Skill_Icon_FirstAid",
        SpecialAbilityType.HealSameRoomCharacters => "Skill_Icon_HealingRain",
        SpecialAbilityType.AddReload => "Skill_Icon_CaptainCommand",
        SpecialAbilityType.DeductReload => "Skill_Icon_CriticalHack",
        SpecialAbilityType.HealRoomHp => "Skill_Icon_UrgentRepair",
        SpecialAbilityType.DamageToRoom => "Skill_Icon_Disassemble",
        SpecialAbilityType.DamageToSameRoomCharacters or SpecialAbilityType.PoisonRoom => "Skill_Icon_PoisonGas",
        SpecialAbilityType.DamageToCurrentEnemy => "Skill_Icon_AimmingWeakness",
        SpecialAbilityType.SetFire => "Skill_Icon_SetFireLighter",
        SpecialAbilityType.Freeze => "Skill_Icon_ice",
        SpecialAbilityType.FireWalk => "Skill_Icon_fire",
        SpecialAbilityType.Invulnerability => "Skill_Icon_Invulnerability",
        SpecialAbilityType.ProtectRoom => "Skill_Icon_ProtectRoom",
        SpecialAbilityType.Bloodlust => "Skill_Icon_Bloodlust",
        _ => null,
    };
}
