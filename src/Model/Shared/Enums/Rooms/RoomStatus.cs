/*
 * Names the state of a room; Building is 0 and therefore the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum RoomStatus
{
    Building,
    Normal,
    Inventory,
    Upgrading,
}
