/*
 * Tells a room's sprites apart; WireText gives four of them a text with a blank, which a member's
 * name can't contain.
 */
namespace Orvane.Model.Shared.Enums;

public enum RoomSpriteType
{
    Interior,
    Exterior,
    [WireText("Interior Destroyed")] InteriorDestroyed,
    [WireText("Exterior Destroyed")] ExteriorDestroyed,
    [WireText("Interior Activate")] InteriorActivate,
    [WireText("Exterior Activate")] ExteriorActivate,
    Loading,
}
