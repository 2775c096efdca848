/*
 * Picks the kind of visual effect for a room, None by default.
 */
namespace Orvane.Model.Shared.Enums;

public enum RoomEffectType
{
    None,
    Light,
    Smoke,
    Particle,
}
