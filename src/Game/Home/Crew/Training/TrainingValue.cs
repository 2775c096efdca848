using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>Something that people train, and where the panel tells of it.</summary>
internal sealed record TrainingValue(string Name, CrewStat Stat, Func<TrainingDesign, int> Chance,
    Func<TrainingResultsMenuPanel, Text> Line, Func<TrainingResultsMenuPanel, GymMenuTrainingResultPanel> Gain)
{
    public static readonly TrainingValue[] All =
    [
        new("HP", CrewStat.Hp, static lesson => lesson.HpChance, static panel => panel.statsHpText, static panel => panel.hpTrainingResult),
        new("ATK", CrewStat.Attack, static lesson => lesson.AttackChance, static panel => panel.statsAttackText,
            static panel => panel.attackTrainingResult),
        new("RPR", CrewStat.Repair, static lesson => lesson.RepairChance, static panel => panel.statsRepairText,
            static panel => panel.repairTrainingResult),
        new("ABL", CrewStat.Ability, static lesson => lesson.AbilityChance, static panel => panel.statsAbilityText,
            static panel => panel.abilityTrainingResult),
        new("STA", CrewStat.Stamina, static lesson => lesson.StaminaChance, static panel => panel.statsStaminaText,
            static panel => panel.staminaTrainingResult),
        new("PLT", CrewStat.Pilot, static lesson => lesson.PilotChance, static panel => panel.statsPilotText,
            static panel => panel.pilotTrainingResult),
        new("SCI", CrewStat.Science, static lesson => lesson.ScienceChance, static panel => panel.statsScienceText,
            static panel => panel.scienceTrainingResult),
        new("ENG", CrewStat.Engine, static lesson => lesson.EngineChance, static panel => panel.statsEngineText,
            static panel => panel.engineTrainingResult),
        new("WPN", CrewStat.Weapon, static lesson => lesson.WeaponChance, static panel => panel.statsWeaponText,
            static panel => panel.weaponTrainingResult),
    ];

    public int Trained(OvCharacter member) => Stat.Training!(member);
}
