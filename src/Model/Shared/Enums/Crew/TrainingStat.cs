/*
 * Names what training can raise; numbers here differ from CharacterStatsType's.
 */
namespace Orvane.Model.Shared.Enums;

public enum TrainingStat
{
    Unknown,
    Hp,
    Attack,
    Science,
    Repair,
    Stamina,
    Weapon,
    Pilot,
    Engine,
    Ability,
    Xp,
}
