using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>One thing that a crew member can do: how well now, how well at the highest level, and what training does for it.</summary>
internal sealed record CrewStat(EnhancementType Type, Func<OvCharacter, double> Now)
{
    public static readonly CrewStat Hp = new(EnhancementType.Hp, static member => member.currentStats.HP)
    {
        AtLevel = static (member, level) => member.currentStats.HPAtLvl(level),
        Lesson = new("HP", static member => member.HpImprovement, TrainingStat.Hp),
    };

    public static readonly CrewStat Attack = new(EnhancementType.Attack, static member => member.currentStats.ATK)
    {
        AtLevel = static (member, level) => member.currentStats.ATKAtLvl(level),
        Lesson = new("ATK", static member => member.AttackImprovement, TrainingStat.Attack),
    };

    public static readonly CrewStat Repair = new(EnhancementType.Repair, static member => member.currentStats.RPR)
    {
        AtLevel = static (member, level) => member.currentStats.RPRAtLvl(level),
        Lesson = new("REPAIR", static member => member.RepairImprovement, TrainingStat.Repair),
    };

    /// <summary>Told also of members who can't use it yet.</summary>
    public static readonly CrewStat Ability = new(EnhancementType.Ability, static member => member.currentStats.TrueABL)
    {
        AtLevel = static (member, level) => member.currentStats.ABLAtLvl(level, ignoreLevelReq: true),
        Lesson = new("ABILITY", static member => member.AbilityImprovement, TrainingStat.Ability),
    };

    public static readonly CrewStat Stamina = new(EnhancementType.Stamina, static member => member.currentStats.STA)
    {
        AtLevel = static (member, _) => member.currentStats.STA, IsFull = true,
        Lesson = new("STA", static member => member.StaminaImprovement, TrainingStat.Stamina),
    };

    public static readonly CrewStat Pilot = new(EnhancementType.Pilot, static member => member.currentStats.PLT)
    {
        AtLevel = static (member, level) => member.currentStats.PLTAtLvl(level),
        Lesson = new("PILOT", static member => member.PilotImprovement, TrainingStat.Pilot),
    };

    public static readonly CrewStat Science = new(EnhancementType.Science, static member => member.currentStats.SCI)
    {
        AtLevel = static (member, level) => member.currentStats.SCIAtLvl(level),
        Lesson = new("SCI", static member => member.ScienceImprovement, TrainingStat.Science),
    };

    public static readonly CrewStat Engine = new(EnhancementType.Engine, static member => member.currentStats.ENG)
    {
        AtLevel = static (member, level) => member.currentStats.ENGAtLvl(level),
        Lesson = new("ENGINE", static member => member.EngineImprovement, TrainingStat.Engine),
    };

    public static readonly CrewStat Weapon = new(EnhancementType.Weapon, static member => member.currentStats.WPN)
    {
        AtLevel = static (member, level) => member.currentStats.WPNAtLvl(level),
        Lesson = new("WEAPON", static member => member.WeaponImprovement, TrainingStat.Weapon),
    };

    public static readonly CrewStat Resist = new(EnhancementType.FireResistance, static member => member.currentStats.RST) { Most = 100 };
    public static readonly CrewStat WalkSpeed = new(EnhancementType.None, static member => member.CharacterDesign?.WalkingSpeed ?? 0)
        { IsFull = true, Format = "0" };
    public static readonly CrewStat RunSpeed = new(EnhancementType.None, static member => member.CharacterDesign?.RunSpeed ?? 0)
        { IsFull = true, Format = "0" };

    /// <summary>Null for what doesn't grow with the level.</summary>
    public Func<OvCharacter, int, double>? AtLevel { get; init; }

    /// <summary>Null for what nobody can train.</summary>
    public CrewLesson? Lesson { get; init; }

    private string Format { get; init; } = "0.#";

    /// <summary>The bar of what has no highest value is always full.</summary>
    private bool IsFull { get; init; }

    /// <summary>The value at which the bar of something that doesn't grow is full.</summary>
    private double Most { get; init; }

    public void Show(AttributeMenuItem row, OvCharacter member)
    {
        double now = Now(member);
        double full = AtLevel?.Invoke(member, CharacterManager.MAX_CHARACTER_LEVEL) ?? Most;
        row.Show(AtLevel != null ? $"{Describe(member)}/{Write(full)}" : Write(now), IsFull ? 1 : Ratio.Of(now, full));
    }

    /// <summary>A value as the player reads it.</summary>
    public string Write(double value) => value.Written(Format);

    /// <summary>What the member would have at a level with so much training.</summary>
    public double Trained(OvCharacter member, int level, int training) => member.currentStats.Trained(Type, level, training);

    /// <summary>As <see cref="Show"/> tells it.</summary>
    public string Describe(OvCharacter member) => Write(AtLevel?.Invoke(member, member.Level) ?? Now(member));

    /// <summary>What training has brought: "15%", and points of stamina. Empty without any.</summary>
    public string TellTraining(OvCharacter member)
    {
        int points = Lesson?.Learned(member) ?? 0;
        return points < 1 ? "" : this == Stamina ? $"{points}" : points.Percent();
    }
}
