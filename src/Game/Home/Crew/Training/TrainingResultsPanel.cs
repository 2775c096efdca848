using Orvane.Game.Home.Crew.Profile;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>What a training can add to each value of a crew member.</summary>
public sealed partial class TrainingResultsPanel : Component
{
    public GymMenuTrainingResultPanel hpTrainingResult = null!, attackTrainingResult = null!, repairTrainingResult = null!,
        abilityTrainingResult = null!, staminaTrainingResult = null!, pilotTrainingResult = null!, scienceTrainingResult = null!,
        engineTrainingResult = null!, weaponTrainingResult = null!, xpTrainingResult = null!;

    private (GymMenuTrainingResultPanel Row, CrewLesson Lesson)[] Rows =>
    [
        (hpTrainingResult, CrewStat.Hp.Lesson!), (attackTrainingResult, CrewStat.Attack.Lesson!),
        (repairTrainingResult, CrewStat.Repair.Lesson!), (abilityTrainingResult, CrewStat.Ability.Lesson!),
        (staminaTrainingResult, CrewStat.Stamina.Lesson!), (pilotTrainingResult, CrewStat.Pilot.Lesson!),
        (scienceTrainingResult, CrewStat.Science.Lesson!), (engineTrainingResult, CrewStat.Engine.Lesson!),
        (weaponTrainingResult, CrewStat.Weapon.Lesson!),
    ];

    /// <summary>The best value gains at least what is sure; of the others nobody knows more than the most.</summary>
    /// <param name="room">How many points somebody can still learn.</param>
    public void ShowTrainingResultsPanel(TrainingDesign trainingDesign, int room = int.MaxValue)
    {
        foreach ((GymMenuTrainingResultPanel row, CrewLesson lesson) in Rows)
        {
            (int least, int most) = trainingDesign.GainOf(lesson.Stat, room);
            Show(row, lesson.Icon, most > 0,
                least == most ? $"{most}{row.Unit}" : least > 0 ? $"{least}{row.Unit}-{most}{row.Unit}" : $"≤{most}{row.Unit}");
        }
        Show(xpTrainingResult, "Training_XP_icon", trainingDesign.XpChance > 0, Format(trainingDesign.XpChance));
    }

    public void ShowTrainingResultsPanelXPOnly(int xp)
    {
        foreach ((GymMenuTrainingResultPanel row, _) in Rows) row.Object.Active = false;
        Show(xpTrainingResult, "Training_XP_icon", isShown: true, Format(xp));
    }

    private static string Format(int value) => value.ToWholeString();

    private static void Show(GymMenuTrainingResultPanel row, string icon, bool isShown, string text)
    {
        row.icon.SetImageSprite(SpriteManager.GetSpriteByKey(icon));
        row.text.Value = text;
        row.Object.Active = isShown;
    }
}
