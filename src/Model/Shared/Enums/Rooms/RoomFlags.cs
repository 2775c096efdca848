/*
 * Packs a room's requirements and permissions into bits, so RequirePower with RequireTarget is
 * stored as 3.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum RoomFlags
{
    None,
    RequirePower = 1 << 0,
    RequireTarget = 1 << 1,
    RequireItem = 1 << 2,
    AllowDesignSwitch = 1 << 3,
    DisplayWhenMissingRequirements = 1 << 4,
    DontAllowUpgrade = 1 << 5,
    HideOnUGC = 1 << 6,
}
