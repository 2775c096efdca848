using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>Who has trained, what they can do, and what of it is new.</summary>
public sealed partial class TrainingResultsMenuPanel
{
    /// <summary>What people train, and where the panel tells of it.</summary>
    private static readonly (CrewStat Stat, Func<TrainingResultsMenuPanel, Text> Line,
        Func<TrainingResultsMenuPanel, GymMenuTrainingResultPanel> Gain)[] values =
    [
        (CrewStat.Hp, static panel => panel.statsHpText, static panel => panel.hpTrainingResult),
        (CrewStat.Attack, static panel => panel.statsAttackText, static panel => panel.attackTrainingResult),
        (CrewStat.Repair, static panel => panel.statsRepairText, static panel => panel.repairTrainingResult),
        (CrewStat.Ability, static panel => panel.statsAbilityText, static panel => panel.abilityTrainingResult),
        (CrewStat.Stamina, static panel => panel.statsStaminaText, static panel => panel.staminaTrainingResult),
        (CrewStat.Pilot, static panel => panel.statsPilotText, static panel => panel.pilotTrainingResult),
        (CrewStat.Science, static panel => panel.statsScienceText, static panel => panel.scienceTrainingResult),
        (CrewStat.Engine, static panel => panel.statsEngineText, static panel => panel.engineTrainingResult),
        (CrewStat.Weapon, static panel => panel.statsWeaponText, static panel => panel.weaponTrainingResult),
    ];

    private const string Entrance = "PanelOpen-ScaleMiddle";
    private const float CountSeconds = 1;

    private static readonly Color gained = ColorHelper.Lime;

    public Image characterPortrait = null!;
    public Text characterName = null!, characterLevelText = null!, characterXPBarText = null!, characterTrainingStatsBarText = null!,
        trainingNameText = null!;
    public SceneObject rarityContainer = null!, statsPanel = null!;
    public Template rarityTemplate = null!;
    public Image characterXPPreviousBar = null!, characterXPCurrentBar = null!, characterTrainingStatsPreviousBar = null!,
        characterTrainingStatsCurrentBar = null!;

    public Text statsHpText = null!, statsAttackText = null!, statsRepairText = null!, statsAbilityText = null!, statsStaminaText = null!;
    public Text statsPilotText = null!, statsScienceText = null!, statsEngineText = null!, statsWeaponText = null!;

    public GymMenuTrainingResultPanel hpTrainingResult = null!, attackTrainingResult = null!, repairTrainingResult = null!,
        abilityTrainingResult = null!;
    public GymMenuTrainingResultPanel staminaTrainingResult = null!, pilotTrainingResult = null!, scienceTrainingResult = null!,
        engineTrainingResult = null!;
    public GymMenuTrainingResultPanel weaponTrainingResult = null!, xpTrainingResult = null!;

    /// <summary>Both move when the results are there.</summary>
    public Animator trainingStatPanelAnimator = null!, trainingResultGainPanelAnimator = null!;

    /// <summary>Shows the member as they were before the training, so that the player sees what changes.</summary>
    private void InitializeTrainingResults(OvCharacter record, string title)
    {
        titleText!.Value = title.Translate();
        if (record.CharacterDesign is not { } design) return;
        characterPortrait.SetPicture(record.ProfileSprite);
        characterName.Value = design.CharacterDesignName;
        characterName.Color = design.Rarity.RarityColor();
        CrewCards.ShowRarity(rarityContainer, rarityTemplate, design.Rarity);
        ShowLevel(record);
        characterXPPreviousBar.FillAmount = Ratio.Of(record.Xp, record.MaxXP);
        characterTrainingStatsBarText.Value = $"{record.TrainingUsed}/{record.TotalTrainingCapacity}";
        characterTrainingStatsPreviousBar.FillAmount = Ratio.Of(record.TrainingUsed, record.TotalTrainingCapacity);
        characterXPCurrentBar.FillAmount = characterTrainingStatsCurrentBar.FillAmount = 0;

        TellStats(record);
        trainingNameText.Value = lesson?.TrainingName ?? title.Translate();
        foreach ((CrewStat stat, _, Func<TrainingResultsMenuPanel, GymMenuTrainingResultPanel> gain) in values)
        {
            gain(this).Object.Active = lesson != null && lesson.Teaches(stat.Lesson!.Stat);
            gain(this).SetValueText(stat.Lesson!.Learned(record));
        }
        xpTrainingResult.Object.Active = TeachesXp;
        xpTrainingResult.SetValueText(record.Xp);
    }

    /// <summary>Counts one value up.</summary>
    private void AnimateTrainingResults(GymMenuTrainingResultPanel panel, int totalStart, int bonus)
    {
        panel.Object.Active = panel.bonusText.Object.Active = true;
        panel.text.Color = bonus > 0 ? gained : Color.White;
        Stage.Tweens.Value(panel.Object, totalStart, totalStart + bonus, CountSeconds, panel.SetValueText).With(Ease.Linear);
        Stage.Tweens.Value(panel.Object, 0, bonus, CountSeconds, panel.SetBonusText).With(Ease.Linear);
    }

    private void ShowGains(OvCharacter before, OvCharacter trained)
    {
        trainingStatPanelAnimator.Play(Entrance);
        trainingResultGainPanelAnimator.Play(Entrance);
        ShowLevel(trained);
        TellStats(trained);
        int capacity = before.TotalTrainingCapacity;
        int used = trained.TrainingUsed - before.TrainingUsed;
        characterTrainingStatsBarText.Value = $"{before.TrainingUsed}(<color=red>+{used}</color>)/{capacity}";
        Fill(characterXPPreviousBar, characterXPCurrentBar, Ratio.Of(before.Xp, trained.MaxXP), Ratio.Of(trained.Xp, trained.MaxXP));
        Fill(characterTrainingStatsPreviousBar, characterTrainingStatsCurrentBar, Ratio.Of(before.TrainingUsed, capacity),
            Ratio.Of(trained.TrainingUsed, capacity));

        foreach ((CrewStat stat, Func<TrainingResultsMenuPanel, Text> line,
            Func<TrainingResultsMenuPanel, GymMenuTrainingResultPanel> panel) in values)
        {
            if (lesson == null) break;
            int from = stat.Lesson!.Learned(before);
            int gain = stat.Lesson.Learned(trained) - from;
            bool isTaught = lesson.Teaches(stat.Lesson.Stat);
            line(this).Color = isTaught && gain > 0 ? gained : Color.White;
            if (isTaught) AnimateTrainingResults(panel(this), from, gain);
        }
        if (TeachesXp) AnimateTrainingResults(xpTrainingResult, before.Xp, trained.Xp - before.Xp);
    }

    private void TellStats(OvCharacter member)
    {
        foreach ((CrewStat stat, Func<TrainingResultsMenuPanel, Text> line, _) in values)
            line(this).Value = $"{stat.Type.ToShortString()}: {stat.Describe(member)}";
    }

    private void ShowLevel(OvCharacter member)
    {
        characterLevelText.Value = $"{"LVL".Translate()}: {member.Level}/{Crew.CharacterManager.MAX_CHARACTER_LEVEL}";
        characterXPBarText.Value = $"{member.Xp.ToAmountString()}/{member.MaxXP.ToAmountString()}";
    }

    private void Fill(Image previous, Image current, float before, float after)
    {
        previous.FillAmount = before;
        Stage.Tweens.Value(current.Object, before, after, CountSeconds, share => current.FillAmount = share).With(Ease.Linear);
    }
}
