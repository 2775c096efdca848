/*
 * Names the ways an animation effect is drawn, None by default.
 */
namespace Orvane.Model.Shared.Enums;

public enum AnimationEffectType
{
    None,
    Normal,
    Multiply,
    Laser,
    Trail,
}
