using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Research;

/// <summary>A lesson in the gym.</summary>
public sealed class TrainingDesign : OvObject
{
    private Link<SpriteDesign> sprite;

    [Wire] public int TrainingDesignId { get; set; }
    [Wire] public string TrainingName { get; set; } = "";
    [Wire] public string TrainingDescription { get; set; } = "";
    [Wire] public int MineralCost { get; set; }
    [Wire] public int GasCost { get; set; }
    [Wire] public int Duration { get; set; } // seconds
    [Wire] public int RequiredRoomLevel { get; set; } // the gym's Capacity
    [Wire] public int Rank { get; set; } // the gym's ItemRank
    [Wire] public int RequiredResearchDesignId { get; set; }
    [Wire] public int RequiredTrainingDesignId { get; set; } // the lesson it replaces
    [Wire] public int HpChance { get; set; } // percent, like the other chances
    [Wire] public int AttackChance { get; set; }
    [Wire] public int PilotChance { get; set; }
    [Wire] public int RepairChance { get; set; }
    [Wire] public int WeaponChance { get; set; }
    [Wire] public int ScienceChance { get; set; }
    [Wire] public int EngineChance { get; set; }
    [Wire] public int StaminaChance { get; set; }
    [Wire] public int AbilityChance { get; set; }
    [Wire] public int XpChance { get; set; }
    [Wire] public int MinimumGuarantee { get; set; } // sure gain of the main skill
    [Wire] public TrainingAnimationStyle TrainingAnimationStyle { get; set; }
    [Wire] public int TrainingSpriteId { get; set; }
    [Wire] public int Fatigue { get; set; } // hours

    public SpriteDesign? Sprite => sprite.Get(TrainingSpriteId);

    /// <summary>In the order in which somebody learns who has no room for all of it: the best first.</summary>
    public IReadOnlyList<(TrainingStat Stat, int Chance)> Chances =>
    [
        .. new (TrainingStat Stat, int Chance)[]
        {
            (TrainingStat.Hp, HpChance), (TrainingStat.Attack, AttackChance), (TrainingStat.Repair, RepairChance),
            (TrainingStat.Ability, AbilityChance), (TrainingStat.Stamina, StaminaChance), (TrainingStat.Pilot, PilotChance),
            (TrainingStat.Science, ScienceChance), (TrainingStat.Engine, EngineChance), (TrainingStat.Weapon, WeaponChance),
        }.Where(static value => value.Chance > 0).OrderByDescending(static value => value.Chance),
    ];

    public bool Teaches(TrainingStat stat) => Chances.Any(value => value.Stat == stat);

    public int HighestChance => Chances.Select(static value => value.Chance).FirstOrDefault();

    /// <summary>All that one lesson can teach, in points.</summary>
    public int HighestGain => Chances.Sum(value => value.Chance + SureOf(value.Chance));

    /// <summary>What somebody learns in any case of a skill with that chance, which comes on top: of the main ones alone.</summary>
    public int SureOf(int chance) => chance > 0 && chance == HighestChance ? MinimumGuarantee : 0;
}
