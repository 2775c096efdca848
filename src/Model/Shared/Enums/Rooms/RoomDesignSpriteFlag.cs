/*
 * Holds display rules for a room design's sprite as combinable bits; 3 sets both.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum RoomDesignSpriteFlag
{
    None,
    HideIfRequirementNotMet = 1 << 0,
    DisablePurchase = 1 << 1,
}
