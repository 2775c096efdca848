/*
 * Tells what a skin is for; None is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum SkinType
{
    None,
    RoomSkin,
    ShipSkin,
    ItemSkin,
    MissileSkin,
    CraftSkin,
    Sticker,
}
