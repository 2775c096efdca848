/*
 * Names what a change grants or boosts; AddSpeedCharge sits apart from the consecutive numbers.
 */
namespace Orvane.Model.Shared.Enums;

public enum ChangeType
{
    None,
    AddCrew,
    AddLoot,
    AddEXP,
    AddLootBonusGas,
    AddLootBonusMineral,
    AddLeagueBonusGas,
    ResearchBoost,
    MiningBoost,
    Background,
    AddPassPoints,
    AddSpeedCharge = 1000001,
}
