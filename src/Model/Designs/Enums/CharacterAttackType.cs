/*
 * Tells melee from ranged attackers; Default is 0, which metadata keeps when it sets no type.
 */
namespace Orvane.Model.Designs.Enums;

public enum CharacterAttackType
{
    Default,
    Melee,
    Ranged,
}
