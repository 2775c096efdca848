/*
 * Gives a character's gender; an unset value stays Unknown, not Male.
 */
namespace Orvane.Model.Shared.Enums;

public enum GenderType
{
    Unknown,
    Male,
    Female,
}
