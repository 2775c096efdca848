/*
 * Turns what the crew does in the simulation into sounds, animations and changes of their figures.
 * Acted handles work and fighting and leaves at once when the member isn't seen; the other
 * overrides each answer one event, such as a power, a teleport or a death. Noises that many
 * members make together go through SoundWork, which spaces them by ship and sound name in
 * nextWorks.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Figures;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>What the crew does and suffers.</summary>
public sealed partial class SceneBattleView
{
    /// <summary>The pause between two sounds of the same work, in seconds, however many of the crew do it.</summary>
    private const double WorkSeconds = 3;

    /// <summary>How loud weapons are when the crew use them on rooms: there they are only tools.</summary>
    private const float ToolVolume = 0.5f;

    /// <summary>
    /// Sounds with each shot at a target, and stands in for a weapon whose design has no
    /// SoundFileId above 0.
    /// </summary>
    private const string UsualWeapon = "crewLaser.ogg";

    /// <summary>
    /// Holds the clock time from which a sound may be heard again on a ship. A missing pair reads
    /// as 0 and holds nothing back.
    /// </summary>
    private readonly Dictionary<(ShipBattleEntity Ship, string Sound), double> nextWorks = [];

    public override void Acted(CharacterBattleEntity member, CrewDeed deed, GameEntity? target)
    {
        if (!IsSeen(member)) return;
        // True means that the target stands at the smaller x: 42 against 50 gives true. If either
        // has no figure, the sum is null and the comparison false.
        if (target is CharacterBattleEntity other && other != member)
            member.SwitchFacing(other.Position.x + other.Figure?.Aside < member.Position.x + member.Figure?.Aside);
        // Healing leaves the hands as they are; every deed without a tool of its own draws the
        // weapon.
        if (deed == CrewDeed.Repair) member.WieldPowerDrill();
        else if (deed == CrewDeed.Extinguish) member.WieldExtinguisher();
        else if (deed != CrewDeed.Heal) member.WieldWeapon();
        // Stays null when a room is struck or shot at, so nobody flinches and no pet is sent.
        CharacterBattleEntity? victim = deed is CrewDeed.Strike or CrewDeed.Shoot ? target as CharacterBattleEntity : null;
        (victim?.Figure as CrewBattleFigure)?.Flinch();
        switch (deed)
        {
            case CrewDeed.Strike:
                Sound("slap.ogg", member);
                Play(member.Character?.CharacterDesign?.Metadata?.MeleeHitAnimation ?? Animation("MeleeAttackAnimation"), target ?? member);
                break;
            // Without a target no case matches: the weapon is drawn, but nothing is heard or
            // fired.
            case CrewDeed.Shoot when target != null:
                Sound(UsualWeapon, member);
                SoundWeapon(member);
                effects.PlayBeam(Animation("CharacterShootsLaser"), PlaceOf(member), PlaceOf(target), Color.White);
                if (victim != null) (member.Figure as CrewBattleFigure)?.SendPet(victim);
                break;
            case CrewDeed.Dismantle: SoundWeapon(member, ToolVolume); break;
            case CrewDeed.Repair: SoundWork("PowerDrill.ogg", member); break;
            case CrewDeed.Extinguish: SoundWork("FireExtinguisher.ogg", member); break;
            case CrewDeed.Heal: (target?.Object?.Get<CrewBattleFigure>() ?? member.Figure as CrewBattleFigure)?.HealAnimation(); break;
        }
    }

    public override void UsedPower(CharacterBattleEntity member, SpecialAbilityType power)
    {
        Play("SuperPower_Efx", member);
        Sound("LimitBreak.ogg", member);
        // What changes who somebody is shows on the figure itself.
        if (power is SpecialAbilityType.None or SpecialAbilityType.Clone or SpecialAbilityType.Polymorph or SpecialAbilityType.Mimic
            or SpecialAbilityType.Summon) return;
        // Sound and animation are looked up by the name of the enum member, so renaming one
        // changes both keys.
        Sound($"SuperPower_{power}.ogg", member);
        Play($"SuperPower_{power}", member);
    }

    public override void Teleported(CharacterBattleEntity member, bool arrives)
    {
        if (arrives) Sound("ship/teleport", member);
        Play(arrives ? "TeleportAnimationArrived" : "TeleportAnimationSent", member);
    }

    /// <summary>Androids arrive as their item says.</summary>
    public override void Joined(CharacterBattleEntity member) =>
        Play(member.OvBattleCharacter?.AndroidItem?.ItemDesign?.Animation ?? Animation("TeleportAnimationArrived"), member);

    public override void WentThrough(CharacterBattleEntity member) => SoundWork("ship/door", member);

    public override void Died(CharacterBattleEntity member)
    {
        // Without a figure only the explosion marks the death; with one, the figure and its pet
        // act it out instead.
        if (member.Figure is not { } figure)
        {
            Sound("CharacterExplosion.ogg", member);
            return;
        }
        figure.HideDialogPanel();
        figure.Die();
        figure.petEntity?.ToggleAnimationState(PetEntity.AnimationState.Die);
    }

    public override void Revived(CharacterBattleEntity member)
    {
        Sound("Hallelujah.ogg", member);
        Play("ResurrectionAnimation", member);
        (member.Figure as CrewBattleFigure)?.Rise();
        member.Figure?.petEntity?.ToggleAnimationState(PetEntity.AnimationState.Revive);
    }

    private void SoundWeapon(CharacterBattleEntity member, float volume = 1)
    {
        if (member.weaponDesign is { SoundFileId: > 0 } weapon) Sound(weapon.SoundFileId, member, volume);
        else Sound(UsualWeapon, member, volume);
    }

    private void SoundWork(string name, CharacterBattleEntity member)
    {
        double now = frontLayer.Stage.Clock.RealNow;
        // Returns before the time is written, so neither a suppressed sound nor an unseen member
        // prolongs the pause. A drill heard at 10 s silences one at 12.9 s, and one at 13 s is
        // heard again.
        if (!IsSeen(member) || member.currentShip is not { } ship || now < nextWorks.GetValueOrDefault((ship, name))) return;
        nextWorks[(ship, name)] = now + WorkSeconds;
        Sound(name, member);
    }
}
