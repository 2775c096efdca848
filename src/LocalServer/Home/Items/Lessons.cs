using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Crew;

namespace Orvane.LocalServer;

/// <summary>What a whole training at once makes of somebody.</summary>
internal static class Lessons
{
    /// <summary>Of each value they learn up to its chance, and of the best one at least what is sure. Nobody learns more than there is room for.</summary>
    public static void Teach(OvCharacter member, TrainingDesign lesson)
    {
        (int Chance, Action<int> Add)[] values =
        [
            (lesson.HpChance, gain => member.HpImprovement += gain), (lesson.AttackChance, gain => member.AttackImprovement += gain),
            (lesson.RepairChance, gain => member.RepairImprovement += gain), (lesson.AbilityChance, gain => member.AbilityImprovement += gain),
            (lesson.StaminaChance, gain => member.StaminaImprovement += gain), (lesson.PilotChance, gain => member.PilotImprovement += gain),
            (lesson.ScienceChance, gain => member.ScienceImprovement += gain), (lesson.EngineChance, gain => member.EngineImprovement += gain),
            (lesson.WeaponChance, gain => member.WeaponImprovement += gain),
        ];
        int best = values.Max(value => value.Chance);
        foreach ((int chance, Action<int> add) in values.Where(value => value.Chance > 0).OrderByDescending(value => value.Chance))
        {
            int gain = Random.Shared.Next(chance + 1) + (chance == best ? lesson.MinimumGuarantee : 0);
            add(Math.Clamp(gain, 0, Math.Max(0, member.TotalTrainingCapacity - member.TrainingUsed)));
        }
        member.Xp += lesson.XpChance;
    }
}
