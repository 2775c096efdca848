using System.Globalization;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>What a training can add to each value of a crew member.</summary>
public sealed class TrainingResultsPanel : Component
{
    public GymMenuTrainingResultPanel hpTrainingResult = null!, attackTrainingResult = null!, repairTrainingResult = null!,
        abilityTrainingResult = null!, staminaTrainingResult = null!, pilotTrainingResult = null!, scienceTrainingResult = null!,
        engineTrainingResult = null!, weaponTrainingResult = null!, xpTrainingResult = null!;

    private (GymMenuTrainingResultPanel Row, string Icon, Func<TrainingDesign, int> Chance)[] Rows =>
    [
        (hpTrainingResult, "HP", static training => training.HpChance),
        (attackTrainingResult, "ATK", static training => training.AttackChance),
        (repairTrainingResult, "REPAIR", static training => training.RepairChance),
        (abilityTrainingResult, "ABILITY", static training => training.AbilityChance),
        (staminaTrainingResult, "STA", static training => training.StaminaChance),
        (pilotTrainingResult, "PILOT", static training => training.PilotChance),
        (scienceTrainingResult, "SCI", static training => training.ScienceChance),
        (engineTrainingResult, "ENGINE", static training => training.EngineChance),
        (weaponTrainingResult, "WEAPON", static training => training.WeaponChance),
    ];

    /// <summary>The best value gains at least what is sure; of the others nobody knows more than the most.</summary>
    public void ShowTrainingResultsPanel(TrainingDesign trainingDesign)
    {
        int highest = GetHighestValueOfTraining(trainingDesign);
        int sure = trainingDesign.MinimumGuarantee;
        foreach ((GymMenuTrainingResultPanel row, string icon, Func<TrainingDesign, int> chanceOf) in Rows)
        {
            int chance = chanceOf(trainingDesign);
            Show(row, icon, chance > 0,
                chance >= highest && sure != 0 ? $"{sure}{row.Unit}-{chance + sure}{row.Unit}" : $"≤{chance}{row.Unit}");
        }
        Show(xpTrainingResult, "XP", trainingDesign.XpChance > 0, Format(trainingDesign.XpChance));
    }

    public void ShowTrainingResultsPanelXPOnly(int xp)
    {
        foreach ((GymMenuTrainingResultPanel row, _, _) in Rows) row.Object.Active = false;
        Show(xpTrainingResult, "XP", isShown: true, Format(xp));
    }

    public int GetHighestValueOfTraining(TrainingDesign trainingDesign) => Math.Max(0, Rows.Max(row => row.Chance(trainingDesign)));

    private static string Format(int value) => value.ToString(CultureInfo.InvariantCulture);

    private static void Show(GymMenuTrainingResultPanel row, string icon, bool isShown, string text)
    {
        row.icon.SetImageSprite(SpriteManager.GetSpriteByKey($"Training_{icon}_icon"));
        row.text.Value = text;
        row.Object.Active = isShown;
    }
}
