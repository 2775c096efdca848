/*
 * Writes a member's values into twelve rows and switches them between training and a preview of
 * the next level. AssignCharacter gives the block its member and starts the Animator if the block
 * turns by itself; a click asks for one turn. ToggleStatsDisplay flips displayUpgradeStats during
 * the turn, and the watch in Start then calls UpdateStats. Subclasses decide through ShowTraining,
 * ShowGain and ShowNoGain how the text beside a bar looks.
 */
using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>
/// What a crew member can do, in twelve bars. Beside them stands what training has brought or, after each turn of the block, what the
/// next level will bring.
/// </summary>
public abstract class CrewStatsBlock : Component
{
    /// <summary>
    /// The table is shared by all blocks, so it holds functions that find the row in a given block
    /// rather than the rows themselves.
    /// </summary>
    private static readonly (Func<CrewStatsBlock, AttributeMenuItem> Row, CrewStat Stat)[] rows =
    [
        (static block => block.characterMenuStatsHP, CrewStat.Hp), (static block => block.characterMenuStatsAttack, CrewStat.Attack),
        (static block => block.characterMenuStatsRepair, CrewStat.Repair),
        (static block => block.characterMenuStatsAbility, CrewStat.Ability),
        (static block => block.characterMenuStatsStamina, CrewStat.Stamina),
        (static block => block.characterMenuStatsPilot, CrewStat.Pilot),
        (static block => block.characterMenuStatsEngine, CrewStat.Engine),
        (static block => block.characterMenuStatsScience, CrewStat.Science),
        (static block => block.characterMenuStatsWeapon, CrewStat.Weapon),
        (static block => block.characterMenuStatsResist, CrewStat.Resist),
        (static block => block.characterMenuStatsWalkSpeed, CrewStat.WalkSpeed),
        (static block => block.characterMenuStatsRunSpeed, CrewStat.RunSpeed),
    ];

    private static readonly Color trained = ColorHelper.Yellow, coming = ColorHelper.Lime;

    public AttributeMenuItem characterMenuStatsHP = null!, characterMenuStatsAttack = null!, characterMenuStatsRepair = null!,
        characterMenuStatsAbility = null!;
    public AttributeMenuItem characterMenuStatsStamina = null!, characterMenuStatsPilot = null!, characterMenuStatsEngine = null!,
        characterMenuStatsScience = null!;
    public AttributeMenuItem characterMenuStatsWeapon = null!, characterMenuStatsResist = null!, characterMenuStatsWalkSpeed = null!,
        characterMenuStatsRunSpeed = null!;

    /// <summary>The next level is to be shown, if there is one.</summary>
    public bool displayUpgradeStats;

    /// <summary>A turn of the block changes what it shows.</summary>
    public bool canToggleStats;

    /// <summary>The block turns by itself.</summary>
    public bool animateOnStart;

    public OvCharacter? ovCharacter;

    /// <summary>The member can still rise aboard this ship.</summary>
    public bool CanToggleStats => ovCharacter is { IsBorrowedCrew: false } member && member.Level < CharacterManager.MAX_CHARACTER_LEVEL
        && member.Level < My.ShipLevel * CharacterManager.LEVELS_PER_SHIP;

    private Animator Turns => Object.Get<Animator>()!;

    public void AssignCharacter(OvCharacter character)
    {
        ovCharacter = character;
        // Worked out only here, so animateOnStart and canToggleStats must be set before the member
        // is assigned. A member who is borrowed, at the highest level or at the ship's limit
        // leaves the block still.
        Turns["Animating"] = animateOnStart && canToggleStats && CanToggleStats;
    }

    /// <summary>The player turns the block once.</summary>
    public void StatsDisplayToggleClicked()
    {
        if (!canToggleStats || !CanToggleStats) return;
        SoundManager.Click();
        // The first click ends the automatic turning until a member is assigned again.
        Turns["Animating"] = false;
        Turns["AnimateOnce"] = true;
    }

    /// <summary>Called in the middle of a turn: changes what the block shows.</summary>
    public void ToggleStatsDisplay()
    {
        if (canToggleStats) displayUpgradeStats = !displayUpgradeStats;
    }

    public void ManualToggleComplete() => Turns["AnimateOnce"] = false;

    /// <summary>
    /// The last value includes CanToggleStats, so the block falls back to training when the member
    /// reaches the limit, even while displayUpgradeStats is still true.
    /// </summary>
    protected override void Start() =>
        Follow(() => (ovCharacter?.Level, ovCharacter?.TrainingUsed, ovCharacter?.Outfit, CanToggleStats && displayUpgradeStats),
            _ => UpdateStats());

    private protected abstract void ShowTraining(AttributeMenuItem row, CrewStat stat, string points);
    private protected abstract void ShowGain(AttributeMenuItem row, string gain);
    private protected abstract void ShowNoGain(AttributeMenuItem row);

    private void UpdateStats()
    {
        if (ovCharacter is not { } member) return;
        bool isPreview = CanToggleStats && displayUpgradeStats;
        foreach ((Func<CrewStatsBlock, AttributeMenuItem> getRow, CrewStat stat) in rows)
        {
            AttributeMenuItem row = getRow(this);
            // Draws the present value and its bar first; a preview with a gain then overwrites the
            // bar.
            stat.Show(row, member);
            row.upgradeText!.Color = isPreview ? coming : trained;
            if (!isPreview) ShowTraining(row, stat, stat.TellTraining(member));
            else if (stat.AtLevel is not { } atLevel) row.upgradeText.Value = "";
            else
            {
                // A preview implies a level below the highest, so the next level is within range.
                // With 10 now, 10.4 at the next level and 20 at the highest, the gain is 0.4 and
                // the bar stands at 10.4 / 20 = 0.52.
                double next = atLevel(member, member.Level + 1);
                double full = atLevel(member, CharacterManager.MAX_CHARACTER_LEVEL);
                double gain = next - atLevel(member, member.Level);
                // Stamina has the same value at each level, so its gain is 0 and its bar stays as
                // stat.Show drew it.
                if (gain <= 0)
                {
                    ShowNoGain(row);
                    continue;
                }
                row.upgradeBar.FillAmount = Ratio.Of(next, full);
                ShowGain(row, stat.Write(gain));
            }
        }
    }
}
