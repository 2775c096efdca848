/*
 * Combines traits of a character design: a crew captain is 9.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum CharacterDesignFlagType
{
    None,
    IsCrew = 1 << 0,
    CanCreateViaPrestige = 1 << 1,
    IsPrize = 1 << 2,
    IsCaptain = 1 << 3,
    AvailableInDropship = 1 << 4,
}
