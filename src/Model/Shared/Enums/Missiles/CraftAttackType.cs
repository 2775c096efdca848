/*
 * Names what a craft does; None is 2, Default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum CraftAttackType
{
    Default,
    Kamikaze,
    None,
    Repair,
    Cloak,
    Teleport,
    Beacon,
    Fighter,
    Bomber,
    Shield,
    Blocker,
}
