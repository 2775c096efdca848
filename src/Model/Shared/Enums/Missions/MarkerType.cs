/*
 * Tells what a marker on the map stands for, None by default.
 */
namespace Orvane.Model.Shared.Enums;

public enum MarkerType
{
    None,
    MissionObjective,
    CombatObjective,
    Mining,
    NPCShip,
    Casino,
    MerchantShip,
}
