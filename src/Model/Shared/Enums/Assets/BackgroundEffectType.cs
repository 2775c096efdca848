/*
 * Names the effects of a background; an unset value is Normal.
 */
namespace Orvane.Model.Shared.Enums;

public enum BackgroundEffectType
{
    Normal,
    Lightning,
    Nebula,
    Asteroid,
    Mirror,
    Solar,
}
