using System.Globalization;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>One thing that a crew member can do: how well now, and how well at the highest level.</summary>
internal sealed record CrewStat(EnhancementType Type, Func<OvCharacter, double> Now)
{
    public static readonly CrewStat Hp = new(EnhancementType.Hp, static member => member.currentStats.HP)
    {
        AtLevel = static (member, level) => member.CharacterDesign is not { } design ? 0
            : member.GetStatForLevel(level, design.Hp, design.FinalHp, member.HpImprovement, 1)
                + member.GetItemEnhancementValue(EnhancementType.Hp),
        Training = static member => member.HpImprovement,
    };

    public static readonly CrewStat Attack = new(EnhancementType.Attack, static member => member.currentStats.ATK)
    {
        AtLevel = static (member, level) => member.currentStats.ATKAtLvl(level), Training = static member => member.AttackImprovement,
    };

    public static readonly CrewStat Repair = new(EnhancementType.Repair, static member => member.currentStats.RPR)
    {
        AtLevel = static (member, level) => member.currentStats.RPRAtLvl(level), Training = static member => member.RepairImprovement,
    };

    /// <summary>Told also of members who can't use it yet.</summary>
    public static readonly CrewStat Ability = new(EnhancementType.Ability, static member => member.currentStats.TrueABL)
    {
        AtLevel = static (member, level) => member.currentStats.ABLAtLvl(level, ignoreLevelReq: true),
        Training = static member => member.AbilityImprovement,
    };

    public static readonly CrewStat Stamina = new(EnhancementType.Stamina, static member => member.currentStats.STA)
    {
        Training = static member => member.StaminaImprovement,
    };

    public static readonly CrewStat Pilot = new(EnhancementType.Pilot, static member => member.currentStats.PLT)
    {
        AtLevel = static (member, level) => member.currentStats.PLTAtLvl(level), Training = static member => member.PilotImprovement,
    };

    public static readonly CrewStat Science = new(EnhancementType.Science, static member => member.currentStats.SCI)
    {
        AtLevel = static (member, level) => member.currentStats.SCIAtLvl(level), Training = static member => member.ScienceImprovement,
    };

    public static readonly CrewStat Engine = new(EnhancementType.Engine, static member => member.currentStats.ENG)
    {
        AtLevel = static (member, level) => member.currentStats.ENGAtLvl(level), Training = static member => member.EngineImprovement,
    };

    public static readonly CrewStat Weapon = new(EnhancementType.Weapon, static member => member.currentStats.WPN)
    {
        AtLevel = static (member, level) => member.currentStats.WPNAtLvl(level), Training = static member => member.WeaponImprovement,
    };

    public static readonly CrewStat Resist = new(EnhancementType.FireResistance, static member => member.currentStats.RST) { Most = 100 };
    public static readonly CrewStat WalkSpeed = new(EnhancementType.None, static member => member.CharacterDesign?.WalkingSpeed ?? 0)
        { Format = "{0:0}" };
    public static readonly CrewStat RunSpeed = new(EnhancementType.None, static member => member.CharacterDesign?.RunSpeed ?? 0)
        { Format = "{0:0}" };

    /// <summary>Null for what doesn't grow with the level.</summary>
    public Func<OvCharacter, int, double>? AtLevel { get; init; }

    /// <summary>The points that were spent on it; null where nobody can.</summary>
    public Func<OvCharacter, int>? Training { get; init; }

    private string Format { get; init; } = "{0:0.#}";

    /// <summary>The value at which the bar of something that doesn't grow is full; 0 if it always is.</summary>
    private double Most { get; init; }

    public void Show(AttributeMenuItem row, OvCharacter member)
    {
        double now = Now(member);
        double full = AtLevel?.Invoke(member, CharacterManager.MAX_CHARACTER_LEVEL) ?? (Most > 0 ? Most : now);
        row.barText.Value = AtLevel != null
            ? "{0} (max {1})".Translate(FormatNumber(AtLevel(member, member.Level)), FormatNumber(full))
            : string.Format(CultureInfo.InvariantCulture, Format, now);
        row.currentBar.FillAmount = AtLevel == null && Most == 0 && now > 0 ? 1 : full <= 0 ? 0 : (float)Math.Clamp(now / full, 0, 1);
        row.upgradeBar.FillAmount = 0;
    }

    /// <summary>Many are below 1, where whole numbers would tell nothing.</summary>
    public string Describe(OvCharacter member) => FormatNumber(Now(member));

    private static string FormatNumber(double value) => value.ToString("0.#", CultureInfo.InvariantCulture);

    /// <summary>What training has brought: "15%", and points of stamina. Empty without any.</summary>
    public string TellTraining(OvCharacter member)
    {
        int points = Training?.Invoke(member) ?? 0;
        return points < 1 ? "" : this == Stamina ? $"{points}" : $"{points}%";
    }
}
