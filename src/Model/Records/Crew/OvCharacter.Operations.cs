using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Crew;

/// <summary>Training, gains in a battle, and putting in order what came with a member.</summary>
public partial class OvCharacter
{
    public void InitializeCharacter() => ArrangeActions();

    public void ArrangeActions()
    {
        CharacterActions = [.. CharacterActions.OrderBy(order => order.CharacterActionIndex)];
        Follow(CharacterActions);
    }

    /// <summary>Fills the lists that a battle walks.</summary>
    public void Follow(IEnumerable<OvAIAction> orders) => BattleOrder.Fill(orders, (ActionTypeCategory.Target, targetActionList),
        (ActionTypeCategory.UseSpecialPower, usePowerAICommands));

    /// <summary>A copy without what the member has gained in the battle.</summary>
    public OvCharacter DeepCopy()
    {
        OvCharacter copy = ShallowCopy();
        copy.currentStats = new(copy);
        return copy;
    }

    public OvCharacter ShallowCopy() => (OvCharacter)MemberwiseClone();

    /// <summary>Takes over what a newer copy says about the member's training.</summary>
    public void MapTrainingData(OvCharacter? updatingCharacter)
    {
        if (updatingCharacter is not { } other) return;
        HpImprovement = other.HpImprovement;
        AttackImprovement = other.AttackImprovement;
        RepairImprovement = other.RepairImprovement;
        PilotImprovement = other.PilotImprovement;
        EngineImprovement = other.EngineImprovement;
        WeaponImprovement = other.WeaponImprovement;
        ScienceImprovement = other.ScienceImprovement;
        AbilityImprovement = other.AbilityImprovement;
        StaminaImprovement = other.StaminaImprovement;
        Xp = other.Xp;
        Fatigue = other.Fatigue;
        TrainingEndDate = other.TrainingEndDate;
        TrainingDesignId = other.TrainingDesignId;
        TrainingDataString = other.TrainingDataString;
    }

    /// <summary>Each step of a finished training is a point.</summary>
    public void UpdateStatsWithTrainingData()
    {
        foreach (Training step in TrainingData)
        {
            switch (step.TrainingStat)
            {
                case TrainingStat.Hp: HpImprovement++; break;
                case TrainingStat.Attack: AttackImprovement++; break;
                case TrainingStat.Science: ScienceImprovement++; break;
                case TrainingStat.Repair: RepairImprovement++; break;
                case TrainingStat.Stamina: StaminaImprovement++; break;
                case TrainingStat.Weapon: WeaponImprovement++; break;
                case TrainingStat.Pilot: PilotImprovement++; break;
                case TrainingStat.Engine: EngineImprovement++; break;
                case TrainingStat.Ability: AbilityImprovement++; break;
                default: break;
            }
        }
    }

    /// <summary>The gain lasts for the rest of the battle.</summary>
    public void GainTempStats(EnhancementType type, double amount) => currentStats.Gain(type, amount);
}
