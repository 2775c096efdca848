using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>Something that the gym can improve, and its row in the menu.</summary>
internal sealed record GymStat(Func<GymMenuPanel, AttributeMenuItem> Row, Func<CharacterDesign, double> First,
    Func<CharacterDesign, double> Final, Func<OvCharacter, int> Trained, Func<TrainingDesign, int> Chance)
{
    public static readonly GymStat[] All =
    [
        new(static gym => gym.statsHP, static design => design.Hp, static design => design.FinalHp, static member => member.HpImprovement,
            static lesson => lesson.HpChance),
        new(static gym => gym.statsAttack, static design => design.Attack, static design => design.FinalAttack,
            static member => member.AttackImprovement, static lesson => lesson.AttackChance),
        new(static gym => gym.statsRepair, static design => design.Repair, static design => design.FinalRepair,
            static member => member.RepairImprovement, static lesson => lesson.RepairChance),
        new(static gym => gym.statsAbility, static design => design.SpecialAbilityArgument,
            static design => design.SpecialAbilityFinalArgument, static member => member.AbilityImprovement,
            static lesson => lesson.AbilityChance),
        new(static gym => gym.statsPilot, static design => design.Pilot, static design => design.FinalPilot,
            static member => member.PilotImprovement, static lesson => lesson.PilotChance),
        new(static gym => gym.statsScience, static design => design.Science, static design => design.FinalScience,
            static member => member.ScienceImprovement, static lesson => lesson.ScienceChance),
        new(static gym => gym.statsEngine, static design => design.Engine, static design => design.FinalEngine,
            static member => member.EngineImprovement, static lesson => lesson.EngineChance),
        new(static gym => gym.statsWeapon, static design => design.Weapon, static design => design.FinalWeapon,
            static member => member.WeaponImprovement, static lesson => lesson.WeaponChance),
    ];

    private static readonly Color trained = new(1, 0.92156863f, 0.015686275f), coming = new(0, 1, 0);

    /// <summary>Shows what the member was born with, and what they have learned.</summary>
    public void ShowNow(GymMenuPanel gym, OvCharacter member)
    {
        int learned = Trained(member);
        double plain = At(member, member.Level, 0);
        double now = At(member, member.Level, learned);
        double top = At(member, CharacterManager.MAX_CHARACTER_LEVEL, learned);
        Fill(Row(gym), $"{now:0.#}/{top:0.#}", plain / top, now / top, plain > 0 && learned > 0 ? $"{learned}%" : "", trained);
    }

    /// <summary>Shows what the member gets from a lesson at best.</summary>
    public void ShowAfter(GymMenuPanel gym, OvCharacter member, TrainingDesign lesson)
    {
        int learned = Trained(member);
        int chance = Chance(lesson);
        double now = At(member, member.Level, learned);
        double gain = now * chance / 100;
        double ceiling = At(member, CharacterManager.MAX_CHARACTER_LEVEL, learned) + gain;
        Fill(Row(gym), $"{now + gain:0.#}/{ceiling:0.#}", now / ceiling, (now + gain) / ceiling, chance > 0 ? $"≤{gain:0.#}" : "", coming);
    }

    /// <summary>Stamina has no value of its own, only what was learned.</summary>
    public static void ShowStamina(AttributeMenuItem row, int learned, int chance)
    {
        int most = learned + chance;
        Fill(row, $"{most}/{most}", learned / (double)most, most > 0 ? 1 : 0, chance > 0 ? $"≤{chance}" : learned > 0 ? $"{learned}" : "",
            chance > 0 ? coming : trained);
    }

    private double At(OvCharacter member, int level, int bonus) =>
        member.CharacterDesign is { } design ? member.GetStatForLevel(level, First(design), Final(design), bonus, 1) : 0;

    private static void Fill(AttributeMenuItem row, string text, double share, double better, string gain, Color colour)
    {
        row.barText.Value = text;
        row.currentBar.FillAmount = Share(share);
        row.upgradeBar.FillAmount = Share(better);
        row.upgradeText!.Value = gain;
        row.upgradeText.Color = colour;

        static float Share(double value) => double.IsFinite(value) ? (float)Math.Clamp(value, 0, 1) : 0;
    }
}
