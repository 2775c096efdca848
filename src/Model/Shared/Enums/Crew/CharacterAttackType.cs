/*
 * Tells how a character attacks; an unset value means Default.
 */
namespace Orvane.Model.Shared.Enums;

public enum CharacterAttackType
{
    Default,
    Melee,
    Ranged,
}
