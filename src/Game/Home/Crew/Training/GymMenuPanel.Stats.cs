using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Visuals.Widgets.Bars;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>What the member can do, and in turn what they could after the chosen lesson.</summary>
public sealed partial class GymMenuPanel
{
    private static readonly (Func<GymMenuPanel, AttributeMenuItem> Row, CrewStat Stat)[] rows =
    [
        (static gym => gym.statsHP, CrewStat.Hp), (static gym => gym.statsAttack, CrewStat.Attack),
        (static gym => gym.statsRepair, CrewStat.Repair), (static gym => gym.statsAbility, CrewStat.Ability),
        (static gym => gym.statsPilot, CrewStat.Pilot), (static gym => gym.statsScience, CrewStat.Science),
        (static gym => gym.statsEngine, CrewStat.Engine), (static gym => gym.statsWeapon, CrewStat.Weapon),
    ];

    private const string Plain = "statusBarShield", Learned = "attributeBarCellDarkYellow", Coming = "upgradeBar";

    private static readonly Color trained = ColorHelper.Yellow, coming = ColorHelper.Lime;

    public AttributeMenuItem statsHP = null!, statsAttack = null!, statsRepair = null!, statsAbility = null!, statsStamina = null!;
    public AttributeMenuItem statsPilot = null!, statsScience = null!, statsEngine = null!, statsWeapon = null!;

    private void ShowStats()
    {
        OvCharacter member = Member;
        TrainingDesign? lesson = showingTrainedStats ? currentTrainingDesignSelection : null;
        CrewCards.ShowTraining(trainingText, trainingBar, member, tellsBonus: lesson != null);
        foreach ((Func<GymMenuPanel, AttributeMenuItem> row, CrewStat stat) in rows)
        {
            if (lesson != null) ShowAfter(row(this), stat, member, lesson);
            else ShowNow(row(this), stat, member);
        }
        ShowStamina(member.StaminaImprovement, lesson == null ? null : MostOf(CrewStat.Stamina, member, lesson));
    }

    /// <summary>What was learned lies in a yellow bar, what a lesson would bring in a green one.</summary>
    private static void Paint(AttributeMenuItem row, CrewStat stat, bool hasLearned, bool isAfter)
    {
        Fill(row.currentBar, isAfter && hasLearned ? Learned : Plain);
        Fill(row.upgradeBar, isAfter ? Coming : Learned);
        row.upgradeIcon!.SetPicture(SpriteManager.GetSpriteByKey(isAfter ? "characterLevelUpSign" : stat.Lesson!.Icon));

        static void Fill(Image bar, string picture) =>
            bar.SetImageSprite(SpriteManager.GetSpriteByKey(picture), nativeSize: false, isBar: true);
    }

    /// <summary>Shows what the member would have without lessons, and what they have learned.</summary>
    private static void ShowNow(AttributeMenuItem row, CrewStat stat, OvCharacter member)
    {
        int learned = stat.Lesson!.Learned(member);
        double plain = stat.Trained(member, member.Level, 0);
        double now = stat.Trained(member, member.Level, learned);
        double top = stat.Trained(member, CharacterManager.MAX_CHARACTER_LEVEL, learned);
        Paint(row, stat, learned > 0, isAfter: false);
        row.Show($"{stat.Write(now)}/{stat.Write(top)}", plain / top, now / top);
        bool hasLearned = plain > 0 && learned > 0;
        TellGain(row, (hasLearned ? learned : 0).Percent(), hasLearned ? trained : Color.White);
    }

    /// <summary>Shows what the member gets from a lesson at best.</summary>
    private static void ShowAfter(AttributeMenuItem row, CrewStat stat, OvCharacter member, TrainingDesign lesson)
    {
        int learned = stat.Lesson!.Learned(member), most = MostOf(stat, member, lesson);
        double now = stat.Trained(member, member.Level, learned), after = stat.Trained(member, member.Level, learned + most);
        double top = stat.Trained(member, CharacterManager.MAX_CHARACTER_LEVEL, learned + most);
        Paint(row, stat, learned > 0, isAfter: true);
        row.Show($"{stat.Write(after)}/{stat.Write(top)}", now / top, after / top);
        TellGain(row, $"≤{stat.Write(after - now)}", after > now ? coming : Color.White);
    }

    /// <summary>When a lesson's main value rises next, if that takes more than a point: hit points and tenths count whole.</summary>
    private string TellNextStep(TrainingDesign lesson)
    {
        (TrainingStat main, int _) = lesson.Chances.MaxBy(static value => value.Chance);
        OvCharacter member = Member;
        if (rows.FirstOrDefault(row => row.Stat.Lesson!.Stat == main).Stat is not { } stat) return "";
        int learned = stat.Lesson!.Learned(member);
        double now = stat.Trained(member, member.Level, learned);
        int needed = Enumerable.Range(1, member.TrainingLeft)
            .FirstOrDefault(points => stat.Trained(member, member.Level, learned + points) > now);
        string name = stat.Type.ToShortString();
        return needed switch
        {
            0 => " " + "{0} won't rise by it at level {1}.".Translate(name, member.Level),
            1 => "",
            _ => " " + "{0} only rises after {1} points.".Translate(name, needed),
        };
    }

    private static int MostOf(CrewStat stat, OvCharacter member, TrainingDesign lesson) =>
        lesson.GainOf(stat.Lesson!.Stat, member.TrainingLeft).Most;

    /// <summary>Stamina has no value of its own, only what was learned.</summary>
    private void ShowStamina(int learned, int? gain)
    {
        int most = learned + (gain ?? 0);
        Paint(statsStamina, CrewStat.Stamina, learned > 0, isAfter: gain != null);
        statsStamina.Show($"{most}/{most}", gain == null ? 0 : learned / (double)most, most > 0 ? 1 : 0);
        TellGain(statsStamina, gain == null ? $"{learned}" : $"≤{gain}",
            (gain ?? learned) < 1 ? Color.White : gain == null ? trained : coming);
    }

    private static void TellGain(AttributeMenuItem row, string gain, Color color)
    {
        row.upgradeText!.Value = gain;
        row.upgradeText.Color = color;
    }
}
