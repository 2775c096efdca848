/*
 * Sorts what a room can be loaded with, None by default.
 */
namespace Orvane.Model.Shared.Enums;

public enum AmmoCategory
{
    None,
    Ammo,
    Android,
    Craft,
    Module,
    Charge,
}
