using System.Collections.Frozen;
using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>Those on whom a power can be used.</summary>
[Flags]
public enum GroundTargets
{
    None = 0,
    Foes = 1,
    Friends = 2,
    Self = 4,
}

/// <summary>A special power in a fight in turns. Those that need a ship do nothing there.</summary>
/// <param name="Targets">Among whom the player can choose. With none it can't be used.</param>
/// <param name="Automatic">Among whom those choose who decide for themselves.</param>
/// <param name="IsCure">They use it only when somebody is hurt.</param>
/// <param name="Effect">Without one the turn just ends.</param>
public sealed record GroundAbility(GroundTargets Targets, GroundTargets Automatic, bool IsCure = false, GroundEffect? Effect = null)
{
    private const GroundTargets Everybody = GroundTargets.Foes | GroundTargets.Friends | GroundTargets.Self,
        Own = GroundTargets.Friends | GroundTargets.Self;

    private static readonly GroundAbility none = new(GroundTargets.None, GroundTargets.None);

    private static readonly FrozenDictionary<SpecialAbilityType, GroundAbility> all = new Dictionary<SpecialAbilityType, GroundAbility>
    {
        [SpecialAbilityType.HealSelfHp] = new(GroundTargets.Self, GroundTargets.Self, IsCure: true, GroundEffects.HealTarget),
        [SpecialAbilityType.HealSameRoomCharacters] = new(Own, Own, IsCure: true, GroundEffects.HealFriends),
        [SpecialAbilityType.AddReload] = new(Own, Own, Effect: GroundEffects.Hurry),
        [SpecialAbilityType.DeductReload] = new(GroundTargets.Foes, GroundTargets.Foes, Effect: GroundEffects.Delay),
        [SpecialAbilityType.HealRoomHp] = new(Own, GroundTargets.None, Effect: GroundEffects.Steel),
        [SpecialAbilityType.DamageToRoom] = new(GroundTargets.Foes, GroundTargets.Foes, Effect: GroundEffects.Soften),
        [SpecialAbilityType.DamageToSameRoomCharacters] = new(GroundTargets.Foes, GroundTargets.Foes, Effect: GroundEffects.Poison),
        [SpecialAbilityType.DamageToCurrentEnemy] = new(GroundTargets.Foes, GroundTargets.Foes, Effect: GroundEffects.Strike),
        [SpecialAbilityType.SetFire] = new(GroundTargets.Foes, GroundTargets.Foes, Effect: GroundEffects.Burn),
        [SpecialAbilityType.Freeze] = new(GroundTargets.Foes, GroundTargets.Foes, Effect: GroundEffects.Freeze),
        [SpecialAbilityType.FireWalk] = new(Everybody, GroundTargets.Foes, Effect: GroundEffects.WalkInFlames),
        [SpecialAbilityType.Invulnerability] = new(GroundTargets.Self, GroundTargets.Self, Effect: GroundEffects.Shift),
        [SpecialAbilityType.ProtectRoom] = new(GroundTargets.Friends, Own, Effect: GroundEffects.Protect),
        [SpecialAbilityType.Bloodlust] = new(GroundTargets.Self, GroundTargets.Self, Effect: GroundEffects.Rage),
    }.ToFrozenDictionary();

    public static GroundAbility Of(CharacterAdventureEntity member) =>
        all.GetValueOrDefault(member.Character?.CharacterDesign?.SpecialAbilityType ?? SpecialAbilityType.None, none);

    /// <summary>Null when it isn't worth it now.</summary>
    public CharacterAdventureEntity? PickTarget(CharacterAdventureEntity caster, CharacterAdventureEntity[] friends,
        CharacterAdventureEntity[] foes, Random chance)
    {
        CharacterAdventureEntity[] possible = Automatic switch
        {
            GroundTargets.None => [],
            GroundTargets.Self => [caster],
            GroundTargets.Foes => foes,
            _ => friends,
        };
        if (possible.Length == 0 || IsCure && !Array.Exists(possible, static member => member.Hp < member.MaxHp)) return null;
        return possible[chance.Next(possible.Length)];
    }
}
