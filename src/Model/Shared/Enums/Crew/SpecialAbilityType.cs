/*
 * Names what a character's special ability does, to whom or to what. Battle reports carry it, with
 * None for characters that have no ability.
 */
namespace Orvane.Model.Shared.Enums;

public enum SpecialAbilityType
{
    None,
    HealSelfHp,
    HealSameRoomCharacters,
    AddReload,
    DeductReload,
    HealRoomHp,
    DamageToRoom,
    DamageToSameRoomCharacters,
    DamageToCurrentEnemy,
    SetFire,
    Teleport,
    Freeze,
    FireWalk,
    Clone,
    Polymorph,
    Mimic,
    Summon,
    Invulnerability,
    ProtectRoom,
    Bloodlust,
    PoisonRoom,
    RemoveDebuffsFromSameRoomCharacters,
    SelfDestruct,
    XmasExplosion,
}
