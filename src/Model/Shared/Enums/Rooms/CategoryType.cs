/*
 * Sorts rooms into categories; Weapon is 0, so an unset value reads as Weapon, not None.
 */
namespace Orvane.Model.Shared.Enums;

public enum CategoryType
{
    Weapon,
    Defence,
    Support,
    Resources,
    Superweapon,
    None,
}
