/*
 * Combines whom a map marker is for, where it shows and how it is created.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum MarkerFlag
{
    None,
    Global = 1 << 0,
    User = 1 << 1,
    DisplayOnMission = 1 << 2,
    DisplayOnSystemInfo = 1 << 3,
    CreateMarkerIfExists = 1 << 4,
    CreateMarkerIfExistsKeepExisting = 1 << 5,
    UseTravelMultiplier = 1 << 6,
    DeleteShipIdAfterDefeat = 1 << 7,
}
