/*
 * Holds the effects of powers, which GroundAbility links to ability types and GroundBattle runs
 * with a GroundCast. What lasts is left on the members, as modifiers through Mark or as counters
 * and flags set directly, and the fight uses it later. EndsTurnFirst has the battle restart the
 * caster's timer before the effect runs; otherwise that happens afterwards, except that a blow
 * ends the turn itself once the caster has walked back.
 */
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Fights;

/// <summary>All that the powers of the crew do in a fight on foot.</summary>
internal static class GroundEffects
{
    private const int Turns = GroundRules.EffectTurns;
    /// <summary>
    /// Keeps defenseModifier above zero, however strong the power.
    /// </summary>
    private const double LeastFactor = 0.01;

    public static readonly GroundEffect
        HealTarget = new(static cast => Heal(cast, cast.Target, 1)),
        HealFriends = new(static cast =>
        {
            foreach (CharacterAdventureEntity friend in cast.Friends) Heal(cast, friend, 0.5);
        }),
        Hurry = new(static cast =>
            cast.Mark(cast.Target, new() { positive = true, turnsLeft = Turns, speedModifier = 1 + cast.Strength / 100 }),
            EndsTurnFirst: true),
        Delay = new(static cast =>
        {
            // Strength 47 gives a frameModifier of 4, as the fraction is cut off.
            if (cast.Target is { IsInvulnerable: false, IsPhaseShifted: false })
                cast.Mark(cast.Target, new() { turnsLeft = Turns, frameModifier = (int)(cast.Strength / 10) });
        }, EndsTurnFirst: true),
        Steel = new(static cast =>
        {
            foreach (CharacterAdventureEntity friend in cast.Friends)
            {
                friend.ClearAbilityModifiers(positive: false);
                // Strength 30 gives 0.7; 120 would give -0.2 and is held at 0.01.
                cast.Mark(friend,
                    new() { positive = true, turnsLeft = Turns, defenseModifier = Math.Max(LeastFactor, 1 - cast.Strength / 100) });
            }
        }),
        Soften = new(static cast =>
            cast.Mark(cast.Target, new() { turnsLeft = Turns, defenseModifier = Math.Max(LeastFactor, 1 + cast.Strength / 100) }),
            EndsTurnFirst: true),
        Poison = new(static cast =>
        {
            // Foes is a lazy query that checks IsAlive as it goes, so the copy settles who is hit
            // before the first damage.
            foreach (CharacterAdventureEntity foe in cast.Foes.ToArray())
            {
                cast.Stage.ShowEffect(cast.Caster, foe);
                cast.Caster.DealDamage(foe, cast.Strength * 0.5, ignoreDefense: false);
                cast.Stage.ShowMember(foe);
            }
        }),
        Strike = new(static cast => cast.Battle.MoveCharacterToAttackTarget(cast.Caster, cast.Target, isCritical: true), IsBlow: true),
        Burn = new(static cast =>
        {
            foreach (CharacterAdventureEntity foe in cast.OpenFoes)
            {
                // The longer burn wins: with 40 left, a new length of 25 changes nothing.
                foe.fireLength = Math.Max(foe.fireLength, cast.Length);
                foe.AdventureFigure?.ApplyFireAnimation();
            }
        }),
        Freeze = new(static cast =>
        {
            foreach (CharacterAdventureEntity foe in cast.OpenFoes)
            {
                // Length cuts 0.8 to 0, so the floor of 1 still costs the foe a frame; the battle
                // lowers PauseCount by 1 each frame.
                foe.PauseCount = foe.maxPauseCount = Math.Max(1, Math.Max(foe.PauseCount, cast.Length));
                cast.Stage.ShowEffect(cast.Caster, foe);
            }
        }),
        WalkInFlames = new(static cast => cast.Caster.firewalkActivated = !cast.Caster.firewalkActivated),
        Shift = new(static cast => cast.Target.PhaseShiftCount = Math.Max(cast.Target.PhaseShiftCount, cast.Length), EndsTurnFirst: true),
        Protect = new(static cast =>
        {
            foreach (CharacterAdventureEntity friend in cast.Friends)
                if (friend != cast.Caster) friend.InvulnerableCount = Math.Max(friend.InvulnerableCount, cast.Length);
        }),
        Rage = new(static cast =>
            cast.Mark(cast.Target, new() { positive = true, useFramesDuration = true, framesRemaining = cast.Length, speedModifier = 2 }),
            EndsTurnFirst: true);

    private static void Heal(GroundCast cast, CharacterAdventureEntity member, double share)
    {
        // Strength 0.4 at share 0.5 adds 20 points, but never beyond MaxHp.
        member.Hp = Math.Min(member.MaxHp, member.Hp + cast.Strength * share * 100);
        member.AdventureFigure?.HealAnimation();
        cast.Stage.ShowMember(member);
    }
}
