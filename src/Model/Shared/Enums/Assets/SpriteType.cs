/*
 * Separates room pictures by side, inside or outside, and by state.
 */
namespace Orvane.Model.Shared.Enums;

public enum SpriteType
{
    None,
    Interior,
    Exterior,
    InteriorDestroyed,
    ExteriorDestroyed,
    InteriorActivate,
    ExteriorActivate,
    Loading,
}
